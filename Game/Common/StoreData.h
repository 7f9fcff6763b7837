#pragma once

#include "Framework/DataBase.h"

#include <cstdint>
#include <memory>
#include <string>

struct LimitConfig;

/// While it runs, an item's building site shows the frame of an event.
struct EventConfig
{
    uint64_t startTime = 0; ///< server time, seconds
    uint64_t endTime = 0;
    std::string frameId; ///< picture of the frame
};

/// Everything the catalogue says about one item: what it is, costs, needs and makes. Properties without a getter here
/// are read by name. Whatever belongs to an item derives from this and answers with the item's properties.
class StoreData : public DataBase
{
public:
    /// The number of properties to expect.
    explicit StoreData(int fields = -1);
    ~StoreData() override;

    virtual void setType(const std::string& type) { setStringValue("type", type.c_str()); }
    virtual std::string getName() const { return getStringValue("name"); }
    virtual int getSellPrice() const { return getIntValue("sell_price"); }
    /// Premium currency that finishes the item at once.
    virtual int getSpeedUpCount() const { return getIntValue("speedup_count"); }

    /// From now on the item answers for everything that this record lacks. Takes over its id too.
    void mergeProperties(StoreData* item);
    /// Does nothing; scripts may call it.
    void clearLocalData() {}
    /// Whether a property is a list or a table, which isn't copied as it stands.
    static bool willIgnore(const std::string& key);

    // What it is

    int getId() const { return m_id; }
    void setId(int id) { m_id = id; }
    /// The item that this one stands for, 0 for none.
    int getRefId() const { return getIntValue("ref_id"); }
    /// The item that this one stands for, else its own id.
    int getRealId() const;
    std::string getType() const { return getStringValue("type"); }
    std::string getKind() const { return getStringValue("kind"); }
    void setKind(const std::string& kind) { setStringValue("kind", kind.c_str()); }
    std::string getClass() const { return getStringValue("class"); }
    void setClass(const std::string& name) { setStringValue("class", name.c_str()); }
    std::string getSubType() const { return getStringValue("sub_type"); }
    std::string getAction() const { return getStringValue("action"); }
    void setName(const std::string& name) { setStringValue("name", name.c_str()); }
    std::string getDesc() const { return getStringValue("desc"); }
    /// The text for social networks.
    std::string getOgDesc() const { return getStringValue("og_des"); }
    std::string getTapTips() const { return getStringValue("tap_tips"); }
    std::string getUrl() const { return getStringValue("url"); }
    int getVersion() const { return getIntValue("version"); }
    int getNeighborAssetVersion() const { return getIntValue("neighbor_asset_version"); }
    /// 0 is drawn from a layout, 1 from a skeleton.
    int getResType() const { return getIntValue("res_type"); }
    void setResType(int type) { setIntValue("res_type", type); }
    /// The map that the item is for: "resort", "island_resort" or another.
    std::string getMapType() const { return getStringValue("s_scene"); }
    /// The farms that the item is for, as bits of SceneType. The home farm unless the catalogue says otherwise.
    int getSceneMask() const;
    bool isStack() const { return getIntValue("stack") != 0; }
    bool isInLabBarn() const;
    bool isSkillBook() const;
    bool isInWaterMap() const;
    bool canUseInCurrentMap(bool onWaterMap) const;

    // What it gives, and costs in the catalogue. What it costs now tells CShopController::getItemPrice()

    int getPrice() const { return getIntValue("price"); }
    int getRpPrice() const { return getIntValue("rp_price"); }
    int getTcPrice() const { return getIntValue("tc_price"); }
    int getSellPriceIncomplete() const { return getIntValue("sell_price_incomplete"); }
    int getSellFor() const { return getIntValue("sell_for"); }
    int getShelfSellFor() const { return getIntValue("shelf_sell_for"); }
    bool canSell() const;
    bool isBuyable() const;
    bool isGiftable() const { return getBoolValue("giftable"); }
    int getQuantity() const { return getIntValue("quantity"); }
    int getCoinNum() const { return getIntValue("coinNum"); }
    int getGasNum() const { return getIntValue("gasNum"); }
    int getPowerNum() const { return getIntValue("powerNum"); }
    int getTicketId() const { return getIntValue("ticket_id"); }
    int getTicketQuantity() const { return getIntValue("ticket_quantity"); }
    int getSpeedUpPrice() const { return getIntValue("speedup_price"); }
    std::string getSpeedUpType() const { return getStringValue("speedup_type"); }
    std::string getIOSProductId() const { return getStringValue("ios_cn_product_id"); }
    std::string getAmazonProductId() const { return getStringValue("amazon_product_id"); }
    std::string getHuaweiProductId() const { return getStringValue("huawei_global_product_id"); }
    /// The item's id as a text.
    std::string getGooglePlayProductId();

    // When it unlocks, and what it counts for

