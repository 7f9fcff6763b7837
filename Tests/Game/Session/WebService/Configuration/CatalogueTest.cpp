/*
 * Checks how configuration replies become game data: the shop's catalogue, its later changes and
 * the table of levels. Each test parses JSON with a CJSONReader, passes the root to the class that
 * processes it and looks at the resulting objects. The catalogue and the player live in
 * GlobalData, beyond a single test, so they are cleared or reset at the end.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Progress/Levels/GetLevelData.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Configuration/CConfigDiff.h"
#include "Game/Session/WebService/Configuration/GetStoreData.h"
#include "Library/Debugging/CError.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

using engine::Array;

namespace
{
/// Texts with commas between them, lists in brackets.
std::string write(const engine::Object* object)
{
    // A text is returned as it is. Whatever else comes here is taken for an array without a check,
    // so callers may pass only texts and arrays of them.
    if (const auto* const text = dynamic_cast<const engine::String*>(object))
        return text->text();
    std::string line = "[";
    for (const engine::Object* const member : *static_cast<const Array*>(object))
        line += (line.size() > 1 ? "," : "") + write(member);
    return line + "]";
}

class Catalogue : public testing::Test
{
protected:
    ~Catalogue() override { GlobalData::instance()->getStoreDict()->removeAll(); }

    void read(const std::string& text) { ASSERT_TRUE(reader.parse(text.data(), text.size())) << text; }
    static StoreData* get(int id) { return GlobalData::instance()->getStoreData(id); }

    const GameServices services;
    Zentik::CJSONReader reader;
};
}

TEST_F(Catalogue, KnowsWhatEachItemIsMadeOf)
{
    // With 155 seconds left, 155 / 60 gives 2 whole minutes, which tells the result apart from the
    // configured duration of 3.
    const auto end = static_cast<int64_t>(QMGameStateController::getServerTime()) + 155;
    read(R"({"data": {
        "7": {"type": "buildings", "raw_material": [7, [8, 9], "10"], "product": "11", "collect_ins": {"1": "60"},
              "limit_config": {"duration": 3, "limit_end_time": )" +
         std::to_string(end) + R"(}, "machine_mastery": {"levels": [5, 9], "products": [[1], [2, 3]]}},
        "8": {"type": "fishing", "kind": "fish_rod", "fish_redius": [{"redius": 3, "power": "5"}]},
        "9": "no item"}})");
    GetStoreOri().process(reader.getRootDataObject(), nullptr);

    StoreData* const mill = get(7);
    ASSERT_TRUE(mill);
    // Each material becomes a list of its own, even where the reply has a bare number or a text: 7
    // turns into [7] and "10" into [10].
    EXPECT_EQ(write(mill->get_all_rawMaterials()), "[[7],[8,9],[10]]");
    EXPECT_EQ(write(mill->get_all_products()), "[11]");
    EXPECT_EQ(write(mill->get_collect_ins()->objectForKey("1")), "60");
    EXPECT_EQ(write(mill->getMachineMasteryLevels()), "[5,9]");
    EXPECT_EQ(write(mill->getMachineMasteryProducts()), "[[1],[2,3]]");
    ASSERT_TRUE(mill->getLimitConfig());
    EXPECT_EQ(mill->getLimitConfig()->limitDuration, 2) << "whole minutes that are left";

    // The type and kind of item 8 decide its class, so the cast fails if it was created as a plain
    // StoreData.
    auto* const rod = dynamic_cast<CFishingRod*>(get(8));
    ASSERT_TRUE(rod);
    ASSERT_EQ(rod->getFishingAreaList().size(), 1u);
    EXPECT_EQ(rod->getFishingAreaList()[0].power, 5);
    // Its entry is a text instead of an object, so it is skipped without spoiling the others.
    EXPECT_FALSE(get(9));
}

TEST_F(Catalogue, StaysWhenTheNewOneIsNone)
{
    read(R"({"data": {"7": {"price": 3}}})");
    GetStoreOri().process(reader.getRootDataObject(), nullptr);
    // A list, an object without data and one whose data is a number each have to give an error,
    // and the item read before has to stay.
    for (const char* const broken : {"[]", "{}", R"({"data": 7})"})
    {
        read(broken);
        GetStoreOri request;
        request.process(reader.getRootDataObject(), nullptr);
        EXPECT_TRUE(request.hasError()) << broken;
        EXPECT_TRUE(get(7)) << broken;
    }
}

TEST(CConfigDiff, TheLastWordAboutAnItemCounts)
{
    struct Names : IConfigDiffCallback
    {
        engine::Object* parseItem(const char*, Zentik::IDataObject* value) override
        {
            // A value that isn't a text yields no item.
            return value->isString() ? engine::String::create(value->getString()) : nullptr;
        }
    } names;
    // The items are at version 12, so the change of version 11 is passed over, as is the one
    // without a version. Within version 14, "added" beats "updated" for item 1, and "removed"
    // beats "added" for item 5. Version 13 still brings item 2 and removes 77, but its older word
    // about item 1 no longer counts.
    const std::string text = R"([
        {"version": 11, "added": {"1": "too old"}},
        {"version": "13", "added": {"1": "new", "2": "new"}, "removed": [0, -3, "77"]},
        {"added": {"3": "without a version"}},
        {"version": 14, "added": {"1": "newer", "5": "removed"}, "updated": {"1": "late", "4": "kept"}, "removed": [5]},
        "no change"])";
    Zentik::CJSONReader changes;
    ASSERT_TRUE(changes.parse(text.data(), text.size()));
    engine::Dictionary* const items = engine::Dictionary::create();
    for (const char* const id : {"5", "6", "77"})
        items->setObject(engine::String::create("old"), id);
    CConfigDiff::merge(items, 12, changes.getRootDataObject(), &names);

    std::string all;
    for (const auto& [id, value] : *items)
        all += id + "=" + write(value) + " ";
    // The items of version 14 stand before those of version 13, so this also fixes the order in
    // which the changes are merged.
    EXPECT_EQ(all, "6=old 1=newer 4=kept 2=new ");
}

TEST(GetLevelData, ThePlayerCatchesUpWithTheLevelTable)
{
    const GameServices services;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    const std::string text = R"({"data": {"data_config": {"1": {"max_exp": 100}, "2": {"max_exp": "200"}, "3": {}}}})";
    Zentik::CJSONReader levels;
    ASSERT_TRUE(levels.parse(text.data(), text.size()));
    // Reaching max_exp is enough for the next level: 99 stays at 1 and 100 gives 2. Level 3 has no
    // max_exp, so even 1000 ends there, and 200 passes two levels in one call.
    const int cases[][2] = {{99, 1}, {100, 2}, {200, 3}, {1000, 3}};
    for (const auto& [experience, level] : cases)
    {
        player->setLevel(1);
        player->setExperience(experience);
        GetLevelData().process(levels.getRootDataObject());
        EXPECT_EQ(player->getLevel(), level) << experience;
    }
    // The player is shared with other tests and must not keep the last case's level.
    player->setLevel(1);
    player->setExperience(0);
}
