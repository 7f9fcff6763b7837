/*
 * Holds the second part of SelectFriendLayer: the edit box callbacks, filtering and selecting of
 * friends, and sending or asking. They belong to the same class as the methods in
 * SelectFriendLayer.cpp and work on the members declared in its header.
 */
#include "Game/sendGiftLayers/SelectFriendLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void SelectFriendLayer::editBoxEditingDidBegin(engine::EditBox*)
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::editBoxEditingDidEnd(engine::EditBox*)
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::editBoxTextChanged(engine::EditBox*, const std::string&)
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::filterUnselectedFriends(const std::string&)
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::selectAllUnselectedFriends()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::selectAllForSpecialGift()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::sendOrAsk()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::addSendGiftCounts(int)
{
    NOT_BUILT_YET;
}
