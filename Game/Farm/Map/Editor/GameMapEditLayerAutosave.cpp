/*
 * Keeps an unfinished map edit on disk and brings it back. saveToLocalFile writes the objects'
 * places as a count followed by fixed-size records; diffLocalFile compares these with the farm,
 * and checkMirrorbackUp either deletes a file that would move nothing or asks the player.
 * loadFromLocalFile replays the records over m_map: it takes changed objects off the grid, sorts
 * them by place type and then handles each group as a whole. Records are matched by object id,
 * while player, scene and layout choose the file.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Framework/Context/CAppContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/Editor/ObjectPlacing.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Files/IFileManager.h"

#include <cstdint>
#include <cstring>
#include <unordered_map>

using namespace MapEditor;

namespace
{
/// An object in the autosave file, which begins with their number. All numbers are little-endian, as on every device.
struct objStruct
{
    // The records are copied to and from disk as raw bytes, so the order and width of these fields
    // are the file format. Seven 4-byte and two 2-byte fields make 32 bytes; swapping two fields
    // would still pass the assertion below, yet misread existing files.
    int32_t valid = 1;
    int32_t objectId = 0;
    int32_t itemId = 0;
    int32_t x = 0;
    int32_t y = 0;
    int32_t flipped = 0;
    int32_t placeType = 0;
    int16_t reserved = 0;
    int16_t padding = 0;

    // Place type counts as well as tile and turn, so an object that was lifted differs from one
    // standing on the same coordinates.
    bool isAt(const AreaBase& object) const
    {
        const AreaData& record = *object.m_areaData;
        return x == record.getPosX() && y == record.getPosY() && flipped == record.getFlipped() &&
               placeType == record.getPlaceType();
    }
};
static_assert(sizeof(objStruct) == 32);

/// None from a damaged file: what it lacks would be taken for lifted.
std::vector<objStruct> readAutosave(const std::string& path)
{
    std::vector<char> bytes;
    Zentik::IFileManager* const files = getApp()->getFileManager();
    if (!files->fileExistsAtPath(path.c_str()) || !files->readFromFile(path.c_str(), bytes) || bytes.empty())
        return {};
    // The buffer has to hold one byte more than was written: two records take 4 + 2 * 32 = 68
    // bytes and are accepted only from a buffer of 69.
    const size_t size = bytes.size() - 1;
    int32_t count = 0;
    if (size < sizeof(count))
        return {};
    std::memcpy(&count, bytes.data(), sizeof(count));
    // The sign is tested first, because a negative count would become a huge size_t in the
    // multiplication.
    if (count < 1 || size != sizeof(count) + static_cast<size_t>(count) * sizeof(objStruct))
        return {};
    std::vector<objStruct> records(static_cast<size_t>(count));
    std::memcpy(records.data(), bytes.data() + sizeof(count), size - sizeof(count));
    return records;
}
}

std::string GameMapEditLayer::getLocalFilePath()
{
    return getAutosavePath(getEditedLayout());
}

std::string GameMapEditLayer::getAutosavePath(int layout)
{
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const std::string folder = getApp()->getAppContext()->getCachePath() + "/Resources/mapEditor" + player->getUid();
    // Asking for the path also creates its folder, so that saveToLocalFile has a directory to
    // write into.
    getApp()->getFileManager()->createDirectoryAtPath(folder.c_str());
    return folder + "/" + player->getDisplayId() + "_mapEditorAutoSave_v2_" + std::to_string(currentScene()) + "_" +
           std::to_string(layout) + ".dat";
}

void GameMapEditLayer::removeLocalFile()
{
    removeLocalFile(getEditedLayout());
}

void GameMapEditLayer::removeLocalFile(int layout)
{
    getApp()->getFileManager()->removeItemAtPath(getAutosavePath(layout).c_str());
}

void GameMapEditLayer::saveToLocalFile()
{
    const GameMap* const map = mapOnScreen();
    if (!map)
        return;
    std::vector<objStruct> records;
    for (AreaBase* const object : map->getObjects())
    {
        const AreaData* const record = object->m_areaData;
        // Attached objects are written too. Both readers leave them out of their lookup, so their
        // records simply find no match.
        records.push_back({1, record->getObjectId(), record->getId(), record->getPosX(), record->getPosY(),
                           record->getFlipped(), record->getPlaceType()});
    }
    // A map without objects gives a count of 0, which readAutosave later treats like no file.
    const auto count = static_cast<int32_t>(records.size());
    std::string bytes(reinterpret_cast<const char*>(&count), sizeof(count));
    bytes.append(reinterpret_cast<const char*>(records.data()), records.size() * sizeof(objStruct));
    getApp()->getFileManager()->writeToFile(getLocalFilePath().c_str(), bytes.data(), bytes.size());
}

void GameMapEditLayer::checkMirrorbackUp()
{
    if (!getApp()->getFileManager()->fileExistsAtPath(getLocalFilePath().c_str()))
        return;
    // An unreadable file yields no records and therefore no difference, so it is deleted here as
    // well.
    if (!diffLocalFile())
        return removeLocalFile();
    // The file stays on disk while the question is open; nothing is loaded or deleted at this
    // point.
    QMAlertWindow::Show(autosaveAlert, Zentik::localized("text_load_save_file_map_editor"), this,
                        Zentik::localized("button_confirm_load_save_file_map_editor"),
                        Zentik::localized("button_reset_load_save_file_map_editor"),
                        Zentik::localized("button_reset_load_save_file_map_editor"), false, false);
}

bool GameMapEditLayer::diffLocalFile()
{
    if (!hasMap())
        return false;
    // Only objects known to both sides can differ. One that was sold or bought since the save is
    // no reason to ask the player.
    std::unordered_map<int, AreaBase*> objects;
    for (AreaBase* const object : m_map->getObjects())
        if (!object->isObjectAttached())
            objects[object->getObjectId()] = object;
    for (const objStruct& record : readAutosave(getLocalFilePath()))
    {
        const auto found = objects.find(record.objectId);
        if (record.valid && found != objects.end() && !record.isAt(*found->second))
            return true;
    }
    return false;
}

void GameMapEditLayer::loadFromLocalFile()
{
    const std::vector<objStruct> records = hasMap() ? readAutosave(getLocalFilePath()) : std::vector<objStruct>();
    if (records.empty())
        return;
    // A selection being moved is off the grid, so it goes back to its old place before the records
    // are compared with it.
    abandonSelectMove();
    std::unordered_map<int, AreaBase*> objects;
    for (AreaBase* const object : m_map->getObjects())
        if (!object->isObjectAttached())
            objects[object->getObjectId()] = object;

    // Nothing is put on the grid while the records are read. If A and B changed places, B still
    // stands on A's new tile until its own record comes up.
    std::set<AreaBase*> lifted;
    std::vector<AreaBase*> toStore;
    std::vector<AreaBase*> toSell;
    std::vector<AreaBase*> moved;
    for (const objStruct& record : records)
    {
        const auto found = objects.find(record.objectId);
        if (found == objects.end())
            continue;
        AreaBase* const object = found->second;
        // What remains in the lookup after the loop had no record. An object with an invalid
        // record is erased too and so stays where it is, and a second record for the same id is
        // ignored.
        objects.erase(found);
        if (!record.valid || record.isAt(*object))
            continue;
        removeAreaBaseFromHashMap(object);
        removeAreaBaseTempory(object); // it may have waited there since the editor opened
        // Objects in the temporary area are hidden, and this one may be about to leave it.
        object->setVisible(true);
        const MapPosition tile(record.x, record.y);
        // A tile that is negative or in no area cannot be used; the object then goes to the
        // temporary area instead of being lost.
        MapAreaBase* const area = tile.x < 0 || tile.y < 0 ? nullptr : getMapAreaBase(tile.x, tile.y);
        if (!area || !area->isAbsoluteMapPosInArea(tile))
        {
            lifted.insert(object);
            continue;
        }
        object->setPosAtServerMap(tile);
        changeMapAreaBaseIfNeed(area, object);
        if (object->m_areaData->getFlipped() != record.flipped)
            object->rotateObject();
        putOnTile(object, area, tile);
        // The place types that need a list of their own are collected for one call each after the
        // loop; any other type means the object stands on the ground.
        switch (record.placeType)
        {
        case storeInTemporyArea:
            lifted.insert(object);
            break;
        case waitForRoadStore:
            toStore.push_back(object);
            break;
        case waitForSoilSale:
            toSell.push_back(object);
            break;
        default:
            moved.push_back(object);
        }
    }
    // What has come to the farm since may stand in the way of what was moved there.
    for (const auto& [objectId, object] : objects)
        lifted.insert(object);

    // All moved objects enter the grid before the next loop tests the first of them, so canStay
    // judges the finished layout and not a half-restored one.
    for (AreaBase* const object : moved)
    {
        setPlaceType(object, placeOnGround);
        addToHashMap(object);
        restoreOrder(object);
    }
    for (AreaBase* const object : moved)
    {
        object->objectMoved(false);
        if (!canStay(object))
            lifted.insert(object);
    }
    addWaitForStoreRoad(toStore);
    addWaitForSellSoid(toSell);
    // This comes after the canStay loop, which may still add objects that found their place taken.
    addToTempArea(lifted, true);
    if (m_temporaryArea.empty() && m_panel)
        m_panel->hideTemporyArea();
    reorderGreenHouses();
    replayCombinations();
}
