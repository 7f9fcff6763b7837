#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Expansion/ExpandPanelTags.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/UI/Panel/FindNode.h"

namespace
{
bool isOnHud(std::initializer_list<int> tags)
{
    return findNode(hudOnScreen(), tags);
}

bool isOpen(const char* panel)
{
    return GameScene::sharedInstance()->hasLayer(panel);
}

AreaBase* findMovingObject()
{
    GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    return map ? map->getMovingObj() : nullptr;
}
}

// The HUD and the map

void CTaskGuideLayer::scheduleForHUDToolsFolding()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        unscheduleWait();
    else
        moveOnIf(hud->isToolMenuUnfolded());
}

/// By a button among the tools.
void CTaskGuideLayer::scheduleForChangeMapStatus()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    if (map && map->getState() != GameMapState_normal)
        moveOn();
    else if (!hudOnScreen() || !hudOnScreen()->isToolMenuUnfolded())
        dismiss();
}

/// The shop opens soon, and closes when the player has bought something, or doesn't want to.
void CTaskGuideLayer::scheduleForPurchase()
{
    constexpr int timeToOpen = 1000; // milliseconds
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    if (map && map->getState() != GameMapState_normal)
        moveOn();
    else if (!findPanel("ShopLayer") && QMUtils::getMilliSpan(m_nStartMs) > timeToOpen)
        dismiss();
}

void CTaskGuideLayer::scheduleForIfHaveMoveAndSelection()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    if (!hudOnScreen() || !map || map->getState() == GameMapState_normal)
        return dismiss();
    if (isOnHud({HUDTag::moveSelection}))
        moveOnWithRing();
}

void CTaskGuideLayer::scheduleForIfMoveAndSelectionHide()
{
    if (!hudOnScreen())
        return dismiss();
    moveOnIf(!isOnHud({HUDTag::moveSelection}));
}

void CTaskGuideLayer::scheduleForChangeFloatingMapPos()
{
    if (const AreaBase* const object = findMovingObject())
    {
        if (!m_bTouching && object->getPosAtServerMap() != m_posMoveStart)
            moveOnWithRing();
        return;
    }
    // After the cross, the guide returns to its task.
    if (m_bMoveSelectionPopupPressCross)
        return updateStep();
    removeSelectBox();
    dismiss();
}

void CTaskGuideLayer::scheduleForChangeFloatingFlipStatus()
{
    const AreaBase* const object = findMovingObject();
    if (!object)
        return dismiss();
    if (!m_bTouching && object->m_areaData->getFlipped() != m_nFlipped)
        moveOnWithRing();
}

/// The buttons around the object first come to their place.
void CTaskGuideLayer::moveOnWithRing()
{
    constexpr float seconds = 0.3f;
    unscheduleWait();
    delayTime(seconds);
}

void CTaskGuideLayer::scheduleForWaitSlideAction()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    moveOnIf(map && map->isInSlideStatus());
}

void CTaskGuideLayer::scheduleForGameMapAddFloatingAreaBase()
{
    const GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    moveOnIf(map && map->getFloatingObj());
}

void CTaskGuideLayer::scheduleForFocusWaterCan()
{
    moveOnIf(isOnHud({HUDTag::statusUI}));
}

void CTaskGuideLayer::scheduleForShowRoadsEdit()
{
    moveOnIf(isOnHud({HUDTag::roadItemPanel}));
}

// Machines

void CTaskGuideLayer::scheduleForCheckHaveMachineInputSelector()
{
    moveOnIf(findSelector());
}

void CTaskGuideLayer::scheduleForMachineInputSelectCurSelector()
{
    MachineProductSelector* const selector = findSelector();
    if (!selector)
        return dismiss();
    if (selector->getCurrentSelectIndex() != m_nOptionIndex)
        return;
    selector->setNeedMoveBack(false);
    selector->removeFromParent();
    moveOn();
}

/// Meanwhile the machine shows what would speed it up.
void CTaskGuideLayer::scheduleShowStatusUI()
{
    constexpr int viewTag = 19;
    constexpr int speedUpTag = 18;
    constexpr float radius = 30;
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    if (machine->remainingProcessingTimeInPercentage() >= 100)
    {
        hideArrow();
        return moveOn();
    }
    if (!hudOnScreen() || isOnHud({HUDTag::statusUI}))
        return;
    machine->showStatusUI();
    if (const engine::Node* const button = findNode(hudOnScreen(), {HUDTag::statusUI, viewTag, speedUpTag}))
        pointAt(button->convertToWorldSpaceAR({}), radius);
}

void CTaskGuideLayer::scheduleForRemainingTime()
{
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    if (machine->remainingProcessingTimeInPercentage() >= 100)
        return;
    hideArrow();
    moveOn();
}

