/*
 * Runs one task guide at a time as a layer of the game scene, leading the player through steps
 * with a hand and a light spot. show and showArrowToNodeOnMap fill a new layer and call start,
 * which dismisses the running guide and adds the new one; onEnter builds the pointer and calls
 * updateStep. That picks the routine for m_eGuide, and buttons, scene moves, delays and
 * onStepCompleted advance the step or phase and call it again. dismiss clears the shared requests,
 * closes the guide and removes its layer.
 */
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/Touches.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Guides/CBuildPondGuideLayer.h"
#include "Game/Guides/CGuideSummaryLayerBase.h"
#include "Game/Guides/CWateringGuideLayer.h"
#include "Game/Guides/GuideTag.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/SlideWindow.h"

#include <algorithm>
#include <iterator>
#include <utility>

using engine::Point;

namespace
{
constexpr int alertTag = 20170419;

/// Guides without one only open a panel of their own.
bool hasPointer(TaskGuide guide)
{
    return guide != TaskGuideWatering && guide != TaskGuideChickenSummary && guide != TaskGuideBuildPond;
}

// The phase is counted apart from m_nStep. onStepCompleted raises it by 1 from some of these
// values, so the enumerators that follow them have to keep their numeric order.
TaskGuideStep getFirstPhase(TaskGuide guide)
{
    switch (guide)
    {
    case TaskGuideAnimalAndSelector:
        return TaskGuideStepFirstFocus;
    case TaskGuideMachineAndSelector:
        return TaskGuideStepSecondFocus;
    case TaskGuideNeighborButton:
        return TaskGuideStepMenu;
    case TaskGuideWaterAppleTree:
        return TaskGuideStepWater;
    case TaskGuideJamSelector:
    case TaskGuideOutputSelector1:
    case TaskGuideOutputSelector2:
    case TaskGuideOutputSelector3:
        return TaskGuideStepSelector;
    default:
        return TaskGuideStepFocus;
    }
}

void queueSummary(const char* layout, const char* titleKey)
{
    constexpr int zOrder = 10;
    if (CGuideSummaryLayerBase* const summary = CGuideSummaryLayerBase::create(layout, titleKey))
        controllers()->getNodeQueueManager()->pushNodeToQueue(summary, zOrder, 0, true, true);
}

// Both flags are static, and neither dismiss nor clearRequests resets them, so without this they
// would carry over to the next player.
const OnPlayerChange forgetGuides(
    []
    {
        CTaskGuideLayer::setNeedShowFertilizeNeighbourGuide(false);
        CTaskGuideLayer::setNeedShowGoBackHomeGuide(false);
    });
}

// Null while no guide runs.
CTaskGuideLayer* CTaskGuideLayer::instance()
{
    return m_spInstance;
}

engine::Node* CTaskGuideLayer::findPanel(const char* name)
{
    return GameScene::sharedInstance()->findPanel(name);
}

// Beginning and end

int CTaskGuideLayer::show(TaskGuide guide, int subTaskId, int storyId, int producerId, int itemId, int x, int y,
                          const std::string& text, int count)
{
    // Static, so it is set even when no layer can be made. Dismissing the previous guide in start
    // doesn't clear it.
    m_iSubTaskId = subTaskId;
    CTaskGuideLayer* const layer = engine::make<CTaskGuideLayer>();
    if (!layer)
        return 0;
    layer->m_eGuide = guide;
    layer->m_nStoryId = storyId;
    layer->m_nProducerId = producerId;
    layer->m_nItemId = itemId;
    layer->m_nItemCount = count;
    layer->m_ptArrowStart = Point(static_cast<float>(x), static_cast<float>(y));
    layer->m_strText = text;
    layer->start();
    // The layer isn't touched after start, because its first step may already have dismissed it.
    // start sets this static result to 0, and a step that runs during the entry can still change
    // it before it is returned.
    return m_nRetID;
}

void CTaskGuideLayer::showArrowToNodeOnMap(engine::Node* node)
{
    // With a null node nothing happens, and a guide that is running goes on.
    CTaskGuideLayer* const layer = node ? engine::make<CTaskGuideLayer>() : nullptr;
    if (!layer)
        return;
    layer->m_eGuide = TaskGuideFindObject;
    layer->m_pTargetNode = node;
    layer->start();
}

