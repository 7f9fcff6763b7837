#pragma once

#include "Engine/Base/Callback.h"

#include <list>
#include <set>
#include <string>

class StoreData;

namespace engine
{
class Array;
}

/// Keeps a warehouse's objects in most-recently-used order, also across restarts. The list holds object ids, the last
/// used one first.
class LRUWarehouseDataListUtil
{
public:
    /// The file is a text: each id followed by a comma.
    static void saveStorageDataByList(const std::string& path, const std::list<int>& objects);
    /// Moves the file's ids to the front one by one, so its last one comes first. Ids that aren't in the list are
    /// skipped.
    static bool loadStorageDataToList(const std::string& path, std::list<int>& objects,
                                      const engine::Callback<int>& added = {});
    /// To the front. False when it is new.
    static bool adjustSortedList(int objectId, std::list<int>& objects);

    // Lists of catalogue records
    static int getStorageIds(engine::Array* items, std::set<int>& ids);
    static StoreData* getStoredData(engine::Array* items, int itemId);
};
