/*
 * Answers the calls on the trade panel: create gives null for each id, while init and the back
 * button give false.
 */
#include "Game/CollectMachine/CollectOpTradeLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CollectOpTradeLayer* CollectOpTradeLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CollectOpTradeLayer::~CollectOpTradeLayer() = default;

bool CollectOpTradeLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CollectOpTradeLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CollectOpTradeLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
