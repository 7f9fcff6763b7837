/*
 * Holds the part of MessageLayer that fills the list of rows and follows gifts and wishes through
 * their requests. The on... methods are the places where a finished request reports back, so the
 * list may change between sending and answer.
 */
#include "Game/Message/MessageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Message/MessageData.h"

void MessageLayer::fillUp()
{
    NOT_BUILT_YET;
}

void MessageLayer::reloadMessageDataList(MessageLayer::ListType)
{
    NOT_BUILT_YET;
}

void MessageLayer::resetContentPosition()
{
    NOT_BUILT_YET;
}

// Returns a number, as does the second version, which takes no message type.
int MessageLayer::addDataToMessageDataArray(engine::Array*, TypeMessage, int)
{
    NOT_BUILT_YET;
    return 0;
}

int MessageLayer::addDataToMessageDataArray2(engine::Array*, int)
{
    NOT_BUILT_YET;
    return 0;
}

// Identifies the row by its data and not by an index, which would shift as rows go.
void MessageLayer::removeCell(MessageData*)
{
    NOT_BUILT_YET;
}

void MessageLayer::getMoreGifts()
{
    NOT_BUILT_YET;
}

void MessageLayer::getMoreWishes()
{
    NOT_BUILT_YET;
}

void MessageLayer::acceptGift(const std::vector<std::string>&, int)
{
    NOT_BUILT_YET;
}

void MessageLayer::addReceivedGift(unsigned int)
{
    NOT_BUILT_YET;
}

void MessageLayer::tryAcceptAll()
{
    NOT_BUILT_YET;
}

void MessageLayer::onGiftsNumHandled(int)
{
    NOT_BUILT_YET;
}

void MessageLayer::onWishesNumHandled(int)
{
    NOT_BUILT_YET;
}

void MessageLayer::onSpecialInviteDone()
{
    NOT_BUILT_YET;
}

void MessageLayer::onGiftReqDone()
{
    NOT_BUILT_YET;
}

void MessageLayer::onGetAllAnnoucementDone()
{
    NOT_BUILT_YET;
}

void MessageLayer::onMoreGiftRequestDone()
{
    NOT_BUILT_YET;
}

// Takes two flags, matching the pair that sigAcceptGiftFinished sends.
void MessageLayer::onAcceptGiftFinished(bool, bool)
{
    NOT_BUILT_YET;
}
