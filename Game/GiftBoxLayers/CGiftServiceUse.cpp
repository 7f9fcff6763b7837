/*
 * Holds the part of CGiftService that uses and trades gifts. The use and trade calls for a single
 * gift report false, while tradeAll, useAllUsableItems and the request methods return nothing.
 */
#include "Game/GiftBoxLayers/CGiftService.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGiftService::useGift(StoreData*, int, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Takes a text id where the overload above takes the gift itself. A literal nullptr as first
// argument would also fit std::string, so pass a typed pointer.
bool CGiftService::useGift(const std::string&, int, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftService::useGiftByTask(const std::string&, int)
{
    NOT_BUILT_YET;
    return false;
}

// The result is false, so callers should not treat the gift as traded or change their display on
// that basis.
bool CGiftService::tradeGift(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftService::tradeAll()
{
    NOT_BUILT_YET;
}

void CGiftService::useAllUsableItems(GIFT_TYPE)
{
    NOT_BUILT_YET;
}

void CGiftService::onUseTicket(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void CGiftService::requestUseGiftToBarn(const std::string&, int, int)
{
    NOT_BUILT_YET;
}

void CGiftService::requestUseGiftToBarn(int, int, int)
{
    NOT_BUILT_YET;
}

// Takes a map from text to number, so each key appears once and one call can carry several
// entries.
void CGiftService::requestTradeGift(const std::map<std::string, int>&)
{
    NOT_BUILT_YET;
}
