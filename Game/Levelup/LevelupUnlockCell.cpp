/*
 * Cell methods that run the NOT_BUILT_YET marker; create() yields null whatever template, item or
 * owner it gets.
 */
#include "Game/Levelup/LevelupUnlockCell.h"

#include "Engine/Platform/NotBuiltYet.h"

LevelupUnlockCell* LevelupUnlockCell::create(engine::Node*, int, const engine::Size&, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LevelupUnlockCell::onEnter()
{
    NOT_BUILT_YET;
}

void LevelupUnlockCell::onExit()
{
    NOT_BUILT_YET;
}

// The touch is declined, so by the cocos2d convention ccTouchEnded() gets no call for it.
bool LevelupUnlockCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void LevelupUnlockCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
