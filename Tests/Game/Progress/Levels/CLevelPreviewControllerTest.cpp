/*
 * Checks how the controller chooses the level to show: a reached level whose reward still waits,
 * or else the next level that brings a feature. The tests fill it with preview items, set the
 * player's level and ask for its choice, where -1 means none. The controller is shared through
 * controllers(), so the fixture empties it before and after each test.
 */
#include "Game/Progress/Levels/CLevelPreviewController.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/PlayerData.h"
#include "Tests/Support/ActionQueue.h"

#include <vector>

namespace
{
class LevelPreviews : public ActionQueue
{
protected:
    LevelPreviews() { reset(); }
    ~LevelPreviews() override { reset(); }

    void reset()
    {
        controller.clearRewardingLevelVec();
        controller.clearPreviewItemsMap();
        controller.clearPreviewInfo();
    }
    static void setLevel(int level) { GlobalData::instance()->getPlayerData()->setLevel(level); }
    void addReward(int level) { add(level, 201, 0, 0); }
    void addFeature(int level, int unlockLevel, int storeId) { add(level, 0, unlockLevel, storeId); }
    // An item counts as a reward when its rewardId is above 0, so addFeature passes 0 there.
    void add(int level, int rewardId, int unlockLevel, int storeId)
    {
        CLevelPreviewItem item;
        item.setIsReward(rewardId > 0);
        item.setPreviewRewardId(rewardId);
        item.setPreviewRewardCount(1);
        item.setPreviewUnlockLevel(unlockLevel);
        item.setPreviewStoreId(storeId);
        controller.addLevelPreviewItem(level, item);
    }

    CLevelPreviewController& controller = *controllers()->getLevelPreviewController();
};
}

TEST_F(LevelPreviews, FirstPayWhatWaits)
{
    // A level is due once the player has reached it and it has a reward item. With 5 and 8 waiting
    // at level 7, only 5 is reached; with 6 and 8 at level 9, 6 has no item, so 8 is due.
    const struct
    {
        std::vector<int> waiting;
        int level;
        int due;
    } cases[] = {{{5, 8}, 7, 5}, {{6, 8}, 9, 8}, {{5}, 4, -1}, {{}, 9, -1}};
    addReward(5);
    addReward(8);
    for (const auto& each : cases)
    {
        controller.clearRewardingLevelVec();
        for (const int level : each.waiting)
            controller.addRewardingLevel(level);
        setLevel(each.level);
        EXPECT_EQ(controller.checkIsTherePendingReward(), each.due) << each.level;
    }
}

TEST_F(LevelPreviews, ThenTellOfEachNewFeatureOnceALevel)
{
    constexpr const char* shownKey = "PREVIEW_FOR_LEVEL_10_DISPLAYED_AT_LEVEL_10";
    setLevel(10);
    addFeature(8, 0, 301);
    addFeature(10, 0, 301);
    // Unlock level 9 is already reached at level 10, so level 12 can be shown as soon as level 10
    // has been.
    addFeature(12, 9, 0);
    // The mark lives in the user defaults, which reset() doesn't touch, so the test sets it both
    // ways itself.
    engine::UserDefaults::instance()->setBool(shownKey, false);
    EXPECT_EQ(controller.checkIsTherePreview(), 10);
    engine::UserDefaults::instance()->setBool(shownKey, true);
    EXPECT_EQ(controller.checkIsTherePreview(), 12);
    // This item unlocks only at 11, so level 12 no longer qualifies at level 10. Level 13 isn't
    // offered in its place, though its own unlock level is 0.
    addFeature(12, 11, 0);
    addFeature(13, 0, 0);
    EXPECT_EQ(controller.checkIsTherePreview(), -1) << "only the next one counts";
}

TEST_F(LevelPreviews, PayEachLevelOnce)
{
    setLevel(8);
    addReward(8);
    controller.addRewardingLevel(8);
    controller.checkIfShowPreview();
    ASSERT_EQ(controller.getCurrentlyPreviewedLevel(), 8);
    EXPECT_TRUE(controller.isCurrentPreviewRewarding());
    web.requests.clear(); // for the picture
    // Asked for twice before the queue is posted, the reward must still make a single action.
    controller.getPreviewReward();
    controller.getPreviewReward();
    QMGameStateController::instance()->postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: getLevelReward");
    EXPECT_EQ(controller.checkIsTherePendingReward(), -1);
    controller.updateLevelPreviewBtn();
    EXPECT_FALSE(controller.getPreviewItem()) << "nothing is left to take";
}
