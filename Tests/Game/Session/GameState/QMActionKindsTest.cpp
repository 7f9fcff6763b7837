/*
 * Checks which values of an object's record go into the data of an action, and which farm the
 * action is for. Actions are made directly by createAction, with no queue or server involved, and
 * their data is compared as JSON text, so the order of the members counts too. The record supplies
 * ids, place and flip, and the method decides which of them are written and under what names. The
 * farm comes from the map that holds the record, or from the current scene when there is no
 * record.
 */
#include "Game/Session/GameState/QMActionKinds.h"

#include "Game/Farm/Map/MapData.h"
#include "Game/Objects/AreaData.h"
#include "Tests/Support/ActionQueue.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

namespace
{
std::string describe(AreaData* record, const char* method)
{
    const std::unique_ptr<QMAction> action(QMGameStateManager::createAction(record, "objects", method));
    rapidjson::Document document;
    action->dataToJSON(document, document);
    rapidjson::StringBuffer text;
    rapidjson::Writer<rapidjson::StringBuffer> writer(text);
    document.Accept(writer);
    return text.GetString();
}
}

TEST_F(ActionQueue, AnActionSaysWhatItsMethodNeedsOfTheObject)
{
    const auto record = engine::Ref<AreaData>::adopt(new AreaData(engine::autoreleased(new StoreData)));
    // The numbers all differ, so a mix-up shows in the text: plant_id and itemid are both filled
    // from the id, 12.
    record->setId(12);
    record->setObjectId(3);
    record->setPosX(4);
    record->setPosY(5);
    record->setFlipped(1);
    const struct
    {
        AreaData* record;
        const char* method;
        const char* parameters;
    } cases[] = {
        {record, "plow_water_soil", R"({"oid":"3","id":"12","x":"4","y":"5"})"},
        {record, "add_plant", R"({"plant_id":"12","oid":"3"})"},
        {record, "add_object", R"({"oid":"3","id":"12","x":"4","y":"5","flip":"1","is_gift":"0"})"},
        {record, "move_object", R"({"oid":"3","new_x":"4","new_y":"5","flipped":"1"})"},
        {record, "plantRareSeeds", R"({"oid":"3","itemid":"12","x":"4","y":"5","flip":"1"})"},
        {record, "collect_product", R"({"oid":"3","automatic":"0"})"},
        {record, "feed_object", R"({"oid":"3","is_multi":"0","type":""})"},
        {record, "something_else", "{}"},
        {nullptr, "add_object", "{}"},
        {nullptr, "collect_product", "{}"},
        {nullptr, "spend_rp", R"({"target_oid":"0"})"},
        {nullptr, "install_irrigation", R"({"oid":"0","water_pipe":"142","is_gift":"0"})"},
        {nullptr, "add_animal", R"({"is_gift":"0"})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(describe(test.record, test.method), test.parameters) << test.method;

    // Values set by name on the record are taken in too: collect_mode appears once it is set, and
    // is_multi replaces its default of 0.
    record->setBoolValue("collect_mode", true);
    record->setStringValue("is_multi", "1");
    EXPECT_EQ(describe(record, "collect_product"), R"({"oid":"3","automatic":"0","collect_mode":"1"})");
    EXPECT_EQ(describe(record, "feed_object"), R"({"oid":"3","is_multi":"1","type":""})");
    EXPECT_FALSE(QMGameStateManager::createAction(record, "", "add_plant"));
}

TEST_F(ActionQueue, AnObjectsActionBelongsToTheFarmThatHasItAlsoWhileItIsHidden)
{
    GlobalData* const game = GlobalData::instance();
    const bool wasFast = game->getFastSwitch();
    game->setFastSwitch(true);
    // The second farm is the scene for the whole test, so in the first round the record's farm and
    // the scene differ.
    controllers()->getSceneManager()->setCurrentScene(SceneTypeSecondFarm);
    const auto farmOf = [](AreaData* record)
    {
        const std::unique_ptr<QMAction> action(QMGameStateManager::createAction(record, "objects", "pollinate"));
        return action->getSceneType();
    };
    for (const SceneType farm : {SceneTypeDefault, SceneTypeSecondFarm})
    {
        const auto record = engine::Ref<AreaData>::adopt(new AreaData(engine::autoreleased(new StoreData)));
        // By the second round both maps hold an object 3, so the id alone can't tell the farms
        // apart.
        record->setObjectId(3); // on both
        game->getMapData(farm)->addObject(record);
        EXPECT_EQ(farmOf(record), farm);
    }
    EXPECT_EQ(farmOf(nullptr), SceneTypeSecondFarm);
    for (const SceneType farm : {SceneTypeDefault, SceneTypeSecondFarm})
        game->getMapData(farm)->clearAll();
    game->setFastSwitch(wasFast);
}
