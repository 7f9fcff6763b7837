#pragma once

#include "Game/Guides/FirstUse/FarmSpotGuide.h"

/// Celebrates the unlocked fishing wharf and leads into fishing. For the popup queue.
class CGuideUnlockWharfLayer : public FarmSpotGuide
{
public:
    /// Null without a wharf.
    static CGuideUnlockWharfLayer* create();
    bool init() override;

    void light();
    /// Unlocks fishing.
    void fireWork();

    void onEnter() override;
    void onExit() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    bool m_bFireworksDone = false; ///< the next tap leads into fishing
};
