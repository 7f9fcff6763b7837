#pragma once

struct lua_State;

/// Opens the game's classes to the scripts.
int tolua_Game_open(lua_State* state);
