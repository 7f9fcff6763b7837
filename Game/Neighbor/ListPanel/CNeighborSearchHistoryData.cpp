/*
 * Supplies the drop-down list with the search history held by the neighbour controller, keeping no
 * copy of its own.
 */
#include "Game/Neighbor/ListPanel/CNeighborSearchHistoryData.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Neighbor/CNeighborController.h"

const CSearchHistory& CNeighborSearchHistoryData::getHistory() const
{
    // The controller itself is returned as a CSearchHistory, which needs its full type from
    // CNeighborController.h. It must exist, since the pointer is dereferenced without a test, and
    // the reference is good only as long as the controller lives.
    return *controllers()->getNeighborController();
}
