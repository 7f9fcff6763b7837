#include "Game/Fishing/Panels/CFishingHookSelectLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingHookSelectLayer* CFishingHookSelectLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingHookSelectLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingHookSelectLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CFishingHookSelectLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingHookSelectLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingHookSelectLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

engine::Node* CFishingHookSelectLayer::getGuideSelectBtn(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingHookSelectLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingHookSelectLayer::showFishBubble(int, const engine::Point&)
{
    NOT_BUILT_YET;
}
