/*
 * Web service call for the picture ad settings, which neither keeps its argument nor reads the
 * reply given to process.
 */
#include "Game/Ads/GetAdImageConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

GetAdImageConfig::GetAdImageConfig(const char*)
{
    NOT_BUILT_YET;
}

void GetAdImageConfig::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
