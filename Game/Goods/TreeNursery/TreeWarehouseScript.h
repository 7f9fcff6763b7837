#pragma once

#include "Game/Common/Scripting/CLuaHelper.h"

/// The script that runs the rooms of the tree warehouse.
namespace treeWarehouseScript
{
void run(const char* function, const CLuaHelper::Values& parameters = {});
/// The fallback stands in for no answer.
bool ask(const char* function, const CLuaHelper::Values& parameters = {}, bool fallback = false);
int askNumber(const char* function);
}
