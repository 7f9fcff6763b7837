/*
 * Builds the pointing hand and moves it in three ways: nodding at a place, flying there first, or
 * sliding in a loop. pointAt stores the target and the direction, and setupArrowAnimation reads
 * them back, both directly and at the end of a flight.
 */
#include "Game/Guides/Pointers/GuideHand.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/SpriteFrame.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Point;

GuideHand* GuideHand::create()
{
    auto* const hand = engine::autoreleased(new GuideHand);
    hand->initWithFrame(makeSprite("noviceguide_hand.png")->getDisplayFrame());
    hand->setAnchorPoint({0, 1});
    return hand;
}

void GuideHand::pointAt(const Point& place, Direction direction)
{
    m_target = place;
    m_direction = direction;
    setVisible(true);
    setupArrowAnimation();
}

void GuideHand::setupArrowMove(const Point& from, const Point& to, Direction direction)
{
    constexpr float secondsAcrossWindow = 1.2f;
    constexpr float longest = 1;
    const engine::Size window = getWindow();
    const float way = from.distance(to) / Point().distance({window.width, window.height});
    // Stores what the end of the flight needs, but also starts the nodding at the destination.
    // That is why the actions are stopped and the position is set back to the start afterwards.
    pointAt(to, direction);
    stopAllActions();
    setPosition(from);
    // The time grows with the distance as a share of the window's diagonal: a quarter takes 0.3
    // seconds, and from five sixths on it stays at 1.
    runAction(engine::Sequence::create({engine::MoveTo::create(std::min(secondsAcrossWindow * way, longest), to),
                                        engine::CallFunction::create({this, &GuideHand::setupArrowAnimation})}));
}

void GuideHand::setupArrowAnimation()
{
    constexpr float down = 217; ///< degrees, to which the animation adds what it takes to point aside
    setPosition(m_target);
    setRotation(m_direction == Direction::Up ? 0 : down);
    GameUtil::setupArrowAnimation(this, m_direction != Direction::Aside, 0, false);
}

void GuideHand::playArrowMoveAnimation(const Point& from, const Point& to)
{
    stopAllActions();
    setRotation(0);
    setVisible(true);
    setPosition(from);
    // The hand fades out before it goes back, so the player sees the slide in one direction only.
    // One round takes 1.93 seconds.
    runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::FadeIn::create(0.3f), engine::MoveTo::create(1.3f, to),
                                  engine::FadeOut::create(0.13f), engine::MoveTo::create(0.2f, from)})));
}
