/*
 * Brings the camera to an area of the farm, points a hand at it and passes the player's touch on
 * to it. The answer at the touch's beginning is kept in m_areaHandlesTouch and decides who gets
 * the rest. While plots are chosen, the map answers for a seed. The end of a touch closes the
 * layer, whether or not it was passed on.
 */
#include "Game/Guides/Pointers/CFocusAreaBaseLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Session/Application/GameApplication.h"

#include <utility>

using engine::Point;
using engine::Size;

namespace
{
constexpr float cameraSeconds = 0.8f;
constexpr float cameraScale = 0.4f;
constexpr float waitSeconds = 1;

/// The map itself decides what a touch on a plot means while plots are chosen.
GameMap* getMapFor(const AreaBase* object)
{
    GameMap* const map = mapOnScreen();
    const bool choosesPlots = map && map->getState() == GameMapState_register;
    // A cast of null gives null, so a missing object has no map either.
    return choosesPlots && dynamic_cast<const Seed*>(object) ? map : nullptr;
}
}

CFocusAreaBaseLayer* CFocusAreaBaseLayer::create(AreaBase* area)
{
    return engine::make<CFocusAreaBaseLayer>(area);
}

bool CFocusAreaBaseLayer::init(AreaBase* area)
{
    m_area = area;
    return area && Layer::init();
}

void CFocusAreaBaseLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
    sceneMoveToNode(m_area, 0.5f, 0.5f, cameraSeconds, getApp()->getGraphicsContext()->adjustedScale(cameraScale));
    // The hand's place is worked out only once, so it waits 1 second, until the camera's 0.8 are
    // over.
    scheduleOnce({this, &CFocusAreaBaseLayer::showArrowAnimation}, waitSeconds);
}

void CFocusAreaBaseLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

void CFocusAreaBaseLayer::showArrowAnimation(float)
{
    // Set even when the area is gone; otherwise no touch would be claimed and a tap could not
    // close the layer.
    m_isReady = true;
    const Size window = engine::Director::instance()->getWindowSize();
    Point place(window.width / 2, window.height / 2);
    if (m_area)
    {
        const float height = m_area->getBaseSpriteSize().height;
        // The hand points 0.4 of the picture's height above the area's origin, 80 for a height of
        // 200. Without a picture it is 30, adjusted to the screen.
        const float above = height > 0 ? 0.4f * height : getApp()->getGraphicsContext()->adjustedScale(30);
        place = convertToNodeSpace(m_area->convertToWorldSpace({0, above}));
    }
    GuideHand* const hand = GuideHand::create();
    addChild(hand);
    hand->pointAt(place);
}

bool CFocusAreaBaseLayer::isTouchInNode(engine::Touch* touch)
{
    return m_area && (m_area->isTouched(touch) || m_area->isInBoundingBox(touch));
}

bool CFocusAreaBaseLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // Touches are not claimed while the camera is still on its way.
    if (!m_isReady)
        return false;
    bool claimed = false;
    // A seed is never asked itself: either the map answers for it or, when no plots are being
    // chosen, nobody does and the tap just closes the layer.
    if (GameMap* const map = getMapFor(m_area))
        m_areaHandlesTouch = map->dealWithSeedTouchBegin(touch, claimed);
    else if (m_area && !dynamic_cast<Seed*>(m_area.get()))
        m_areaHandlesTouch = m_area->ccTouchBegan(touch, event);
    return true;
}

void CFocusAreaBaseLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    if (m_areaHandlesTouch && m_area)
        m_area->ccTouchMoved(touch, event);
}

void CFocusAreaBaseLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    // The flag is cleared before the call, so the area hears of the cancelling once. The layer
    // stays open for another try.
    if (std::exchange(m_areaHandlesTouch, false) && m_area)
        m_area->ccTouchCancelled(touch, event);
}

void CFocusAreaBaseLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // Closing the layer can release it while this method still runs.
    const engine::Ref<CFocusAreaBaseLayer> self(this);
    // If the map declined the beginning of a seed's touch, it still gets the end of it.
    if (m_areaHandlesTouch && m_area)
        m_area->ccTouchEnded(touch, event);
    else if (GameMap* const map = getMapFor(m_area))
        map->dealWithSeedTouchEnd(touch);
    GameScene::sharedInstance()->closeFocusAreaBaseLayer();
}
