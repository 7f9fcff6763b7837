#pragma once

#include "Game/Skill/Cast/SkillViewBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Tool that the player drags to spread frugal powder over plots.
class SkillPowder : public SkillViewBase, public QMAlertWindowDelegate
{
public:
    static SkillPowder* create(AreaBase* plot, SkillControllerBase* controller);

    ~SkillPowder() override;

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* plot, SkillControllerBase* controller);
    virtual void runMainAnim() {}
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    void setToolPosition(AreaBase* object);
    /// Powders the plots between the last touch and this one.
    void setSoilStatusAccordingTouch(engine::Touch* touch);
    /// One plot a frame.
    void updateSlidePowder(float);
    void loadAndRunApplyPowderAnimation(AreaBase* plot);
    void requestUseProwderToObj(AreaBase* plot);
};
