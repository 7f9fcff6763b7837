/*
 * Writes a list of object ids to a text file and later uses that file to reorder a list that is
 * already filled. Loading never adds objects: the ids read are checked against the list, and
 * adjustSortedList() then moves each to the front. Two further helpers search arrays of catalogue
 * records by id.
 */
#include "Game/Goods/Warehouse/LRUWarehouseDataListUtil.h"

#include "Engine/Base/Array.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Files/IFileManager.h"

#include <algorithm>
#include <charconv>
#include <vector>

namespace
{
bool isDigit(char character)
{
    return character >= '0' && character <= '9';
}

/// Whatever isn't a digit ends a number. Numbers that are too large for an id are left out.
std::vector<int> readIds(const std::vector<char>& text)
{
    std::vector<int> ids;
    for (auto place = std::find_if(text.begin(), text.end(), isDigit); place != text.end();
         place = std::find_if(place, text.end(), isDigit))
    {
        const auto end = std::find_if_not(place, text.end(), isDigit);
        int id = 0;
        // The end pointer is counted from place, since end may be text.end(), which mustn't be
        // dereferenced. From "12,x7" come 12 and 7. A number like 99999999999 overflows a 32-bit
        // int, so from_chars reports an error and it is skipped.
        if (std::from_chars(&*place, &*place + (end - place), id).ec == std::errc())
            ids.push_back(id);
        place = end;
    }
    return ids;
}
}

void LRUWarehouseDataListUtil::saveStorageDataByList(const std::string& path, const std::list<int>& objects)
{
    std::string text;
    for (const int id : objects)
        if (id != 0)
            text += std::to_string(id) + ",";
    getApp()->getFileManager()->writeToFile(path.c_str(), text.data(), text.size(), false);
}

bool LRUWarehouseDataListUtil::loadStorageDataToList(const std::string& path, std::list<int>& objects,
                                                     const engine::Callback<int>&)
{
    Zentik::IFileManager* const files = getApp()->getFileManager();
    std::vector<char> text;
    // A file that is absent or can't be read counts as success, and the list keeps its order.
    if (!files->fileExistsAtPath(path.c_str()) || !files->readFromFile(path.c_str(), text, false))
        return true;
    // adjustSortedList() would insert an unknown id, so this set keeps out those no longer stored.
    // With the list 1, 2, 3 and the file "3,1,", the list becomes 3, 1, 2 and then 1, 3, 2.
    const std::set<int> stored(objects.begin(), objects.end());
    for (const int id : readIds(text))
        if (stored.count(id) > 0 && GlobalData::instance()->getObjectItemByOid(id))
            adjustSortedList(id, objects);
    return true;
}

bool LRUWarehouseDataListUtil::adjustSortedList(int objectId, std::list<int>& objects)
{
    const auto found = std::find(objects.begin(), objects.end(), objectId);
    if (found == objects.end())
    {
        objects.push_front(objectId);
        return false;
    }
    // splice relinks the existing element, so nothing is copied and iterators into the list stay
    // valid.
    objects.splice(objects.begin(), objects, found);
    return true;
}

int LRUWarehouseDataListUtil::getStorageIds(engine::Array* items, std::set<int>& ids)
{
    for (int i = 0; items && i < items->count(); ++i)
    {
        const auto* const item = dynamic_cast<const StoreData*>(items->objectAtIndex(i));
        if (!item)
            break;
        ids.insert(item->getId());
    }
    // This is the size of the whole set: ids that were in it before count too, and duplicates
    // count once.
    return static_cast<int>(ids.size());
}

StoreData* LRUWarehouseDataListUtil::getStoredData(engine::Array* items, int itemId)
{
    for (int i = 0; items && i < items->count(); ++i)
    {
        auto* const item = dynamic_cast<StoreData*>(items->objectAtIndex(i));
        if (item && item->getId() == itemId)
            return item;
    }
    return nullptr;
}
