/*
 * Holds the part of CGiftService that deals with placing gifts on the map: the download callbacks,
 * the alert callback, the use methods and their requests. Apart from getDownloadManager, which
 * gives null, these return nothing, so no caller learns the outcome directly.
 */
#include "Game/GiftBoxLayers/CGiftService.h"

#include "Engine/Platform/NotBuiltYet.h"

void CGiftService::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CGiftService::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CGiftService::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CGiftService::useToGrand(int)
{
    NOT_BUILT_YET;
}

// One overload takes a number and the other text, so useToGrand(5) and useToGrand("5") reach
// different functions.
void CGiftService::useToGrand(const std::string&)
{
    NOT_BUILT_YET;
}

void CGiftService::useToGrandById(int)
{
    NOT_BUILT_YET;
}

void CGiftService::useLuckyBox(StoreData*)
{
    NOT_BUILT_YET;
}

// Test the result for null before starting or cancelling a download through it.
CResourceDownloadManager* CGiftService::getDownloadManager()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGiftService::useToMayByType(int, int)
{
    NOT_BUILT_YET;
}

// Four of the six arguments are int with a bool between them, and C++ converts freely between the
// two, so a wrong order compiles.
void CGiftService::onGiftUsedToMap(int, int, bool, int, AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CGiftService::forceUseToGrandById(AreaBase*)
{
    NOT_BUILT_YET;
}

void CGiftService::onUseCombineChildToBaseConfirmed(int, int)
{
    NOT_BUILT_YET;
}

void CGiftService::requestUseGiftToGrand(int, int, int, int, AreaBase*)
{
    NOT_BUILT_YET;
}

void CGiftService::requestUseGiftSprinkler(int)
{
    NOT_BUILT_YET;
}

void CGiftService::requestAddOnGift(int)
{
    NOT_BUILT_YET;
}
