/*
 * Holds the part of MessageCell that answers messages, with one method for each kind of request.
 * Most take a bool, so a single method can serve both yes and no.
 */
#include "Game/Message/MessageCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void MessageCell::acceptAndSendBackGift(bool)
{
    NOT_BUILT_YET;
}

// Two bools stand side by side, and the compiler will not notice if a call swaps them.
void MessageCell::acceptGift(bool, bool)
{
    NOT_BUILT_YET;
}

void MessageCell::sendBackGift(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptWish(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptNeighborRequest(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptCloseFriendRequest(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptSpecialInvite(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptMineReq(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptGardenReq(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptFamilyInvite(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::_rejectAcceptGift()
{
    NOT_BUILT_YET;
}

void MessageCell::onAcceptCloseFriend(int)
{
    NOT_BUILT_YET;
}

void MessageCell::acceptGardenRewardSignal(MessageData*)
{
    NOT_BUILT_YET;
}
