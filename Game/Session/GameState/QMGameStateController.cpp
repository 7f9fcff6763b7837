/*
 * Takes what the player does, queues it for saving and tells the tasks about it. An action goes to
 * QMGameStateManager, which sends it in a batch, while a TaskSignalData waits here until the next
 * frame and then reaches the event center. Web requests join the same queue when they can, and
 * otherwise go alone. Callers that need the farm saved first are kept in a list of waiters, which
 * a timer checks once a second until the save is done or their time is over.
 */
#include "Game/Session/GameState/QMGameStateController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Application/IForcePostCallback.h"
#include "Game/Session/GameState/QMAction.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/Delegate/ClientInfoRequest.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <set>
#include <utility>

namespace
{
QMGameStateManager* actions()
{
    return QMGameStateManager::sharedManager();
}

engine::Scheduler* scheduler()
{
    return engine::Director::instance()->getScheduler();
}

// For the log: a null pointer must not reach a %s.
const char* nameOf(const char* text)
{
    return text ? text : "null";
}

/// Null when it is missing.
const engine::String* findText(const engine::Dictionary* parameters, const char* name)
{
    return parameters ? dynamic_cast<const engine::String*>(parameters->objectForKey(name)) : nullptr;
}

// Null parameters, a missing entry and an entry that isn't a String all give an empty text.
std::string getText(const engine::Dictionary* parameters, const char* name)
{
    const engine::String* const text = findText(parameters, name);
    return text ? text->text() : "";
}

/// Tasks count what was collected, not from what.
void nameProduct(TaskSignalData& signal, StoreData* item, const engine::Dictionary* parameters)
{
    static const std::set<std::string> plants = {"trees", "seeds"};
    static const std::set<std::string> producers = {"animals", "gear", "buildings"};
    static const std::set<std::string> collectables = {"decorations", "collectable"};

    const std::string type = item->getType();
    if (plants.contains(type))
    {
        // Only the first product is named. If there is none, the signal keeps the item's own id.
        const engine::Array* const products = item->get_all_products();
        if (const auto* const first = dynamic_cast<engine::String*>(products ? products->objectAtIndex(0) : nullptr))
            signal.item = first->text();
    }
    else if (producers.contains(type))
        signal.item = getText(parameters, "last_product");
    else if (collectables.contains(type))
    {
        // With a collect_content of 7 and a random_num of "3" the signal says item "7", count 3.
        // Without random_num the caller's count stays.
        signal.item = std::to_string(item->getIntValue("collect_content"));
        if (const engine::String* const count = findText(parameters, "random_num"))
            signal.count = count->toInt();
    }
}

/// Goes when the farm is saved.
class LateRequest : public IForcePostCallback
{
public:
    explicit LateRequest(CWebService* request) : m_request(request) {}
    void onForcePostFinished(int, bool) override
    {
        // Sent whether or not the save succeeded, since both arguments are ignored. The object
        // then deletes itself, so it must be made with new, and nobody may touch it after the
        // call; tellWaiters has taken it off the list by then.
        m_request->send();
        delete this;
    }

private:
    CWebService* m_request;
};

/// Their answer comes with that of the batch. What goes to the gateway has a document of its own and goes alone.
bool canTravelWithActions(const CWebService& request)
{
    // The farm must be known, because the manager's addAction deletes what it gets before that,
    // and the request would never go.
    return actions()->isFarmKnown() && GlobalData::instance()->getConfigData()->getPostMergeEnabled() &&
           !request.isForGateway();
}
}

QMGameStateController* QMGameStateController::instance()
{
    static Zentik::Lasting<QMGameStateController> one;
    return one.get();
}

TaskSignalData* TaskSignalData::create(const std::string& action, const std::string& item, int count,
                                       const std::string& extra)
{
    // Autoreleased, so whoever wants it beyond that must hold a Ref, as m_taskSignals does.
    auto* const signal = engine::autoreleased(new TaskSignalData);
    signal->action = action;
    signal->item = item;
    signal->count = count;
    signal->extra = extra;
    return signal;
}

