#pragma once

#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Lets the player tap an animal to make it wildly hungry.
class SkillBatch : public SkillViewBase, public QMAlertWindowDelegate
{
public:
    static SkillBatch* create(AreaBase* animal, SkillControllerBase* controller);

    using SkillViewBase::init;
    bool init(AreaBase* animal, SkillControllerBase* controller);
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    /// Asks the script. False when it refuses.
    bool tryPlayAnimalSkill(AreaBase* animal);

private:
    /// The hunger goes on without the cast.
    void letRun(float);
};
