#pragma once

/// Copies the packaged resources into the cache.
class GameLoadStepCopyBuiltInResources
{
protected:
    /// Where the names of shipped packages begin. The first that fits counts.
    static constexpr const char* prefixes[] = {"assets/buildings/",
                                               "assets/decorations/",
                                               "assets/furniture/",
                                               "assets/trees/",
                                               "assets/animals/",
                                               "assets/",
                                               "icon/",
                                               "lua_scripts/"};
};
