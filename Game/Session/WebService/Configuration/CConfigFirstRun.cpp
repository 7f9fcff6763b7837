/*
 * Fills the configuration cache from the package shipped with the game, and clears that cache
 * again on request. On a first run the archive is copied to the cache folder, unpacked and parsed,
 * and its members are saved for those configurations that have no cache yet. The name of the
 * configuration server is kept in the user defaults. Clearing removes either downloaded files or
 * cache files, depending on where configurations come from, and resets the local versions with
 * them.
 */
#include "Game/Session/WebService/Configuration/CConfigFirstRun.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"

#include <algorithm>
#include <cstring>
#include <iterator>

namespace
{
constexpr const char* serverKey = "config_server";
constexpr const char* packagedFolder = "assets/config/";
constexpr const char* packageName = "config_en";
/// What the shipped package holds.
constexpr const char* packaged[] = {"store", "story", "config_in_one", "resource_version"};

Zentik::CConfigurationManager* configurations()
{
    return getApp()->getConfigurationManager();
}

Zentik::IFileManager* files()
{
    return getApp()->getFileManager();
}

void removeIfThere(const std::string& path)
{
    if (files()->fileExistsAtPath(path.c_str()))
        files()->removeItemAtPath(path.c_str());
}

void warn(const char* function, const char* what, const std::string& path)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::Config,
                                                 "CConfigFirstRun::%s: %s file: %s", function, what, path.c_str());
}

// Logs and returns false in one go, so that the steps of copyConfigToCacheFromBuiltIn can leave
// with a single statement.
bool fail(const char* what, const std::string& path)
{
    warn("copyConfigToCacheFromBuiltIn", what, path);
    return false;
}
}

bool CConfigFirstRun::checkIfNeedFirstRun()
{
    // One configuration without a cache is enough to unpack the package; those that have one are
    // passed over later, in checkToCopy.
    return std::ranges::any_of(packaged, [](const char* name) { return !configurations()->get(name)->hasCache(); });
}

bool CConfigFirstRun::copyConfigToCacheFromBuiltIn()
{
    // True also means that there was nothing to do, because the feature is off or the caches are
    // complete. False is kept for a step that failed.
    if (!GlobalData::instance()->getConfigData()->getConfigFirstRunEnabled() || !checkIfNeedFirstRun())
        return true;
    const std::string source = std::string(packagedFolder) + packageName + ".zip";
    const std::string& folder = configurations()->getCacheRootPath();
    const std::string target = folder + "/" + packageName;
    const std::string archive = target + ".zip";
    if (!files()->copyItemAtPath(source.c_str(), archive.c_str()))
        return fail("couldn't found", source);
    // The archive has to unpack to a file named like itself but without ".zip", directly in the
    // cache folder, since that is the path read next.
    if (!files()->unzip(archive, folder.c_str(), false))
        return fail("unzip failed from", archive);
    std::vector<char> bytes;
    if (!files()->readFromFile(target.c_str(), bytes))
        return fail("fail to read from", target);
    Zentik::CJSONReader reader;
    if (!reader.parse(&bytes))
        return fail("parse failed from", target);
    checkToCopy(reader.getRootDataObject());
    return true;
}

bool CConfigFirstRun::checkToCopy(Zentik::IDataObject* package)
{
    for (const char* const name : packaged)
        checkToCopy(name, package);
    const std::string path = std::string(packagedFolder) + "config_server.txt";
    std::vector<char> server;
    if (files()->readFromFile(path.c_str(), server))
        setConfigServer(server.data());
    else
        warn("checkToCopy", "fail to read from", path);
    getApp()->getResourceManager()->copyResourceVersionToCache();
    return true;
}

void CConfigFirstRun::checkToCopy(const char* configName, Zentik::IDataObject* package)
{
    // This configuration comes in two kinds. A low-end device reads the member resource_version_ld
    // but saves it under resource_version, so the rest of the game needs just one name.
    const bool hasSmallKind = !std::strcmp(configName, "resource_version");
    const bool isSmall = hasSmallKind && getApp()->getDeviceContext()->isLowEndDevice();
    Zentik::IDataObject* const member = package->getObject(isSmall ? "resource_version_ld" : configName);
    Zentik::CConfiguration* const configuration = configurations()->get(configName);
    // An existing cache wins over the package, which keeps shipped data from replacing what was
    // saved earlier.
    if (!member || !configuration || configuration->hasCache())
        return;
    const std::string version = member->getString("version", "");
    const std::string text = member->getString("string_data", "");
    // Text and version are saved together or not at all, so no cache is written here without a
    // version to go with it.
    if (!version.empty() && !text.empty())
        configuration->save(text.data(), text.size(), version.c_str());
}

void CConfigFirstRun::setConfigServer(const char* name)
{
    // An empty name leaves the stored server unchanged.
    if (!name || !*name)
        return;
    engine::UserDefaults::instance()->setString(serverKey, name);
    engine::UserDefaults::instance()->flush();
}

const char* CConfigFirstRun::getConfigServer(std::string& out)
{
    // The returned pointer refers to the caller's string, so it is valid only while that string
    // lives and stays unmodified.
    out = engine::UserDefaults::instance()->getString(serverKey);
    return out.c_str();
}

void CConfigFirstRun::clearAllConfigCache()
{
    // resource_version is absent here and from the language list, so neither function clears it.
    const char* names[] = {"store", "store_ori", "store_lang", "story", "story_ori", "story_lang", "config_in_one"};
    clearConfigCache(names, std::size(names));
}

void CConfigFirstRun::clearLangConfigCache()
{
    // Leaves out store_ori and story_ori, whose caches survive when just the language data is
    // dropped.
    const char* names[] = {"store", "store_lang", "story", "story_lang", "config_in_one"};
    clearConfigCache(names, std::size(names));
}

void clearConfigCache(const char** names, int count)
{
    const std::string downloads = getApp()->getResourceManager()->getCacheRootPath() + "/conf_data/";
    for (int i = 0; i < count; ++i)
    {
        Zentik::CConfiguration* const configuration = configurations()->get(names[i]);
        // An empty download name means that this configuration has no downloaded file, so its
        // ordinary cache file is removed even when downloads are on.
        const std::string download = IncrementUpdatable::getDownloadName(names[i], false);
        const bool isDownloaded = configurations()->getDownloadFromCDN() && !download.empty();
        // Both the file and its difference go: a download named "x" loses diff_x.json and x.json
        // in conf_data.
        if (isDownloaded)
            for (const std::string& file : {"diff_" + download, download})
                removeIfThere(downloads + file + ".json");
        else
            removeIfThere(configurations()->getCacheRootPath() + "/" + configuration->getCacheFileName());
        // Done for either kind of file. If the version stayed, addConifgVersionParams could go on
        // reporting data to the server that has just been deleted.
        configuration->clearLocalVersion();
    }
}
