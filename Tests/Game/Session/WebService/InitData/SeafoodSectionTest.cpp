/*
 * Runs GetInitData_SeefoodHouse::parse on literal JSON and checks what reaches the seafood house
 * controller. One test covers the recipes under "setting", the other the processing queue under
 * "data". In both, faulty entries stand beside good ones, so the tests show that a fault costs its
 * own entry and not its neighbours.
 */
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"

#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Houses/SeafoodHouse/GetInitData_SeefoodHouse.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
class SeafoodSection : public Farm
{
protected:
    // Hands the controller an empty list after each test. This runs before Farm's own destructor,
    // while the base part of the fixture still exists. The ASSERT macros return from the function
    // they stand in, which a destructor doesn't allow, so they sit in parse().
    ~SeafoodSection() override { parse("[]"); }

    static void parse(const std::string& text)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
        GetInitData_SeefoodHouse::parse(reader.getRootDataObject());
    }

    CSeafoodHouseController& house = *controllers()->getSeafoodHouseController();
};
}

TEST_F(SeafoodSection, KeepsWholeRecipesOnly)
{
    // Each case spoils recipe 30 in one way. Recipe 99, which has a time only, and the complete
    // recipe 4 are the same in all of them.
    const struct
    {
        const char* fault;
        const char* recipe;
    } cases[] = {
        {"no time", R"({"pos": 1, "products": {"basic": {"id": 1004, "num": 1}}})"},
        {"no place", R"({"process_time": 60, "products": {"basic": {"id": 1004, "num": 1}}})"},
        {"an unknown product", R"({"process_time": 60, "pos": 1, "products": {"basic": {"id": 5, "num": 1}}})"},
        {"a rare product without its rate",
         R"({"process_time": 60, "pos": 1, "products": {"basic": {"id": 1004, "num": 1},
            "rare": [{"id": 30, "num": 1, "rate": 5}, {"id": 30, "num": 1}]}})"},
        {"no recipe", "7"},
    };
    for (const auto& [fault, recipe] : cases)
    {
        // The case's text becomes the value of "30", ahead of the good recipe, so a parser that
        // stopped at the first fault would never reach 4. Recipe 4 also has its time as the quoted
        // "60" and a stray "more" behind two rare products, and neither may spoil it.
        parse(std::string(R"({"setting": {"process": {"30": )") + recipe +
              R"(, "99": {"process_time": 1}, "4": {"process_time": "60", "pos": 2, "products": {"basic": {"id": 1004,
              "num": 3}, "rare": [{"id": 30, "num": 2, "rate": 5}, {"id": 4, "num": 1, "rate": 1}, "more"]}}}}})");
        EXPECT_FALSE(house.getSeafoodConfig(30)) << fault;
        EXPECT_FALSE(house.getSeafoodConfig(99)) << fault;
        const CSeafoodConfig* const config = house.getSeafoodConfig(4);
        ASSERT_TRUE(config) << fault;
        EXPECT_EQ(config->getProcessingTime(), 60);
        EXPECT_EQ(config->getBasicProductNum(), 3);
        EXPECT_EQ(config->getRareProduct1Probability(), 5);
        EXPECT_EQ(config->getRareProduct2Id(), 4);
    }
}

TEST_F(SeafoodSection, QueuesWhatCanBeFinished)
{
    // Only "d" can be queued: "a" has deadline 0, "b" has no products, and "c" has the id 77 and
    // an empty product list. Within "d" the product 77 is left out while 1004 and 30 stay, so a
    // single bad product doesn't cost the whole entry.
    parse(R"({"data": {"queue": [
        {"id": 4, "deadline": 0, "unique_key": "a", "products": {"1004": 1}},
        {"id": 4, "deadline": 50, "unique_key": "b"},
        {"id": 77, "deadline": 50, "unique_key": "c", "products": {}},
        {"id": 4, "deadline": 50, "unique_key": "d", "products": {"1004": 1, "77": 1, "30": 1}}]}})");
    std::vector<CSeafoodProcessingState>& queue = house.getProcessingStateVec();
    ASSERT_EQ(queue.size(), 1u);
    EXPECT_EQ(queue[0].getProcessingStateId()->text(), "d");
    EXPECT_THAT(queue[0].getProducts(), ElementsAre(1004, 30));
    // A deadline of 50 is already over, so the entry counts as finished as soon as it is read.
    EXPECT_TRUE(queue[0].hasFinished());
}
