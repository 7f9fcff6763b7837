/*
 * Adds the listed script and settings packages to a download collection. Both kinds come from one
 * remote folder but go to separate local ones, and isJsonSetting recognises a JSON package by its
 * remote path.
 */
#include "Game/Session/Downloads/CQMResourceSettings.h"

#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/Downloads/SettingsPackages.h"
#include "Library/Files/IFileManager.h"

#include <algorithm>
#include <iterator>
#include <string>

namespace
{
// Ends in a slash, as the local folders do, because names are appended directly. isJsonSetting
// searches with the same text, so both follow a change made here.
constexpr const char* remoteFolder = "lua_scripts/lua_conf/";

template <size_t N>
void addPackages(Zentik::CResourceDownloadCollection* downloads, const char* const (&names)[N], const char* localFolder)
{
    for (const std::string name : names)
        downloads->addResource(getApp()->getResourceManager()->getRemoteResource((remoteFolder + name + ".zip").c_str(),
                                                                                 (localFolder + name).c_str(),
                                                                                 Zentik::ResourceTypeZip, false),
                               false);
}
}

void CQMResourceSettings::addLuaSettings(Zentik::CResourceDownloadCollection* downloads)
{
    addPackages(downloads, luaSettings, "scripts/lua_conf/");
}

void CQMResourceSettings::addJsonSettings(Zentik::CResourceDownloadCollection* downloads)
{
    addPackages(downloads, jsonSettings, "settings_conf/");
    const std::string folder = getApp()->getResourceManager()->getCacheRootPath() + "/settings_conf";
    getApp()->getFileManager()->createDirectoryAtPath(folder.c_str());
}

bool CQMResourceSettings::isJsonSetting(const char* path)
{
    // A null path becomes an empty text, which matches nothing.
    const std::string text = path ? path : "";
    // The name is found anywhere in the path, so a server address before it or .zip after it does
    // not matter.
    return std::any_of(std::begin(jsonSettings), std::end(jsonSettings),
                       [&](const char* name) { return text.find(remoteFolder + std::string(name)) != text.npos; });
}
