#pragma once

#include "Game/Objects/CollectingDecorations/CleanDecorationPlayerData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationConfig.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationData.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine
{
class Array;
}
class AreaData;

/// Knows who cleaned which decorations and what that pays, on the farm that was loaded last.
class CollectableDecorationController
{
public:
    virtual ~CollectableDecorationController() = default;

    /// At neighbours.
    virtual int getCleanedTimes() const { return m_cleanedTimes; }
    virtual void setCleanedTimes(int times) { m_cleanedTimes = times; }
    virtual int getLimitTimes() const { return m_limitTimes; }
    virtual void setLimitTimes(int times) { m_limitTimes = times; }
    virtual int getCloseFriendExp() const { return m_closeFriendExp; }
    virtual void setCloseFriendExp(int exp) { m_closeFriendExp = exp; }
    /// These two: the server lets the player notify a neighbour.
    virtual bool getBsendPush() const { return m_sendPush; }
    virtual void setBsendPush(bool allowed) { m_sendPush = allowed; }
    virtual bool getBsendfb() const { return m_sendSocialRequest; }
    virtual void setBsendfb(bool allowed) { m_sendSocialRequest = allowed; }
    virtual int getLoadCleanPlayerIcoTime() const { return m_loadIconTime; }
    virtual void setLoadCleanPlayerIcoTime(int time) { m_loadIconTime = time; }
    virtual bool getHaveCleanedInNeighbor() const { return m_haveCleanedInNeighbor; }
    virtual void setHaveCleanedInNeighbor(bool cleaned) { m_haveCleanedInNeighbor = cleaned; }

    // What the server says. Null for none.

    void clearDecorationData();
    void addRewardConfig(int itemId, const CollectableDecorationConfig& config);
    CollectableDecorationConfig* getDecorationRewards(int itemId);
    std::vector<CollectRewardData>* getCleanReward(int itemId);
    std::vector<CollectRewardData>* getCurrCollectReward(int objectId);
    /// The key is an object id; one of the second farm ends in "_s2". Takes the data over, as does the next one.
    void addMapDecorationDataForParse(const char* key, CollectableDecorationData* data);
    void addMapDecorationData(int objectId, CollectableDecorationData* data);
    CollectableDecorationData* getMapDecorationData(int objectId);
    void removeMapDecorationData(int objectId);
    void updateCleanDecoPlayerData(const std::string& uid, const CleanDecorationPlayerData& player);
    CleanDecorationPlayerData* getCleanDecorationPlayerData(const char* uid);
    const char* getTodayCleanerName(int objectId);
    const char* getYesterdayCleanerName(int objectId);
    engine::Array* getPlayerSnsidCleanedDecoYesterday(int objectId);
    /// How many decorations a close friend of that level may clean on one farm.
    int getCleanTimesByFriendLevel(int level) const;
    std::vector<int>& getBuddyCleanTimesList() { return m_buddyCleanTimes; }

    // The order in which rewards are shown

    void addRewardOrder(bool isMainFarm, int itemId, const char* text, int position);
    int getRewardOrder(const CollectRewardData& reward) const;

    // What can be done

    bool checkIsCollectableDecorationByItemId(int itemId);
    bool checkIsCollectableDecorationByObjectId(int objectId);
    bool checkIsValidRcTree(int itemId);
    int getCleanCountBySNSID(const char* uid);
    bool canCleanCollectableDecoInNeighbor();
    bool checkHaveCleanedInNeighbor();
    /// One in the warehouse, or 0.
    int getObjectIdOfStoredCollectableDecoration();

    // What the player does

    void cleanNeighborCollectDecoration(int objectId, const char* neighborUid);
    void cleanNeighborCollectDecoration(AreaData* record, const char* neighborUid);
    void collectSelfCollectDecoration(int objectId, int scene);
    void collectSelfCollectDecoration(AreaData* record);
    /// Gives the rewards. The decoration has nothing more today.
    void creditCollected(int objectId, const std::vector<CollectRewardData>& rewards);
    void collectRcTreeAction();
    void setHaveCleanNeighbor(int objectId);

    void removeAllDecorationLogoSpriteOnMap();
    void refreshAllCombineBaseState();
    void showAnswerLayer();

protected:
    /// Tells the objects of the second farm apart.
    int getObjectIdByScene(int objectId) const;

private:
    const char* getNameOfFirst(const std::vector<std::string>& cleaners);
    /// What a visitor gets first. False for nothing.
    bool findCleanReward(const AreaData& record, CollectRewardData& reward);
    void recordOwnCleaning(CollectableDecorationData& decoration);

    int m_cleanedTimes = -1;
    int m_limitTimes = 0;
    int m_closeFriendExp = 0;
    bool m_sendPush = false;
    bool m_sendSocialRequest = false;
    int m_loadIconTime = 10;
    bool m_haveCleanedInNeighbor = false;
    std::map<int, CollectableDecorationConfig> m_configs; ///< by item
    std::map<int, std::unique_ptr<CollectableDecorationData>> m_decorations;
    std::map<std::string, CleanDecorationPlayerData> m_players; ///< by player id
    std::map<int, int> m_itemOrder;
    std::map<int, int> m_secondFarmItemOrder;
    std::map<int, int> m_kindOrder;
    std::map<int, int> m_secondFarmKindOrder;
    std::vector<int> m_buddyCleanTimes; ///< by close-friend level
};
