/*
 * Manages the game's downloaded content on the device. The server's version texts become three zip
 * resources, which are downloaded, read into the version table and only then recorded as current.
 * Pictures are looked up in the cache and among local files before a download starts, and its
 * outcome is passed on to player data and Lua scripts. Further methods prepare the cache at
 * startup and turn package folders and file names into paths.
 */
#include "Game/Session/Downloads/CQMResourceManager.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Platform/IApplication.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/CStringHelper.h"

#include <iterator>

using Zentik::CStringHelper;

namespace
{
constexpr const char* tableFolder = "qms_rv_version";
constexpr const char* avatar = "avatar";
constexpr const char* standInForMovingAvatars = "facebook_mugshot.jpg";

/// One of the files that make up the version table, and where its own version is kept.
struct TablePart
{
    const char* name;
    const char* versionKey;
};
// The index here is also the index in m_tableParts and in the texts of setRVVersion, so the order
// can't be changed in one place alone.
constexpr TablePart tableParts[] = {
    {"git", "qms_res_git_version"}, {"svn", "qms_res_version"}, {"conf", "qms_res_conf_version"}};
/// Entries of a later one win.
constexpr size_t readingOrder[] = {1, 0, 2};

std::string localPathOf(const TablePart& part)
{
    // For svn this gives "qms_rv_version/resource_svn", relative to the cache root.
    return std::string(tableFolder) + "/resource_" + part.name;
}

Zentik::IFileManager* files()
{
    return getApp()->getFileManager();
}

/// The bytes of a configuration file, deciphered when they are enciphered.
bool readConfiguration(const std::string& path, std::vector<char>& bytes)
{
    if (!files()->readFromFile(path.c_str(), bytes))
        return false;
    unsigned char* plain = nullptr;
    size_t size = 0;
    // Failure to decipher means that the file is plain, so the bytes stay as they were read. The
    // last byte is kept out of the input, and a zero is put back after deciphering.
    if (!Zentik::CConfiguration::decrypt(bytes.data(), bytes.size() - 1, &plain, size))
        return true;
    // Takes over the buffer that decrypt allocated and frees it on return, after the bytes have
    // been copied.
    const std::unique_ptr<unsigned char[]> owner(plain);
    bytes.assign(plain, plain + size);
    bytes.push_back(0);
    return true;
}
}

// The version table

void CQMResourceManager::setRVVersion(const char* git, const char* svn, const char* conf)
{
    files()->createDirectoryAtPath((getCacheRootPath() + "/" + tableFolder).c_str());
    const char* const texts[] = {git, svn, conf};
    for (size_t i = 0; i < std::size(tableParts); ++i)
    {
        // Cleared first, so that a part without a usable version stays null instead of keeping the
        // resource of an earlier call.
        m_tableParts[i] = nullptr;
        std::string version;
        unsigned size = 0;
        std::string md5;
        parseVersionInfo(texts[i] ? texts[i] : "", version, size, md5);
        // The text after the last underscore is left out of the archive's name:
        // "table_svn_481#2048#ab12" has the version "table_svn_481" and is fetched as
        // "table_svn.zip". Without an underscore the part is skipped.
        const size_t tag = version.rfind('_');
        if (tag == version.npos)
            continue;

        Zentik::CRemoteResource* const part =
            getRemoteResource((version.substr(0, tag) + ".zip").c_str(), localPathOf(tableParts[i]).c_str(),
                              Zentik::ResourceTypeZip, false);
        part->setRemoteVersion(version.c_str());
        // This is what saveRVVersion stored after the last successful reading, or an empty text
        // after a failed one.
        part->setLocalVersion(engine::UserDefaults::instance()->getString(tableParts[i].versionKey).c_str());
        part->setFileSize(size);
        part->setMD5(md5);
        // The same resource object may come back on a later call, and its member list must not
        // grow each time.
        part->clearZipMembers();
        part->addZipMember("resource.json");
        part->setLocalAsFullPath(true);
        m_tableParts[i] = part;
    }
}

void CQMResourceManager::addResourcesForRV(Zentik::CResourceDownloadCollection* downloads)
{
    // The order of fetching has no bearing on whose entries win; readingOrder settles that once
    // the files are there.
    for (const size_t i : {0, 2, 1})
        downloads->addResource(m_tableParts[i], false);
}

