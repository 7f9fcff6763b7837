#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::focusAreaBase(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::internalFocusAreaBase()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFindObjGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFindTargetOnMapGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGoToStoreAndCheckWareHouse()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::fixUpgraderFocus(AreaBase*, MapPosition&, MapPosition&)
{
    NOT_BUILT_YET;
}
