/*
 * Turns a data section into the reward table that COrderController holds, replacing what was
 * there.
 */
#include "Game/Progress/Orders/GetInitData_Order.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Text.h"

#include <cstdlib>

using Zentik::IDataObject;

namespace
{
void log(Zentik::LogSeverity level, const char* message)
{
    getApp()->getDefaultLogger()->writeLog(level, LogCategory::Orser, message);
}
}

void GetInitData_Order::parse(IDataObject* section)
{
    // Cleared before the check, so a missing section leaves no old rewards behind. The token ids
    // go back to 0 too.
    controllers()->getOrderController()->getOrderConfig()->clear();
    if (section && section->isDictionary())
        parseOrderConfig(section);
    else
        log(Zentik::LogWarning, "ParseOrder: Order data missing");
}

void GetInitData_Order::parseOrderConfig(IDataObject* section)
{
    IDataObject* const points = section->getObject("order_points");
    if (!points || !points->isDictionary())
        return log(Zentik::LogError, "Parse order: order_points wrong!");
    for (const auto [count, rewards] : Zentik::DataMembers(points))
    {
        std::vector<std::string> itemIds;
        Zentik::stringSplit(rewards->getString(), ",", itemIds);
        // An id named twice counts twice: "5,5,7" under "100" gives two of item 5 and one of item
        // 7 at 100 points. std::atoi() makes 0 of text that is no number.
        for (const std::string& itemId : itemIds)
            controllers()->getOrderController()->getOrderConfig()->setOrderPointReward(std::atoi(count),
                                                                                       std::atoi(itemId.c_str()));
    }
}
