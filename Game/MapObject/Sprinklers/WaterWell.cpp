/*
 * Defines the water well as an AreaBase. The record goes to the base in the constructor, and
 * onEnter() and onExit() hand over to it as their last step. The touch tests answer false, the
 * material check 0 and the view loader nullptr, whatever is passed in.
 */
#include "Game/MapObject/Sprinklers/WaterWell.h"

#include "Engine/Platform/NotBuiltYet.h"

WaterWell::WaterWell(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

WaterWell::~WaterWell() = default;

void WaterWell::setUpgradeLevel(AreaData*)
{
    NOT_BUILT_YET;
}

void WaterWell::checkForCompleteBuilding()
{
    NOT_BUILT_YET;
}

void WaterWell::removeSprinklers()
{
    NOT_BUILT_YET;
}

void WaterWell::openIncompleteLevelUpUI()
{
    NOT_BUILT_YET;
}

bool WaterWell::isTouchingBuild(engine::Touch*)
{
    NOT_BUILT_YET;
    // The overload that takes a Point does not share code with this one, so a change to the hit
    // test must be made in both.
    return false;
}

bool WaterWell::isTouchingBuild(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool WaterWell::startAnimation()
{
    NOT_BUILT_YET;
    return false;
}

void WaterWell::onEnter()
{
    NOT_BUILT_YET;
    // Keeps AreaBase informed of the entry, which this override would otherwise hide from it.
    AreaBase::onEnter();
}

void WaterWell::onExit()
{
    NOT_BUILT_YET;
    AreaBase::onExit();
}

int WaterWell::canUseMaterial(int)
{
    NOT_BUILT_YET;
    // Zero for every material; useMaterial() does not ask this method first, so a caller must do
    // so itself.
    return 0;
}

void WaterWell::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

void WaterWell::performCustomActions(int)
{
    NOT_BUILT_YET;
}

bool WaterWell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void WaterWell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void WaterWell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool WaterWell::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool WaterWell::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void WaterWell::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

engine::Node* WaterWell::loadCCBI()
{
    NOT_BUILT_YET;
    return nullptr;
}

void WaterWell::setupIncompleteDictionary()
{
    NOT_BUILT_YET;
}

void WaterWell::updateDropLevel()
{
    NOT_BUILT_YET;
}
