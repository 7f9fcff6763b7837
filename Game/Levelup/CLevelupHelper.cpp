#include "Game/Levelup/CLevelupHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

void CLevelupHelper::proceedPostLevelup()
{
    NOT_BUILT_YET;
}
