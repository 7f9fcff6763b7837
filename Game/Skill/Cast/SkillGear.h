#pragma once

#include "Game/Skill/Cast/SkillViewBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace Zentik
{
class IDataObject;
}

/// Lets the player tap a machine to get extra goods. They come once both the flash and the server's answer are there.
class SkillGear : public SkillViewBase, public QMAlertWindowDelegate
{
public:
    static SkillGear* create(AreaBase* machine, SkillControllerBase* controller);

    ~SkillGear() override;

    using SkillViewBase::init;
    bool init(AreaBase* machine, SkillControllerBase* controller);
    void stopEffect(SkillEffectTag tag) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// What the machine makes now, or -1.
    int getProductId();
    void getGotResponds(Zentik::IDataObject* answer);
    void collectProducts();
    void callSettle();
    void runAnimation();

protected:
    void tryPlayMachineSkill();
    /// True refuses the tap, and an alert says so.
    bool isInBlackListAndValid();
};
