/*
 * Defines the controller's members for visits, neighbour state, awards, list refresh, search and
 * edit handlers. The constructor creates the state cache before its body runs; the other members,
 * besides the defaulted destructor, run NOT_BUILT_YET and return false or zero where a result is
 * due.
 */
#include "Game/Neighbor/CNeighborController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"

// The new DataBase goes straight into a Ref through adopt, so no bare owning pointer is left over.
// Being in the initialiser list, the cache already exists when the body starts.
CNeighborController::CNeighborController() : m_stateCache(engine::Ref<DataBase>::adopt(new DataBase))
{
    NOT_BUILT_YET;
}

// Nothing is released by hand: the members, among them the Ref to the state cache, clean up after
// themselves.
CNeighborController::~CNeighborController() = default;

bool CNeighborController::visitNeighborFarm(PlayerData*, SceneType, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborController::setVisitingNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
}

void CNeighborController::cacheNeighborState()
{
    NOT_BUILT_YET;
}

void CNeighborController::revertNeighborState()
{
    NOT_BUILT_YET;
}

void CNeighborController::setIslandFarmFirst(bool)
{
    NOT_BUILT_YET;
}

void CNeighborController::initIslandFarmFirst()
{
    NOT_BUILT_YET;
}

bool CNeighborController::harvest(int)
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborController::neighborAwardAccepted()
{
    NOT_BUILT_YET;
}

void CNeighborController::sendNeighborAwardAcceptCall()
{
    NOT_BUILT_YET;
}

void CNeighborController::refreshNeighborData()
{
    NOT_BUILT_YET;
}

double CNeighborController::getMinRecentHeplerTime() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CNeighborController::isNeighborListCacheExpired(double) const
{
    NOT_BUILT_YET;
    return false;
}

bool CNeighborController::searchNeighbors(const std::string&, bool)
{
    NOT_BUILT_YET;
    return false;
}

// Adding and removing take the same pair, an edit type and an int, so a caller must keep both to
// name the same handler again.
void CNeighborController::addNeighborHandler(NeighborEditType, int)
{
    NOT_BUILT_YET;
}

void CNeighborController::removeNeighborHandler(NeighborEditType, int)
{
    NOT_BUILT_YET;
}

void CNeighborController::callNeighborLuaEvent(NeighborEditType)
{
    NOT_BUILT_YET;
}

void CNeighborController::neighborDataRefreshed()
{
    NOT_BUILT_YET;
}

void CNeighborController::doCloseReturn()
{
    NOT_BUILT_YET;
}

void CNeighborController::onAddFriendTreeHelpCount(int, int)
{
    NOT_BUILT_YET;
}
