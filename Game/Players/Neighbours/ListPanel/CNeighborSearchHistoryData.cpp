/*
 * Hands the search menu the neighbour controller itself, which serves as the history; nothing is
 * copied.
 */
#include "Game/Players/Neighbours/ListPanel/CNeighborSearchHistoryData.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Players/Neighbours/CNeighborController.h"

const CSearchHistory& CNeighborSearchHistoryData::getHistory() const
{
    return *controllers()->getNeighborController();
}
