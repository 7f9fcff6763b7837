#include "Game/Common/Console/CLaunchOptionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CLaunchOptionLayer* CLaunchOptionLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CLaunchOptionLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CLaunchOptionLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
