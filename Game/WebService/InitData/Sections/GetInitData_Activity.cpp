/*
 * Defines the activity section's parser and its helpers for free bonuses and activity contents,
 * all marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Activity.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Activity::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Activity::parseFreeBonus(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The kind is passed beside the content, here and in the weekly variant, so the caller has to know
// it already.
void GetInitData_Activity::parseOneActivityContent(Zentik::IDataObject*, ActivityKind)
{
    NOT_BUILT_YET;
}

void GetInitData_Activity::parseWeeklyActivityContent(Zentik::IDataObject*, ActivityKind)
{
    NOT_BUILT_YET;
}

void GetInitData_Activity::parseOneFreeBonusData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
