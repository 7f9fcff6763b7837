#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the rewards for order points.
class GetInitData_Order
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseOrderConfig(Zentik::IDataObject* section);
};
