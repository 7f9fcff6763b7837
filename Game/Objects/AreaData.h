#pragma once

#include "Game/Common/StoreData.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <cstdint>
#include <string>
#include <vector>

/// The broad kind of a map object, from its type text.
enum AreaType : int
{
    AreaTypeOther = 0,
    AreaTypeSeeds = 1,
    AreaTypeTrees = 2,
    AreaTypeSoil = 3,
    AreaTypeWater = 4,
    AreaTypeDecorations = 5,
    AreaTypeCollectable = 6,
    AreaTypeAnimals = 7,
    AreaTypeFriendTree = 8,
    AreaTypeBuildings = 9,
    AreaTypeAutomation = 10,
    AreaTypeSpecialEvents = 11,
    AreaTypeGear = 12,
    AreaTypeSpecial = 13,
    AreaTypeProducts = 14,
    AreaTypeExpandRanch = 15,
    AreaTypeBay = 16,
    AreaTypeFurniture = 17,
    AreaTypeRoad = 18
};

/// Where an owned object lies: on the map or stored.
enum AreaDataPlaceType : int
{
    placeOnGround = 0,
    storeInWareHouse = 1,
    storeInDecorationWareHouse = 2,
    storeInPlugInWarehosue = 3,
    storeInTemporyArea = 4, ///< not placed, or kept by the server
    storeInTreeWarehouse = 5,
    placeInVisible = 6,
    storeInRoadWarehouse = 7,
    storeInCollectableHouse = 8,
    waitForRoadStore = 9, ///< map editing: a road piece that will be stored
    waitForSoilSale = 10, ///< map editing: a plot that will be sold
    storeInBuildWarehosue = 100
};

/// The record of one object that a player owns on a farm. Its own values come first; for all others the item of the
/// catalogue answers.
class AreaData : public StoreData
{
public:
    explicit AreaData(StoreData* item);
    ~AreaData() override;

    void setType(const std::string& type) override;
    std::string getName() const override;
    /// Coins for the object as it is now, animals included.
    int getSellPrice() const override;
    int getSpeedUpCount() const override;

    /// Makes the object another item, and keeps its values.
    void changeID(int itemId);
    /// Makes the object another item, and keeps nothing but its object id and the powder level.
    void changeStoreData(StoreData* item);

    AreaType getAreaType() const { return m_areaType; }
    void setAreaType(AreaType type) { m_areaType = type; }
    static AreaType determainType(const char* type);
    AreaDataPlaceType getPlaceType() const { return m_placeType; }
    void setPlaceType(AreaDataPlaceType type) { m_placeType = type; }
    /// The nursery and the collectables' house are no warehouses.
    bool isInWarehouse() const;

    // These five are read so often that they are kept beside the fields.

    int getObjectId() const;
    void setObjectId(int objectId);
    /// Tiles that the object covers. Flipping swaps them.
    int getSizeX() const;
    void setSizeX(int tiles);
    int getSizeY() const;
    void setSizeY(int tiles);
    /// The tile of the near corner, -1 when the object isn't on the map.
    int getPosX() const;
    void setPosX(int tile);
    int getPosY() const;
    void setPosY(int tile);

