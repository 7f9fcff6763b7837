/*
 * Holds the shared manager of the action queues, with functions to add actions, post them and
 * clear the queues. sharedManager() returns the same object on each call. The functions without a
 * result are NOT_BUILT_YET alone, and the three that answer a question return false.
 */
#include "Game/GameState/QMGameStateManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

QMGameStateManager* QMGameStateManager::sharedManager()
{
    // The manager is reached through this one static, so whatever its queues hold is common to all
    // callers.
    static Zentik::Lasting<QMGameStateManager> one;
    return one.get();
}

QMGameStateManager::~QMGameStateManager() = default;

void SendQueue::clear(std::list<QMAction*>&)
{
    NOT_BUILT_YET;
}

QMGameStateManager::QMGameStateManager()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::addAction(QMAction*)
{
    NOT_BUILT_YET;
}

void QMGameStateManager::checkQueueLengthLimit()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::clearActionID()
{
    NOT_BUILT_YET;
}

// Returns false whether or not the caller passes true.
bool QMGameStateManager::postActions(bool)
{
    NOT_BUILT_YET;
    return false;
}

void QMGameStateManager::postNormalActionScheduler(float)
{
    NOT_BUILT_YET;
}

void QMGameStateManager::postWaitingActionSchedule(float)
{
    NOT_BUILT_YET;
}

void QMGameStateManager::postNow()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::onResponse()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::enablePosting()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::clearCacheQueue()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::clearSendQueue()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::cleanDestroyList()
{
    NOT_BUILT_YET;
}

void QMGameStateManager::scheduleCleanDestroyList(float)
{
    NOT_BUILT_YET;
}

void QMGameStateManager::reset()
{
    NOT_BUILT_YET;
}

// With false as the answer, a caller that waits for the manager to be idle goes on waiting.
bool QMGameStateManager::isIdle() const
{
    NOT_BUILT_YET;
    return false;
}

void QMGameStateManager::getNeighborGameState(const char*)
{
    NOT_BUILT_YET;
}

void QMGameStateManager::swapData()
{
    NOT_BUILT_YET;
}

// With false as the answer, callers take the branch for not being in an NPC.
bool QMGameStateManager::isInNPC() const
{
    NOT_BUILT_YET;
    return false;
}

void QMGameStateManager::goHome()
{
    NOT_BUILT_YET;
}
