/*
 * The pointing side of CGuideLayer: seed positions, arrow, light wave and demos. MapPosition is
 * only forward declared in the class header, so its own header is needed here to return one by
 * value, and callers of those getters need it too.
 */
#include "Game/Guide/CGuideLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

// Neither value is kept, so the position getters below do not depend on this call.
void CGuideLayer::setFindAreaId(int, bool)
{
    NOT_BUILT_YET;
}

// The result is value-initialized, with nothing to tell it from a plot that was found.
MapPosition CGuideLayer::getFirstSeedMapPos()
{
    NOT_BUILT_YET;
    return {};
}

MapPosition CGuideLayer::getLastSeedMapPos()
{
    NOT_BUILT_YET;
    return {};
}

void CGuideLayer::stopDemoAnimation()
{
    NOT_BUILT_YET;
}

// Static, so it can serve a node of another screen, but it cannot reach the tips or step of a
// guide layer.
void CGuideLayer::showArrowAt(engine::Node*, const engine::Point&, bool)
{
    NOT_BUILT_YET;
}

engine::Point CGuideLayer::getFirstSeedPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CGuideLayer::getLastSeedPos()
{
    NOT_BUILT_YET;
    return {};
}

void CGuideLayer::showArrow(const engine::Point&, bool, bool)
{
    NOT_BUILT_YET;
}

void CGuideLayer::removeArrow()
{
    NOT_BUILT_YET;
}

void CGuideLayer::showLightWave(const engine::Point&, float)
{
    NOT_BUILT_YET;
}

void CGuideLayer::showPlantDemo()
{
    NOT_BUILT_YET;
}

void CGuideLayer::showHarvestDemo()
{
    NOT_BUILT_YET;
}

void CGuideLayer::showFertilizeDemo()
{
    NOT_BUILT_YET;
}
