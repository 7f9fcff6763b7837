/*
 * Flies a balloon across the farm from left to right and turns a tap on it into a video offer or a
 * present. The layer hangs in the farm's pan-zoom node under a fixed tag, by which a second
 * balloon is refused and dismiss finds the first. After that, update moves the balloon frame by
 * frame until it is past the right edge, while the touch handlers hold it still during a press.
 * Both a tap on it and the end of the flight finish in removeLayer.
 */
#include "Game/Offers/Ads/AdFloatingLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Ads/VideoAdRewardLayer.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Offers/Balloon/RCBalloonRewardLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Widget/Pieces.h"

#include <cmath>

using engine::Node;
using engine::Point;

namespace
{
// The farm node finds the balloon by this number, so none of its other children may use the same
// tag.
constexpr int balloonTag = 321234;
constexpr int balloonZOrder = 15;
constexpr float speed = 2;          ///< points in a frame
constexpr float flightLevel = 0.7f; ///< part of the screen's height
constexpr float pressedScale = 0.9f;

/// While the player changes the farm, a balloon would be in the way.
bool isFarmFree()
{
    // Without a farm scene or a map the answer is false, so a missing map counts as a farm that
    // isn't free.
    const GameMap* const map = GameScene::hasInstance() ? mapOnScreen() : nullptr;
    const int state = map ? map->getState() : GameMapState_invalid;
    return map && state != GameMapState_plow && state != GameMapState_mapEdit &&
           state != GameMapState_change_house_wall_floor;
}
}

Node* AdFloatingLayer::getPanZoomLayer()
{
    return GameScene::hasInstance() ? GameScene::sharedInstance()->getPanZoomLayer() : nullptr;
}

AdFloatingLayer* AdFloatingLayer::create(bool isRCBalloon)
{
    return engine::make<AdFloatingLayer>(isRCBalloon);
}

bool AdFloatingLayer::addAdFloatingLayer(bool isRCBalloon)
{
    Node* const farm = getPanZoomLayer();
    if (!farm || farm->childByTag(balloonTag))
        return false;
    AdFloatingLayer* const layer = create(isRCBalloon);
    if (!layer)
        return false;
    // The farm may be panned and zoomed, so the scene's origin is converted into the farm's
    // coordinates. The layer starts at the scene's corner and moves with the farm from then on.
    layer->setPosition(farm->convertToNodeSpace(GameScene::sharedInstance()->convertToWorldSpace({})));
    // A layer added while the farm is being changed starts hidden. ccTouchBegan asks isFarmFree
    // again, because the state may change during the flight.
    layer->setVisible(isFarmFree());
    farm->addChild(layer, balloonZOrder, balloonTag);
    return true;
}

// This goes round removeLayer, so it doesn't schedule another visit of the present.
void AdFloatingLayer::dismiss()
{
    if (Node* const farm = getPanZoomLayer())
        farm->removeChildByTag(balloonTag, true);
}

bool AdFloatingLayer::init(bool isRCBalloon)
{
    if (!Layer::init() || !GlobalData::instance()->getConfigData()->getIsShowAdBalloon())
        return false;
    m_isRCBalloon = isRCBalloon;
    if (isRCBalloon)
    {
        getApp()->getTextureManager()->loadTextureSheet("Icon_festival.plist");
        m_balloon = getApp()->getTextureManager()->spriteWithFrameNameSafe("hotair-balloon1.png");
        m_scale = 2 / adjusted(1);
        // Counted before the flight starts, so removeLayer reads 1 at the end of the first one.
        ++countRCBalloonAppear;
    }
    else
        m_balloon = loadSpine();
    if (!m_balloon)
        return false;
    m_balloon->setScale(m_scale);
    const Node* const farm = getPanZoomLayer();
    const engine::Size window = getWindow();
    // The start is half a window to the left of the layer's origin. The height is divided by the
    // farm's zoom: with a window 640 high and a zoom of 2 it is 0.7 * 640 / 2 = 224, which covers
    // 448 points on the screen.
    m_balloon->setPosition(-0.5f * window.width, flightLevel * window.height / (farm ? farm->getScale() : 1));
    addChild(m_balloon);
    scheduleUpdate();
    return true;
}

engine::SkeletonAnimation* AdFloatingLayer::loadSpine()
{
    const std::string name = "/bee_balloon/bee_balloon";
    const std::string downloaded = QMUtils::getResourcePath() + name;
    const bool isDownloaded = QMUtils::fileExistsAtPath(downloaded + ".json");
    // Downloaded files win over the bundled ones. The skeleton and its atlas come from the same
    // folder, chosen by the .json alone.
    const std::string path = isDownloaded ? downloaded : QMUtils::getAppropriateResourcePath() + name;
    const float scale = 1 / (engine::Director::instance()->getContentScaleFactor() * adjusted(1));
    engine::SkeletonAnimation* const balloon =
        engine::SkeletonAnimation::createWithJsonFile(path + ".json", path + ".atlas", scale);
    if (!balloon)
        return nullptr;
    // isTouched measures the content size, so the skeleton has to be given one here.
    balloon->setContentSize(balloon->getBoundingBox().size);
    balloon->setAnimation("idle", true);
    return balloon;
}

