/*
 * Buys packs through the Java class that m_store names. doPurchase packs the product, the offer
 * and the player into a Base64 payload and has makePurchase start the store a little later. The
 * answer brings a payload back, and deliverPaid reads from it what to deliver and to whom.
 * processIAPResponse sends each answer on its way: to delivery, an alert or new prices. Packs
 * first show the prices they already have, until the store's entries reach processProductSku.
 */
#include "Game/Offers/Payment/CStoreInAppHandler.h"

#include "Engine/Platform/Java.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Offers/Payment/StorePurchase.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Base64.h"

#include <cstdlib>

namespace
{
constexpr int failureTag = 1;

engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}
}

// A failed setup and an account error share this store's own account text; other states keep the
// base's key.
const char* CStoreInAppHandler::getErrorKey(IAPStatus status) const
{
    const bool isAccount = status == IAPStatusSetupError || status == IAPStatusAccountError;
    return isAccount ? m_store.accountErrorText : CPaymentInterface::getErrorKey(status);
}

void CStoreInAppHandler::checkOngoingPurchases()
{
    if (engine::java::getEnvironment())
        engine::java::run(m_store.javaClass, "checkOngoingPurchase");
}

void CStoreInAppHandler::setUid(const char* uid)
{
    if (engine::java::getEnvironment())
        engine::java::run(m_store.javaClass, "setUid", uid);
}

// The paid case doesn't hide the loading display itself, because finishTransaction does so on each
// of its ways out.
void CStoreInAppHandler::processIAPResponse(IAPResponse response)
{
    switch (response)
    {
    case IAPResponseCancelled:
        return hideLoading();
    case IAPResponseFailed:
        hideLoading();
        return showAlertError();
    case IAPResponsePaid:
        return finishTransaction(true);
    case IAPResponsePrices:
        return updatePrices();
    }
}

// A purchase

void CStoreInAppHandler::doPurchase(const char* productId, int itemId, const char* extra)
{
    showLoading(Zentik::localized(m_store.connectingText));
    m_purchaseProductId = productId ? productId : "";
    // An extra is joined on with two bars: item 12 with the extra "5" gives "12||5", without one
    // just "12". deliverPaid gives this text to parseProductIds again, so the format must stay the
    // same on both sides, also for purchases still open from before an update.
    const std::string product = std::to_string(itemId) + (extra ? std::string("||") + extra : "");
    int number = 0;
    std::string offer = std::to_string(itemId);
    parseProductIds(product, number, offer);
    const std::string payload =
        Zentik::CJSONWriter::textsToJSON({{"client_productInStoreId", product},
                                          {"android_id", getApp()->getDeviceContext()->getAndroidId()},
                                          {"gaid", QMUtils::getDeviceGAID()},
                                          {"store_id", offer},
                                          {"snsid", GlobalData::instance()->getPlayerData()->getUid()}});
    // The payload and the product id are members because makePurchase runs after this call has
    // returned, when the caller's texts may be gone.
    m_payload =
        base64_encode(reinterpret_cast<const unsigned char*>(payload.data()), static_cast<unsigned>(payload.size()));
    scheduler().schedule({this, &CStoreInAppHandler::makePurchase}, 1, 0);
    controllers()->getSNSManager()->logPurchaseEvent("Buy clicked", 0, false);
}

void CStoreInAppHandler::makePurchase(float)
{
    getApp()->setPerformResumeLightLoad(false);
    const std::string& server = GlobalData::instance()->getConfigData()->getServerId();
    // A purchase that Java didn't take brings no answer, so the loading display has to go here.
    if (!engine::java::getEnvironment() ||
        !engine::java::run(m_store.javaClass, "purchaseWithId", m_purchaseProductId, server, m_payload))
        hideLoading();
}

// success says only that the store was paid. When the delivery is refused, the loading display
// goes and the purchase isn't tracked.
void CStoreInAppHandler::finishTransaction(bool success)
{
    if (success && !deliverPaid())
        return hideLoading();
    if (!success)
        showAlert(Zentik::localized("purchase_failed"), Zentik::localized("OK"), nullptr, failureTag);
    trackPurchase();
    hideLoading();
}

// Works from the answer alone and not from what doPurchase left in the members, so it also fits a
// purchase begun in an earlier run. Reading, owner and pack are checked before deliver, so each of
// them can refuse before anything is handed out, and the purchase events follow only a delivery
// that succeeded.
bool CStoreInAppHandler::deliverPaid()
{
    const std::string payload = base64_decode(m_answer.payload);
    Zentik::CJSONReader reader;
    if (!reader.parse(payload.data(), payload.size()) || !reader.getRootDataObject()->isDictionary())
        return false;
    Zentik::IDataObject* const purchase = reader.getRootDataObject();
    // Players can share a store account on one device, so the goods go only to the player whom the
    // payload names.
    if (purchase->getString("snsid", "") != GlobalData::instance()->getPlayerData()->getUid())
        return false;
    int itemId = 0;
    std::string offer;
    parseProductIds(purchase->getString("client_productInStoreId", ""), itemId, offer);
    StoreData* const pack = GlobalData::instance()->getStoreData(itemId);
    if (!pack || !deliver(*pack, offer, m_answer.order))
        return false;
    // Reports the pack's dollar price, whatever currency was paid in. A text that is no number
    // counts as 0.
    const float dollars = std::strtof(pack->getStringValue("usd_price"), nullptr);
    QMUtils::uploadPurchaseEvent(dollars, "USD");
    controllers()->getSNSManager()->logPurchaseEvent("purchased", dollars, true);
    return true;
}

// Prices

void CStoreInAppHandler::setIAPCurrencyAndPrice()
{
    init();
    // Gives each pack a price to show before the store answers. It stays if there are no product
    // ids or no Java environment to ask.
    for (ShopData* const pack : getPacks())
        updateGooglePrice(pack, pack->getCurrencyPrice(), true);
    const std::string ids = getProductIds(getStoreType());
    if (!ids.empty() && engine::java::getEnvironment())
        engine::java::run(m_store.javaClass, "startHelper", ids);
}

// An entry such as "pack1--4.99--USD" sets the price 4.99 and the currency USD. Without a third
// part the pack keeps its currency code; without a price or a product the entry is ignored.
void CStoreInAppHandler::processProductSku(const std::string& entry)
{
    // Product, price and currency.
    const std::vector<std::string> parts = splitPrices(entry, "--");
    if (parts.size() < 2 || parts[0].empty())
        return;
    // Goes on after a match, since several packs may be sold as the same store product.
    for (ShopData* const pack : getPacks())
    {
        if (getProductId(pack, getStoreType()) != parts[0])
            continue;
        pack->setCurrencyPrice(parts[1]);
        updateGooglePrice(pack, parts[1], false);
        if (parts.size() > 2 && !parts[2].empty())
            pack->setCurrencyCode(parts[2]);
    }
}
