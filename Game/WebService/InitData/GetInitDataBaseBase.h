#pragma once

#include "Game/WebService/InitData/Sections/GetInitData_Feature.h"
#include "Game/WebService/InitData/Sections/GetInitData_Map.h"

namespace engine
{
class Dictionary;
}

/// The small sections that the home farm's data and the second farm's have in common. Missing ones are skipped.
class GetInitDataBaseBase : protected GetInitData_Map, protected GetInitData_Feature
{
public:
    /// The neighbour who was visited last is forgotten.
    GetInitDataBaseBase();

    void parseLabBarn(Zentik::IDataObject* section);
    void parseStorageData(Zentik::IDataObject* section);
    /// Fills a dictionary of products by item id.
    void internalParseStorageData(Zentik::IDataObject* section, engine::Dictionary* products);
    void parseStoryData(Zentik::IDataObject* section);
    void parseFishingBaitFavData(Zentik::IDataObject* section);
    void parseMachineMastery(Zentik::IDataObject* section);
    /// These two take the whole data.
    void parseVipConfig(Zentik::IDataObject* data);
    void parseLandMark(Zentik::IDataObject* data);
};
