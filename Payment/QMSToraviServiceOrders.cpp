/*
 * Follows an order from its own id to the SDK's id and takes over orders that arrive as JSON. A
 * paid order is first renamed, then verified, and is reported as failed and removed when
 * verification does not accept it. An order taken over goes into m_issueOrder, which
 * checkIssueOrder() is then asked to look at unless the game is still loading.
 */
#include "Payment/QMSToraviService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Application/GameApplication.h"
#include "Game/GameState/QMGameStateController.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Base64.h"

std::string QMSToraviService::makeOrderId()
{
    const auto time = static_cast<int64_t>(QMGameStateController::getServerTime());
    // Server time 1700 and sequence number 7 give "1700-7"; the second part keeps orders of the
    // same time apart as long as getOrderSeq() moves on.
    return std::to_string(time) + "-" + std::to_string(getOrderSeq());
}

void QMSToraviService::onOrderPaid(const std::string& sdkOrderId)
{
    // From here on the order goes by the SDK's id. The current id is the key for this call, so it
    // may be cleared only afterwards.
    updateOrder(m_currentOrderId, sdkOrderId);
    m_currentOrderId.clear();
    if (verifyOrder(sdkOrderId))
        return;
    // The failure is reported before the order is removed, so the order has not yet been dropped
    // while the report runs.
    onTransactionFinished(false, sdkOrderId);
    removeOrder(sdkOrderId);
}

bool QMSToraviService::takeOverOrder(const std::string& json, bool isPaid)
{
    // False comes back only for JSON whose root is no dictionary. Text that does not parse gives
    // true and leaves m_issueOrder untouched.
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
    // Cleared first, so that ids of an earlier order cannot remain when the cargo below supplies
    // none.
    m_issueOrder.clear();
    m_issueOrder.orderId = makeOrderId();
    m_issueOrder.sdkOrderId = details->getString("order_id", "");
    m_issueOrder.isTakenOver = true;
    m_issueOrder.isPaid = isPaid;

    const std::string cargo = base64_decode(details->getString("through_cargo", ""));
    Zentik::CJSONReader cargoReader;
    // The root is asked for only after a successful parse. An unpaid order or unreadable cargo
    // leaves both ids as clear() set them, and the order is taken over all the same.
    if (isPaid && cargoReader.parse(cargo.data(), cargo.size()) && cargoReader.getRootDataObject()->isDictionary())
    {
        m_issueOrder.iapId = cargoReader.getRootDataObject()->getString("iapid", "");
        m_issueOrder.storeId = cargoReader.getRootDataObject()->getString("store_id", "");
    }
    // Else the farm scene asks for it.
    if (!getApp()->isOnLoading())
        checkIssueOrder();
    return true;
}

void QMSToraviService::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void QMSToraviService::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void QMSToraviService::addOrder(const QMSPurchaseOrder&)
{
    NOT_BUILT_YET;
}

bool QMSToraviService::getOrder(const std::string&, QMSPurchaseOrder&)
{
    NOT_BUILT_YET;
    return false;
}

void QMSToraviService::removeOrder(const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::updateOrder(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::updateOrder(const std::string&, int)
{
    NOT_BUILT_YET;
}

bool QMSToraviService::verifyOrder(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void QMSToraviService::updateOrderVerification()
{
    NOT_BUILT_YET;
}

void QMSToraviService::onTransactionFinished(bool, const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::showPurchaseFailedTips(const std::string&)
{
    NOT_BUILT_YET;
}

void QMSToraviService::checkIssueOrder()
{
    NOT_BUILT_YET;
}
