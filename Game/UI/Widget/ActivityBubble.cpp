#include "Game/UI/Widget/ActivityBubble.h"

#include "Engine/Platform/NotBuiltYet.h"

ActivityBubble* ActivityBubble::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

ActivityBubble::ActivityBubble()
{
    NOT_BUILT_YET;
}

ActivityBubble::~ActivityBubble() = default;

bool ActivityBubble::init()
{
    NOT_BUILT_YET;
    return false;
}

void ActivityBubble::changeIcon(const char*, float)
{
    NOT_BUILT_YET;
}

void ActivityBubble::changeIconNode(engine::Node*, float)
{
    NOT_BUILT_YET;
}

void ActivityBubble::playAnim(const char*)
{
    NOT_BUILT_YET;
}

bool ActivityBubble::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool ActivityBubble::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}
