#include "Engine/Input/Touch.h"
#include "Game/Guide/Task/CTaskGuideLayer.h"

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
    default:
        dismiss();
    }
    return true;
}

void CTaskGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CTaskGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_ptArrowStart = touch->getLocation();
    m_bTouching = false;
}
