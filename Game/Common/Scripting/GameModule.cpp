#include "Game/Common/Scripting/GameModule.h"

#include "Engine/Platform/NotBuiltYet.h"

int tolua_Game_open(lua_State*)
{
    NOT_BUILT_YET;
    return 0;
}
