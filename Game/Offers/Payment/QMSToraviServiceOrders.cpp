/*
 * Follows an order from the publisher's word that it was paid to the goods in the player's hands.
 * onOrderPaid ties the publisher's id to the running order and plans a check;
 * updateOrderVerification sends the checks that are due, and their answers confirm the order, plan
 * another check or end it. Confirmed orders are paid out by finishConfirmedOrders, outside of
 * loads. m_orders holds what is being bought or checked, while m_issueOrders holds what waits for
 * checkIssueOrder: orders of an earlier start and those that the server left unanswered.
 */
#include "Game/Offers/Payment/QMSToraviService.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Payment/CIssueOrderLayer.h"
#include "Game/Offers/Payment/StorePurchase.h"
#include "Game/Offers/Payment/VerifyPaymentOrder.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/Logging.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Util/Base64.h"

#include <algorithm>
#include <cstdlib>

namespace
{
constexpr int alertTag = 1000;
constexpr int mostChecks = 10;
constexpr int secondsBetweenChecks = 5; ///< more with each one
constexpr int deliveredBefore = 1;      ///< as the game server says it

constexpr const char* paidText = "订单支付成功";
constexpr const char* notPaidText = "订单支付失败！";
constexpr const char* laterText = "订单正在处理，请稍后查看。";

/// Why the publisher refused a payment.
std::string getRefusal(const std::string& code)
{
    static const std::map<std::string, const char*> refusals = {
        {"3020", "游客用户无法支付。"},
        {"3021", "身份信息错误，无法支付。"},
        {"3022", "您还未成年，无法购买商品哦！"},
        {"3023", "您还未满16周岁，无法购买50元以上的商品哦！"},
        {"3024", "您还未满16周岁，本月累计消费不能超过200元，无法继续购买商品哦！"},
        {"3025", "您还未满18周岁，无法购买100元以上的商品哦！"},
        {"3026", "您还未满18周岁，本月累计消费不能超过400元，无法继续购买商品哦！"}};
    const auto refusal = refusals.find(code);
    return refusal == refusals.end() ? "支付失败，请稍后重试。error_code: " + code : refusal->second;
}

/// The publisher passes on what it got, texts and numbers.
std::string getText(Zentik::IDataObject* object, const char* name)
{
    // Where there is no text, a number such as 12 becomes "12". The number 0 counts as missing and
    // gives an empty text.
    const std::string text = object->getString(name, "");
    const int number = text.empty() ? object->tryGetInt32(name, 0) : 0;
    return number ? std::to_string(number) : text;
}

/// For support staff: the player will say that it was paid.
void logUndelivered(const QMSPurchaseOrder& order, const char* reason)
{
    getApp()->getDefaultLogger()->writeFormatLog(
        Zentik::LogError, LogCategory::IAP, "Order %s for pack %s (%s) brought nothing: %s", order.sdkOrderId.c_str(),
        order.iapId.c_str(), order.storeId.c_str(), reason);
}

/// Those of others who play on this phone wait for them.
bool isForPlayer(const QMSPurchaseOrder& order)
{
    // An order without a buyer counts for whoever is playing. Unpaid orders that were taken over
    // are like that, since their cargo isn't read.
    return order.buyer.empty() || order.buyer == GlobalData::instance()->getPlayerData()->getUid();
}
}

std::string QMSToraviService::makeOrderId()
{
    const auto time = static_cast<int64_t>(QMGameStateController::getServerTime());
    // The third order of a start at time 1700000000 gets "1700000000-3". The sequence tells orders
    // of the same second apart, and the time tells starts apart, as the sequence begins anew with
    // each.
    return std::to_string(time) + "-" + std::to_string(getOrderSeq());
}

void QMSToraviService::onOrderPaid(const std::string& sdkOrderId)
{
    if (isKnown(sdkOrderId))
        return;
    // The order must get the publisher's id before endPurchase clears m_currentOrderId, and before
    // checkOrFail, which finds it by the publisher's id alone.
    updateOrder(m_currentOrderId, sdkOrderId);
    endPurchase();
    checkOrFail(sdkOrderId);
}

