#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Render/Texture.h"

#include <string>
#include <vector>

/// A farm needs much the same pictures as at the last start. They are read while the game waits anyway: for the player,
/// who reads the first screens, and for the servers.
class KnownPictures
{
public:
    /// Those of the last start, the largest first.
    KnownPictures();

    /// Reads one that is still missing; call it once a frame. False when all are there.
    bool readNext();

    /// Call it when the load has begun. That drops unused pictures first, so those read before are held until then.
    void letGo() { m_held.clear(); }

    /// For the next start: notes what is there now, when the farm stands.
    static void remember();

private:
    std::vector<std::string> m_paths;                 ///< still to read, the largest last
    std::vector<engine::Ref<engine::Texture>> m_held; ///< until letGo()
};
