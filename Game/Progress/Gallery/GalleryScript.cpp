/*
 * Carries questions and commands from C++ to global functions of the gallery's Lua controller
 * script. The public functions all end up in call, which has the script loaded, runs the named
 * function and passes on its first result. The typed getters turn that result into an int or a
 * bool.
 */
#include "Game/Progress/Gallery/GalleryScript.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

namespace
{
engine::LuaValue call(const char* function, const engine::LuaValue::List& parameters, int resultCount)
{
    // Requested before each call, so callers needn't load the script themselves. A refusal gives 0
    // and logs nothing here.
    if (!getApp()->getFeatureManager()->loadScript("gallery", "controller.lua"))
        return 0;
    CLuaHelper::Values results;
    // A function that succeeds but returns nothing gives 0 too; just a failed call goes on to the
    // log.
    if (CLuaHelper::executeGlobalFunction(function, parameters, results, resultCount))
        return results.empty() ? 0 : results.front();
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::LuaService,
                                                 " Failed to lua_pcall %s function", function);
    return 0;
}
}

engine::LuaValue askGallery(const char* function, const engine::LuaValue::List& parameters)
{
    return call(function, parameters, 1);
}

void tellGallery(const char* function, const engine::LuaValue::List& parameters)
{
    // Asks Lua for zero results, so whatever the function returns is dropped.
    call(function, parameters, 0);
}

int getCurrentProcessItemID()
{
    return CLuaHelper::getIntValue(askGallery("getCurrentProcessItemID"));
}

bool isGalleryRewarding()
{
    return CLuaHelper::getBoolValue(askGallery("getIsGalleryRewarding"));
}

int getGalleryItemData(int itemId, const char* key)
{
    return CLuaHelper::getIntValue(askGallery("getGalleryItemData", {itemId, key}));
}

int getSelfGalleryLevel()
{
    return CLuaHelper::getIntValue(askGallery("getSelfGalleryLevel"));
}

int getNeighborGalleryLevel()
{
    return CLuaHelper::getIntValue(askGallery("getNeighborGalleryLevel"));
}
