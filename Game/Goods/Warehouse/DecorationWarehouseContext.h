#pragma once

#include "Game/Goods/Warehouse/DecorationWarehouseLevelSetting.h"
#include "Game/Goods/Warehouse/StoredObjects.h"

#include <list>
#include <string>
#include <vector>

class AreaBase;
class StoreData;

namespace Zentik
{
class IDataObject;
}

/// The decoration warehouse: what it holds and how much fits in.
class DecorationWarehouseContext
{
public:
    bool parse(Zentik::IDataObject* data);
    bool parseDecorationWarehouseLevelSetting(Zentik::IDataObject* data);
    void clear();

    // What goes in and out

    bool addStoredDecorationsByOid(int objectId);
    void addDecorationByObjectId(int objectId);
    void removeDecorationByObjectId(int objectId);
    /// Stored last from now on.
    bool moveToDecorationWarehouseByObjectId(int objectId);
    void useDecorationWarehouseItemByObjectId(int objectId);
    /// The object goes out to the map.
    void removeAndUpdateStoredData(int objectId);
    /// Takes out the objects stored first, and appends their ids.
    void sellStorage(int itemId, int count, std::vector<int>& objectIds);
    /// The same choice, without taking them out.
    void getSellStorage(int itemId, int count, std::vector<int>& objectIds);

    // What is in

    int getStorageNum(StoreData* item);
    int getStorageNumByItemId(int itemId);
    /// 0 when there is none.
    int getAvailableObjectIdByItemId(int itemId);
    bool getStoredData(int itemId);
    /// Places in use: a stack takes one.
    int getCurrentStorageNum();
    int getCurItemStackCount(int itemId);
    /// Ids of the items, ascending.
    void getLRUDecorationsItemIdsArr(std::list<int>& itemIds);

    int getCurrentCapacity() const;
    int getNextLevelCapacity() const;
    bool isMaxLevel() const;
    /// Stands for the warehouse in the upgrade panel.
    AreaBase* getDummyAreabase();

    // The order is kept on the device.

    std::string getStorageSavePath();
    void saveStorageData();
    void loadStorageData();

private:
    DecorationWarehouseLevelSetting setting;
    StoredObjects decorations;
};
