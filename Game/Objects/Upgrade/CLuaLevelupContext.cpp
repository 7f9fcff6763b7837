/*
 * Adapts the level and progress of CLevelupContext to objects whose requirements only a script can
 * explain. Conditions and most counts are asked of the controller, while a few values of the
 * player are counted in C++.
 */
#include "Game/Objects/Upgrade/CLuaLevelupContext.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/CLuaLevelupController.h"
#include "Game/Objects/Upgrade/UpgradeEvents.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <algorithm>
#include <iterator>

using engine::Ref;

CLuaLevelupContext::CLuaLevelupContext(CLuaLevelupController* controller) : m_controller(controller)
{
    // Has to come before the first parse. Item keys then stay text, so "30001" is stored and
    // looked up as "30001".
    m_config->setConfigInt(false);
}

void CLuaLevelupContext::parseLevelupConfig(const char* json, int length)
{
    CLevelupContext::parseLevelupConfig(json, length);

    // The record goes on showing the level that the panel was opened for.
    const Ref<AreaData> record = m_dummyAreaBase ? m_dummyAreaBase->m_areaData : nullptr;
    // Read before updateAreaBaseForLevelup() writes the context's own level into the record, and
    // put back after it. The 0 is never written, as there is no record then.
    const int level = record ? record->getUpgradeLevel() : 0;
    updateAreaBaseForLevelup();
    if (record)
        record->setUpgradeLevel(level);
}

UpgradeCond CLuaLevelupContext::makeCondition(const std::string& key, engine::Object* value) const
{
    return m_controller->createCondition(key, value);
}

void CLuaLevelupContext::updateObtainedInfo()
{
    constexpr const char* playersOwn[] = {"level", "farm_level", "resort_point"}; // scripts needn't count these
    // Held by reference, because the scripts asked in the loop may parse a new configuration.
    const Ref<engine::Dictionary> next = getLevelupConfigByLevel(getCurrentLevel() + 1);
    if (!m_dummyAreaBase || !next)
        return;
    for (const auto& [key, value] : *next)
    {
        const bool isOwn = std::find(std::begin(playersOwn), std::end(playersOwn), key) != std::end(playersOwn);
        const int noted = numberOf(m_levelupData->objectForKey(key));
        const int count =
            isOwn ? getEventProgress(readUpgradeCond(key, value), noted) : m_controller->getObtainedInfo(key.c_str());
        // With 5 noted, an answer of 3 changes nothing and 7 is taken over. The -1 that
        // getObtainedInfo() gives for no answer is below any real count, so it changes nothing
        // either.
        if (count > noted) // what was skipped stays so
            addLevelupData(key.c_str(), count);
    }
}

static const auto binding = engine::ScriptClass<CLuaLevelupContext, CLevelupContext>("Game", "CLuaLevelupContext")
                                .method("updateObtainedInfo", &CLuaLevelupContext::updateObtainedInfo);
