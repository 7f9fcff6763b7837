/*
 * Runs NOT_BUILT_YET for the seed cell's set-up, sowing, downloads and alert button, with a
 * defaulted destructor. init() then reports false.
 */
#include "Game/Store/SeedPicker/SeedsCell.h"

#include "Engine/Platform/NotBuiltYet.h"

SeedsCell::SeedsCell(StoreData*, const engine::Size&, int, bool)
{
    NOT_BUILT_YET;
}

SeedsCell::~SeedsCell() = default;

bool SeedsCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void SeedsCell::onEnter()
{
    NOT_BUILT_YET;
}

void SeedsCell::onExit()
{
    NOT_BUILT_YET;
}

void SeedsCell::updateCell()
{
    NOT_BUILT_YET;
}

void SeedsCell::sowSeeds(engine::Object*)
{
    NOT_BUILT_YET;
}

// Success and failure arrive through separate methods with the same parameter, so whatever has to
// end with a download must be done in both.
void SeedsCell::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void SeedsCell::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void SeedsCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void SeedsCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void SeedsCell::resetIdxList(int)
{
    NOT_BUILT_YET;
}

void SeedsCell::updateIdxList(int)
{
    NOT_BUILT_YET;
}
