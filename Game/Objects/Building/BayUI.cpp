/*
 * Answers a tap on the bay with a short text, one for a neighbor's farm and another, shown at the
 * object, for the player's own.
 */
#include "Game/Objects/Building/BayUI.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/UI/Animation/QMAnimation.h"

BayUI::BayUI(AreaData* record) : AreaBase(record) {}

bool BayUI::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    touchMoved = false;
    return isTouched(touch);
}

void BayUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void BayUI::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A single move event is enough to drop the tap, and the finger must also still be on the bay.
    // ccTouchBegan() clears the flag for the next touch.
    if (touchMoved || !isTouched(touch))
        return;
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    QMAnimation::showAnimatedLabel(Zentik::localized("BAY_COMMING_SOON"), getAnimationPosition(), {255, 255, 255},
                                   GameScene::getSceneByType(getOwnerScene())->getHUDLayer());
}
