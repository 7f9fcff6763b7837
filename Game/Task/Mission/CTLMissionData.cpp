#include "Game/Task/Mission/CTLMissionData.h"

#include "Engine/Platform/NotBuiltYet.h"

int CTLMissionData::getAcceptLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}
