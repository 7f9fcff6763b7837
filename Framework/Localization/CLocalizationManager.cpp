#include "Framework/Localization/CLocalizationManager.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
bool CLocalizationManager::setCurrentLanguage(const char* code)
{
    NOT_BUILT_YET;
    if (!code || !*code)
        return false;
    m_currentLanguage = code;
    return true;
}

const char* CLocalizationManager::getString(const char* key, const char* fallback) const
{
    NOT_BUILT_YET;
    return key ? key : fallback;
}
}