void QMSToraviService::endPurchase()
{
    m_currentOrderId.clear();
    // The next long pause is the player's own. The publisher's windows needn't have covered the game.
    if (std::exchange(m_isPurchasing, false))
        getApp()->setPerformResumeLightLoad(true);
}

bool QMSToraviService::takeOverOrder(const std::string& json, bool isPaid)
{
    Zentik::CJSONReader reader;
    if (!reader.parse(json.data(), json.size()))
        return true;
    Zentik::IDataObject* const details = reader.getRootDataObject();
    if (!details->isDictionary())
    {
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::IAP,
                                               "QMSToraviService::issue order, pData is NULL or is not Dictionary");
        return false;
    }
    QMSPurchaseOrder order;
    // It needs an id of its own because m_orders is keyed by the game's id, not by the
    // publisher's.
    order.orderId = makeOrderId();
    order.sdkOrderId = details->getString("order_id", "");
    order.isTakenOver = true;
    order.isPaid = isPaid;

    // The cargo is JSON wrapped in base64. If it can't be read, pack, store and buyer stay empty,
    // but the order is still kept.
    const std::string cargo = base64_decode(details->getString("through_cargo", ""));
    Zentik::CJSONReader cargoReader;
    if (isPaid && cargoReader.parse(cargo.data(), cargo.size()) && cargoReader.getRootDataObject()->isDictionary())
    {
        order.iapId = getText(cargoReader.getRootDataObject(), "iapid");
        order.storeId = getText(cargoReader.getRootDataObject(), "store_id");
        order.buyer = getText(cargoReader.getRootDataObject(), "snsid");
    }
    m_issueOrders.push_back(order);
    // Away from the farm the order stays in m_issueOrders until checkIssueOrder is called.
    if (isOnFarm())
        checkIssueOrder();
    return true;
}

// The orders

void QMSToraviService::addOrder(const QMSPurchaseOrder& order)
{
    m_orders[order.orderId] = order;
}

QMSPurchaseOrder* QMSToraviService::findOrder(const std::string& sdkOrderId)
{
    // Orders that nobody has paid have none.
    if (sdkOrderId.empty())
        return nullptr;
    // The map is keyed by the game's id, so this has to search. The pointer it gives holds until
    // that order is erased; whoever needs the order for longer must copy it, as getOrder does.
    for (auto& [id, order] : m_orders)
        if (order.sdkOrderId == sdkOrderId)
            return &order;
    return nullptr;
}

bool QMSToraviService::isKnown(const std::string& sdkOrderId)
{
    return findOrder(sdkOrderId) || isDelivered(sdkOrderId);
}

bool QMSToraviService::getOrder(const std::string& sdkOrderId, QMSPurchaseOrder& order)
{
    const QMSPurchaseOrder* const found = findOrder(sdkOrderId);
    if (found)
        order = *found;
    return found;
}

void QMSToraviService::removeOrder(const std::string& sdkOrderId)
{
    if (const QMSPurchaseOrder* const order = findOrder(sdkOrderId))
        m_orders.erase(m_orders.find(order->orderId));
}

// This overload looks for the game's own id, since the order has none of the publisher's yet. The
// one with a status looks for the publisher's.
void QMSToraviService::updateOrder(const std::string& orderId, const std::string& sdkOrderId)
{
    const auto order = m_orders.find(orderId);
    if (order != m_orders.end())
        order->second.sdkOrderId = sdkOrderId;
}

void QMSToraviService::updateOrder(const std::string& sdkOrderId, int status)
{
    if (QMSPurchaseOrder* const order = findOrder(sdkOrderId))
        order->status = status;
}

// Asking the game server whether they were paid

