/*
 * Checks which reward a store item turns into, looked up by its kind and its percent.
 */
#include "Game/Common/RewardKind.h"

#include "Game/Common/StoreData.h"

#include <gtest/gtest.h>

TEST(RewardKind, AnItemTurnsIntoWhatItsKindAndStrengthSay)
{
    // One kind can lead to different rewards: a saw with 1 gives IconType_NorSaw, with 2
    // IconType_SupSaw. fertilizer with 0.5 fits no entry, and IconType_None in this table stands
    // for a null result.
    const struct
    {
        const char* kind;
        float percent;
        IconType type;
    } cases[] = {{"saw", 1, IconType_NorSaw},
                 {"saw", 2, IconType_SupSaw},
                 {"kettle", 0.25f, IconType_NorKettle},
                 {"gift_fertilizer", 1, IconType_SupFertilizer},
                 {"fertilizer", 0.5f, IconType_None},
                 {"operations", 0, IconType_OP},
                 {"gasoline", 0, IconType_Gas},
                 {"rain", 0, IconType_None}};
    for (const auto& [kind, percent, type] : cases)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setStringValue("kind", kind);
        item->setFloatValue("percent", percent);
        const RewardKind* const reward = findRewardKind(*item);
        EXPECT_EQ(reward ? reward->type : IconType_None, type) << kind << " " << percent;
    }
}
