/*
 * Holds the BarnController members for acting on stock: selling, using, buying, favourites and
 * reading barn data. Apart from isFavoriteBarn, which gives false, they return nothing, so a
 * caller learns no outcome from the call itself.
 */
#include "Game/Barn/BarnController.h"

#include "Engine/Platform/NotBuiltYet.h"

void BarnController::sellItemInBarn(ProduceData*, int)
{
    NOT_BUILT_YET;
}

// Both lists have the same type, so swapping them compiles, and nothing in the signature ties
// their lengths together.
void BarnController::sellItemInBarn(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void BarnController::sellAllInBarn()
{
    NOT_BUILT_YET;
}

void BarnController::onSellProduct(ProduceData*, int)
{
    NOT_BUILT_YET;
}

void BarnController::useItemInBarn(int, int)
{
    NOT_BUILT_YET;
}

void BarnController::buyItemFromShopByRCorCoin(int, int, bool, const char*)
{
    NOT_BUILT_YET;
}

void BarnController::useBarnItemToMachine(int, AreaBase*, engine::Node*)
{
    NOT_BUILT_YET;
}

// Takes three ints, where useBarnItemToMachine takes the objects themselves.
void BarnController::requestUseBarnItemToMachine(int, int, int)
{
    NOT_BUILT_YET;
}

void BarnController::addFavoriteBarn(int)
{
    NOT_BUILT_YET;
}

void BarnController::removeFavoriteBarn(int)
{
    NOT_BUILT_YET;
}

// Const, so it can be asked without the right to change the favourites.
bool BarnController::isFavoriteBarn(int) const
{
    NOT_BUILT_YET;
    return false;
}

void BarnController::saveFavoriteBarn()
{
    NOT_BUILT_YET;
}

void BarnController::parseBarnData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
