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

protected:
    static void parseSetting(Zentik::IDataObject* setting);
    static void parseData(Zentik::IDataObject* data);
};
