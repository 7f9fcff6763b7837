/*
 * Gives null from create() and false from initIcon(), so a caller has to be ready to go on without
 * a cell.
 */
#include "Game/Store/TokenStore/MysteryShopTypeCell.h"

#include "Engine/Platform/NotBuiltYet.h"

MysteryShopTypeCell* MysteryShopTypeCell::create(const std::string&, bool, bool, engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MysteryShopTypeCell::initIcon()
{
    NOT_BUILT_YET;
    return false;
}
