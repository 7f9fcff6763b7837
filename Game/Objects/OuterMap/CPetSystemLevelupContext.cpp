#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <algorithm>

using engine::Dictionary;
using engine::String;

namespace
{
bool isFarmLevel(const std::string& key)
{
    return key == "level" || key == "farm_level";
}
}

CPetSystemLevelupContext::CPetSystemLevelupContext()
{
    m_config = engine::Ref<CLevelupConfig>::adopt(new CPetLevelupConfig);
}

/// The scripts tell what was delivered one by one.
void CPetSystemLevelupContext::parseLevelupData(const char*, int) {}

void CPetSystemLevelupContext::parseLevelupConfig(const char* text, int length)
{
    Zentik::CJSONReader reader;
    if (text && reader.parse(text, static_cast<size_t>(std::max(0, length))))
        parseLevelupConfig(reader.getRootDataObject());
}

void CPetSystemLevelupContext::addLevelupData(const char* key, int value)
{
    m_levelupData->setObject(String::create(std::to_string(value)), key);
}

std::string CPetSystemLevelupContext::getLevelupRewardDesc() const
{
    return "";
}

void CPetSystemLevelupContext::updateObtainedInfo()
{
    const engine::Ref<Dictionary> next = getLevelupConfigByLevel(getCurrentLevel() + 1);
    if (!next)
        return;
    const std::string level = std::to_string(GlobalData::instance()->getPlayerData()->getLevel());
    for (const auto& [key, value] : *next)
        if (isFarmLevel(key))
            getObtainedMaterial()->setObject(String::create(level), key);
}

UpgradeCond CPetSystemLevelupContext::makeCondition(const std::string& key, const engine::Object* value) const
{
    UpgradeCond condition;
    const bool isCoins = key == "coins";
    if (!isFarmLevel(key) && !isCoins)
        condition.item_id = String(key).toInt();
    const auto* const entry = dynamic_cast<const Dictionary*>(value);
    if (!entry)
        return condition;
    condition.qty = numberOf(entry->objectForKey("qty"));
    condition.rp_price = numberOf(entry->objectForKey("rp_price"));
    if (condition.item_id)
        condition.type = kRequireConsumeItem;
    else
    {
        condition.type = isCoins ? kRequireConsumeCoins : kRequireEvent;
        condition.event.name = isCoins ? "coins" : "farm_level";
    }
    return condition;
}

static const auto binding =
    engine::ScriptClass<CPetSystemLevelupContext, CLevelupContext>("Game", "CPetSystemLevelupContext")
        .method("addLevelupData", &CPetSystemLevelupContext::addLevelupData)
        .method("getLevelupRewardDesc", &CPetSystemLevelupContext::getLevelupRewardDesc)
        .method("updateObtainedInfo", &CPetSystemLevelupContext::updateObtainedInfo);