// Without an action nothing is queued and no task is told. Otherwise the order matters: the
// parameters must be in before addAction, which takes the action over and may delete it at once.
// The length check comes last, so that it counts the new action.
void QMGameStateController::saveAction(AreaData* record, const char* actionType, const char* method,
                                       engine::Dictionary* parameters, int itemId, int count, bool raiseSignals)
{
    QMAction* const action = QMGameStateManager::createAction(record, actionType, method);
    if (!action)
    {
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::GameState,
                                                     "Failed to create action actionType=%s, methodType=%s, data=%p",
                                                     nameOf(actionType), nameOf(method), static_cast<void*>(record));
        return;
    }
    action->addParam(parameters);
    actions()->addAction(action);
    saveDummyAction(record, actionType, method, parameters, itemId, count, raiseSignals);
    actions()->checkQueueLengthLimit();
}

// Has the same parameters as saveAction, which calls it for its second half. The action type plays
// no part in what the tasks are told.
void QMGameStateController::saveDummyAction(AreaData* record, const char*, const char* method,
                                            engine::Dictionary* parameters, int itemId, int count, bool raiseSignals)
{
    if (raiseSignals)
        handleTaskSignal(record, method, parameters, itemId, count);
}

void QMGameStateController::postActions(bool force)
{
    actions()->postActions(force);
}

void QMGameStateController::syncWebService(CWebService* request)
{
    syncWebService(std::vector{request});
}

void QMGameStateController::syncWebService(const std::vector<CWebService*>& requests)
{
    bool isQueued = false;
    for (CWebService* const request : requests)
    {
        if (!request)
            continue;
        if (canTravelWithActions(*request))
        {
            actions()->addAction(QMGameStateManager::createAction(request));
            isQueued = true;
        }
        else
            request->send();
    }
    // One post after the loop lets all queued requests go together. A post inside the loop would
    // send the first one and leave the others waiting for its answer.
    if (isQueued)
        actions()->postActions(true);
}

// The request must not be null. When it joins the queue it stands behind the actions queued so
// far, which gives the same order as waiting for the save.
void QMGameStateController::sendAfterSave(CWebService* request, int seconds)
{
    if (canTravelWithActions(*request))
        syncWebService(request);
    else
        forcePostAndWaitResponse(new LateRequest(request), seconds, 0);
}

void QMGameStateController::forcePostAndWaitResponse(IForcePostCallback* callback, int seconds, int code)
{
    // The longest wait counts for all: with 5 seconds left, a new caller asking for 3 changes
    // nothing, while one asking for 8 makes it 8.
    m_remainingWait = std::max(m_remainingWait, seconds);
    m_waiters.emplace_back(callback, code);
    // The first waiter has started the post and the timer already; later ones just share them.
    if (m_waiters.size() > 1)
        return;
    // The callback runs inside this call here, before the caller gets control back.
    if (actions()->isIdle())
        return tellWaiters();
    actions()->postActions(true);
    scheduler()->schedule({this, &QMGameStateController::checkPostState}, 1);
}

void QMGameStateController::cancelCallback(IForcePostCallback* callback)
{
    // While tellWaiters runs, the callback may be in either list, so both are searched. Only the
    // first entry found is removed; a callback that was added twice is still called once.
    for (Waiters* const waiters : {&m_waitersToTell, &m_waiters})
    {
        const auto waiter =
            std::find_if(waiters->begin(), waiters->end(), [=](const auto& entry) { return entry.first == callback; });
        if (waiter == waiters->end())
            continue;
        waiters->erase(waiter);
        return;
    }
}

