#include "Game/Fishing/Scene/CFishingLoadingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingLoadingLayer::onLoadingFailed()
{
    NOT_BUILT_YET;
}
