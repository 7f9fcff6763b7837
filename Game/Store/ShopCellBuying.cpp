/*
 * Runs NOT_BUILT_YET for the hand-over to a purchase object; both getters then give null and the
 * expansion check false.
 */
#include "Game/Store/ShopCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void ShopCell::excuteBuyItem()
{
    NOT_BUILT_YET;
}

CBuyingItem* ShopCell::getBuyingItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

CResourceDownloadManager* ShopCell::getDownloadManager()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool ShopCell::isNextExpansionValid(int)
{
    NOT_BUILT_YET;
    return false;
}
