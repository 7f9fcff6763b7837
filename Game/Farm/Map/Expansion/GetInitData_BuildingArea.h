#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads how the farm can grow by tiles.
class GetInitData_BuildingArea
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseWhiteIds(Zentik::IDataObject* ids);
};
