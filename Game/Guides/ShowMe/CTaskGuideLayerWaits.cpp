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
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/UI/Panel/FindNode.h"

#include <algorithm>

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

const GameMap* findMap()
{
    return GameScene::sharedInstance()->getGameMapLayer();
}

AreaBase* findMovingObject()
{
    GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    return map ? map->getMovingObj() : nullptr;
}

bool isIdle(AreaBase& machine)
{
    return machine.remainingProcessingTimeInPercentage() >= 100;
}
}

void CTaskGuideLayer::scheduleWait(std::function<bool()> condition)
{
    unscheduleWait();
    if (m_spInstance != this)
        return; // what the step should point at wasn't there
    m_condition = std::move(condition);
    schedule({this, &CTaskGuideLayer::testCondition});
}

void CTaskGuideLayer::testCondition(float)
{
    const engine::Ref<CTaskGuideLayer> alive(this);
    const std::function<bool()> condition = m_condition; // it may end the guide, and so the wait
    if (condition && condition())
        moveOn();
}

void CTaskGuideLayer::unscheduleWait()
{
    m_condition = nullptr;
    unschedule({this, &CTaskGuideLayer::testCondition});
    stopAllActions();
}

void CTaskGuideLayer::waitForPanel(const char* name, bool open)
{
    scheduleWait([name, open] { return isOpen(name) == open; });
}

// The HUD and the map

void CTaskGuideLayer::scheduleForHUDToolsFolding()
{
    scheduleWait([] { return hudOnScreen() && hudOnScreen()->isToolMenuUnfolded(); });
}

/// By a button among the tools.
void CTaskGuideLayer::scheduleForChangeMapStatus()
{
    scheduleWait(
        []
        {
            if (findMap() && findMap()->getState() != GameMapState_normal)
                return true;
            if (!hudOnScreen() || !hudOnScreen()->isToolMenuUnfolded())
                dismiss();
            return false;
        });
}

/// The shop opens soon, and closes when the player has bought something, or doesn't want to.
void CTaskGuideLayer::scheduleForPurchase()
{
    constexpr int timeToOpen = 1000; // milliseconds
    scheduleWait(
        [this]
        {
            if (findMap() && findMap()->getState() != GameMapState_normal)
                return true;
            if (!findPanel("ShopLayer") && QMUtils::getMilliSpan(m_nStartMs) > timeToOpen)
                dismiss();
            return false;
        });
}

void CTaskGuideLayer::scheduleForIfHaveMoveAndSelection()
{
    scheduleWait(
        [this]
        {
            if (!hudOnScreen() || !findMap() || findMap()->getState() == GameMapState_normal)
                dismiss();
            else if (isOnHud({HUDTag::moveSelection}))
                moveOnWithRing();
            return false;
        });
}

void CTaskGuideLayer::scheduleForIfMoveAndSelectionHide()
{
    scheduleWait(
        []
        {
            if (!hudOnScreen())
                dismiss();
            return hudOnScreen() && !isOnHud({HUDTag::moveSelection});
        });
}

void CTaskGuideLayer::scheduleForChangeFloatingMapPos()
{
    scheduleWait(
        [this]
        {
            const AreaBase* const object = findMovingObject();
            // After the cross, the guide returns to its task.
            if (!object && m_bMoveSelectionPopupPressCross)
                updateStep();
            else if (!object)
                dismiss();
            else if (!m_bTouching && object->getPosAtServerMap() != m_posMoveStart)
                moveOnWithRing();
            return false;
        });
}

void CTaskGuideLayer::scheduleForChangeFloatingFlipStatus()
{
    scheduleWait(
        [this]
        {
            const AreaBase* const object = findMovingObject();
            if (!object)
                dismiss();
            else if (!m_bTouching && object->m_areaData->getFlipped() != m_nFlipped)
                moveOnWithRing();
            return false;
        });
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
    scheduleWait([] { return findMap() && findMap()->isInSlideStatus(); });
}

void CTaskGuideLayer::scheduleForGameMapAddFloatingAreaBase()
{
    scheduleWait([] { return findMap() && findMap()->getFloatingObj(); });
}

void CTaskGuideLayer::scheduleForFocusWaterCan()
{
    scheduleWait([] { return AreaBaseStatusUI::getOpen() != nullptr; });
}

void CTaskGuideLayer::scheduleForShowRoadsEdit()
{
    scheduleWait([] { return isOnHud({HUDTag::roadItemPanel}); });
}

// Machines

void CTaskGuideLayer::scheduleForCheckHaveMachineInputSelector()
{
    scheduleWait([] { return findSelector() != nullptr; });
}

