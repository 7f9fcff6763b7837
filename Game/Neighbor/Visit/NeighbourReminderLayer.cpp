/*
 * Every method here consists of the NOT_BUILT_YET marker; create() then hands back null, init()
 * false, and the selector lookup an empty handler.
 */
#include "Game/Neighbor/Visit/NeighbourReminderLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

NeighbourReminderLayer* NeighbourReminderLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool NeighbourReminderLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler NeighbourReminderLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void NeighbourReminderLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
