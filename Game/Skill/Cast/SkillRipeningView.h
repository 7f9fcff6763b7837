#pragma once

#include "Game/Skill/Cast/SkillViewBase.h"

/// Outlines the crops and trees in reach and lets them grow.
class SkillRipeningView : public SkillViewBase
{
public:
    /// Null when the skill's level lets nothing grow.
    static SkillRipeningView* create(AreaBase* target, SkillControllerBase* controller);

    ~SkillRipeningView() override;

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* target, SkillControllerBase* controller);
    void onEnter() override;
    virtual void runAnim() {}
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    /// Selects anew what lies around the middle of the screen.
    void onSpotMoved();
    void runGasEffect(float);
    void stopGasEffect();
    void fire(float);
    void grow();
};
