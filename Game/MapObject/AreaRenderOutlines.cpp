/*
 * Defines the edge functions of AreaRender, kept apart from the rest of the class. They take
 * areas, edge units or map positions, and each body consists of NOT_BUILT_YET, followed by false
 * where a result is due.
 */
#include "Game/MapObject/AreaRender.h"

#include "Engine/Platform/NotBuiltYet.h"

void AreaRender::updateAreasEdge(const std::vector<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
}

bool AreaRender::findInVector(const std::vector<edgeUnit>&, int, int) const
{
    NOT_BUILT_YET;
    // The answer is the same for an empty list and a filled one.
    return false;
}

void AreaRender::updateSingleEdge(const std::vector<edgeUnit>&)
{
    NOT_BUILT_YET;
}

void AreaRender::updateSingleEdgeForRoads(const std::vector<edgeUnit>&)
{
    NOT_BUILT_YET;
}

void AreaRender::updateSingleEdgeForSameItemRoads(const std::vector<edgeUnit>&)
{
    NOT_BUILT_YET;
}

void AreaRender::updateSingleEdgeForMultiItemRoads(const std::vector<edgeUnit>&)
{
    NOT_BUILT_YET;
}

// Both point vectors are passed by reference but have no name here, so whatever the caller had in
// them stays as it was.
void AreaRender::getInnerAndOuterEdge(int, int, const MapPosition&, const MapPosition&, std::vector<engine::Point>&,
                                      std::vector<engine::Point>&, bool)
{
    NOT_BUILT_YET;
}

void AreaRender::getInnerAndOuterRoadEdge(int, int, const MapPosition&, const MapPosition&, std::vector<engine::Point>&,
                                          std::vector<engine::Point>&, bool)
{
    NOT_BUILT_YET;
}

void AreaRender::drawRoadsEdge()
{
    NOT_BUILT_YET;
}

void AreaRender::drawPondsEdge()
{
    NOT_BUILT_YET;
}
