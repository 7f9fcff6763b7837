/*
 * Sends one of two requests for special deals and reports the outcome to the shop controller. The
 * count from the constructor picks the request and is handed back in onRefreshSpecialDealDown,
 * from process as from processError.
 */
#include "Game/Goods/Shop/RefreshSpecialDeal.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

RefreshSpecialDeal::RefreshSpecialDeal(int count) : m_count(count)
{
    // A count of 2 sends specialDealDailyRefresh with the entry "2"; 0 sends getSpecialDealData
    // without a count.
    const char* const action = count > 0 ? "specialDealDailyRefresh" : "getSpecialDealData";
    initWithMobile();
    setRequestType(action);
    addActionParams(action, true);
    if (count > 0)
        addEntry("count", std::to_string(count).c_str());
}

void RefreshSpecialDeal::process(Zentik::IDataObject* root)
{
    if (const char* const problem = root->getString("error", ""); *problem)
        return setError(LogCategory::Store, ErrorCode::Refused, problem);

    CShopController* const shop = controllers()->getShopController();
    Zentik::IDataObject* const deals = Zentik::getMember(root->getObject("data"), "data");
    const bool isValid = deals && deals->isDictionary();
    if (isValid)
    {
        // The old deals are cleared only once the reply has proved to be a dictionary, and before
        // parseData reads the new ones.
        shop->getSpecialDealContext()->clearData(true);
        parseData(deals);
    }
    else
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Store, "%s: data is invalid dict",
                                                     getRequestType().c_str());
    shop->onRefreshSpecialDealDown(isValid, m_count);
}

void RefreshSpecialDeal::processError()
{
    controllers()->getShopController()->onRefreshSpecialDealDown(false, m_count);
}
