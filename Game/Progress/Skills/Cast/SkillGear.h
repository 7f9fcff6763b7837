#pragma once

#include "Engine/Script/LuaStack.h"
#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace Zentik
{
class IDataObject;
}

/// Lets the player tap a machine to get extra goods. They are the player's with the server's answer, and
/// show themselves when the flash has ended, too.
class SkillGear : public SkillViewBase, public QMAlertWindowDelegate
{
public:
    static SkillGear* create(AreaBase* machine, SkillControllerBase* controller);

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
    /// No goods come. What the server has refused ends as if the player had cancelled it, so that scripts ask for no
    /// price.
    void onFailed(bool isRefused);
    void collectProducts();
    void callSettle();
    void runAnimation();

protected:
    void tryPlayMachineSkill();
    /// True refuses the tap, and an alert says so.
    bool isInBlackListAndValid();

private:
    void showGoods(int itemId, int count, bool isProduct);
    void settle(float);

    std::map<int, int> m_gotItems; ///< counts by item, as the server has granted them
    bool m_isAnswered = false;
    bool m_mayCollect = true; ///< the flash has ended
    engine::LuaValue::List m_statistics;
};
