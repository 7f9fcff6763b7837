/*
 * Links a production house to the scripts' controller, which keeps the record of each building
 * under its number. getProducingData copies that record into the fields, and the other methods
 * tell the scripts of a change. Fields that mirror the record change only after the call has
 * worked. Each call must leave the Lua stack as high as it found it.
 */
#include "Engine/Script/LuaEngine.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Session/Application/GameApplication.h"

#include <cmath>

#include <lua.hpp>

namespace
{
constexpr const char* script = "production_house/controller.lua";

/// Calls a method of the scripts' controller. The results stay on the stack.
template <class... Push> bool callController(const char* method, int results, const Push&... arguments)
{
    if (!getApp()->getLuaService()->requireScript(script))
        return false;
    engine::LuaStack& stack = engine::luaStack();
    lua_State* const state = stack.getState();
    lua_getglobal(state, "ProductionHouseController");
    if (!lua_istable(state, -1))
    {
        // Takes the wrong value off again, so that a failure leaves nothing on the stack.
        lua_pop(state, 1);
        return false;
    }
    lua_getfield(state, -1, method);
    // Puts the function below the table. The table thus becomes the first argument, self, as in a
    // Lua call with a colon, and is the 1 added to the count below.
    lua_insert(state, -2);
    (arguments(stack), ...);
    return stack.call(1 + static_cast<int>(sizeof...(arguments)), results);
}

/// An argument: the building's number as text.
auto numberOf(ProductionHouse* house)
{
    return [id = std::to_string(house->getObjectId())](engine::LuaStack& stack) { stack.pushString(id); };
}

std::string readText(lua_State* state, const char* key)
{
    lua_getfield(state, -1, key);
    // Copied before the pop, after which Lua may free the text. Numbers pass lua_isstring too and
    // come as text; other types give an empty one.
    const std::string text = lua_isstring(state, -1) ? lua_tostring(state, -1) : "";
    lua_pop(state, 1);
    return text;
}

double readNumber(lua_State* state, const char* key)
{
    lua_getfield(state, -1, key);
    // Fractions are cut off, 12.9 to 12. A missing value reads as 0.
    const double number = std::trunc(lua_tonumber(state, -1));
    lua_pop(state, 1);
    return number;
}
}

void ProductionHouse::getProducingData()
{
    if (!callController("getProducingData", 1, numberOf(this)))
        return;
    lua_State* const state = engine::luaStack().getState();
    // Without a table the fields keep what they had.
    if (lua_istable(state, -1))
    {
        m_productId = readText(state, "productId");
        m_productType = readText(state, "productType");
        m_productQty = static_cast<int>(readNumber(state, "productQty"));
        m_startTime = readNumber(state, "startTime");
        m_endTime = readNumber(state, "endTime");
        m_opCost = static_cast<int>(readNumber(state, "op"));
        lua_getfield(state, -1, "quickFinished");
        m_quickFinished = lua_toboolean(state, -1);
        lua_pop(state, 1);
    }
    // Takes off the one result that was asked for, table or not.
    lua_pop(state, 1);
}

void ProductionHouse::removeProducingData()
{
    if (!callController("removeProducingData", 0, numberOf(this)))
        return;
    // An empty id is enough for noProducing; the type and quantity stay until the next record
    // overwrites them.
    m_productId.clear();
    m_opCost = 0;
    m_startTime = 0;
    m_endTime = 0;
}

void ProductionHouse::setQuickenStatus(bool quickened)
{
    if (callController("setQuickenStatus", 0, numberOf(this),
                       [=](engine::LuaStack& stack) { stack.pushBoolean(quickened); }))
        m_quickFinished = quickened;
}

void ProductionHouse::updateProducingData()
{
    // Lua gets a bare pointer to the building's data, which it doesn't own and can't keep alive.
    callController("updateProducingData", 0,
                   [this](engine::LuaStack& stack) { stack.pushLightUserData(m_areaData.get()); });
}

bool ProductionHouse::setSelcectProduct(int a, int b)
{
    CLuaHelper::Values results;
    return CLuaHelper::executeGlobalFunction(script, "setSelProductForProductionHouse", {a, b}, results, 1);
}
