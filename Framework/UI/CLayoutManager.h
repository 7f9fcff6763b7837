#pragma once

#include "Engine/Base/Callback.h"

namespace engine
{
class AnimationManager;
class Node;
}

namespace Zentik
{
/// Loads interface layouts of both kinds. Each load answers null for a layout that is missing or broken.
class CLayoutManager
{
public:
    virtual ~CLayoutManager() = default;

    /// A property-list layout (".ccb"), whose image menu items all call the handler. Its sheets lie in the directory.
    virtual engine::Node* loadCCBLayout(const char* file, const engine::MenuHandler& handler,
                                        const char* textureDirectory = nullptr);
    /// A binary layout (".ccbi"), bound to its owner. Adjusted, it fits the screen.
    virtual engine::Node* loadCCBILayout(const char* file, engine::Object* owner,
                                         engine::AnimationManager** manager = nullptr, bool adjust = false);
    /// The same as a copy of what was loaded before, while the cache is on.
    virtual engine::Node* loadCCBILayoutFromCache(const char* file, engine::Object* owner,
                                                  engine::AnimationManager** manager = nullptr, bool adjust = false);
    virtual void setCacheOnOff(bool on) { m_usesCache = on; }

private:
    bool m_usesCache = true;
};
}
