/*
 * Turns the texts that stores hand over into item ids and prices, and carries out a paid delivery.
 * Price texts are stripped of special blanks, split into number and currency, and written into a
 * ShopData. Deliveries go through deliverPack, which credits the player, notes the order and tells
 * the listeners. The list of noted orders lies in ServerStoredData, where isDelivered and
 * noteDelivered read it with the same fixed digest length.
 */
#include "Game/Offers/Payment/StorePurchase.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/Md5.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

namespace
{
constexpr std::string_view separator = "||"; ///< between an item and what its purchase is for

// The latest delivered orders, as short digests without anything between them.
constexpr const char* deliveredKey = "delivered_orders";
// Both numbers shape the stored text: 20 digests of 12 characters make at most 240. With another
// length, the digests already stored would no longer be found.
constexpr size_t digestLength = 12;
constexpr size_t keptOrders = 20;

std::string digest(const std::string& order)
{
    return Zentik::md5Hex(order).substr(0, digestLength);
}

/// These have thousandths: "KWD 1.490" and "1,490 TND" are less than two, and "Rp 1.490" is more than a thousand.
constexpr std::string_view dinars[] = {"BHD", "JOD", "KWD", "LYD", "OMR", "TND"};

bool isDigit(char c)
{
    return c >= '0' && c <= '9';
}

bool isNumberPart(char c)
{
    return isDigit(c) || c == '.' || c == ',';
}

/// Stores write prices as the player's language does: with special blanks, also between digits, and marks for the
/// direction.
std::string withPlainBlanks(std::string price)
{
    for (const char* const blank : {"\u00A0", "\u202F"})
        Zentik::replaceAll(price, blank, " ");
    for (const char* const direction : {"\u200E", "\u200F"})
        Zentik::replaceAll(price, direction, "");
    // Joins groups of digits, so "1 299,00 €" becomes "1299,00 €" and its first blank is the one
    // before the currency. The sum i + 1 keeps the test right for an empty text, where size() - 1
    // would wrap around.
    for (size_t i = 1; i + 1 < price.size(); ++i)
        if (price[i] == ' ' && isDigit(price[i - 1]) && isDigit(price[i + 1]))
            price.erase(i, 1);
    return price;
}
}

void parseProductIds(const std::string& text, int& itemId, std::string& rest)
{
    // atoi stops at the first character that is no digit: "1234||luckypackage" gives 1234 and the
    // rest "luckypackage". A text without a leading number gives 0. For other purchases rest keeps
    // what the caller had in it.
    itemId = std::atoi(text.c_str());
    const size_t end = text.find(separator);
    const bool isOffer = text.find("diydiscount") != text.npos || text.find("luckypackage") != text.npos;
    if (isOffer && end != text.npos)
        rest = text.substr(end + separator.size());
}

std::vector<std::string> splitPrices(const std::string& text, const std::string& separator)
{
    // Empty parts are kept: "a;b;" split at ";" gives "a", "b" and "", and an empty text gives one
    // empty part. The separator must not be empty, or the search would stay where it is.
    std::vector<std::string> parts;
    size_t start = 0;
    for (size_t end = 0; end != text.npos; start = end + separator.size())
    {
        end = text.find(separator, start);
        parts.push_back(text.substr(start, end == text.npos ? end : end - start));
    }
    return parts;
}

std::string convertEURPriceString(const std::string& price)
{
    // "1,299", "1.299" and "1.299,00" are the same.
    const size_t last = price.find_last_of(",.");
    // Two digits after the last mark are decimals, three are a group of thousands: "1.299,00" has
    // 2 and becomes "1299.00", while "1,299" has 3 and becomes "1299".
    const size_t decimals = last == price.npos ? 0 : price.size() - last - 1;
    const bool hasDecimals = decimals == 2 || (decimals == 1 && price[last] == '.');
    std::string number;
    for (size_t i = 0; i < price.size(); ++i)
        if (isDigit(price[i]))
            number += price[i];
        else if (i == last && hasDecimals)
            number += '.';
    return number;
}

