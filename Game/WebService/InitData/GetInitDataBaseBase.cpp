/*
 * Defines the parsers for the small farm sections, each marked NOT_BUILT_YET. The constructor body
 * runs after the protected bases GetInitData_Map and GetInitData_Feature are constructed.
 */
#include "Game/WebService/InitData/GetInitDataBaseBase.h"

#include "Engine/Platform/NotBuiltYet.h"

GetInitDataBaseBase::GetInitDataBaseBase()
{
    NOT_BUILT_YET;
}

void GetInitDataBaseBase::parseLabBarn(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBaseBase::parseStorageData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The caller supplies the dictionary, so the same parsing can fill different targets;
// parseStorageData above takes the section alone.
void GetInitDataBaseBase::internalParseStorageData(Zentik::IDataObject*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void GetInitDataBaseBase::parseStoryData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBaseBase::parseFishingBaitFavData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBaseBase::parseMachineMastery(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Pass the whole data here and to parseLandMark. The other parsers take their own section, so the
// two kinds of argument must not be swapped; the shared pointer type means the compiler can't
// tell.
void GetInitDataBaseBase::parseVipConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBaseBase::parseLandMark(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
