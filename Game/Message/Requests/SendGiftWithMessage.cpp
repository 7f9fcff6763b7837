#include "Game/Message/Requests/SendGift.h"

#include "Engine/Platform/NotBuiltYet.h"

SendGift::SendGift(const char*, const char*, const char*, const char*, const char*, bool)
{
    NOT_BUILT_YET;
}
