/*
 * Binds the profiling calls for scripts; start yields null, so stop has nothing to delete.
 */
#include "Game/Common/Scripting/LuaProfiler.h"

#include "Engine/Script/ScriptClass.h"

static const auto binding = engine::ScriptClass<LuaProfiler>("Game", "LuaProfiler")
                                .function("start", &LuaProfiler::start)
                                .function("stop", &LuaProfiler::stop);