    /// 0 or 1.
    int getFlipped() const { return getIntValue("f"); }
    void setFlipped(int flipped) { setIntValue("f", flipped); }
    bool isUnderConstruction() const { return getUnderConstruction(); }
    /// Kept by the server instead of on the map.
    bool getIsInServerHub() const { return getBoolValue("isInSerHub"); }
    void setIsInServerHub(bool on) { setBoolValue("isInSerHub", on); }
    /// Only shown, in a gallery or a preview.
    bool isGalleryMode() const { return getBoolValue("xxx_area_gallery_mode"); }
    void setGalleryMode(bool on) { setBoolValue("xxx_area_gallery_mode", on); }
    /// Server time at which the present growth or production began, 0 when idle.
    int64_t getStartTime() const { return getLongValue("start_time"); }
    void setStartTime(int64_t time) { setLongValue("start_time", time); }
    /// Server time at which the object went into a warehouse, 0 when it is out.
    int getStoreTime() const { return getIntValue("store_time"); }
    void setStoreTime(int time) { setIntValue("store_time", time); }
    /// Server time at which a lifetime began.
    void setLimitStartTime(int time) { setIntValue("limit_start_time", time); }
    bool getUnderConstruction() const { return getBoolValue("under_construction"); }
    /// What it took to build the object counts for none of its levels.
    void setUnderConstruction(bool on);
    int getUpgradeLevel() const { return getIntValue("upgrade_level"); }
    void setUpgradeLevel(int level) { setIntValue("upgrade_level", level); }
    int getTimesUsed() const { return getIntValue("times_used"); }
    void setTimesUsed(int count) { setIntValue("times_used", count); }
    /// This and the next four belong to the scripts.
    int getTaskRewarded() const { return getIntValue("task_rewarded"); }
    void setTaskRewarded(int value) { setIntValue("task_rewarded", value); }
    bool getIsUsing() const { return getBoolValue("isUsing"); }
    void setIsUsing(bool on) { setBoolValue("isUsing", on); }
    int getBuyCount() const { return getIntValue("buy_count"); }
    void setBuyCount(int value) { setIntValue("buy_count", value); }
    int getAcceptedAmount() const { return getIntValue("accepted_amount"); }
    int getPendingAmount() const { return getIntValue("pending_amount"); }
    int getPollinated() const { return getIntValue("pollinated"); }
    void setPollinated(int value) { setIntValue("pollinated", value); }
    /// Sprinklers on the plot.
    int getWaterPipe() const { return getIntValue("water_pipe"); }
    void setWaterPipe(int value) { setIntValue("water_pipe", value); }
    /// The greenhouse that holds the plant, 0 for none.
    int getGreenHouseId() const { return getIntValue("greenhouse_oid"); }
    void setGreenHouseId(int value) { setIntValue("greenhouse_oid", value); }
    std::string getFriendFertilizerName() const { return getStringValue("friend_fert_name"); }
    void setFriendFertilizerName(const std::string& text) { setStringValue("friend_fert_name", text.c_str()); }
    std::string getFriendFertilizerInfo() const { return getStringValue("friend_fertilize_info"); }
    void setFriendFertilizerInfo(const std::string& text) { setStringValue("friend_fertilize_info", text.c_str()); }
    /// 0 when no friend has fertilized.
    int getFriendFertilizerTime() const { return getIntValue("friend_fert_time"); }
    void setFriendFertilizerTime(int value) { setIntValue("friend_fert_time", value); }
    /// The product being made, 0 for none.
    int getCurrProduceItemId() const { return getIntValue("produce_id"); }
    void setCurrProduceItemId(int value) { setIntValue("produce_id", value); }
    int getCurrProduceCount() const { return getIntValue("produce_count"); }
    void setCurrProduceCount(int value) { setIntValue("produce_count", value); }
    int getAnimals() const { return getIntValue("animals"); }
    void setAnimals(int value) { setIntValue("animals", value); }
    /// Not 0 while automation runs the object.
    int getOp() const { return getIntValue("automatic"); }
    void setOp(int value) { setIntValue("automatic", value); }
    int getCollectCoin() const { return getIntValue("collect_coin"); }
    bool getCollectMode() const { return getBoolValue("collect_mode"); }
    std::string getCollectType() const { return getStringValue("collect_type"); }
    int getCollectContent() const { return getIntValue("collect_content"); }
    int getCollectNumMax() const { return getIntValue("collect_Num_max"); }
    int getCollectNumMin() const { return getIntValue("collect_Num_min"); }
    int getCollectableRewardNum() const { return getIntValue("buy_gift_num"); }
    void setCollectableRewardNum(int value) { setIntValue("buy_gift_num", value); }
    /// How far the charm reaches, in tiles.
    int getLandscapeX() const { return getIntValue("landscape_x"); }
    int getLandscapeY() const { return getIntValue("landscape_y"); }
    /// Charm points that reach a road piece.
    int getReceivedLandscape() const { return getIntValue("landscape_received"); }
    void setReceivedLandscape(int value) { setIntValue("landscape_received", value); }
    int getLandscapeLimit() const { return getIntValue("landscape_limit"); }
    /// Levels and values of the skills that work on the object.
    int getPowderLevel() const { return getIntValue("frugal_powder_level"); }
    void setPowderLevel(int level) { setIntValue("frugal_powder_level", level); }
    int getWildHungerLevel() const { return getIntValue("wild_hunger_level"); }
    void setWildHungerLevel(int level) { setIntValue("wild_hunger_level", level); }
    int getWildHungerCollectIn() const { return getIntValue("wild_hunger_collectin"); }
    void setWildHungerCollectIn(int value) { setIntValue("wild_hunger_collectin", value); }
    int getWildHungerTotalNum() const { return getIntValue("wild_hunger_total_num"); }
    void setWildHungerTotalNum(int value) { setIntValue("wild_hunger_total_num", value); }
    int getOutOfNowhereLevel() const { return getIntValue("outof_nowhere_level"); }
    void setOutOfNowhereLevel(int level) { setIntValue("outof_nowhere_level", level); }
    int getOutOfNowhereNum() const { return getIntValue("out_of_nowhere_num"); }
    void setOutOfNowhereNum(int value) { setIntValue("out_of_nowhere_num", value); }
    /// 0 while the object is being built.
    int getCharmPoint() const;
    void setCharmPoint(int points) { setIntValue("charm_point", points); }
    bool isStack() const { return getBoolValue("stack"); }

