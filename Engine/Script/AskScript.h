#pragma once

#include "Engine/Script/LuaStack.h"

#include <initializer_list>

namespace engine
{
class ScriptHandler;

/// Calls a script function. Its answer counts when it is true or false; for all else stands the given one.
bool askScript(const ScriptHandler& function, std::initializer_list<LuaValue> arguments, bool otherwise = false);
}
