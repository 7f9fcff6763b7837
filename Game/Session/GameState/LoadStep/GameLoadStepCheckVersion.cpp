/*
 * Asks for the version document and decides from the reply whether the load goes on, waits for the
 * update panel or stays stopped. A first failure switches to the alternate place and runs execute
 * again, and a second one is left to the base class. The server named in the reply is put in force
 * first, and a ping comparison may then replace it. checkComplete is the common end: it opens the
 * event writer with the service URL that holds at that moment, so a change of server has to come
 * before it.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/Configuration/GetVersionCheck.h"
#include "Game/Settings/AppUpdate/CForceUpdateLayer.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"
#include "Library/Net/Ping/QMPing.h"
#include "Library/Net/Ping/QMPingRequest.h"

#include <algorithm>
#include <sstream>

namespace
{
constexpr int retries = 4; ///< at the usual place
constexpr const char* loggedCategories[] = {"qms.global.iOS", "qms.global.android", "qms.dev.iOS"};

// Sets the default along with the present URL, so that both name the same server after a switch.
void useServer(const std::string& url)
{
    getApp()->getWebContext()->setServiceURL(url.c_str());
    getApp()->getWebContext()->setDefaultServiceURL(url.c_str());
}

/// Reports need the player's id, which the farm's data would bring only later.
void takePlayerId()
{
    const std::string& id = getApp()->getUserContext()->getSNSID();
    if (!id.empty())
        GlobalData::instance()->getPlayerData()->setUid(id.c_str());
}

void reportVersions(const GetVersionCheck& check)
{
    QMGameStateController::instance()->addBIEvent(
        "version_update", actionParameters({{"servers", check.m_strServersJson},
                                            {"new_version", check.m_strNewVersionJson},
                                            {"client_version", getApp()->getAppContext()->getAppMajorVersion()}}));
}

/// The other server must be faster by more than this share of the present one's time.
bool isOtherFaster(int time, int otherTime, int threshold, int percent)
{
    // With a threshold of 100 and a percent of 20, a present time of 300 asks for a gain of more
    // than 60: another time of 200 wins, 250 does not. At 100 or less the present server stays,
    // however fast the other is. The wide type keeps the product from overflowing an int.
    return time > otherTime && time > threshold && static_cast<int64_t>(percent) * time / 100.0 < time - otherTime;
}
}

void GameLoadStepCheckVersion::execute()
{
    const std::string& category = getApp()->getAppContext()->getAppCategory();
    if (std::find(std::begin(loggedCategories), std::end(loggedCategories), category) != std::end(loggedCategories))
        getApp()->initRLSLog(LOG_SERVICE_URL, LOG_SERVICE_KEY, LOG_SERVICE_ALIAS, category.c_str(), "error");

    auto* const request = new GetVersionCheck(m_usesAlternate);
    request->setNextDelegate(this);
    // The usual place is tried again up to four times before it counts as failed. The alternate
    // one gets no retry, so its failure goes straight to the base class.
    request->setRetryCount(m_usesAlternate ? 0 : retries);
    request->setEnableFallbackURL(false); // which are the game's servers
    request->send();
}

void GameLoadStepCheckVersion::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    auto* const check = dynamic_cast<GetVersionCheck*>(request);
    if (!check)
        return;

    // A reply that matched no server forces the update, and the load can't pass this step.
    const bool isForced = !check->m_bServerMatched;
    const bool isPanelShown = CForceUpdateLayer::showFor(*check, isForced, this);
    if (isPanelShown && !getApp()->getUserContext()->getSNSID().empty())
    {
        takePlayerId();
        reportVersions(*check);
    }

    // This stands before the return for a shown panel, because checkComplete reads the service URL
    // once the panel has closed.
    if (!isForced && !check->m_strServerUrl.empty())
        useServer(check->m_strServerUrl);
    if (!check->m_strAnnouncementUrl.empty())
        controllers()->getNoticeCenter()->setLoadingNoticeURL(check->m_strAnnouncementUrl.c_str());

    // A version without a server can't go on, and an offer goes on when its panel closes.
    if (isForced || isPanelShown)
        return;
    // Servers are compared only when no panel is up. Otherwise the server from the reply stays.
    if (check->m_bNetAnalysisOpen)
        netAnalysis(check);
    else
        checkComplete(true);
}

void GameLoadStepCheckVersion::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    if (const auto* const check = dynamic_cast<GetVersionCheck*>(request))
    {
        takePlayerId();
        reportVersions(*check);
    }
    // The flag is already set when the alternate place was the one that failed, so there is no
    // third round.
    if (m_usesAlternate)
        return GameLoadStepForWebRequest::onWebRequestFailed(request);

    // Must be set before execute runs again, which reads it for both the request's place and its
    // retry count.
    m_usesAlternate = true;
    std::stringstream description;
    request->getError()->writeTo(description);
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::GameLoader,
                                                 "GameLoadStepCheckVersion fail: %d for error: %s", getType(),
                                                 description.str().c_str());
    // Only now, as the log line above needs the error's text.
    request->resetError();
    execute();
}

void GameLoadStepCheckVersion::checkComplete(bool ok)
{
    // With false the step stays open: it neither completes nor starts the event writer.
    if (!ok)
        return;
    // From here on it is known where the game's server is.
    getApp()->initTSDBEventWriter(getApp()->getWebContext()->getServiceURL().c_str(), true);
    complete();
}

void GameLoadStepCheckVersion::netAnalysis(GetVersionCheck* check)
{
    // The limits and the other address are copied, so the callback needs nothing from check,
    // however long the pings take. The life token guards this in the same way.
    const auto compare = [this, life = getLife(), threshold = check->m_nNetAnalysisThresholdMs,
                          percent = check->m_nNetAnalysisRatioTo53,
                          other = check->m_strNetAnalysisUrl53](const std::vector<int>& times)
    {
        // The load may have ended meanwhile.
        if (life.expired())
            return;
        // Any other number of times leaves the server as it is, without log line or event, and the
        // step still completes below.
        if (times.size() == 2)
        {
            const bool changes = isOtherFaster(times[0], times[1], threshold, percent);
            if (changes)
                useServer(other);
            getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::All,
                                                         "qms_ping_host: delay[%d], delay2[%d], changeHost[%s]",
                                                         times[0], times[1], changes ? "true" : "false");
            engine::Dictionary* const event = engine::Dictionary::create();
            event->setObject(engine::Integer::create(times[0]), "delay1");
            event->setObject(engine::Integer::create(times[1]), "delay2");
            event->setObject(engine::Boolean::create(changes), "changeHost");
            QMSToraviService::rumLogEvent("qms_ping_host", event);
        }
        checkComplete(true);
    };
    // The order of the addresses matters: the callback takes the first time for the present server
    // and the second for the other one.
    QMPing::getInstance()->sendPing(new QMPingRequest({check->m_strServerUrl, check->m_strNetAnalysisUrl53}, compare));
}
