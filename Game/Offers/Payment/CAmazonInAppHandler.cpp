/*
 * Takes a purchase in Amazon's store from the player's request to the delivered pack. doPurchase()
 * notes what is wanted and has the Java class called a little later; its answer reaches
 * onPurchase(), which queues a receipt. verifyReceipt() sends the front receipt to the server,
 * finishTransaction() delivers the pack, and hideLoading() drops the receipt and turns to the
 * next. The front of m_receipts is thus the one in work and has to stay there until hideLoading().
 * Prices come in on any thread and pass through the answer queue of the base class.
 */
#include "Game/Offers/Payment/CAmazonInAppHandler.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Java.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Offers/Payment/CPaymentService.h"
#include "Game/Offers/Payment/SendPaidItemToUserAmazon.h"
#include "Game/Offers/Payment/StorePurchase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"

#include <cstdlib>

namespace
{
constexpr const char* javaClass = "com/zentik/meadowrun/amazoniap/AmzIapManager";
// Kept on the device, while the text under the next key goes to the server's store. After a
// restart the two together tell what the last purchase was for.
constexpr const char* itemKey = "last_purchased_store_id";
constexpr const char* infosKey = "last_purchased_store_ids";
constexpr int failureTag = 1;

engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}
}

CAmazonInAppHandler::CAmazonInAppHandler() : CPaymentInterface(IAPStoreAmazon) {}

// Differs from the base class: a setup error has a text of its own, and IAPStatusFailed has none,
// so showAlertError() stays silent for it. finishTransaction() tells the player of a failed check
// itself.
const char* CAmazonInAppHandler::getErrorKey(IAPStatus status) const
{
    switch (status)
    {
    case IAPStatusRunning:
        return "purchase_already_running";
    case IAPStatusSetupError:
        return "purchase_failed_setup_error";
    case IAPStatusAccountError:
        return "purchase_failed_account_configured_error";
    default:
        return nullptr;
    }
}

// A purchase without an extra stores an empty text in both places, so the offer of an earlier
// purchase doesn't stick to it.
void CAmazonInAppHandler::setMultiInfos(const std::string& text)
{
    m_multiInfos = text;
    ServerStoredData::instance()->setStringForKey(infosKey, text);
}

std::string CAmazonInAppHandler::getMultiInfos() const
{
    const std::string kept = ServerStoredData::instance()->getStringForKey(infosKey, "");
    return kept.empty() ? m_multiInfos : kept;
}

// A purchase: the store takes the money, the server checks the receipt

void CAmazonInAppHandler::doPurchase(const char* productId, int itemId, const char* extra)
{
    // A second request is dropped without a word until endPurchase() clears the flag.
    if (m_isPurchasing)
        return;
    m_isPurchasing = true;
    setMultiInfos(extra ? extra : "");
    getApp()->setPerformResumeLightLoad(false);
    showLoading(Zentik::localized("PAY_CONENCTING_AMAZON_APP_STORE_LOADING_TEXT"));
    // Copied, because makePurchase() runs after this call has returned and the caller's text may
    // be gone by then.
    m_purchaseProductId = productId ? productId : "";
    m_payload = std::to_string(itemId);
    // Written and flushed before the store opens, so that getRequestedPack() still finds the item
    // if the game is ended in the meantime.
    engine::UserDefaults::instance()->setInt(itemKey, itemId);
    engine::UserDefaults::instance()->flush();
    scheduler().schedule({this, &CAmazonInAppHandler::makePurchase}, 1, 0);
}

void CAmazonInAppHandler::makePurchase(float)
{
    // When the Java call can't be made no answer will come, so the purchase ends here and the
    // player can start another.
    if (engine::java::getEnvironment() && engine::java::run(javaClass, "purchaseWithId", m_purchaseProductId))
        return;
    endPurchase();
}

void CAmazonInAppHandler::endPurchase()
{
    m_isPurchasing = false;
    // Must name the base class: the override in this class calls endPurchase() and would recurse
    // without end.
    CPaymentInterface::hideLoading();
}

// Call it just once for each checked receipt, since each call drops the front one. With receipts A
// and B waiting, A goes and the check of B is scheduled; with A alone the queue is empty and the
// next onPurchase() starts anew.
void CAmazonInAppHandler::hideLoading()
{
    endPurchase();
    if (!m_receipts.empty())
        m_receipts.pop();
    if (!m_receipts.empty())
        scheduler().schedule({this, &CAmazonInAppHandler::verifyReceipt}, 1, 0);
}

void CAmazonInAppHandler::onPurchase(const std::string& productId, bool success, const std::string& userId,
                                     const std::string& receiptId)
{
    // A failed purchase brings no receipt; those already queued stay as they are.
    if (!success)
        return endPurchase();
    m_receipts.push({productId, userId, receiptId});
    // Only a receipt that finds the queue empty starts a check. Later ones wait for hideLoading(),
    // as the server's answer is matched to the front receipt and nothing else.
    if (m_receipts.size() == 1)
        scheduler().schedule({this, &CAmazonInAppHandler::verifyReceipt}, 1, 0);
}

StoreData* CAmazonInAppHandler::getRequestedPack()
{
    // Empty after a restart, when doPurchase() hasn't run yet. Without a stored item this gives
    // -1.
    if (m_payload.empty())
        m_payload = std::to_string(engine::UserDefaults::instance()->getInt(itemKey, -1));
    StoreData* const pack = GlobalData::instance()->getStoreData(std::atoi(m_payload.c_str()));
    return !m_receipts.empty() && getProductId(pack, IAPStoreAmazon) == m_receipts.front().productId ? pack : nullptr;
}

