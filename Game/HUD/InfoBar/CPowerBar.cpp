/*
 * Shows kitchen power, followed by its limit if there is one. The base class follows the power
 * signal and drives the number; this class supplies the amount and the text, and redraws when the
 * VIP level rises.
 */
#include "Game/HUD/InfoBar/CPowerBar.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Session/Application/GameApplication.h"

CPowerBar::CPowerBar()
    : CPropertyBar(kPropertyPower, {"panelui_sort_fire.png"}, &CQMEventCenter::sigKitchenPowerChanged)
{
}

void CPowerBar::onEnter()
{
    KitchenController* const kitchen = controllers()->getKitchenController();
    // Comes before the base class's onEnter, since that reads the amount at once.
    kitchen->updatePower(false);
    kitchen->startUpdatePower();
    CPropertyBar::onEnter();
    getApp()->getEventCenter()->sigVipLevelUp.connect(this, &CPowerBar::onVipLevelUp);
}

void CPowerBar::onExit()
{
    getApp()->getEventCenter()->sigVipLevelUp.disconnect(this);
    CPropertyBar::onExit();
}

/// The limit has risen.
void CPowerBar::onVipLevelUp(int, int)
{
    updateNum();
}

int CPowerBar::readAmount()
{
    return GlobalData::instance()->getKitchenData()->getPower();
}

// The limit is read anew on each call, so a redraw is enough after it changes. With showVal 30 and
// a limit of 50 the text is "30/50"; a limit of 0 leaves just "30".
void CPowerBar::updateNum()
{
    const int limit = GlobalData::instance()->getConfigData()->getKitchenConfig().getPowerLimit();
    const std::string power = GameUtil::formatNumber(showVal);
    showText(limit > 0 ? power + '/' + std::to_string(limit) : power);
}
