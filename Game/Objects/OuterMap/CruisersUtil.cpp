/*
 * Forwards cruiser questions and commands to global functions of one script. Questions go through
 * ask, which requests a single result and turns no result into an empty value, and the callers
 * convert that value to a number or a boolean. Setting the level also updates the copy cached in
 * the level-up context.
 */
#include "Game/Objects/OuterMap/CruisersUtil.h"

#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/OuterMap/CruiserLevelupContext.h"
#include "Game/Objects/OuterMap/CruiserLevelupController.h"

namespace
{
constexpr const char* script = "cruises/cruisersUtil.lua";

/// An empty value when the script has no answer.
engine::LuaValue ask(const char* function, const CLuaHelper::Values& parameters = {})
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(script, function, parameters, results, 1);
    return results.empty() ? engine::LuaValue() : results.front();
}
}

int CruisersUtil::getMyCruiserLevel()
{
    const engine::LuaValue level = ask("getMyCruiserLevel");
    // The one answer is read as a boolean as well and passed along as the second argument, so the
    // script is called only once.
    return CLuaHelper::getIntValue(level, CLuaHelper::getBoolValue(level));
}

void CruisersUtil::setMyCruiserLevel(int level)
{
    // The context asks for the level once and then keeps it. If only the script were told,
    // getLevel would go on returning the old number.
    CruiserLevelupController::sharedInstance()->getLevelupContext()->setLevel(level);
    CLuaHelper::executeGlobalFunction(script, "setMyCruiserLevel", {level});
}

int CruisersUtil::getFinishedOrderCount()
{
    return CLuaHelper::getIntValue(ask("getFinishedOrderCount"));
}

void CruisersUtil::getNewCruiserComponent(int slot, int itemId)
{
    CLuaHelper::executeGlobalFunction(script, "getNewCruiserComponents", {slot, itemId});
}

bool CruisersUtil::isCruiserComponentUnlocked(int slot, int itemId)
{
    return CLuaHelper::getBoolValue(ask("isCruiserComponentsUnlocked", {slot, itemId}));
}

void CruisersUtil::syncSelfCruisers(const char* jsonText)
{
    CLuaHelper::executeGlobalFunction(script, "cruisers_sync", {jsonText});
}

void CruisersUtil::showCruisesUnlockGuideIfNeed()
{
    CLuaHelper::executeGlobalFunction(script, "showCruisesUnlockGuideIfNeed");
}

void CruisersUtil::showCruiserLayerWithName(const char* createFunction, const char* name)
{
    // Both names are needed, and a null in either means no call. The script takes them in the
    // opposite order, the layer's name first.
    if (createFunction && name)
        CLuaHelper::executeGlobalFunction(script, "showCruiserLayerWithName", {name, createFunction});
}

bool CruisersUtil::isCruiserUnlocked()
{
    return CLuaHelper::getBoolValue(ask("isCruiserUnlocked"));
}
