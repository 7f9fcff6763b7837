#include "Framework/Resourcing/CPreloadResourceManager.h"

#include "Engine/Platform/NotBuiltYet.h"

CPreloadResourceManager* CPreloadResourceManager::sharedInstance()
{
    static CPreloadResourceManager manager;
    return &manager;
}

void CPreloadResourceManager::update(float)
{
    NOT_BUILT_YET;
}
