/*
 * Builds the node tree of a layout file together with the layouts embedded in it, and binds it to
 * an owner. A reader that uses the cache asks it for a copy first. Otherwise the file becomes a
 * plan, the builder makes the tree from it, and a tree that can be copied is stored before
 * anything is bound, so that the caller gets a copy. A tree that isn't copied is bound directly.
 * The installed cache, its plans and the resolution scale are shared by all readers.
 */
#include "Engine/Layout/LayoutReader.h"

#include "Engine/Files/Files.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutNodes.h"
#include "Engine/Layout/LayoutPlan.h"
#include "Engine/Layout/NodeLoader.h"
#include "Engine/Platform/Log.h"
#include "Engine/Scene/Node.h"

#include <algorithm>
#include <unordered_map>
#include <utility>

namespace engine
{

namespace
{

constexpr const char* extension = ".ccbi";
constexpr int maximumNesting = 8;   ///< layouts in layouts
constexpr size_t mostNodes = 50000; ///< of a layout with those inside it

float resolutionScale = 1;
bool resourceUpdated = false;
LayoutCache* installedCache = nullptr;

/// Of the layouts that the cache has, by name.
std::unordered_map<std::string, std::shared_ptr<const LayoutPlan>>& cachedPlans()
{
    static auto* const plans = new std::unordered_map<std::string, std::shared_ptr<const LayoutPlan>>;
    return *plans;
}

std::string withExtension(const std::string& file)
{
    return file.ends_with(extension) ? file : file + extension;
}

// The path must end with the extension, since its length is cut off unchecked: "ui/shop.ccbi"
// becomes "ui/shop".
std::string withoutExtension(const std::string& path)
{
    return path.substr(0, path.size() - std::string_view(extension).size());
}

/// Copies of a layout lose nodes of some kinds, what stands on a text, a button or a stretched picture, and gradients.
bool canBeCopied(const LayoutNode& node)
{
    // The cache's copy() is given neither a loader library nor a listener, so a node of a
    // registered class rules the layout out.
    if (!node.className.empty())
        return false;
    switch (node.kind)
    {
    case LayoutNode::Kind::Button:
    case LayoutNode::Kind::ScrollView:
    case LayoutNode::Kind::Layout:
        return false;
    case LayoutNode::Kind::Label:
    case LayoutNode::Kind::NineSlice:
    case LayoutNode::Kind::MenuItem:
        return node.children.empty();
    case LayoutNode::Kind::ColorLayer:
        if (node.endColor || node.endOpacity || node.vector)
            return false;
        [[fallthrough]];
    default:
        // One unsuitable node at any depth keeps the whole layout out of the cache.
        return std::all_of(node.children.begin(), node.children.end(), canBeCopied);
    }
}

/// Builds the tree of a layout and of those inside it, then binds all of it.
class Builder
{
public:
    Builder(const NodeLoaderLibrary* library, bool adjust) : m_library(library), m_adjust(adjust) {}

    // Runs once for the outer layout and again, through buildLayout(), for each one inside it.
    // Every run has its own manager and counts its nodes from 1. The manager is listed before the
    // nodes are built, which keeps the outer one at the front.
    Node* build(std::shared_ptr<const LayoutPlan> plan)
    {
        auto* const manager = autoreleased(new AnimationManager);
        manager->setPlan(plan);
        manager->loadingPath = plan->name;
        m_managers.push_back(manager);
        int number = 0;
        return buildNode(plan->document.root, *plan, *manager, number);
    }

    /// Of the layout itself, not of those inside it.
    AnimationManager* getManager() const { return m_managers.front(); }

    // The order matters: ask() needs the owners in place, the listener hears of nodes when all
    // members and handlers are bound, and sequences start last.
    void bind(Object* owner, MemberAssigner* assigner, SelectorResolver* resolver, NodeLoaderListener* listener)
    {
        for (const auto& manager : m_managers)
            manager->setOwner(owner);
        for (const Made& made : m_made)
        {
            std::string name;
            if (Object* const target = ask(made, made.source->member, name))
                bindLayoutMember(target, name, made.node, assigner);
            if (Object* const target = ask(made, made.source->selector, name))
                bindLayoutHandler(target, name, made.node, resolver);
        }
        for (const Made& made : m_made)
        {
            if (listener)
                listener->onNodeLoaded(made.node);
        }
        for (const auto& manager : m_managers)
            manager->runAutoPlaySequence();
    }

private:
    struct Made
    {
        Ref<Node> node;
        const LayoutNode* source; ///< in the manager's plan
        Ref<AnimationManager> manager;
    };

    Node* buildNode(const LayoutNode& source, const LayoutPlan& plan, AnimationManager& manager, int& number)
    {
        // An index and not a reference, because building an embedded layout adds to m_made and may
        // move its elements. The entry is added before the node exists so that an embedding node
        // stands ahead of the nodes inside it.
        const size_t place = m_made.size();
        m_made.push_back({nullptr, &source, &manager});
        // Counted as LayoutPlan numbers its nodes, so plan.node(ownNumber) is this source.
        const int ownNumber = ++number;
        Node* const node = source.kind == LayoutNode::Kind::Layout ? buildLayout(source, plan.scale)
                                                                   : makeLayoutNode(source, plan.scale, m_library);
        m_made[place].node = node;
        node->setNodeId(ownNumber);
        if (ownNumber == 1)
            manager.setRootNode(node);
        // Children of an embedding node are added to the root of the embedded layout.
        for (const LayoutNode& child : source.children)
            node->addChild(buildNode(child, plan, manager, number));
        if (!source.tracks.empty())
            manager.addAniNodeIndex(node);
        return node;
    }

