#pragma once

namespace Zentik
{
class IDataObject;
}
class AreaData;
class CWebService;
class MapData;
class StoreData;

/// Reads the objects of a farm, placed and stored.
class GetInitData_Map
{
public:
    /// The player's own farm. An item that the catalogue lacks is an error of the request.
    static void parse(Zentik::IDataObject* section, CWebService& request);

    // What every farm has, whoever's it is

    /// On somebody else's farm, what is being made stays unknown.
    static void parseObject(Zentik::IDataObject* element, StoreData* item, MapData& farm, bool isOwn);
    /// What is put away doesn't stand on the farm.
    static void parsePlaces(Zentik::IDataObject* house, const MapData& farm);

    // How the records' own lists are read

    static void parseRawMaterials(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseProducts(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseOriginalObtainedMaterials(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseObtainedMaterials(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseExtraProductData(AreaData* record, const char* key, Zentik::IDataObject* value);
};
