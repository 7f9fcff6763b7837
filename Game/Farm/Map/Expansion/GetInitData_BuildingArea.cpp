/*
 * Fills the tile controller from a section of the initial data: settings and white ids first, then
 * the history and the story.
 */
#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

namespace
{
MapTileController* getTiles()
{
    constexpr int shownFarm = -1;
    return controllers()->getMapTileController(shownFarm);
}
}

void GetInitData_BuildingArea::parse(Zentik::IDataObject* section)
{
    // Comes before the check, so a missing section leaves a cleared controller and not the state
    // of an earlier load.
    getTiles()->reset();
    if (!section || !section->isDictionary())
        return;
    // A missing setting skips only this block. The history and the story are still read.
    if (Zentik::IDataObject* const setting = section->getObject("setting"); setting && setting->isDictionary())
    {
        ParseHelper::parseTileSetting(setting->getObject("expandSetting"));
        parseWhiteIds(setting->getObject("whiteIds"));
        getTiles()->setUnlockLevel(setting->tryGetInt32("unlock_level", 0));
    }
    ParseHelper::parseTileHistory(section->getObject("history"));
    ParseHelper::parseExpandStory(section->getObject("story"));
}

void GetInitData_BuildingArea::parseWhiteIds(Zentik::IDataObject* ids)
{
    for (Zentik::IDataObject* const id : Zentik::DataElements(ids))
        getTiles()->addWhiteIds(id->tryGetInt32());
}