void CTaskGuideLayer::scheduleForMachineInputSelectCurSelector()
{
    scheduleWait(
        [this]
        {
            MachineProductSelector* const selector = findSelector();
            if (!selector || selector->isShowingLock())
                dismiss();
            if (!selector || selector->getCurrentSelectIndex() != m_nOptionIndex)
                return false;
            selector->setNeedMoveBack(false);
            selector->removeFromParent();
            return true;
        });
}

/// Meanwhile the machine shows what would speed it up.
void CTaskGuideLayer::scheduleShowStatusUI()
{
    constexpr float radius = 30;
    scheduleWait(
        [this]
        {
            AreaBase* const machine = findMachine();
            if (!machine)
                dismiss();
            else if (isIdle(*machine))
                hideArrow();
            else if (!AreaBaseStatusUI::getOpen())
            {
                machine->showStatusUI();
                if (const AreaBaseStatusUI* const panel = AreaBaseStatusUI::getOpen())
                    pointAtNode(panel->getSpeedUpButton(), radius);
            }
            return machine && isIdle(*machine);
        });
}

void CTaskGuideLayer::scheduleForRemainingTime()
{
    scheduleWait(
        [this]
        {
            AreaBase* const machine = findMachine();
            if (!machine)
                dismiss();
            else if (!isIdle(*machine))
                hideArrow();
            return machine && !isIdle(*machine);
        });
}

void CTaskGuideLayer::scheduleForOpenBatchProductionLayer()
{
    scheduleWait(
        []
        {
            const CBatchProducingLayer* const panel = CBatchProducingLayer::getInstance();
            return panel && panel->isShowing();
        });
}

// Tasks

void CTaskGuideLayer::scheduleForFinishFirstSubTask()
{
    waitForCount(1);
}

void CTaskGuideLayer::scheduleForFinishSecondSubTask()
{
    waitForCount(2);
}

/// And one more than when the guide began. Or until what the player did hasn't counted: some guides ignore touches, and
/// the task tells what is left to do.
void CTaskGuideLayer::waitForCount(int subTasks)
{
    constexpr int patience = 3000; // milliseconds
    subTasks = std::max(subTasks, m_finishedBefore + 1);
    scheduleWait(
        [this, subTasks]
        {
            int count = 0;
            CTaskService* const stories = CTaskService::instance();
            if (m_eGuide == TaskGuideFeedCow || isOnHud({HUDTag::moveSelection}))
                m_nStartMs = QMUtils::getMilliCount();
            return stories->getFinishedSubTaskNum(m_nStoryId, count) >= subTasks ||
                   (m_nStoryId && stories->isTaskFinished(m_nStoryId)) || QMUtils::getMilliSpan(m_nStartMs) > patience;
        });
}

// New land

void CTaskGuideLayer::scheduleForExpandButtonShown()
{
    scheduleWait([] { return isOnHud({ExpandPanelTag::button}); });
}

void CTaskGuideLayer::scheduleForExpandDetailShown()
{
    scheduleWait([] { return isOnHud({ExpandPanelTag::tasks}); });
}

void CTaskGuideLayer::scheduleForExpandDetailTipShownTodo()
{
    scheduleWait([] { return isOnHud({ExpandPanelTag::tasks, ExpandPanelTag::itemTip}); });
}

void CTaskGuideLayer::scheduleForExpandDetailTodoBtnShownTodo()
{
    scheduleWait(
        [] {
            return isOnHud({ExpandPanelTag::tasks}) && !isOnHud({ExpandPanelTag::tasks, ExpandPanelTag::itemTip});
        });
}

// Panels

void CTaskGuideLayer::scheduleForChangeFarmName()
{
    scheduleWait(
        [this]
        {
            if (m_strFarmName != GlobalData::instance()->getPlayerData()->getName())
                return true;
            if (!childByTag(namePanelTag))
                dismiss();
            return false;
        });
}

void CTaskGuideLayer::scheduleForNeighbourLayerOpen()
{
    scheduleWait(
        []
        {
            const bool hasList = isOpen("NeighborLayer");
            if (!isOpen("FacebookNeighborLayer") && (hasList || isOpen("CMenuLayer")))
                return hasList;
            dismiss();
            return false;
        });
}

void CTaskGuideLayer::scheduleForAddNeighbourLayerOpen()
{
    scheduleWait(
        []
        {
            const bool isShown = isOpen("AddNeighborLayer");
            if (!isShown && isOpen("NeighborLayer"))
                return false;
            m_bNeedAddNeighborShowGuide = false;
            if (!isShown)
                dismiss();
            return isShown;
        });
}

void CTaskGuideLayer::scheduleForShopLayerOpen()
{
    scheduleWait([] { return findPanel("ShopLayer") != nullptr; });
}

void CTaskGuideLayer::scheduleToExit()
{
    scheduleWait(
        []
        {
            dismiss();
            return false;
        });
}
