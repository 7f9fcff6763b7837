#pragma once

#include "Game/GiftBoxLayers/CGiftService.h"

#include <string>

class StoreData;

/// What kind of gift an item is, and which gift comes first.
namespace GiftUtils
{
bool isBarnStoredGift(StoreData* gift);
bool isUsableGift(StoreData* gift);
bool isMapObjectGift(StoreData* gift);
GIFT_TYPE getGiftType(StoreData* gift);
bool isLuckybox(const std::string& id);
/// Whether it is used on the farm that the player is on.
bool isInGiftUseScene(const std::string& id);
bool GiftCompare(const std::string& one, const std::string& other);
}
