/*
 * Runs the countdown to the next online gift and books the claim. scheduleUpdate starts a
 * repeating tick, which sends the time left to the box and the panel; when the wait is over, the
 * tick stops itself and tells both. getReward marks the step as taken, moves to the next one,
 * reports it and either starts the next countdown or closes the box. Box and panel come and go on
 * their own, so their pointers are tested before each call.
 */
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"

#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"

#include <utility>

namespace
{
engine::Ref<COnlineGiftPackageController> one;
}

COnlineGiftPackageController* COnlineGiftPackageController::getInstance()
{
    if (!one)
        one = engine::Ref<COnlineGiftPackageController>::adopt(new COnlineGiftPackageController);
    return one;
}

void COnlineGiftPackageController::purgeInstance()
{
    // The tick goes first, so that updateOnlineTime isn't called on an instance that has been
    // given up. The next getInstance makes a new one, without gifts, delegates or script handler.
    if (one)
        engine::Director::instance()->getScheduler()->unscheduleAll(one.get());
    one = nullptr;
}

bool COnlineGiftPackageController::hasGiftToGet() const
{
    return m_data.getCurrentGiftPackageId() != 0;
}

bool COnlineGiftPackageController::isPrepared()
{
    // False too when the current id has no step. With an interval of 300 seconds the answer is
    // false at 299 elapsed and true from 300 on.
    const COnlineGiftPackageConfig* const step =
        m_data.getOnlineGiftPackageConfigById(m_data.getCurrentGiftPackageId());
    return step && m_data.getTimeElapsed() >= step->getIntervalTime();
}

// Counting down

void COnlineGiftPackageController::scheduleUpdate()
{
    // In seconds: ten ticks a second, so the end of a wait is noticed about a tenth of a second
    // late at most while frames run smoothly.
    constexpr float interval = 0.1f;
    if (hasGiftToGet() && !isPrepared())
        engine::Director::instance()->getScheduler()->schedule({this, &COnlineGiftPackageController::updateOnlineTime},
                                                               interval);
    else if (m_boxDelegate)
        m_boxDelegate->setGetRewardStatus();
}

void COnlineGiftPackageController::updateOnlineTime(float)
{
    const COnlineGiftPackageConfig* const step =
        m_data.getOnlineGiftPackageConfigById(m_data.getCurrentGiftPackageId());
    if (!step)
        return;
    const int left = step->getIntervalTime() - m_data.getTimeElapsed();
    if (left > 0)
    {
        // A copy of its own, which keeps the characters alive while both delegates read them.
        const std::string text = GameUtil::getCountDownStr(left)->text();
        if (m_boxDelegate)
            m_boxDelegate->setCountingDown(text.c_str());
        if (m_panelDelegate)
            m_panelDelegate->setCountingDown(text.c_str());
        return;
    }
    // Has to come before the delegates are told: if one of them claimed the gift at once,
    // getReward would schedule the next countdown, and unscheduling afterwards would kill it.
    engine::Director::instance()->getScheduler()->unschedule({this, &COnlineGiftPackageController::updateOnlineTime});
    if (m_panelDelegate)
        m_panelDelegate->refreshLayer(0);
    if (m_boxDelegate)
        m_boxDelegate->setGetRewardStatus();
}

// Claiming

void COnlineGiftPackageController::getReward()
{
    // Read before the step is marked, to catch the moment the last reward is first taken. With a
    // repeated last step, the first claim goes from false to true and sets m_showRatingPanel;
    // later claims start from true and leave it false.
    const bool hadLast = hasGotLastReward();
    const int id = m_data.getCurrentGiftPackageId();
    saveFarmAction("get_onlinegiftpackage_reward", {{"step_num", std::to_string(id)}});
    // The order matters: getNextGiftPackageId looks for the first step not taken, so the mark must
    // come first, and saveStatus must see the new id and the new start. Claiming 1 of the steps 1,
    // 2 and 3 makes 2 the current step, and saveStatus then sends step 2 with 0 seconds.
    m_data.setHasGotReward(id, true);
    m_data.setCurrentGfitPackageId(m_data.getNextGiftPackageId());
    m_data.restart();
    saveStatus();
    m_showRatingPanel = !hadLast && hasGotLastReward();
    if (m_panelDelegate)
        m_panelDelegate->runGetRewardAction();
    if (hasGiftToGet())
        scheduleUpdate();
    else if (m_boxDelegate)
        m_boxDelegate->close();
    getApp()->getEventCenter()->sigGameEvent(QMEvent("get_onlinegiftpackage_reward", "get_onlinegiftpackage_num", 1));
}

void COnlineGiftPackageController::saveStatus()
{
    // After the last gift the id is 0 and there is no progress to send.
    if (hasGiftToGet())
        saveFarmAction("onlinegiftrecord", {{"stepid", std::to_string(m_data.getCurrentGiftPackageId())},
                                            {"seconds", std::to_string(m_data.getTimeElapsed())}});
}

void COnlineGiftPackageController::setCloseReturnHandler(int handler)
{
    m_closeReturnHandler.reset(handler);
}

int COnlineGiftPackageController::getCloseReturnHandler() const
{
    return m_closeReturnHandler.getId();
}

void COnlineGiftPackageController::doCloseReturn()
{
    const engine::ScriptHandler handler = std::move(m_closeReturnHandler); // it may set another one
    handler.call();
}

// Registers the class for scripts while static objects are initialised. Scripts look the methods
// up by these strings, so a string can't change without the scripts that use it.
static const auto binding =
    engine::ScriptClass<COnlineGiftPackageController, engine::Object>("Game", "COnlineGiftPackageController")
        .function("getInstance", &COnlineGiftPackageController::getInstance)
        .method("getShowRatingPanel", &COnlineGiftPackageController::getShowRatingPanel)
        .method("setShowRatingPanel", &COnlineGiftPackageController::setShowRatingPanel)
        .method("hasGiftToGet", &COnlineGiftPackageController::hasGiftToGet)
        .method("isPrepared", &COnlineGiftPackageController::isPrepared)
        .method("hasGotLastReward", &COnlineGiftPackageController::hasGotLastReward)
        .method("getReward", &COnlineGiftPackageController::getReward)
        .method("saveStatus", &COnlineGiftPackageController::saveStatus)
        .method("setCloseReturnHandler", &COnlineGiftPackageController::setCloseReturnHandler)
        .method("getCloseReturnHandler", &COnlineGiftPackageController::getCloseReturnHandler);
