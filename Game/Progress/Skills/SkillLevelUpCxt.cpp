#include "Game/Progress/Skills/SkillLevelUpCxt.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Progress/Skills/SkillLevelUpConfig.h"

#include <algorithm>
#include <cstdlib>

using engine::Dictionary;
using engine::String;

namespace
{
constexpr const char* events[] = {"cast_skill_times", "upgrade_skill_times", "drop_rareseed_times", "harvest_product"};

std::string findText(const Dictionary& values, const char* key)
{
    const auto* const text = dynamic_cast<const String*>(values.objectForKey(key));
    return text ? text->text() : "";
}

}

SkillLevelUpCxt::SkillLevelUpCxt()
{
    m_config = engine::Ref<CLevelupConfig>::adopt(new SkillLevelUpConfig);
}

void SkillLevelUpCxt::parse(Zentik::IDataObject* data)
{
    clear();
    if (data && data->isDictionary())
        m_config->parse(data->getObject("upgrade_levels"));
}

void SkillLevelUpCxt::parseLevelupData(Zentik::IDataObject* data)
{
    for (const auto [key, value] : Zentik::DataMembers(data))
        m_levelupData->setObject(String::create(std::to_string(value->tryGetInt32())), std::string(key));
}

int SkillLevelUpCxt::itemConsumedInLevelUp(int itemId)
{
    int sum = 0;
    for (int level = getInitLevel(); level <= getCurrentLevel(); ++level)
        if (const Dictionary* const row = getLevelupConfigByLevel(level))
            for (const auto& [key, value] : *row)
                if (const auto* const details = dynamic_cast<const Dictionary*>(value.get());
                    details && std::atoi(key.c_str()) == itemId)
                    sum += numberOf(details->objectForKey("qty"));
    const Dictionary* const obtained = m_dummyAreaBase ? getObtainedMaterial() : getLevelupData();
    return sum + numberOf(obtained->objectForKey(std::to_string(itemId)));
}

UpgradeCond SkillLevelUpCxt::makeCondition(const std::string& key, const engine::Object* value) const
{
    UpgradeCond condition;
    const auto* const details = dynamic_cast<const Dictionary*>(value);
    if (details)
        condition.qty = numberOf(details->objectForKey("qty"));
    const bool isEvent = std::find(std::begin(events), std::end(events), key) != std::end(events);
    if (isEvent && details)
    {
        condition.type = kRequireEvent;
        condition.event = {key, findText(*details, "id")};
        condition.rp_price = numberOf(details->objectForKey("rp_price"));
        return condition;
    }
    if (key == "coins")
    {
        condition.type = kRequireConsumeCoins;
        return condition;
    }
    condition.item_id = std::atoi(key.c_str());
    condition.type = condition.item_id != 0 ? kRequireConsumeItem : kRequireCollectProduct;
    return condition;
}

// Scripts have their tables as texts too.

using Reading = void (SkillLevelUpCxt::*)(Zentik::IDataObject*);

template <Reading read> static void readText(SkillLevelUpCxt& context, const std::string& json)
{
    Zentik::CJSONReader reader;
    if (reader.parse(json.data(), json.size()))
        (context.*read)(reader.getRootDataObject());
}

static const auto binding = engine::ScriptClass<SkillLevelUpCxt, CLevelupContext>("Game", "SkillLevelUpCxt")
                                .constructor<>()
                                .method("parse", &SkillLevelUpCxt::parse)
                                .method("parse", &readText<&SkillLevelUpCxt::parse>)
                                .method("parseLevelupData", &SkillLevelUpCxt::parseLevelupData)
                                .method("parseLevelupData", &readText<&SkillLevelUpCxt::parseLevelupData>)
                                .method("getObtainedMaterial", &SkillLevelUpCxt::getObtainedMaterial)
                                .method("itemConsumedInLevelUp", &SkillLevelUpCxt::itemConsumedInLevelUp)
                                .field("mSkillId", &SkillLevelUpCxt::mSkillId);
