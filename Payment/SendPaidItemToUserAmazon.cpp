/*
 * Defines the Amazon receipt request: two constructors that differ in taking the store id as text
 * or as a number, and the handler for the server's answer.
 */
#include "Payment/SendPaidItemToUserAmazon.h"

#include "Engine/Platform/NotBuiltYet.h"

SendPaidItemToUserAmazon::SendPaidItemToUserAmazon(const char*, const char*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

SendPaidItemToUserAmazon::SendPaidItemToUserAmazon(const char*, const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void SendPaidItemToUserAmazon::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void SendPaidItemToUserAmazon::SendPaidItemCommon(const char*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
