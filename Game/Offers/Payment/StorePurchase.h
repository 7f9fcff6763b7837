#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

class QMAlertWindowDelegate;
class ShopData;
class StoreData;

// What all stores do alike.

/// Splits what a purchase was for into the item and, for some offers, what follows it.
void parseProductIds(const std::string& text, int& itemId, std::string& rest);
/// The parts of a store's price list, or of one entry there.
std::vector<std::string> splitPrices(const std::string& text, const std::string& separator);
/// With a point for the decimals.
std::string convertEURPriceString(const std::string& price);
/// Takes number and currency out of a store's price.
void updateGooglePrice(ShopData* pack, const std::string& price, bool setCode);

/// Stores tell of a payment until they know that it was delivered, also after a restart. The server keeps what was
/// delivered together with what it brought.
bool isDelivered(const std::string& order);
void noteDelivered(const std::string& order);

/// The tag of the alert that thanks for a purchase.
constexpr int purchaseNoticeTag = 888;
/// Gives the player what was paid for, and tells who listens: what a pack holds, or a script's package, which the offer
/// names. These kinds of packs hold premium currency. With a notice, popups wait until the player has read it: its
/// delegate lets them go on. The order, unless it has no name, is noted as delivered.
void deliverPack(StoreData& pack, const std::string& offer, const std::string& productId,
                 std::initializer_list<std::string_view> gemKinds, const std::string& notice,
                 QMAlertWindowDelegate* delegate, const std::string& order);
/// Reports from where the player came to buy.
void trackPurchase();
