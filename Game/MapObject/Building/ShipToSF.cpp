/*
 * Defines ShipToSF with its shared access, theme, scene hooks and touch handling; init and the
 * start of a touch are answered with false after NOT_BUILT_YET.
 */
#include "Game/MapObject/Building/ShipToSF.h"

#include "Engine/Platform/NotBuiltYet.h"

ShipToSF* ShipToSF::sharedInstance()
{
    NOT_BUILT_YET;
    // Null on each call, so callers check the pointer before they apply a theme or add it to a
    // scene.
    return nullptr;
}

bool ShipToSF::init()
{
    NOT_BUILT_YET;
    return false;
}

void ShipToSF::applyTheme(int)
{
    NOT_BUILT_YET;
}

void ShipToSF::onEnter()
{
    NOT_BUILT_YET;
}

void ShipToSF::onExit()
{
    NOT_BUILT_YET;
}

bool ShipToSF::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ShipToSF::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ShipToSF::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
