/*
 * Decides what a touch means for the running guide. ccTouchBegan asks goesOnAfter, which judges by
 * the guide, its step and the distance from the light, and dismisses the guide when the answer is
 * false. Guides that count touches in m_ePhase have helpers that move the phase on and update the
 * step, or dismiss the guide themselves. ccTouchEnded notes the time, from which unlockWhenStuck
 * tells that a locked guide has stood still for too long.
 */
#include "Engine/Input/Touch.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandLayer.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <cmath>

namespace
{
constexpr int firstPlowStepToLeave = 5; ///< the tools lie open, and the hand points among them

// A square, edges included: with a reach of 25, a touch at (25, 25) counts although it is about 35
// away.
bool isNear(const engine::Point& way, float reach)
{
    return std::abs(way.x) <= reach && std::abs(way.y) <= reach;
}
}

/// Every touch reaches the game too. Most end the guide: the player goes on alone.
bool CTaskGuideLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A second tap on the button that started the guide isn't meant for the farm.
    constexpr int timeForSecondTap = 400; // milliseconds
    const bool isSecondTap = QMUtils::getMilliSpan(m_shownAt) < timeForSecondTap;
    // Set at each touch, in both directions, so that the first touch after the 400 milliseconds
    // reaches the farm again.
    GameUtil::setSwallowTouchEventEnabled(static_cast<engine::TouchDelegate*>(this), isSecondTap);
    if (isSecondTap)
        return true;
    // The guide can be dismissed below, here or inside goesOnAfter, and this reference keeps the
    // layer until the end of the method.
    const engine::Ref<CTaskGuideLayer> alive(this);
    m_ptArrowStart = touch->getLocation();
    m_bTouching = true;
    // Once stuck, the guide ends without asking goesOnAfter, which could still move it a step on.
    if (m_isStuck || !goesOnAfter(touch))
        dismiss();
    return true;
}

/// Whether the guide still has something to show when the player touches here.
bool CTaskGuideLayer::goesOnAfter(engine::Touch* touch)
{
    const engine::Point way = touch->getLocation() - m_litPoint;
    const bool isInLight = std::hypot(way.x, way.y) <= m_litRadius;
    const bool isInSquare = isNear(way, m_litRadius);
    switch (m_eGuide)
    {
    case TaskGuidePlow:
        // A radius of 0 means that nothing is lit, so no touch can miss.
        return isInLight || m_litRadius == 0 || m_nStep < firstPlowStepToLeave;
    case TaskGuideVisitVavuzu:
    case TaskGuideFarmName:
    case TaskGuideRemoveItem:
    case TaskGuideMoveItem:
    case TaskGuideVisitAndReturn:
    case TaskGuideNeighborFertilize:
    case TaskGuideSecondFarmArrival:
    case TaskGuideResort:
    case TaskGuideResortOrderPoint:
    case TaskGuidePlaceBought:
    case TaskGuideBarn:
    case TaskGuideGiftBox:
        // These guides take no notice of touches and go on.
        break;
    case TaskGuideAnimalAndSelector:
    case TaskGuideMachineAndSelector:
    case TaskGuideNeighborButton:
        touchPhase(way);
        break;
    case TaskGuideWholeMap:
        if (GameMapExpandLayer* const land = controllers()->getMapTileController(-1)->getGameMapExpandLayer())
            land->drawAndRunAnimation(false);
        return false;
    case TaskGuideJamSelector:
    case TaskGuideOutputSelector1:
    case TaskGuideOutputSelector2:
    case TaskGuideOutputSelector3:
        touchSelector(way);
        break;
    case TaskGuideWaterAppleTree:
        touchAppleTree(way);
        break;
    case TaskGuideFlipItem:
        // A touch beside the object is ignored and doesn't end the guide.
        if (m_pFocusArea && m_pFocusArea->isInBoundingBox(touch))
            mapOnScreen()->onMapObjSelected(m_pFocusArea);
        break;
    case TaskGuideFeedCow:
    case TaskGuideExpandSecondFarm:
    case TaskGuideExpandSecondFarm2:
    case TaskGuideTodo:
        return touchAroundButton(way);
    case TaskGuideBatchProduction:
        return touchBatchProduction();
    case TaskGuideShop:
        return m_nStep != 1 || isInLight;
    case TaskGuideGallerySet:
    case TaskGuideGalleryRegister:
        return m_nStep != 3 || isInLight;
    case TaskGuideFertilize:
        // At step 7 a touch ends the guide even in the light.
        return isInLight && m_nStep != 7;
    case TaskGuideDriftBottle:
        return m_nStep == 5 || (isInLight && m_nStep != 7);
    case TaskGuideProduceItem:
    case TaskGuideFindTree:
        return isInLight;
    case TaskGuideResortPlow:
    case TaskGuideBuyRoads:
        return isInSquare;
    case TaskGuideResortTile:
        // The square is tested first, so a touch outside it ends the guide without asking the
        // script.
        return isInSquare && touchResortTile();
    case TaskGuideFishing:
        touchFishingGuide(way);
        break;
    case TaskGuideNetFishing:
        touchNetFishingGuide();
        break;
    case TaskGuideGoToSecondFarm:
        controllers()->getNodeQueueManager()->clearQueue();
        return false;
    case TaskGuideDailyQuest:
        return m_nStep <= 1;
    // A guide that isn't listed above ends with the first touch.
    default:
        return false;
    }
    return true;
}

