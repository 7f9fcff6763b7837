#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Framework/Scripting/CLuaService.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CLuaService::CLuaService()
{
    NOT_BUILT_YET;
}

CLuaService::~CLuaService()
{
    NOT_BUILT_YET;
}

bool CLuaService::executeScript(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaService::requireScript(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaService::clear()
{
    NOT_BUILT_YET;
}

void CLuaService::reset()
{
    NOT_BUILT_YET;
}

void CLuaService::init()
{
    NOT_BUILT_YET;
}

bool CLuaService::setBuiltInRootPath(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaService::copyBuiltInScriptsToCache()
{
    NOT_BUILT_YET;
}

int CLuaService::registerScriptHandler(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

void CLuaService::unregisterScriptHandler(int, int)
{
    NOT_BUILT_YET;
}

void CLuaService::unregisterAllHandler()
{
    NOT_BUILT_YET;
}

int CLuaService::getIntValueFromLuaTable(const char*, const char*, int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuaService::getBoolValueFromLuaTable(const char*, const char*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaService::getStringValueFromLuaTable(const char*, const char*, std::string&)
{
    NOT_BUILT_YET;
}

void CLuaService::setIntValueToLuaTable(const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void CLuaService::setBoolValueToLuaTable(const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void CLuaService::setStringValueToLuaTable(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CLuaService::callLuaFunction(const char*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaService::callLuaFunctionWithString(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaService::callLuaFunctionWithInt(const char*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaService::callLuaFunctionWithObject(const char*, const char*, engine::Object*)
{
    NOT_BUILT_YET;
    return false;
}

}