void CTaskGuideLayer::scheduleForOpenBatchProductionLayer()
{
    const CBatchProducingLayer* const panel = CBatchProducingLayer::getInstance();
    moveOnIf(panel && panel->isShowing());
}

// Tasks

void CTaskGuideLayer::scheduleForFinishFirstSubTask()
{
    moveOnWhenCounted(1);
}

void CTaskGuideLayer::scheduleForFinishSecondSubTask()
{
    moveOnWhenCounted(2);
}

/// Or when what the player did hasn't counted: some guides ignore touches, and the task tells what is left to do.
void CTaskGuideLayer::moveOnWhenCounted(int subTasks)
{
    constexpr int patience = 3000; // milliseconds
    int count = 0;
    CTaskService* const stories = CTaskService::instance();
    if (m_eGuide == TaskGuideFeedCow || isOnHud({HUDTag::moveSelection}))
        m_nStartMs = QMUtils::getMilliCount();
    moveOnIf(stories->getFinishedSubTaskNum(m_nStoryId, count) >= subTasks ||
             (m_nStoryId && stories->isTaskFinished(m_nStoryId)) || QMUtils::getMilliSpan(m_nStartMs) > patience);
}

// New land

void CTaskGuideLayer::scheduleForExpandButtonShown()
{
    moveOnIf(isOnHud({ExpandPanelTag::button}));
}

void CTaskGuideLayer::scheduleForExpandDetailShown()
{
    moveOnIf(isOnHud({ExpandPanelTag::tasks}));
}

void CTaskGuideLayer::scheduleForExpandButtonShownTodo()
{
    scheduleForExpandButtonShown();
}

void CTaskGuideLayer::scheduleForExpandDetailShownTodo()
{
    scheduleForExpandDetailShown();
}

void CTaskGuideLayer::scheduleForExpandDetailTipShownTodo()
{
    moveOnIf(isOnHud({ExpandPanelTag::tasks, ExpandPanelTag::itemTip}));
}

void CTaskGuideLayer::scheduleForExpandDetailTodoBtnShownTodo()
{
    moveOnIf(isOnHud({ExpandPanelTag::tasks}) && !isOnHud({ExpandPanelTag::tasks, ExpandPanelTag::itemTip}));
}

// Panels

void CTaskGuideLayer::scheduleForChangeFarmName()
{
    if (m_strFarmName != GlobalData::instance()->getPlayerData()->getName())
        return moveOn();
    if (!childByTag(namePanelTag))
        dismiss();
}

/// The panel gives its name itself.
void CTaskGuideLayer::scheduleForSettingNameLayer() {}

void CTaskGuideLayer::scheduleForSettingLayer()
{
    moveOnIf(isOpen("NewSettingLayer"));
}

void CTaskGuideLayer::scheduleForOpenTransferPanel()
{
    moveOnIf(isOpen("BalloonTransport"));
}

void CTaskGuideLayer::scheduleForMenuLayerOpen()
{
    moveOnIf(isOpen("CMenuLayer"));
}

void CTaskGuideLayer::scheduleForNeighbourLayerOpen()
{
    const bool hasList = isOpen("NeighborLayer");
    if (isOpen("FacebookNeighborLayer") || (!hasList && !isOpen("CMenuLayer")))
        return dismiss();
    moveOnIf(hasList);
}

void CTaskGuideLayer::scheduleForNeighbourLayerClose()
{
    moveOnIf(!isOpen("NeighborLayer"));
}

void CTaskGuideLayer::scheduleForAddNeighbourLayerOpen()
{
    const bool isShown = isOpen("AddNeighborLayer");
    if (!isShown && isOpen("NeighborLayer"))
        return;
    m_bNeedAddNeighborShowGuide = false;
    if (isShown)
        moveOn();
    else
        dismiss();
}

void CTaskGuideLayer::scheduleForGalleryLayerOpen()
{
    moveOnIf(isOpen("GalleryLayer"));
}

void CTaskGuideLayer::scheduleForShopLayerOpen()
{
    moveOnIf(findPanel("ShopLayer"));
}

void CTaskGuideLayer::scheduleForBarnLayerOpen()
{
    moveOnIf(isOpen("StoreLayer"));
}

void CTaskGuideLayer::scheduleForGiftBoxLayerOpen()
{
    moveOnIf(isOpen("CGiftBoxFreeGiftLayer"));
}

void CTaskGuideLayer::scheduleForGiftBoxLayerClose()
{
    moveOnIf(!isOpen("CGiftBoxFreeGiftLayer"));
}

void CTaskGuideLayer::scheduleForLightHouseExit()
{
    moveOnIf(!isOpen("LightHouseComicPlayer"));
}

void CTaskGuideLayer::scheduleToExit()
{
    dismiss();
}