/// One guide at a time: it takes the place of the one that runs.
void CTaskGuideLayer::start()
{
    RareSeedsController::getInstance()->hideBigPanel();
    // Has to come before m_spInstance is set, or the new guide would dismiss itself.
    dismissAtOnce();
    m_spInstance = this;
    m_nRetID = 0;
    m_nStartMs = m_shownAt = QMUtils::getMilliCount();
    int subTasks = 0;
    m_finishedBefore = CTaskService::instance()->getFinishedSubTaskNum(m_nStoryId, subTasks);
    m_bMoveSelectionPopupPressCross = false;
    // Comes last, since adding the layer to a running scene enters it at once, and onEnter runs
    // the first step with the fields set above.
    GameScene::sharedInstance()->addChild(this, GuideTag::taskGuideZOrder, GuideTag::taskGuide);
}

void CTaskGuideLayer::dismissAtOnce()
{
    // Opens the lock first, so that dismiss can't refuse. A new guide therefore replaces even a
    // locked one.
    if (m_spInstance)
        m_spInstance->m_bDismissLocked = false;
    dismiss();
}

void CTaskGuideLayer::dismiss()
{
    // A locked guide stays as it is, and the shared requests are kept with it.
    if (m_spInstance && m_spInstance->m_bDismissLocked)
        return;
    // Runs even when there is no guide, because scripts can set these requests without starting
    // one.
    clearRequests();
    // The instance is cleared before the guide is closed, so a dismiss called from within the
    // closing finds nothing and returns. The local reference keeps the layer alive until it has
    // left the scene.
    const engine::Ref<CTaskGuideLayer> guide = std::exchange(m_spInstance, nullptr);
    if (!guide)
        return;
    guide->closeGuide();
    guide->hideArrow();
    isNeedFocusPlowMenu = false;
    m_focusPlowConfirmBtn = false; // the ring of the guide's own plot has it already
    guide->removeFromParent();
    // The mask and the letter are children of the scene, not of the layer, so they don't go with
    // it.
    GameScene::sharedInstance()->removeChildByTag(GuideTag::taskGuideMask);
    GameScene::sharedInstance()->removeChildByTag(GuideTag::secondFarmLetter);
}

CTaskGuideLayer::CTaskGuideLayer() = default;

CTaskGuideLayer::~CTaskGuideLayer()
{
    // A guide that was replaced may be destroyed after its successor has started, and must not
    // wipe the state that now belongs to the other. A guide that goes without dismiss still cleans
    // up here.
    if (m_spInstance != this)
        return;
    m_spInstance = nullptr;
    isNeedFocusPlowMenu = false;
    m_focusPlowConfirmBtn = false;
    clearRequests();
}

void CTaskGuideLayer::clearRequests()
{
    m_bNeedNeighborCellShowGuide = false;
    m_bNeedAddNeighborShowGuide = false;
    m_nCurrentGuideItemID = 0;
    m_nCurrentGuideItemCount = 0;
    m_bInGalleryTaskGuide = false;
}

bool CTaskGuideLayer::init()
{
    return Layer::init();
}

void CTaskGuideLayer::closeGuide()
{
    unscheduleWait();
    removeSelectBox();
    // Can be null when no map is on screen, so the uses below check it.
    GameMap* const map = mapOnScreen();
    if (map && m_eGuide == TaskGuideGiftBox)
        map->resetFloatingAreaBaseInitPos(); // which was for the gift only
    if (m_eGuide == TaskGuideFishing || m_eGuide == TaskGuideNetFishing)
        CFishingGuideLayer::end();
    m_nStep = 0;
    // Reset only after the tests above, which need to know the guide. From here on updateStep does
    // nothing for this layer.
    m_eGuide = TaskGuideNone;
    if (map && GameScene::sharedInstance()->getPanZoomLayer())
        GameScene::sharedInstance()->getPanZoomLayer()->unLockTouch();
}

