/*
 * Checks ParseHelper, which turns parts of the server's JSON into game objects: property records,
 * upgrade materials, stories with their tasks, and a list of players. Each test parses literal
 * text through the fixture, hands the root object to one helper and looks at the object it filled
 * or returned. The fixture keeps its readers, so a test can hold several documents at once.
 */
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Progress/Stories/Story/StoryData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
class ParseHelperTest : public Farm
{
protected:
    /// The document lasts as long as the test.
    Zentik::IDataObject* parse(const std::string& text)
    {
        // Each reader has its own allocation, so it stays where it is when the vector grows, and
        // roots handed out earlier remain usable.
        readers.push_back(std::make_unique<Zentik::CJSONReader>());
        EXPECT_TRUE(readers.back()->parse(text.data(), text.size())) << text;
        return readers.back()->getRootDataObject();
    }
    static std::vector<std::string> getUids(engine::Array* players)
    {
        std::vector<std::string> uids;
        for (engine::Object* const player : *players)
            uids.push_back(dynamic_cast<PlayerData*>(player)->getUid());
        return uids;
    }

    std::vector<std::unique_ptr<Zentik::CJSONReader>> readers;
};
}

TEST_F(ParseHelperTest, CopiesValuesWithTheirTypes)
{
    DataBase record;
    Zentik::IDataObject* const values = parse(
        R"({"a":"<null>","b":"","c":2.5,"d":true,"e":7,"f":"x","theme":[1,"a"],"raw_material":[1],"g":99999999999})");
    // Nine keys go in one at a time and the record ends with a count of 5. A helper that starts or
    // stops storing one of these kinds of value therefore shows up here, even if no later line
    // asks for that key.
    for (const char* const key : {"a", "b", "c", "d", "e", "f", "theme", "raw_material", "g"})
        ParseHelper::parseProperties(&record, key, values->getObject(key));
    EXPECT_EQ(record.count(), 5U);
    // The number 2.5 comes back as text with six decimals, so code that compares such strings
    // can't expect "2.5".
    EXPECT_STREQ(record.getStringValue("c"), "2.500000");
    EXPECT_EQ(record.getIntValue("e"), 7);
    engine::Array* const themes = record.getCCArray("theme");
    ASSERT_TRUE(themes);
    // The number 1 of the list is found as the text "1".
    EXPECT_TRUE(themes->contains(engine::String::create("1")));
}

TEST_F(ParseHelperTest, ReadsMaterialsInBothForms)
{
    UpgradeMaterials materials;
    ParseHelper::parseUpgradeMaterials(parse(R"({"coins":500,"101":"3"})"), materials);
    // The second call adds to what the first one left. From the list, coins become type 1 with
    // item 0, id 7 is kept with quantity 0 although it has no qty, and "produce" gives type 2. The
    // entries {"id":0} and {"qty":1} name no item and leave nothing, so two conditions from the
    // object and three from the list make five.
    ParseHelper::parseUpgradeMaterials(
        parse(R"([{"id":"coins","qty":5},{"id":0},{"qty":1},{"id":7,"rp_price":2},{"produce":8,"qty":1}])"), materials);
    std::string text;
    for (const UpgradeCond& condition : materials.getConditions())
        text += std::to_string(condition.type) + ":" + std::to_string(condition.item_id) + "x" +
                std::to_string(condition.qty) + " ";
    EXPECT_EQ(text, "1:0x500 0:101x3 1:0x5 0:7x0 2:8x1 ");
}

TEST_F(ParseHelperTest, ReadsStories)
{
    // Task "c" has no attributes and is dropped. The other two are ordered by task_id, so 1 comes
    // before 3 although the text has them the other way round, and the first one carries the
    // story's id 9. "show_next" stands among the next tasks but is a flag of the story, which
    // leaves one entry in that list.
    TaskData* const story = ParseHelper::parseOneTask("9", parse(R"({"id":9,"title":"Old",
        "tasks":{"task":{"a":{"attributes":{"task_id":3}},"b":{"attributes":{"task_id":1}},"c":{}}},
        "nexts":{"next":{"a":{}},"show_next":"1"},
        "rewards":{"reward":{"a":{"attributes":{"coins":1}},"b":{"attributes":{"coins":2}}}}})"));
    ASSERT_TRUE(story);
    ASSERT_EQ(story->subTaskList.size(), 2U);
    EXPECT_EQ(story->subTaskList.front()->getId(), 1);
    EXPECT_EQ(story->subTaskList.front()->getStoryId(), 9);
    EXPECT_EQ(story->nextTaskList.size(), 1U);
    EXPECT_TRUE(story->getBoolValue("show_next"));
    EXPECT_EQ(story->rewardsData->getIntValue("coins"), 2) << "the last one holds";
    // Attributes that aren't an object give no task at all, so callers have to expect null.
    EXPECT_FALSE(ParseHelper::parseOneTask("9", parse(R"({"attributes":5})")));

    UnlockStoryData progress;
    // Set beforehand so that the last check means something: data that doesn't mention the end of
    // the story must put this back to false.
    progress.finished = true;
    ParseHelper::fillUnlockStoryData(progress, parse(R"({"1":"4","skip_data":[0,2]})"));
    EXPECT_EQ(progress.collected[1], 4);
    // The numbers in skip_data are the keys, not the values: [0,2] marks 0 and 2 as skipped.
    EXPECT_EQ(progress.skipped, (std::map<int, bool>{{0, true}, {2, true}}));
    EXPECT_FALSE(progress.finished);
}

TEST_F(ParseHelperTest, BringsAListOfPlayersUpToDate)
{
    engine::Array* const players = engine::Array::create();
    EXPECT_FALSE(ParseHelper::parsePlayerListData(parse("{}"), players, true));
    EXPECT_TRUE(ParseHelper::parsePlayerListData(
        parse(R"([{"snsid":"a","username":"Ann","level":5,"avatar_selected":"0","market_sell":1},{"snsid":"b"},
                  {"snsid":"n","isnpc":true}])"),
        players, true));
    EXPECT_THAT(getUids(players), ElementsAre("n", "a", "b")) << "built-in neighbours come first";
    // The reference keeps this object alive through the next call. Without it a removed player's
    // memory could be used again, and the comparison of addresses below would prove nothing.
    const engine::Ref<PlayerData> ann = dynamic_cast<PlayerData*>(players->objectAtIndex(1));
    EXPECT_EQ(ann->getCurrentAvatar(), -1);
    EXPECT_FALSE(ann->getIsMarketOnSale());

    // The second list updates "a" in place, adds "c" and removes "b", which it no longer names.
    // The neighbour "n" stays in front although it is listed last. The "c2" in close_confirm
    // confirms the close friend and leaves the plain friend request alone.
    ParseHelper::parsePlayerListData(
        parse(R"([{"snsid":"a","username":"Anna","close_confirm":["c2"]},{"snsid":"c"},{"snsid":"n"}])"), players,
        false);
    EXPECT_THAT(getUids(players), ElementsAre("n", "a", "c"));
    EXPECT_EQ(players->objectAtIndex(1), ann.get());
    EXPECT_EQ(ann->getName(), "Anna");
    EXPECT_EQ(ann->getLevel(), 5) << "what the shorter list leaves out stays";
    EXPECT_TRUE(ann->getCloseFriendConfirmed());
    EXPECT_FALSE(ann->getFriendRequestConfirmed());
}
