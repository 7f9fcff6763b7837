/*
 * Plays stories in a running game, from the column of stories to the reward. A player starts from
 * a farm given as JSON, where story_data holds for each story the counts by subtask id. Taps and
 * waits then drive the screen, while ask() runs code in the game, for instance to signal an event
 * without playing for it. Results are read from the screen, from what was saved and from the farm.
 * Order matters: a text is awaited, and often a second passed, before the next tap.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionTableLayer.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Game/Objects/Machines/ChooseProduct.h"
#include "Tests/Game/Progress/Stories/OpenStory.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/GuideHand.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int cellIcon = 10086; ///< of the topmost story in the column

}

TEST(StoryPlay, IntroducesAStoryAndTellsWhatToDo)
{
    Player player(R"({"story_data": {"102": {"1": 3, "2": 1}}})");
    player.pass(2s);
    player.tap(HUDTag::task);
    player.pass(1s);
    player.look("story-column");
    player.tap(cellIcon);
    player.waitFor("Fertilizer lets plants grow faster.");
    player.pass(1s);
    player.look("story-introduction");
    player.tap("OK");
    player.waitFor("Fertilize plots");
    player.pass(1s);
    player.look("story-details");
    // Asks for the button by the text it belongs to, since "Go there" alone could fit more than
    // one task.
    const engine::Point goThere = player.ask(
        [] {
            return Hands::get().waitForPlace(Hands::ButtonOf{"Fertilize plots", "Go there"});
        });
    // The place was looked up once, so the second tap needs no button to be found. A double tap
    // must still end in a guide.
    for (int i = 0; i < 2; ++i)
        player.tap(goThere.x, goThere.y);
    player.pass(2s);
    player.look("story-guide-plot");
    EXPECT_TRUE(player.ask([] { return CTaskGuideLayer::instance() != nullptr; }));
    followHand(player); // to the plot
    player.pass(1s);
    player.look("story-guide-fertilizer");
}

TEST(StoryPlay, LeadsToWhatAStoryAsksFor)
{
    Player player(R"({"story_data": {"102": {}, "103": {"1": 2}}})");
    player.pass(2s);
    player.tap(HUDTag::task);
    player.pass(1s);
    // Opens the details directly, without the introduction that a tap in the column shows first.
    openStory(player, "102");
    player.waitFor("Bake bread");
    player.tap("Go there"); // the bakery
    player.pass(2s);
    player.look("story-guide");
    player.tap(640, 600); // anywhere ends it

    openStory(player, "103");
    player.tap("To the shop");
    player.pass(2s);
    player.look("story-guide-shop");
    // The guide has led to the shop's button; behind it the shop must show what the story asks
    // for.
    player.tap(HUDTag::shop);
    player.waitFor("Carrot");
    player.pass(1s);
    player.look("story-shop");
}

TEST(StoryPlay, LeadsToATreeAndToTheWateringCan)
{
    Player player(R"({"story_data": {"121": {"1": 3}}})");
    player.pass(2s);
    openStory(player, "121");
    player.pass(1s);
    player.look("story-trees");
    player.tap("Go there");
    player.pass(2s);
    followHand(player); // its apples come first
    player.pass(1s);
    // The first way ended at the apples, so the story is opened again. This time the hand leads to
    // the watering can, in two steps.
    openStory(player, "121");
    player.tap("Go there");
    player.pass(2s);
    followHand(player);
    player.look("story-guide-can");
    followHand(player);
    player.waitFor("Your plants stand in the best of soil.");
}

TEST(StoryPlay, LeadsToBarnGiftsAndKitchen)
{
    // Subtask 1 of story 107 is still open, and four nails are at hand for it.
    Player player(R"({"story_data": {"107": {"2": 1}, "108": {}}, "gifts": {"3201": 4}})");
    player.pass(2s);
    openStory(player, "107");
    player.tap("Use it"); // two of the four nails
    player.waitFor("2/2");
    player.pass(1s);
    player.look("story-errands");
    player.tap("To the barn");
    player.pass(2s);
    player.tap(HUDTag::barn);
    player.pass(2s);
    player.look("story-sale");
    player.tap("Sell"); // as many as the story wants
    player.waitFor("They all say that they will come again.");
    player.tap("OK");
    player.pass(2s);
    player.back();
    player.pass(1s);
    // Four nails less the two that the story took, read from the farm and not from the screen.
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], 2);
    EXPECT_EQ(findDisagreement(player), "");

    openStory(player, "108");
    player.tap("Cook");
    player.waitFor("Make");
    player.pass(1s);
    player.tap("Make");
    player.pass(3s);
    EXPECT_EQ(findDisagreement(player), "");
    // The finished cooking must have been counted for subtask 1 in the farm too.
    EXPECT_EQ(player.getFarm()["story_data"]["108"]["1"], 1);
    player.back();
    player.pass(1s);
    openStory(player, "108");
    // The other task of the same story needs a building that this farm lacks, so its button has to
    // say so.
    player.tap("Prepare it");
    player.waitFor("Build a seafood house first");
}

TEST(StoryPlay, StaysWhileItAsksForGems)
{
    Player player(R"({"story_data": {"102": {"1": 3}}})");
    player.pass(2s);
    openStory(player, "102");
    player.waitFor("Bake bread");
    player.pass(1s);
    player.ask(
        []
        {
            Hands& hands = Hands::get();
            // Both places are found before the first tap, so this OK belongs to the story's own
            // panel and not to the question. Tapped right after Skip, it would close the panel
            // from under the question.
            hands.tapTwo(hands.waitForPlace(std::string("Skip")), hands.waitForPlace(std::string("OK")));
        });
    player.pass(2s);
    player.look("story-question");
    EXPECT_TRUE(player.sees("Bake bread")) << "the question is about it";
}

TEST(StoryPlay, ShowsHowPlotsAreFertilized)
{
    Player player(R"({"story_data": {"110012": {}}})");
    player.pass(2s);
    openStory(player, "110012");
    // For this story the button opens an explanation instead of sending a hand to some place.
    player.tap("Go there");
    player.waitFor("Choose fertilizer");
    player.pass(1s);
    player.look("story-fertilizer");
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Choose fertilizer"));
    player.tap(HUDTag::shop); // nothing is left in the way
    player.waitFor("Farming");
}

TEST(StoryPlay, LeadsToTheChoiceOfAProduct)
{
    Player player(R"({"story_data": {"122": {}}})");
    player.pass(2s);
    openStory(player, "122");
    player.tap("Go there");
    player.pass(3s);
    player.look("story-guide-choice");
    followHand(player);
    player.pass(1s);
    player.look("story-guide-products");
    // Looks the product up anew for each tap, so a place that has changed in between does no harm.
    constexpr auto findCake = [] { return findProduct(2222); };
    tapNode(player, findCake); // what a honey cake needs
    player.pass(1s);
    // The first tap on a product shows what it needs, and only the second one chooses it.
    tapNode(player, findCake); // chosen
    player.pass(3s);
    player.look("story-guide-chosen");
    // The choice has to be saved for the first object, as text and not as a number.
    EXPECT_EQ(player.saved("select_raw_material")["objects"][0]["current_raw_materials"], "46");
}

TEST(StoryPlay, SkipsATaskForGems)
{
    Player player(R"({"story_data": {"102": {"1": 3}}})");
    player.pass(2s);
    openStory(player, "102");
    player.tap("Skip");
    player.tap("OK");
    // The farm starts with the first subtask done at 3, so the skip must be for the second one.
    EXPECT_EQ(player.saved("purchase_story")["task_id"], 2);
    player.waitFor("Eggs and warm bread: the village is up.");
    player.tap("OK");
    player.waitFor("31");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(StoryPlay, TellsWhatMachinesDoUnderItsPanel)
{
    Player player(R"({"story_data": {"102": {"1": 1}}})");
    player.pass(2s);
    openStory(player, "102");
    // The price follows the missing share, which makes it a visible sign of the count.
    player.waitFor("Skip: 2");
    // Counts while the panel is open and without a tap on it. The price must fall from 2 to 1
    // without the story being opened again.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2111", 1, ""); });
    player.waitFor("Skip: 1");
}

TEST(StoryPlay, SellsTheGemsForASkipOverTheStory)
{
    // Without gems, the question about the skip has to lead on to an offer of gems.
    Player player(R"({"reward_points": 0, "story_data": {"102": {"1": 3}}})");
    player.pass(2s);
    openStory(player, "102");
    player.tap("Skip");
    player.tap("OK");
    player.tap("Get gems");
    player.pass(1s);
    player.tap("Farm aides");
    player.waitFor("Saw");
    player.back();
    // After the way back from the shop, the story's panel must still be there and its Skip must
    // ask again.
    player.tap("Skip");
    player.waitFor("of your gems?");
}

TEST(StoryPlay, PaysForAFinishedStoryOnce)
{
    Player player(R"({"story_data": {"102": {"1": 3, "2": 1}}})");
    player.pass(2s);
    // One more of this product is all that is missing: the farm starts with 3 and 1, and this
    // second piece finishes the story.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2110", 1, ""); });
    player.waitFor("Eggs and warm bread: the village is up.");
    player.pass(1s);
    player.look("story-done");
    player.tap("OK");
    // Closes once more after OK, which must not bring the reward a second time.
    player.back();
    player.pass(1s);
    EXPECT_EQ(player.saved("finish_task")["id"], 102);
    // The amount on the screen after a single payment; a second one would change it.
    player.waitFor("12,600");
}

TEST(StoryPlay, PaysAlsoWhoIsAtSea)
{
    Player player(R"({"story_data": {"102": {"1": 3, "2": 1}}})");
    player.pass(2s);
    goFishing(player);
    player.ask(
        []
        {
            // The story is finished and the experience given in one go, so both have to be dealt
            // with away from the farm.
            CTaskService::instance()->signalTaskEvent("collect_product", "2110", 1, "");
            GlobalData::instance()->addExperience(200);
        });
    player.waitFor("Well done!");
    player.pass(1s);
    // Back on the farm, whatever waited for the return gets its time to appear.
    player.ask([] { GameUtil::exitFishing(); });
    player.pass(3s);
    player.back();
    player.waitFor("On the way up"); // a story that asked for the new level
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(StoryPlay, AsksForGemsOnceAndNeverWhileTheFarmLoads)
{
    Player player(R"({"level": 8, "experience": 1450, "story_data": {"401": {}}})");
    player.pass(2s);
    goToIsland(player);
    player.tap(HUDTag::collectStory);
    player.pass(2s);
    player.ask(
        [] {
            // Finds both prices first and then taps them together. Only one question may open:
            // after a single OK, no other may be left.
            Hands::get().tapTwo(Hands::get().waitForPlace(std::string("5")),
                                Hands::get().waitForPlace(std::string("6")));
        });
    player.pass(1s);
    player.look("fair-question");
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.sees("OK"));
    // Opens a question again and leaves it unanswered, so that the reload has one to drop.
    player.tap("6");
    player.waitFor("OK");
    player.leave(20h); // then the farm loads anew
    EXPECT_FALSE(player.sees("OK"));
    // A question that came late, during or after the load, could still change the farm; the check
    // therefore waits some time.
    player.pass(10s);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(StoryPlay, CollectsForTheFair)
{
    // The counts leave only the cheese dish open. The reward's gift is set to 0, so the 1 read at
    // the end can only come from this fair.
    Player player(
        R"({"level": 8, "experience": 1450, "story_data": {"401": {"1": 12, "2": 8, "3": 5}}, "gifts": {"3203": 0}})");
    player.pass(2s);
    player.look("fair-button");
    player.tap(HUDTag::collectStory);
    player.pass(2s);
    player.look("fair");
    constexpr int lastDish = 141;
    tapIn<CTLMissionTableLayer>(player, lastDish); // what it needs
    player.waitFor("Cheese is wanted.");
    player.pass(1s);
    player.look("fair-guide");
    // Ends the guide, so that the price can be tapped next.
    player.tap(640, 700); // beside it
    player.tap("6");      // gems for the cheese
    player.tap("OK");
    player.pass(1s);
    player.look("fair-complete");
    constexpr int take = 31;
    tapIn<CTLMissionTableLayer>(player, take); // it pulses
    // Taking the reward is saved under a name of its own, not as finish_task like an ordinary
    // story.
    EXPECT_EQ(player.saved("jumpstory")["story_id"], 401);
    player.pass(3s);
    player.look("fair-paid");
    EXPECT_EQ(player.getFarm()["gifts"]["3203"], 1);
}

TEST(StoryPlay, FillsAMarketThatEndsWithTime)
{
    Player player(R"({"level": 16, "experience": 6100, "story_data": {"411": {"1": 4, "2": 3}}})");
    player.pass(2s);
    openStory(player, "411");
    player.waitFor("Harvest corn");
    player.pass(3s);
    player.look("market");
    // The one piece still missing, which fills the stall while the panel is open.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2004", 1, ""); });
    player.waitFor("One stall is full.");
    player.tap("OK");
    player.waitFor("This stall has all it needs.");
    player.pass(3s);
    player.look("market-reward");
    player.tap("Thank you!");
    player.pass(1s);

    // Story 412 was not in the farm's data; it runs because 411 has been finished and its reward
    // taken.
    openStory(player, "412");
    player.pass(2s);
    player.look("market-phase");
    // Outlasts the market while its panel is open. The panel has to go by itself, without a tap.
    player.pass(75h);
    player.pass(1s);
    EXPECT_FALSE(player.sees("Collect eggs")) << "the market is over";
}

TEST(StoryPlay, BeginsWithDevelopmentPoints)
{
    Player player(R"({"story_data": {"131": {"1": 2, "2": 1}}})");
    player.pass(2s);
    // Finishes story 131, which had a single piece left.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2023", 1, ""); });
    player.waitFor("The whole village smells of dinner.");
    player.tap("OK"); // which brings the points
    player.pass(2s);
    // Story 135 is not given at the start: it begins only with the points that 131 pays, so the OK
    // must come first.
    openStory(player, "135");
    player.waitFor("Have two benches");
    player.pass(1s);
    player.look("story-of-points");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(StoryPlay, TheNextStoryIntroducesItself)
{
    Player player(R"({"story_data": {"104": {"1": 2}}})");
    player.pass(2s);
    // The last piece for story 104. From here on nothing opens a story by hand: the introduction
    // of the next one must appear after the OK.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2211", 1, ""); });
    player.waitFor("That cheese won't last long.");
    player.pass(1s);
    player.tap("OK");
    player.waitFor("Trees bear fruit again and again.");
    player.pass(3s);
    player.look("story-next");
    player.tap("OK");
    player.waitFor("Harvest apples");
}

TEST(StoryPlay, TheTimeMachineAndTheStarrySkyTakeTurns)
{
    // The machine leaves 200 seconds after the play's beginning.
    Player player(R"({"level": 10, "experience": 2300, "server": {"turn": {"number": 1, "end_time": 1600000200}},
        "time_machine": {"start_id": 421, "end_time": 1600000200}, "story_data": {"421": {"1": 5}}})");
    player.pass(2s);
    openStory(player, "421");
    // One piece is missing, so the skip costs 1 and finishes story 421.
    player.tap("Skip: 1");
    player.tap("OK");
    player.waitFor("That is done.");
    player.tap("OK");
    player.pass(2s);
    player.look("time-machine-column");
    // Story 422 was not given either; it follows on 421 within the same time machine.
    openStory(player, "422");
    player.waitFor("Collect eggs");
    player.pass(1s);
    player.look("time-machine");
    // Some seconds have gone by already, so 200 more surely pass the end while the panel is open.
    player.pass(200s);
    EXPECT_FALSE(player.sees("Collect eggs")) << "the machine has left";
    EXPECT_EQ(findDisagreement(player), "");

    // The first turn is over by now, so the new start must bring the other kind of story, which is
    // 431 here.
    player.restart();
    player.pass(2s);
    openStory(player, "431");
    player.waitFor("Harvest tomatoes");
    player.pass(1s);
    player.look("starry-sky");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(StoryPlay, TellsScriptsWhatRunsForSomeDays)
{
    Player player(R"({"level": 16, "experience": 6100, "story_data": {"401": {}, "411": {"1": 4}}})");
    player.pass(2s);
    const int result = player.ask(
        []
        {
            // Helper ids() joins the ids in their order, so each comparison checks order and
            // content at once: 411 stands before 401, and 401 alone counts as collecting. The
            // remaining days can be asked for by id or by type name. The second removal of the
            // same type must give false, since nothing is left to remove; it comes late because
            // the checks above need the story.
            return engine::LuaEngine::instance()->executeString(R"(
        local missions = CControllerManager:instance():getTLMissionController()
        local context = missions:getContext()
        local function ids(stories)
            local all = {}
            for _, story in ipairs(stories) do all[#all + 1] = story:getId() end
            return table.concat(all, " ")
        end
        assert(ids(context:limitedStorys()) == "411 401")
        assert(ids(context:limitStorysWithoutCollectStorys()) == "411")
        assert(ids(context:limiteCollectStorysShowing()) == "401")
        assert(#context:reorderStorys() == context:countCurStorys())
        assert(context:getLimitedStoryStartId("411") == 411 and context:isAvailableLimiteStory(411))
        assert(missions:getremainDays(411) == 2 and missions:getremainDays("market_week") == 2)
        assert(missions:transformRemainTime(90061).hours == 1)

        local market = context:getLimiteStory(411):getStoryType()
        assert(missions:removeLimitedStory(market) and not missions:removeLimitedStory(market))

        local corn = CTaskService:instance():getStoryData(101):getSubTaskData(0)
        local caption, tag = CTaskService:instance():getSubTaskGotoString(corn)
        assert(caption == "Go there" and tag > kTagGotoShopForProducer)
    )");
        });
    // A failed assert raises an error and stops the script; 0 stands for one that ran to its end.
    EXPECT_EQ(result, 0);
}

TEST(StoryPlay, PaysAMissionThatEndsUnderItsPanel)
{
    // Until 200 seconds after the play's beginning.
    Player player(
        R"({"level": 16, "experience": 6100, "story_data": {"411": {"1": 4, "2": 3}}, "limit_story": {"able": [
        {"finished": false, "setting": {"id": 1, "start_id": 401, "accept_level": 5, "story_type": "fair", "position": 1,
            "start_time": 1599999000, "end_time": 1600000200}},
        {"finished": false, "setting": {"id": 2, "start_id": 411, "accept_level": 16, "story_type": "market_week",
            "position": 0, "start_time": 1599999000, "end_time": 1600000200}}]}})");
    // Reads the number from the gift service inside the game, so it can be asked again after the
    // restart.
    const auto countGifts = [&]
    { return player.ask([] { return CGiftService::instance()->getGiftItemCountById(3201, false); }); };
    player.pass(2s);
    // Taken before the story finishes, so that the checks compare with the farm as it was and not
    // with a fixed number.
    const int before = countGifts();
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2004", 1, ""); });
    player.waitFor("One stall is full.");
    // The mission's time runs out while the message about the full stall is still open. The reward
    // must be offered all the same when that message is closed.
    player.pass(200s);
    player.tap("OK");
    player.pass(2s);
    player.tap("Thank you!");
    player.back();
    player.pass(3s);
    EXPECT_EQ(countGifts(), before + 2);
    player.restart();
    // The same number after a new start shows that the reward was kept and that the ended mission
    // didn't pay again.
    EXPECT_EQ(countGifts(), before + 2);
}
