#include "Game/Common/Scripting/LuaProfiler.h"

#include "Engine/Platform/NotBuiltYet.h"

LuaProfiler* LuaProfiler::start(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LuaProfiler::stop(LuaProfiler*)
{
    NOT_BUILT_YET;
}
