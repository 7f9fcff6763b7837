#include "Game/Common/Scripting/LuaSyncService.h"

#include "Engine/Platform/NotBuiltYet.h"

LuaSyncService* LuaSyncService::create(const char*, int, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

LuaSyncService::LuaSyncService(const char*, bool, bool)
{
    NOT_BUILT_YET;
}

int LuaSyncService::registerScriptHandler(int)
{
    NOT_BUILT_YET;
    return 0;
}

void LuaSyncService::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void LuaSyncService::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
