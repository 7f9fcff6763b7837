#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/CSearchHistory.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Players/Neighbours/NeighborHarvestContext.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Node;
struct Point;
}

class PlayerData;

/// What scripts can be told of the neighbours.
enum NeighborEditType : int
{
    kAllNeighborEditting = 0,
    kRemoveNeighbor = 1,
    kNeighborDataRefresh = 2
};

/// Leads the player to neighbours and back, and keeps the rules of friendship.
class CNeighborController : public engine::has_slots, public engine::Object, public CSearchHistory
{
public:
    CNeighborController();
    ~CNeighborController() override;

    // Settings, mostly the server's

    /// How many random players to ask for.
    virtual int getRandomPlayersMaxCount() const { return m_randomPlayersMaxCount; }
    virtual void setRandomPlayersMaxCount(int value) { m_randomPlayersMaxCount = value; }
    /// They are offered while fewer neighbours than this were active in the last day.
    virtual int getRandomPlayersNeighborCountLimit() const { return m_randomPlayersNeighborCountLimit; }
    virtual void setRandomPlayersNeighborCountLimit(int value) { m_randomPlayersNeighborCountLimit = value; }
    /// Seconds.
    virtual int getRandomPlayersFetchInterval() const { return m_randomPlayersFetchInterval; }
    virtual void setRandomPlayersFetchInterval(int value) { m_randomPlayersFetchInterval = value; }
    /// The way home leads to the farm where the visit began.
    virtual bool getToPrevSceneWhenBackFromNeighbor() const { return m_toPrevSceneWhenBackFromNeighbor; }
    virtual void setToPrevSceneWhenBackFromNeighbor(bool on) { m_toPrevSceneWhenBackFromNeighbor = on; }
    virtual SceneType getPrevSceneBeforeVisitNeighbor() const { return m_prevSceneBeforeVisitNeighbor; }
    virtual void setPrevSceneBeforeVisitNeighbor(SceneType scene) { m_prevSceneBeforeVisitNeighbor = scene; }
    virtual int getDriftBottleUnlockLevel() const { return m_driftBottleUnlockLevel; }
    virtual void setDriftBottleUnlockLevel(int value) { m_driftBottleUnlockLevel = value; }
    /// A visit is on its way; no other one begins meanwhile.
    virtual bool getClickingVistNextNeighbor() const { return m_clickingVistNextNeighbor; }
    virtual void setClickingVistNextNeighbor(bool on) { m_clickingVistNextNeighbor = on; }
    /// What friendship gains by a free gift, and by fertilizing.
    virtual int getFreeGiftSendExpAdd() const { return m_freeGiftSendExpAdd; }
    virtual void setFreeGiftSendExpAdd(int value) { m_freeGiftSendExpAdd = value; }
    virtual int getFertilizeExpAdd() const { return m_fertilizeExpAdd; }
    virtual void setFertilizeExpAdd(int value) { m_fertilizeExpAdd = value; }
    virtual int getCloseFriendUnlockLevel() const { return m_closeFriendUnlockLevel; }
    virtual void setCloseFriendUnlockLevel(int value) { m_closeFriendUnlockLevel = value; }
    /// The panel is choosing farms to clean.
    virtual bool getSweepingMode() const { return m_sweepingMode; }
    virtual void setSweepingMode(bool on) { m_sweepingMode = on; }
    virtual bool getSweeping() const { return m_sweeping; }
    virtual void setSweeping(bool on) { m_sweeping = on; }
    /// The visited farm shows its house from outside.
    virtual bool getShowHouseExterior() const { return m_showHouseExterior; }
    virtual void setShowHouseExterior(bool on) { m_showHouseExterior = on; }
    /// The neighbours must be asked for when the inbox closes.
    virtual bool getNeedUpdate() const { return m_needUpdate; }
    virtual void setNeedUpdate(bool on) { m_needUpdate = on; }
    virtual int getCloseFriendLimit() const { return m_closeFriendLimit; }
    virtual void setCloseFriendLimit(int value) { m_closeFriendLimit = value; }
    /// Whose farm the player is on; empty at home.
    virtual const std::string& getLastVisitedNeighborUid() const { return m_lastVisitedNeighborUid; }
    virtual void setLastVisitedNeighborUid(const std::string& text) { m_lastVisitedNeighborUid = text; }
    /// How often a day, and how often today.
    virtual int getDriftBottleDayTimesLimit() const { return m_driftBottleDayTimesLimit; }
    virtual void setDriftBottleDayTimesLimit(int value) { m_driftBottleDayTimesLimit = value; }
    virtual int getDriftBottleTodayTimes() const { return m_driftBottleTodayTimes; }
    virtual void setDriftBottleTodayTimes(int value) { m_driftBottleTodayTimes = value; }
    /// Of the last successful search.
    virtual const std::string& getCurrentKeyword() const { return m_currentKeyword; }
    virtual void setCurrentKeyword(const std::string& text) { m_currentKeyword = text; }

