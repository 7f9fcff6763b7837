/*
 * Draws the guide's pointers: the hand-like arrow, the light around a spot, and the tips and
 * panels with text. The focus methods ask the HUD for a button's position and pass it to pointAt
 * or pointAbove, which light the spot and send the arrow there. The arrow sets out from the last
 * touch if there was one, and starts its resting animation on arrival. The lit point and radius
 * are shared with the touch handling, which measures taps against them. Without a HUD or an arrow
 * the methods concerned simply return.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Fx/LightSpot.h"
#include "Game/Guide/CGranpaGuideTipLayer.h"
#include "Game/Guide/CGuideIntroductionLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
// Both kinds of tip carry this tag, so removeTip can take one away without knowing which it is.
constexpr int tipTag = 69632;

HUDLayer* findHud()
{
    return GameScene::sharedInstance()->getHUDLayer2();
}
}

void CTaskGuideLayer::focusPlowMenu()
{
    constexpr float radius = 25;
    if (HUDLayer* const hud = findHud())
        pointAbove(hud->getPlowBtnUnfoldedPos(), radius, true);
}

void CTaskGuideLayer::showArrow(const Point& point, bool vertical, bool animate, bool turned)
{
    if (!m_pArrow)
        return;
    m_bArrowVertical = vertical;
    m_bArrowFlipped = turned;
    // Vertical adds nothing to the resting angle, horizontal adds 90 and turned adds 180, so a
    // horizontal turned arrow stands 270 degrees on from rest.
    m_pArrow->setRotation(restingAngle + (vertical ? 0 : 90) + (turned ? 180 : 0));
    // The start is the last touch. One with a coordinate below 1, like the point 0, 0, counts as
    // no start, and the arrow appears at its goal directly.
    if (animate && m_ptArrowStart.x >= 1 && m_ptArrowStart.y >= 1)
        return setupArrowMove(m_ptArrowStart, point);
    m_pArrow->setVisible(true);
    m_pArrow->setPosition(point);
    GameUtil::setupArrowAnimation(m_pArrow, vertical, 0, false);
}

void CTaskGuideLayer::setupArrowMove(const Point& from, const Point& to)
{
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    // The way is a share of the window's diagonal, so the speed looks alike on different screens.
    // In a window of 800 by 600, whose diagonal is 1000, a way of 500 gives 0.5 and takes 0.6
    // seconds; longer ways are capped at one second.
    const float way = std::hypot(to.x - from.x, to.y - from.y) / std::hypot(window.width, window.height);
    // Kept in a field because the callback at the end of the move takes no arguments.
    m_ptArrowTarget = to;
    // An earlier move or a looping animation would otherwise go on pulling at the arrow along with
    // the new move.
    m_pArrow->stopAllActions();
    m_pArrow->setVisible(true);
    m_pArrow->setPosition(from);
    m_pArrow->runAction(
        engine::Sequence::create({engine::MoveTo::create(std::min(1.2f * way, 1.f), to),
                                  engine::CallFunction::create({this, &CTaskGuideLayer::setupArrowAnimation})}));
}

void CTaskGuideLayer::setupArrowAnimation()
{
    if (!m_pArrow)
        return;
    m_pArrow->setPosition(m_ptArrowTarget);
    if (m_bArrowResetRotation)
        m_pArrow->setRotation(restingAngle);
    GameUtil::setupArrowAnimation(m_pArrow, m_bArrowVertical, 0, m_bArrowFlipped);
}

void CTaskGuideLayer::hideArrow()
{
    if (!m_pArrow)
        return;
    // Stopping the actions also drops a pending callback from setupArrowMove, which would start
    // the resting animation on the hidden arrow.
    m_pArrow->stopAllActions();
    m_pArrow->setVisible(false);
}

/// No radius puts it out.
void CTaskGuideLayer::lightUp(const Point& point, float radius, bool lockTouch)
{
    // Remembered even when there is no light to set up, since ccTouchBegan decides by these two
    // whether a tap hit the spot. The radius is stored scaled, in the same measure it is drawn
    // with.
    m_litPoint = point;
    m_litRadius = getApp()->getGraphicsContext()->adjustedScale(radius);
    if (m_pLightSpot)
        m_pLightSpot->setup(point.x, point.y, m_litRadius, lockTouch, true, true);
}

/// Hand and light at once.
void CTaskGuideLayer::pointAt(const Point& point, float radius, bool lockTouch)
{
    lightUp(point, radius, lockTouch);
    showArrow(point, true, true);
}

void CTaskGuideLayer::playArrowMoveAnimation(const Point& from, const Point& to)
{
    if (!m_pArrow)
        return;
    m_pArrow->stopAllActions();
    m_pArrow->setRotation(0);
    m_pArrow->setVisible(true);
    m_pArrow->setPosition(from);
    // One round takes 1.93 seconds. The way back happens while the arrow is faded out, so the
    // player sees it travel in one direction.
    m_pArrow->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::FadeIn::create(0.3f), engine::MoveTo::create(1.3f, to),
                                  engine::FadeOut::create(0.13f), engine::MoveTo::create(0.2f, from)})));
}

void CTaskGuideLayer::showSelectBox(const engine::Point&, const engine::Size&)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::removeSelectBox()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showArrowToHUDBtn(int tag)
{
    constexpr float radius = 25;
    if (HUDLayer* const hud = findHud())
        pointAt(hud->getBtnPosition(tag), radius);
}

void CTaskGuideLayer::focusToolsMenu()
{
    constexpr float radius = 25;
    HUDLayer* const hud = findHud();
    if (!hud)
        return;
    // Must come before the position is asked for, so that the answer fits the menu as it stands
    // after the reset.
    hud->resetMenuFold();
    pointAbove(hud->getBtnPosition(HUDTag::tools), radius, true);
}

/// The hand's tip stands a little above the middle of the button.
void CTaskGuideLayer::pointAbove(const Point& point, float radius, bool lockTouch)
{
    // The light stays centred on the button itself; the offset below is for the arrow alone.
    lightUp(point, radius, lockTouch);
    showArrow(point + Point(0, getApp()->getGraphicsContext()->adjustedScale(20)), true, true);
}

void CTaskGuideLayer::focusMenu()
{
    constexpr float radius = 30;
    if (HUDLayer* const hud = findHud())
        pointAbove(hud->getBtnPosition(HUDTag::menu), radius, false);
}

void CTaskGuideLayer::focusMoveButton()
{
    constexpr float radius = 20;
    if (HUDLayer* const hud = findHud())
        pointAt(hud->getMoveBtnPosition(), radius, true);
}

void CTaskGuideLayer::focusSellButton()
{
    constexpr float radius = 20;
    HUDLayer* const hud = findHud();
    if (!hud)
        return;
    hud->resetMenuFold();
    pointAt(hud->getSellBtnPosition(), radius);
}

void CTaskGuideLayer::focusOnMoveAndSelectButton(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusAreaBaseOnMap(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showTip(const char* text, bool mirrored, bool toBottom)
{
    CGuideTipLayer* const tip = CGuideTipLayer::create();
    if (!tip)
        return;
    addChild(tip, 0, tipTag);
    tip->setTip(text, mirrored);
    if (toBottom)
        tip->adjustPositionToBottom();
}

void CTaskGuideLayer::showTip2(const char* text, const char* head, bool mirrored, float y)
{
    CGranpaGuideTipLayer* const tip = CGranpaGuideTipLayer::create(head);
    if (!tip)
        return;
    addChild(tip, 0, tipTag);
    tip->setTip(text, mirrored);
    tip->setTipPositionY(y);
}

void CTaskGuideLayer::removeTip()
{
    removeChildByTag(tipTag);
}

void CTaskGuideLayer::showHintGuideLayer(const char* text, const char* buttonText)
{
    constexpr int menuPriority = -130;
    CGuideIntroductionLayer* const panel = CGuideIntroductionLayer::create(menuPriority, false);
    if (!panel)
        return;
    panel->setNPCHint(text);
    // A null buttonText is allowed and gives the localized OK.
    panel->setButtonText(buttonText ? buttonText : Zentik::localized("OK"));
    panel->m_pGuideDelegate = this;
    addChild(panel);
}

void CTaskGuideLayer::showNPCTipsLayer(const char*, bool, const char*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onContinueSecondGuide0(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onDiscardSecondGuide0(engine::Object*)
{
    NOT_BUILT_YET;
}
