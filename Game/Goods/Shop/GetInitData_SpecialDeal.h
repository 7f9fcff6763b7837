#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the special deals of the day and the week.
class GetInitData_SpecialDeal
{
public:
    static void parse(Zentik::IDataObject* section);
    /// The player's deals alone.
    static void parseData(Zentik::IDataObject* data);

protected:
    static void parseSetting(Zentik::IDataObject* setting);
};
