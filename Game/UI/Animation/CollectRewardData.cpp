#include "Game/UI/Animation/CollectRewardData.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"

#include <cstdlib>

void CollectRewardData::parse(const char* key, int count)
{
    // In the order of their numbers.
    constexpr const char* words[] = {"coins",         "rc",       "nor_fertilizer", "sup_fertilizer",
                                     "nor_kett",      "sup_kett", "green_token",    "yellow_token",
                                     "blue_token",    "op",       "power",          "gas",
                                     "nor_saw",       "sup_saw",  "experience",     "develop_points",
                                     "activity_point"};
    const std::string name = key ? key : "";
    amount = count;
    itemId = 0;
    for (size_t i = 0; i < std::size(words); ++i)
        if (name == words[i])
        {
            kind = static_cast<int>(i);
            return;
        }
    itemId = std::atoi(name.c_str());
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const std::string type = item ? item->getType() : "";
    if (!item)
        kind = COLLECT_REWARD_DATA_NOTHING;
    else
        kind = type == "products" || type == "fishing" ? COLLECT_REWARD_DATA_PRODUCT : COLLECT_REWARD_DATA_ITEM;
}

static const auto binding = engine::ScriptClass<CollectRewardData>("Game", "CollectRewardData")
                                .constructor<>()
                                .method("parse", &CollectRewardData::parse)
                                .field("kind", &CollectRewardData::kind)
                                .field("itemId", &CollectRewardData::itemId)
                                .field("amount", &CollectRewardData::amount);
