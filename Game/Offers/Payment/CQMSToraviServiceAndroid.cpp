/*
 * Carries the publisher service's requests from C++ to one Java class and brings that class's
 * answers back. Plain requests go out through run and ask, which do nothing or give a fallback
 * without a Java environment. Answers come in through the exported onResponse function, which only
 * puts them into the base class's queue; the base's scheduled update works them off later. login
 * and doPurchase refuse a second start while one is under way, so both also deal with a Java call
 * that fails. A purchase needs the shop, player and config data to be loaded.
 */
#include "Game/Offers/Payment/CQMSToraviServiceAndroid.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/Java.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Base64.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <cmath>
#include <cstdlib>

namespace
{
constexpr const char* sdk = "com/zentik/meadowrun/QMSToraviSDK";

// Drops the call when there is no Java environment, so the plain requests below need no check of
// their own. login and doPurchase call engine::java::run directly, because they must know whether
// the call got through.
template <class... A> void run(const char* method, const A&... arguments)
{
    if (engine::java::getEnvironment())
        engine::java::run(sdk, method, arguments...);
}

// The fallback is the answer without a Java environment and is also handed to the call. It decides
// R as well, so a question for a text has to pass std::string() and not a literal.
template <class R> R ask(const char* method, R fallback)
{
    return engine::java::getEnvironment() ? engine::java::call(sdk, method, fallback) : fallback;
}

std::string toText(const Zentik::CJSONWriter& writer)
{
    rapidjson::StringBuffer text;
    writer.toStr(text);
    // The buffer owns these characters and ends with this function, so the return value has to be
    // a copy.
    return text.GetString();
}

/// What the publisher keeps with an order, and hands back when an earlier start has left it unfinished.
std::string describeCargo(int itemId, const std::string& extra)
{
    rapidjson::Document document(rapidjson::kObjectType);
    Zentik::CJSONWriter writer(document, document);
    // store_id depends on extra: item 12 alone gives the number 12, item 12 with the extra "7"
    // gives the text "7". iapid names the item in both cases.
    writer.addParam("snsid", GlobalData::instance()->getPlayerData()->getUid().c_str());
    if (extra.empty())
        writer.addParam("store_id", itemId);
    else
        writer.addParam("store_id", extra.c_str());
    writer.addParam("iapid", itemId);
    const std::string text = toText(writer);
    // Encoded, the object has no quotes or backslashes left and can sit as one plain text inside
    // the order's own JSON.
    return base64_encode(reinterpret_cast<const unsigned char*>(text.data()), static_cast<unsigned>(text.size()));
}

std::string describeOrder(const std::string& orderId, const ShopData& item, int itemId, const std::string& extra)
{
    constexpr float hundredths = 100;
    const GlobalData* const session = GlobalData::instance();
    const PlayerData* const player = session->getPlayerData();
    const VipData* const vip = player->getVipData();
    rapidjson::Document document(rapidjson::kObjectType);
    Zentik::CJSONWriter writer(document, document);
    writer.addParam("iapId", itemId);
    writer.addParam("orderId", orderId.c_str());
    // The price goes out in whole hundredths. Rounding matters: a float of 1.05 times 100 comes
    // out just below 105, and a bare cast would send 104.
    writer.addParam("price", static_cast<int>(std::lround(item.getCurrency() * hundredths)));
    writer.addParam("productId", item.getStringValue("quick_product_id"));
    writer.addParam("productName", item.getName().c_str());
    writer.addParam("productDesc", item.getDesc().c_str());
    writer.addParam("balance", player->getMoney());
    writer.addParam("vipLv", vip ? vip->getVipLevel() : 0);
    writer.addParam("lv", player->getLevel());
    // The config has the server id as a text; one that doesn't begin with a number goes out as 0.
    writer.addParam("serverId", std::atoi(session->getConfigData()->getServerId().c_str()));
    writer.addParam("userId", player->getIntUserId());
    writer.addParam("through_cargo", describeCargo(itemId, extra).c_str());
    return toText(writer);
}
}

// The base goes first and already calls the overrides here: it asks for the channel and sets the
// log-in type. Java therefore gets these calls, and the device id, before init.
void CQMSToraviServiceAndroid::initialize()
{
    QMSToraviService::initialize();
    m_guid = getApp()->getDeviceContext()->getAndroidId();
    setGuid();
    prepare(0);
}

// Has the form of a scheduler callback, because the base schedules it again after a failed
// initialization.
void CQMSToraviServiceAndroid::prepare(float)
{
    run("init");
}

