/*
 * Collects the player's actions and sends them to the server in batches, one at a time. New
 * actions wait in m_pendingQueue; postActions moves those of one scene to m_sendQueue, and postNow
 * sends them. m_batch then goes from OnItsWay to None after a response, or to Failed, where the
 * batch is kept to be sent again. Finished or dropped actions pass through m_destroyList, which
 * owns them until they are deleted. The last part switches between the player's own farm and a
 * neighbour's.
 */
#include "Game/Session/GameState/QMGameStateManager.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMAction.h"
#include "Game/Session/GameState/SaveGameState.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Lasting.h"

#include <utility>

namespace
{
/// Until the server has named an interval.
constexpr int usualSecondsBetweenSaves = 10;
constexpr float secondsUntilDeletion = 1;

engine::Scheduler* scheduler()
{
    return engine::Director::instance()->getScheduler();
}

/// An alert asks about the failed save, unless it has gone with its scene. A game that loads doesn't wait for it.
bool isPlayerAsked()
{
    // While this is true, postActions leaves a failed batch where it is instead of sending it
    // again.
    const CQMErrorHandler* const errors = CQMErrorHandler::instance();
    return errors && errors->isNetErrorAlertUp() && !getApp()->getGameLoader();
}

const ConfigData* config()
{
    return GlobalData::instance()->getConfigData();
}

float secondsBetweenSaves()
{
    // An interval of 0 or less counts as not named: 0 gives 10 seconds, 30 stays 30.
    const int seconds = config()->getSaveDataInterval();
    return static_cast<float>(seconds > 0 ? seconds : usualSecondsBetweenSaves);
}

/// The player misses what they brought. Nothing else tells where it went.
void logDropped(const std::deque<QMAction*>& actions)
{
    if (actions.empty())
        return;
    // Each name brings its own space, so the line reads "saved: add_plant move_object".
    std::string methods;
    for (const QMAction* const action : actions)
        methods += " " + action->getMethod();
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::GameState,
                                                 "Dropped without being saved:%s", methods.c_str());
}
}

Possessions Possessions::ofPlayer()
{
    const PlayerData& player = *GlobalData::instance()->getPlayerData();
    // The order must be the one in which Possessions takes its values.
    return {player.getGold(), player.getMoney(), player.getOP(), player.getTradeCurrency()};
}

void SendQueue::addAction(QMAction* action)
{
    m_actions.push_back(action);
    // Read anew with each action, so the batch tells what the player owns when it is filled, not
    // when the action was done.
    m_possessions = Possessions::ofPlayer();
}

// Hands the actions over without deleting them; destroyList owns them from here on. The id rises
// even if the queue was empty.
void SendQueue::clear(std::list<QMAction*>& destroyList)
{
    destroyList.insert(destroyList.end(), m_actions.begin(), m_actions.end());
    m_actions.clear();
    ++m_id;
}

QMGameStateManager* QMGameStateManager::sharedManager()
{
    static Zentik::Lasting<QMGameStateManager> one;
    return one.get();
}

QMGameStateManager::QMGameStateManager()
    : m_callCounter(engine::Clock::seconds()), m_actionIdBase(engine::Clock::seconds())
{
}

// The first two calls only move the actions to the destroy list, so the deletion must come last.
QMGameStateManager::~QMGameStateManager()
{
    clearCacheQueue();
    clearSendQueue();
    cleanDestroyList();
}

void QMGameStateManager::addAction(QMAction* action)
{
    if (!m_isFarmKnown)
    {
        // The action is taken over in this case too, so a caller must not use it after addAction.
        delete action;
        return;
    }
    if (!action)
        return;
    // A timer that runs already goes on, unless the server has named another interval since.
    scheduler()->schedule({this, &QMGameStateManager::postNormalActionScheduler}, secondsBetweenSaves());
    // The order of arrival is kept; fillSendQueue relies on it.
    m_pendingQueue.push_back(action);
}

void QMGameStateManager::checkQueueLengthLimit()
{
    // Not in this call: purchases are paid after they were saved, and each batch says what the player owns.
    if (config()->getWebQueueLimitEnabled() && getActionCount() >= config()->getWebQueueLimitLength())
        scheduler()->schedule({this, &QMGameStateManager::postWaitingActionSchedule}, 0, 0);
}

void QMGameStateManager::clearActionID()
{
    // Both are renewed together: counting from 0 under the old base would repeat earlier pairs.
    m_methodCounter = 0;
    m_actionIdBase = engine::Clock::seconds();
}

