/*
 * Holds CTaskGuideLayer's steps for the resort, its orders, store and hotel; their bodies are the
 * NOT_BUILT_YET macro alone and change no guide state themselves.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::updateGuideResort()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateResortOrderPoint()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateWaterPlow()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateExpandResortTile()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateResortOrder()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateResortOpenStore()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateMoveToHotelAndOpenPanel()
{
    NOT_BUILT_YET;
}
