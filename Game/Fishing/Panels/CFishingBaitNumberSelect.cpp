#include "Game/Fishing/Panels/CFishingBaitNumberSelect.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingBaitNumberSelect* CFishingBaitNumberSelect::create(CFishingBaitTradeLayer*, int, int, int, int,
                                                           CFishingBaitTradeCell*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingBaitNumberSelect::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingBaitNumberSelect::onExit()
{
    NOT_BUILT_YET;
}

bool CFishingBaitNumberSelect::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitNumberSelect::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingBaitNumberSelect::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int CFishingBaitNumberSelect::getVaildSelectNum(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingBaitNumberSelect::updateSlidePosition()
{
    NOT_BUILT_YET;
}

void CFishingBaitNumberSelect::closePanel(float)
{
    NOT_BUILT_YET;
}

void CFishingBaitNumberSelect::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
