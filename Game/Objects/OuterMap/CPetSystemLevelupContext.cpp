/*
 * Adapts the common level-up context to the pet scripts, which report deliveries themselves. The
 * text form of parseLevelupData therefore ignores its input, and the reward description stays
 * empty.
 */
#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/UpgradeMaterials.h"

CPetSystemLevelupContext::CPetSystemLevelupContext()
{
    m_config->setConfigInt(false);
}

/// The scripts tell what was delivered one by one.
void CPetSystemLevelupContext::parseLevelupData(const char*, int) {}

std::string CPetSystemLevelupContext::getLevelupRewardDesc() const
{
    return "";
}

UpgradeCond CPetSystemLevelupContext::makeCondition(const std::string& key, engine::Object* value) const
{
    // Only the key "level" is renamed, so it is read as "farm_level", a condition on the farm.
    // Every other key goes through unchanged with its value.
    return readUpgradeCond(key == "level" ? "farm_level" : key, value);
}

static const auto binding =
    engine::ScriptClass<CPetSystemLevelupContext, CLevelupContext>("Game", "CPetSystemLevelupContext")
        .method("addLevelupData", &CPetSystemLevelupContext::addLevelupData)
        .method("getLevelupRewardDesc", &CPetSystemLevelupContext::getLevelupRewardDesc)
        .method("updateObtainedInfo", &CPetSystemLevelupContext::updateObtainedInfo);
