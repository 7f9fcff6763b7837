/*
 * Lets a guide wait for something that the player or the game has to do. The scheduleFor methods
 * describe it to scheduleWait as two conditions, one for its coming and one for its loss, and
 * testCondition then asks them again and again. Coming moves the guide on, at once or after a
 * pause; loss dismisses it. There is one wait at a time, kept in members, and a new one replaces
 * it. The conditions look panels and objects up anew at each test, since these can vanish
 * meanwhile.
 */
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
constexpr float secondsOfRing = 0.3f; ///< until the buttons around an object have come to their place

bool isOnHud(std::initializer_list<int> tags)
{
    return findNode(hudOnScreen(), tags);
}

bool isOpen(const char* panel)
{
    return GameScene::sharedInstance()->hasLayer(panel);
}

/// The player is moving, selling or placing something.
bool isMapInUse()
{
    return mapOnScreen() && mapOnScreen()->getState() != GameMapState_normal;
}

AreaBase* findMovingObject()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getMovingObj() : nullptr;
}

// No machine counts as not idle, so a caller that waits for work to begin has to rule out null
// itself.
bool isIdle(AreaBase* machine)
{
    return machine && machine->remainingProcessingTimeInPercentage() >= 100;
}
}

void CTaskGuideLayer::scheduleWait(std::function<bool()> hasCome, std::function<bool()> isLost, float pause)
{
    unscheduleWait();
    // Another guide, or none, is the current one by now, so this one must not start waiting again.
    if (m_spInstance != this)
        return; // what the step should point at wasn't there
    m_hasCome = std::move(hasCome);
    m_isLost = std::move(isLost);
    m_pauseAfterWait = pause;
    schedule({this, &CTaskGuideLayer::testCondition});
}

void CTaskGuideLayer::testCondition(float)
{
    const engine::Ref<CTaskGuideLayer> alive(this);
    // Copies, since a step that they run may wait for something else.
    const auto hasCome = m_hasCome;
    const auto isLost = m_isLost;
    // Loss is tested first and wins if both hold. Conditions for coming rely on this: they use a
    // selector, machine or moving object without a null test where its absence counts as loss.
    if (isLost && isLost())
        return dismiss();
    // Calling an empty std::function throws, so a missing condition is taken as not yet come.
    if (!hasCome || !hasCome())
        return;
    if (m_pauseAfterWait <= 0)
        return moveOn();
    // Ends the tests, or the next one would find the condition still true and start the pause
    // anew. It goes before delayTime because it also stops this layer's actions.
    unscheduleWait();
    delayTime(m_pauseAfterWait);
}

void CTaskGuideLayer::unscheduleWait()
{
    unschedule({this, &CTaskGuideLayer::testCondition});
    stopAllActions();
}

void CTaskGuideLayer::waitForPanel(const char* name, bool open)
{
    // The lambda keeps the pointer, not the text, so the name must outlive the wait, as a literal
    // does.
    scheduleWait([name, open] { return isOpen(name) == open; });
}

// The HUD and the map

void CTaskGuideLayer::scheduleForHUDToolsFolding()
{
    // Comes when the tools are unfolded, whatever the method's name suggests.
    scheduleWait([] { return hudOnScreen() && hudOnScreen()->isToolMenuUnfolded(); });
}

/// By a button among the tools.
void CTaskGuideLayer::scheduleForChangeMapStatus()
{
    // Lost when the tools are folded up again while nothing is being done on the map.
    scheduleWait(&isMapInUse, [] { return !isMapInUse() && !(hudOnScreen() && hudOnScreen()->isToolMenuUnfolded()); });
}

/// The shop opens soon, and closes when the player has bought something, or doesn't want to.
void CTaskGuideLayer::scheduleForPurchase()
{
    // Until the shop is there, the map is at rest and no panel is found, which looks just like a
    // closed shop. The first second therefore doesn't count as loss.
    constexpr int timeToOpen = 1000; // milliseconds
    scheduleWait(
        &isMapInUse,
        [this] { return !isMapInUse() && !findPanel("ShopLayer") && QMUtils::getMilliSpan(m_nStartMs) > timeToOpen; });
}

void CTaskGuideLayer::scheduleForIfHaveMoveAndSelection()
{
    scheduleWait([] { return isOnHud({HUDTag::moveSelection}); }, [] { return !hudOnScreen() || !isMapInUse(); },
                 secondsOfRing);
}

void CTaskGuideLayer::scheduleForIfMoveAndSelectionHide()
{
    scheduleWait([] { return !isOnHud({HUDTag::moveSelection}); }, [] { return !hudOnScreen(); });
}

