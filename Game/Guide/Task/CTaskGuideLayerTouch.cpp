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
        if (m_nStep == 1 && !isInLight)
            dismiss();
        break;
    case TaskGuideFertilize:
        if (!isInLight || m_nStep == 7)
            dismiss();
        break;
    case TaskGuideFindTree:
        if (!isInLight)
            dismiss();
        break;
    case TaskGuideWaterAppleTree:
        touchAppleTree(way);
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
    const int touches = m_ePhase - TaskGuideStepWater;
    if (touches > 2)
        return;
    const float reach = getApp()->getGraphicsContext()->adjustedScale(touches == 0 ? 50.f : 60.f);
    if (touches == 2 || std::abs(way.x) > reach || std::abs(way.y) > reach)
        return dismiss();
    AreaBase* const tree = CGameMapHelper::getArea(appleTree);
    const bool grows = tree && tree->remainingProcessingTimeInPercentage() < 100;
    m_ePhase = static_cast<TaskGuideStep>(TaskGuideStepWater + (grows ? 2 : 1));
    hideArrow();
    updateStep();
}

void CTaskGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CTaskGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_ptArrowStart = touch->getLocation();
    m_bTouching = false;
}
