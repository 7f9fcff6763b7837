/*
 * Runs NOT_BUILT_YET in both methods; create() ignores its arguments and gives null, which callers
 * must expect.
 */
#include "Game/UI/Guide/CFocusAndGuideProduceLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFocusAndGuideProduceLayer* CFocusAndGuideProduceLayer::create(AreaBase*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFocusAndGuideProduceLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
