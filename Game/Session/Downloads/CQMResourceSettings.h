#pragma once

namespace Zentik
{
class CResourceDownloadCollection;
}

/// The lists of downloadable script and settings packages.
class CQMResourceSettings
{
public:
    static void addLuaSettings(Zentik::CResourceDownloadCollection* downloads);
    static void addJsonSettings(Zentik::CResourceDownloadCollection* downloads);
    static bool isJsonSetting(const char* path);
};
