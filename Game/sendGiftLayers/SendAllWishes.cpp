/*
 * Defines a constructor that leaves its list, texts and flag unread.
 */
#include "Game/sendGiftLayers/SendAllWishes.h"

#include "Engine/Platform/NotBuiltYet.h"

SendAllWishes::SendAllWishes(const std::vector<std::string>&, const char*, const char*, bool)
{
    NOT_BUILT_YET;
}