void CQMSToraviServiceAndroid::setGuid()
{
    run("setGuid", m_guid);
}

// Without a Java environment the answer is 0, which is no PublisherChannel, so setupProductInfo
// sets no category.
int CQMSToraviServiceAndroid::getChannelId()
{
    return ask("getChannelId", 0);
}

std::string CQMSToraviServiceAndroid::getChannelName()
{
    return ask("getChannelName", std::string());
}

std::string CQMSToraviServiceAndroid::getUserInfo()
{
    return ask("getUserInfo", std::string());
}

bool CQMSToraviServiceAndroid::isLoggedIn()
{
    return ask("isLoggedIn", false);
}

// The flag is set before the call, since a failed call runs onLoginFailed, which clears it again.
// Otherwise the publisher's answer clears it in the base.
void CQMSToraviServiceAndroid::login()
{
    if (m_isLoggingIn)
        return;
    m_isLoggingIn = true;
    // No answer would ever end a log-in that the publisher hasn't heard of.
    if (engine::java::getEnvironment() && !engine::java::run(sdk, "login"))
        onLoginFailed("");
}

void CQMSToraviServiceAndroid::logout()
{
    run("logout");
}

// Java is told even when the base finds the type unchanged and returns early, so the type chosen
// at the start gets through too.
void CQMSToraviServiceAndroid::setLoginType(int type)
{
    QMSToraviService::setLoginType(type);
    run("setLoginType", type);
}

void CQMSToraviServiceAndroid::showPrivacyWindow()
{
    run("showPrivacyWindow");
}

void CQMSToraviServiceAndroid::showUserServiceWindow()
{
    run("showUserServiceWindow");
}

void CQMSToraviServiceAndroid::showUserCenter()
{
    run("showUserCenter");
}

void CQMSToraviServiceAndroid::showGuestLimitedWindow()
{
    run("showGuestLimitedWindow");
}

void CQMSToraviServiceAndroid::showRealNameAuthWindow()
{
    run("showRealNameAutWindow");
}

void CQMSToraviServiceAndroid::onMinorOnlineRestrictionsCloseGame()
{
    run("onMinorOnlineRestrictionsCloseGame");
}

void CQMSToraviServiceAndroid::onTrialTimeOutShowLogin()
{
    run("onTrialTimeOutShowLogin");
}

// Collects the ids of three shop lists for a single call. A missing list or an entry of another
// type is passed over, an item in two lists is sent twice, and without any id Java isn't called.
void CQMSToraviServiceAndroid::loadProducts()
{
    std::vector<int> ids;
    const engine::Dictionary* const lists = controllers()->getShopController()->getShopDict();
    for (const char* const name : {"coins", "rc", "currencyItems"})
    {
        const auto* const items = lists ? dynamic_cast<const engine::Array*>(lists->objectForKey(name)) : nullptr;
        for (int i = 0; items && i < items->count(); ++i)
            if (const auto* const item = dynamic_cast<const ShopData*>(items->objectAtIndex(i)))
                ids.push_back(item->getId());
    }
    if (!ids.empty())
        run("loadProducts", ids);
}

void CQMSToraviServiceAndroid::doPurchase(int itemId, const std::string& extra)
{
    const ShopData* const item = controllers()->getShopController()->getShopData(itemId);
    if (m_isPurchasing || !item || !engine::java::getEnvironment())
        return;
    QMSPurchaseOrder order;
    order.orderId = makeOrderId();
    order.iapId = std::to_string(itemId);
    order.storeId = extra;
    order.buyer = GlobalData::instance()->getPlayerData()->getUid();
    // No answer would ever end a purchase that the publisher hasn't heard of.
    if (!engine::java::run(sdk, "doPurchase", describeOrder(order.orderId, *item, itemId, extra)))
        return showPurchaseFailedTips("");
    // The order is recorded only once Java has taken the call, so a failure leaves nothing to
    // undo. An answer given during the call still finds the order, as it waits in the queue until
    // an update.
    m_currentOrderId = order.orderId;
    addOrder(order);
    m_isPurchasing = true;
    getApp()->setPerformResumeLightLoad(false);
}

/// Called on any thread.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_QMSToraviSDK_onResponse(JNIEnv* environment, jclass,
                                                                                    jint code, jboolean success,
                                                                                    jstring data)
{
    // The text is read here because data is a local reference that ends with this call, while the
    // answer is handled later on.
    QMSToraviService::getInstance()->addResponse(code, success == JNI_TRUE, engine::java::text(environment, data));
}
