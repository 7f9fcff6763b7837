/*
 * The constructor and process() ignore their arguments and run the NOT_BUILT_YET macro.
 */
#include "Game/GiftPackage/RequestGiftPackage.h"

#include "Engine/Platform/NotBuiltYet.h"

RequestGiftPackage::RequestGiftPackage(const std::string&)
{
    NOT_BUILT_YET;
}

void RequestGiftPackage::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
