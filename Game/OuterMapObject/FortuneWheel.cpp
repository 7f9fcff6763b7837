/*
 * Defines FortuneWheel, a map object that is an AreaBase built on an AreaData record. Besides the
 * constructor and the defaulted destructor, the members are the NOT_BUILT_YET macro, with false or
 * null after it where a result is due.
 */
#include "Game/OuterMapObject/FortuneWheel.h"

#include "Engine/Platform/NotBuiltYet.h"

FortuneWheel* FortuneWheel::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The record goes straight to AreaBase, and nothing is looked up or checked here.
FortuneWheel::FortuneWheel(AreaData* record) : AreaBase(record) {}

FortuneWheel::~FortuneWheel() = default;

bool FortuneWheel::init()
{
    NOT_BUILT_YET;
    return false;
}

void FortuneWheel::tryOpenFortuneWheel()
{
    NOT_BUILT_YET;
}

void FortuneWheel::startFlicker()
{
    NOT_BUILT_YET;
}

void FortuneWheel::stopFlicker()
{
    NOT_BUILT_YET;
}

void FortuneWheel::blinkIfNeed()
{
    NOT_BUILT_YET;
}

void FortuneWheel::showShareBubbleIfNeed()
{
    NOT_BUILT_YET;
}

void FortuneWheel::updateShareBubble(bool)
{
    NOT_BUILT_YET;
}

void FortuneWheel::onEnter()
{
    NOT_BUILT_YET;
}

void FortuneWheel::onExit()
{
    NOT_BUILT_YET;
}

void FortuneWheel::setHide(bool)
{
    NOT_BUILT_YET;
}

void FortuneWheel::rotateObject()
{
    NOT_BUILT_YET;
}

bool FortuneWheel::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool FortuneWheel::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool FortuneWheel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void FortuneWheel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FortuneWheel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FortuneWheel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
