#include "Game/Setting/NewSettingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void NewSettingLayer::showPlatformPanel()
{
    NOT_BUILT_YET;
}
