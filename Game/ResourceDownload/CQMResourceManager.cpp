/*
 * Defines the resource manager's version table, image loading, cache copying and path lookup.
 * Image loaders hand back C strings, path lookups return std::string by value, and download
 * results arrive through separate callbacks.
 */
#include "Game/ResourceDownload/CQMResourceManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMResourceManager::setRVVersion(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CQMResourceManager::loadVersionTable(std::string&)
{
    NOT_BUILT_YET;
    // The string argument is not filled when this returns false.
    return false;
}

void CQMResourceManager::saveRVVersion()
{
    NOT_BUILT_YET;
}

const char* CQMResourceManager::loadImage(const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
    // A string literal lasts for the whole program, so the caller may keep the pointer but must
    // not free it.
    return "";
}

const char* CQMResourceManager::loadImageForAvatar(const char*, const char*, int)
{
    NOT_BUILT_YET;
    return "";
}

void CQMResourceManager::onLogDownloadRequestToRUM(Zentik::CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::onImageResourceDownloaded(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::onImageResourceDownloadFailed(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// The URL is meant to come back through the reference, and there is no result to test; here the
// string keeps its former content.
void CQMResourceManager::getResourceURL(const char*, std::string&, int)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::copyBuiltInResourcesToCache()
{
    NOT_BUILT_YET;
}

void CQMResourceManager::copyLocalizablesToCache(bool)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::copyResourceVersionToCache()
{
    NOT_BUILT_YET;
}

std::string CQMResourceManager::resolveLuaScriptFilePath(const char*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

std::string CQMResourceManager::resolveRCPromotionFilePath(const char*)
{
    NOT_BUILT_YET;
    return {};
}

std::string CQMResourceManager::resolvePackagePromotionFilePath(const char*)
{
    NOT_BUILT_YET;
    return {};
}

std::string CQMResourceManager::resolveLimitedTaskFilePath(const char*, int)
{
    NOT_BUILT_YET;
    return {};
}

// The second argument's type chooses the overload: a literal 0 goes to the int version, and
// nullptr comes here.
std::string CQMResourceManager::resolveLimitedTaskFilePath(const char*, const char*)
{
    NOT_BUILT_YET;
    return {};
}
