#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Layout/LayoutBinding.h"

#include <string>

namespace engine
{

class AnimationManager;
class NodeLoaderLibrary;

/// Keeps layouts that were read once and copies them for later owners. Names are full paths without extension.
struct LayoutCache
{
    virtual ~LayoutCache() = default;

    /// The root of a fresh copy that `into` animates, or null when the layout isn't stored.
    virtual Node* copy(const std::string& name, AnimationManager* into, MemberAssigner*, SelectorResolver*) = 0;

    /// Keeps the manager and its root node.
    virtual void store(const std::string& name, AnimationManager* manager) = 0;

    virtual void clear() = 0;
};

/// Builds the node tree of an interface layout and binds it to its owner.
/// The whole tree stands before the owner hears of members and handlers; then the sequence marked as automatic starts.
class LayoutReader : public Object
{
public:
    /// Assigner, resolver and listener must live as long as `read` runs.
    static LayoutReader* create(NodeLoaderLibrary* library = nullptr, MemberAssigner* assigner = nullptr,
                                SelectorResolver* resolver = nullptr, NodeLoaderListener* listener = nullptr);

    /// Fits the layout's canvas into the design resolution instead of applying the resolution scale.
    void setAdjust(bool adjust) { m_adjust = adjust; }

    /// Takes the layout from the installed cache where it can.
    void setUseCache(bool useCache) { m_useCache = useCache; }

    /// The autoreleased root, or null for a missing or broken file. `file` is a path or a name for the search paths;
    /// ".ccbi" may be left out. The root keeps its animation manager alive.
    Node* read(const std::string& file, Object* owner, AnimationManager** out = nullptr);

    static float getResolutionScale();
    static void setResolutionScale(float scale);

    /// A mark that new files arrived, for those who keep layouts.
    static bool isResourceUpdated();
    static void setResourceUpdated(bool updated);

    /// The cache must stay until it is replaced; null = none.
    static void setCache(LayoutCache* cache);
    static void cleanCache();

private:
    Node* copyFrom(LayoutCache& cache, const std::string& name, Object* owner, AnimationManager** out);

    Ref<NodeLoaderLibrary> m_library;
    MemberAssigner* m_assigner = nullptr;     ///< lives as long as read() runs
    SelectorResolver* m_resolver = nullptr;   ///< likewise
    NodeLoaderListener* m_listener = nullptr; ///< likewise
    bool m_adjust = false;
    bool m_useCache = false;
};

}
