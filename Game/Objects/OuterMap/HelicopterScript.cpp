/*
 * Calls global functions of the helicopter's Lua controller and turns their first result into a
 * number. Both getters go through callHelicopterScript(), so a failed call is logged there and
 * reaches their callers only as a 0.
 */
#include "Game/Objects/OuterMap/HelicopterScript.h"

#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

bool callHelicopterScript(const char* place, const char* function, const CLuaHelper::Values& parameters,
                          CLuaHelper::Values& results, int count)
{
    if (CLuaHelper::executeGlobalFunction("helicopter/controller.lua", function, parameters, results, count))
        return true;
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::Heliport,
                                                 "helicopter::%s: Failed to call %s function", place, function);
    return false;
}

int getPortBindingTile(int& tile)
{
    // A tile once found stays in the caller's variable. The script is asked again only while that
    // is 0, as after a failed call.
    if (tile != 0)
        return tile;
    CLuaHelper::Values results;
    if (callHelicopterScript("controller", "getPortBindingTile", {}, results, 1))
        tile = CLuaHelper::getIntValue(results.front());
    return tile;
}

int getRewardingItemId()
{
    CLuaHelper::Values results;
    return callHelicopterScript("controller", "getRewardingItemId", {}, results, 1)
               ? CLuaHelper::getIntValue(results.front())
               : 0;
}
