#include "Framework/Scripting/CLuaService.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
bool CLuaService::requireScript(const char*)
{
    NOT_BUILT_YET;
    return false;
}
}
