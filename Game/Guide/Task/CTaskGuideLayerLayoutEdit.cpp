#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

bool CTaskGuideLayer::isCollision(int, int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

MapPosition CTaskGuideLayer::getEmptyPlace(const MapPosition&)
{
    NOT_BUILT_YET;
    return {};
}

bool CTaskGuideLayer::checkGuideAreabaseInitServerPos()
{
    NOT_BUILT_YET;
    return false;
}

void CTaskGuideLayer::updatePlow()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateRemoveItemStep(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateMoveItemStep(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFilpItemStep(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusOnMovePosition()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showCurTaskDetailLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateAutoShowDetail()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateBuyRoads()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateExpandSFTile()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTodoGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusExpandButton()
{
    NOT_BUILT_YET;
}