/// The guides of two objects and of the neighbours' button: each touch on what is lit shows the next thing.
void CTaskGuideLayer::touchPhase(const engine::Point& way)
{
    // One row for each phase that waits for a touch. The second focus of the machine guide has its
    // middle at {12, 0} and a reach of 12, so x may be 0 to 24 and y -12 to 12, counted from the
    // light.
    constexpr struct
    {
        TaskGuide guide;
        int phase;
        engine::Point middle; ///< of where the touch counts, from the light's
        float reach;
    } places[] = {{TaskGuideAnimalAndSelector, TaskGuideStepFirstFocus, {}, 12},
                  {TaskGuideAnimalAndSelector, TaskGuideStepFirstFocus + 1, {}, 25},
                  {TaskGuideMachineAndSelector, TaskGuideStepSecondFocus, {12, 0}, 12},
                  {TaskGuideMachineAndSelector, TaskGuideStepSecondFocus + 1, {}, 25},
                  {TaskGuideNeighborButton, TaskGuideStepMenu, {}, 50}};
    for (const auto& place : places)
    {
        if (place.guide != m_eGuide || place.phase != m_ePhase)
            continue;
        if (!isNear(way - place.middle, place.reach))
            return dismiss();
        // The phase has to change before updateStep, which would otherwise find the old one.
        m_ePhase = static_cast<TaskGuideStep>(m_ePhase + 1);
        hideArrow();
        return updateStep();
    }
    // Phases without a row ignore touches, except for the last, where a touch ends the guide. For
    // the animal guide these are the first focus + 2 and + 3.
    const int lastPhase = m_eGuide == TaskGuideAnimalAndSelector    ? TaskGuideStepFirstFocus + 3
                          : m_eGuide == TaskGuideMachineAndSelector ? TaskGuideStepSecondFocus + 3
                                                                    : TaskGuideStepMenuOpen;
    if (m_ePhase == lastPhase)
        dismiss();
}

/// Panels open above the button. False beside them.
bool CTaskGuideLayer::touchAroundButton(const engine::Point& way)
{
    constexpr float reach = 50;
    constexpr float reachAbove = 200;
    // From 50 below the light to 200 above it: (0, 150) counts, (0, -60) doesn't.
    if (std::abs(way.x) > reach || way.y < -reach || way.y > reachAbove)
        return false;
    hideArrow();
    updateStep();
    return true;
}

bool CTaskGuideLayer::touchBatchProduction()
{
    constexpr int lastStepToOpen = 3;
    // Where the player touches doesn't matter here. A tap at step 3 still goes on and makes it 4,
    // so that a further tap returns false and ends the guide.
    if (m_nStep > lastStepToOpen)
        return false;
    ++m_nStep;
    hideArrow();
    delayTime(0.5f);
    return true;
}

/// Pieces of the resort are unlocked one after another.
bool CTaskGuideLayer::touchResortTile()
{
    constexpr int freeTiles = 2;
    hideArrow();
    // Pieces 1 and 2 need no check. For piece 5 the script is asked whether 4 is unlocked, and if
    // not, the guide ends.
    if (m_nStep != 3 || m_nItemId <= freeTiles)
        return true;
    return CLuaHelper::askBool("resort/controller.lua", "Resort_IsTileUnlockedById", {m_nItemId - 1});
}

/// The first taps tell how long it still takes; the next is for the can.
void CTaskGuideLayer::touchAppleTree(const engine::Point& way)
{
    constexpr int appleTree = 48;
    const int touches = m_ePhase - TaskGuideStepWater;
    if (touches > 2)
        return;
    const float reach = getApp()->getGraphicsContext()->adjustedScale(touches == 0 ? 50.f : 60.f);
    // After a touch on a growing tree the count is 2, so the next touch ends the guide wherever it
    // lands.
    if (touches == 2 || !isNear(way, reach))
        return dismiss();
    AreaBase* const tree = CGameMapHelper::getArea(appleTree);
    const bool grows = tree && tree->remainingProcessingTimeInPercentage() < 100;
    // A tree that is ready, or isn't found, gives 1, and further touches near it are answered
    // again until one finds it growing.
    m_ePhase = static_cast<TaskGuideStep>(TaskGuideStepWater + (grows ? 2 : 1));
    hideArrow();
    updateStep();
}

/// A few touches where the light is belong to the choice of a product.
void CTaskGuideLayer::touchSelector(const engine::Point& way)
{
    const int touches = m_ePhase - TaskGuideStepSelector;
    const int allowed = m_eGuide == TaskGuideOutputSelector2 ? 4 : 3;
    const float reach = m_eGuide == TaskGuideOutputSelector3 && touches == 0 ? 30 : 25;
    // The first output selector takes three touches near the light and ends at the fourth, the
    // second takes one more. The jam selector has no such limit and ends just with a touch beside
    // the light.
    if ((m_eGuide != TaskGuideJamSelector && touches == allowed) || !isNear(way, reach))
        return dismiss();
    m_ePhase = static_cast<TaskGuideStep>(m_ePhase + 1);
    updateStep();
}

void CTaskGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CTaskGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_ptArrowStart = touch->getLocation();
    // Waits that compare an object's position or direction hold back until this is false, so that
    // they judge it after the finger has left.
    m_bTouching = false;
    m_litTouchAt = QMUtils::getMilliCount();
}

void CTaskGuideLayer::unlockWhenStuck()
{
    constexpr int patience = 3000; // milliseconds
    // Zero means that no touch has ended yet. The time runs from the end of the last touch, so a
    // player who keeps trying puts the unlocking off.
    if (!m_litTouchAt || !isLockingTouch() || QMUtils::getMilliSpan(m_litTouchAt) <= patience)
        return;
    m_pLightSpot->setLockTouch(false);
    // Makes ccTouchBegan dismiss the guide at the next touch, wherever it is.
    m_isStuck = true;
}
