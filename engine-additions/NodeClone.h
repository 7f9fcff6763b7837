#pragma once

#include "Engine/Layout/LayoutReader.h"

namespace engine
{
class MenuItem;
class MenuItemSprite;
}

/// Copies node trees that come from layout files, and keeps loaded layouts for copying.
class NodeClone
{
public:
    /// Copies the whole tree. Menu items of the copy have no handlers.
    static engine::Node* cloneNodes(engine::Node* node);

    /// The tree bound to another animation manager: members and handlers are those that the layout names. The copy
    /// joins the parent, if there is one. Null unless the source and both managers are given.
    static engine::Node* clone(engine::Node* source, engine::AnimationManager* sourceManager, engine::Node* parent,
                               engine::AnimationManager* targetManager, engine::MemberAssigner* assigner,
                               engine::SelectorResolver* resolver);

    /// One node without its children, and whether these are to be copied too.
    static engine::Node* copyNode(engine::Node* node, bool& copyChildren, engine::AnimationManager* manager = nullptr,
                                  engine::SelectorResolver* resolver = nullptr);
    /// What nodes of all kinds have, but their size: place, turn, scale, tag, and whether they are hidden.
    static void copyPlace(const engine::Node& source, engine::Node& copy);
    static engine::MenuItemSprite* copyCCMenuItemSprite(engine::MenuItemSprite* item);
    /// Gives a copied item the handler that the manager's layout names for it.
    static void copyCCMenuItemTargetEvent(engine::MenuItem* item, engine::AnimationManager* manager,
                                          engine::SelectorResolver* resolver);

    // Layouts kept for copying, with their root nodes, by name.

    static void setCacheNode(const std::string& name, engine::AnimationManager* manager);
    /// Null for a layout that isn't kept. The copy begins to play what the layout starts by itself.
    static engine::Node* cloneCacheNode(const std::string& name, engine::AnimationManager* targetManager,
                                        engine::MemberAssigner* assigner, engine::SelectorResolver* resolver);
    static void cleanCache();
};

/// Lets the layout reader use copies of the kept layouts.
class NodeCloneCache : public engine::LayoutCache
{
public:
    engine::Node* copy(const std::string& name, engine::AnimationManager* into, engine::MemberAssigner* assigner,
                       engine::SelectorResolver* resolver) override;
    void store(const std::string& name, engine::AnimationManager* manager) override;
    void clear() override;
};
