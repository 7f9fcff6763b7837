/*
 * Runs NOT_BUILT_YET for the cell's description, its turning and its tip. The checks then give
 * false and the description is empty text.
 */
#include "Game/Store/ShopCell.h"

#include "Engine/Platform/NotBuiltYet.h"

bool ShopCell::isFlipIconNeeded(ShopData*)
{
    NOT_BUILT_YET;
    return false;
}

std::string ShopCell::getDescpStr(ShopData*)
{
    NOT_BUILT_YET;
    return {};
}

bool ShopCell::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void ShopCell::startTurn(engine::Touch*)
{
    NOT_BUILT_YET;
}

void ShopCell::removeTapTip()
{
    NOT_BUILT_YET;
}

void ShopCell::onBtnTips(engine::Object*)
{
    NOT_BUILT_YET;
}
