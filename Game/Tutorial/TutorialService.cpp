#include "Game/Tutorial/TutorialService.h"

#include "Engine/Platform/NotBuiltYet.h"

bool TutorialService::isExecuting() const
{
    NOT_BUILT_YET;
    return false;
}
