/*
 * Holds the methods of GetInitData_MobileConfig that take one part of the configuration each,
 * while parse() is defined in GetInitData_MobileConfig.cpp. They share one signature, a document
 * node in and nothing out, so a caller learns nothing of success or failure from them. None reads
 * its node or calls another, so no order among them is set here.
 */
#include "Game/WebService/InitData/Sections/GetInitData_MobileConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_MobileConfig::parseWatchConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseResourceServerConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseDiscountFlag(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseSpecialCharacters(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseOpenGraphConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseNeighborHarvest(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseAd(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseLuaConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseNetConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Platform and language have a method each with the same signature, so the compiler won't notice
// when a caller swaps them.
void GetInitData_MobileConfig::parseGiftPackagePlatformEnableInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseGiftPackageLanguageEnableInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseTrackingConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseFishingConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseTcpConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseCsRobotConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_MobileConfig::parseQueueMethodConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