bool QMSToraviService::verifyOrder(const std::string& sdkOrderId)
{
    QMSPurchaseOrder* const order = findOrder(sdkOrderId);
    if (!order)
        return false;
    // The count from before this call sets the delay: the first check is due at once, the second
    // after 5 seconds, the tenth after 45. The eleventh call finds 10, clears the time and returns
    // false. So ten checks are planned, with waits of 225 seconds in all, besides the time that
    // the answers take.
    const int checks = order->verifyCount++;
    const bool goesOn = checks < mostChecks;
    order->nextVerifyTime =
        goesOn ? static_cast<int64_t>(QMGameStateController::getServerTime()) + secondsBetweenChecks * checks : 0;
    return goesOn;
}

void QMSToraviService::checkOrFail(const std::string& sdkOrderId)
{
    if (verifyOrder(sdkOrderId))
        return CIssueOrderLayer::stopWaiting();
    QMSPurchaseOrder order;
    // An order that never got a real answer goes back to m_issueOrders with its count at 0, so
    // that checkIssueOrder can start another round. It has to leave m_orders as well, or isKnown
    // would make checkIssueOrder skip it. isFromHere is worked out before isTakenOver is set,
    // because it records that the order did not come from an earlier start.
    if (getOrder(sdkOrderId, order) && !order.isAnswered)
    {
        // Nobody knows yet whether it failed, so the player needn't pay again.
        order.isFromHere = order.isFromHere || !order.isTakenOver;
        order.isTakenOver = order.isPaid = true;
        order.verifyCount = 0;
        m_issueOrders.push_back(order);
        removeOrder(sdkOrderId);
        logUndelivered(order, "the server can't tell whether it was paid");
        return tellPlayer(order, laterText);
    }
    onTransactionFinished(false, sdkOrderId);
    removeOrder(sdkOrderId);
}

void QMSToraviService::updateOrderVerification()
{
    // What is credited while the player's data is on its way would be lost.
    if (m_orders.empty() || getApp()->isOnLoading())
        return;
    // Orders confirmed during a load are paid out here, at the first call after it.
    finishConfirmedOrders();
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    for (auto& [id, order] : m_orders)
    {
        if (!order.nextVerifyTime || order.nextVerifyTime > now || !isForPlayer(order))
            continue;
        // Zero means that no check is planned, so later calls don't send a second request while
        // this one is under way. checkOrFail sets the next time if the answer isn't a
        // confirmation.
        order.nextVerifyTime = 0;
        auto* const request = new VerifyPaymentOrder(order.sdkOrderId);
        request->setDelegate(this);
        request->send();
    }
}

void QMSToraviService::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    auto* const check = dynamic_cast<VerifyPaymentOrder*>(request);
    if (!check)
        return;
    check->CWebService::onWebRequestSuccessed(request);
    // The client asks again, and tells of the end later.
    if (check->getRetryFlag())
        return;
    const std::string sdkOrderId = check->getOrderId();
    // The status is kept for onTransactionFinished, which tells by it whether the goods were
    // handed out before.
    updateOrder(sdkOrderId, check->getStatus());
    QMSPurchaseOrder* const order = findOrder(sdkOrderId);
    if (!order)
        return; // Its player has logged out.
    // A page of the network's says nothing about the payment.
    order->isAnswered = order->isAnswered || !check->hasError();
    // A refusal isn't final at once, as the order is checked again until verifyOrder runs out of
    // checks.
    if (!check->isSucceed())
        return checkOrFail(sdkOrderId);
    order->isConfirmed = true;
    if (!getApp()->isOnLoading())
        finishConfirmedOrders();
}

void QMSToraviService::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    auto* const check = dynamic_cast<VerifyPaymentOrder*>(request);
    if (!check)
        return;
    check->CWebService::onWebRequestFailed(request);
    // An order that is gone is passed over, as checkOrFail would tell the player that it can't be
    // found. isAnswered stays as it was: if no check gets an answer, the order is kept for later
    // instead of being called failed.
    if (findOrder(check->getOrderId()))
        checkOrFail(check->getOrderId());
}

void QMSToraviService::finishConfirmedOrders()
{
    // The ids are collected first because removeOrder erases from m_orders, which would break a
    // loop running over it.
    std::vector<std::string> confirmed;
    for (const auto& [id, order] : m_orders)
        if (order.isConfirmed && isForPlayer(order))
            confirmed.push_back(order.sdkOrderId);
    for (const std::string& sdkOrderId : confirmed)
    {
        onTransactionFinished(true, sdkOrderId);
        removeOrder(sdkOrderId);
    }
}

