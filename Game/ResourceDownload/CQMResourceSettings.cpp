/*
 * Answers false from isJsonSetting for each name, null included, and leaves the collection given
 * to either add method as it was.
 */
#include "Game/ResourceDownload/CQMResourceSettings.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMResourceSettings::addLuaSettings(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceSettings::addJsonSettings(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

bool CQMResourceSettings::isJsonSetting(const char*)
{
    NOT_BUILT_YET;
    return false;
}
