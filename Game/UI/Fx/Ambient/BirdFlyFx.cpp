/*
 * Sends a bird across the map again and again, with a random pause between flights. After the
 * pause, autoFly picks a direction and a starting place, and startMove runs the wing beat, the
 * movement and the fading side by side. The end of the fading calls onFinishOnPath, which stops
 * what still runs and starts the next pause.
 */
#include "Game/UI/Fx/Ambient/BirdFlyFx.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>
#include <string>

using cgMath::Rand;
using engine::Point;
using engine::Random;

namespace
{
constexpr float mapSize = 4096;
constexpr int kinds = 3;
constexpr int pictures = 3;
constexpr float secondsPerPicture = 0.2f;
constexpr float size = 1.2f;

std::string frameName(int kind, int picture)
{
    return "QM2animation_bird" + std::to_string(kind) + "_" + std::to_string(picture) + ".png";
}
}

BirdFlyFx* BirdFlyFx::create()
{
    return engine::make<BirdFlyFx>();
}

bool BirdFlyFx::init()
{
    if (!initWithFrameName(frameName(0, 0)))
        return false;
    Sprite* const shadow = getApp()->getTextureManager()->spriteWithFrameNameSafe("QM2animation_bird_shadow.png");
    shadow->setPosition(getContentSize().width / 2, getApp()->getGraphicsContext()->adjustedY(-100));
    addChild(shadow);
    setCascadeOpacity(true);
    // Keeps the bird off to the left during the first pause, before any flight has placed it.
    setPositionX(-mapSize);
    onFinishOnPath();
    return true;
}

void BirdFlyFx::onFinishOnPath()
{
    stopAllActions();
    scheduleOnce({this, &BirdFlyFx::onReFly}, static_cast<float>(Random::next() % 55 + 2));
}

void BirdFlyFx::autoFly()
{
    const int kind = 1 + Random::next() % kinds;
    const int side = Random::next() % 2 ? -1 : 1;
    // Upward flights start low, downward ones high and level ones near the middle. For kind 1 the
    // factor is -1, so the height is -0.4 to -0.5 of the map.
    const float height = kind == 2 ? Rand(-0.1f, 0.1f) : Rand(0.4f, 0.5f) * static_cast<float>(kind - 2);
    startMove(Point(Rand(0.4f, 0.5f) * static_cast<float>(side), height) * mapSize, side * kind);
}

// The sign picks the side and the absolute value the slope. With kind -3 from (-1843, 1843), the
// bird moves by (4096, -4096), right and down, and ends at (2253, -2253).
void BirdFlyFx::startMove(const Point& start, int kind)
{
    const int direction = std::abs(kind);
    const float side = kind > 0 ? 1 : -1;
    const float seconds = Rand(20, 40);
    setPosition(start);
    // A negative scale mirrors the pictures for flights to the right.
    setScaleX(side * size);
    setScaleY(size);
    stopAllActions();
    flap(direction - 1);
    runAction(engine::MoveBy::create(seconds, Point(-side, static_cast<float>(2 - direction)) * mapSize));
    // One second in, one second out and the delay between them add up to the flight's length, so
    // the bird has faded just as the movement ends. The shortest flight, 20 seconds, leaves a
    // delay of 18.
    runAction(engine::Sequence::create({engine::FadeIn::create(1), engine::Delay::create(seconds - 2),
                                        engine::FadeOut::create(1),
                                        engine::CallFunction::create({this, &BirdFlyFx::onFinishOnPath})}));
}

void BirdFlyFx::flap(int kind)
{
    engine::Array* const frames = engine::Array::create();
    for (int i = 0; i < pictures; ++i)
        frames->addObject(engine::SpriteFrameCache::instance()->frame(frameName(kind, i)));
    // The wing beat repeats without end and stops only through stopAllActions.
    if (frames->count())
        runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerPicture)));
}
