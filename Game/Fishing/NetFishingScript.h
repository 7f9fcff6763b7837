#pragma once

#include "Game/Common/Scripting/CLuaHelper.h"

/// Skills and seasons of net fishing are the business of scripts.
namespace netFishing
{
inline constexpr const char* script = "gold_fish_farm/controller.lua";

/// What the function answers; empty when there is none.
CLuaHelper::Values ask(const char* function, const CLuaHelper::Values& parameters = {}, int count = 1);
/// Without its fraction; the fallback when the script is silent.
int askForNumber(const char* function, const CLuaHelper::Values& parameters = {}, int fallback = 0);
bool isTrue(const char* function, const CLuaHelper::Values& parameters = {});
}