// Returns true when a batch was handed to postNow. False means that the guide holds it back, that
// an earlier batch is in the way or that nothing was pending; the controller's checkPostState ends
// its wait on that.
bool QMGameStateManager::postActions(bool)
{
    // A load waits until all is saved, also in the middle of a lesson.
    if (m_guideBlocksPosting && CGuideService::sharedInstance()->isInGuideMode() && !getApp()->isOnLoading())
        return false;
    if (m_batch != Batch::None)
    {
        // Remembered for onResponse, which then sends what has gathered meanwhile. A failed batch
        // goes again just as it was; the pending actions aren't added to it.
        m_postWaiting = true;
        if (m_batch != Batch::Failed || isPlayerAsked())
            return false;
        m_delayedPost = true;
        postNow();
        return true;
    }
    if (!m_destroyList.empty())
        scheduler()->schedule({this, &QMGameStateManager::scheduleCleanDestroyList}, secondsUntilDeletion, 0);
    if (m_pendingQueue.empty())
    {
        // Told even though nothing was sent, so that listeners aren't left waiting for a save that
        // has nothing to do.
        getApp()->getEventCenter()->sigPostCompleted();
        return false;
    }

    fillSendQueue();
    // What is left after filling belongs to another scene. With m_postWaiting set, it follows in
    // the frame after the response instead of at the timer's next turn.
    const bool isCut = !m_pendingQueue.empty();
    postNow();
    if (isCut)
        m_postWaiting = true;
    return true;
}

/// Takes what belongs to one farm.
void QMGameStateManager::fillSendQueue()
{
    if (m_sendQueue.size() > 0)
        getApp()->getDefaultLogger()->writeLog(Zentik::LogInfo, LogCategory::GameState,
                                               "Both action dictionaries have values for gamestate");
    // The first action sets the scene, and the batch ends before the first one from elsewhere,
    // even if later ones would fit, so that the order is kept. Scenes A, A, B, A make three
    // batches: A and A, then B, then A.
    int scene = SceneTypeNull;
    while (!m_pendingQueue.empty())
    {
        QMAction* const action = m_pendingQueue.front();
        if (scene != SceneTypeNull && action->getSceneType() != scene)
            return;
        scene = action->getSceneType();
        m_sendQueue.addAction(action);
        m_pendingQueue.pop_front();
    }
}

void QMGameStateManager::postNormalActionScheduler(float)
{
    postActions(true);
}

// Has a method of its own, so that this single turn and the repeating save timer are separate
// entries in the scheduler.
void QMGameStateManager::postWaitingActionSchedule(float)
{
    postActions(true);
}

void QMGameStateManager::postNow()
{
    if (isSendQueueClear())
    {
        // Whoever wanted to send a failed batch again has told the player to wait for it.
        m_batch = Batch::None;
        m_postWaiting = false;
        m_delayedPost = false;
        setCanPlay(true);
        return;
    }
    // The batch that is under way must not be sent twice.
    if (m_batch == Batch::OnItsWay)
        return;
    // Set before send(), so that the state set by the answer is the later one. The actions stay in
    // m_sendQueue, as a failed batch is sent again from there. The call counter rises for a
    // repeated batch too.
    m_batch = Batch::OnItsWay;
    ++m_callCounter;
    CreateSaveGameStateService(m_sendQueue)->send();
}

void QMGameStateManager::onResponse()
{
    if (config()->getWillUpdateTimestampOnQueueReturned())
        updateTimeStamp();
    // Comes before the signal below, so that a listener finds the manager ready for the next post.
    enablePosting();
    m_delayedPost = false;

    if (m_pendingQueue.empty())
    {
        m_postWaiting = false;
        getApp()->getEventCenter()->sigPostCompleted();
    }
    else if (m_postWaiting)
        scheduler()->schedule({this, &QMGameStateManager::postWaitingActionSchedule}, 0, 0);
}

// Unlike enablePosting this keeps the send queue, so isIdle() stays false and a later postActions
// can send the batch again. The player may go on meanwhile.
void QMGameStateManager::onFailure()
{
    m_batch = Batch::Failed;
    setCanPlay(true);
}

void QMGameStateManager::enablePosting()
{
    m_batch = Batch::None;
    clearSendQueue();
    setCanPlay(true);
}

