/*
 * Checks that the market's two level-up contexts take their rules and progress from one JSON
 * document and lose both when the next one lacks them, and that the price for skipping an event
 * shrinks with what has been done. The first test goes through the controller, the second sets up
 * a cell by hand on a context of its own.
 */
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUICell.h"
#include "Game/Objects/Upgrade/MarketLevelupContext.h"
#include "Game/Objects/Upgrade/MarketLevelupController.h"

#include <gtest/gtest.h>

namespace
{
// The reader is gone when this returns, so the market has to keep its own copy of what it needs.
void parse(MarketLevelupController& market, const std::string& json)
{
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(json.data(), json.size()));
    market.parseLevelUp(reader.getRootDataObject());
}
}

TEST(MarketLevelup, BothSidesBeginAnewWithTheServersData)
{
    MarketLevelupController market;
    parse(market, R"({"setting": {"market_capacity": {"1": {"level": 20, "coins": 5000, "8": 10}},
                                  "market_rare_capacity": {"1": {"8": 1}, "2": {"8": 2}}},
                      "init _rare_capacity": 3, "data": {"upgrade": {"normal": {"coins": 7}, "rare": {"8": 1}}}})");
    // True selects the normal side and false the rare one.
    const MarketLevelupContext& normal = *market.getLevelupContext(true);
    const MarketLevelupContext& rare = *market.getLevelupContext(false);
    EXPECT_EQ(rare.getInitCapacity(), 3);
    EXPECT_EQ(rare.getMaxLevel(), 2);
    EXPECT_EQ(rare.getLevelupData()->count(), 1);

    AreaData& record = *market.getLevelupContext(true)->getDummyAreaBase()->m_areaData;
    // The level, the coins and item 8 make three conditions.
    EXPECT_EQ(record.getUpgradeCondCount(), 3);
    EXPECT_EQ(record.getCurrObtainedMaterialCount("coins"), 7);

    // The references taken above stay in use, so the same contexts must be emptied, not replaced.
    parse(market, "{}");
    EXPECT_EQ(normal.getMaxLevel(), 0);
    EXPECT_EQ(rare.getMaxLevel(), 0);
    EXPECT_EQ(rare.getLevelupData()->count(), 0);
}

TEST(UpgradeCell, AnEventIsSkippedForTheShareThatIsMissing)
{
    struct Cell : IncompleteLevelUpUICell
    {
        // Fills in just the two members the price depends on, without loading a layout.
        Cell(const UpgradeCond& condition, AreaBase* object)
        {
            m_condition = condition;
            m_area = object;
        }
    };
    const struct
    {
        // The price is shared out over what is missing and rounded up: 7 of 10 missing at 9 gives
        // 6.3, so 7. Doing more than required costs nothing, and neither does a requirement of 0,
        // which must not be divided by.
        int required, done, price, cost;
    } cases[] = {{10, 3, 9, 7}, {10, 0, 9, 9}, {10, 12, 9, 0}, {0, 0, 9, 0}, {10, 3, 0, 0}};
    const auto market = engine::Ref<MarketLevelupContext>::adopt(new MarketLevelupContext(true));
    for (const auto& each : cases)
    {
        UpgradeCond condition;
        condition.type = kRequireEvent;
        condition.event.name = "sell_qty";
        condition.qty = each.required;
        condition.rp_price = each.price;
        CLevelupDummyAreaBase* const object = market->getDummyAreaBase();
        // All cases share one area, so each overwrites the count of the case before.
        object->m_areaData->setCurrObtainedMaterialCount("sell_qty", each.done);
        const auto cell = engine::Ref<Cell>::adopt(new Cell(condition, object));
        EXPECT_EQ(cell->getTotalSkipRcCount(), each.cost) << each.done << " of " << each.required;
        // This depends on the price alone: 12 of 10 can still be skipped, at a cost of 0.
        EXPECT_EQ(cell->canSkipByRc(), each.price > 0);
    }
}
