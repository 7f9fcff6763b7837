/*
 * Defines two SendGift constructors, one taking a map and one taking separate texts, and process,
 * all as NOT_BUILT_YET bodies.
 */
#include "Game/Message/Requests/SendGift.h"

#include "Engine/Platform/NotBuiltYet.h"

SendGift::SendGift(const std::map<std::string, std::string>&, const char*, bool)
{
    NOT_BUILT_YET;
}

SendGift::SendGift(const char*, const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void SendGift::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
