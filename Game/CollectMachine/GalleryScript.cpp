/*
 * Free functions that answer 0 or false behind NOT_BUILT_YET. getGalleryItemData() gives 0 for any
 * key, known or not.
 */
#include "Game/CollectMachine/GalleryScript.h"

#include "Engine/Platform/NotBuiltYet.h"

int getCurrentProcessItemID()
{
    NOT_BUILT_YET;
    return 0;
}

bool isGalleryRewarding()
{
    NOT_BUILT_YET;
    return false;
}

int getGalleryItemData(int, const char*)
{
    NOT_BUILT_YET;
    return 0;
}

int getSelfGalleryLevel()
{
    NOT_BUILT_YET;
    return 0;
}

int getNeighborGalleryLevel()
{
    NOT_BUILT_YET;
    return 0;
}
