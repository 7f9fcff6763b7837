#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

/// One unlocked item in the level-up panel, with its tap tip.
class LevelupUnlockCell : public engine::Node, public engine::TouchDelegate
{
public:
    /// Shows the item in a copy of the template. The owner gets the tips.
    static LevelupUnlockCell* create(engine::Node* model, int itemId, const engine::Size& size, engine::Node* owner);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
