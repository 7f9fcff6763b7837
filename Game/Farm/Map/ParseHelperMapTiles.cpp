/*
 * Reads the land tiles from the server's data into the tile controller: their places, conditions
 * and sizes, which of them are opened, and how far the stories about them have come. The
 * controller knows a tile by its index from 0, in the order of the settings, while parents and
 * opened tiles arrive as numbers from 1 and are converted on the way.
 */
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cstdlib>
#include <string>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
constexpr int shownFarm = -1;

/// Servers count tiles from 1. -1 for what is no tile.
int toIndex(int tile)
{
    // Tile 5 becomes 4, while 0, the default for a missing parent, and negative numbers become -1.
    // Raising them to 0 first keeps the smallest int from overflowing.
    return std::max(tile, 0) - 1;
}

/// A place or a length of land, which no farm exceeds.
int readLength(IDataObject& land, const char* name)
{
    constexpr int longest = 10'000;
    return std::clamp(land.tryGetInt32(name, 0), -longest, longest);
}
}

bool ParseHelper::parseTileSetting(IDataObject* settings)
{
    if (!settings || !settings->isDictionary())
    {
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::Map, "The tile setting is missing");
        return false;
    }
    MapTileController* const tiles = controllers()->getMapTileController(shownFarm);
    int count = 0;
    for (const auto [key, tile] : DataMembers(settings))
    {
        // There is room for the first ones only.
        if (!tiles->checkIndex(count))
            break;
        // The position in the document is the index; the member's key is not used.
        tiles->setMapPosition(count, readLength(*tile, "x"), readLength(*tile, "y"));
        tiles->setUnlockCondition(count, toIndex(tile->tryGetInt32("parent", 0)));
        tiles->setStoryID(count, tile->tryGetInt32("story", 0));
        tiles->setSize(count, readLength(*tile, "size_x"), readLength(*tile, "size_y"));
        ++count;
    }
    // Fewer than the document holds, if the room ran out.
    tiles->setTileNumber(count);
    return true;
}

bool ParseHelper::parseTileHistory(IDataObject* history)
{
    if (!history || !history->isArray())
        return false;
    const SceneType scene = currentScene();
    MapTileController* const tiles = controllers()->getMapTileController(scene);
    std::string opened;
    for (IDataObject* const tile : DataElements(history))
    {
        tiles->setUnlocked(toIndex(tile->tryGetInt32()));
        opened += ' ' + std::to_string(tile->tryGetInt32());
    }
    // A neighbour's farm is left out of the log, though its tiles are unlocked above all the same.
    if (!opened.empty() && !GlobalData::instance()->isNeighbor())
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::Map, "%s farm, opened tiles:%s",
                                                     scene == SceneTypeSecondFarm ? "Second" : "Main", opened.c_str());
    // Runs once, after the whole history is entered.
    tiles->checkTileLockState();
    return true;
}

void ParseHelper::parseExpandStory(IDataObject* progress)
{
    CTaskService* const stories = CTaskService::instance();
    for (const auto [id, document] : DataMembers(progress))
    {
        const int story = std::atoi(id);
        if (!stories->getStoryData(story))
            return;
        // The members count by their place, whatever they are called.
        int number = 0;
        for (const auto [name, collected] : DataMembers(document))
        {
            ++number;
            // Members that are no integers still use up a number: the values 3, a text and 7 give
            // collected[1] = 3 and collected[3] = 7.
            if (collected->isInt32())
                stories->getCurrExpandBlockStory().collected[number] = collected->getInt32(0);
        }
        // A step of 0 is passed on as 1.
        for (IDataObject* const step : DataElements(document->getObject("skip_data")))
            controllers()->getMapTileController(shownFarm)->setStorySkipHistory(story, step->tryGetInt32() + 1);
    }
}
