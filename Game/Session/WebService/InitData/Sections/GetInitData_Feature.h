#pragma once

namespace Zentik
{
class IDataObject;
}

/// Hands each script feature its part of the data.
class GetInitData_Feature
{
public:
    static void parseData(Zentik::IDataObject* data);
};
