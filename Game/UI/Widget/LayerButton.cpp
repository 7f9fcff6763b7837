#include "Game/UI/Widget/LayerButton.h"

#include "Engine/Platform/NotBuiltYet.h"

LayerButton* LayerButton::create(const char*, const char*, const char*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LayerButton::onEnter()
{
    NOT_BUILT_YET;
}

void LayerButton::onExit()
{
    NOT_BUILT_YET;
}

bool LayerButton::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void LayerButton::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LayerButton::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
