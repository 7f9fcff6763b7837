/*
 * Sends one batch of actions and spreads the server's answer over the game. The constructor writes
 * the document and notes what it told the server: the queue's id, the level, the experience and
 * the requests that travel along. An answer first has to belong to the batch still in the send
 * queue; then it is handled as saved or as refused, listeners are told, and the manager hears last
 * that the batch was answered. An unreadable answer becomes an error that may be retried, while
 * processError settles with the manager what happens to the batch.
 */
#include "Game/Session/GameState/SaveGameState.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/IOpenGraphService.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMAction.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/GameState/QMGameStateUtil.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/Logging.h"
#include "Library/Debugging/Secrets.h"
#include "Library/Global/CIocContainer.h"

#include <algorithm>

using Zentik::IDataObject;

namespace
{
/// Experience that may be on its way.
constexpr int toleratedExperience = 50;

QMGameStateManager* actions()
{
    return QMGameStateManager::sharedManager();
}

template <class... A> void log(Zentik::LogSeverity severity, const char* format, A... arguments)
{
    getApp()->getDefaultLogger()->writeFormatLog(severity, LogCategory::GameState, format, arguments...);
}

// True for a value that is no container, no string and has no text. An empty string, {} and [] are
// real results and not null.
bool isNull(IDataObject& value)
{
    return !value.isDictionary() && !value.isArray() && !value.isString() && !*value.getString();
}

/// Most requests then go on as if nothing had been asked. Nothing else tells why the player got nothing.
void logRefusal(const CWebService& request, IDataObject& answer)
{
    // Only an object can carry a reason. Other answers, and an empty reason, log nothing.
    const std::string reason = answer.isDictionary() ? answer.getString("error", "") : "";
    if (!reason.empty())
        log(Zentik::LogWarning, "The server refuses %s: %s", request.getRequestType().c_str(), reason.c_str());
}

/// The level that the experience belongs to, from the given one on. The table's last level is the highest.
int findLevel(int level, int experience)
{
    const std::vector<int>& milestones = GlobalData::instance()->expMilestones;
    const int highest = static_cast<int>(milestones.size());
    // A missing level arrives as 0, which would make the index below wrap around to a huge number.
    level = std::max(level, 1);
    // The entry at level - 1 is the experience at which that level ends. With milestones 10, 30,
    // 60 and an experience of 35, level 1 goes to 2 (35 >= 10) and to 3 (35 >= 30) and stops
    // there, as 3 is the highest. The level is never lowered, and an empty table leaves it as it
    // is.
    while (level < highest && experience >= milestones[static_cast<size_t>(level - 1)])
        ++level;
    return level;
}
}

SaveGameState* CreateSaveGameStateService(const SendQueue& queue)
{
    return new SaveGameState(queue);
}

// Level and experience are copied now because the player plays on while the save is on its way;
// the answer has to be compared with what held at sending.
SaveGameState::SaveGameState(const SendQueue& queue)
    : m_queueId(queue.getQueueID()), m_tellsOfLevel(GlobalData::instance()->getIsWaittingForServerLevelInfo()),
      m_level(GlobalData::instance()->getSavedLevel()),
      m_experience(GlobalData::instance()->getPlayerData()->getExperience())
{
    useService(UrlKindGateway);
    makeDocPostReq();
    QMGameStateUtil::instance()->makeActionsJSON(queue, getDocument());
    setRequestType("saveState");
    // The ids are the keys under which the server returns the results. The pointers are borrowed
    // from the actions, so they may be used only while this batch is in the send queue.
    for (const QMAction* const action : queue.getActionQueue())
        if (action->getWebService())
            m_carriedRequests[action->getMethodID()] = action->getWebService();
}

bool SaveGameState::process(const char* text)
{
    // Null is replaced because it must not be appended to a string.
    std::string message = std::string("Wrong data format of save state response: ") + (text ? text : "");
    // The message holds the whole response, so it is masked before it is passed on as an error.
    Zentik::maskSecrets(message);
    setError(LogCategory::Network, ErrorCode::SavingFailed, message.c_str());
    setRetryFlag(true);
    return false;
}

void SaveGameState::processError()
{
    // The queue takes another id whenever it is cleared. A different id means that this batch is
    // gone, and the failure must not touch the one that took its place.
    if (m_queueId != actions()->getSendQueueID())
        return;
    // What the server has refused it would refuse again, and the game would never load.
    if (isRefused() && getApp()->getGameLoader())
        actions()->enablePosting();
    else
        actions()->onFailure();
}

void SaveGameState::process(IDataObject* root)
{
    // Also protects the carried requests: with the same id the queue was not cleared, so the
    // actions that own them are still in it.
    if (!root || m_queueId != actions()->getSendQueueID())
        return;
    // Servers write an empty result as {} or []. A bare value is no answer to a save.
    if (!root->isDictionary() && !root->isArray())
    {
        // Hands the bare value to the overload for unreadable text, which sets the error and the
        // retry flag. The manager is not told of a response.
        process(root->getString());
        return;
    }
    IDataObject* const errors = root->getObject("errorinfo");
    const bool isSaved = !ParseHelper::checkGameStateErrorInfo(errors);
    if (isSaved)
        processSaved(root);
    else
        processRefused(errors);
    getApp()->getEventCenter()->sigSaveStateProcessed(isSaved);
    // Comes after the results were handed out, since the manager may drop an answered batch and
    // with it the actions that own the requests.
    actions()->onResponse();
}

