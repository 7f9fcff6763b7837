/*
 * Three free functions, independent of each other, that mark themselves NOT_BUILT_YET and report
 * failure or null where they return a value.
 */
#include "Game/Neighbor/Guide/NeighborGuide.h"

#include "Engine/Platform/NotBuiltYet.h"

void showNeighborGuideLayer(int)
{
    NOT_BUILT_YET;
}

// Neither pointer is read or written, so the page data stays as the caller left it.
bool fillGuidePage(SlideData*, CScrollTipsLayerData*)
{
    NOT_BUILT_YET;
    return false;
}

CScrollTipsLayer* createNeighborTipsLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}
