#include "Framework/Scripting/FrameworkModules.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
void openFrameworkModules()
{
    NOT_BUILT_YET;
}

}
