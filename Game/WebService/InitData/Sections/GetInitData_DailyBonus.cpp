/*
 * Defines the daily bonus section's parsers, all marked NOT_BUILT_YET. The six setting and reward
 * parsers return a bool, false here; parse, the calendar and the bonus data return nothing.
 */
#include "Game/WebService/InitData/Sections/GetInitData_DailyBonus.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_DailyBonus::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_DailyBonus::parseCalendar(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetInitData_DailyBonus::parseDailyBonusSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_DailyBonus::parseDailyBonusNewbieSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_DailyBonus::parseDailyBonusSpeicalReward(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_DailyBonus::parseNewbieSignReward(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_DailyBonus::parseNewbieDays(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_DailyBonus::parseContinueCostSettings(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

// Writes to a BonusData of the caller's choosing and has no result, unlike the setting parsers
// above.
void GetInitData_DailyBonus::parseDailyBonusData(Zentik::IDataObject*, BonusData&)
{
    NOT_BUILT_YET;
}
