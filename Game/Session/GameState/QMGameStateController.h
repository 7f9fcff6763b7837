#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"

#include <cstdint>
#include <list>
#include <string>
#include <utility>
#include <vector>

namespace engine
{
class Dictionary;
}
class AreaData;
class CWebService;
class IForcePostCallback;

/// Something the player did that tasks may count, until the next frame.
class TaskSignalData : public engine::Object
{
public:
    static TaskSignalData* create(const std::string& action, const std::string& item, int count,
                                  const std::string& extra);

    std::string action;
    std::string item;
    int count = 0;
    std::string extra;
};

/// Where the game saves what the player does, sends its requests and asks for the server's time.
class QMGameStateController : public engine::Object, public engine::has_slots
{
public:
    static QMGameStateController* instance();

    // What the player does

    /// Queues one action for the next save. Record and parameters may be null. When the tasks are told, they count it
    /// for the record's item, or without a record for the item id:
    ///     saveAction(nullptr, "genericAction", "buyFishNet", parameters, 0, 1, true)
    void saveAction(AreaData* record, const char* actionType, const char* method, engine::Dictionary* parameters,
                    int itemId, int count, bool raiseSignals);
    /// Only tells the tasks.
    void saveDummyAction(AreaData* record, const char* actionType, const char* method, engine::Dictionary* parameters,
                         int itemId, int count, bool raiseSignals);
    /// Sends the queued actions now instead of at the timer's next turn.
    void postActions(bool force);
    /// Takes the request over. It goes with the next batch, or alone when the server wants that.
    void syncWebService(CWebService* request);
    void syncWebService(const std::vector<CWebService*>& requests);
    /// For a request that must find the farm as the player has left it. It goes with the next batch, or else alone once
    /// all is saved, or after so many seconds.
    void sendAfterSave(CWebService* request, int seconds);
    /// Sends the queued actions and calls back when they are saved or the seconds are over; at once when there are
    /// none.
    void forcePostAndWaitResponse(IForcePostCallback* callback, int seconds, int code);
    /// To be called by a callback that is destroyed before it was called.
    void cancelCallback(IForcePostCallback* callback);

    /// Goes to the neighbour's farm, or home for null.
    void sendNeighborGameStateCall(const char* uid);
    /// The id of the player whose farm is shown.
    const std::string& getUid() const;
    /// Tells the server's statistics.
    void addBIEvent(const char* name, engine::Dictionary* info);

    // The server's time, in seconds since 1970. It runs backwards only after forgetServerTime().

    static double getServerTime();
    /// False for a time that is too far from the present one.
    static bool syncServerTime(double time);
    /// What the server said last, 0 before.
    static double getLoginServerTime();

private:
    void handleTaskSignal(AreaData* record, const char* method, engine::Dictionary* parameters, int itemId, int count);
    void postTaskSignal(float dt);
    void checkPostState(float dt);
    void tellWaiters();

    using Waiters = std::list<std::pair<IForcePostCallback*, int>>;
    Waiters m_waiters; ///< callbacks, each with the code it is called with
    Waiters m_waitersToTell;
    int m_remainingWait = 0; ///< seconds
    std::vector<engine::Ref<TaskSignalData>> m_taskSignals;
};
