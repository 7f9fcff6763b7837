/*
 * Defines a constructor that takes a list of texts, which it leaves unread.
 */
#include "Game/sendGiftLayers/InviteFriendToFinishWarehouse.h"

#include "Engine/Platform/NotBuiltYet.h"

InviteFriendToFinishWarehouse::InviteFriendToFinishWarehouse(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}