void SaveGameState::processSaved(IDataObject* root)
{
    IDataObject* const userInfo = root->getObject("userinfo");
    GlobalData* const session = GlobalData::instance();
    // A plain comparison if no new level waits for the server. If one waits but this batch was
    // sent before it was reached, neither branch runs and the flag stays set for a later batch.
    if (!session->getIsWaittingForServerLevelInfo())
        compareLevel(userInfo);
    else if (m_tellsOfLevel && session->getConfigData()->getCheckLevel())
    {
        // One more that the player has reached meanwhile waits for the next batch, which tells of both.
        const bool isLatest = m_level == session->getSavedLevel();
        const bool isAgreed = checkLevel(userInfo) == levelAgrees;
        // Goes on waiting only if the server agreed to an older level. If level 7 was sent and 8
        // has been saved since, agreement on 7 keeps the flag set; agreement on the latest level,
        // or a disagreement, clears it.
        session->setIsWaittingForServerLevelInfo(isAgreed && !isLatest);
        if (!isAgreed)
            setError(LogCategory::Network, ErrorCode::LevelRefused, "Failed on checking level with server.");
        else if (isLatest)
            session->addExperience(0);
    }
    // Runs even if the level was refused just now: the actions are saved, and their requests still
    // need their results.
    parseOpenGraph(root->getObject("opengraph"));
    parseSyncResponse(root->getObject("result_map"));
}

/// What builds on refused actions must not be saved.
void SaveGameState::processRefused(IDataObject* errors)
{
    // Logged first, because the next call empties the queue that is counted here.
    log(Zentik::LogInfo, "Clear queued requests {%d} when previous got error. ", actions()->getActionCount());
    actions()->refuseCacheQueue();
    // The requests that travelled with the refused actions end, too.
    for (const auto& [id, request] : m_carriedRequests)
        request->refuse();
    ParseHelper::processGameStateErrorInfo(this, errors);
}

void SaveGameState::compareLevel(IDataObject* userInfo)
{
    // Compares with the present values and not with those sent, so experience gained since sending
    // is logged as a difference, too. Nothing else follows from it.
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    if (userInfo && (userInfo->tryGetInt32("level", 0) != player->getLevel() ||
                     userInfo->tryGetInt32("experience", 0) != player->getExperience()))
        log(Zentik::LogWarning, "%s", "data dismatch");
}

int SaveGameState::checkLevel(IDataObject* userInfo)
{
    // Without data there is nothing to disagree with. The mark of a completed task stays set in
    // this case.
    if (!userInfo)
        return levelAgrees;
    GlobalData* const session = GlobalData::instance();
    const int experience = userInfo->tryGetInt32("experience", 0);
    // The server's level is first raised to what its own experience is worth, so a level that lags
    // behind does not count as a difference.
    const int level = findLevel(userInfo->tryGetInt32("level", 0), experience);
    // Widened before subtracting, as the difference of two ints may not fit into an int.
    const int64_t difference = int64_t{m_experience} - experience;
    const bool isExperienceRight = std::abs(difference) <= toleratedExperience;
    // The level must match exactly. Experience counts only if the setting asks for it, and then
    // 1050 against 1000 still passes while 1051 does not.
    const bool isAgreed = m_level == level && (isExperienceRight || !session->getConfigData()->getCheckExp());

    // Read and cleared before the result is looked at, so that a completed task colours the error
    // code of one check at most.
    const bool isAfterTask = session->getIsTaskCompleted();
    session->setIsTaskCompleted(false);
    if (isAgreed)
        return levelAgrees;

    const int code = isAfterTask ? ErrorCode::LevelDiffersAfterTask : ErrorCode::LevelDiffers;
    const PlayerData* const player = session->getPlayerData();
    log(Zentik::LogWarning, "error code: %d", code);
    log(Zentik::LogWarning, "*server data*: level %d, exp %d", level, experience);
    log(Zentik::LogWarning, "*client data*: level %d, exp %d", player->getLevel(), player->getExperience());
    log(Zentik::LogWarning, "*client saved data*: level %d, exp %d", m_level, m_experience);
    return code;
}

void SaveGameState::parseOpenGraph(IDataObject* posts)
{
    auto* const service = getApp()->getIocContainer()->getInstance<IOpenGraphService>();
    if (!service)
        return;
    for (IDataObject* const post : Zentik::DataElements(posts))
    {
        IDataObject* const info = post->getObject("info");
        IDataObject* const url = post->getObject("url");
        // Skips an incomplete post and goes on with the next one.
        if (!info || !info->isDictionary() || !url || !url->isString())
            continue;
        std::map<std::string, std::string> properties;
        for (const auto [name, value] : Zentik::DataMembers(info))
            properties[name] = value->getString();
        service->post(url->getString(), properties);
    }
}

void SaveGameState::parseSyncResponse(IDataObject* results)
{
    // A copy to tick off: what was answered is erased, and what remains at the end was passed
    // over.
    std::map<std::string, CWebService*> waiting = m_carriedRequests;
    for (const auto [id, result] : Zentik::DataMembers(results))
    {
        const auto carried = waiting.find(id);
        // A null result leaves its request in the map, so it fails below like one that was not
        // mentioned. An unknown id is ignored, and so is a second result for the same id.
        if (carried == waiting.end() || isNull(*result))
            continue;
        CWebService* const request = carried->second;
        waiting.erase(carried);
        logRefusal(*request, *result);
        request->process(result);
        if (request->hasError())
            request->onWebRequestFailed(request); // as when it is sent alone
    }
    // What the server passed over must not wait for ever.
    for (const auto& [id, request] : waiting)
        request->processError();
}
