/*
 * Defines the request for the second farm and a separate class that parses its data, with the
 * bodies marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/SecondFarmLoading.h"

#include "Engine/Platform/NotBuiltYet.h"

SecondFarmLoadingRequest::SecondFarmLoadingRequest()
{
    NOT_BUILT_YET;
}

void SecondFarmLoadingRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

SecondFarmLoadingParseData::SecondFarmLoadingParseData()
{
    NOT_BUILT_YET;
}

// Defaulted out of line, so the code that destroys the members is generated in this file.
SecondFarmLoadingParseData::~SecondFarmLoadingParseData() = default;

void SecondFarmLoadingParseData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void SecondFarmLoadingParseData::parseUserInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
