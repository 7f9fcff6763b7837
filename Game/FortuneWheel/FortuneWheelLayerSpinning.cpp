/*
 * Holds the touch, rotation and blinking methods of FortuneWheelLayer, each with the NOT_BUILT_YET
 * marker as its body.
 */
#include "Game/FortuneWheel/FortuneWheelLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns false for every touch, so none is claimed here.
bool FortuneWheelLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void FortuneWheelLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::initWheelRotation()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::setRotationWithDistance()
{
    NOT_BUILT_YET;
}

// The result is a fixed 0, whatever was dragged.
float FortuneWheelLayer::caculateAngle()
{
    NOT_BUILT_YET;
    return 0;
}

void FortuneWheelLayer::runWheel()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::wheelEndMoving()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::blinkWhenRotating()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::stopBlink()
{
    NOT_BUILT_YET;
}
