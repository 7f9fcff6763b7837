#pragma once

#include "Framework/Scripting/CLuaService.h"

#include <cstdint>
#include <deque>
#include <set>
#include <string>

namespace engine
{
class Node;
class String;
}

class LuaSyncService;
struct QMEvent;

/// Script errors since the scripts were loaded.
extern int g_nLuaErrorCount;

/// Tells scripts of game events, and sends their requests in turn.
class CQMLuaService : public Zentik::CLuaService
{
public:
    /// Kinds of events that scripts listen to, as they number them.
    enum HandlerKind : int
    {
        ImageReady = 0,
        AddMoney = 1,
        AddLevel = 2,
        BarnProductChanged = 3,
        SetFarmName = 4,
        SetPower = 5,
        ImageLoadFailed = 6,
        TaskProgress = 7,
        ActivityProgress = 8,
        SheepOrderProgress = 9,
        VipPointsChanged = 10,
        AvatarMilestoneProgress = 11,
        TokenChanged = 12,
        RandomDrop = 13,
        LabBarnProductChanged = 14,
        UseRainOnMap = 15,
        DevelopPointChanged = 16,
        SubTaskProgressed = 17,
        TaskCompleted = 18
    };

    ~CQMLuaService() override;

    // Each calls the handlers of its kind. Ask getEnabled() first, where scripts may not be ready.

    void executeImageReadyCallBack(const char* name, const char* type, const char* path);
    /// Negative when it was spent.
    void executeAddMoneyCallBack(int amount);
    void executeAddLevelCallback(int level);
    void executeBarnProductChangedCallback(int item, int scene);
    void executeSetFarmNameCallback(const std::string& name);
    void executeSetPowerCallback(int power);
    void executeImageLoadFaildCallBack(const char* name, const char* type, const char* path);
    void executeOnTaskProgress(const QMEvent& event);
    void executeOnActivityProgress();
    void executeOnSheepOrderProgress(int item, int count);
    void executeVipPointsChangedCallBack();
    void executeOnAvatarMileStoneProgress(const QMEvent& event);
    void executeTokenChanged(int token, int count);
    /// The node may be null.
    void executeRandomDrop(int sourceItem, int drop, int rolls, engine::Node* node);
    void executeLabBarnProductChangedCallback(int item);
    /// The rain's share of the map.
    void executeOnUseRainOnMap(float share);
    void executeDevelopPointChanged();
    /// Sub-tasks count from 1.
    void executeOnSubTaskProgressed(int task, int subTask, int before, int after, const std::string& storyType);
    void executeOnTaskCompleted(int task, const std::string& storyType);

    void clear() override;
    void reset() override;
    void resetLuaData() override;
    void postOpenState() override;
    void logPerfStart(const char* name, const char* step) override;
    void logPerfStop(const char* name, const char* step) override;
    virtual bool getLuaPerfBIEnabled() const { return m_isPerfBIEnabled; }
    virtual void setLuaPerfBIEnabled(bool enabled) { m_isPerfBIEnabled = enabled; }

    void onLuaError(const char* text);
    /// Whether scripts show their errors to the player.
    virtual bool getLuaErrorPopup() const { return m_luaErrorPopup; }
    virtual void setLuaErrorPopup(bool popup) { m_luaErrorPopup = popup; }

    // Whole numbers that a script number can't hold

    static int64_t stringToInt64(const char* text);
    static engine::String* int64ToCCString(int64_t number);
    static bool isInt64Equal(int64_t one, int64_t other) { return one == other; }
    static int compareInt64(int64_t one, int64_t other) { return one < other ? -1 : one > other; }
    static int64_t addInt64(int64_t one, int64_t other);

    /// Takes a script's request over, and sends it after the farm actions that wait, one after another. clear() ends
    /// them all: late replies reach no script.
    void syncRequest(LuaSyncService* request);
    void processWaitingPost();
    void onServiceProcessEnd(LuaSyncService* request);

private:
    template <class... A> void callHandlers(HandlerKind kind, const A&... arguments);
    void send(LuaSyncService* request);
    void dropRequests();

    bool m_isBusy = false; ///< a request waits for the farm actions before it, or for its reply
    std::deque<LuaSyncService*> m_waiting;
    std::set<LuaSyncService*> m_inFlight; ///< each takes itself out before it dies
    bool m_luaErrorPopup = false;
    bool m_isPerfBIEnabled = false;
};
