/*
 * Decides from a touch whether the guide goes on or ends. ccTouchBegan measures how far the tap is
 * from the lit point and judges it by the kind of guide. The apple tree and selector guides count
 * their accepted touches in m_ePhase and run updateStep after each. The touch position also
 * becomes the start of the arrow's next move.
 */
#include "Engine/Input/Touch.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Application/GameApplication.h"
#include "Game/Guide/Task/CTaskGuideLayer.h"
#include "Game/Map/CGameMapHelper.h"
#include "Game/MapObject/AreaBase.h"

#include <cmath>

/// Every touch reaches the game too. Most end the guide: the player goes on alone.
bool CTaskGuideLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_ptArrowStart = touch->getLocation();
    m_bTouching = true;
    const engine::Point way = touch->getLocation() - m_litPoint;
    const bool isInLight = std::hypot(way.x, way.y) <= m_litRadius;
    switch (m_eGuide)
    {
    case TaskGuidePlow:
    case TaskGuideBarn:
    case TaskGuideGiftBox:
        break;
    case TaskGuideShop:
        // Outside step 1 the button isn't being pointed at, so a miss does no harm.
        if (m_nStep == 1 && !isInLight)
            dismiss();
        break;
    case TaskGuideFertilize:
        if (!isInLight || m_nStep == 7)
            dismiss();
        break;
    case TaskGuideJamSelector:
    case TaskGuideOutputSelector1:
    case TaskGuideOutputSelector2:
    case TaskGuideOutputSelector3:
        touchSelector(way);
        break;
    case TaskGuideProduceItem:
    case TaskGuideFindTree:
        if (!isInLight)
            dismiss();
        break;
    case TaskGuideWaterAppleTree:
        touchAppleTree(way);
        break;
    case TaskGuideFishing:
        touchFishingGuide(way);
        break;
    case TaskGuideNetFishing:
        touchNetFishingGuide();
        break;
    default:
        dismiss();
    }
    return true;
}

/// The first taps tell how long it still takes; the next is for the can.
void CTaskGuideLayer::touchAppleTree(const engine::Point& way)
{
    constexpr int appleTree = 48;
    // The phase's distance from TaskGuideStepWater serves as the counter: 0 and 1 check the
    // position, 2 ends the guide on any touch, and higher phases ignore it.
    const int touches = m_ePhase - TaskGuideStepWater;
    if (touches > 2)
        return;
    const float reach = getApp()->getGraphicsContext()->adjustedScale(touches == 0 ? 50.f : 60.f);
    if (touches == 2 || std::abs(way.x) > reach || std::abs(way.y) > reach)
        return dismiss();
    AreaBase* const tree = CGameMapHelper::getArea(appleTree);
    const bool grows = tree && tree->remainingProcessingTimeInPercentage() < 100;
    // A growing tree goes straight to phase 2, from 0 as well as from 1. A missing or finished one
    // goes to phase 1.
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
    // TaskGuideOutputSelector1 accepts touches at counts 0, 1 and 2 and ends at 3;
    // TaskGuideOutputSelector2 accepts one more. The jam selector has no limit, just the reach.
    if ((m_eGuide != TaskGuideJamSelector && touches == allowed) || std::abs(way.x) > reach || std::abs(way.y) > reach)
        return dismiss();
    m_ePhase = static_cast<TaskGuideStep>(m_ePhase + 1);
    updateStep();
}

void CTaskGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CTaskGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger may have moved since the touch began, so the arrow sets out from where it was
    // lifted.
    m_ptArrowStart = touch->getLocation();
    m_bTouching = false;
}
