#pragma once

namespace Zentik
{
class IDataObject;
}
class CWebService;
class MapData;

/// Reads what the farms of other players have in common, whoever they are. What the catalogue lacks is left out.
class VisitedFarm
{
public:
    /// False when the reply tells of something else than a farm, which the request then has as its error.
    static bool begin(CWebService& request, Zentik::IDataObject* reply, const char* farmKey = "map");
    /// Puts the objects in place of the farm that the game works on.
    static void replaceFarm(Zentik::IDataObject* reply, Zentik::IDataObject* objects, const char* itemKey);
    /// How the farm is dressed up, and its surprise tree.
    static void parseTheme(Zentik::IDataObject* farm);
    /// Without the flag, objects without an id are read too.
    static void parseObjects(Zentik::IDataObject* objects, const char* itemKey, MapData& farm, bool needsId = true);
};
