#include "Game/WebService/Delegate/GetAccountData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Serialize/CJSONWriter.h"

GetAccountData::~GetAccountData() = default;

GetAccountData::GetAccountData(bool)
{
    NOT_BUILT_YET;
}

void GetAccountData::addParameter(const char*, const char*)
{
    NOT_BUILT_YET;
}
