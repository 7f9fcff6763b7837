/*
 * Holds the conditions that guide steps wait for. A step passes one of these methods to
 * scheduleWait; it then looks at the game and either returns, to be asked again, or calls moveOn
 * to let the guide proceed. Many check whether a layer of a certain name is in the scene; others
 * look at the map, the HUD, a machine or the finished subtasks. Some dismiss the guide instead
 * when the thing they watch is gone.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/MapObject_Machine/MachineProductSelector.h"
#include "Game/Task/CTaskService.h"

void CTaskGuideLayer::scheduleForSettingLayer()
{
    if (GameScene::sharedInstance()->hasLayer("NewSettingLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForHUDToolsFolding()
{
    HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
    // Without a HUD there is no menu that could unfold, so the wait is dropped, while the guide
    // itself isn't dismissed here.
    if (!hud)
        unscheduleWait();
    else if (hud->isToolMenuUnfolded())
        moveOn();
}

void CTaskGuideLayer::scheduleForChangeMapStatus()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    // Any state but normal will do; which one the player chose makes no difference. A missing map
    // keeps the wait going.
    if (map && map->getState() != GameMapState_normal)
        moveOn();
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
    if (findSelector())
        moveOn();
}

void CTaskGuideLayer::scheduleForMachineInputSelectCurSelector()
{
    MachineProductSelector* const selector = findSelector();
    // By this step the selector should have been seen already, so its absence means that the
    // player closed it, and the guide ends.
    if (!selector)
        return dismiss();
    // Another option in the middle keeps the guide waiting until m_nOptionIndex is reached.
    if (selector->getCurrentSelectIndex() != m_nOptionIndex)
        return;
    // Has to be set while the selector is still in place, before it is taken out of its parent.
    selector->setNeedMoveBack(false);
    selector->removeFromParent();
    moveOn();
}

void CTaskGuideLayer::scheduleShowStatusUI()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForRemainingTime()
{
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    // Full means that nothing has been started yet: at 100 the wait goes on, at 40 the machine is
    // running and the guide proceeds.
    if (machine->remainingProcessingTimeInPercentage() >= 100)
        return;
    // The arrow pointed at the input slot, which has now served its purpose.
    hideArrow();
    moveOn();
}

void CTaskGuideLayer::scheduleForIfMoveAndSelectionHide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForFocusWaterCan()
{
    const HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
    // The status display is recognised by its tag among the HUD's children, so it has to be
    // attached there under HUDTag::statusUI.
    if (hud && hud->childByTag(HUDTag::statusUI))
        moveOn();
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
    int count = 0;
    // At least two rather than exactly two, because more subtasks may be finished between one look
    // and the next. The count is filled in by the call but not needed.
    if (CTaskService::instance()->getFinishedSubTaskNum(m_nStoryId, count) >= 2)
        moveOn();
}

void CTaskGuideLayer::scheduleForFinishFirstSubTask()
{
    int count = 0;
    if (CTaskService::instance()->getFinishedSubTaskNum(m_nStoryId, count) >= 1)
        moveOn();
}

void CTaskGuideLayer::scheduleForOpenTransferPanel()
{
    if (GameScene::sharedInstance()->hasLayer("BalloonTransport"))
        moveOn();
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
    if (GameScene::sharedInstance()->hasLayer("GalleryLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForMenuLayerOpen()
{
    if (GameScene::sharedInstance()->hasLayer("CMenuLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForNeighbourLayerClose()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForShopLayerOpen()
{
    // This ends step 1 of the shop guide, whose step 2 then stores that the button has been shown.
    if (GameScene::sharedInstance()->hasLayer("ShopLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForBarnLayerOpen()
{
    // What the guide calls the barn panel is the StoreLayer in the scene.
    if (GameScene::sharedInstance()->hasLayer("StoreLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForGiftBoxLayerOpen()
{
    if (GameScene::sharedInstance()->hasLayer("CGiftBoxFreeGiftLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForAddNeighbourLayerOpen()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleForWaitSlideAction()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    if (map && map->isInSlideStatus())
        moveOn();
}

void CTaskGuideLayer::scheduleForGiftBoxLayerClose()
{
    // Holds at once if the layer isn't open, so it must follow a wait for the opening, as it does
    // in updateShowGiftBoxPanel.
    if (!GameScene::sharedInstance()->hasLayer("CGiftBoxFreeGiftLayer"))
        moveOn();
}

void CTaskGuideLayer::scheduleForGameMapAddFloatingAreaBase()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    // An object floats over the map while it is being placed, so this holds once the player has
    // picked something up.
    if (map && map->getFloatingObj())
        moveOn();
}

void CTaskGuideLayer::scheduleToExit()
{
    // There is no condition to check: the guide ends the first time this is called.
    dismiss();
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
