/*
 * Copies node trees kind by kind and keeps loaded layouts as templates under their names. A tree
 * is copied first, parents before children, and its nodes get their place and id. Binding comes
 * after that: the ids lead to the sequences, members and handlers that the layout names, and the
 * target manager supplies the objects they belong to. A template holds references to its manager
 * and root node, and the copies are made from that root.
 */
#include "engine-additions/NodeClone.h"

#include "Engine/Base/Array.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutPlan.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Text/Label.h"

#include <map>
#include <vector>

using namespace engine;

namespace
{
struct Template
{
    Ref<AnimationManager> manager;
    Ref<Node> root;
};

// One map for the whole program. It is never deleted, so no static destructor releases nodes at
// program exit.
std::map<std::string, Template>& templates()
{
    static auto* const kept = new std::map<std::string, Template>;
    return *kept;
}

// The root is cleaned up while the template still refers to it; only then are both references
// dropped. An empty template passes through unchanged.
void giveUp(Template& layout)
{
    if (layout.root)
        layout.root->cleanup();
    layout = {};
}

void copyColor(const ColorProtocol& source, ColorProtocol& copy)
{
    copy.setColor(source.getColor());
    copy.setOpacity(source.getOpacity());
}

ColorLayer* copyColorLayer(const ColorLayer& source)
{
    ColorLayer* const copy = ColorLayer::create({0, 0, 0, 0});
    copyColor(source, *copy);
    copy->setBlendFunc(source.getBlendFunc());
    copy->setContentSize(source.getContentSize());
    return copy;
}

Label* copyLabel(const Label& source)
{
    Label* const copy =
        Label::create(source.getString(), source.getFontName(), source.getFontSize(), source.getDimensions(),
                      source.getHorizontalAlignment(), source.getVerticalAlignment());
    copyColor(source, *copy);
    if (source.isStrokeEnabled())
        copy->enableStroke(source.getStrokeColor(), source.getStrokeWidth());
    return copy;
}

Sprite* copySprite(const Sprite& source)
{
    // Without a texture there is no frame to show, so the copy starts as an empty sprite and still
    // takes the colour and flags.
    Sprite* const copy = source.getTexture() ? Sprite::create(source.getDisplayFrame()) : Sprite::create();
    copyColor(source, *copy);
    copy->setFlipX(source.isFlipX());
    copy->setFlipY(source.isFlipY());
    copy->setGrayMode(source.isGrayMode());
    copy->setBlink(source.isBlink());
    copy->setBlinkColor(source.getBlinkColor());
    return copy;
}

NineSliceSprite* copyNineSlice(const NineSliceSprite& source)
{
    SpriteFrame* const frame = source.getSpriteFrame();
    NineSliceSprite* const copy =
        frame ? NineSliceSprite::create(frame, source.getCapInsets()) : NineSliceSprite::create();
    copyColor(source, *copy);
    // The frame and insets don't tell how far the picture is stretched, so the size is copied too.
    copy->setContentSize(source.getContentSize());
    return copy;
}

template <class T> T* withSizeOf(const Node& source, T* copy)
{
    copy->setContentSize(source.getContentSize());
    return copy;
}

/// The pictures go in last: each keeps the look it has, unless the item has one of its own.
template <class Item> Item* dressItem(const MenuItemSprite& source, Item* copy)
{
    copyColor(source, *copy);
    // Each picture is cloned with its whole subtree, because a node can't hang under two items at
    // once. A missing picture stays null.
    copy->setNormalImage(NodeClone::cloneNodes(source.getNormalImage()));
    copy->setSelectedImage(NodeClone::cloneNodes(source.getSelectedImage()));
    copy->setDisabledImage(NodeClone::cloneNodes(source.getDisabledImage()));
    if (copy->getContentSize() != source.getContentSize())
        copy->setContentSize(source.getContentSize());
    copy->setEnabled(source.isEnabled());
    return copy;
}

/// In the order in which the kinds contain each other.
Node* copyKind(Node* node, bool& copyChildren)
{
    // False for the kinds up to the menu items. Their pictures are already cloned by dressItem,
    // and other nodes that hang below such a node are left out of the copy.
    copyChildren = false;
    if (auto* const label = dynamic_cast<Label*>(node))
        return copyLabel(*label);
    if (auto* const nineSlice = dynamic_cast<NineSliceSprite*>(node))
        return copyNineSlice(*nineSlice);
    // An image item is a sprite item as well, so the test below would also accept it and make the
    // plainer kind.
    if (auto* const item = dynamic_cast<MenuItemImage*>(node))
        return dressItem(*item, MenuItemImage::create());
    if (auto* const item = dynamic_cast<MenuItemSprite*>(node))
        return dressItem(*item, MenuItemSprite::create(nullptr));

    copyChildren = true;
    if (auto* const layer = dynamic_cast<ColorLayer*>(node))
        return copyColorLayer(*layer);
    if (auto* const sprite = dynamic_cast<Sprite*>(node))
        return copySprite(*sprite);
    if (dynamic_cast<Menu*>(node))
        return withSizeOf(*node, Menu::create());
    if (dynamic_cast<Layer*>(node))
        return withSizeOf(*node, Layer::create());
    // A node of a class not tested above comes out as the nearest kind that is, and at the least
    // as a plain node with the same size.
    return withSizeOf(*node, Node::create());
}

/// Notes each new node, a parent before its children.
Node* copyTree(Node* source, std::vector<Ref<Node>>* made = nullptr)
{
    bool copyChildren = false;
    Node* const copy = NodeClone::copyNode(source, copyChildren);
    if (made)
        made->emplace_back(copy);
    if (!copyChildren)
        return copy;
    for (Object* child : *source->getChildren())
        copy->addChild(copyTree(static_cast<Node*>(child), made));
    return copy;
}

/// Whom a layout means by the number of a member's or handler's object.
Object* findTarget(const AnimationManager& manager, int number)
{
    switch (static_cast<LayoutTarget>(number))
    {
    case LayoutTarget::Root:
        return manager.getRootNode();
    case LayoutTarget::Owner:
        return manager.getOwner();
    case LayoutTarget::None:
        break;
    }
    // A number outside the known targets ends here as well and gives null, like None.
    return nullptr;
}
}

