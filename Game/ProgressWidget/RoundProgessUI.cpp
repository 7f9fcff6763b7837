/*
 * These methods run NOT_BUILT_YET and leave the sprite and host untouched; create returns null,
 * the others false.
 */
#include "Game/ProgressWidget/RoundProgessUI.h"

#include "Engine/Platform/NotBuiltYet.h"

RoundProgessUI* RoundProgessUI::create(ProgressUIDelegate*, engine::Sprite*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool RoundProgessUI::init(ProgressUIDelegate*, engine::Sprite*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool RoundProgessUI::updateProgress()
{
    NOT_BUILT_YET;
    return false;
}
