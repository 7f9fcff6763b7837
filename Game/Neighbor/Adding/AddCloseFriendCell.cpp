/*
 * Defines a cell that pairs two players inside a close friend layer. Creation, the setters, the
 * player node and the menu handler are all NOT_BUILT_YET bodies, so no pointer passed in is
 * stored.
 */
#include "Game/Neighbor/Adding/AddCloseFriendCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// The parameter list matches that of init: the layer, a node, two players and a size, in that
// order. Keep the two in step, since swapped players would still compile.
AddCloseFriendCell* AddCloseFriendCell::create(CAddCloseFriendLayer*, engine::Node*, PlayerData*, PlayerData*,
                                               const engine::Size&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool AddCloseFriendCell::init(CAddCloseFriendLayer*, engine::Node*, PlayerData*, PlayerData*, const engine::Size&)
{
    NOT_BUILT_YET;
    return false;
}

void AddCloseFriendCell::setNeighbor1(PlayerData*)
{
    NOT_BUILT_YET;
}

void AddCloseFriendCell::setNeighbor2(PlayerData*)
{
    NOT_BUILT_YET;
}

void AddCloseFriendCell::setMainLayer(CAddCloseFriendLayer*)
{
    NOT_BUILT_YET;
}

engine::Node* AddCloseFriendCell::createPlayerNode(engine::Node*, PlayerData*)
{
    NOT_BUILT_YET;
    // Null here means no node, so test the result before adding it to a parent.
    return nullptr;
}

void AddCloseFriendCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
