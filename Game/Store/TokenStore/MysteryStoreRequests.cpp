/*
 * Pairs a constructor with a process() method in each of six request classes, the constructor
 * taking the request's arguments and process() taking a data object. The bodies run NOT_BUILT_YET,
 * and the data object is unnamed and not read.
 */
#include "Game/Store/TokenStore/MysteryStoreRequests.h"

#include "Engine/Platform/NotBuiltYet.h"

GetMysteryStoreData::GetMysteryStoreData()
{
    NOT_BUILT_YET;
}

void GetMysteryStoreData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Takes a C string where the upgrade and ad refresh requests take std::string. The pointer is not
// read here, so nothing depends on how long the text lives.
RefreshMysteryStoreData::RefreshMysteryStoreData(const char*)
{
    NOT_BUILT_YET;
}

void RefreshMysteryStoreData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The argument is a std::string reference, so a null char pointer must not be passed: building a
// string from null is undefined behaviour.
UpgradeOneMysteryStoreData::UpgradeOneMysteryStoreData(const std::string&)
{
    NOT_BUILT_YET;
}

void UpgradeOneMysteryStoreData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

RequestCruisersMysteryData::RequestCruisersMysteryData()
{
    NOT_BUILT_YET;
}

void RequestCruisersMysteryData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

AdRefreshMysteryStoreData::AdRefreshMysteryStoreData(const std::string&)
{
    NOT_BUILT_YET;
}

void AdRefreshMysteryStoreData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

GetAdTimeMysteryStoreData::GetAdTimeMysteryStoreData()
{
    NOT_BUILT_YET;
}

void GetAdTimeMysteryStoreData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
