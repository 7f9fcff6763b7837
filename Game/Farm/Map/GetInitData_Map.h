#pragma once

namespace Zentik
{
class IDataObject;
}
class AreaData;

/// Reads the objects of a farm, placed and stored. An item that the catalogue lacks stops the whole load.
class GetInitData_Map
{
public:
    static void parse(Zentik::IDataObject* section);

    // How the records' own lists are read

    static void parseRawMaterials(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseProducts(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseOriginalObtainedMaterials(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseObtainedMaterials(AreaData* record, const char* key, Zentik::IDataObject* value);
    static void parseExtraProductData(AreaData* record, const char* key, Zentik::IDataObject* value);
};
