/*
 * The context runs the NOT_BUILT_YET macro in its methods and keeps no box that is added.
 */
#include "Game/GiftBoxLayers/MysteryBox/MysteryBoxContext.h"

#include "Engine/Platform/NotBuiltYet.h"

MysteryBoxContext::MysteryBoxContext()
{
    NOT_BUILT_YET;
}

MysteryBoxContext::~MysteryBoxContext() = default;

void MysteryBoxContext::reset()
{
    NOT_BUILT_YET;
}

void MysteryBoxContext::addMBoxData(MysteryBoxData*)
{
    NOT_BUILT_YET;
}

// Null for any number, also for one whose data was passed to addMBoxData() before.
MysteryBoxData* MysteryBoxContext::getMBoxData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