Node* NodeClone::cloneNodes(Node* node)
{
    return node ? copyTree(node) : nullptr;
}

Node* NodeClone::clone(Node* source, AnimationManager* sourceManager, Node* parent, AnimationManager* targetManager,
                       MemberAssigner* assigner, SelectorResolver* resolver)
{
    if (!source || !sourceManager || !targetManager)
        return nullptr;

    // The references keep each new node alive while the owner's code runs in the binding loop
    // below.
    std::vector<Ref<Node>> made;
    Node* const copy = copyTree(source, &made);
    // Must come before the binding, where findTarget asks this manager for its root. A manager
    // that has a root already keeps it, so a further tree is only added to its work.
    if (!targetManager->getRootNode())
    {
        targetManager->setRootNode(copy);
        targetManager->documentControllerName = sourceManager->documentControllerName;
    }
    for (const Ref<Node>& node : made)
    {
        // Only nodes that some sequence of the layout moves are indexed. The lookup uses the
        // target manager's layoutName, which must therefore be set before this call.
        if (!targetManager->sequenceEmpty(targetManager->layoutName, node->getNodeId()))
            targetManager->addAniNodeIndex(node);
    }

    // The owner finds the whole tree in place when it hears of its members.
    for (const Ref<Node>& node : made)
    {
        std::string member;
        // The source manager knows which member a node belongs to; the object that receives it
        // comes from the target manager.
        const int target = sourceManager->getNodeTarget(sourceManager->layoutName, node->getNodeId(), member);
        bindLayoutMember(findTarget(*targetManager, target), member, node, assigner);
        // For a node that is no menu item the cast gives null, and the call returns at once.
        copyCCMenuItemTargetEvent(dynamic_cast<MenuItem*>(node.get()), targetManager, resolver);
    }
    if (parent)
        parent->addChild(copy);
    return copy;
}

