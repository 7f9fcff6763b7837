/*
 * Does what purchases need whatever the store: brings answers to the main thread, delivers packs
 * and matches the store's products with those of the shop. Store threads put answers in through
 * addIAPResponse(); onUpdateIAP() moves them one by one into m_answer and calls the subclass's
 * processIAPResponse(). The later steps, such as updatePrices(), deliver() and showAlertError(),
 * read m_answer, so it must still hold the answer they are meant for. Until init() has run, the
 * answers just wait in the queue.
 */
#include "Game/Offers/Payment/CPaymentInterface.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Payment/StorePurchase.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <iterator>
#include <set>
#include <utility>

namespace
{
constexpr int loadingTag = 100;
constexpr int errorTag = 1;
}

CPaymentInterface::CPaymentInterface(IAPStore store) : m_storeType(store) {}

CPaymentInterface::~CPaymentInterface() = default;

void CPaymentInterface::init()
{
    engine::Scheduler* const scheduler = engine::Director::instance()->getScheduler();
    // Makes a repeated init() harmless: the update is never scheduled twice.
    scheduler->unschedule({this, &CPaymentInterface::onUpdateIAP});
    scheduler->schedule({this, &CPaymentInterface::onUpdateIAP}, 0);
}

// What the player sees

void CPaymentInterface::showAlert(const char* text, const char* button, const char* secondButton, int tag)
{
    QMAlertWindow::Show(tag, text, this, button, secondButton);
}

void CPaymentInterface::showAlertError(float)
{
    // This may have been called by the scheduler; taking it off keeps the alert from coming again.
    engine::Director::instance()->getScheduler()->unschedule({this, &CPaymentInterface::showAlertError});
    // The player knows of a cancelled purchase, so it is logged but not announced.
    if (m_answer.status == IAPStatusCancelled)
        return controllers()->getSNSManager()->logPurchaseEvent("Purchase Cancelled", 0, false);
    if (const char* const key = getErrorKey(m_answer.status))
        showAlert(Zentik::localized(key), Zentik::localized("OK"), nullptr, errorTag);
}

const char* CPaymentInterface::getErrorKey(IAPStatus status) const
{
    switch (status)
    {
    case IAPStatusFailed:
        return "purchase_failed";
    case IAPStatusRunning:
        return "purchase_already_running";
    case IAPStatusSetupError:
    case IAPStatusAccountError:
        return "purchase_failed_account_configured_error";
    default:
        return nullptr;
    }
}

void CPaymentInterface::clickedButtonAtIndex(int, QMAlertWindow* window)
{
    // Clicks on other alerts, such as those with the error tag, have no effect here.
    if (window && window->getTag() == purchaseNoticeTag)
        controllers()->getNodeQueueManager()->enableCheckNode();
}

void CPaymentInterface::showLoading(const char* text)
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (scene)
        scene->addChild(engine::Ref<CLoadingScreen>::adopt(new CLoadingScreen(text)), 0, loadingTag);
}

void CPaymentInterface::hideLoading()
{
    // Looks in the scene that runs now, which may be another than the one showLoading() used.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(loadingTag, true);
}

// The store's answers

void CPaymentInterface::addIAPResponse(IAPAnswer answer)
{
    const std::lock_guard lock(m_responseMutex);
    m_responses.push(std::move(answer));
}

bool CPaymentInterface::getIAPResponse(IAPAnswer& answer)
{
    // The lock covers only the taking of an answer. It is free again while the answer is handled,
    // so store threads don't wait for that, and a handler may itself add an answer without
    // blocking on the mutex.
    const std::lock_guard lock(m_responseMutex);
    if (m_responses.empty())
        return false;
    answer = std::move(m_responses.front());
    m_responses.pop();
    return true;
}

// Handles all waiting answers in one frame, oldest first. Loading is checked before each one is
// taken, so if an answer starts a load, the rest stay queued until it is over.
void CPaymentInterface::onUpdateIAP(float)
{
    // What is credited while the player's data is on its way would be lost.
    while (!getApp()->isOnLoading() && getIAPResponse(m_answer))
        processIAPResponse(m_answer.response);
}

