/*
 * The methods run the NOT_BUILT_YET macro and answer null, 0 or false.
 */
#include "Game/GiftBoxLayers/MysteryBox/MysteryBoxController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/UI/Widget/IconData.h"

// The second argument is a reference that is left untouched, so the caller must give it a value
// before the call if it reads it afterwards.
engine::String* MysteryBoxController::getRandomType(int, int&)
{
    NOT_BUILT_YET;
    return nullptr;
}

int MysteryBoxController::getRewardNum(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool MysteryBoxController::mysteryBoxUsed(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool MysteryBoxController::addReward(IconType, int, const char*)
{
    NOT_BUILT_YET;
    return false;
}
