/*
 * Passes questions and commands about limited products to one Lua dispatcher and keeps no state of
 * its own. Questions expect exactly one answer, and a missing one counts as no, as an empty list
 * or as false; commands expect none. The sorting for machines is done here, with the script asked
 * about each product that isn't locked.
 */
#include "Game/Objects/Machines/LimitedProducts.h"

#include "Engine/Scene/Node.h"
#include "Game/Common/Scripting/CLuaHelper.h"

#include <sstream>

namespace
{
int send(const char* command, const CLuaHelper::Values& arguments, CLuaHelper::Values& answers, int count)
{
    return CLuaHelper::dispatch("limited_product/launcher.lua", "limited_product_dispatch", command, arguments, answers,
                                count);
}

bool ask(const char* question, const CLuaHelper::Values& arguments, CLuaHelper::Values& answers)
{
    // Both tests are needed, as the callers read the first answer without checking again.
    return send(question, arguments, answers, 1) == 1 && !answers.empty();
}

void tell(const char* command, const CLuaHelper::Values& arguments)
{
    CLuaHelper::Values answers;
    send(command, arguments, answers, 0);
}

bool saysYes(const char* question, const CLuaHelper::Values& arguments = {})
{
    CLuaHelper::Values answers;
    return ask(question, arguments, answers) && CLuaHelper::getBoolValue(answers.front());
}
}

bool LimitedProducts::isReady()
{
    return saysYes("isReady");
}

bool LimitedProducts::isInBarnTipPeriod()
{
    return saysYes("isInBarnTipPeriod");
}

bool LimitedProducts::isLimitedItem(int itemId)
{
    return saysYes("isLimitedItem", {itemId});
}

bool LimitedProducts::isActiveLimitedItem(int itemId)
{
    return saysYes("isActiveLimitedItem", {itemId});
}

std::vector<int> LimitedProducts::sortForOffer(const std::vector<int>& products,
                                               const std::function<bool(int)>& isLocked)
{
    std::vector<int> offered;
    std::vector<int> locked;
    for (const int product : products)
    {
        // The lock is tested first, so a locked product is kept even if its offer isn't running.
        // Take 1 to 5, with 3 locked, 2 and 4 on offer now, and 5 limited but not active: the
        // result is 4, 2, 1, 3. Active ones go to the front one by one and so end up in reverse
        // order.
        if (isLocked(product))
            locked.push_back(product);
        else if (!isLimitedItem(product))
            offered.push_back(product);
        else if (isActiveLimitedItem(product))
            offered.insert(offered.begin(), product);
    }
    offered.insert(offered.end(), locked.begin(), locked.end());
    return offered;
}

bool LimitedProducts::isInLimitedList(int machineId)
{
    return saysYes("isInLimitedList", {machineId});
}

bool LimitedProducts::getLeftTimeStr(std::string& text)
{
    CLuaHelper::Values answers;
    // Without an answer the caller's text stays untouched.
    if (!ask("getLeftTimeStr", {}, answers))
        return false;
    text = CLuaHelper::getStringValue(answers.front());
    return true;
}

std::vector<std::string> LimitedProducts::getLimitedItemList()
{
    CLuaHelper::Values answers;
    std::vector<std::string> items;
    if (!ask("getLimitedItemList", {"products"}, answers))
        return items;
    std::istringstream list(CLuaHelper::getStringValue(answers.front()));
    // "12,15" gives two items and an empty text none.
    for (std::string item; std::getline(list, item, ',');)
        items.push_back(item);
    return items;
}

void LimitedProducts::initLabel(engine::Node* label)
{
    tell("initLabel", {{label, "Node"}, "limited_product_info"});
}

void LimitedProducts::updateCountDown(engine::Node* label)
{
    tell("updateCountDown", {{label, "Node"}});
}

void LimitedProducts::addBarnTip(engine::Node* list)
{
    tell("addBarnTip", {{list, "Node"}});
}

void LimitedProducts::initLimitedCell(int itemId, engine::Node* cell)
{
    tell("initLimitedCell", {itemId, {cell, "Node"}});
}
