/*
 * Keeps a table of language names by code, lists the languages that the game speaks, and gives the
 * player's id as a text, all bound for scripts under the name FamilyUtil. getLang() finds only
 * what addLang() put in before, while getLanguageList() asks the localization manager and doesn't
 * use the table.
 */
#include "Game/Common/Util/FamilyUtil.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"

void FamilyUtil::addLang(const char* name, const char* code)
{
    // A second name for the same code replaces the first.
    if (name && code)
        (*m_sLangMap)[code] = name;
}

std::string FamilyUtil::getLang(const char* code)
{
    // A null code is looked up as an empty text, since no std::string can be made from null.
    const auto found = m_sLangMap->find(code ? code : "");
    return found == m_sLangMap->end() ? "" : found->second;
}

void FamilyUtil::getLanguageList(engine::Array* names)
{
    if (!names)
        return;
    for (const std::string& language : getApp()->getLocalizationManager()->getSupportLanguageList())
        names->addObject(engine::String::create(language));
}

engine::String* FamilyUtil::getUid()
{
    return engine::String::create(std::to_string(GlobalData::instance()->getPlayerData()->getIntUserId()));
}

static const auto binding = engine::ScriptClass<FamilyUtil>("Game", "FamilyUtil")
                                .function("getLanguageList", &FamilyUtil::getLanguageList)
                                .function("getUid", &FamilyUtil::getUid)
                                .function("addLang", &FamilyUtil::addLang)
                                .function("getLang", &FamilyUtil::getLang);
