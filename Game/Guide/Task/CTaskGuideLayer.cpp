/*
 * Runs one task guide at a time as a layer in the game scene. show() or showArrowToNodeOnMap()
 * fills in a new layer, and start() ends the running guide and adds the new one. onEnter() then
 * prepares the hand, the light and the touch input and runs the first updateStep(). From there
 * m_eGuide picks the handler and m_nStep its stage; a finished camera move or delay raises m_nStep
 * and calls updateStep() again. dismiss() removes the guide and clears the state that guides
 * share, while closeGuide() only stops its steps.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/GlobalData.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Fx/LightSpot.h"
#include "Game/Map/GameMap.h"
#include "Game/Map/LayerPanZoom.h"
#include "Game/MapObject/RareSeeds/RareSeedsController.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <utility>

using engine::Point;

namespace
{
constexpr int layerTag = 1993;
constexpr int layerZOrder = 100000000;
constexpr int maskTag = 17041911; ///< below the tips of some guides
constexpr int alertTag = 20170419;
constexpr int usualPriority = -129;
// Used for both the light spot and the layer's own touch delegate, so the two stay level during
// the fishing guide.
constexpr int fishingPriority = -132;

/// These only open a panel of their own.
bool hasPointer(TaskGuide guide)
{
    return guide != TaskGuideWatering && guide != TaskGuideChickenSummary && guide != TaskGuideBuildPond;
}
}

CTaskGuideLayer* CTaskGuideLayer::instance()
{
    return m_spInstance;
}

// Beginning and end

int CTaskGuideLayer::show(TaskGuide guide, int subTaskId, int storyId, int producerId, int itemId, int x, int y,
                          const std::string& text, int count)
{
    // Set before the layer exists, so it changes even when none can be made.
    // showArrowToNodeOnMap() does not set it.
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
    // Some guides read this as a decimal item id: "12" becomes 12, and an empty text becomes 0,
    // which stands for any item.
    layer->m_strText = text;
    layer->start();
    // start() sets this to 0 before the first step, so the result of an earlier guide cannot come
    // back here.
    return m_nRetID;
}

void CTaskGuideLayer::showArrowToNodeOnMap(engine::Node* node)
{
    // A null node makes no layer, and the guide that runs stays as it is.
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
    m_bDismissLocked = false;
    // Has to come before m_spInstance is set, or it would end this new guide and not the former
    // one.
    dismiss();
    m_spInstance = this;
    m_nRetID = 0;
    m_bMoveSelectionPopupPressCross = false;
    // Comes last, because entering the scene runs onEnter() and with it the first step, which may
    // already call dismiss() and needs m_spInstance to be this layer.
    GameScene::sharedInstance()->addChild(this, layerZOrder, layerTag);
}

// Ends the running guide, if any, and removes it from the scene. A locked guide makes the call do
// nothing.
void CTaskGuideLayer::dismiss()
{
    if (m_spInstance && m_spInstance->m_bDismissLocked)
        return;
    // These are reset even when no guide runs.
    m_bNeedNeighborCellShowGuide = false;
    m_nCurrentGuideItemID = 0;
    m_nCurrentGuideItemCount = 0;
    m_bInGalleryTaskGuide = false;
    // The reference keeps the layer alive until the end of this function, after removeFromParent()
    // has let go of it. With m_spInstance already null, a nested dismiss() finds no guide and
    // returns.
    const engine::Ref<CTaskGuideLayer> guide = std::exchange(m_spInstance, nullptr);
    if (!guide)
        return;
    guide->closeGuide();
    guide->hideArrow();
    isNeedFocusPlowMenu = false;
    guide->removeFromParent();
    // The mask is a child of the scene and not of the guide, so it has to be removed separately.
    GameScene::sharedInstance()->removeChildByTag(maskTag);
}

CTaskGuideLayer::CTaskGuideLayer() = default;

CTaskGuideLayer::~CTaskGuideLayer()
{
    // A guide that was dismissed or replaced is no longer m_spInstance, and must not wipe the
    // state its successor now uses.
    if (m_spInstance != this)
        return;
    m_spInstance = nullptr;
    m_bNeedNeighborCellShowGuide = false;
    m_nCurrentGuideItemID = 0;
    m_nCurrentGuideItemCount = 0;
    m_bInGalleryTaskGuide = false;
}

bool CTaskGuideLayer::init()
{
    return Layer::init();
}

// Stops the steps but leaves the layer, the hand and the light in place; dismiss() does the
// removal.
void CTaskGuideLayer::closeGuide()
{
    unscheduleWait();
    m_nStep = 0;
    // With this kind updateStep() returns at once, so a callback that still arrives has no effect.
    m_eGuide = TaskGuideNone;
    GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    if (map && GameScene::sharedInstance()->getPanZoomLayer())
        GameScene::sharedInstance()->getPanZoomLayer()->unLockTouch();
}

void CTaskGuideLayer::onEnter()
{
    const bool isFishing = m_eGuide == TaskGuideFishing;
    // For the other guides the hand and the light spot are never made here.
    if (hasPointer(m_eGuide))
    {
        constexpr int darkness = 100;
        constexpr int darknessOnArrival = 128;
        m_pArrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
        m_pArrow->setAnchorPoint({0, 1});
        m_pArrow->setRotation(restingAngle);
        m_pArrow->setVisible(false);
        addChild(m_pArrow);
        m_pLightSpot =
            LightSpot::create(0.8f, 0.95f, m_eGuide == TaskGuideSecondFarmArrival ? darknessOnArrival : darkness);
        GlobalData::instance()->setIsLightOn(false);
        // The light spot may be null; the guide then goes on without it.
        if (m_pLightSpot)
        {
            if (isFishing)
                m_pLightSpot->setPriority(fishingPriority);
            addChild(m_pLightSpot);
        }
        lightUp({}, 0);
    }
    // Registered before the first step, so that onExit() has a delegate to remove if that step
    // dismisses the guide.
    engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(
        this, isFishing ? fishingPriority : usualPriority, false);
    Layer::onEnter();
    m_ePhase = m_eGuide == TaskGuideWaterAppleTree ? TaskGuideStepWater : TaskGuideStepSelector;
    updateStep();
}

void CTaskGuideLayer::onExit()
{
    engine::Director::instance()->getTouchDispatcher()->removeDelegate(this);
    Layer::onExit();
}

// The steps

bool CTaskGuideLayer::isInProgress(TaskGuide guide)
{
    return m_spInstance && m_spInstance->m_eGuide == guide;
}

// Safe to call at any time from outside: without a guide nothing happens.
void CTaskGuideLayer::gotoNextStep()
{
    if (m_spInstance)
        m_spInstance->moveOn();
}

// Drops the wait of the old step first, or its condition would still be tested during the next
// one.
void CTaskGuideLayer::moveOn()
{
    unscheduleWait();
    updateToNextStep();
}

// Handlers raise m_nStep themselves when they start something that takes time, and this raises it
// again at the end. A camera move thus goes from 0 to 1 while it runs and to 2 on arrival, which
// is why handlers act on even steps.
void CTaskGuideLayer::updateToNextStep(engine::Object*)
{
    // The new step may dismiss the guide, which could otherwise destroy this object while its
    // method still runs.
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

/// Of the HUD's menu, its tools and the popup of a machine.
void CTaskGuideLayer::onStepCompleted()
{
    hideArrow();
}

void CTaskGuideLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Windows with another tag belong to someone else and must not move the guide.
    if (!window || window->getTag() != alertTag)
        return;
    if (index == AlertButtonOk)
        updateToNextStep();
    else
        dismiss();
}

// Hands over to the handler of this guide. The handler looks at m_nStep itself, so calling this
// again during an odd step is harmless where only even ones have a case.
void CTaskGuideLayer::updateStep()
{
    switch (m_eGuide)
    {
    case TaskGuideNone:
        return;
    case TaskGuidePlow:
        return updatePlow();
    case TaskGuideFindObject:
        return updateFindObjGuide();
    case TaskGuideStoreOrWarehouse:
        return updateGoToStoreAndCheckWareHouse();
    case TaskGuideFeedCow:
        return updateFeedCow();
    case TaskGuideAddMilk:
        return updateAddMilkToCheeseMachine();
    case TaskGuideShop:
        return updateShowShopPanel();
    case TaskGuideBarn:
        return updateShowBarnPanel();
    case TaskGuideGiftBox:
        return updateShowGiftBoxPanel();
    case TaskGuideFertilize:
        return updateShowFertilizer();
    case TaskGuideLabBarn:
        return updateGuideToLabBarn();
    case TaskGuidePlant:
        return updateTaskGuidePlant();
    case TaskGuideHarvestCrops:
        return updateTaskGuideHarvestCrops();
    case TaskGuideFertilizeOrWater:
        return updateTaskGuideUseFilterlizeWater();
    case TaskGuideCollectAnimal:
        return updateTaskGuideCollectAnimal();
    case TaskGuideCollectMachine:
        return updateTaskGuideCollectMachine();
    case TaskGuideWaterAppleTree:
        return updateWaterAppleTree();
    case TaskGuideFindTree:
        return updateFindTreeAndFertilize();
    case TaskGuideLightHouse:
        return updateGuideToLightHouse();
    case TaskGuideGeneralPanel:
        return updateGuideGeneralPanel();
    case TaskGuideBuildingPanel:
        return updateTaskGuideBuildingPanel();
    case TaskGuideHarvestTree:
        return updateTaskGuideHarvestTree();
    case TaskGuideCollectCollectable:
        return updateTaskGuideCollectCollectable();
    case TaskGuideJamSelector:
    case TaskGuideOutputSelector1:
    case TaskGuideOutputSelector2:
    case TaskGuideOutputSelector3:
        return updateChangeOutputSelector();
    case TaskGuideProduceItem:
        return updateProductItemFromMachine();
    case TaskGuideFishing:
        return updateFishingFeatureGuide();
    case TaskGuideNetFishing:
        return updateNetFishingFeatureGuide();
    case TaskGuideFishingSlides:
        return showFishingGuide();
    case TaskGuideGoFishing:
        return updateTaskGoFishing();
    default:
        // The other kinds would stay for ever.
        NOT_BUILT_YET;
        dismiss();
    }
}

// Has the condition polled until it is replaced or unscheduled; only one can be pending.
void CTaskGuideLayer::scheduleWait(void (CTaskGuideLayer::*condition)())
{
    // Must precede the assignment, since it sets m_condition to null. It also stops a running
    // delayTime(), so a delay has to be started after this call.
    unscheduleWait();
    m_condition = condition;
    schedule({this, &CTaskGuideLayer::testCondition});
}

void CTaskGuideLayer::testCondition(float)
{
    // The condition may dismiss the guide, so the layer is held until the call returns.
    const engine::Ref<CTaskGuideLayer> alive(this);
    if (m_condition)
        (this->*m_condition)();
}

void CTaskGuideLayer::unscheduleWait()
{
    m_condition = nullptr;
    unschedule({this, &CTaskGuideLayer::testCondition});
    // Cancels a pending delayTime() too, whose callback would otherwise advance a later step.
    stopAllActions();
}

// Moves to the next step after this time, unless unscheduleWait() comes first.
void CTaskGuideLayer::delayTime(float seconds)
{
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &CTaskGuideLayer::delaySeconds})}));
}

void CTaskGuideLayer::delaySeconds()
{
    moveOn();
}

void CTaskGuideLayer::refresh()
{
    Layer::refresh();
}
