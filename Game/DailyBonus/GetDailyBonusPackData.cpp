/*
 * The constructor and process() both run the NOT_BUILT_YET marker, and process() leaves its data
 * unread.
 */
#include "Game/DailyBonus/GetDailyBonusPackData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetDailyBonusPackData::GetDailyBonusPackData()
{
    NOT_BUILT_YET;
}

void GetDailyBonusPackData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
