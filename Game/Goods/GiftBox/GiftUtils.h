#pragma once

#include "Game/Goods/GiftBox/CGiftService.h"

#include <string>
#include <vector>

class StoreData;

/// What kind of gift an item is, and which gift comes first.
namespace GiftUtils
{
bool isBarnStoredGift(StoreData* gift);
bool isUsableGift(StoreData* gift);
/// Fertilizer, a watering can or a saw.
bool isFarmAid(const std::string& kind);
bool isMapObjectGift(StoreData* gift);
GIFT_TYPE getGiftType(StoreData* gift);
bool isLuckybox(const std::string& id);
/// Whether it is used on the farm that the player is on.
bool isInGiftUseScene(const std::string& id);
/// Whether the first comes before the other. Items missing from the catalogue have no order.
bool GiftCompare(const std::string& one, const std::string& other);
/// Gifts of the same rank keep their order, and those missing from the catalogue their place.
void sortGifts(std::vector<std::string>& ids);
}
