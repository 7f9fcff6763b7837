/*
 * Shows the player's charm points as a formatted number and rewrites it whenever the charm signal
 * fires. The signal is connected only between onEnter and onExit. On request, guide points an
 * arrow at the bar.
 */
#include "Game/HUD/InfoBar/CCharmBar.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
std::string getCharm()
{
    return GameUtil::formatNumber(GlobalData::instance()->getPlayerData()->getCharmPoint());
}
}

void CCharmBar::onEnter()
{
    CInfoBar::onEnter();
    hideAddBtn();
    getApp()->getEventCenter()->sigCharmChanged.connect(this, &CCharmBar::charmChanged);
}

void CCharmBar::onExit()
{
    // Undoes the connection from onEnter, so a bar that has left the scene gets no more calls.
    getApp()->getEventCenter()->sigCharmChanged.disconnect(this);
    CInfoBar::onExit();
}

void CCharmBar::addIcon()
{
    showIcon("icon_charm_2.png", 0.9f);
}

void CCharmBar::addLabel()
{
    m_valueLabel = addNumber(getCharm(), 12);
    m_valueLabel->setAnchorPoint({0, 0.5f});
    // The text starts a little past the icon's middle, at 53 for a width of 100, or at a small
    // fixed distance without an icon.
    m_valueLabel->setPosition(
        icon ? 0.53f * icon->getContentSize().width : getApp()->getGraphicsContext()->adjustedScale(10), 0);
}

void CCharmBar::charmChanged()
{
    // The label is held weakly; if it is gone, or not made yet, a new one is built with the
    // current number.
    if (m_valueLabel)
        m_valueLabel->setString(getCharm());
    else
        addLabel();
}

void CCharmBar::guide()
{
    constexpr float delay = 0.2f;
    // The arrow is added to the HUD and not to this bar, so without a HUD there is no guide at
    // all.
    HUDLayer* const hud = hudOnScreen();
    CArrowGuideLayer* const arrow = hud ? CArrowGuideLayer::create(this, false, delay, false) : nullptr;
    if (!arrow)
        return;
    if (getApp()->getLuaService()->getEnabled() && getApp()->getFeatureManager()->getFeature("farmstatus"))
        CLuaHelper::executeGlobalFunction("farmstatus/controller.lua", "setGuideToCharm", {true});
    arrow->setArrowRotation(30);
    if (icon)
        arrow->setPosition(arrow->getPosition() - engine::Point(0, icon->getContentSize().height));
    hud->addChild(arrow, BIG_ZORDER);
}