/// After the cross, the guide returns to its task.
void CTaskGuideLayer::scheduleForChangeFloatingMapPos()
{
    scheduleWait(
        [this]
        {
            const AreaBase* const object = findMovingObject();
            // Reached after the cross, which the loss condition lets pass. The step may schedule a
            // new wait from in here, and the copies in testCondition keep this lambda alive
            // meanwhile.
            if (!object)
                updateStep();
            // The position counts once the finger is lifted, so that passing over other tiles
            // doesn't end the wait.
            return object && !m_bTouching && object->getPosAtServerMap() != m_posMoveStart;
        },
        [] { return !findMovingObject() && !m_bMoveSelectionPopupPressCross; }, secondsOfRing);
}

void CTaskGuideLayer::scheduleForChangeFloatingFlipStatus()
{
    // m_nFlipped is the direction to compare with. The moving object can't be null here, as its
    // absence has just been tested as loss.
    scheduleWait([this] { return !m_bTouching && findMovingObject()->m_areaData->getFlipped() != m_nFlipped; },
                 [] { return !findMovingObject(); }, secondsOfRing);
}

void CTaskGuideLayer::scheduleForWaitSlideAction()
{
    scheduleWait([] { return mapOnScreen() && mapOnScreen()->isInSlideStatus(); });
}

void CTaskGuideLayer::scheduleForGameMapAddFloatingAreaBase()
{
    scheduleWait([] { return mapOnScreen() && mapOnScreen()->getFloatingObj(); });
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
            // Another choice keeps the guide waiting. The right one closes the selector from
            // within the test, and a selector that shows its lock ends the guide.
            if (selector->getCurrentSelectIndex() != m_nOptionIndex)
                return false;
            selector->setNeedMoveBack(false);
            selector->removeFromParent();
            return true;
        },
        [] { return !findSelector() || findSelector()->isShowingLock(); });
}

/// Meanwhile the machine shows what would speed it up.
void CTaskGuideLayer::scheduleShowStatusUI()
{
    constexpr float radius = 30;
    scheduleWait(
        [this]
        {
            if (isIdle(findMachine()))
                return true;
            // An open panel is left alone; one that the player has closed is opened again at the
            // next test, until the machine is idle.
            if (AreaBaseStatusUI::getOpen())
                return false;
            findMachine()->showStatusUI();
            if (const AreaBaseStatusUI* const panel = AreaBaseStatusUI::getOpen())
                pointAtNode(panel->getSpeedUpButton(), radius);
            return false;
        },
        [this] { return !findMachine(); });
}

void CTaskGuideLayer::scheduleForRemainingTime()
{
    // Waits until the machine has begun to work, which means that its progress is below 100
    // percent.
    scheduleWait([this] { return !isIdle(findMachine()); }, [this] { return !findMachine(); });
}

void CTaskGuideLayer::scheduleForOpenBatchProductionLayer()
{
    scheduleWait(
        []
        {
            const CBatchProducingLayer* const panel = CBatchProducingLayer::getInstance();
            // The panel can exist without being shown, so both are asked.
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
    // With 2 finished at the start and 1 wanted, it waits for 3; with none finished and 2 wanted,
    // for 2.
    subTasks = std::max(subTasks, m_finishedBefore + 1);
    scheduleWait(
        [this, subTasks]
        {
            int count = 0;
            CTaskService* const stories = CTaskService::instance();
            // Restarts the clock at each test, so patience doesn't run out for the cow or while
            // the move buttons are shown.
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
            // The tip is also missing when the whole panel is closed, so the panel itself has to
            // be there.
            return isOnHud({ExpandPanelTag::tasks}) && !isOnHud({ExpandPanelTag::tasks, ExpandPanelTag::itemTip});
        });
}

// Panels

void CTaskGuideLayer::scheduleForChangeFarmName()
{
    const auto isNamed = [this] { return m_strFarmName != GlobalData::instance()->getPlayerData()->getName(); };
    // Closing the name panel is a loss just when the name is unchanged. As loss is tested first, a
    // player who renames and closes at once would otherwise end the guide.
    scheduleWait(isNamed, [this, isNamed] { return !isNamed() && !childByTag(namePanelTag); });
}

void CTaskGuideLayer::scheduleForNeighbourLayerOpen()
{
    // While the menu is open the player is still on the way. The other neighbour panel is a loss
    // even if this one is open too.
    scheduleWait([] { return isOpen("NeighborLayer"); },
                 [] { return isOpen("FacebookNeighborLayer") || (!isOpen("NeighborLayer") && !isOpen("CMenuLayer")); });
}

void CTaskGuideLayer::scheduleForAddNeighbourLayerOpen()
{
    scheduleWait([] { return isOpen("AddNeighborLayer"); },
                 [] { return !isOpen("AddNeighborLayer") && !isOpen("NeighborLayer"); });
}

void CTaskGuideLayer::scheduleForShopLayerOpen()
{
    scheduleWait([] { return findPanel("ShopLayer") != nullptr; });
}

void CTaskGuideLayer::scheduleToExit()
{
    // Nothing can come and the loss is certain, so the guide ends at the next test and not inside
    // the step that calls this.
    scheduleWait({}, [] { return true; });
}
