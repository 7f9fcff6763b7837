/*
 * Puts a pond piece on the map as a touchable object whose drawing is left to ConnectedAreaRender.
 * Changes of place or visibility ask that renderer for an update before AreaBase takes them over.
 * A touch runs from ccTouchBegan, which may refuse it, through ccTouchMoved to ccTouchEnded, with
 * touchMoved telling a tap from a drag.
 */
#include "Game/Farm/Map/Roads/Pond.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/AreaRender.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/PondPathController.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <cmath>

namespace
{
constexpr int roadsAndPonds = 0;
}

Pond::Pond(AreaData* record) : AreaBase(record)
{
    engine::Sprite* const sprite = getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet("blink.png", false);
    if (!sprite)
        return;
    sprite->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(sprite));
    m_baseSprite = sprite;
    addChild(sprite);
}

void Pond::setPosition(const engine::Point& position)
{
    constexpr float noticeable = 0.01f;
    // Measured before the base call, while getPosition() still gives the old place. A shift of
    // 0.005 on both axes is passed on but asks for no redraw; 0.02 on either does.
    const engine::Point way = position - getPosition();
    if (std::abs(way.x) > noticeable || std::abs(way.y) > noticeable)
        ConnectedAreaRender::sharedInstance()->setNeedUpdate(ConnectedAreaPonds);
    AreaBase::setPosition(position);
}

void Pond::setVisible(bool visible)
{
    if (visible != isVisible())
        ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
    AreaBase::setVisible(visible);
}

void Pond::onEnter()
{
    AreaBase::onEnter();
    startTouches(this, false);
}

void Pond::onExit()
{
    stopTouches(this);
    AreaBase::onExit();
}

void Pond::setObjectHighlight(bool highlight)
{
    AreaBase::setObjectHighlight(highlight);
}

// hasAnimalOnPond stands last because it reads the map's objects anew at each call, so touches
// refused earlier don't pay for it.
bool Pond::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    const GameMap* const map = mapOnScreen();
    if (!map || map->getState() == GameMapState_plow || AutomationManager::instance()->isAutomationPanelVisible() ||
        !isTouched(touch) || !AreaBase::ccTouchBegan(touch, event) ||
        PondPathController::sharedInstance()->hasAnimalOnPond(this))
        return false;
    touchMoved = false;
    return true;
}

void Pond::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void Pond::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // On a neighbor's farm the notice shows even after a drag; at home only an unmoved touch that
    // ends on the pond selects it.
    if (GlobalData::instance()->isNeighbor())
        showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    else if (!touchMoved && isTouched(touch))
        getApp()->getEventCenter()->sigMapObjSelected(this);
}

int Pond::canUseMaterial(int)
{
    return 0;
}

void Pond::startLongPressSchedule(engine::Touch* touch)
{
    if (!PondPathController::sharedInstance()->hasAnimalOnPond(this))
        AreaBase::startLongPressSchedule(touch);
}