// The actions are logged and moved, not deleted. Requests among them aren't told; refuseCacheQueue
// does that.
void QMGameStateManager::clearCacheQueue()
{
    logDropped(m_pendingQueue);
    m_destroyList.insert(m_destroyList.end(), m_pendingQueue.begin(), m_pendingQueue.end());
    m_pendingQueue.clear();
}

void QMGameStateManager::refuseCacheQueue()
{
    // A copy, because the next call empties the queue. The pointers stay valid, as the actions
    // have only moved to the destroy list, and whatever refuse() sets off can't disturb the loop.
    const std::deque<QMAction*> refused = m_pendingQueue;
    clearCacheQueue();
    // Whoever waits for one of the requests must not wait for ever.
    for (const QMAction* const action : refused)
        if (CWebService* const request = action->getWebService())
            request->refuse();
}

void QMGameStateManager::clearSendQueue()
{
    m_sendQueue.clear(m_destroyList);
    // Without its actions a failed batch can't be repeated. One that is on its way keeps its
    // state, since its answer is still to come.
    if (m_batch == Batch::Failed)
        m_batch = Batch::None;
}

void QMGameStateManager::cleanDestroyList()
{
    // The list is emptied before the first deletion, so no action can be deleted twice.
    for (const QMAction* const action : std::exchange(m_destroyList, {}))
        delete action;
}

void QMGameStateManager::scheduleCleanDestroyList(float)
{
    cleanDestroyList();
}

void QMGameStateManager::reset()
{
    // With no batch under way or failed, nothing is dropped and the pending actions stay.
    if (m_batch == Batch::None)
        return;
    clearCacheQueue();
    // Logged here and not in clearSendQueue, which also runs after a successful save. It must come
    // before enablePosting, which empties the queue.
    logDropped(m_sendQueue.getActionQueue());
    enablePosting();
}

bool QMGameStateManager::isIdle() const
{
    // A failed batch doesn't count as idle, so the controller's waiters are then told that the
    // farm isn't saved.
    return isSendQueueClear() && isCacheEmpty() && m_batch == Batch::None;
}

void QMGameStateManager::getNeighborGameState(const char* uid)
{
    GlobalData* const session = GlobalData::instance();
    // Only null leads home. An empty id would be taken for a neighbour's, whereas stayAt reads it
    // as the player's own.
    if (!uid)
        return goHome();
    // The own farm comes back before the next neighbour's takes its place.
    CNeighborController::giveBackOwnFarm();
    m_currentUid = uid;
    getApp()->startNeighborLoad(m_currentUid);
    session->returningFromVisit = false;
    session->setIsNeighbor(true);
}

void QMGameStateManager::goHome()
{
    GlobalData* const session = GlobalData::instance();
    CNeighborController* const neighbors = controllers()->getNeighborController();
    session->returningFromVisit = true;
    m_currentUid = session->getPlayerData()->getUid();
    controllers()->save();
    postActions(true);
    neighbors->setVisitingNeighbor(nullptr);
    getApp()->getEventCenter()->sigGameStateParseFinished();

    // The scene left for the visit counts only if the controller says to go back there; otherwise
    // it is the default one.
    const SceneType scene = neighbors->getToPrevSceneWhenBackFromNeighbor()
                                ? neighbors->getPrevSceneBeforeVisitNeighbor()
                                : SceneTypeDefault;
    // The neighbour flag isn't touched on this path; it is cleared here only when going back to
    // another scene.
    if (scene == SceneTypeDefault)
    {
        getApp()->startLightLoad(false);
        return;
    }
    session->setIsNeighbor(false);
    if (scene == SceneTypeThirdFarm)
        getApp()->startThirdFarmLoad();
    else if (scene == SceneTypeSecondFarm && session->isUnlockedSecondFarm())
        getApp()->startSecondFarmLoad();
    else
        getApp()->startLightLoad(false);
}

void QMGameStateManager::swapData()
{
    GlobalData::instance()->swapMapData();
    GlobalData::instance()->swapMapSizes();
}

// An empty id means the player's own farm, whose data needs no swap.
void QMGameStateManager::stayAt(const std::string& uid)
{
    m_currentUid = uid.empty() ? GlobalData::instance()->getPlayerData()->getUid() : uid;
    if (!uid.empty())
        swapData();
}

bool QMGameStateManager::isInNPC() const
{
    // The id alone isn't enough: the game must also be at a neighbour's farm.
    return GlobalData::instance()->isNeighbor() && (m_currentUid == "allmeadowrunfriend" || m_currentUid == "zedavav");
}