// Runs once a second. With a wait of 3 the count goes to 2, 1 and 0, and the third turn ends the
// wait even if the save still runs. If postActions sends nothing, the wait ends at once.
void QMGameStateController::checkPostState(float)
{
    --m_remainingWait;
    // What was done since the first post goes, too, unless the guide holds it back.
    const bool isBeingSaved = actions()->isPosting() || (!actions()->isCacheEmpty() && actions()->postActions(true));
    if (isBeingSaved && m_remainingWait >= 1)
        return;
    // Must come before the callbacks: one of them may begin a new wait, whose timer would be
    // stopped if this came later.
    scheduler()->unschedule({this, &QMGameStateController::checkPostState});
    tellWaiters();
}

void QMGameStateController::tellWaiters()
{
    m_remainingWait = 0;
    // Empties m_waiters, so a callback that asks for another post counts as the first waiter again
    // and starts its own post and timer.
    m_waitersToTell.splice(m_waitersToTell.end(), m_waiters);
    const bool isSaved = actions()->isIdle();
    // Each may cancel another one, or ask for the next post.
    while (!m_waitersToTell.empty())
    {
        const auto [callback, code] = m_waitersToTell.front();
        // Taken off before the call, because the callback may delete itself or start a nested
        // tellWaiters, which must not call it twice.
        m_waitersToTell.pop_front();
        callback->onForcePostFinished(code, isSaved);
    }
}

void QMGameStateController::sendNeighborGameStateCall(const char* uid)
{
    actions()->getNeighborGameState(uid);
}

const std::string& QMGameStateController::getUid() const
{
    return actions()->getCurrentUid();
}

// Goes as a request of its own, not with the batch. A null or empty name sends nothing.
void QMGameStateController::addBIEvent(const char* name, engine::Dictionary* info)
{
    if (!Zentik::CStringHelper::isNullOrEmpty(name))
        (new ClientInfoRequest("clientEventTrack", name, info))->send();
}

void QMGameStateController::handleTaskSignal(AreaData* record, const char* method, engine::Dictionary* parameters,
                                             int itemId, int count)
{
    // Without a record the item id must be above 0, or there is nothing to count. With a record
    // its own id wins and itemId is ignored.
    if (!record && itemId <= 0)
        return;
    const int id = record ? record->getId() : itemId;
    const std::string action = method ? method : "";
    TaskSignalData* const signal = TaskSignalData::create(action, std::to_string(id), count, "");
    if (action == "collect_product" || action == "rareSeedsCollect")
    {
        // A collected item is renamed to its product. If the store doesn't know the id, the signal
        // keeps it: id 205 stays "205", with "producerId:205" as the extra when there is a record.
        if (StoreData* const item = GlobalData::instance()->getStoreData(id))
            nameProduct(*signal, item, parameters);
        if (record)
            signal->extra = "producerId:" + std::to_string(id);
    }
    else if (action == "collect_extra_product")
    {
        // Reported under the name of the usual collecting, so that the same tasks count it.
        signal->action = "collect_product";
        signal->item = getText(parameters, "last_product");
    }
    else if (action == "fish")
        signal->extra = getText(parameters, "fish_type") == "boost" ? "fishBoostNum" : "fishnums";

    m_taskSignals.emplace_back(signal);
    // Only the first signal of a frame sets the timer; those that follow join the list and go with
    // it, in their order.
    if (m_taskSignals.size() == 1)
        scheduler()->schedule({this, &QMGameStateController::postTaskSignal}, 0, 0);
}

// The list is swapped for an empty one before any listener runs. A signal raised by a listener
// therefore can't disturb this loop, and as the first in the new list it sets the timer again.
void QMGameStateController::postTaskSignal(float)
{
    // What the listeners do may be counted too, in the next frame.
    for (const auto& signal : std::exchange(m_taskSignals, {}))
        getApp()->getEventCenter()->sigGameEvent(
            QMEvent(signal->action.c_str(), signal->item, signal->count, signal->extra.c_str()));
}