    // Visits

    /// The home farm of a neighbour or the second farm. False when it can't begin now. The flag: the player is on a
    /// neighbour's farm already.
    bool visitNeighborFarm(PlayerData* neighbor, SceneType scene, bool fromNeighbor);
    /// From one neighbour to the next in the list. False when there is nobody else to visit.
    bool visitNextNeighbor();
    /// No longer a neighbour, or a close friend.
    void dismiss(PlayerData& neighbor);
    PlayerData* getVisitingNeighbor() const { return m_visitingNeighbor.get(); }
    void setVisitingNeighbor(PlayerData* neighbor);
    /// Which farm of the neighbour is loaded or on its way.
    SceneType getNeighborLoadingScence() const { return m_neighborLoadingScence; }
    void setNeighborLoadingScence(SceneType scene) { m_neighborLoadingScence = scene; }
    /// Remembers where the player is, and goes back to that.
    void cacheNeighborState();
    void revertNeighborState();
    /// A visit that can't be loaded: the player stays where he is. False when none was on its way.
    bool abandonVisit();
    /// Visits go to the second farm where there is one. The device keeps it.
    bool getIslandFarmFirst() const { return m_islandFarmFirst; }
    void setIslandFarmFirst(bool first);
    void initIslandFarmFirst();
    /// The records of the player's own farm have their place again, if a visited farm has taken it.
    static void giveBackOwnFarm();
    void stopVisiting() {}

    // Help

    /// True when a bonus fell.
    bool harvest(int storeId);
    void neighborAwardAccepted();
    void sendNeighborAwardAcceptCall();
    NeighborHarvestContext* getHarvestContext() { return &m_harvestContext; }

    // The list

    void refreshNeighborData();
    /// Server time. Who helped since then counts as a recent neighbour.
    double getMinRecentHeplerTime() const;
    void setNeighborListRefreshTime(double time) { m_neighborListRefreshTime = time; }
    bool isNeighborListCacheExpired(double now) const;
    /// False for a keyword with nothing in it. The flag has no effect.
    bool searchNeighbors(const std::string& keyword, bool);

    // Scripts

    /// Answers the function's id, by which it is taken back.
    int addNeighborHandler(NeighborEditType type, int handler);
    void removeNeighborHandler(NeighborEditType type, int handler);
    void callNeighborLuaEvent(NeighborEditType type);
    void neighborDataRefreshed();
    /// Called once when the panel closes.
    void setCloseReturnHandler(int handler) { m_closeReturnHandler.reset(handler); }
    int getCloseReturnHandler() const { return m_closeReturnHandler.getId(); }
    void doCloseReturn();
    void onAddFriendTreeHelpCount(int used, int limit);

    // Close friends

    /// Experience by level.
    void setRelationExpMilestone(const std::map<int, int>& milestones) { m_relationExpMilestones = milestones; }
    /// Gifts by level.
    void setVisitPackageConfig(const std::vector<int>& packages) { m_visitPackages = packages; }
    int getCloseFriendLevel(int exp) const;
    /// -1 for an unknown level.
    int getCloseFriendExpMileStoneByLevel(int level) const;
    /// Also how far that level is from the one before, and how much is missing.
    int getNextCloseFriendLevel(int exp, int& span, int& remaining) const;
    int getMaxCloseExp() const;
    int getVisitPackageIDByLevel(int level) const;
    int getVisitPackageIDByEXP(int exp) const;
    bool hasCloseFriendReachLevel(int level) const;
    /// 1 confirms the request of a friend, 2 the close friendship.
    void sendConfirmRequest(int type, PlayerData* neighbor);
    /// False for who is no close friend. The label floats up at the point, on the farm without a node.
    bool addBuddyExp(PlayerData* neighbor, bool showLabel, const engine::Point& point, engine::Node* node, int amount);

