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

    /// Saves one action: about an object or none, with texts by name or none. The tasks count it for the object's item,
    /// else for the item id, when they are told:
    ///     saveAction(nullptr, "genericAction", "buyFishNet", parameters, 0, 1, true)
    void saveAction(AreaData* record, const char* actionType, const char* method, engine::Dictionary* parameters,
                    int itemId, int count, bool raiseSignals);
    /// Only tells the tasks.
    void saveDummyAction(AreaData* record, const char* actionType, const char* method, engine::Dictionary* parameters,
                         int itemId, int count, bool raiseSignals);
    /// Sends what waits, without the timer.
    void postActions(bool force);
    /// Takes the request over. It goes with the next batch, or alone when the server wants that.
    void syncWebService(CWebService* request);
    void syncWebService(const std::vector<CWebService*>& requests);
    /// Sends what waits, and tells when it is saved or the seconds are over. At once when nothing waits.
    void forcePostAndWaitResponse(IForcePostCallback* callback, int seconds, int code);
    /// For who goes away before the answer.
    void cancelCallback(IForcePostCallback* callback);

    /// Goes to the neighbour's farm, or home for null.
    void sendNeighborGameStateCall(const char* uid);
    /// Whose farm it is.
    const std::string& getUid() const;
    /// Tells the server's statistics.
    void addBIEvent(const char* name, engine::Dictionary* info);

    // The server's time, in seconds since 1970. It never runs backwards.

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
    Waiters m_waiters; ///< each with its code
    Waiters m_waitersToTell;
    int m_remainingWait = 0; ///< seconds
    std::vector<engine::Ref<TaskSignalData>> m_taskSignals;
};
