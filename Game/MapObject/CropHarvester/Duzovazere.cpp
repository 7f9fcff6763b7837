/*
 * Holds the methods of Duzovazere, a ConstructableBuilding made from an AreaData record. Each body
 * consists of the NOT_BUILT_YET marker, and the ones with a result then return false. So the touch
 * tests and ccTouchBegan give the same answer whatever touch or point they are given, and none of
 * these methods calls another.
 */
#include "Game/MapObject/CropHarvester/Duzovazere.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record goes to ConstructableBuilding before this body runs, so the base part is already
// complete when the marker is reached.
Duzovazere::Duzovazere(AreaData* record) : ConstructableBuilding(record)
{
    NOT_BUILT_YET;
}

void Duzovazere::animateDuzovazere()
{
    NOT_BUILT_YET;
}

void Duzovazere::onAnimationCompleted()
{
    NOT_BUILT_YET;
}

void Duzovazere::showDuzovazereUI()
{
    NOT_BUILT_YET;
}

bool Duzovazere::isTouchingBuild(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool Duzovazere::isTouchingBuild(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool Duzovazere::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool Duzovazere::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// By the cocos2d convention for this method name, false leaves the touch unclaimed, so that other
// receivers can still have it.
bool Duzovazere::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Duzovazere::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Duzovazere::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Duzovazere::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void Duzovazere::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
