/*
 * Defines the methods of CAchievementGuideLayer, each made up of NOT_BUILT_YET and, where needed,
 * a constant result. Touches, button clicks and the timed call are accepted as arguments but not
 * read.
 */
#include "Game/Achievement/CAchievementGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null on each call, so a caller has to check the result before adding the layer to a scene.
CAchievementGuideLayer* CAchievementGuideLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CAchievementGuideLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CAchievementGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CAchievementGuideLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CAchievementGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CAchievementGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CAchievementGuideLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CAchievementGuideLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CAchievementGuideLayer::addHandOnAchievementHouse(float)
{
    NOT_BUILT_YET;
}

void CAchievementGuideLayer::close()
{
    NOT_BUILT_YET;
}
