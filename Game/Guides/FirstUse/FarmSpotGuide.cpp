/*
 * Keeps a light spot and an arrow on a layer of the window's size and tells whether a touch hit
 * the light. addSpot() has to come first and creates both unseen; lightSpot() places and shows
 * them, and putSpotOut() hides them for a later use. Touches arrive between onEnter() and
 * onExit(), and what a hit leads to is left to the derived guides.
 */
#include "Game/Guides/FirstUse/FarmSpotGuide.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"

using engine::Point;

FarmSpotGuide::FarmSpotGuide()
{
    getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
}

void FarmSpotGuide::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void FarmSpotGuide::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

bool FarmSpotGuide::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

bool FarmSpotGuide::lightSpotContaintTouch(engine::Touch* touch)
{
    if (!m_pLightSpot)
        return false;
    // The spot's place is in this layer's coordinates and the touch is in the window's, so the
    // centre is converted before they are compared. The rim doesn't count: with a radius of 80, a
    // touch 80 away misses.
    const Point centre = convertToWorldSpace({m_pLightSpot->getX(), m_pLightSpot->getY()});
    return touch->getLocation().distance(centre) < m_pLightSpot->getRadius();
}

void FarmSpotGuide::addSpot()
{
    constexpr int arrowOrder = 100;
    m_pLightSpot = LightSpot::create(0.8f, 0.95f);
    if (m_pLightSpot)
    {
        m_pLightSpot->setOpacity(0);
        addChild(m_pLightSpot);
    }
    m_pArrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_arrows.png");
    m_pArrow->setVisible(false);
    addChild(m_pArrow, arrowOrder);
    setContentSize(engine::Director::instance()->getWindowSize());
}

void FarmSpotGuide::lightSpot(const Point& place, float radius, const Point& arrowPlace, float arrowGap)
{
    if (!m_pLightSpot || !m_pArrow)
        return;
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    m_pLightSpot->setOpacity(255);
    // Only the radius and the gap are adjusted to the screen. The places are points of this layer
    // already and are taken as they come.
    m_pLightSpot->setup(place.x, place.y, graphics->adjustedScale(radius), false, true, true);
    m_pArrow->setVisible(true);
    m_pArrow->setPosition(arrowPlace + Point(0, graphics->adjustedScale(arrowGap)));
    GameUtil::setupArrowAnimation(m_pArrow, true, 1, false);
}

void FarmSpotGuide::putSpotOut()
{
    if (m_pLightSpot)
    {
        // A radius of 0 leaves nothing to hit, as a hit needs a distance below the radius.
        m_pLightSpot->setup(0, 0, 0, false, false, false);
        m_pLightSpot->setOpacity(0);
    }
    if (m_pArrow)
        m_pArrow->setVisible(false);
}
