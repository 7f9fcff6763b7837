/*
 * Checks the skill system below its panels: what the manager makes of script answers, which notes
 * a cast sends to its handler, how output and object values are read and written, and how a skill
 * gains a level. The fixture holds a manager of its own, while its scripts run in the Lua service
 * of the application. Tests write a small launcher script or keep a handler that takes notes, call
 * the C++ side and compare the results or the notes.
 */
#include "Game/Progress/Skills/SkillManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/SkillDataForAreaBase.h"
#include "Game/Progress/Skills/SkillLevelUpCxt.h"
#include "Game/Progress/Skills/SkillUpdateController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

using engine::Dictionary;

namespace
{
constexpr const char* launcher = "skill_system/launcher.lua";

class Skills : public ActionQueue
{
protected:
    SkillManager manager;
    const Scripts scripts{*getApp()->getLuaService()};
};
}

TEST_F(Skills, KnowsWhatTheScriptAnswers)
{
    // Some answers are deliberately odd: tryHarvestRareSeed gives its third value only for item
    // 48, and getSkillOutputValue returns a text where a dictionary is expected.
    scripts.write(launcher, R"(
        function getClassRecordStr() return classes end
        function tryHarvestRareSeed(item) if item == 48 then return 5203, 2, 7 end return 5203, 2 end
        function getSkillBlacklist() local a = Array:create() a:addObject(String:create("48")) return a end
        function getSkillOutputValue() return "no dictionary" end)");
    // Classes come back sorted, and a comma at the end adds none. In "4,,x" the empty part and the
    // letter both count as 0, which gives 0, 0, 4. The empty record at the end follows a filled
    // one to show that no earlier classes are kept.
    const struct
    {
        const char* text;
        std::vector<int> classes;
    } records[] = {{"", {}}, {"3,1,2,", {1, 2, 3}}, {"4,,x", {0, 0, 4}}, {"", {}}};
    for (const auto& [text, classes] : records)
    {
        Scripts::run("classes = '" + std::string(text) + "'");
        EXPECT_EQ(manager.getClassRecord(), classes) << text;
        EXPECT_EQ(manager.isRareSeedsBarnUnlock(), !classes.empty()) << "another player may have logged in";
    }

    int seed = 0;
    int count = 0;
    int passive = 0;
    // For item 59 the script returns two values instead of three, and then even the seed it did
    // name isn't taken over.
    manager.tryHarvestRareSeed(59, seed, count, passive);
    EXPECT_EQ(seed, 0) << "an answer that isn't whole";
    manager.tryHarvestRareSeed(48, seed, count, passive);
    EXPECT_EQ(std::tuple(seed, count, passive), std::tuple(5203, 2, 7));
    // The script lists the item as the text "48", yet it has to match the number.
    EXPECT_TRUE(manager.isInBlacklist(11, 48));
    EXPECT_FALSE(manager.isInBlacklist(11, 4));
    EXPECT_EQ(manager.getSkillOutputValue(5, 1), nullptr);
    EXPECT_EQ(manager.getLabUnlockLevel(), 100) << "no such function";
}

TEST_F(Skills, TellsTheScriptHowACastGoesOn)
{
    manager.registerScriptHandler(scripts.keep("function(...) note(...) end"));
    EXPECT_FALSE(manager.runSkill(static_cast<SkillId>(3), nullptr)) << "no such skill";
    EXPECT_FALSE(manager.runSkill(SkillIdInstantProduce, nullptr)) << "no machine";
    EXPECT_FALSE(manager.isRunningSkill());
    EXPECT_EQ(scripts.takeNotes(), "");

    // Without a farm there is no hive, and the bees wait.
    ASSERT_TRUE(manager.runSkill(SkillIdBees, nullptr));
    ASSERT_TRUE(manager.runSkill(SkillIdBees, nullptr));
    EXPECT_TRUE(manager.isRunningSkill());
    // The second number tells the stage: 1 when a cast starts, 5 when another cast ends it, and 4
    // below, when it is cancelled.
    EXPECT_EQ(scripts.takeNotes(), "1 1 0 0 0;1 5 0 0 0;1 1 0 0 0;") << "the second cast ends the first";
    manager.cancelRunningSkill();
    EXPECT_EQ(scripts.takeNotes(), "1 4 0 0 0;");

    engine::Weak<SkillControllerBase> dropped;
    {
        // The test's own reference ends with this block, so afterwards only the manager can keep
        // the controller alive. The weak reference shows when it lets go, which is at
        // stopRunningSkill().
        const auto controller = engine::Ref<SkillControllerBase>::adopt(new SkillControllerBase);
        dropped = controller;
        manager.dropSkill(controller);
    }
    ASSERT_TRUE(dropped);
    EXPECT_EQ(dropped->getStatus(), SkillStatusDropped);
    manager.stopRunningSkill();
    EXPECT_FALSE(dropped) << "it has nothing more on the farm";
    manager.unregisterScriptHandler();
}

