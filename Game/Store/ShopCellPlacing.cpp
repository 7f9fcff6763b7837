#include "Game/Store/ShopCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void ShopCell::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void ShopCell::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}
