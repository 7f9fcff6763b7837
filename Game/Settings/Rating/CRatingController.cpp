/*
 * Keeps the player's answer to the rating question and the level for the next one, and saves each
 * change as a farm action. initialize() starts or clears the schedule from the stored status. The
 * answers from the panel then arrive through rateNow(), rateLater() or neverAskAgain(), which
 * track the choice and adjust the schedule.
 */
#include "Game/Settings/Rating/CRatingController.h"

#include "Framework/Context/CAppContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Settings/Rating/CRatingLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Platform/IApplication.h"
#include "Library/Tracking/CTrackingService.h"

namespace
{
enum Status : int
{
    NeverAsk = -1,
    NotAnswered = 0,
    Rated = 1
};

void save(const char* method, const char* name, const std::string& value)
{
    saveFarmAction(method, {{name, value}});
}

void track(const char* event)
{
    getApp()->getTrackingService()->fire(event, 1);
}
}

void CRatingController::initialize()
{
    // A status outside -1 to 1 is left alone, and nothing is saved for it.
    if (!m_isEnabled || m_ratingStatus < NeverAsk || m_ratingStatus > Rated)
        return;
    // The question waits until the last online gift has been collected; until then the level is
    // saved as 0.
    if (m_ratingStatus == NotAnswered && controllers()->getOnlineGiftPackageController()->hasGotLastReward())
        scheduleRating();
    else
        unscheduleRating();
}

void CRatingController::scheduleRating()
{
    constexpr int levelsToWait = 5;
    const int level = GlobalData::instance()->getPlayerData()->getLevel();
    // A level still ahead is kept, so repeated calls do not push the question further away.
    if (m_levelToShowRating != 0 && m_levelToShowRating > level)
        return;
    // At level 12 with nothing scheduled this gives 17. Calls at levels 13 to 16 change nothing,
    // and one at 17 gives 22.
    m_levelToShowRating = level + levelsToWait;
    save("saveNextShowLevel", "nextShowLevel", std::to_string(m_levelToShowRating));
}

void CRatingController::unscheduleRating()
{
    m_levelToShowRating = 0;
    save("saveNextShowLevel", "nextShowLevel", "0");
}

bool CRatingController::canShowRating()
{
    // Tests the switch and the answer, not the level.
    return m_isEnabled && m_ratingStatus == NotAnswered;
}

void CRatingController::showRatingIfNeed()
{
    constexpr int zOrder = 15;
    if (!canShowRating())
        return;
    track("review_panel_popup");
    controllers()->getNodeQueueManager()->pushNodeToQueue(CRatingLayer::create(), zOrder, 0, false, true);
}

void CRatingController::rateNow()
{
    track("review_panel_ratenow");
    getApp()->getApplication()->openURL(GlobalData::instance()->getConfigData()->getAppReviewLink().c_str());
    // Counts as rated once the link has been handed over; no result is awaited.
    m_ratingStatus = Rated;
    save("rateReward", "rateStatus", std::to_string(m_ratingStatus));
    unscheduleRating();
    // Kept so that hasRatedOnCurrentVersion() can tell when the major version has changed.
    m_lastRatedVersion = getApp()->getAppContext()->getAppMajorVersion();
    save("saveLastClientVersion", "client_version", m_lastRatedVersion);
}

void CRatingController::rateLater()
{
    track("review_panel_later");
    scheduleRating();
}

void CRatingController::neverAskAgain()
{
    track("review_panel_notagain");
    m_ratingStatus = NeverAsk;
    save("rateReward", "rateStatus", std::to_string(m_ratingStatus));
    unscheduleRating();
}

bool CRatingController::hasRatedOnCurrentVersion()
{
    return m_lastRatedVersion == getApp()->getAppContext()->getAppMajorVersion();
}
