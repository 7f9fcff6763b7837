#include "Game/UI/Tip/CTapTipsShowAll.h"

#include "Engine/Platform/NotBuiltYet.h"

TapTipsNode* CTapTipsShowAll::getTapedTipNode(engine::Touch*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTapTipsShowAll::showTapTips(engine::Touch*, engine::Node*)
{
    NOT_BUILT_YET;
}
