/*
 * Declares the loader of the catalogue and the static helpers that turn one member of the document
 * into one record. The parseItem that overrides the base picks the class of the record and creates
 * it, then the parseItem with three arguments fills it, by one set of functions for warehouses and
 * another for the rest. The helpers keep nothing in the loader: results go to the record or to
 * shared controllers.
 */
#pragma once

#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"

// Only pointers to these are used here, so users of this header don't need the fishing headers.
class CFishConfig;
class CFishFloat;
class CFishNet;
class CFishhook;
class CFishingRod;
class GiftData;
class StoreData;

/// Fills the catalogue.
class GetStoreData : public IncrementUpdatable
{
public:
    GetStoreData();
    // For a document of the same form under another name, as GetStoreOri does.
    GetStoreData(const char* configName, const char* requestType);

    void internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes) override;
    // The result is autoreleased: the caller must store it before its pool ends.
    engine::Object* parseItem(const char* id, Zentik::IDataObject* item) override;

    /// Hands the items to the shop and the furniture to the player's home.
    static void fillStoreItemList();
    static void parseShopData();
    /// The gifts that friends can send, after the texts have come.
    static void parseFreeGiftData();
    static bool compareGiftData(const GiftData* first, const GiftData* second);

protected:
    // The create functions return a new record that the caller owns, and parseItem autoreleases
    // it. Those for the five kinds of fishing items also register it with the fishing context.
    static StoreData* createStoreData(int id, Zentik::IDataObject* item);
    static StoreData* createStoreDataForFishing(int id, Zentik::IDataObject* item);
    static CFishConfig* createFishConfig(int id, Zentik::IDataObject* item);
    static CFishhook* createFishhook(int id, Zentik::IDataObject* item);
    static CFishingRod* createFishingRod(int id, Zentik::IDataObject* item);
    static CFishNet* createFishNet(int id, Zentik::IDataObject* item);
    static CFishFloat* createFishFloat(int id, Zentik::IDataObject* item);

    static void parseItem(const char* id, Zentik::IDataObject* item, StoreData* record);
    static void parseItemProperties(const char* key, Zentik::IDataObject* value, StoreData* record);
    // The process functions stand in a table of function pointers, so they must keep this
    // signature.
    static void processRawMaterial(StoreData* record, Zentik::IDataObject* value);
    static void processProduct(StoreData* record, Zentik::IDataObject* value);
    static void processAdditionToken(StoreData* record, Zentik::IDataObject* value);
    static void processMaterials(StoreData* record, Zentik::IDataObject* value);
    static void processDepth(StoreData* record, Zentik::IDataObject* value);
    static void processUpdateLevels(StoreData* record, Zentik::IDataObject* value);
    static void processCanCollectFlowers(StoreData* record, Zentik::IDataObject* value);
    static void processCollectIns(StoreData* record, Zentik::IDataObject* value);
    static void processLimitConfig(StoreData* record, Zentik::IDataObject* value);
    static void processMachineMastery(StoreData* record, Zentik::IDataObject* value);
    // Levels and products are two lists matched by position, so each level needs one call of both
    // functions.
    static void parseMachineMasteryLevel(StoreData* record, Zentik::IDataObject* value);
    static void parseMachineMasteryProduct(StoreData* record, Zentik::IDataObject* value);
    static void parseFlowerSellPriceList(StoreData* record, Zentik::IDataObject* value);

    // Warehouses use a table of their own, because some of the same keys are read differently
    // there.
    static void parseWarehouse(const char* kind, Zentik::IDataObject* item, StoreData* record);
    static void parseWarehouseUpgradeLevel(StoreData* record, Zentik::IDataObject* value);
    static void parseWarehouseMaterials(StoreData* record, Zentik::IDataObject* value);
    static void parseWarehousePost(StoreData* record, Zentik::IDataObject* value);
};

/// The part of the catalogue that is the same in all languages.
class GetStoreOri : public GetStoreData
{
public:
    GetStoreOri() : GetStoreData("store_ori", "getStoreOri") {}
};
