/*
 * Fills one skill's level-up context from its table of levels and from level-up data, and makes
 * both available to scripts. Scripts may hand over a data object or JSON text; the text forms are
 * small wrappers that end in the same parsing.
 */
#include "Game/Progress/Skills/SkillLevelUpCxt.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"

SkillLevelUpCxt::SkillLevelUpCxt()
{
    m_config->setConfigInt(false);
}

void SkillLevelUpCxt::parse(Zentik::IDataObject* data)
{
    // Clearing comes before the check, so null or data that is no dictionary leaves a cleared
    // context instead of the former table.
    clear();
    if (data && data->isDictionary())
        parseLevelupConfig(data->getObject("upgrade_levels"));
}

// Scripts have their tables as texts too.

static void parseText(SkillLevelUpCxt& skill, const std::string& json)
{
    Zentik::CJSONReader reader;
    if (reader.parse(json.data(), json.size()))
        skill.parse(reader.getRootDataObject());
}

static void parseProgress(SkillLevelUpCxt& skill, const std::string& json)
{
    skill.parseLevelupData(json.data(), static_cast<int>(json.size()));
}

static const auto binding =
    engine::ScriptClass<SkillLevelUpCxt, CLevelupContext>("Game", "SkillLevelUpCxt")
        .constructor<>()
        .method("parse", &SkillLevelUpCxt::parse)
        .method("parse", &parseText)
        .method("parseLevelupData", engine::overload<Zentik::IDataObject*>(&SkillLevelUpCxt::parseLevelupData))
        .method("parseLevelupData", &parseProgress)
        .method("getObtainedMaterial", &SkillLevelUpCxt::getObtainedMaterial)
        .method("itemConsumedInLevelUp", &SkillLevelUpCxt::itemConsumedInLevelUp)
        .field("mSkillId", &SkillLevelUpCxt::mSkillId);