    int getUnlockLevel() const { return getIntValue("level"); }
    int getResortLevel() const { return getIntValue("resort_level"); }
    int getUnlockDevelopPoints() const { return getIntValue("develop_point"); }
    int getMaxUpDevPoint() const { return getIntValue("dev_point_maxup"); }
    int getExp() const { return getIntValue("exp"); }
    /// As getExp(), but 1 when the catalogue is silent.
    int getExpForAnimAndMachine() const;
    /// 0 for what isn't placed on the map.
    int getCharmPointIfhas() const;
    /// How many of the item give charm points.
    int getCPValidInstCnt() const { return getIntValue("charm_point_max"); }
    int getRoomPoints() const { return getIntValue("room_point"); }
    bool isOnNPCFarm() const { return getIntValue("on_npc_farm") != 0; }
    int getStage() const { return getIntValue("stage"); }
    void setStage(int stage) { setIntValue("stage", stage); }

    // On the map

    bool isMapObject() const { return getBoolValue("map_object"); }
    /// Tiles. For a map expansion, the size of the farm that it makes.
    int getSize() const { return getIntValue("size"); }
    int getOffsetX() const { return getIntValue("offset_x"); }
    void setOffsetX(int offset) { setIntValue("offset_x", offset); }
    int getOffsetY() const { return getIntValue("offset_y"); }
    void setOffsetY(int offset) { setIntValue("offset_y", offset); }
    bool getFlipable() const { return getBoolValue("flipable"); }
    bool willScale() const;
    /// 1 unless the item is scaled.
    float getScale() const;
    bool getVariation() const { return getBoolValue("variation"); }
    bool isConstructible() const { return getBoolValue("constructible"); }
    /// 0 is no limit.
    int getMaximumInstancesAllowed() const { return getIntValue("max_instances"); }
    int getTreeSpacing() const { return getIntValue("tree_spacing"); }
    bool canStorable() const { return getBoolValue("storeable"); }
    std::string getStorageNum() const { return getStringValue("storageNum"); }
    void setStorageNum(const std::string& count) { setStringValue("storageNum", count.c_str()); }
    int getStorageObtainedNum() const { return getIntValue("storageObtainedNum"); }
    void setStorageObtainedNum(int count) { setIntValue("storageObtainedNum", count); }
    bool getWaterMode() const { return getBoolValue("water_mode"); }
    bool isDarryHouseGarden() const;
    bool isDarryHouseCarpet() const;
    bool canUseCCBLuckyBox() const { return getBoolValue("luckybox_animation"); }

    // What it makes, and from what

    /// The machine, building or animal that makes the item, 0 for none.
    int getProducer() const { return getIntValue("producer"); }
    int getAnimalId() const { return getIntValue("animal"); }
    bool canAddAnimal() const { return getBoolValue("need_animals"); }
    int getMaxAnimals() const { return getIntValue("max_animals"); }
    /// -1 for none.
    int getNeedAddOn() const;
    int getAddOn() const { return getIntValue("add_on"); }
    /// Seconds.
    int getCollectIn() const { return getIntValue("collect_in"); }
    float getGrowingPercent() const { return getNumber("growing_percent"); }
    float getPercent() const { return getNumber("percent"); }
    int getSprinkerId() const { return getIntValue("sprinkler"); }
    /// The home farm's and the island's are different items.
    bool isSprinkler() const { return getId() == 142 || getId() == 1422; }

    // Lists and tables. A missing one is made, so none is ever null.

    engine::Array* get_all_rawMaterials();
    engine::Array* get_all_products();
    engine::Array* get_all_additionTokens();
    engine::Array* getCanCollectFlowers();
    engine::Array* getFlowerPriceList();
    engine::Dictionary* getLevelDepthInfo();
    engine::Dictionary* get_collect_ins();
    /// Materials by upgrade level.
    engine::Dictionary* getUpgradeRequiredMaterials();
    void addRequiredMaterialsForLevel(int level, engine::Object* materials);
    engine::Array* getMachineMasteryLevels();
    engine::Array* getMachineMasteryProducts();
    /// There are four levels with their products.
    bool isMachineMasteryAvailable();

    /// Null for none. The item owns both.
    EventConfig* getEventConfig() const { return static_cast<EventConfig*>(getPointerValue("event_config")); }
    void setEventConfig(uint64_t startTime, uint64_t endTime, const std::string& frameId);
    LimitConfig* getLimitConfig() const { return static_cast<LimitConfig*>(getPointerValue("limit_config_new")); }
    void setLimitConfig(int64_t startTime, int duration, int limitDuration, int64_t limitEndTime);

    // Bases, and the parts that are put into them

    bool getIsCombinableBase() const;
    bool isVariSizeCombinableBase() const;
    bool getIsCombinableChild() const;
    bool isAddQueueCombinableChild() const;
    bool isAddProductCombinableChild() const;
    bool isChangeThemeCombinableChild() const;
    bool isByProductCombinableChild() const;

private:
    float getNumber(const char* name) const;

    int m_id = -1;
    std::unique_ptr<EventConfig> m_eventConfig;
    std::unique_ptr<LimitConfig> m_limitConfig;
};

/// A tree that is cut for its wood. False for null.
bool isWoodTree(StoreData* item);
/// False for null.
bool isRareSeedsPlant(StoreData* item);