TEST_F(Skills, OutputComesAsTexts)
{
    const auto text = [](const char* value) { return engine::String::create(value); };
    engine::Array* const producers = engine::Array::create();
    producers->addObject(text("5"));
    // Only ids that come as texts are taken, so this 6 is missing from the result.
    producers->addObject(engine::Integer::create(6));
    producers->addObject(text("11"));
    Dictionary* const output = Dictionary::create();
    output->setObject(producers, "producer_ids");
    // With num at 0 the count is taken from product_num, so getNum() gives 4.
    output->setObject(text("0"), "num");
    output->setObject(text("4"), "product_num");
    output->setObject(text("150"), "extra_coins_rate");
    SkillOutputData data;
    EXPECT_EQ(data.getNum(), 0);
    ASSERT_TRUE(data.init(output));
    std::vector<int> ids;
    data.getTargetId(ids);
    EXPECT_EQ(ids, (std::vector{5, 11}));
    EXPECT_EQ(data.getNum(), 4);
    EXPECT_EQ(data.getExtraCoinRate(), 150);
}

TEST_F(Skills, ValuesOfMapObjectsHaveTheFormThatScriptsRead)
{
    SkillDataForAreaBase values;
    EXPECT_EQ(values.getSKillDataForLuaStr(7, 24), "{}");
    values.setSkillData(7, 24, "level", 2);
    values.setSkillData(7, 24, "left_num", 5);
    // This isn't JSON: each name has a quote before it and none after it. The scripts read exactly
    // this form, so a tidier one would break them.
    EXPECT_EQ(values.getSKillDataForLuaStr(7, 24), "{\"left_num:5,\"level:2}");
    EXPECT_FALSE(values.hasData(7, 33));
    values.removeData(7, 24);
    EXPECT_FALSE(values.hasData(7, 24));
}

TEST_F(Skills, RiseByWhatIsDelivered)
{
    constexpr std::string_view levels = R"({"upgrade_levels": {
        "1": {"101": {"qty": 5}}, "2": {"101": {"qty": 5}},
        "3": {"101": {"qty": 5}, "coins": {"qty": 300}, "cast_skill_times": {"id": 11, "qty": 4, "rp_price": 2}}}})";
    scripts.write(launcher, "function onSkillLevelUp(skill) note('level', skill) end");
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(levels.data(), levels.size()));
    SkillLevelUpCxt skill;
    skill.parse(reader.getRootDataObject());
    skill.mSkillId = 11;
    skill.setCurrentLevel(2);
    // A reference into the skill, so materials added to it below count for the skill at once.
    AreaData& record = *skill.getDummyAreaBase()->m_areaData;
    std::string conditions;
    for (const UpgradeCond& each : record.getCurrRequiredMaterials()->getConditions())
        conditions += std::to_string(each.type) + " " + std::to_string(each.item_id) + " " + std::to_string(each.qty) +
                      " " + each.event.name + each.event.param + ", ";
    // Each condition reads as type, item, quantity and event. Coins become type 1 without an item,
    // and the casts become type 4, with the event's name and the skill's id 11 run together.
    EXPECT_EQ(conditions, "0 101 5 , 1 0 300 , 4 0 4 cast_skill_times11, ");
    record.obtained_materials->setObject(engine::String::create("3"), "101");
    // The two levels already gained took 5 each, and 3 are in for the next one: 5 + 5 + 3 = 13.
    EXPECT_EQ(skill.itemConsumedInLevelUp(101), 13);

    SkillUpdateController controller;
    EXPECT_FALSE(controller.buyItemForLevelup(101, 2)) << "of no skill";
    // The controller works on the skill it was last shown, so buying is refused before this call.
    controller.showLevelUp(&skill);
    EXPECT_TRUE(controller.buyItemForLevelup(101, 2));
    // The 2 bought pieces complete the 5 of item 101, but coins and casts are still open, so the
    // level stays.
    EXPECT_EQ(skill.getCurrentLevel(), 2);
    // This gains the level in spite of the open conditions, and the script hears of it once.
    EXPECT_TRUE(controller.levelupBySpendRC(9));
    EXPECT_EQ(scripts.takeNotes(), "level 11;");
    EXPECT_FALSE(controller.levelupBySpendRC(9)) << "the panel is for one level";
    EXPECT_EQ(skill.getCurrentLevel(), 3);
    GameScene::sharedInstance()->closeIncompleteUI("IncompleteLevelUpUI");
}