Node* NodeClone::copyNode(Node* node, bool& copyChildren, AnimationManager* manager, SelectorResolver* resolver)
{
    // Set before the null check, so that copyTree never looks for children of a null node.
    copyChildren = false;
    if (!node)
        return nullptr;
    Node* const copy = copyKind(node, copyChildren);
    copyPlace(*node, *copy);
    copyCCMenuItemTargetEvent(dynamic_cast<MenuItem*>(copy), manager, resolver);
    return copy;
}

void NodeClone::copyPlace(const Node& source, Node& copy)
{
    copy.setIgnoreAnchor(source.isIgnoreAnchor());
    copy.setAnchorPoint(source.getAnchorPoint());
    copy.setPosition(source.getPosition());
    copy.setScaleX(source.getScaleX());
    copy.setScaleY(source.getScaleY());
    copy.setRotationX(source.getRotationX());
    copy.setRotationY(source.getRotationY());
    copy.setSkewX(source.getSkewX());
    copy.setSkewY(source.getSkewY());
    copy.setTag(source.getTag());
    copy.setVisible(source.isVisible());
    // Sequences, members and handlers are looked up by this id, so a copy without it could not be
    // bound.
    copy.setNodeId(source.getNodeId());
}

MenuItemSprite* NodeClone::copyCCMenuItemSprite(MenuItemSprite* item)
{
    bool copyChildren = false;
    return dynamic_cast<MenuItemSprite*>(copyNode(item, copyChildren));
}

void NodeClone::copyCCMenuItemTargetEvent(MenuItem* item, AnimationManager* manager, SelectorResolver* resolver)
{
    if (!item || !manager)
        return;
    std::string handler;
    // The manager serves twice: its layout names the handler, and its root or owner is the object
    // that handles it.
    const int target = manager->getNodeEvent(manager->layoutName, item->getNodeId(), handler);
    bindLayoutHandler(findTarget(*manager, target), handler, item, resolver);
}

void NodeClone::setCacheNode(const std::string& name, AnimationManager* manager)
{
    Template& layout = templates()[name];
    // Takes its references before the old template is given up, so storing the same manager again
    // doesn't release it in between. A null manager leaves an entry that cloneCacheNode treats as
    // not kept.
    const Template fresh = {manager, manager ? manager->getRootNode() : nullptr};
    giveUp(layout);
    layout = fresh;
}

Node* NodeClone::cloneCacheNode(const std::string& name, AnimationManager* targetManager, MemberAssigner* assigner,
                                SelectorResolver* resolver)
{
    const auto found = templates().find(name);
    if (found == templates().end() || !found->second.manager || !targetManager)
        return nullptr;

    // By value: the owner may empty the cache when it gets its members.
    const Template layout = found->second;
    targetManager->loadingPath = layout.manager->loadingPath;
    // Clone looks up sequences and handlers under this name, so it has to be set first.
    targetManager->layoutName = layout.manager->layoutName;
    Node* const copy = clone(layout.root, layout.manager, nullptr, targetManager, assigner, resolver);
    if (!copy)
        return nullptr;
    copy->setCacheInfo(name);
    // Comes after clone, which has indexed the nodes that the sequences move.
    targetManager->runAutoPlaySequence();
    return copy;
}

void NodeClone::cleanCache()
{
    std::map<std::string, Template> old;
    // The shared map is empty before the first cleanup runs, so a call back into the cache can't
    // disturb the loop.
    old.swap(templates());
    for (auto& entry : old)
        giveUp(entry.second);
}

// The cache object has no state of its own: its methods pass on to the one shared map, so all
// instances see the same layouts.
Node* NodeCloneCache::copy(const std::string& name, AnimationManager* into, MemberAssigner* assigner,
                           SelectorResolver* resolver)
{
    return NodeClone::cloneCacheNode(name, into, assigner, resolver);
}

void NodeCloneCache::store(const std::string& name, AnimationManager* manager)
{
    NodeClone::setCacheNode(name, manager);
}

void NodeCloneCache::clear()
{
    NodeClone::cleanCache();
}
