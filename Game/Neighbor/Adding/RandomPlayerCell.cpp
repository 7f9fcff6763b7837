/*
 * Defines a cell for one player: creation, size, id and menu handler, all NOT_BUILT_YET bodies.
 */
#include "Game/Neighbor/Adding/RandomPlayerCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

RandomPlayerCell* RandomPlayerCell::node(PlayerData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

RandomPlayerCell::RandomPlayerCell(PlayerData*)
{
    NOT_BUILT_YET;
}

bool RandomPlayerCell::init()
{
    NOT_BUILT_YET;
    return false;
}

engine::Size RandomPlayerCell::getRandomPlayerSize()
{
    NOT_BUILT_YET;
    // Value-initialised, so layout code gets a defined size.
    return {};
}

std::string RandomPlayerCell::getPlayerUid() const
{
    NOT_BUILT_YET;
    // An empty id stands for no player; test for it before a lookup.
    return {};
}

void RandomPlayerCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
