#include "Game/Guide/CGuideService.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGuideService::isInGuideMode()
{
    NOT_BUILT_YET;
    return false;
}
