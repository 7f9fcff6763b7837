/*
 * Calls global functions of one Lua controller script: run() asks for no result, while ask() and
 * askNumber() request one value and turn it into a bool or an int.
 */
#include "Game/TreeWarehouse/TreeWarehouseScript.h"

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
    CLuaHelper::Values answer;
    const bool hasAnswer = CLuaHelper::executeGlobalFunction(script, function, parameters, answer, 1);
    // The emptiness test must come before front(). A failed call and an empty answer both give the
    // fallback.
    return hasAnswer && !answer.empty() ? CLuaHelper::getBoolValue(answer.front(), fallback) : fallback;
}

int treeWarehouseScript::askNumber(const char* function)
{
    CLuaHelper::Values answer;
    const bool hasAnswer = CLuaHelper::executeGlobalFunction(script, function, answer, 1);
    // A failed call also gives 0, so callers cannot tell it from an answer of 0.
    return hasAnswer && !answer.empty() ? CLuaHelper::getIntValue(answer.front()) : 0;
}