void AdFloatingLayer::update(float)
{
    if (m_isPressed)
        return;
    constexpr float end = 1.5f;
    const engine::Size window = getWindow();
    Point place = m_balloon->getPosition();
    // The end is measured in the scene's coordinates, so panning and zooming count: in a window
    // 1000 wide the balloon goes once its x there is over 1500. Nothing may follow removeLayer
    // here, as it detaches this layer.
    if (GameScene::sharedInstance()->convertToNodeSpace(convertToWorldSpace(place)).x > end * window.width)
        return removeLayer();
    // The flight level belongs to the screen, so it is converted anew for each step. After a pan
    // or zoom the balloon drifts towards it by 1 a frame, and a difference of up to 1 is left
    // alone, or it would bob up and down.
    const float level = convertToNodeSpace({window.width, flightLevel * window.height}).y;
    if (std::abs(level - place.y) > 1)
        place.y += level > place.y ? 1 : -1;
    place.x += speed;
    m_balloon->setPosition(place);
}

void AdFloatingLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void AdFloatingLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

// A tap

bool AdFloatingLayer::isTouched(engine::Touch* touch) const
{
    if (m_isRCBalloon)
        return containsTouchLocation(touch, m_balloon);
    // A skeleton's place is somewhere inside it.
    constexpr float part = 0.75f;
    // The point is relative to the skeleton's own origin, so both signs are accepted: with a width
    // of 100, x may be from -75 to 75.
    const Point point = m_balloon->convertTouchToNodeSpace(touch);
    const engine::Size& size = m_balloon->getContentSize();
    return std::abs(point.x) <= part * size.width && std::abs(point.y) <= part * size.height;
}

void AdFloatingLayer::setPressed(bool pressed)
{
    m_isPressed = pressed;
    // Both scales are worked out from m_scale and not from the current one, so repeated presses
    // don't shrink the balloon further.
    m_balloon->setScale(pressed ? pressedScale * m_scale : m_scale);
}

bool AdFloatingLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!isVisible() || !isFarmFree() || !isTouched(touch))
        return false;
    setPressed(true);
    return true;
}

void AdFloatingLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // Sliding off ends the press for good: coming back with the same finger doesn't restore it,
    // and the balloon flies on.
    if (m_isPressed && !isTouched(touch))
        setPressed(false);
}

void AdFloatingLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!m_isPressed)
        return;
    // The full scale is restored first, so the last hit test is made against the balloon at its
    // normal size.
    setPressed(false);
    if (!isTouched(touch))
        return;
    m_isRCBalloon ? openPresent() : showAdInfo();
    // Removal comes last, because the tap's action still runs on this layer.
    removeLayer();
}

void AdFloatingLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    setPressed(false);
}

void AdFloatingLayer::openPresent()
{
    HUDLayer* const hud = hudOnScreen();
    if (RCBalloonRewardLayer* const panel = hud ? RCBalloonRewardLayer::create() : nullptr)
        hud->addChild(panel);
    // The reward is requested even when there is no HUD to carry the panel.
    controllers()->getRCBalloonController()->requestRCBalloonReward();
}

void AdFloatingLayer::showAdInfo()
{
    AdCenter* const ads = AdCenter::instance();
    // Without a video ad or a provider nothing opens, and the tap just takes the balloon away.
    if (ads->getAdContext()->getType() == AdTypeVideo && ads->getVideoAdProvider())
        GameScene::sharedInstance()->showVideoAdRewardLayer(VideoAdOffer);
}

void AdFloatingLayer::removeLayer()
{
    // The first balloon with a present comes back when nobody noticed it.
    constexpr float pause = 30;
    RCBalloonController* const presents = controllers()->getRCBalloonController();
    // The timer calls the controller and not this layer, which is about to go. The counter is 1
    // for the first balloon and 2 for the second, so a later one doesn't schedule a return.
    if (m_isRCBalloon && countRCBalloonAppear <= 1 && !presents->getHaveTouched())
        engine::Director::instance()->getScheduler()->schedule({presents, &RCBalloonController::ShowRCBalloonIfNeed},
                                                               pause, 0);
    removeFromParent();
}

bool AdFloatingLayer::isOutOfBounds()
{
    return isSnowDrawing();
}
