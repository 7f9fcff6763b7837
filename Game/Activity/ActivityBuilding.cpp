/*
 * Carries the bodies for the building that opens the activities panel: its creation, scene
 * callbacks, touch handling, bubble and animation. They keep no state and do not call each other,
 * so a touch does not travel on to onClicked or openUI. The factory and the instance lookup both
 * give null, and the checks give false or 0. The overrides that are fixed, such as isUnlocked, sit
 * inline in the header.
 */
#include "Game/Activity/ActivityBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

ActivityBuilding* ActivityBuilding::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

ActivityBuilding* ActivityBuilding::getInstance()
{
    NOT_BUILT_YET;
    // Null is an answer callers have to expect, since the header allows for no building being
    // there.
    return nullptr;
}

int ActivityBuilding::isValid()
{
    NOT_BUILT_YET;
    // By the scale in the header 0 means coming soon: it is neither above 0, which is open, nor
    // below 0, which names a level. As a condition it reads as false, but a negative value would
    // read as true, so compare with 0.
    return 0;
}

void ActivityBuilding::openUI()
{
    NOT_BUILT_YET;
}

void ActivityBuilding::update(float)
{
    NOT_BUILT_YET;
}

bool ActivityBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void ActivityBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void ActivityBuilding::onExit()
{
    NOT_BUILT_YET;
}

void ActivityBuilding::setHide(bool)
{
    NOT_BUILT_YET;
}

bool ActivityBuilding::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

bool ActivityBuilding::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // By the cocos2d-x convention whose method names are used here, false declines the touch, and
    // its later moves and end are then not delivered to this object.
    return false;
}

void ActivityBuilding::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ActivityBuilding::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool ActivityBuilding::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void ActivityBuilding::removeBubble()
{
    NOT_BUILT_YET;
}

void ActivityBuilding::onClicked()
{
    NOT_BUILT_YET;
}

void ActivityBuilding::runAnimation(const char*)
{
    NOT_BUILT_YET;
}

void ActivityBuilding::createBubble()
{
    NOT_BUILT_YET;
}

void ActivityBuilding::remove()
{
    NOT_BUILT_YET;
}
