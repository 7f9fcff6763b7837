/*
 * Passes calls on to Lua functions of one fixed script, so that callers name just the function;
 * run gives nothing back, while ask and askNumber return the answer.
 */
#include "Game/Goods/TreeNursery/TreeWarehouseScript.h"

namespace
{
constexpr const char* script = "tree_warehouse/controller.lua";
}

void treeWarehouseScript::run(const char* function, const CLuaHelper::Values& parameters)
{
    CLuaHelper::executeGlobalFunction(script, function, parameters);
}

bool treeWarehouseScript::ask(const char* function, const CLuaHelper::Values& parameters, bool fallback)
{
    return CLuaHelper::askBool(script, function, parameters, fallback);
}

int treeWarehouseScript::askNumber(const char* function)
{
    return CLuaHelper::askInt(script, function);
}
