#include "Game/Common/Audio/CQMAudioService.h"

#include "Engine/Platform/NotBuiltYet.h"

CQMAudioService* CQMAudioService::create()
{
    auto* const service = new CQMAudioService;
    service->loadConfig();
    return service;
}

void CQMAudioService::loadConfig()
{
    CAudioService::loadConfig();
    NOT_BUILT_YET;
}

void CQMAudioService::saveConfig()
{
    CAudioService::saveConfig();
    NOT_BUILT_YET;
}