void CTaskGuideLayer::onEnter()
{
    // Guides without a pointer leave the hand and the light spot null, so code shared by all
    // guides has to check for that.
    if (hasPointer(m_eGuide))
    {
        constexpr int aboveDarkness = 1;
        constexpr int darkness = 100;
        constexpr int darknessOnArrival = 128;
        m_pArrow = GuideHand::create();
        m_pArrow->setVisible(false);
        // The order of 1 keeps the hand above the light spot, which is added later with the
        // default order.
        addChild(m_pArrow, aboveDarkness);
        m_pLightSpot =
            LightSpot::create(0.8f, 0.95f, m_eGuide == TaskGuideSecondFarmArrival ? darknessOnArrival : darkness);
        GlobalData::instance()->setIsLightOn(false);
        if (m_pLightSpot)
            addChild(m_pLightSpot);
        lightUp({}, 0);
    }
    startTouches(this, false);
    Layer::onEnter();
    // The phase has to be known before the first step runs. updateStep stands last because it may
    // dismiss the guide at once, as it does for TaskGuideWatering.
    m_ePhase = getFirstPhase(m_eGuide);
    updateStep();
}

void CTaskGuideLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

// The steps

bool CTaskGuideLayer::isInProgress(TaskGuide guide)
{
    return m_spInstance && m_spInstance->m_eGuide == guide;
}

bool CTaskGuideLayer::isLockingTouch()
{
    // A guide without a light spot doesn't lock touches, and neither does the absence of a guide.
    return m_spInstance && m_spInstance->m_pLightSpot && m_spInstance->m_pLightSpot->isLockingTouch();
}

void CTaskGuideLayer::setShown(bool shown)
{
    if (m_spInstance)
        m_spInstance->setVisible(shown);
}

void CTaskGuideLayer::gotoNextStep()
{
    if (m_spInstance)
        m_spInstance->moveOn();
}

void CTaskGuideLayer::moveOn()
{
    // Cancels a wait that is still pending, which could otherwise advance the guide a second time.
    unscheduleWait();
    updateToNextStep();
}

void CTaskGuideLayer::updateToNextStep(engine::Object*)
{
    // The step may end in dismiss, which can drop the last reference to the layer while its
    // methods are still running.
    const engine::Ref<CTaskGuideLayer> alive(this);
    ++m_nStep;
    updateStep();
}

void CTaskGuideLayer::guideButtonPressed()
{
    updateToNextStep();
}

void CTaskGuideLayer::sceneMoveCallback()
{
    updateToNextStep();
}

/// The HUD's menu or tools, or the popup of a machine, have opened or closed.
void CTaskGuideLayer::onStepCompleted()
{
    // The phases that an opening or closing moves on. The animal guide goes from its first phase
    // to the next, but that one isn't listed, so another call there only repeats the step; two
    // above the first, the call counts again and leads to three above.
    constexpr std::pair<TaskGuide, int> phases[] = {{TaskGuideAnimalAndSelector, TaskGuideStepFirstFocus},
                                                    {TaskGuideAnimalAndSelector, TaskGuideStepFirstFocus + 2},
                                                    {TaskGuideMachineAndSelector, TaskGuideStepSecondFocus},
                                                    {TaskGuideMachineAndSelector, TaskGuideStepSecondFocus + 2},
                                                    {TaskGuideNeighborButton, TaskGuideStepMenu}};
    const engine::Ref<CTaskGuideLayer> alive(this);
    // Only the menu leads on to a friend: after another button, the hand still points there.
    if (m_nStep != 1 || (m_eGuide != TaskGuideVisitVavuzu && m_eGuide != TaskGuideVisitAndReturn))
        hideArrow();
    // Raised before updateStep, so that the routine already sees the new phase.
    if (std::find(std::begin(phases), std::end(phases), std::pair(m_eGuide, static_cast<int>(m_ePhase))) !=
        std::end(phases))
        m_ePhase = static_cast<TaskGuideStep>(m_ePhase + 1);
    // These wait for another button, and no touch would end them.
    if (m_nStep == 1 && (m_eGuide == TaskGuideBarn || m_eGuide == TaskGuideGiftBox))
        return dismiss();
    updateStep();
}

void CTaskGuideLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // The tag tells the guide's own alert from other windows; without this check, a button in
    // another window would move the guide on or end it.
    if (!window || window->getTag() != alertTag)
        return;
    if (index == AlertButtonOk)
        updateToNextStep();
    else
        dismiss();
}

