/*
 * Defines an AreaBase built from a record, for which the material check gives 0 and the upgrade
 * check false.
 */
#include "Game/MapObject/Upgrade/CLevelupDummyAreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

CLevelupDummyAreaBase::CLevelupDummyAreaBase(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

int CLevelupDummyAreaBase::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CLevelupDummyAreaBase::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool CLevelupDummyAreaBase::checkLevelup()
{
    NOT_BUILT_YET;
    return false;
}
