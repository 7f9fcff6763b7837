#pragma once

#include "Engine/Scene/Layer.h"

/// Celebrates the unlocked fishing wharf and leads into fishing. For the popup queue.
class CGuideUnlockWharfLayer : public engine::Layer
{
public:
    /// Null without a wharf.
    static CGuideUnlockWharfLayer* create();
    CGuideUnlockWharfLayer();
    bool init() override;

    void light();
    bool lightSpotContaintTouch(engine::Touch* touch);
    /// Unlocks fishing.
    void fireWork();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
