#include "Game/Common/Console/CConsoleLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CConsoleLayer* CConsoleLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CConsoleLayer::show()
{
    NOT_BUILT_YET;
    return false;
}

bool CConsoleLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CConsoleLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
