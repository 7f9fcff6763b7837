/*
 * Declares static readers that store their results in the shared activity context. The public ones
 * take a whole section and pass its entries to the protected ones.
 */
#pragma once

namespace Zentik
{
class IDataObject;
}
enum ActivityKind : int;

/// Reads the timed activities and the free bonuses.
class GetInitData_Activity
{
public:
    static void parse(Zentik::IDataObject* section);
    static void parseFreeBonus(Zentik::IDataObject* section);

protected:
    static void parseOneActivityContent(Zentik::IDataObject* activity, ActivityKind kind);
    static void parseWeeklyActivityContent(Zentik::IDataObject* story, ActivityKind kind);
    static void parseOneFreeBonusData(Zentik::IDataObject* bonus);
};
