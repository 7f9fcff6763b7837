#pragma once

#include "Engine/Base/Object.h"
#include "Game/Progress/Stories/Story/StoryData.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
}

/// Where an activity leads the player; scripts know the names.
enum ActivityType : int
{
    kActivityInvalid = -1,
    kActivityGotoStore = 0,
    kActivityPromotion = 1,
    kActivityGoFishing = 2,
    kActivityFortuneWheel = 3,
    kActivityOrder = 4,
    kActivityWeixin = 5,
    kActivityWeibo = 6,
    kActivityOpenURL = 7,
    kActivityGotoTask = 8,
    kActivityPayGift = 9,
    kActivityDiningTable = 10,
    kActivityInviteReward = 11,
    kActivtyOpenGifting = 12,
    kActivityWeekly = 13,
    kActivityOpenShopTab = 14,
    kActivtityOpenMysShopTab = 15,
    kActivityBillBoard = 16,
    kActivityNoDetail = 17,
    kActivityOpenHelipad = 18,
    kActivityShowPetEquip = 19,
    kActivityOpenFactory = 20,
    kActivityGoIsland = 21,
    kActivityOpenActivityHouse = 22,
    kActivityOpenExhibition = 23,
    kActivityOpenFAQ = 24,
    kActivityOpenSystemMessage = 25,
    kActivityOpenCommunity = 26,
    kActivityOpenRecharge = 27,
    kActivityOpenRiddle = 28,
    kActivityOpenPainter = 29,
    kActivityOpenAdventure = 30,
    kActivityOpenResort = 31,
    kActivityOpenDoll = 32,
    kActivityOpenDragon = 33
};

/// One timed activity or weekly story, with its times and progress. The initial data fills the fields.
class Activity : public engine::Object
{
public:
    int getType() const { return type; }
    int getStartTime() const { return startTime; }
    int getEndTime() const { return endTime; }
    const std::string& getName() const { return name; }
    const std::string& getRule() const { return rule; }
    const std::string& getPic() const { return picture; }
    const std::string& getIconName() const { return iconName; }
    const std::string& getTapTip() const { return tapTip; }
    const std::string& getMd5() const { return md5; }
    int getStoreId() const { return storeId; }
    const std::string& getStoryId() const { return storyId; }
    int getStatus() const { return status; }
    void setStatus(int value) { status = value; }
    StoryData* getStoryData() { return &storyProgress; }
    bool isRewarded() const { return rewarded; }
    void setRewarded(bool value) { rewarded = value; }
    int getNPC() const { return npc; }
    bool isDispCountDown() const { return showCountDown; }
    bool needShowEndTime() const { return showEndTime; }
    void setOpenPackageId(int id) { openPackageId = id; }
    bool getValid() const { return valid; }
    void setValid(bool value) { valid = value; }
    void setCheckExpire(bool value) { seenExpired = value; }
    void setCheckFinish(bool value) { seenFinished = value; }
    void setCheckNew(bool value) { seenNew = value; }
    bool getCheckNew() const { return seenNew; }
    bool hasDetail() const { return detail; }
    bool shouldCheckIslandUnlock() const { return checkIslandUnlock; }
    bool shouldCheckGardenUnlock() const { return checkGardenUnlock; }

    // For the panel. The first two are script texts and digits.

    std::string getActivityTimeStr();
    std::string getStartTimeCountDownStr();
    std::string getLocalTimeStr(int seconds);
    std::string getLevelStr();
    /// The icons of the story's rewards. Null for none.
    engine::Array* getRewardDataArray();

    // True once, and the server learns that the player has seen it.

    bool isFirstSeeFinish();
    bool isFirstSeeExpire();
    bool isFirstSeeNew();

    /// Refreshes the activity panel when the activity starts and ends.
    void scheduleSyncStatus();
    void syncStart(float = 0);
    void syncExpire(float = 0);
    void stopTimers();

    bool isActivityEternal() const;
    bool isActivityStarted() const;
    bool isActivityExpired() const;
    bool isActivityLevelLimited() const;
    /// The player has done what it asks for.
    bool isActivityFinished();

    // Three questions that sound alike. An activity that the panel lists may lead nowhere for now.

    /// It is neither over nor finished.
    bool isActivityActive();
    /// It leads somewhere now. Never when the server has switched it off, which getValid() tells.
    bool isValid();
    /// The panel lists it.
    bool isActivityAvailable();
    bool isPaidAmountEnough() const;

    int type = kActivityInvalid;
    int startTime = 0; ///< server time, seconds
    int endTime = 0;
    int minLevel = 0;
    int maxLevel = 0;
    std::string name;
    std::string rule;
    std::string picture;
    std::string iconName;
    std::string panelId; ///< of a promotion
    std::string tabName; ///< in a shop
    std::string tapTip;
    std::string md5;
    int sort = 0;
    int storeId = 0;
    std::vector<std::string> storyIds;
    std::string storyId; ///< of a weekly story
    int status = 0;
    StoryData storyProgress; ///< of a weekly story
    std::string hyperlink;
    bool rewarded = false;
    std::string paymentRewardId;
    int minCash = 0;
    int paidAmount = 0;
    std::map<std::string, int> rewards; ///< counts by currency or item
    int npc = 1;
    bool showCountDown = true;
    bool showEndTime = false;
    int openPackageId = 0;
    bool valid = true;
    bool seenExpired = true;
    bool seenFinished = true;
    bool seenNew = true;
    bool detail = false;
    bool checkIslandUnlock = false;
    bool checkGardenUnlock = false;

private:
    /// False where the type leads to something that isn't there.
    bool isTargetThere();
    /// Tells the server once that the player has seen a weekly story in this state.
    bool reportSight(bool& seen, const char* what);

    bool m_startSynchronised = false;
    bool m_endSynchronised = false;
};