void CTaskGuideLayer::updateStep()
{
    // The same routine is called at each step and without arguments, so it learns of the progress
    // only through members such as m_nStep and m_ePhase. A guide that is missing both here and in
    // updateStepOfItem is dismissed as soon as it starts, so a new one needs an entry in one of
    // them.
    static constexpr std::pair<TaskGuide, void (CTaskGuideLayer::*)()> routines[] = {
        {TaskGuidePlow, &CTaskGuideLayer::updatePlow},
        {TaskGuideAnimalAndSelector, &CTaskGuideLayer::updateFocusPhase},
        {TaskGuideMachineAndSelector, &CTaskGuideLayer::updateFocusPhase},
        {TaskGuideNeighborButton, &CTaskGuideLayer::updateNeighborButton},
        {TaskGuideVisitVavuzu, &CTaskGuideLayer::updateVisitVavuzu},
        {TaskGuideJamSelector, &CTaskGuideLayer::updateChangeOutputSelector},
        {TaskGuideOutputSelector1, &CTaskGuideLayer::updateChangeOutputSelector},
        {TaskGuideOutputSelector2, &CTaskGuideLayer::updateChangeOutputSelector},
        {TaskGuideOutputSelector3, &CTaskGuideLayer::updateChangeOutputSelector},
        {TaskGuideFertilize, &CTaskGuideLayer::updateShowFertilizer},
        {TaskGuideWaterAppleTree, &CTaskGuideLayer::updateWaterAppleTree},
        {TaskGuideFarmName, &CTaskGuideLayer::updateNameStep},
        {TaskGuideFeedCow, &CTaskGuideLayer::updateFeedCow},
        {TaskGuideAddMilk, &CTaskGuideLayer::updateAddMilkToCheeseMachine},
        {TaskGuideBatchProduction, &CTaskGuideLayer::updateBatchProduction},
        {TaskGuideGallerySet, &CTaskGuideLayer::updateGalleryFinishSet},
        {TaskGuideVisitAndReturn, &CTaskGuideLayer::updateVisitVavuzu},
        {TaskGuideGalleryRegister, &CTaskGuideLayer::updateGalleryRegisterObj},
        {TaskGuideGarden, &CTaskGuideLayer::updateShowGardenGuidePanel},
        {TaskGuideStoreOrWarehouse, &CTaskGuideLayer::updateGoToStoreAndCheckWareHouse},
        {TaskGuideSmelting, &CTaskGuideLayer::updateTaskOpenProcRoomShowSmelt},
        {TaskGuidePetHouse, &CTaskGuideLayer::updateTaskOpenPetHouse},
        {TaskGuideFindObject, &CTaskGuideLayer::updateFindObjGuide},
        {TaskGuideHelicopter, &CTaskGuideLayer::updateHelicopterGuide},
        {TaskGuideExpandSecondFarm, &CTaskGuideLayer::updateExpandSFTile},
        {TaskGuideDriftBottle, &CTaskGuideLayer::updateShowDriftBottle},
        {TaskGuideFishingSlides, &CTaskGuideLayer::showFishingGuide},
        {TaskGuideProduceItem, &CTaskGuideLayer::updateProductItemFromMachine},
        {TaskGuideFindTree, &CTaskGuideLayer::updateFindTreeAndFertilize},
        {TaskGuideResortPlow, &CTaskGuideLayer::updateWaterPlow},
        {TaskGuideResortTile, &CTaskGuideLayer::updateExpandResortTile},
        {TaskGuideResortOrder, &CTaskGuideLayer::updateResortOrder},
        {TaskGuideResortStore, &CTaskGuideLayer::updateResortOpenStore},
        {TaskGuideGoFishing, &CTaskGuideLayer::updateTaskGoFishing},
        {TaskGuideExpandSecondFarm2, &CTaskGuideLayer::updateExpandSFTile},
        {TaskGuideLabBarn, &CTaskGuideLayer::updateGuideToLabBarn},
        {TaskGuideLightHouse, &CTaskGuideLayer::updateGuideToLightHouse},
        {TaskGuideNeighborFertilize, &CTaskGuideLayer::updateGuideNeighborAddFertilizer},
        {TaskGuideGoBackHome, &CTaskGuideLayer::updateGoBackHome},
        {TaskGuideBuyRoads, &CTaskGuideLayer::updateBuyRoads},
        {TaskGuideTodo, &CTaskGuideLayer::updateTodoGuide},
        {TaskGuideFishing, &CTaskGuideLayer::updateFishingFeatureGuide},
        {TaskGuideSecondFarmArrival, &CTaskGuideLayer::updateSecondFarm0},
        {TaskGuideWoodTrees, &CTaskGuideLayer::updateSecondFarm1},
        {TaskGuideResort, &CTaskGuideLayer::updateGuideResort},
        {TaskGuideResortOrderPoint, &CTaskGuideLayer::updateResortOrderPoint},
        {TaskGuideNetFishing, &CTaskGuideLayer::updateNetFishingFeatureGuide},
        {TaskGuidePlaceBought, &CTaskGuideLayer::updateAutoShowDetail},
        {TaskGuideGoToSecondFarm, &CTaskGuideLayer::updateGoToSecondFarm},
        {TaskGuideShop, &CTaskGuideLayer::updateShowShopPanel},
        {TaskGuideBarn, &CTaskGuideLayer::updateShowBarnPanel},
        {TaskGuideGiftBox, &CTaskGuideLayer::updateShowGiftBoxPanel},
        {TaskGuideCollectStory, &CTaskGuideLayer::updateShowArrowToCollectTask},
        {TaskGuideDailyQuest, &CTaskGuideLayer::updateArrowToDailyQuest},
        {TaskGuideHotel, &CTaskGuideLayer::updateMoveToHotelAndOpenPanel},
        {TaskGuideFurnitureShop, &CTaskGuideLayer::guideFurnitureShop},
        {TaskGuideFurnitureShop2, &CTaskGuideLayer::guideFurnitureShop},
        {TaskGuideGeneralPanel, &CTaskGuideLayer::updateGuideGeneralPanel},
        {TaskGuideBuildingPanel, &CTaskGuideLayer::updateTaskGuideBuildingPanel},
        {TaskGuidePlant, &CTaskGuideLayer::updateTaskGuidePlant},
        {TaskGuideHarvestCrops, &CTaskGuideLayer::updateTaskGuideHarvestCrops},
        {TaskGuideHarvestTree, &CTaskGuideLayer::updateTaskGuideHarvestTree},
        {TaskGuideFertilizeOrWater, &CTaskGuideLayer::updateTaskGuideUseFilterlizeWater},
        {TaskGuideCollectAnimal, &CTaskGuideLayer::updateTaskGuideCollectAnimal},
        {TaskGuideCollectMachine, &CTaskGuideLayer::updateTaskGuideCollectMachine},
        {TaskGuideCollectCollectable, &CTaskGuideLayer::updateTaskGuideCollectCollectable}};
    // Returns right after the matching routine. That routine may dismiss the guide and set
    // m_eGuide to TaskGuideNone, so nothing below should look at it again.
    for (const auto& [guide, routine] : routines)
        if (guide == m_eGuide)
            return (this->*routine)();
    updateStepOfItem();
}

