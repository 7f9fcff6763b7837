#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CTaskGuideLayer* CTaskGuideLayer::instance()
{
    NOT_BUILT_YET;
    return nullptr;
}
