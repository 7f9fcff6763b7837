/*
 * Receives the two download outcomes, the answer from an alert window and a request to update the
 * map, each running NOT_BUILT_YET with its arguments unused.
 */
#include "Game/Store/shopResourceDelegate.h"

#include "Engine/Platform/NotBuiltYet.h"

// The three pointers are unnamed and are not kept by this body, so the constructor takes no
// ownership of what they point to.
shopResourceDelegate::shopResourceDelegate(engine::Node*, StoreData*, CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

shopResourceDelegate::~shopResourceDelegate() = default;

void shopResourceDelegate::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void shopResourceDelegate::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void shopResourceDelegate::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void shopResourceDelegate::updateGameMapState()
{
    NOT_BUILT_YET;
}