    // What follows from the values

    /// Uses that are left.
    int getRemainingCount() const;
    /// Seconds for one product, by the number of animals.
    int getCollectInTime() const;
    engine::Dictionary* getcollectIns() const;
    /// The share of the full price that is left to pay, from 0 to 1.
    float getPriceSavePercent() const;
    bool isUpgradable() const;
    int getMaxUpgradeLevel();
    /// The factor by which the harvest is multiplied when it goes into the barn.
    int getMoveTobarFactor();

    // How far a plant has grown. Its record alone knows: nobody else reckons with its start time.

    /// Seconds that it grows, with sprinklers and greenhouse.
    int getCalculatedCollectIn() const;
    /// From 0 to 1, which is ripe.
    float getProgress() const;
    /// Server time at which it is ripe, or was.
    int64_t getRipeTime() const;
    /// It begins to grow now.
    void startGrowing();
    /// Makes it older by a part of the time that it takes to grow. What is ripe stays as it is.
    void grow(float part);
    /// Changes what it grows faster by, "water_pipe" or "greenhouse_oid". It keeps the progress that it has made.
    void changeSpeed(const char* cause, int value);

    // The next level

    void syncCurrRequiredMaterials();
    void setCurrRequiredMaterialsAsLevel(int level);
    UpgradeMaterials* getCurrRequiredMaterials();
    void setCurrRequiredMaterials(const UpgradeMaterials* materials);
    /// Returns an invalid condition when there is none at the index.
    UpgradeCond getUpgradeCondByIndex(int index);
    int getUpgradeCondCount();
    int getUpgradeObtainedCount(const UpgradeCond& condition) const;
    /// What was put in for the next level, by item, "coins" or the name of an event.
    int getCurrObtainedMaterialCount(int itemId) const;
    int getCurrObtainedMaterialCount(const std::string& key) const;
    void setCurrObtainedMaterialCount(int itemId, int count);
    void setCurrObtainedMaterialCount(const std::string& key, int count);
    /// The level is reached, and the next one begins with nothing.
    void forgetObtainedMaterials();
    /// How many pieces of a material the object has taken for all its levels, including those for the next level.
    int getMaterialConsumeCount(int itemId);

    // Production

    void addProduceCount(int productId, int count);
    void moveToBarn(const char* itemId, int count);
    bool canConsumeProduct(const char* itemId);
    void consumeProduct(const char* itemId);
    /// Moves the start time on by the time in the warehouse, so that growth or production continues where it stopped.
    void updateStartTimeAfterOutofWarehouse();

    // Extra products, as the server counted them
    int extra_product_total = 0;
    int extra_product_succ = 0;
    int extra_product_continue = 0;

    /// The object hovers over the map until the player puts it down.
    bool isFloating_ = false;
    /// One array for each kind of raw material, with the ids that wait in it.
    engine::Ref<engine::Array> curr_rawMaterials;
    /// Ids of the products that are made or queued.
    engine::Ref<engine::Array> curr_products;
    // For each piece of the first kind of raw material: the product that it becomes, its extra products, and who gave
    // those
    std::vector<int> queued_products;
    std::vector<int> queued_extra_products;
    std::vector<int> queued_extra_oids;
    /// What was put in for the next level, as texts. Only scripts and those who read the server's farm touch these two;
    /// all others use getCurrObtainedMaterialCount(). The server calls the first "original_obtained_materials" and the
    /// second "obtained_materials"; warehouses have only the latter, as the first. Objects with levels go by the second
    /// one, see AreaBase::startLevelUpUIAction().
    engine::Ref<engine::Dictionary> obtained_materials;
    engine::Ref<engine::Dictionary> current_obtained_materials;

private:
    AreaDataPlaceType m_placeType = placeOnGround;
    UpgradeMaterials m_requiredMaterials;
    AreaType m_areaType = AreaTypeOther;
    mutable int m_objectId = -1;
    mutable int m_sizeX = -1;
    mutable int m_sizeY = -1;
    mutable int m_posX = -1;
    mutable int m_posY = -1;
};

/// A new record that the caller owns, null for null. An item that stands for another one gives that one's record.
AreaData* createAreaData(StoreData* item);
/// OP that finish a collectable at once.
int calculateOpCostForColletable(int seconds);
