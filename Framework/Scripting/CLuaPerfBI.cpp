#include "Framework/Scripting/CLuaPerfBI.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CLuaPerfBI::CLuaPerfBI(const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

CLuaPerfBI::~CLuaPerfBI()
{
    NOT_BUILT_YET;
}

void CLuaPerfBI::clear()
{
    NOT_BUILT_YET;
}

}