// The end of a purchase

void QMSToraviService::onTransactionFinished(bool success, const std::string& sdkOrderId)
{
    // Works on a copy, and leaves it to the callers to remove the order afterwards.
    QMSPurchaseOrder order;
    if (!getOrder(sdkOrderId, order))
    {
        showAlert("获取订单失败！", nullptr, nullptr, alertTag);
        return CIssueOrderLayer::close();
    }
    // Status 1 on an order of an earlier start means that the goods are already there, so the
    // player is told of success and nothing is handed out twice. An order paid during this run is
    // still delivered with that status, even if it went through m_issueOrders in between.
    const bool wasDelivered = order.isTakenOver && !order.isFromHere && order.status == deliveredBefore;
    const bool isDone = success && (wasDelivered || deliver(order));
    if (!isDone)
        logUndelivered(order, success ? "the shop doesn't know the pack" : "the server knows of no payment");
    // A fresh order that was delivered gets no alert here, because deliver hands a notice of its
    // own to deliverPack.
    if (order.isTakenOver || !isDone)
        tellPlayer(order, isDone ? paidText : notPaidText);
}

/// In the panel for orders of an earlier start, unless that has gone with its scene.
void QMSToraviService::tellPlayer(const QMSPurchaseOrder& order, const char* text)
{
    if (!order.isTakenOver || !CIssueOrderLayer::tell(text))
        showAlert(text, nullptr, nullptr, alertTag);
}

bool QMSToraviService::deliver(const QMSPurchaseOrder& order)
{
    // An empty id or one that isn't a number becomes 0, and the shop lookup decides what comes of
    // it.
    const int itemId = std::atoi(order.iapId.c_str());
    ShopData* const pack = controllers()->getShopController()->getShopData(itemId);
    // The publisher keeps an order that nobody could deliver, and names it at the next start.
    if (!pack)
        return false;
    // The panel for orders of an earlier start says it by itself.
    const char* const notice = order.isTakenOver ? "" : Zentik::localized("purchase_success_notice");
    deliverPack(*pack, order.storeId, std::to_string(itemId), {"rc"}, notice, this, order.sdkOrderId);
    QMUtils::uploadPurchaseEvent(pack->getCurrency(), "RMB");
    trackPurchase();
    return true;
}

void QMSToraviService::showPurchaseFailedTips(const std::string& code)
{
    showAlert(getRefusal(code).c_str(), nullptr, nullptr, alertTag);
}

bool QMSToraviService::tellOfOpenOrder(int itemId)
{
    // Orders without a publisher's id don't count, as nobody has paid for them yet. Both lists are
    // searched, because an order may be under check or waiting for another round.
    const auto isOpen = [id = std::to_string(itemId)](const QMSPurchaseOrder& order)
    { return !order.sdkOrderId.empty() && order.iapId == id && isForPlayer(order); };
    if (std::ranges::none_of(m_orders, isOpen, &std::pair<const std::string, QMSPurchaseOrder>::second) &&
        std::ranges::none_of(m_issueOrders, isOpen))
        return false;
    showAlert(laterText, nullptr, nullptr, alertTag);
    return true;
}

void QMSToraviService::checkIssueOrder()
{
    // The list is emptied before the loop, so an order that is put back into it meanwhile is kept
    // for the next call and doesn't disturb this one.
    for (const QMSPurchaseOrder& order : std::exchange(m_issueOrders, {}))
    {
        if (!isForPlayer(order) || isKnown(order.sdkOrderId))
            continue;
        if (!order.isPaid)
        {
            showQueuedAlert(notPaidText, alertTag);
            continue;
        }
        addOrder(order);
        // The first check is due at once, so the next updateOrderVerification outside of a load
        // sends it.
        verifyOrder(order.sdkOrderId);
        CIssueOrderLayer::open();
    }
}
