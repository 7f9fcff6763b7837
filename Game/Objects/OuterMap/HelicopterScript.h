#pragma once

#include "Game/Common/Scripting/CLuaHelper.h"

/// Calls a function of the helicopter's scripts. A failure is logged, with the place that it is for.
bool callHelicopterScript(const char* place, const char* function, const CLuaHelper::Values& parameters,
                          CLuaHelper::Values& results, int count);
/// The tile that unlocks the heliport, counted from 1. The scripts are asked while `tile` is 0.
int getPortBindingTile(int& tile);
/// The item that the helicopter brings. 0 for none.
int getRewardingItemId();
