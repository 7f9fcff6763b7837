#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <deque>
#include <list>
#include <string>

class AreaData;
class CWebService;
class QMAction;

/// What the player owns as its actions leave it. The server takes these numbers over: what later actions bring and cost
/// must not come before them.
struct Possessions
{
    static Possessions ofPlayer();

    int coins = 0;
    int premium = 0;
    int op = 0;
    int tradeCurrency = 0;
};

/// The actions that are being saved, in their order.
class SendQueue
{
public:
    void addAction(QMAction* action);
    int size() const { return static_cast<int>(m_actions.size()); }
    /// Another one after each clear().
    int getQueueID() const { return m_id; }
    const std::deque<QMAction*>& getActionQueue() const { return m_actions; }
    /// A batch that is sent again says the same: what was earned or spent since comes with its own actions.
    const Possessions& getPossessions() const { return m_possessions; }
    /// Moves the actions to the list, whose owner deletes them.
    void clear(std::list<QMAction*>& destroyList);

private:
    std::deque<QMAction*> m_actions;
    Possessions m_possessions;
    int m_id = 0;
};

/// Keeps what the player did and saves it in batches, one after the other and one farm at a time. Also leads to a
/// neighbour's farm and back.
class QMGameStateManager : public engine::Object
{
public:
    static QMGameStateManager* sharedManager();

    QMGameStateManager();
    ~QMGameStateManager() override;

    /// False from when the player tries a failed save again until it is answered.
    virtual bool getCanPlay() const { return m_canPlay; }
    virtual void setCanPlay(bool canPlay) { m_canPlay = canPlay; }

    // Actions

    /// Whether the server has told what the player owns. Every save says what that is, so nothing is kept before.
    bool isFarmKnown() const { return m_isFarmKnown; }
    void setFarmKnown(bool known) { m_isFarmKnown = known; }

    /// Null without an action type or a method. The caller owns the action until it is added.
    static QMAction* createAction(AreaData* record, const char* actionType, const char* method);
    static QMAction* createAction(CWebService* request);

    /// Takes the action over. The first one starts the timer that saves them.
    void addAction(QMAction* action);
    /// Saves in the next frame when too many wait.
    void checkQueueLengthLimit();
    int64_t getActionIdBase() const { return m_actionIdBase; }
    int64_t nextActionMethodID() { return ++m_methodCounter; }
    void clearActionID();

    // Saving

    /// True when a batch was sent. The flag makes no difference.
    bool postActions(bool force);
    void postNormalActionScheduler(float dt);
    void postWaitingActionSchedule(float dt);
    /// Sends the batch, also once more after a failure.
    void postNow();
    /// The save was answered.
    void onResponse();
    /// The save has failed for good. The batch stays until the player tries again, or the game loads: it must not read
    /// the farm without what the player did.
    void onFailure();
    /// Drops the answered batch, so that the next one can be sent.
    void enablePosting();
    void clearCacheQueue();
    /// Drops what waits, for the server has refused what came before. Requests among it fail.
    void refuseCacheQueue();
    void clearSendQueue();
    void cleanDestroyList();
    void scheduleCleanDestroyList(float dt);
    /// Drops everything while a save is on its way or has failed.
    void reset();

    /// Nothing waits and nothing is on its way.
    bool isIdle() const;
    bool isCacheEmpty() const { return m_pendingQueue.empty(); }
    bool isSendQueueClear() const { return m_sendQueue.size() == 0; }
    int getActionCount() const { return static_cast<int>(m_pendingQueue.size()); }
    bool getIsPostEnabled() const { return m_batch == Batch::None; }
    /// A batch is on its way, or the next one follows at once.
    bool isPosting() const { return !getIsPostEnabled() || (m_postWaiting && !isCacheEmpty()); }
    int getSendQueueID() const { return m_sendQueue.getQueueID(); }
    /// Numbers the batches.
    int64_t getCallCounter() const { return m_callCounter; }
    void updateTimeStamp() { ++m_callCounter; }
    /// The batch is sent again after a failure.
    bool getIsDelayPost() const { return m_delayedPost; }
    void setIsDelayPost(bool delayed) { m_delayedPost = delayed; }
    /// The guide may hold back what the player does in it.
    void setPostDisabledByGuide(bool disabled) { m_guideBlocksPosting = disabled; }

    // Neighbours

    /// Goes to the neighbour's farm, or home for null.
    void getNeighborGameState(const char* uid);
    /// The own farm and the visited one change places.
    void swapData();
    /// The way to a neighbour has failed: the farm of this player stays, or the own one for an empty uid.
    void stayAt(const std::string& uid);
    /// The farm belongs to one of the game's own neighbours.
    bool isInNPC() const;
    const std::string& getCurrentUid() const { return m_currentUid; }

private:
    /// How far the save of the farm actions that left the queue has come.
    enum class Batch
    {
        None,
        OnItsWay,
        Failed
    };

    void fillSendQueue();
    void goHome();

    std::deque<QMAction*> m_pendingQueue;
    SendQueue m_sendQueue;
    std::list<QMAction*> m_destroyList;
    std::string m_currentUid;
    Batch m_batch = Batch::None;
    bool m_postWaiting = false;
    int64_t m_callCounter = 0;
    bool m_delayedPost = false;
    bool m_guideBlocksPosting = false;
    int64_t m_methodCounter = 0;
    int64_t m_actionIdBase = 0;
    bool m_canPlay = true;
    bool m_isFarmKnown = false;
};
