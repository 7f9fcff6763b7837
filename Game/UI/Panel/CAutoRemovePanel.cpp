/*
 * Runs the life of a panel that goes away by itself: entering the stage starts the opening
 * animation and the delay together, and either the delay or a tap beside the content starts the
 * closing animation. That animation ends in close, which removes the panel from its parent, and
 * leaving the stage then fires the close callback.
 */
#include "Game/UI/Panel/CAutoRemovePanel.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <utility>

namespace
{
constexpr float showSeconds = 0.4f;
constexpr float closeSeconds = 0.3f;
}

CAutoRemovePanel* CAutoRemovePanel::create()
{
    return engine::make<CAutoRemovePanel>();
}

CAutoRemovePanel::CAutoRemovePanel() = default;

CAutoRemovePanel::~CAutoRemovePanel() = default;

bool CAutoRemovePanel::init()
{
    if (!CPanel::init())
        return false;
    setTouchEnabled(true);
    setTouchMode(engine::TouchMode::OneByOne);
    return true;
}

void CAutoRemovePanel::setCloseCallback(engine::CallFunction* callback)
{
    m_closeCallback = callback;
}

bool CAutoRemovePanel::isTouchInEmptyArea(engine::Touch* touch)
{
    return !containsTouchLocation(touch, getPanel());
}

void CAutoRemovePanel::willShow()
{
    // Without a content node there is nothing to animate, so the panel counts as shown at once.
    if (!getPanel())
        return afterShow();
    getPanel()->setScale(0);
    getPanel()->runAction(
        engine::Sequence::create({engine::Ease::create(engine::ScaleTo::create(showSeconds, 1), engine::Curve::BackOut),
                                  engine::CallFunction::create({this, &CAutoRemovePanel::afterShow})}));
}

void CAutoRemovePanel::willClose(float)
{
    if (!getPanel())
        return close();
    getPanel()->runAction(
        engine::Sequence::create({engine::Ease::create(engine::ScaleTo::create(closeSeconds, 0), engine::Curve::BackIn),
                                  engine::CallFunction::create({this, &CAutoRemovePanel::close})}));
}

void CAutoRemovePanel::afterShow()
{
    m_isShown = true;
}

void CAutoRemovePanel::close()
{
    removeFromParent();
}

void CAutoRemovePanel::onEnter()
{
    CPanel::onEnter();
    willShow();
    // The delay is read once, here, and includes the opening: with 3 seconds, the content stands
    // at full size for about 2.6 before it shrinks.
    scheduleOnce({this, &CAutoRemovePanel::willClose}, getDelaySeconds());
}

void CAutoRemovePanel::onExit()
{
    CPanel::onExit();
    // The field is emptied before the call, so a callback runs once at most, and one that is set
    // during the call is kept.
    if (const engine::Ref<engine::CallFunction> callback = std::exchange(m_closeCallback, nullptr))
        callback->execute();
}

bool CAutoRemovePanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    m_isMoved = false;
    return true;
}

void CAutoRemovePanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isMoved = true;
}

void CAutoRemovePanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Taps during the opening animation have no effect, nor does a finger that moved.
    if (m_isShown && !m_isMoved && isTouchInEmptyArea(touch))
        willClose(0);
}
