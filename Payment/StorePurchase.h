#pragma once

#include <string>

class CPaymentInterface;
class ShopData;
class StoreData;

/// Splits what a purchase was for into the item and, for some offers, what follows it.
void parseProductIds(const std::string& text, int& itemId, std::string& rest);
/// With a point for the decimals.
std::string convertEURPriceString(const std::string& price);
/// Takes number and currency out of a store's price.
void updateGooglePrice(ShopData* pack, const std::string& price, bool setCode);
/// Gives the player what a pack holds, and tells who listens.
void creditStorePurchase(CPaymentInterface* store, StoreData* item, const std::string& productId);