bool CPaymentInterface::deliver(StoreData& pack, const std::string& offer, const std::string& order)
{
    // An order without a number can't be recognised again, so it is delivered each time.
    if (!order.empty() && isDelivered(order))
        return false;
    const std::string name = pack.getStringValue("name_purchase_success");
    const std::string notice =
        name.empty() ? ""
                     : getApp()->getLocalizationManager()->getStringWithString("purchase_successful", name.c_str());
    deliverPack(pack, offer, m_answer.productId, {"rc", "surprise_tree"}, notice, this, order);
    return true;
}

// Packs and their prices

std::string CPaymentInterface::getProductId(StoreData* item, IAPStore store)
{
    // A null item is treated like no store, which ends in the default branch before the item is
    // used.
    switch (item ? store : IAPStoreNone)
    {
    case IAPStoreGoogle:
        return item->getGooglePlayProductId();
    case IAPStoreAmazon:
        return item->getAmazonProductId();
    case IAPStoreHuawei:
        return item->getHuaweiProductId();
    default:
        return {};
    }
}

// Empty when the shop has no such list. The cast is unchecked, so the lists named here may hold
// nothing but ShopData; the pointers are only borrowed from the shop.
std::vector<ShopData*> CPaymentInterface::getPacks(const char* name)
{
    std::vector<ShopData*> packs;
    engine::Dictionary* const lists = controllers()->getShopController()->getShopDict();
    if (const auto* const list = lists ? dynamic_cast<engine::Array*>(lists->objectForKey(name)) : nullptr)
        for (engine::Object* const pack : *list)
            packs.push_back(static_cast<ShopData*>(pack));
    return packs;
}

std::vector<ShopData*> CPaymentInterface::getPacks()
{
    std::vector<ShopData*> packs;
    for (const char* const name : {"rc", "coins", "currencyItems"})
        std::ranges::copy(getPacks(name), std::back_inserter(packs));
    return packs;
}

// Expects an id that isn't empty, as an empty one would match the first pack without an id for
// this store. If packs share an id, the order in getPacks() decides: premium currency first.
ShopData* CPaymentInterface::findProduct(const std::string& productId, IAPStore store)
{
    for (ShopData* const pack : getPacks())
        if (getProductId(pack, store) == productId)
            return pack;
    return nullptr;
}

// Takes one id from each list in turn. Coins c1 and c2, premium currency r1 and item i1 give
// "c1,r1,i1,c2". Missing ids and repeated ones are left out, so the store is asked for each
// product once.
std::string CPaymentInterface::getProductIds(IAPStore store)
{
    std::set<std::string> taken;
    std::string joined;
    const std::vector<ShopData*> lists[] = {getPacks("coins"), getPacks("rc"), getPacks("currencyItems")};
    const size_t longest = std::ranges::max(lists, {}, &std::vector<ShopData*>::size).size();
    for (size_t i = 0; i < longest; ++i)
        for (const std::vector<ShopData*>& list : lists)
        {
            // Shorter lists run out before the longest does and then add nothing.
            const std::string id = i < list.size() ? getProductId(list[i], store) : std::string();
            if (!id.empty() && taken.insert(id).second)
                joined += (joined.empty() ? "" : ",") + id;
        }
    return joined;
}

void CPaymentInterface::updatePrices()
{
    if (m_answer.prices.empty())
        return getApp()->getDefaultLogger()->writeLog(Zentik::LogInfo, LogCategory::IAP, "The store names no prices");
    // Entries are separated by "##", so "A##B" makes two calls. The shop is updated once, after
    // all of them have been written to the packs.
    for (const std::string& entry : splitPrices(m_answer.prices, "##"))
        processProductSku(entry);
    controllers()->getShopController()->updateShopDict(true);
}
