/*
 * Decides whether a resource or picture can be used from disk or must be fetched, and works out
 * its paths and URLs. loadResource asks isNeedDownload, which looks for a copy with findCopy and
 * compares versions; it then returns the path or starts a download. Paths in the cache pass
 * through getFullLocalPath, which leaves its output untouched when it has no fitting place, so
 * callers start with an empty string and test for it.
 */
#include "Framework/Resourcing/CResourceManager.h"

#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Resourcing/ArrivedPackage.h"
#include "Library/Files/IFileManager.h"
#include "Library/Files/Path.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Text.h"

namespace Zentik
{
void CResourceManager::dump()
{
    CLocalResourceManager::dump();
    CRemoteResourceManager::dump();
}

void CResourceManager::onImageResourceDownloaded(const char* path, const char* name, const char* type)
{
    getEngine()->getEventCenter()->imageResourceDownloaded(path, name, type);
}

void CResourceManager::onImageResourceDownloadFailed(const char* path, const char* name, const char* type)
{
    getEngine()->getEventCenter()->imageResourceDownloadFailed(path, name, type);
}

bool CResourceManager::isPlaceForFiles(const std::string& path) const
{
    // The slash keeps a neighbour apart: with the root "/c", the path "/c2/x" isn't taken to lie
    // in the cache.
    const std::string root = getCacheRootPath() + "/";
    return !path.empty() && (!path.starts_with(root) || depthBelow(path.substr(root.size())) > 0);
}

std::string CResourceManager::getArrivalsFolder() const
{
    const std::string& root = getCacheRootPath();
    const std::string folder = (root.empty() ? engine::Files::getWritablePath() : root + "/") + ".arrivals";
    // Threads that come meanwhile wait until this has ended, so none puts a new arrival into a
    // folder that is still being worked through. It runs once per manager, for the folder of the
    // first call.
    std::call_once(m_arrivalsCleared, [&] { ArrivedPackage::finishAll(folder); });
    return folder;
}

void CResourceManager::getFullLocalPath(const CRemoteResource* resource, std::string& out) const
{
    if (!resource || !resource->getLocalPath())
        return;
    const std::string path = getCacheRootPath() + "/" + resource->getLocalPath();
    if (isPlaceForFiles(path))
        out = path;
}

void CResourceManager::getZipFullLocalPath(const CRemoteResource* resource, std::string& out) const
{
    // A string of its own, so that a refused path leaves the caller's text alone and doesn't add
    // .zip to it.
    std::string path;
    getFullLocalPath(resource, path);
    if (!path.empty())
        out = path + ".zip";
}

void CResourceManager::getFullRemoteURL(const CRemoteResource* resource, std::string& out, const char* server) const
{
    if (resource && !CStringHelper::isNullOrEmpty(server))
        resource->getFullRemoteURL(out, server);
}

void CResourceManager::getFullRemoteURL(const CRemoteResource* resource, std::string& out) const
{
    getFullRemoteURL(resource, out, getFirstServer());
}

const char* CResourceManager::getFirstServer() const
{
    // startDownload() for resources makes the same distinction when it sets the index of the next
    // server, so the two must change together.
    return getPreferServers().empty() ? getResourceServer(0) : getPreferServers().front().url.c_str();
}

bool CResourceManager::underVersionControl(const CRemoteResource* resource)
{
    return resource && resource->getRemoteVersion();
}

/// Looks among the downloaded copies and then among the packaged ones.
bool CResourceManager::findCopy(const CRemoteResource* resource, std::string& path) const
{
    // The path comes in as the place in the cache and is replaced by the packaged one if nothing
    // is there. It keeps that value even when both are missing.
    IFileManager* const files = getEngine()->getFileManager();
    bool isFolder = false;
    if (!files->existsAtPath(path.c_str(), isFolder))
    {
        path = getBuiltInResPath() + "/" + resource->getLocalPath();
        if (!files->existsAtPath(path.c_str(), isFolder))
            return false;
    }
    if (!isFolder || !getCheckContentsOfFolder())
        return true;
    std::vector<std::string> names;
    files->contentsOfDirectoryAtPath(path.c_str(), names);
    return !names.empty();
}

bool CResourceManager::isNeedDownload(const CRemoteResource* resource, std::string& path) const
{
    std::string cached;
    getFullLocalPath(resource, cached);
    // No place to store it means no download, and the caller's path stays as it was.
    if (cached.empty())
        return false;
    path = cached;
    const bool isThere = findCopy(resource, path);
    // What the server says nothing about isn't offered.
    const bool isOffered = resource->getFileSize() || !resource->getCheckMd5();
    // An empty path together with false tells loadResource() that there is neither a copy nor a
    // way to get one.
    if (!isThere && !isOffered)
        path.clear();
    // A missing copy is fetched if it is offered. A copy that is there but not offered is used as
    // it is. Only one that is both there and offered goes on to the comparison of versions.
    if (!isThere || !isOffered)
        return isOffered;
    // What was fetched by URL alone is kept once it is there, whatever the versions say.
    if (resource->getResourceType() == ResourceTypeUrl)
        return false;
    // Nothing tells whether a file without a version has changed, so it is fetched again once after each start.
    if (!resource->getLocalVersion())
        return resource->getRemoteVersion() || !resource->isFresh();
    // With local version "1" and remote "2" it is fetched; without a remote version the copy
    // stays.
    return resource->getRemoteVersion() && !isStringEqual(resource->getRemoteVersion(), resource->getLocalVersion());
}

const char* CResourceManager::loadResource(CRemoteResource* resource, const char* name, const char* type, int priority)
{
    if (!resource || CStringHelper::isNullOrEmpty(name) || CStringHelper::isNullOrEmpty(type))
        return nullptr;
    std::string path;
    // False has two meanings here: with a path there is a usable copy, without one there is
    // nothing to be had, and null is returned though no download has begun.
    if (!isNeedDownload(resource, path))
        return path.empty() ? nullptr : engine::String::create(path)->c_str();
    // The path may point to an outdated packaged copy by now, so it is set back to the place in
    // the cache before anything is saved there.
    getFullLocalPath(resource, path);
    startDownload(resource, name, type, path.c_str(), priority);
    return nullptr;
}

const char* CResourceManager::loadImage(const char* url, const char* name, const char* type, int priority)
{
    if (CStringHelper::isNullOrEmpty(url) || CStringHelper::isNullOrEmpty(name) || CStringHelper::isNullOrEmpty(type))
        return nullptr;
    const std::string path = getCacheRootPath() + "/" + name;
    const char* extension = "";
    // The name is given without an extension, and the one found on disk is appended to the result.
    if (imageFileExistsAtPath(path.c_str(), &extension))
        return engine::String::create(path + extension)->c_str();

    std::string plainUrl = url;
    const std::string secure = "https";
    const size_t scheme = plainUrl.rfind(secure);
    if (scheme != plainUrl.npos)
        plainUrl.replace(scheme, secure.size(), "http");
    startDownload(plainUrl.c_str(), name, type, path.c_str(), priority);
    return nullptr;
}
}
