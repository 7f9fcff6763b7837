/*
 * Defines the collectable decoration section's parsers, all marked NOT_BUILT_YET. Settings and
 * player data have separate entry points.
 */
#include "Game/WebService/InitData/Sections/GetInitData_CollectableDecoration.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_CollectableDecoration::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectableDecoration::parseSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectableDecoration::parseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The target is a reference the caller provides, as is the string list of the clean history below,
// so both must outlive the call.
void GetInitData_CollectableDecoration::parseDecorationData(Zentik::IDataObject*, CollectableDecorationData&)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectableDecoration::parseCleanHistoryData(Zentik::IDataObject*, std::vector<std::string>&)
{
    NOT_BUILT_YET;
}
