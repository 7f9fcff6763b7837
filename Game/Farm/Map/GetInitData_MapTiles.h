#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads how the second farm, or a neighbour's, has grown by tiles.
class GetInitData_MapTiles
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static bool parseExpandData(Zentik::IDataObject* section);
};
