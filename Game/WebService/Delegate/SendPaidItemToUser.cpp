/*
 * Defines SendPaidItemToUser's constructor, chosen by payment type, addCommonEntry and the reply
 * handler, all marked NOT_BUILT_YET.
 */
#include "Game/WebService/Delegate/SendPaidItemToUser.h"

#include "Engine/Platform/NotBuiltYet.h"

SendPaidItemToUser::SendPaidItemToUser(PAYMENT_TYPE)
{
    NOT_BUILT_YET;
}

void SendPaidItemToUser::addCommonEntry()
{
    NOT_BUILT_YET;
}

void SendPaidItemToUser::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
