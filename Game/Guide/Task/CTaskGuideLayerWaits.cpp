#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::scheduleForSettingLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForHUDToolsFolding()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForChangeMapStatus()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForChangeFarmName()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForSettingNameLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForIfHaveMoveAndSelection()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForChangeFloatingMapPos()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForChangeFloatingFlipStatus()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForCheckHaveMachineInputSelector()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForMachineInputSelectCurSelector()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleShowStatusUI()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForRemainingTime()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForIfMoveAndSelectionHide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForFocusWaterCan()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExpandButtonShown()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExpandDetailShown()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForFinishSecondSubTask()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForFinishFirstSubTask()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForOpenTransferPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForOpenBatchProductionLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForNeighbourLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForGalleryLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForMenuLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForNeighbourLayerClose()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForShopLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForBarnLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForGiftBoxLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForAddNeighbourLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForWaitSlideAction()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForSelectRodPanelOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForSelectHookPanelOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForFishingRodSelected()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForSelectRodPanelClosed()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForFishingHookSelected()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForSelectHookPanelClosed()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForBaitTradeLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForBaitTradeLayerClosed()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForOpenBaitSelectTradeLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForCloseBaitSelectTradeLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForEnterCatchingFish()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExitCatchingFish()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForGiftBoxLayerClose()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForGameMapAddFloatingAreaBase()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleToExit()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForShowRoadsEdit()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForLightHouseExit()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExpandButtonShownTodo()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExpandDetailShownTodo()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExpandDetailTipShownTodo()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForExpandDetailTodoBtnShownTodo()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForSelectNetMode()
{
    NOT_BUILT_YET;
}
