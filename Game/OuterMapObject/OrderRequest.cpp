/*
 * Defines OrderRequest, which notes the type, the order and the premium spend it is constructed
 * with. The values are stored as they come, without a range check.
 */
#include "Game/OuterMapObject/OrderRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

OrderRequest::OrderRequest(HELI_ORDER_REQUEST_TYPE type, int orderId, int premiumSpend)
    : m_type(type), m_orderId(orderId), m_premiumSpend(premiumSpend)
{
    NOT_BUILT_YET;
}

const char* OrderRequest::getActionByType(HELI_ORDER_REQUEST_TYPE)
{
    NOT_BUILT_YET;
    return "";
}

void OrderRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void OrderRequest::internalProcess(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
