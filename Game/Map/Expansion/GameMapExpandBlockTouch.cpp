/*
 * Answers false to every new touch in ccTouchBegan. The handlers leave their parameters unnamed,
 * so nothing here depends on the touch or the event.
 */
#include "Game/Map/Expansion/GameMapExpandBlock.h"

#include "Engine/Platform/NotBuiltYet.h"

bool GameMapExpandBlock::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapExpandBlock::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
