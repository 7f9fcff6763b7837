/*
 * Turns the wheel under a dragging finger and, when the finger lifts, spins it to a sector that is
 * already decided. ccTouchBegan resets the drag, ccTouchMoved records each step and rotates the
 * wheel, and ccTouchEnded passes the length of the last step to runWheel. The stage's reward picks
 * the sector; the flick decides only whether the wheel spins and how many turns it makes.
 * m_isSpinning blocks new touches from runWheel until the action's callback, wheelEndMoving,
 * clears it.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItem.h"
#include "Framework/Audio/CAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Daily/FortuneWheel/FortuneWheelLayer.h"
#include "Game/Daily/FortuneWheel/WheelPart.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
CFortuneWheelController& controller()
{
    return *controllers()->getFortuneWheelController();
}

/// Full turns before the wheel comes to rest, by the length of the last step in points. 0 is no spin.
int getTurns(float flick)
{
    // Strongest first, because the first match wins: a step of 8 points fails 15, passes 7 and
    // gives 4 turns, and one below 3 gives none.
    constexpr struct
    {
        float flick;
        int turns;
    } strengths[] = {{15, 7}, {7, 4}, {3, 3}};
    for (const auto& [least, turns] : strengths)
        if (flick >= least)
            return turns;
    return 0;
}
}

// The format must hold exactly one %d, which receives the current spin count.
void WheelPart::report(const char* format)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::All, format, controller().getSpinTimes());
}

// Dragging

engine::Rect FortuneWheelLayer::getWheelRect() const
{
    // The corners go through the parent, not the wheel, so the touch area doesn't turn with the
    // wheel. Taking half the size to both sides assumes that the wheel is anchored at its middle.
    const engine::Node& parent = *m_wheel->getParent();
    const engine::Size& size = m_wheel->getContentSize();
    const Point half(size.width / 2, size.height / 2);
    const Point low = parent.convertToWorldSpace(m_wheel->getPosition() - half);
    const Point high = parent.convertToWorldSpace(m_wheel->getPosition() + half);
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool FortuneWheelLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    constexpr size_t mostFingers = 2;
    if (m_isSpinning || m_isBlocked || m_touches.size() >= mostFingers)
        return false;
    // The hand goes at the first touch while the wheel is free, even one beside the wheel.
    if (m_hand)
        m_hand->removeFromParent();
    if (!getWheelRect().contains(touch->getLocation()))
        return false;
    m_touches.emplace_back(touch);
    m_hasMoved = false;
    m_flick = 0;
    m_previous = m_current = touch->getLocation();
    return true;
}

void FortuneWheelLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // With two fingers down the wheel holds still, and ccTouchEnded doesn't spin it either.
    if (m_touches.size() != 1 || m_isSpinning)
        return;
    if (!ServerStoredData::instance()->getBoolAndCheckLocal(WheelPart::hasRunKey))
    {
        ServerStoredData::instance()->setBoolForKey(WheelPart::hasRunKey, true);
        engine::UserDefaults::instance()->flush();
    }
    m_hasMoved = true;
    // The points advance outside the wheel too, so a finger that comes back turns it by its last
    // step only and not by the whole detour.
    m_previous = m_current;
    m_current = touch->getLocation();
    const Point step = m_current - m_previous;
    m_flick = std::hypot(step.x, step.y);
    if (getWheelRect().contains(m_current))
        setRotationWithDistance();
}

void FortuneWheelLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A tap must not reach runWheel: its flick of 0 would set the wheel back to rotation 0. The
    // count is tested before ccTouchCancelled removes the touch.
    if (m_touches.size() == 1 && m_hasMoved)
    {
        runWheel();
        // runWheel can return without a spin, and then the lamps must not blink.
        if (m_isSpinning)
            blinkWhenRotating();
    }
    ccTouchCancelled(touch, nullptr);
}

void FortuneWheelLayer::ccTouchCancelled(engine::Touch* touch, engine::Event*)
{
    std::erase(m_touches, touch);
    m_hasMoved = false;
}

void FortuneWheelLayer::setRotationWithDistance()
{
    m_wheel->setRotation(m_wheel->getRotation() + caculateAngle());
}

// Law of cosines on the triangle of the wheel's middle and the last two points, signed so that
// clockwise is positive. With the middle at (0, 0), a step from (100, 0) to (60, -80) has squares
// 10000, 10000 and 8000, so the cosine is 12000 / 20000 = 0.6 and the wheel turns by about 53
// degrees.
float FortuneWheelLayer::caculateAngle()
{
    constexpr float leastSquare = 1e-6f;
    constexpr float halfTurn = 180;
    constexpr float pi = 3.1415926f;
    const auto square = [](const Point& way) { return way.x * way.x + way.y * way.y; };
    const Point middle = m_wheel->convertToWorldSpaceAR({});
    const Point before = m_previous - middle;
    const Point now = m_current - middle;
    const Point step = m_current - m_previous;
    if (now.x == 0)
        return 0;
    // Clockwise is down on the right half and up on the left half.
    const bool isClockwise = (now.x > 0) == (step.y < 0) && step.y != 0;
    // The lower bound prevents a division by zero when a point lies on the middle, and the clamp
    // below keeps rounding from pushing acos out of its range.
    const float first = std::max(leastSquare, square(before));
    const float second = std::max(leastSquare, square(now));
    const float cosine = std::clamp((first + second - square(step)) / (2 * std::sqrt(first * second)), -1.0f, 1.0f);
    return (isClockwise ? 1.0f : -1.0f) * std::acos(cosine) * halfTurn / pi;
}

// The spin

void FortuneWheelLayer::initWheelRotation()
{
    const int spins = controller().getSpinTimes();
    const WheelData* const stage =
        spins > 0 && !controller().GetHaveGotReward() ? controller().getWheelData(spins) : nullptr;
    const int position = stage ? findPosition(stage->getRewardId()) : 0;
    if (position)
        m_wheel->setRotation(-WheelPart::getAngle(position));
}

void FortuneWheelLayer::setSpinning(bool spinning)
{
    m_isSpinning = spinning;
    m_closeButton->setEnabled(!spinning);
}

void FortuneWheelLayer::runWheel()
{
    constexpr float seconds = 3.2f;
    constexpr float fullTurn = 360;
    if (m_isSpinning)
        return;
    WheelPart::report("begin run wheel, have spin %d times");
    // Stages count from 1, so the coming spin uses the one after the spins already made.
    // initWheelRotation looks at the last spin and adds nothing.
    const WheelData* const stage = controller().getWheelData(controller().getSpinTimes() + 1);
    if (!stage)
        return WheelPart::report("FortuneWheelLayer::runWheel():Error:NULL == data. detail: spin time = %d");
    const int position = findPosition(stage->getRewardId());
    if (!position)
        return WheelPart::report("FortuneWheelLayer::runWheel():Error:indexOfPos = 0. detail: spin time = %d");
    const int turns = getTurns(m_flick);
    // Too weak a flick undoes the drag and costs no spin.
    if (!turns)
        return m_wheel->setRotation(0);

    const float now = m_wheel->getRotation();
    // The sign of the wheel's rotation picks the direction, so a wheel dragged below 0 spins
    // counterclockwise.
    const float way = fullTurn * static_cast<float>(now < 0 ? -turns : turns);
    // Subtracting the present rotation makes the end independent of the drag. For sector 4, a
    // wheel at 30 and 4 turns, the action turns by 270 - 30 + 1440 = 1680 and ends at 1710, which
    // is 270 past full turns and has sector 4 on top.
    const float rest = fullTurn - WheelPart::getAngle(position);
    setSpinning(true);
    m_wheel->runAction(engine::Sequence::create(
        {engine::Ease::create(engine::RotateBy::create(seconds, rest - now + way), engine::Curve::SineOut),
         engine::CallFunction::create({this, &FortuneWheelLayer::wheelEndMoving})}));
    getApp()->getAudioService()->playEffect("wheel_running.mp3");
}

void FortuneWheelLayer::wheelEndMoving()
{
    // Reported before the controller learns of the end, so the message carries the old count.
    // checkState comes last, to show the state after the spin.
    WheelPart::report("wheel end moving, before time+1, have spin %d times");
    setSpinning(false);
    controller().wheelEndMoving();
    stopBlink();
    checkState();
}

// The lamps

void FortuneWheelLayer::blinkWhenRotating()
{
    constexpr float seconds = 0.6f;
    const engine::Node* const lamps = find(WheelPart::Lamps);
    for (int lamp = 0; lamp < WheelPart::sectorCount / 2; ++lamp)
    {
        // Just the lamps that are lit blink: a copy above each fades while the lamp itself stays
        // as it is. Stopping old actions first keeps fades from piling up.
        const engine::Node* const light = lamps->childByTag(WheelPart::FirstLamp + lamp);
        engine::Node* const copy = lamps->childByTag(WheelPart::FirstBlink + lamp);
        if (!light || !copy || !light->isVisible())
            continue;
        copy->setVisible(true);
        copy->stopAllActions();
        copy->runAction(engine::RepeatForever::create(
            engine::Sequence::create({engine::FadeOut::create(seconds), engine::FadeIn::create(seconds)})));
    }
}

void FortuneWheelLayer::stopBlink()
{
    const engine::Node* const lamps = find(WheelPart::Lamps);
    for (int lamp = 0; lamp < WheelPart::sectorCount / 2; ++lamp)
        if (engine::Node* const copy = lamps->childByTag(WheelPart::FirstBlink + lamp))
        {
            copy->stopAllActions();
            copy->setVisible(false);
        }
}
