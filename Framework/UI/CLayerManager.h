#pragma once

#include "Engine/Base/Geometry.h"

#include <map>
#include <string>

namespace Zentik
{
/// Remembers the open panels of a scene by name. Each opening gets a tag of its own, and the last one the highest.
class CLayerManager
{
public:
    static constexpr int noTag = -1;

    virtual ~CLayerManager() = default;

    /// Answers the new tag. A name that is registered already keeps its first one.
    int registerLayer(const char* name, bool hasCollisionSize = false, const engine::Size& collisionSize = {});
    /// Answers the tag that the name had.
    int unregisterLayer(const char* name);
    void unregisterAllLayer();

    bool hasLayer(const char* name) const;
    bool hasLayer() const { return !m_tags.empty(); }
    int findLayerTag(const char* name) const;
    /// Null for an unknown tag.
    const char* findLayerIdByTag(int tag) const;
    /// Null where none was given.
    const engine::Size* findCollisionSizeByTag(int tag) const;
    /// The tag of the panel opened last, which can be forgotten at once.
    int findCurrentLayer(bool remove);

private:
    std::map<std::string, int> m_tags;
    std::map<std::string, engine::Size> m_collisionSizes;
    int m_lastTag = 900;
};
}
