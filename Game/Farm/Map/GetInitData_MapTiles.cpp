/*
 * Resets the tile controller before it looks at the section, so a missing or malformed section
 * still clears it, then hands the settings, history and story to ParseHelper.
 */
#include "Game/Farm/Map/GetInitData_MapTiles.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

void GetInitData_MapTiles::parse(Zentik::IDataObject* section)
{
    constexpr int shownFarm = -1;
    controllers()->getMapTileController(shownFarm)->reset();
    if (section && section->isDictionary() && parseExpandData(section))
        ParseHelper::parseExpandStory(section->getObject("story"));
}

bool GetInitData_MapTiles::parseExpandData(Zentik::IDataObject* section)
{
    // The story depends on this result, the history doesn't.
    const bool hasTiles = ParseHelper::parseTileSetting(section->getObject("setting"));
    ParseHelper::parseTileHistory(section->getObject("data"));
    return hasTiles;
}