/// The guides that are about one item, whatever the task names, and those that only open something: an invisible layer
/// that stayed would refuse the back key.
void CTaskGuideLayer::updateStepOfItem()
{
    constexpr int wholeMap = -1;
    switch (m_eGuide)
    {
    case TaskGuideFocusMachine:
        return focusAreaBase(10);
    case TaskGuideFocusAnimal:
    case TaskGuideAnimalInput:
        return focusAreaBase(6);
    case TaskGuideFocusBuilding:
        return focusAreaBase(100234);
    case TaskGuideWholeMap:
        return focusAreaBase(wholeMap);
    case TaskGuideMachineInput1:
    case TaskGuideMachineInput2:
    case TaskGuideMachine:
        return focusAreaBase(70);
    case TaskGuideRemoveItem:
        return updateRemoveItemStep(100);
    case TaskGuideMoveItem:
        return updateMoveItemStep(50);
    case TaskGuideFlipItem:
        return updateFilpItemStep(1001);
    case TaskGuideWatering:
        showWateringGuideNavigationLayer(hudOnScreen());
        return dismiss();
    case TaskGuideBuildPond:
        showBuildPondGuideNavigationLayer(hudOnScreen());
        return dismiss();
    case TaskGuideChickenSummary:
        queueSummary("lessonNewHand_ChickenCoop.ccbi", "tutorial_lesson_summarize_eggs");
        return dismiss();
    case TaskGuideBeeSummary:
        queueSummary("lessonNewHand_Bee.ccbi", nullptr);
        return dismiss();
    case TaskGuideMapEditorSlides2:
        showSlides("Guide_map_editor02.ccbi");
        return dismiss();
    case TaskGuideMapEditorSlides:
        showSlides("Guide_map_editor.ccbi");
        return dismiss();
    // closeGuide leaves this value behind. A late call for a closed guide must not reach dismiss,
    // which is static and would end the guide that has taken its place.
    case TaskGuideNone:
        return;
    default:
        return dismiss(); // scripts know the others
    }
}

