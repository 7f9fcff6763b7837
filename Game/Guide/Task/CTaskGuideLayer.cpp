#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CTaskGuideLayer* CTaskGuideLayer::instance()
{
    static Zentik::Lasting<CTaskGuideLayer> one;
    return one.get();
}
