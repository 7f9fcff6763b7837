/*
 * Sends one of two order requests and hands the reply to Lua, looking only at its outer form and
 * its error text. The type given to the constructor sets the action that is sent, and later
 * decides which script function process() calls.
 */
#include "Game/Progress/Orders/GetSheepOrder.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Scripting/CLuaHelper.h"

namespace
{
constexpr const char* script = "sheeporders/controller.lua";
}

GetSheepOrder::GetSheepOrder(OrderRequestType type, engine::Dictionary* parameters) : m_type(type)
{
    initWithMobile();
    setRequestType("getUserOrder");
    addActionParams(getActionByType(type), true);
    addUserParams(parameters);
}

const char* GetSheepOrder::getActionByType(OrderRequestType type)
{
    // Any type other than kGetNextOrderList asks for a refresh.
    return type == kGetNextOrderList ? "getNextOrderInfo" : "refreshOrder";
}

void GetSheepOrder::addUserParams(engine::Dictionary* parameters)
{
    if (!parameters)
        return;
    // Values that are not strings are left out without notice.
    for (const auto& [key, value] : *parameters)
        if (const auto* const text = dynamic_cast<const engine::String*>(value.get()))
            addEntry(key.c_str(), text->text().c_str());
}

void GetSheepOrder::process(Zentik::IDataObject* root)
{
    const bool isList = m_type == kGetNextOrderList;
    // A list has to be a dictionary, as its data is a member of it. A refresh reply may have
    // another form and is passed on whole.
    if (!root || (isList && !root->isDictionary()))
        return;
    Zentik::IDataObject* const error = root->isDictionary() ? root->getObject("error") : nullptr;
    // An error text that is not empty takes the place of the data.
    if (error && error->isString() && *error->getString())
        CLuaHelper::executeGlobalFunction(script, "onNetworkErrorOccured", {error->getString()});
    else if (isList)
        CLuaHelper::executeGlobalFunction(script, "parseOrderData", {{root->getObject("data"), "IDataObject"}});
    else if (m_type == kRefreshAnOrder)
        CLuaHelper::executeGlobalFunction(script, "parseRefreshOrder", {{root, "IDataObject"}});
}

void GetSheepOrder::processError()
{
    CLuaHelper::executeGlobalFunction(script, "onNetworkErrorOccured");
}
