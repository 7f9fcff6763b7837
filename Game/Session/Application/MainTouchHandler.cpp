/*
 * Watches touches to measure how long the player has been idle. A touch that begins is reported to
 * the power manager, then its time is compared with the last activity and the last load. After a
 * long pause, outside a guide, pending actions are posted and a light load is started.
 */
#include "Game/Session/Application/MainTouchHandler.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Framework/Device/CPowerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"

#include <algorithm>

namespace
{
double getNow()
{
    return static_cast<double>(engine::Clock::seconds());
}

engine::TouchDispatcher& getDispatcher()
{
    return *engine::Director::instance()->getTouchDispatcher();
}
}

MainTouchHandler::MainTouchHandler() : m_lastActivity(getNow()) {}

MainTouchHandler* MainTouchHandler::instance()
{
    static MainTouchHandler* const handler = new MainTouchHandler;
    return handler;
}

void MainTouchHandler::addTouchTarget()
{
    if (m_isRegistered)
        return;
    m_isRegistered = true;
    startTouches(this, false);
    setHighestOrder(true, 0);
}

bool MainTouchHandler::checkIfLongTimeInactive()
{
    const double now = getNow();
    // Loading counts as activity: with activity at 1000, a load at 1500 and now 1900, the idle
    // time is 400 seconds, not 900.
    const auto lastLoad = static_cast<double>(getApp()->getLastLoadingTime());
    // Once the clock was put back, the last load seems to be still to come.
    const double idle = now - (lastLoad > now ? m_lastActivity : std::max(m_lastActivity, lastLoad));
    m_lastActivity = now;
    return idle > GlobalData::instance()->getConfigData()->getInactionTimeLightLoad();
}

bool MainTouchHandler::ccTouchBegan(engine::Touch*, engine::Event*)
{
    getApp()->getPowerManager()->onAction();
    engine::TouchHandler* const registration = getDispatcher().findHandler(this);
    if (registration)
        registration->setSwallowing(false);
    // The idle check stands first, so that a touch in guide mode also restarts the count.
    if (!checkIfLongTimeInactive() || CGuideService::sharedInstance()->isInGuideMode())
        return true;

    QMGameStateManager::sharedManager()->postActions(true);
    const bool isReloading = getApp()->startLightLoad(false);
    // Swallowing lasts for this touch alone, since the next one switches it off above.
    if (isReloading && registration)
        registration->setSwallowing(true);
    return isReloading;
}
