/*
 * Defines the constructor, process and writeGiftLog as NOT_BUILT_YET bodies; the log's return
 * value is an empty string.
 */
#include "Game/Message/Requests/AcceptGift.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptGift::AcceptGift(const std::map<std::string, int>&)
{
    NOT_BUILT_YET;
}

void AcceptGift::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

std::string AcceptGift::writeGiftLog()
{
    NOT_BUILT_YET;
    return {};
}
