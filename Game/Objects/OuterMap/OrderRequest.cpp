/*
 * Builds the web request for one step of a helicopter order and deals with its reply. The
 * constructor gathers the action and the optional entries. process() then parts a refused reply
 * from an accepted one, and internalProcess() gives the accepted one to the scripts before it
 * tells the rest of the game.
 */
#include "Game/Objects/OuterMap/OrderRequest.h"

#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Objects/OuterMap/HelicopterScript.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Library/Debugging/Logging.h"

#include <array>

OrderRequest::OrderRequest(HELI_ORDER_REQUEST_TYPE type, int orderId, int premiumSpend)
    : m_type(type), m_orderId(orderId), m_premiumSpend(premiumSpend)
{
    initWithMobile();
    addActionParams(getActionByType(type), true);
    // Order 0 is a valid id and is sent, while -1 leaves the entry out.
    if (m_orderId >= 0)
        addEntry("orderid", std::to_string(m_orderId).c_str());
    if (m_premiumSpend > 0)
        addEntry("tc_spend", std::to_string(m_premiumSpend).c_str());
}

const char* OrderRequest::getActionByType(HELI_ORDER_REQUEST_TYPE type)
{
    // A name's position is the value of its type, so this list and the enum must keep the same
    // order.
    constexpr std::array names{"finishHelicopterOrder", "getHelicopterOrder", "destroyHelicopterOrder",
                               "getHelicopterrReward", "openHelicopterOrder"};
    // A negative type turns into a huge size_t, so the one comparison below catches both ends of
    // the range and gives an empty name.
    const auto index = static_cast<size_t>(type);
    return index < names.size() ? names[index] : "";
}

void OrderRequest::process(Zentik::IDataObject* root)
{
    // Only a dictionary can carry an error. Any other reply, null included, goes on to
    // internalProcess().
    Zentik::IDataObject* const error = root && root->isDictionary() ? root->getObject("error") : nullptr;
    if (!error || !error->isString() || !*error->getString())
        return internalProcess(root);
    setError(LogCategory::Network, ErrorCode::OrderRefused, error->getString());
}

/// Without an answer, too, the player can go on.
void OrderRequest::processError()
{
    CLoadingScreen::dismiss();
    CWebService::processError();
}

void OrderRequest::internalProcess(Zentik::IDataObject* root)
{
    CLuaHelper::Values results;
    const bool isCalled = callHelicopterScript("parsing", "parseOrderRequest",
                                               {{root, "IDataObject"}, int(m_type), m_orderId}, results, 1);
    // The results are read only after a call that succeeded. A failed one was already logged by
    // callHelicopterScript().
    if (isCalled && !CLuaHelper::getBoolValue(results.front()))
        getApp()->getDefaultLogger()->writeLog(Zentik::LogWarning, LogCategory::Heliport,
                                               "helicopter::parsing: Failed on parsing");
    if (m_type == HELI_ORDER_REQUEST_FINISH)
        getApp()->getEventCenter()->sigGameEvent(QMEvent("finishHelicopterOrder", std::to_string(m_orderId), 1));
    else if (m_type == HELI_ORDER_REQUEST_REWARD)
        getApp()->getEventCenter()->sigGameEvent(QMEvent("getHelicopterrReward", "finish_num", 1));
    else if (m_type == HELI_ORDER_REQUEST_OPEN && getApp()->getLuaService()->getEnabled())
        if (Zentik::CFeature* const orders = getApp()->getFeatureManager()->getFeature("helicopter"))
            orders->launch(nullptr);
    CLoadingScreen::dismiss();
}
