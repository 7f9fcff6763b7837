/*
 * Notes an object's level and construction state when it is made, compares them with the present
 * ones in show(), and displays the one message that fits best. A finished construction comes
 * before a new level, and a new level before the plain note that material was used.
 */
#include "Game/Objects/Upgrade/MaterialUseTip.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/CollectMachine.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <vector>

namespace
{
/// Empty when a value is.
std::string fill(const char* key, const std::vector<std::string>& values)
{
    engine::Array* const list = engine::Array::create();
    for (const std::string& value : values)
    {
        // One missing name drops the whole message, and show() then displays nothing.
        if (value.empty())
            return "";
        list->addObject(engine::String::create(value));
    }
    return getApp()->getLocalizationManager()->getStringWithList(key, list);
}
}

MaterialUseTip::MaterialUseTip(AreaBase* object, int materialId)
    : m_object(object), m_materialId(materialId), m_oldLevel(object->m_areaData->getUpgradeLevel()),
      m_wasUnderConstruction(object->m_areaData->isUnderConstruction())
{
}

void MaterialUseTip::show() const
{
    const std::string text = describe();
    if (!text.empty())
        CGameMapHelper::showTopTipMessage(text.c_str());
}

std::string MaterialUseTip::describe() const
{
    const AreaData& record = *m_object->m_areaData;
    const std::string name = record.getName();
    // Tested before the level, so that a change in both is told as the completion.
    if (record.isUnderConstruction() != m_wasUnderConstruction)
        return fill("giftbox_completed", {name});
    if (const int level = record.getUpgradeLevel(); level > m_oldLevel)
    {
        // These machines are shown one level lower than stored, but never below 1: a stored 3
        // reads as 2, a stored 1 stays 1.
        const bool countsFromZero = dynamic_cast<CollectMachine*>(m_object.get());
        return fill("giftbox_level_up", {std::to_string(countsFromZero ? std::max(level - 1, 1) : level), name});
    }
    const StoreData* const material = GlobalData::instance()->getStoreData(m_materialId);
    return material ? fill("giftbox_materail_used_to_machine", {material->getName(), name}) : "";
}
