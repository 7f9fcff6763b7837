#include "Game/Common/Util/FamilyUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void FamilyUtil::addLang(const char* name, const char* code)
{
    if (name && code)
        (*m_sLangMap)[code] = name;
}

std::string FamilyUtil::getLang(const char* code)
{
    const auto found = m_sLangMap->find(code ? code : "");
    return found == m_sLangMap->end() ? "" : found->second;
}

void FamilyUtil::getLanguageList(engine::Array*)
{
    NOT_BUILT_YET;
}

engine::String* FamilyUtil::getUid()
{
    NOT_BUILT_YET;
    return nullptr;
}
