#include "Framework/Resourcing/CResourceManager.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
void CResourceManager::dump()
{
    CLocalResourceManager::dump();
    CRemoteResourceManager::dump();
}

const char* CResourceManager::loadImage(const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CResourceManager::onResourceDownloaded(bool, CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void CResourceManager::onImageResourceDownloaded(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CResourceManager::onImageResourceDownloadFailed(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
}
