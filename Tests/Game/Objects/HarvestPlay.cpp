/*
 * Draws the sickle across a row of ripe corn and checks the barn, the plots and a story's count,
 * both in the running game and on the saved farm.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int corn = 4;
constexpr int emptySoil = 1;
constexpr const char* cornInBarn = "2004";

// Gives -1 when the story is not there, which is below a count of zero. If it is missing before
// and after the harvest, the final comparison fails, as -1 is not greater than -1.
int countOfStory()
{
    constexpr int harvestStory = 101;
    const StoryData* const story = CTaskService::instance()->getStory(harvestStory);
    return story ? story->getCollected(1) : -1;
}
}

TEST(HarvestPlay, SlidesTheSickleOverRipeCrops)
{
    Player player;
    player.pass(1s);
    const Json before = player.getFarm();
    const std::vector<int> plots = findObjects(before, corn);
    // Stops the test here if the number differs, because the indices up to 3 are used below.
    ASSERT_EQ(plots.size(), 4u);

    const int counted = player.ask([] { return countOfStory(); });
    player.tapObject(plots[1]);
    player.pass(1s);
    player.look("harvest-sickle");
    // The stroke runs from the second plot over the third to the fourth. Three crops are cut and
    // the first plot keeps its corn.
    player.drag({player.getPlace(plots[1]), player.getPlace(plots[3])});
    player.pass(2500ms); // until the corn is in the barn
    player.look("harvest-done");

    // The last call saved belongs to the plot where the stroke ended.
    EXPECT_EQ(player.saved("collect_product")["items"][0]["oid"], plots[3]);
    const Json after = player.getFarm();
    EXPECT_EQ(after["storage"][cornInBarn].number(), before["storage"][cornInBarn].number() + 3);
    EXPECT_EQ(findObjects(after, corn), std::vector{plots[0]});
    EXPECT_EQ(findObjects(after, emptySoil).size(), findObjects(before, emptySoil).size() + 3);

    // The plots can be sown at once, and the story knows.
    EXPECT_EQ(player.ask([](int plot) { return GlobalData::instance()->getAreaData(plot)->getId(); }, plots[3]),
              emptySoil);
    EXPECT_GT(player.ask([] { return countOfStory(); }), counted);

    player.restart();
    player.pass(1s);
}
