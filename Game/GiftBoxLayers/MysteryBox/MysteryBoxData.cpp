/*
 * The methods run the NOT_BUILT_YET macro, and neither the dictionary passed to addRandomItem()
 * nor any rate is kept.
 */
#include "Game/GiftBoxLayers/MysteryBox/MysteryBoxData.h"

#include "Engine/Platform/NotBuiltYet.h"

MysteryBoxData::MysteryBoxData()
{
    NOT_BUILT_YET;
}

MysteryBoxData::~MysteryBoxData() = default;

void MysteryBoxData::addRandomItem(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void MysteryBoxData::setItemRate()
{
    NOT_BUILT_YET;
}

// Null whatever number is passed, so check it before reading the text.
engine::String* MysteryBoxData::getRandomType(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void MysteryBoxData::resetMBoxData()
{
    NOT_BUILT_YET;
}
