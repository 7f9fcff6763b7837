#pragma once

#include <string>
#include <vector>

namespace engine
{
class Array;
class Layer;
struct Point;
}
class AreaBase;
class AreaData;
class MakerUI;
class Plant;
class StoreData;
struct AreaItem;
struct MapPosition;

/// Finds, counts and tests the objects of the farm on screen. Without a map there are none.
class CGameMapHelper
{
public:
    CGameMapHelper() = delete;

    // Finding. Null for none; nothing is made.

    /// All of them; none until the farm's view is built.
    static const std::vector<AreaBase*>& getObjects();
    static AreaBase* getAreaByObjId(int objectId);
    static AreaBase* getAreaByData(AreaData* record);
    static AreaBase* getArea(int itemId);
    static AreaBase* getAreaByScene(int itemId, int scene);
    static void getAreasById(int itemId, std::vector<AreaBase*>& objects);
    static void getAreasById(int itemId, std::vector<AreaBase*>& objects, bool pollinated, int max);
    static void getAreasByIds(const std::vector<int>& itemIds, std::vector<AreaBase*>& objects);
    static engine::Array* getAreasToArrayById(int itemId);
    static AreaBase* getAreaByKind(const char* kind);
    static engine::Array* getAreasByType(const char* type);
    static AreaBase* findMapObjectByItemId(int itemId);
    static engine::Array* getMapObjs();
    /// One that is built, else one that is being built.
    static AreaBase* getCompletedArea(int itemId);
    static AreaBase* getInConstructionArea(int itemId);
    static AreaBase* getIdleArea(int itemId);
    /// A classic machine, else null. The first one finds the cheese machine.
    static MakerUI* getCheeseMachineAny();
    static MakerUI* getMakerById(int itemId);
    /// One object for each item whose name contains the text.
    static engine::Array* checkObjsByName(const char* text);
    static bool hasMapObject(engine::Array* itemIds);
    static bool doesHaveTheSameItemIdObject(const MapPosition& tile, int itemId);

    // Counting

    static int getItemCount(int itemId, bool animals);
    static int getItemCountOnMap(int itemId, bool animals);
    static int getTaskAnimalCount(int itemId);
    static int getBuildingFinishedCount(int itemId);
    static int getTotalSprinklerCount();
    static int itemCountCanAddOn(int itemId);
    /// Everything whose next level still takes the material, whether it stands on the map or not.
    static void getMaterialTargets(int materialId, std::vector<AreaBase*>& objects);
    /// How many of a material all levels together still take.
    static int itemCountCanUseMaterial(int materialId);

    // Testing

    static bool isBuildingFinished(int itemId);
    static bool isMapObjAvailable(int itemId);
    static bool isObjCanSell(AreaBase* object);
    static bool isNewMachine(AreaBase* object);
    static bool ifGreenHouse(AreaBase* object);
    static bool isWaterWell(StoreData* item);
    static bool waterwellIsNotExistOrUnderContruction();
    static bool checkIfPlantSameSeed(Plant* plant, long time, int window);
    static bool checkForGreenHouseCollision(AreaBase* object, AreaBase* greenhouse);
    /// What the object brings to the tiles that it covers.
    static void getExtraParams(AreaBase* object, AreaItem& item);
    /// Of its lower left corner.
    static engine::Point getWorldPosition(AreaBase* object);

    static void getRegisterTargets(std::vector<AreaBase*>& objects);
    static void getUnregisterTargets(std::vector<AreaBase*>& objects);
    static void dumpMapObjects() {}
    static void showTopTipMessage(const char* text, engine::Layer* = nullptr);

    // The charm that decorations give to roads and ponds

    /// Returns the charm that all roads receive afterwards. Roads whose charm changed are added to the list, which may
    /// be null.
    static int updateRoadReceivedCharmByObj(AreaBase* object, std::vector<AreaBase*>* roads, bool remove);
    static int updateRoadReceivedCharmByObj(int objectId, std::vector<AreaBase*>* roads, bool remove);
    static void updateRoadCharmPoint(AreaBase* road);
    static void updateAllRoadCharmPoint(int excludedObjectId);
    static void findRoadsInCharmZone(std::vector<AreaBase*>& roads, AreaBase* object);
    static void findRoadsInCharmZone(std::vector<AreaBase*>& roads, int objectId);
};
