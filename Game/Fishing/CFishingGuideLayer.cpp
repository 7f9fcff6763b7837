#include "Game/Fishing/CFishingGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CFishingGuideLayer::checkIfNeedShowGuide()
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingGuideLayer::checkIfNeedShowNetGuide()
{
    NOT_BUILT_YET;
    return false;
}
