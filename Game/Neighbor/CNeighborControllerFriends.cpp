/*
 * Continues CNeighborController with close friend levels, random players, adding neighbours,
 * tickets and sweeping. Each body runs NOT_BUILT_YET and then returns zero, false or null where a
 * result is due. The const members answer the same for whatever level, experience or id they are
 * given, and the others change no state.
 */
#include "Game/Neighbor/CNeighborController.h"

#include "Engine/Platform/NotBuiltYet.h"

int CNeighborController::getCloseFriendLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getCloseFriendExpMileStoneByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

// The two reference parameters are left untouched, so they hold whatever the caller put there.
// Initialise them before the call if they are read afterwards.
int CNeighborController::getNextCloseFriendLevel(int, int&, int&) const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getMaxCloseExp() const
{
    NOT_BUILT_YET;
    return 0;
}

// Takes a level, while getVisitPackageIDByEXP takes experience. Both are plain ints, so passing
// one for the other compiles without notice.
int CNeighborController::getVisitPackageIDByLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getVisitPackageIDByEXP(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CNeighborController::hasCloseFriendReachLevel(int) const
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborController::sendConfirmRequest(int, PlayerData*)
{
    NOT_BUILT_YET;
}

// The point is a const reference and cannot be null, while the player and the node are pointers
// and can be.
bool CNeighborController::addBuddyExp(PlayerData*, bool, const engine::Point&, engine::Node*, int)
{
    NOT_BUILT_YET;
    return false;
}

int CNeighborController::getRecentActiveNeighborCount() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CNeighborController::canFetchRandomPlayers() const
{
    NOT_BUILT_YET;
    return false;
}

bool CNeighborController::isValidToAddNeighbor() const
{
    NOT_BUILT_YET;
    return false;
}

bool CNeighborController::canShowDriftBottleIcon() const
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborController::levelChanged(int)
{
    NOT_BUILT_YET;
}

int CNeighborController::fetchRandomPlayers()
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getDriftBottleLastStartTime() const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::addRandomPlayer(PlayerData*)
{
    NOT_BUILT_YET;
    return 0;
}

// The vector holds bare pointers, so passing it hands over no ownership of the players.
int CNeighborController::addRandomPlayers(const std::vector<PlayerData*>&)
{
    NOT_BUILT_YET;
    return 0;
}

void CNeighborController::addNeighbor(const char*)
{
    NOT_BUILT_YET;
}

// Differs from addNeighbor in one extra int, which lets a caller name a callback.
void CNeighborController::addNeighborWithCallBack(const char*, int)
{
    NOT_BUILT_YET;
}

void CNeighborController::onAddNeighborRespond(bool)
{
    NOT_BUILT_YET;
}

void CNeighborController::notifyInactiveNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
}

void CNeighborController::onSentNotifyInactiveNeighborReuqest(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

int CNeighborController::getTicketNum() const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getMaxTicketNum() const
{
    NOT_BUILT_YET;
    // The maximum is zero like the current number, so code that divides one by the other must
    // guard against zero.
    return 0;
}

void CNeighborController::addTicket(int)
{
    NOT_BUILT_YET;
}

int CNeighborController::getCleanUnlockLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getMaxSweepNum() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CNeighborController::proceedToShow()
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborController::signalTicketChanged()
{
    NOT_BUILT_YET;
}

void CNeighborController::setSweeping(const char*, int)
{
    NOT_BUILT_YET;
}

// The result is an int and not a bool; zero reads as false in a condition.
int CNeighborController::isSweeping(const char*) const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborController::getSweepingNum() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::Array* CNeighborController::getSweepingList() const
{
    NOT_BUILT_YET;
    // Null and not an empty array, so check it before looping. It agrees with getSweepingNum,
    // which returns zero.
    return nullptr;
}