    // Random players

    int getRecentActiveNeighborCount() const;
    bool canFetchRandomPlayers() const;
    bool isValidToAddNeighbor() const;
    bool canShowDriftBottleIcon() const;
    void levelChanged(int level);
    /// Returns how many were asked for.
    int fetchRandomPlayers();
    int getDriftBottleLastStartTime() const;
    void updateDriftBottleTimes(float) {}
    /// Both return how many players were asked.
    int addRandomPlayer(PlayerData* player);
    int addRandomPlayers(const std::vector<PlayerData*>& players);
    void addNeighbor(const char* uid);
    /// The script function is told whether it worked.
    void addNeighborWithCallBack(const char* uid, int handler);
    void onAddNeighborRespond(bool success);

    /// Asks a neighbour who stays away to come back.
    void notifyInactiveNeighbor(PlayerData* neighbor);
    void onSentNotifyInactiveNeighborReuqest(const std::vector<std::string>& recipients);

    // Cleaning. The scripts keep the tickets.

    int getTicketNum() const;
    int getMaxTicketNum() const;
    void addTicket(int count);
    int getCleanUnlockLevel() const;
    /// How many farms can be cleaned at once.
    int getMaxSweepNum() const;
    /// True when the scripts have shown a panel of their own.
    bool proceedToShow();
    void signalTicketChanged();
    /// Marks a neighbour for cleaning; 0 is no mark.
    void setSweeping(const char* uid, int mark);
    int isSweeping(const char* uid) const;
    void clearSweeping() { m_sweepingMarks.clear(); }
    int getSweepingNum() const;
    /// Engine strings.
    engine::Array* getSweepingList() const;

private:
    /// Where the player is.
    struct VisitState
    {
        bool isStranger = false;
        bool isNeighbor = false;
        bool isContestVisit = false;
        bool isOnTheWay = false;
        SceneType scene = SceneTypeDefault;
        SceneType farm = SceneTypeNull; ///< the neighbour's
        engine::Ref<PlayerData> neighbor;
        std::string neighborUid;
    };

    void askForNeighbors(const std::vector<std::string>& uids, const char* from);

    int m_randomPlayersMaxCount = 5;
    int m_randomPlayersNeighborCountLimit = 9;
    int m_randomPlayersFetchInterval = 86400;
    bool m_toPrevSceneWhenBackFromNeighbor = true;
    SceneType m_prevSceneBeforeVisitNeighbor = SceneTypeDefault;
    int m_driftBottleUnlockLevel = 0;
    bool m_clickingVistNextNeighbor = false;
    int m_freeGiftSendExpAdd = 0;
    int m_fertilizeExpAdd = 0;
    int m_closeFriendUnlockLevel = 0;
    bool m_sweepingMode = false;
    bool m_sweeping = false;
    bool m_showHouseExterior = false;
    bool m_needUpdate = false;
    int m_closeFriendLimit = 0;
    std::string m_lastVisitedNeighborUid;
    int m_driftBottleDayTimesLimit = 10;
    int m_driftBottleTodayTimes = 10;
    std::string m_currentKeyword;

    NeighborHarvestContext m_harvestContext;
    VisitState m_stateCache;
    SceneType m_neighborLoadingScence = SceneTypeNull;
    engine::Ref<PlayerData> m_visitingNeighbor;
    bool m_islandFarmFirst = false;
    std::map<int, int> m_relationExpMilestones;
    std::vector<int> m_visitPackages;
    double m_neighborListRefreshTime = 0;                                                ///< server time, seconds
    std::map<NeighborEditType, std::map<int, engine::ScriptHandler>> m_neighborHandlers; ///< by their ids
    std::map<std::string, int> m_sweepingMarks;                                          ///< by uid
    engine::ScriptHandler m_addNeighborHandler;
    engine::ScriptHandler m_closeReturnHandler;
};
