#include "Game/Common/Console/CToolsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CToolsLayer* CToolsLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CToolsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CToolsLayer::onExit()
{
    NOT_BUILT_YET;
}

void CToolsLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CToolsLayer::addWebView(float)
{
    NOT_BUILT_YET;
}
