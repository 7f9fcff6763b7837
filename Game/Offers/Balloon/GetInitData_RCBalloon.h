#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the balloon that brings premium currency.
class GetInitData_RCBalloon
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseRCBalloon(Zentik::IDataObject* section);
};
