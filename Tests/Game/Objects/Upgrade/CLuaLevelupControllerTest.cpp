/*
 * Drives a level-up controller whose rules are written in Lua, from both sides: scripts create it
 * and register handlers, and the tests call it from C++ and read what the handlers noted. The
 * controller is created in the script and then found in the shared list of features. Handlers can
 * be replaced at any time, but the one for conditions has to be there before the configuration is
 * parsed, since parsing asks it about each entry.
 */
#include "Game/Objects/Upgrade/CLuaLevelupController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/CLuaLevelupContext.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

namespace
{
using Controller = CLuaLevelupController;

class CLuaLevelupControllerTest : public testing::Test
{
protected:
    CLuaLevelupControllerTest()
    {
        scripts.run("boat = CLuaLevelupController:create(7)");
        // The results are the type, item id, quantity and price, followed by two texts, the last
        // being the parameter of the event. So "30001": 5 becomes item 30001, quantity 5, price 2.
        answer(Controller::Condition, "local count = tonumber(value:text()) if key == 'coins' then "
                                      "return 1, 0, count, 0, '', '' end return 0, tonumber(key), count, 2, 'e', 'p'");
        // The entry "x" is no level and adds none, so the highest is 3.
        scripts.run(R"(boat:parseLevelUpConfig('{"2": {"30001": 5, "coins": 200}, "3": {"30001": 1}, "x": 1}'))");
        boat = findAll().front();
    }
    // The controller lives in a list outside the fixture and would show up in the next test's
    // findAll().
    ~CLuaLevelupControllerTest() override { Controller::destroy(boat); }

    /// The script's function for a kind, of the object's id, a key and a value.
    void answer(Controller::HandlerKind kind, const std::string& body) const
    {
        scripts.run("boat:registerScriptHandler(" + std::to_string(kind) + ", function(id, key, value) " + body +
                    " end)");
    }
    // The reference belongs to the level in progress, so it is fetched again after a level-up.
    const std::vector<UpgradeCond>& getConditions() const
    {
        return boat->getDummyAreaBase()->m_areaData->getCurrRequiredMaterials()->getConditions();
    }
    // The list holds features of other kinds too, hence the cast.
    static std::vector<Controller*> findAll()
    {
        std::vector<Controller*> found;
        for (IFeatureLevelupCallback* const callback : *IFeatureLevelupCallback::mLevelUpCallBackVec)
            if (auto* const controller = dynamic_cast<Controller*>(callback))
                found.push_back(controller);
        return found;
    }

    // Declared first and so destroyed last, after the services and scripts that may leave objects
    // in it.
    engine::AutoreleasePool pool;
    GameServices services;
    const Scripts scripts{*services->getLuaService()};
    Controller* boat = nullptr;
};
}

TEST_F(CLuaLevelupControllerTest, LevelsUpByTheRulesOfAScript)
{
    answer(Controller::Payment, "note('pays', id, key, value)");
    answer(Controller::Levelup, "note('level', id, key)");
    answer(Controller::LastLevel, "note('no more', id)");
    EXPECT_EQ(boat->getMaxLevel(), 3);
    ASSERT_EQ(getConditions().size(), 2u);
    const UpgradeCond wood = getConditions().front();
    EXPECT_EQ(wood.item_id, 30001);
    EXPECT_EQ(wood.qty, 5);
    EXPECT_EQ(wood.rp_price, 2);
    EXPECT_EQ(wood.event.param, "p");

    AreaBase* const gear = boat->getDummyAreaBase();
    // The material is first entered in the record of the dummy area. The call after it reports the
    // payment to the script and checks whether the level is complete.
    gear->useMaterial(30001, 5);
    EXPECT_TRUE(boat->useBarnItemForLevelup(30001, 5));
    EXPECT_EQ(boat->itemConsumedInLevelUp(30001), 5);
    gear->m_areaData->setCurrObtainedMaterialCount("coins", 200);
    EXPECT_TRUE(boat->usCoinsForLevelup(200));
    // Wood alone is not enough. The coins complete the level, so the level handler hears of level
    // 2 after both payments.
    EXPECT_EQ(scripts.takeNotes(), "pays 7 30001 5;pays 7 coins 200;level 7 2;");
    EXPECT_EQ(getConditions().size(), 1u);
    EXPECT_EQ(boat->itemConsumedInLevelUp(30001), 5);

    // Paying for the whole level is noted with 0 as the key. At level 3 there is nothing more to
    // buy, so the second call fails and notes nothing.
    EXPECT_TRUE(boat->levelupBySpendRC(9));
    EXPECT_FALSE(boat->levelupBySpendRC(9));
    boat->onLevelup();
    boat->reset();
    boat->onLevelup();
    boat->tryLevelUp();
    EXPECT_EQ(scripts.takeNotes(), "pays 7 0 9;level 7 3;level 7 3;no more 7;");
}

TEST_F(CLuaLevelupControllerTest, AsksTheScript)
{
    // With no handler registered the answers are an empty title, no tip and -1 for an unknown
    // count.
    EXPECT_EQ(boat->getLevelupTitle(), "");
    EXPECT_FALSE(boat->needShowUseMaterialTip());
    EXPECT_EQ(boat->getObtainedInfo("fish"), -1);
    answer(Controller::Title, "return 'Boat ' .. id");
    // A number is not taken as a name, so the name stays empty.
    answer(Controller::Name, "return 5");
    answer(Controller::UseMaterialTip, "return true");
    // The second result tells whether the count holds: 4.7 is cut to 4 for fish, and wood gets -1.
    answer(Controller::ObtainedCount, "return 4.7, key == 'fish'");
    // Here the key is the condition itself, with its fields readable from the script.
    answer(Controller::ConditionMet, "return key.qty == 3");
    EXPECT_EQ(boat->getLevelupTitle(), "Boat 7");
    EXPECT_EQ(boat->getName(false), "");
    EXPECT_TRUE(boat->needShowUseMaterialTip());
    EXPECT_EQ(boat->getObtainedInfo("fish"), 4);
    EXPECT_EQ(boat->getObtainedInfo("wood"), -1);
    UpgradeCond condition;
    EXPECT_FALSE(boat->checkCondReached(&condition));
    condition.qty = 3;
    EXPECT_TRUE(boat->checkCondReached(&condition));

    // A condition that the script doesn't explain stays open.
    answer(Controller::Condition, "return 0, 1, 2, 3, ''");
    EXPECT_EQ(boat->createCondition("x", engine::String::create("1")).type, kRequireInvalid);
}

TEST_F(CLuaLevelupControllerTest, AScriptMayEndItWhileItCalls)
{
    // The handler destroys the controller in the middle of its own call. From here boat points to
    // nothing until it is set again below.
    answer(Controller::Payment, "CLuaLevelupController:destroy(boat) note('gone')");
    boat->useBarnItemForLevelup(30001, 5);
    engine::Array* const gears = engine::Array::create();
    Controller::fillGearList(gears, 30001);
    EXPECT_EQ(gears->count(), 0);
    EXPECT_EQ(scripts.takeNotes(), "gone;");

    // One for each object.
    scripts.run("first = CLuaLevelupController:create(8) second = CLuaLevelupController:create(8)");
    engine::AutoreleasePool::drain();
    // The second controller for object 8 takes the place of the first, whose methods now raise an
    // error. Without a configuration the highest level is 1.
    scripts.run("assert(not pcall(first.getMaxLevel, first) and second:getMaxLevel() == 1)");
    ASSERT_EQ(findAll().size(), 1u);
    // The destructor of the fixture destroys this one in place of the old.
    boat = findAll().front();
}
