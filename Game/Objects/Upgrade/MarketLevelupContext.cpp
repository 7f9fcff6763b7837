#include "Game/Objects/Upgrade/MarketLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/MarketUtil.h"
#include "Game/Offers/Vip/VipData.h"

#include <cstdlib>
#include <strings.h>

using engine::Dictionary;
using engine::Ref;
using engine::String;

namespace
{
/// What counts by itself while the player plays.
struct LiveCount
{
    const char* key;
    int (*get)(bool normal);
};

constexpr LiveCount liveCounts[] = {
    {"level", [](bool) { return player().getLevel(); }},
    {"vip_level", [](bool) { return player().getVipData() ? player().getVipData()->getVipLevel() : 0; }},
    {"pkg_get", MarketUtil::getTradePkg},
    {"sell_qty", MarketUtil::getSellQty},
    {"sell_coins", MarketUtil::getSellCoins},
};

bool isLive(const std::string& key)
{
    for (const LiveCount& live : liveCounts)
        if (strcasecmp(key.c_str(), live.key) == 0)
            return true;
    return false;
}

/// Counts as texts, by their names.
void readCounts(Zentik::IDataObject* data, Dictionary* into)
{
    for (const auto [key, value] : Zentik::DataMembers(data))
        into->setObject(String::create(std::to_string(value->tryGetInt32())), std::string(key));
}

int countItem(const Dictionary* counts, int itemId)
{
    return counts ? numberOf(counts->objectForKey(std::to_string(itemId))) : 0;
}
}

MarketLevelUpConfig::MarketLevelUpConfig()
{
    setConfigInt(false);
}

Dictionary* MarketLevelUpConfig::createOneLevelConfigDict(Zentik::IDataObject* data)
{
    Dictionary* const requirements = Dictionary::create();
    readCounts(data, requirements);
    return requirements;
}

MarketLevelupContext::MarketLevelupContext(bool normal) : m_isNormal(normal)
{
    m_config = Ref<MarketLevelUpConfig>::adopt(new MarketLevelUpConfig);
}

void MarketLevelupContext::parseLevelupData(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    m_levelupData->removeAll();
    readCounts(data, m_levelupData);
}

int MarketLevelupContext::itemConsumedInLevelUp(int itemId)
{
    int sum = countItem(m_dummyAreaBase ? getObtainedMaterial() : getLevelupData(), itemId);
    const int capacity = MarketUtil::getCurrentCapacity(m_isNormal);
    for (int level = getInitLevel(); level <= capacity; ++level)
        sum += countItem(getLevelupConfigByLevel(level), itemId);
    return sum;
}

void MarketLevelupContext::updateObtainedInfo()
{
    const Dictionary* const next = m_dummyAreaBase ? getLevelupConfigByLevel(getCurrentLevel() + 1) : nullptr;
    if (!next)
        return;
    for (const LiveCount& live : liveCounts)
        if (next->objectForKey(live.key))
            m_dummyAreaBase->m_areaData->setCurrObtainedMaterialCount(live.key, live.get(m_isNormal));
}

UpgradeCond MarketLevelupContext::makeCondition(const std::string& key, const engine::Object* value) const
{
    UpgradeCond condition;
    condition.qty = numberOf(value);
    if (isLive(key))
    {
        condition.event.name = key;
        condition.type = kRequireEvent;
        return condition;
    }
    condition.item_id = std::atoi(key.c_str());
    condition.type = key == "coins"          ? kRequireConsumeCoins
                     : condition.item_id > 0 ? kRequireConsumeItem
                                             : kRequireCollectProduct;
    return condition;
}
