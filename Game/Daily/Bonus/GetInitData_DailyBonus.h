#pragma once

namespace Zentik
{
class IDataObject;
}
class BonusData;

/// Reads the daily bonus and the sign-in calendar.
class GetInitData_DailyBonus
{
public:
    static void parse(Zentik::IDataObject* section);
    static void parseCalendar(Zentik::IDataObject* section);

protected:
    /// These two tell whether there are bonuses.
    static bool parseDailyBonusSetting(Zentik::IDataObject* rewards);
    static bool parseDailyBonusNewbieSetting(Zentik::IDataObject* rewards);
    static bool parseDailyBonusSpeicalReward(Zentik::IDataObject* rewards);
    static bool parseNewbieSignReward(Zentik::IDataObject* rewards);
    static bool parseNewbieDays(Zentik::IDataObject* days);
    static bool parseContinueCostSettings(Zentik::IDataObject* costs);
    static void parseDailyBonusData(Zentik::IDataObject* bonus, BonusData& out);
};
