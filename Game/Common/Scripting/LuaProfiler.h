#pragma once

/// The profiling calls of the scripts, which record nothing.
class LuaProfiler
{
public:
    /// Null.
    static LuaProfiler* start(const char* /*name*/) { return nullptr; }
    static void stop(LuaProfiler* profiler) { delete profiler; }
};