void CTaskGuideLayer::delayTime(float seconds)
{
    // The wait runs as an action of this layer. At its end delaySeconds goes through moveOn, which
    // also cancels a wait scheduled in the other way.
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &CTaskGuideLayer::delaySeconds})}));
}

void CTaskGuideLayer::delaySeconds()
{
    moveOn();
}

void CTaskGuideLayer::refresh()
{
    constexpr int neverAgain = 100000000;
    Layer::refresh();
    // Stands before the early return, so that it runs at each refresh and not just once the time
    // is up.
    unlockWhenStuck();
    // The span is in milliseconds and the limit in seconds. The limit has to be passed, not just
    // reached.
    if (QMUtils::getMilliSpan(m_nStartMs) / 1000 <= m_nTimeLimit)
        return;
    m_bNeedShowFertilizeNeighbourGuide = false;
    // Without a new limit, each later refresh would schedule the exit again. The new one,
    // 100000000 seconds, is more than three years.
    m_nTimeLimit = neverAgain;
    scheduleToExit();
}

// The entries made with function are static and act on the running guide or on the shared flags,
// so scripts can call them without a layer; those made with method need one. Scripts find them by
// these strings, odd spellings such as "NeighBor" included, so a rename in C++ must leave the
// strings alone.
static const auto binding =
    engine::ScriptClass<CTaskGuideLayer, engine::Layer>("Game", "CTaskGuideLayer")
        .method("init", &CTaskGuideLayer::init)
        .method("onEnter", &CTaskGuideLayer::onEnter)
        .method("onExit", &CTaskGuideLayer::onExit)
        .method("ccTouchBegan", &CTaskGuideLayer::ccTouchBegan)
        .method("ccTouchMoved", &CTaskGuideLayer::ccTouchMoved)
        .method("ccTouchEnded", &CTaskGuideLayer::ccTouchEnded)
        .function("show", &CTaskGuideLayer::show)
        .function("showArrowToNodeOnMap", &CTaskGuideLayer::showArrowToNodeOnMap)
        .function("dismiss", &CTaskGuideLayer::dismiss)
        .function("instance", &CTaskGuideLayer::instance)
        .function("gotoNextStep", &CTaskGuideLayer::gotoNextStep)
        .function("isInProgress", &CTaskGuideLayer::isInProgress)
        .function("getIsNeedFocusPlowMenu", &CTaskGuideLayer::getIsNeedFocusPlowMenu)
        .function("setIsNeedFocusPlowMenu", &CTaskGuideLayer::setIsNeedFocusPlowMenu)
        .function("setMoveSelectionPopup", &CTaskGuideLayer::setMoveSelectionPopup)
        .function("getTaskIconPosition", &CTaskGuideLayer::getTaskIconPosition)
        .function("setTaskIconPosition", &CTaskGuideLayer::setTaskIconPosition)
        .function("isNeighBorCellNeedShowGuide", &CTaskGuideLayer::isNeighBorCellNeedShowGuide)
        .function("setNeighBorCellNeedShowGuide", &CTaskGuideLayer::setNeighBorCellNeedShowGuide)
        .function("isAddNeighborShowGuide", &CTaskGuideLayer::isAddNeighborShowGuide)
        .function("setAddNeighborShowGuide", &CTaskGuideLayer::setAddNeighborShowGuide)
        .function("getCurrentGuideItemID", &CTaskGuideLayer::getCurrentGuideItemID)
        .function("setCurrentGuideItemID", &CTaskGuideLayer::setCurrentGuideItemID)
        .function("getInGalleryGuideMode", &CTaskGuideLayer::getInGalleryGuideMode)
        .function("setInGalleryGuideMode", &CTaskGuideLayer::setInGalleryGuideMode)
        .method("onStepCompleted", &CTaskGuideLayer::onStepCompleted)
        .method("focusPlowMenu", &CTaskGuideLayer::focusPlowMenu);
