#pragma once

#include "Engine/Render/Sprite.h"

#include <vector>

/// A sprite that can be removed with all others of its kind, such as the rewards that fly over the farm.
class AutoRemoveSprite : public engine::Sprite
{
public:
    ~AutoRemoveSprite() override;
    void onEnter() override;
    void onExit() override;

    /// Removes all that are on stage.
    static void clearRecordedSprites();
    static std::vector<AutoRemoveSprite*> recordedSprites; ///< on stage; each leaves the list by itself

    /// True while it is not in the list.
    void setReadyForLeave(bool ready) { m_isReadyForLeave = ready; }
    bool getReadyForLeave() const { return m_isReadyForLeave; }

private:
    bool m_isReadyForLeave = false;
};