// Succeeds only when all three files can be read, and stops at the first that can't. With a
// damaged git file, svn has already been taken over, and the error reads "Failed parse resource
// git config".
bool CQMResourceManager::loadVersionTable(std::string& error)
{
    error.clear();
    for (const size_t i : readingOrder)
    {
        const TablePart& part = tableParts[i];
        const std::string path = getCacheRootPath() + "/" + localPathOf(part) + "/resource.json";
        std::vector<char> bytes;
        Zentik::CJSONReader reader;
        const bool isRead = files()->readFromFile(path.c_str(), bytes);
        // A file that parses but has no dictionary at its root is treated as damaged too.
        if (isRead && reader.parse(&bytes) && reader.getRootDataObject()->isDictionary())
        {
            readRemoteVersionInfo(reader.getRootDataObject());
            continue;
        }

        error = std::string(isRead ? "Failed parse" : "Failed read") + " resource " + part.name + " config";
        // Else they would count as current, and no retry could ever bring sound ones. Damage seldom hits one alone.
        for (Zentik::CRemoteResource* const each : m_tableParts)
            if (each)
                each->setLocalVersion(nullptr);
        // The saved versions must go as well, even for parts without a resource, because
        // setRVVersion takes the local version from them.
        for (const TablePart& each : tableParts)
            engine::UserDefaults::instance()->setString(each.versionKey, "");
        engine::UserDefaults::instance()->flush();
        return false;
    }
    // Only now do the versions count as current; recording them earlier would hide a file that
    // failed to load.
    saveRVVersion();
    return true;
}

void CQMResourceManager::saveRVVersion()
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    for (size_t i = 0; i < std::size(tableParts); ++i)
    {
        // A part that the server didn't name keeps its saved version.
        if (!m_tableParts[i])
            continue;
        m_tableParts[i]->setLocalVersion(m_tableParts[i]->getRemoteVersion());
        defaults->setString(tableParts[i].versionKey, m_tableParts[i]->getRemoteVersion());
    }
    defaults->flush();
}

// Pictures

const char* CQMResourceManager::loadImage(const char* url, const char* name, const char* type, int priority)
{
    if (CStringHelper::isNullOrEmpty(url) || CStringHelper::isNullOrEmpty(name) || CStringHelper::isNullOrEmpty(type))
        return nullptr;
    // The name carries no extension; the lookup below finds it.
    const std::string cached = getCacheRootPath() + "/" + name;
    // The name becomes part of a path, so the place is checked before anything is looked up or
    // stored there.
    if (!isPlaceForFiles(cached))
        return nullptr;
    // A downloaded picture wins over a local one of the same name.
    for (const std::string& path : {cached, QMUtils::getLocalItemResourcesPath() + "/" + name})
    {
        const char* extension = "";
        // The path is a copy that ends with this loop, so the answer has to live in an engine
        // string.
        if (imageFileExistsAtPath(path.c_str(), &extension))
            return engine::String::create(path + extension)->c_str();
    }
    startDownload(url, name, type, cached.c_str(), priority);
    return nullptr;
}

const char* CQMResourceManager::loadImageForAvatar(const char* url, const char* name, int priority)
{
    // Decoded before the test, so that "%2Egif" is recognised as well. The ending may stand
    // anywhere, as in "a.gif?size=2". A null address becomes empty, for which loadImage answers
    // null.
    const std::string address = Zentik::urlDecode(url ? url : "");
    if (address.find(".gif") != address.npos)
        return standInForMovingAvatars;
    return loadImage(address.c_str(), name, avatar, priority);
}

void CQMResourceManager::onImageResourceDownloaded(const char* path, const char* name, const char* type)
{
    // For avatars the name is the friend's platform id. The friend gets the new path before the
    // base class and the scripts hear of it, so a script that reads it in its callback finds the
    // new one.
    if (CStringHelper::isStringEqual(type, avatar))
        if (PlayerData* const friendData = GlobalData::instance()->getFbUserDataByPlatformId(name))
            friendData->setPic(path);
    CResourceManager::onImageResourceDownloaded(path, name, type);
    if (getApp()->getLuaService()->getEnabled())
        getApp()->getLuaService()->executeImageReadyCallBack(name, type, path);
}

void CQMResourceManager::onImageResourceDownloadFailed(const char* path, const char* name, const char* type)
{
    CResourceManager::onImageResourceDownloadFailed(path, name, type);
    if (getApp()->getLuaService()->getEnabled())
        getApp()->getLuaService()->executeImageLoadFaildCallBack(name, type, path);
}

void CQMResourceManager::onLogDownloadRequestToRUM(Zentik::CResourceWebRequest* request)
{
    const std::string& url = request->getServiceURL();
    // A request without an error is reported as 200, otherwise the error's own code takes the
    // place of the status.
    const int status = request->hasError() ? request->getError()->getErrorCode() : 200;
    QMSToraviService::traceHttp("static_asset", url.c_str(), std::to_string(status).c_str(),
                                static_cast<int>(request->getLatency()), 0,
                                static_cast<int>(request->getResponseSize()));
    // Every request is traced above, but only one with extra information also becomes an event.
    if (request->getExtraInfo().empty())
        return;
    engine::Dictionary* const details = engine::Dictionary::create();
    details->setObject(engine::String::create(url), "url");
    details->setObject(engine::String::create(request->getExtraInfo()), "info");
    QMSToraviService::rumLogEvent("ResourceDownload", details);
}

