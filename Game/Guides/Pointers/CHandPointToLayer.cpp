/*
 * Shows a hand at a world point shortly after the layer enters the stage, and takes the layer away
 * when a touch it accepted ends. Entering schedules addHand, which builds the sprite once and
 * opens the layer to touches. Point and direction are kept in fields, so they can be set before
 * the hand exists or while it shows.
 */
#include "Game/Guides/Pointers/CHandPointToLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr float waitSeconds = 0.1f;
constexpr float pointingDown = 217;  ///< degrees
constexpr float pointingAside = 397; ///< before the animation turns it further
}

CHandPointToLayer* CHandPointToLayer::create(const engine::Point& point)
{
    const auto layer = new CHandPointToLayer(point);
    return engine::autoreleased(layer, layer->init());
}

CHandPointToLayer::~CHandPointToLayer() = default;

void CHandPointToLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, false);
    scheduleOnce({this, &CHandPointToLayer::addHand}, waitSeconds);
}

void CHandPointToLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

void CHandPointToLayer::addHand(float)
{
    if (m_hand)
        return;
    m_acceptsTouches = true;
    m_hand = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
    m_hand->setAnchorPoint({0, 1});
    m_hand->setRotation(pointingDown);
    m_hand->setPosition(convertToNodeSpace(m_point));
    addChild(m_hand);
    GameUtil::setupArrowAnimation(m_hand, m_isVertical, 1, false);
}

void CHandPointToLayer::setHandPos(const engine::Point& point)
{
    m_point = point;
    if (m_hand)
        m_hand->setPosition(convertToNodeSpace(point));
}

void CHandPointToLayer::setDirection(bool vertical)
{
    m_isVertical = vertical;
    // Brings the hand now instead of after the wait, since the next line needs m_hand. The
    // scheduled call later finds the hand and returns.
    addHand();
    m_hand->setRotation(pointingAside);
    GameUtil::setupArrowAnimation(m_hand, vertical, 1, false);
}

void CHandPointToLayer::setHandScale(float scale)
{
    // A scale given before the hand exists is not kept, unlike the point and the direction.
    if (m_hand)
        m_hand->setScale(scale);
}

bool CHandPointToLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return m_acceptsTouches;
}

void CHandPointToLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    removeFromParent();
}
