/*
 * Turns a reward's key and count into a kind, an item id and an amount, and opens the structure to
 * scripts.
 */
#include "Game/UI/Animation/CollectRewardData.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"

#include <cstdlib>

void CollectRewardData::parse(const char* key, int count)
{
    const std::string name = key ? key : "";
    amount = count;
    // Gives 0 for a word such as "coins", and the id for a key such as "1203".
    itemId = std::atoi(name.c_str());
    const RewardKind* const reward = findRewardKind(name);
    // Known words have their own kind. One that stands for an item goes on to the store, which
    // tells products and fishing goods from other items.
    if (reward && reward->type != IconType_Item)
    {
        kind = reward->collectKind;
        return;
    }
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
