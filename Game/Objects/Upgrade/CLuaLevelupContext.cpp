#include "Game/Objects/Upgrade/CLuaLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/CLuaLevelupController.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <string>

using engine::Dictionary;
using engine::Ref;
using engine::String;

namespace
{
String* toText(int number)
{
    return String::create(std::to_string(number));
}
}

Dictionary* CLuaConfig::createOneLevelConfigDict(Zentik::IDataObject* data)
{
    Dictionary* const entries = Dictionary::create();
    for (const auto [key, value] : Zentik::DataMembers(data))
    {
        if (value->isDictionary())
            entries->setObject(createOneLevelConfigDict(value), key);
        else
            entries->setObject(toText(value->tryGetInt32()), key);
    }
    return entries;
}

CLuaLevelupContext::CLuaLevelupContext(CLuaLevelupController* controller) : m_controller(controller)
{
    m_config = Ref<CLevelupConfig>::adopt(new CLuaConfig);
}

void CLuaLevelupContext::parseLevelupConfig(const char* json, size_t length)
{
    Zentik::CJSONReader reader;
    if (reader.parse(json, length))
        parseLevelupConfig(reader.getRootDataObject());

    // The record goes on showing the level that the panel was opened for.
    const Ref<AreaData> record = m_dummyAreaBase ? m_dummyAreaBase->m_areaData : nullptr;
    const int level = record ? record->getUpgradeLevel() : 0;
    updateAreaBaseForLevelup();
    if (record)
        record->setUpgradeLevel(level);
}

void CLuaLevelupContext::updateAreaBaseForLevelup()
{
    if (!m_dummyAreaBase)
        return;
    // The scripts may do anything while they are asked.
    const Ref<AreaData> record = m_dummyAreaBase->m_areaData;
    const Ref<Dictionary> obtained = getObtainedMaterial();
    const Ref<Dictionary> delivered = m_levelupData;
    obtained->removeAll();
    record->setUpgradeLevel(getCurrentLevel());
    if (canLevelup())
    {
        UpgradeMaterials materials;
        if (const Ref<Dictionary> next = getLevelupConfigByLevel(getCurrentLevel() + 1))
            for (const auto& [key, value] : *next)
                materials.addUpgardMaterial(m_controller->createCondition(key, value));
        record->setCurrRequiredMaterials(&materials);
    }
    for (const auto& [key, value] : *delivered)
        obtained->setObject(value, key);
}

void CLuaLevelupContext::updateObtainedInfo()
{
    const Ref<Dictionary> next = getLevelupConfigByLevel(getCurrentLevel() + 1);
    if (!m_dummyAreaBase || !next)
        return;
    const Ref<Dictionary> obtained = getObtainedMaterial();
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    for (const auto& [key, value] : *next)
    {
        const bool isLevel = key == "level" || key == "farm_level";
        const int count = isLevel                 ? player->getLevel()
                          : key == "resort_point" ? player->getResortPoint()
                                                  : m_controller->getObtainedInfo(key.c_str());
        if (count >= 0)
            obtained->setObject(toText(count), key);
    }
}

void CLuaLevelupContext::addLevelupData(const char* key, int value)
{
    m_levelupData->setObject(toText(value), key);
}

static const auto binding = engine::ScriptClass<CLuaLevelupContext, CLevelupContext>("Game", "CLuaLevelupContext")
                                .method("updateObtainedInfo", &CLuaLevelupContext::updateObtainedInfo);