void CQMResourceManager::getResourceURL(const char* path, std::string& out, int serverIndex)
{
    // A negative index is caught before the cast, which would turn -1 into 255.
    const char* const server = serverIndex < 0 ? nullptr : getResourceServer(static_cast<uint8_t>(serverIndex));
    // Appends to what the caller already has in the text, and leaves it untouched when the path or
    // the server is missing.
    if (path && server)
        out.append(server).append(path);
}

// What ships with the application

void CQMResourceManager::copyBuiltInResourcesToCache()
{
    CQMUserContext* const user = getApp()->getUserContext();
    engine::UserDefaults* const defaults = user->getUserDefault();
    // The version is part of the key, so each new version of the application passes through here
    // once more.
    const std::string key = std::string("ResourcesCopiedToCache_") + getApp()->getApplication()->getVersion();
    if (defaults->getBool(key.c_str()) && !user->getNeedCopyLocalResource())
        return;
    defaults->setBool(key.c_str(), true);
    defaults->flush();
    user->setNeedCopyLocalResource(false);
}

void CQMResourceManager::copyLocalizablesToCache(bool force)
{
    // Runs once per object. A later call does nothing, even with force.
    if (std::exchange(m_hasCopiedLocalizables, true))
        return;
    std::vector<std::string> names;
    files()->contentsOfDirectoryAtPath(getBuiltInRootPath().c_str(), names);
    for (const std::string& name : names)
    {
        const std::string target = getCacheRootPath() + "/" + name;
        const bool isThere = files()->fileExistsAtPath(target.c_str());
        // Only language folders are copied. One that is already in the cache stays, unless force
        // is set.
        if (name.find(".lproj") == name.npos || (isThere && !force))
            continue;
        // The old folder is removed first, so that no file that has since been dropped survives in
        // it.
        if (isThere)
            files()->removeItemAtPath(target.c_str());
        files()->copyItemAtPath((getBuiltInRootPath() + "/" + name).c_str(), target.c_str());
    }
}

void CQMResourceManager::copyResourceVersionToCache()
{
    std::string path;
    // Local version information that exists already is newer knowledge about this device and must
    // not be replaced by the cached configuration.
    if (files()->fileExistsAtPath(getLocalVersionInfoPath(path)))
        return;
    Zentik::CConfigurationManager* const configurations = getApp()->getConfigurationManager();
    const std::string cached =
        configurations->getCacheRootPath() + "/" + configurations->get("resource_version")->getCacheFileName();
    std::vector<char> bytes;
    Zentik::CJSONReader reader;
    // Without a readable configuration nothing is recorded, and the next call can try again.
    if (!files()->fileExistsAtPath(cached.c_str()) || !readConfiguration(cached, bytes) || !reader.parse(&bytes))
        return;

    constexpr const char* alreadyCopied = "assets/localizable";
    Zentik::IDataObject* const root = reader.getRootDataObject();
    if (!root->isDictionary())
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::Resource, "Reousce version is empty.");
    else if (!root->hasKey("svn"))
        loadLocalVersionInfo(root, alreadyCopied);
    else
        for (const char* const part : {"svn", "git"})
            loadLocalVersionInfo(root->getObject(part), alreadyCopied);
}

// Files of packages

std::string CQMResourceManager::resolveLuaScriptFilePath(const char* folder, const char* file)
{
    if (!folder || !file)
        return {};
    const char* const path = resolveResourcePath(folder, file);
    // An answer equal to the bare file name counts as not found. Then "fishing" and "main.lua"
    // give the Lua search path followed by "/fishing/main.lua", without a check that the file
    // exists.
    if (path && !CStringHelper::isStringEqual(path, file))
        return path;
    return GlobalData::instance()->getLuaSearchPath() + "/" + folder + "/" + file;
}

std::string CQMResourceManager::resolveRCPromotionFilePath(const char* file)
{
    return resolveFile("rc_promotion", file);
}

std::string CQMResourceManager::resolvePackagePromotionFilePath(const char* file)
{
    return resolveFile("package_promotion", file);
}

std::string CQMResourceManager::resolveLimitedTaskFilePath(const char* file, int storyId)
{
    return resolveLimitedTaskFilePath(file, std::to_string(storyId).c_str());
}

std::string CQMResourceManager::resolveLimitedTaskFilePath(const char* file, const char* storyId)
{
    // Story 42 has the folder "task_limit_42". A null id leaves only the prefix, since a null
    // pointer can't be appended to a string.
    return resolveFile(std::string("task_limit_") + (storyId ? storyId : ""), file);
}

/// In the folder for this class of device.
std::string CQMResourceManager::resolveFile(const std::string& folder, const char* file) const
{
    const char* const path = resolveResourcePathForDevice(folder.c_str(), file);
    // Null turns into an empty text, because a std::string can't be made from a null pointer;
    // callers test for empty.
    return path ? path : "";
}
