#pragma once

#include "Engine/Base/Object.h"
#include "Game/Goods/Warehouse/DecorationWarehouseContext.h"
#include "Game/Goods/Warehouse/StoredObjects.h"

#include <list>
#include <map>
#include <string>
#include <vector>

class AreaBase;
class AreaData;
class StoreData;

namespace engine
{
class Array;
class Dictionary;
class Node;
}

namespace Zentik
{
class IDataObject;
}

/// Tells the four warehouses of a farm apart.
enum WarehouseType : int
{
    WarehouseTypeMain = 0,
    WarehouseTypeDecoration = 1,
    WarehouseTypePlugIn = 2,
    WarehouseTypeConstruction = 3 ///< buildings that aren't finished
};

/// A farm's four warehouses; tells the server of every move and sale. What the main warehouse holds is in its building.
class WarehouseController
{
public:
    WarehouseController();
    virtual ~WarehouseController();
    WarehouseController(const WarehouseController&) = delete;
    WarehouseController& operator=(const WarehouseController&) = delete;

    void clear();

    /// The main warehouse's objects by object id, from which its building takes them over.
    virtual engine::Dictionary* getStorehouseItems() { return storehouseItems.get(); }
    virtual void setStorehouseItems(engine::Dictionary* items);
    /// The farm has its warehouse building.
    virtual bool getIsExsitWarehouse() { return isExsitWarehouse; }
    virtual void setIsExsitWarehouse(bool exists) { isExsitWarehouse = exists; }
    /// The panel in which friends help to build it has saved its counts: places bought, and taken by friends.
    virtual bool getIsWarehouseStateSaved() { return isWarehouseStateSaved; }
    virtual void setIsWarehouseStateSaved(bool saved) { isWarehouseStateSaved = saved; }
    virtual int getWarehousePurchasedNum() { return warehousePurchasedNum; }
    virtual void setWarehousePurchasedNum(int count) { warehousePurchasedNum = count; }
    virtual int getWarehouseInvitedNum() { return warehouseInvitedNum; }
    virtual void setWarehouseInvitedNum(int count) { warehouseInvitedNum = count; }
    virtual bool getIsUseTableView() { return isUseTableView; }
    virtual void setIsUseTableView(bool use) { isUseTableView = use; }

    // What the warehouse window shows

    WarehouseType getCurrentWarehouseType() const { return currentWarehouseType; }
    void setCurrentWarehouseType(WarehouseType type) { currentWarehouseType = type; }
    bool getIsDecorationWarehouse() const { return currentWarehouseType == WarehouseTypeDecoration; }
    int getWarehouseTab() const { return warehouseTab; }
    void setWarehouseTab(int tab) { warehouseTab = tab; }

    // All warehouses

    void requestMoveToWarehouse(AreaBase* object, WarehouseType type);
    void requestUseWarehouseItem(AreaBase* object, WarehouseType type);
    engine::Dictionary* createParamsDictForWareHouse(AreaBase* object, WarehouseType type);
    int getStorageNum(int itemId, WarehouseType type);
    int getStorageNum(StoreData* item, WarehouseType type);
    /// Whether the warehouse or the decoration warehouse has one.
    bool hasStored(int itemId);
    /// An object of the item in the current warehouse, 0 for none.
    int getWarehouseObjectsId(int itemId);
    /// Sells so many and tells their object ids. A site whose id is there already is sold itself. The coins are left to
    /// the caller.
    void sellStorage(WarehouseType type, int itemId, int count, std::vector<int>& objectIds);
    /// Which would be sold.
    void getSellStorage(WarehouseType type, int itemId, int count, std::vector<int>& objectIds);
    void sellWarehouseItem(WarehouseType type, const std::vector<int>& objectIds);
    /// A fresh record takes over what the stored object had.
    void syncUsefulAreaDataInfo(AreaData* record);
    /// The first item with the text in its name, -1 for none.
    int searchItem(const char* text);
    engine::Array* getWareHousePosts();
    /// Pays for one friend who would have helped.
    void buyFriendToFinishWarehouse(AreaBase* building);

    // Decorations

    DecorationWarehouseContext* getDecorationWarehouseContext() { return &decorationWarehouseContext; }
    void parseDecorationWarehouse(Zentik::IDataObject* data);
    bool addStoredDecorationsByOid(int objectId);
    void getDecorationWarehouseData(std::list<int>& itemIds);
    void saveDecorationWarehouse();
    void loadDecorationWarehouse();
    AreaBase* getDecorationWarehouseDummyAreabase();
    void storageDecoration(AreaBase* object);
    bool placeDecoration(AreaBase* object, bool confirmed);

    // Parts for combined bases

    bool shouldStoredInPlugWarehouse(int itemId);
    void storePlugIn(AreaBase* object);
    void placePlugIn(AreaBase* object);
    void addStoredPlugInData(int itemId, int objectId);
    void removeStoredPlugInData(int itemId, int objectId);
    int getAvailablePlugInObjectIdByItemId(int itemId);
    void getPlugInWarehouseData(std::list<int>& itemIds);
    /// All that the player owns of them, wherever they lie. The lists are the map's.
    void addPlugInData(int itemId, std::vector<int>* objectIds);
    void removePlugInData(int itemId);
    void clearPlugInData();
    void reducePlugInData(int itemId, int count);
    void getAllPlugInList(std::list<int>& itemIds);
    int getPlugInCountByItemId(int itemId);

    // Buildings that aren't finished

    void storeBuild(AreaBase* object);
    void placeBuild(AreaBase* object);
    bool addStoredBulidData(int itemId, int objectId);
    void removeStoredBuildData(int itemId, int objectId);
    /// Finished ones come first.
    void sortStoredBuildData();
    static bool sortSlot(int objectId, int otherObjectId);
    /// Object ids.
    const std::list<int>& getStoredBuilds() const { return storedBuildData.getIds(); }
    void getBuildListData(std::list<int>& itemIds);
    int getBuildStorageNum(StoreData* item);
    /// 0 unless the object at that place is one of the item.
    int getBuildStorageOid(int itemId, int place);
    int getAvailableBulidObjectIdByItemId(int itemId);
    /// How many of the material they need, and which of them. The list may be null.
    int canUseMaterial(int itemId, std::vector<AreaBase*>* objects = nullptr);

    // Upgrades

    void mainWarehouseLevelUp(engine::Node*);
    void decorationWarehouseLevelUp();
    /// The kind is "use_gift", "use_barn", "spend_rc" or "spend_all".
    void sendLevelUpDecorationWarehouseRequest(const std::string& itemId, int count, const char* kind);

private:
    WarehouseType currentWarehouseType = WarehouseTypeMain;
    int warehouseTab = 0;
    DecorationWarehouseContext decorationWarehouseContext;
    std::map<int, std::vector<int>> storedPlugInData; ///< object ids by item
    std::map<int, std::vector<int>*> plugInData;      ///< the same for all that the player owns
    StoredObjects storedBuildData;
    engine::Ref<engine::Dictionary> storehouseItems;
    bool isExsitWarehouse = false;
    bool isWarehouseStateSaved = false;
    int warehousePurchasedNum = 0;
    int warehouseInvitedNum = 0;
    bool isUseTableView = true;
};
