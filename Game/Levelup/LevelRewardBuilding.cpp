/*
 * The building's methods consist of the NOT_BUILT_YET marker and, where a value is due, a neutral
 * result. They read no argument and change no member, so their order of calls makes no difference
 * here.
 */
#include "Game/Levelup/LevelRewardBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

LevelRewardBuilding* LevelRewardBuilding::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Looks up nothing and creates nothing on demand. Null is the answer before and after create(), so
// test the pointer.
LevelRewardBuilding* LevelRewardBuilding::getInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool LevelRewardBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void LevelRewardBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::onExit()
{
    NOT_BUILT_YET;
}

// False counts the building as within bounds.
bool LevelRewardBuilding::isOutOfBounds()
{
    NOT_BUILT_YET;
    return false;
}

void LevelRewardBuilding::setHide(bool)
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::removeBubble()
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::createBubble()
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::runAnimation(const char*)
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::remove()
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::openUI()
{
    NOT_BUILT_YET;
}

// The level isn't read, so a repeated or lower level is treated like a new one.
void LevelRewardBuilding::onLevelChanged(int)
{
    NOT_BUILT_YET;
}

void LevelRewardBuilding::onBubbleClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