// Prefers the pack that was asked for, because findProduct() just takes the first one with the
// product id and couldn't tell apart packs that share it. The search serves receipts of other
// purchases.
StoreData* CAmazonInAppHandler::getPack()
{
    if (StoreData* const pack = getRequestedPack())
        return pack;
    return m_receipts.empty() ? nullptr : findProduct(m_receipts.front().productId, IAPStoreAmazon);
}

// Empty for a receipt that isn't for the requested pack, so the extra of the latest purchase is
// not credited to an older one.
std::string CAmazonInAppHandler::getOffer()
{
    return getRequestedPack() ? getMultiInfos() : "";
}

void CAmazonInAppHandler::verifyReceipt(float)
{
    // The store may name a receipt before the catalogue is there.
    if (getApp()->isOnLoading())
        return scheduler().schedule({this, &CAmazonInAppHandler::verifyReceipt}, 1, 0);
    StoreData* const pack = getPack();
    // A product that no pack carries is taken off the queue without being recorded, so it doesn't
    // hold up the receipts behind it.
    if (!pack)
        return hideLoading();
    const Receipt& receipt = m_receipts.front();
    const std::string offer = getOffer();
    // The last argument is the offer or, without one, the pack's id: pack 42 bought without an
    // extra sends "42".
    getApp()->getWebServiceProxy()->send(
        new SendPaidItemToUserAmazon(pack->getKind(), receipt.productId, receipt.userId, receipt.id,
                                     offer.empty() ? std::to_string(pack->getId()) : offer));
    // The base version only removes the store's loading screen. The override would also drop the
    // receipt that was just sent.
    CPaymentInterface::hideLoading();
    showLoading(Zentik::localized("PAY_CONENCTING_SERVER_LOADING_TEXT"));
}

// Gives the scheduler a function with the signature it needs. Only a success is ever put off,
// hence the fixed true.
void CAmazonInAppHandler::finishAfterLoad(float)
{
    finishTransaction(true);
}

void CAmazonInAppHandler::finishTransaction(bool success)
{
    // What is credited while the player's data is on its way would be lost.
    if (success && getApp()->isOnLoading())
        return scheduler().schedule({this, &CAmazonInAppHandler::finishAfterLoad}, 1, 0);
    StoreData* const pack = success ? getPack() : nullptr;
    if (pack)
    {
        const Receipt receipt = m_receipts.front();
        // deliver() reads the product id from m_answer, which purchases in this store don't fill,
        // as they bypass the answer queue.
        m_answer.productId = receipt.productId;
        deliver(*pack, getOffer(), receipt.id);
        // The store names the receipt at each start until then.
        if (engine::java::getEnvironment())
            engine::java::run("com/zentik/meadowrun/Native/NQMUtils", "recordPurchaseHistory", receipt.id,
                              receipt.userId);
    }
    if (pack || !success)
        trackPurchase();
    // Only now may the receipt go: getPack() and getOffer() above both read the front of the
    // queue.
    hideLoading();
    if (!success)
        showAlert(Zentik::localized("purchase_failed"), Zentik::localized("OK"), nullptr, failureTag);
}

// Prices

void CAmazonInAppHandler::processIAPResponse(IAPResponse response)
{
    // Purchases arrive through onPurchase(), so prices are the one answer to handle here.
    if (response == IAPResponsePrices)
        updatePrices();
}

void CAmazonInAppHandler::setIAPCurrencyAndPrice()
{
    const std::string ids = getProductIds(IAPStoreAmazon);
    if (!ids.empty() && engine::java::getEnvironment())
        engine::java::run(javaClass, "getProductData", ids);
}

void CAmazonInAppHandler::processProductSku(const std::string& entry)
{
    // Product, price, code and symbol of the currency.
    const std::vector<std::string> parts = splitPrices(entry, "--");
    // An empty product id must not get through: it would match the packs that have no Amazon id
    // and overwrite their prices.
    if (parts.size() < 4 || parts[0].empty())
        return;
    // Goes on after a match, since several packs may share a product. The entry
    // "gems--4.99--USD--$" gives them the price text "USD 4.99", the number 4.99, the code "USD"
    // and the symbol "$".
    for (ShopData* const pack : getPacks())
    {
        if (getProductId(pack, IAPStoreAmazon) != parts[0])
            continue;
        pack->setCurrencyPrice(parts[2] + " " + parts[1]);
        pack->setCurrency(std::strtof(parts[1].c_str(), nullptr));
        pack->setCurrencyCode(parts[2]);
        pack->setCurrencySymbol(parts[3]);
    }
}

// The store's Java class

static CAmazonInAppHandler* getHandler()
{
    // Null when no store is set or it is another one; the calls from Java below are then ignored.
    return dynamic_cast<CAmazonInAppHandler*>(CPaymentService::instance()->getPayment());
}

/// On the main thread.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_amazoniap_AmzIapManager_CAwardCurrencyToUser(
    JNIEnv* environment, jclass, jstring product, jboolean success, jstring user, jstring receipt)
{
    if (CAmazonInAppHandler* const handler = getHandler())
        handler->onPurchase(engine::java::text(environment, product), success == JNI_TRUE,
                            engine::java::text(environment, user), engine::java::text(environment, receipt));
}

/// On any thread.
extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_amazoniap_AmzIapManager_updateItemPrices(JNIEnv* environment, jclass, jstring prices)
{
    // Only queued here, because the packs may be changed on the main thread alone; onUpdateIAP()
    // picks it up there.
    if (CAmazonInAppHandler* const handler = getHandler())
        handler->addIAPResponse({.response = IAPResponsePrices, .prices = engine::java::text(environment, prices)});
}
