#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Goods/GiftBox/LuckyPackage/rewardItem.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Library/Util/CSingleton.h"

#include <string>
#include <vector>

class GetVipPackData;
class VipData;

/// Answers what the player's VIP level grants, and claims it.
class VipManager : public Zentik::CSingleton<VipManager>, public QMAlertWindowDelegate
{
public:
    /// How a request for VIP packs ended.
    enum VipRequestStatus : int
    {
        VipRequestStatusFinished = 0,
        VipRequestStatusFailed = 1
    };

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // Level and points. -1 for a player without VIP data.

    int getCurrLevel();
    int getCurrVipPoints();
    int getLevelPoints(int level);
    bool reachMaxVipLevel();
    int getMaxVipLevel() const { return 15; }
    void vipLevelUp(int newLevel, int oldLevel);
    void updatePowerLimit(int newLevel, int oldLevel);

    // Claims of the day

    bool isLoginPointsClaimed();
    void claimLoginPoints();
    int getCurrPackNum();
    int getAwailablePackNum();
    void addPackClaimedNum(int count);
    /// Nothing is left to claim today.
    bool isDailyVipClaimed();
    /// Their contents come with requestDone. The caller counts them as claimed; packs that didn't come are given back.
    void requestPackItems(int count);
    const std::vector<rewardItem>& getVipPackItems() const { return m_vipPackItems; }
    void setVipPackItems(const std::vector<rewardItem>& items) { m_vipPackItems = items; }
    void onRequestFinished(GetVipPackData* request);
    void onRequestDone(VipRequestStatus status, const std::string& text);

    // Panels

    /// The panel highlights the perk, if one is named.
    void showVipPanel(const char* blinkName = nullptr);
    const std::string& getNeedBlinkName() const { return m_blinkName; }
    void clearBlinkName() { m_blinkName.clear(); }
    void showMoreVipLevelPanel();
    void playPointsAddedAnim(int points);

    // What the current level grants

    int getFishBaitIncrease();
    int getFishChanceIncrease();
    bool isAcceptAllUnlock();
    bool isAutoBargainUnlock();
    bool isVipTransferUnlocked();
    int getFarmSign();
    int getEverQuestRefreshAdd();
    int getCleanTimesAdd();
    /// Seconds.
    int getPowerIntervalReduceNum();

    // What other levels grant

    int getIncPowerLimit(int level, int baseLevel);
    int getIncMysteryFreeRefresh(int level, int baseLevel);
    int getMaxVipLimit(const char* key);
    int getMaxMysteryFreeRefreshTimes();
    /// Whether no higher level gives more. -1 is the current level.
    bool isReachTheMaxVipValue(const char* key, int level);
    /// 0 when no level has it.
    int getVipAvatarFrameItemUnlockedLevel(int itemId);

    // Farm signs

    int getSelFarmSignId();
    void ChangeSelFarmSign(int id);
    int getFarmSignUnlockLevel(int signId);
    std::string getSignImagePath(int signId);

    engine::Signal<VipRequestStatus, const std::string&> requestDone; ///< with the kind of request
    engine::Signal<int> farmSignChanged;

private:
    void openPacks();

    friend class Zentik::CSingleton<VipManager>;

    VipManager() = default;
    ~VipManager() override = default;

    /// Null without VIP data, as for a player who isn't loaded yet.
    VipData* getData() const;
    /// What the level of a player with VIP data grants.
    int getOwnPerk(const char* key) const;
    /// How much more one configured level grants than another.
    int getPerkIncrease(const char* key, int level, int baseLevel) const;

    std::string m_blinkName;
    std::vector<rewardItem> m_vipPackItems;
};
