#include "Game/Common/Scripting/CLuaHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CLuaHelper::executeGlobalFunction(const std::string&, const CLuaHelper::Values&, CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, const std::string&, const CLuaHelper::Values&,
                                       CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, const std::string&, const CLuaHelper::Values&)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, const std::string&, CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, const CLuaHelper::Values&)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::executeGlobalFunction(const std::string&, const std::string&, const std::string&, void*)
{
    NOT_BUILT_YET;
    return false;
}

int CLuaHelper::dispatch(const std::string&, const std::string&, const std::string&, const CLuaHelper::Values&,
                         CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuaHelper::addParams(CLuaHelper::Values&, const char*, ...)
{
    NOT_BUILT_YET;
    return false;
}

int CLuaHelper::getIntValue(const engine::LuaValue&, int)
{
    NOT_BUILT_YET;
    return 0;
}

float CLuaHelper::getFloatValue(const engine::LuaValue&, float)
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuaHelper::getBoolValue(const engine::LuaValue&, bool)
{
    NOT_BUILT_YET;
    return false;
}

std::string CLuaHelper::getStringValue(const engine::LuaValue&, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CLuaHelper::pushParamsToLuaStack(lua_State*, const CLuaHelper::Values&)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaHelper::popResultsFromLuaStack(lua_State*, CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return false;
}
