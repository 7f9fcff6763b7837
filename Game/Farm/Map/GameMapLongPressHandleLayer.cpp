/*
 * Runs a long press as two timers in a row for the one finger remembered in m_touch. ccTouchBegan
 * stores the finger, then one of the setPressed methods or setTouchedMenuAndAreaBase names the
 * object under it, and press starts a short delay. When that ends, scheduleEnterEditMode shows the
 * bar and starts the second timer, and enterEditMode hands the object over to be moved. Until then
 * cancel can stop either stage, as it does when the finger moves too far or lifts. The finger must
 * be known before an object is named, or the press is ignored.
 */
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"

#include "Engine/Action/Frames.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <cmath>
#include <limits>

using engine::Point;
using engine::Sprite;
using engine::Touch;

namespace
{
// This delay comes before the bar, so with m_fPressDuration at 0.5 an object is picked up after
// 0.3 + 0.5 = 0.8 seconds, and one pressed through a button after 1 second.
constexpr float objectDelay = 0.3f; ///< seconds
constexpr float buttonDelay = 0.5f;
constexpr int waitingBarTag = 7;

bool isSecondFarmsTurn()
{
    return GlobalData::instance()->getFastSwitch() && currentScene() == SceneTypeSecondFarm;
}

/// What is part of a combined base is moved with the whole base.
AreaBase* getWholeOf(AreaBase* object)
{
    if (!object || !object->isObjectAttached())
        return object;
    CombineData* const base =
        controllers()->getCombineController()->getCombineDataByComponentOid(object->getObjectId());
    return base ? CGameMapHelper::getAreaByObjId(base->getBaseOid()) : nullptr;
}
}

GameMapLongPressHandleLayer* GameMapLongPressHandleLayer::createInstance()
{
    // The farm on screen at this moment decides the slot, and getInstance makes the same choice
    // later. The slots are weak, so they don't keep the layer alive.
    auto* const layer = engine::make<GameMapLongPressHandleLayer>();
    (isSecondFarmsTurn() ? m_pSecondInstanceLayer : m_pInstanceLayer) = layer;
    return layer;
}

GameMapLongPressHandleLayer* GameMapLongPressHandleLayer::getInstance()
{
    return isSecondFarmsTurn() ? m_pSecondInstanceLayer : m_pInstanceLayer;
}

