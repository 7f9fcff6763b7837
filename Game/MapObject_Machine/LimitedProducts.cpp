/*
 * Passes questions about time-limited products to a Lua script and turns its answers into C++
 * values. Each public function goes through ask(), the yes-or-no ones by way of saysYes(). A
 * failed call or an empty answer becomes false, so callers need no error handling of their own.
 * Nothing is cached: each call runs the script again.
 */
#include "Game/MapObject_Machine/LimitedProducts.h"

#include "Game/Common/Scripting/CLuaHelper.h"

namespace
{
// True only if there is at least one answer, which is what lets the callers use answers.front()
// without a check.
bool ask(const char* question, const CLuaHelper::Values& arguments, CLuaHelper::Values& answers)
{
    // Both tests are needed: dispatch() has to return 1, and the list has to hold something,
    // because front() on an empty vector is undefined.
    return CLuaHelper::dispatch("limited_product/launcher.lua", "limited_product_dispatch", question, arguments,
                                answers, 1) == 1 &&
           !answers.empty();
}

// "No" and "no answer" both come out as false here. Use ask() directly where the difference
// matters.
bool saysYes(const char* question, const CLuaHelper::Values& arguments = {})
{
    CLuaHelper::Values answers;
    // The order counts: && stops when ask() fails, so front() is not reached with an empty list.
    return ask(question, arguments, answers) && CLuaHelper::getBoolValue(answers.front());
}
}

bool LimitedProducts::isReady()
{
    return saysYes("isReady");
}

bool LimitedProducts::isLimitedItem(int itemId)
{
    // The braces make an argument list with the id as its single entry.
    return saysYes("isLimitedItem", {itemId});
}

bool LimitedProducts::isActiveLimitedItem(int itemId)
{
    return saysYes("isActiveLimitedItem", {itemId});
}

bool LimitedProducts::isInLimitedList(int machineId)
{
    return saysYes("isInLimitedList", {machineId});
}

// Uses ask() and not saysYes(), because the answer is a text and not a yes or no.
bool LimitedProducts::getLeftTimeStr(std::string& text)
{
    CLuaHelper::Values answers;
    // On failure the caller's text keeps its old content, so look at the result before showing it.
    if (!ask("getLeftTimeStr", {}, answers))
        return false;
    text = CLuaHelper::getStringValue(answers.front());
    return true;
}