    Node* buildLayout(const LayoutNode& source, float scale)
    {
        const std::string path = Files::fullPath(withExtension(source.file));
        // The outer layout is built at nesting 0, so eight levels inside it are allowed and a
        // ninth is not. The count of nodes stops layouts that embed several others at every level.
        // It is checked only here, so a single file isn't cut short.
        if (m_nesting == maximumNesting || m_made.size() > mostNodes)
        {
            // Logged once per builder, however many places run into the limit.
            if (!std::exchange(m_isTooLarge, true))
                logLine(LogLevel::Error, "Layout", "%s contains itself, or far too much", path.c_str());
            return makeLayoutNode(source, scale, nullptr);
        }
        const auto plan = LayoutPlan::load(path, withoutExtension(path), m_adjust);
        if (!plan)
            return makeLayoutNode(source, scale, nullptr);
        ++m_nesting;
        Node* const root = build(plan);
        --m_nesting;
        // What the embedding node tells about size, place or visibility replaces what the embedded
        // root had, in the scale of the outer layout. The tag is replaced in any case.
        placeLayoutNode(root, source, scale);
        return root;
    }

    static Object* ask(const Made& made, const std::string& text, std::string& name)
    {
        // The manager is that of the node's own layout, so "root." inside an embedded layout means
        // the embedded root, not the outermost one.
        switch (splitLayoutName(text, name))
        {
        case LayoutTarget::Root:
            return made.manager->getRootNode();
        case LayoutTarget::Owner:
            return made.manager->getOwner();
        case LayoutTarget::None:
            break;
        }
        return nullptr;
    }

    const NodeLoaderLibrary* m_library;
    bool m_adjust;
    int m_nesting = 0;
    bool m_isTooLarge = false;
    std::vector<Ref<AnimationManager>> m_managers; ///< of the layout, then of those inside it
    std::vector<Made> m_made;                      ///< in file order
};

}

LayoutReader* LayoutReader::create(NodeLoaderLibrary* library, MemberAssigner* assigner, SelectorResolver* resolver,
                                   NodeLoaderListener* listener)
{
    auto* const reader = new LayoutReader;
    reader->m_library = library;
    reader->m_assigner = assigner;
    reader->m_resolver = resolver;
    reader->m_listener = listener;
    return autoreleased(reader);
}

Node* LayoutReader::read(const std::string& file, Object* owner, AnimationManager** out)
{
    // Cleared first, so that a failed read leaves null.
    if (out)
        *out = nullptr;
    const std::string path = Files::fullPath(withExtension(file));
    const std::string name = withoutExtension(path);
    LayoutCache* const cache = m_useCache ? installedCache : nullptr;
    if (cache)
    {
        if (Node* const copy = copyFrom(*cache, name, owner, out))
            return copy;
    }

    const auto plan = LayoutPlan::load(path, name, m_adjust);
    if (!plan)
        return nullptr;
    Builder builder(m_library, m_adjust);
    // Holds the tree while assigner, resolver and listener run in bind().
    const Ref<Node> root(builder.build(plan));
    if (cache && canBeCopied(plan->document.root))
    {
        // Stored before bind(), so the kept tree has no owner and no sequence started by the
        // builder. The plan must be listed before copyFrom(), which looks there first.
        cache->store(name, builder.getManager());
        cachedPlans()[name] = plan;
        if (Node* const copy = copyFrom(*cache, name, owner, out))
            return copy;
    }

    AnimationManager* const manager = builder.getManager();
    builder.bind(owner, m_assigner, m_resolver, m_listener);
    if (out)
        *out = manager;
    return root;
}

Node* LayoutReader::copyFrom(LayoutCache& cache, const std::string& name, Object* owner, AnimationManager** out)
{
    const auto found = cachedPlans().find(name);
    if (found == cachedPlans().end())
        return nullptr;
    // Held by a pointer of its own, so the plan survives if the cache is cleaned during the copy.
    const std::shared_ptr<const LayoutPlan> plan = found->second;
    // Lengths in the stored nodes are already multiplied. If the plan was made at 2 and the scale
    // is now 1.5, the copy would have the wrong size; null makes read() build the layout anew and
    // store that.
    if (plan->scale != LayoutPlan::scaleFor(plan->document.canvas, m_adjust))
        return nullptr;
    auto* const manager = autoreleased(new AnimationManager);
    manager->setPlan(plan);
    manager->setOwner(owner);
    Node* const root = cache.copy(name, manager, m_assigner, m_resolver);
    if (root && out)
        *out = manager;
    return root;
}

float LayoutReader::getResolutionScale()
{
    return resolutionScale;
}

void LayoutReader::setResolutionScale(float scale)
{
    resolutionScale = scale;
}

bool LayoutReader::isResourceUpdated()
{
    return resourceUpdated;
}

void LayoutReader::setResourceUpdated(bool updated)
{
    resourceUpdated = updated;
}

void LayoutReader::setCache(LayoutCache* cache)
{
    // The listed plans stay. A new cache returns null for a name it doesn't have, and read() then
    // builds and stores that layout again.
    installedCache = cache;
}

void LayoutReader::cleanCache()
{
    AnimationManager::outdateAll();
    // Cleared along with the cache, because a listed plan is what lets copyFrom() ask for a copy.
    cachedPlans().clear();
    if (installedCache)
        installedCache->clear();
}

}
