/*
 * Defines the base that GetInitData and the two light load classes construct through, with its
 * bodies marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/GetInitDataBase.h"

#include "Engine/Platform/NotBuiltYet.h"

GetInitDataBase::GetInitDataBase(const char*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// Defaulted out of line, so the code that destroys the members is generated in this file.
GetInitDataBase::~GetInitDataBase() = default;

void GetInitDataBase::internalProcess(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseFeatures(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