bool GameMapLongPressHandleLayer::init()
{
    if (!Layer::init())
        return false;
    m_isOwnFarm = GlobalData::instance()->isMyFarm();
    // With no touches coming in, m_touch stays null and isWaitingPossible refuses the presses.
    if (m_bEnabled && m_isOwnFarm)
    {
        setTouchMode(engine::TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    return true;
}

void GameMapLongPressHandleLayer::onExit()
{
    cancel();
    m_touch = nullptr; // nobody tells its end
    Layer::onExit();
}

void GameMapLongPressHandleLayer::setGameMap(GameMap* map)
{
    m_map = map;
}

void GameMapLongPressHandleLayer::registerWithTouchDispatcher()
{
    startTouches(this, false);
}

// What is pressed

bool GameMapLongPressHandleLayer::isWaitingPossible() const
{
    // The first object named for a finger wins: while m_pressedObject is set, later calls are
    // refused, so a press can't be restarted or change its object midway.
    return m_touch && !m_pressedObject && !CGuideService::instance()->isInGuideMode();
}

void GameMapLongPressHandleLayer::press(AreaBase* object, float delay)
{
    m_pressedObject = object;
    scheduleOnce({this, &GameMapLongPressHandleLayer::scheduleEnterEditMode}, delay);
}

void GameMapLongPressHandleLayer::setPressedAreaBase(Touch* touch, AreaBase* object)
{
    if (object && touch == m_touch && isWaitingPossible())
        press(object, objectDelay);
}

bool GameMapLongPressHandleLayer::setTouchedMenuAndAreaBase(engine::MenuItem* item, AreaBase* object)
{
    if (!item || !isWaitingPossible() || !containsTouchLocation(m_touch, item))
        return false;
    // A button on a part of a combined base picks up the base. An attached part whose base isn't
    // found gives null, and no waiting begins.
    AreaBase* const whole = getWholeOf(object);
    if (!whole)
        return false;
    press(whole, buttonDelay);
    return true;
}

void GameMapLongPressHandleLayer::setPressedLuaAreaBase(AreaBase* object, const Point& point)
{
    // Scripts pass no Touch, so the point takes its place and must equal the finger's current
    // location exactly.
    if (object && isWaitingPossible() && point == m_touch->getLocation())
        press(object, buttonDelay);
}

void GameMapLongPressHandleLayer::cancelPressedAreaBase(Touch* touch, AreaBase* object)
{
    if (object && touch == m_touch && object == m_pressedObject)
        cancel();
}

void GameMapLongPressHandleLayer::cancel()
{
    // Either timer may be the one running, so both are taken off. m_touch is left to the callers,
    // since after a mere cancel the finger can still be down.
    unscheduleEnterEditMode();
    stopWaitingAnimation();
    m_pressedObject = nullptr;
}

// The finger

bool GameMapLongPressHandleLayer::ccTouchBegan(Touch* touch, engine::Event*)
{
    // A second finger ends the waiting and is declined, while m_touch goes on naming the first
    // one.
    if (m_touch)
    {
        cancel();
        return false;
    }
    if (!m_map || m_map->getState() != GameMapState_normal)
        return false;
    m_touch = touch;
    return true;
}

void GameMapLongPressHandleLayer::ccTouchMoved(Touch* touch, engine::Event*)
{
    if (touch != m_touch)
        return;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const Point way = touch->getLocation() - touch->getStartLocation();
    // The way is measured from where the finger went down, as the sum of both axes. In a 1024 by
    // 768 window the limit is 1792 / 100 = 17.92, so 10 across and 7 up still counts as resting,
    // and 10 across and 8 up cancels.
    if (std::abs(way.x) + std::abs(way.y) > (window.width + window.height) / 100)
        cancel();
}

void GameMapLongPressHandleLayer::ccTouchEnded(Touch* touch, engine::Event*)
{
    if (touch != m_touch)
        return;
    cancel();
    m_touch = nullptr;
}

void GameMapLongPressHandleLayer::ccTouchCancelled(Touch* touch, engine::Event* event)
{
    ccTouchEnded(touch, event);
}

// Waiting

void GameMapLongPressHandleLayer::scheduleEnterEditMode(float)
{
    // Timer and bar take the same m_fPressDuration, so the bar is full when enterEditMode is due.
    scheduleOnce({this, &GameMapLongPressHandleLayer::enterEditMode}, m_fPressDuration);
    playWaitingAnimation();
}

void GameMapLongPressHandleLayer::unscheduleEnterEditMode()
{
    unschedule({this, &GameMapLongPressHandleLayer::scheduleEnterEditMode});
    unschedule({this, &GameMapLongPressHandleLayer::enterEditMode});
}

void GameMapLongPressHandleLayer::playWaitingAnimation()
{
    constexpr const char* picture = "allpanel05.png";
    constexpr float aboveFinger = 50;
    constexpr engine::Color3B shade{127, 127, 127};
    if (!m_touch)
        return;

    Sprite* const background = getApp()->getTextureManager()->spriteWithFrameNameSafe(picture);
    auto* const filling =
        engine::ProgressTimer::create(getApp()->getTextureManager()->spriteWithFrameNameSafe(picture));
    const Node* const camera = m_map ? m_map->getParent() : nullptr;
    const float zoom = camera ? camera->getScale() : 1;
    background->setColor(shade);
    background->setAnchorPoint(Point(0.5f, 0));
    background->setPosition(convertTouchToNodeSpace(m_touch) +
                            Point(0, getApp()->getGraphicsContext()->adjustedScale(aboveFinger)));
    // Scaled against the map's zoom to keep its size on screen: at zoom 0.5 the bar gets scale 2.
    // A zoom of about zero or below gives 1 in place of a division by zero.
    background->setScale(zoom < std::numeric_limits<float>::epsilon() ? 1 : 1 / zoom);
    addChild(background, 0, waitingBarTag);

    // The change rate lets only the height grow and the midpoint lies at the bottom, so the bright
    // picture rises over the shaded one.
    filling->setType(engine::ProgressTimer::Type::Bar);
    filling->setBarChangeRate(Point(0, 1));
    filling->setMidpoint(Point(1, 0));
    filling->setPosition(background->getContentSize().width / 2, background->getContentSize().height / 2);
    filling->runAction(engine::ProgressFromTo::create(m_fPressDuration, 0, 100));
    // As a child of the background, the filling shares its scale and goes with it when
    // stopWaitingAnimation removes the tag.
    background->addChild(filling);
}

void GameMapLongPressHandleLayer::stopWaitingAnimation()
{
    removeChildByTag(waitingBarTag);
}

// The object hangs on the finger

void GameMapLongPressHandleLayer::enterEditMode(float)
{
    // Strong references for the whole method: the members for object and map are weak, and the
    // calls below run other code that could release them.
    const engine::Ref<AreaBase> object(m_pressedObject.get());
    const engine::Ref<GameMap> map(m_map.get());
    const engine::Ref<Touch> touch = m_touch;
    if (!object || !map || !touch)
        return cancel();

    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_move);
    if (object->m_areaData->getAreaType() == AreaTypeFurniture)
    {
        CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzu_houseMapSetUpFloatObj",
                                          {object->getObjectId()});
        return;
    }
    map->setLastTapedItem(object);
    map->onMapObjSelected(object);
    map->setEditModeByLongPress(true);
    map->setFloatingObjTouched(true);
    map->computeDifferenceBetweenTouch(touch);
    // From here the map moves the object. With m_touch null, further moves and the lift of this
    // finger no longer reach cancel, and m_movedObject tells onMoveAreaBaseEnded that a long press
    // began the move.
    m_movedObject = object;
    m_pressedObject = nullptr;
    m_touch = nullptr;
    stopWaitingAnimation();
}

void GameMapLongPressHandleLayer::moveAreaBaseEnded()
{
    if (GameMapLongPressHandleLayer* const layer = getInstance())
        layer->onMoveAreaBaseEnded();
}

void GameMapLongPressHandleLayer::onMoveAreaBaseEnded()
{
    // If the map still has a moving object, only the flag is dropped and the map state stays;
    // otherwise the map is sent back to normal. m_movedObject is cleared in both cases, so a
    // second call changes nothing.
    if (m_map && m_map->getEditModeByLongPress() && m_movedObject)
    {
        if (m_map->getMovingObj())
            m_map->setEditModeByLongPress(false);
        else
        {
            m_map->setLastTapedItem(m_pressedObject);
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        }
    }
    m_movedObject = nullptr;
}

static const auto binding =
    engine::ScriptClass<GameMapLongPressHandleLayer, engine::Layer>("Game", "GameMapLongPressHandleLayer")
        .function("getInstance", &GameMapLongPressHandleLayer::getInstance)
        .method("setPressedLuaAreaBase", &GameMapLongPressHandleLayer::setPressedLuaAreaBase);
