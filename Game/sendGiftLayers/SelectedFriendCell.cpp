/*
 * Defines a factory that returns null, whatever player and node it gets.
 */
#include "Game/sendGiftLayers/SelectedFriendCell.h"

#include "Engine/Platform/NotBuiltYet.h"

SelectedFriendCell* SelectedFriendCell::create(PlayerData*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}
