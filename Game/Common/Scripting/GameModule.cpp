/*
 * Opens the module named Game and reports one Lua result.
 */
#include "Game/Common/Scripting/GameModule.h"

#include "Engine/Script/ScriptClass.h"

int tolua_Game_open(lua_State* state)
{
    engine::openScriptModule(state, "Game");
    return 1;
}
