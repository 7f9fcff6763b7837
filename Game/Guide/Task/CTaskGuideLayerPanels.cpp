#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CTaskGuideLayer::checkIfInWareHouse(int)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskGuideLayer::updateShowShopPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowBarnPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowGiftBoxPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowArrowToCollectTask()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateArrowToDailyQuest()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateNameStep()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateBatchProduction()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGalleryRegisterObj()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGalleryFinishSet()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowGardenGuidePanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskOpenProcRoomShowSmelt()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskOpenPetHouse()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::guideFurnitureShop()
{
    NOT_BUILT_YET;
}