void updateGooglePrice(ShopData* pack, const std::string& text, bool setCode)
{
    const std::string price = withPlainBlanks(text);
    const bool startsWithNumber = !price.empty() && isDigit(price[0]);
    // Finds where number and currency meet: at the first blank, or where digits and marks give way
    // to other characters. "$4.99" splits into "$" and "4.99", "4,99 €" into "4,99" and "€".
    // Without such a place the pack keeps its old price.
    const auto change =
        std::ranges::find_if(price, [=](char c) { return c == ' ' || isNumberPart(c) != startsWithNumber; });
    if (change == price.end())
        return;
    const std::string before(price.begin(), change);
    const std::string after(*change == ' ' ? change + 1 : change, price.end());
    const std::string& symbol = startsWithNumber ? after : before;
    std::string number = startsWithNumber ? before : after;
    // The currency decides how to read the mark: "1,490 TND" becomes 1.490, but "Rp 1.490" becomes
    // 1490.
    if (std::ranges::find(dinars, symbol) == std::end(dinars))
        number = convertEURPriceString(number);
    else
        std::ranges::replace(number, ',', '.');
    pack->setCurrency(std::strtof(number.c_str(), nullptr));
    pack->setCurrencySymbol(symbol);
    if (setCode)
        pack->setCurrencyCode(symbol);
}

bool isDelivered(const std::string& order)
{
    const std::string delivered = ServerStoredData::instance()->getStringForKey(deliveredKey, "");
    const std::string searched = digest(order);
    // Steps by whole digests, so that a match across the end of one and the start of the next does
    // not count.
    for (size_t i = 0; i < delivered.size(); i += digestLength)
        if (delivered.compare(i, digestLength, searched) == 0)
            return true;
    return false;
}

void noteDelivered(const std::string& order)
{
    std::string delivered = ServerStoredData::instance()->getStringForKey(deliveredKey, "") + digest(order);
    constexpr size_t most = keptOrders * digestLength;
    // Drops the oldest from the front: a 21st order makes 252 characters, and the first 12 go. An
    // order pushed out this way counts as not delivered again.
    if (delivered.size() > most)
        delivered.erase(0, delivered.size() - most);
    ServerStoredData::instance()->setStringForKey(deliveredKey, delivered);
}

void deliverPack(StoreData& pack, const std::string& offer, const std::string& productId,
                 std::initializer_list<std::string_view> gemKinds, const std::string& notice,
                 QMAlertWindowDelegate* delegate, const std::string& order)
{
    if (offer.find("diydiscount") != offer.npos)
    {
        // A script's package is left to the listeners of this signal: no currency, VIP points or
        // notice come from here, but the order is still noted.
        getApp()->getEventCenter()->sigPurchasedDiySuccessfully(pack.getId(), offer);
        if (!order.empty())
            noteDelivered(order);
        return;
    }
    GlobalData* const session = GlobalData::instance();
    const std::string kind = pack.getKind();
    const int quantity = controllers()->getPromotionController()->getProductQuantity(productId.c_str(), pack.getId());
    // A kind that is neither listed nor "coins" adds no currency here; its listeners still learn
    // of the purchase below.
    if (std::ranges::find(gemKinds, kind) != gemKinds.end())
        session->addMoney(quantity);
    else if (kind == "coins")
        session->addGold(quantity);
    session->addVPByCharge(std::strtof(pack.getStringValue("usd_price"), nullptr));
    // Any action may send a batch at once. The one with the mark has the gems, too.
    if (!order.empty())
        noteDelivered(order);
    // What the offers say of it waits for the notice, or lies beneath it.
    if (!notice.empty())
        controllers()->getNodeQueueManager()->disableCheckNode();
    getApp()->getEventCenter()->sigPurchasedSuccessfully(productId, quantity, kind, pack.getId());
    if (!notice.empty())
        QMAlertWindow::Show(purchaseNoticeTag, notice.c_str(), delegate, Zentik::localized("OK"));
}

void trackPurchase()
{
    // Without a known entry nothing is reported.
    const std::string& entry = GlobalData::instance()->rcPurchaseEntry;
    if (!entry.empty())
        getApp()->getTrackingService()->fire(entry.c_str(), 1);
}
