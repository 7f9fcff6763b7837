/*
 * Defines a cell built from a player and a node. Both getters return null, so callers must check
 * the player and the ground before using them.
 */
#include "Game/sendGiftLayers/BaseFriendCell.h"

#include "Engine/Platform/NotBuiltYet.h"

BaseFriendCell::BaseFriendCell(PlayerData*, engine::Node*)
{
    NOT_BUILT_YET;
}

BaseFriendCell::~BaseFriendCell() = default;

bool BaseFriendCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void BaseFriendCell::setPlayer(PlayerData*)
{
    NOT_BUILT_YET;
}

PlayerData* BaseFriendCell::getPlayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* BaseFriendCell::getGround() const
{
    NOT_BUILT_YET;
    return nullptr;
}
