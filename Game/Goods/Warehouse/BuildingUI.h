#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/Goods/Warehouse/StoredObjects.h"
#include "Game/Objects/AreaBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <list>
#include <string>
#include <vector>

class BubbleAboveArea;
class CollectableDecorationData;
class PlayerData;
class StoreData;
enum WarehouseType : int;
struct CollectRewardData;

/// The warehouse building on the map, which holds the main warehouse. Friends help to build it, and then it has levels.
class BuildingUI : public AreaBase,
                   public QMAlertWindowDelegate,
                   public QMCheckWindowDelegate,
                   public engine::has_slots,
                   public engine::AnimationDelegate
{
public:
    static constexpr int s_nMaxItemStack = 999; ///< objects in one stack

    /// The warehouse of the farm that shows: there is one at most. Null on the third farm.
    static BuildingUI* createStroage(AreaData* record);
    /// One to show in a panel.
    static BuildingUI* createBuildingForUI(AreaData* record);
    /// Of a farm; 0 is the one that game code works on. Null when there is none.
    static BuildingUI* sharedInstanceVariable(int scene);
    static int getWareHouseIdByScene();
    static bool isWareHouse(const char* kind);
    /// Whether objects of the type can be stored at all.
    static bool isCanStorage(const char* type);

    explicit BuildingUI(AreaData* record);
    ~BuildingUI() override;

    bool alreadyOnEnter = false;
    bool alreadyOnExit = false;
    int neighbourPrice = 0; ///< trade currency for one friend who helps

    bool isAlreadyOnEnter() const { return alreadyOnEnter; }
    bool isAlreadyOnExit() const { return alreadyOnExit; }
    /// False while friends have to help.
    virtual bool getIsCompleted() { return isCompleted; }
    virtual void setIsCompleted(bool completed) { isCompleted = completed; }
    virtual bool getIsNew() { return isNew; }
    virtual void setIsNew(bool fresh) { isNew = fresh; }
    /// Friends who help.
    virtual int getAcceptedNum() { return acceptedNum; }
    virtual void setAcceptedNum(int count) { acceptedNum = count; }
    /// Places of friends that were paid for.
    virtual int getBuyCount() { return buyCount; }
    virtual void setBuyCount(int count) { buyCount = count; }
    virtual int getPendingAmount() { return pendingAmount; }
    virtual void setPendingAmount(int amount) { pendingAmount = amount; }
    virtual int getLevel() { return level; }
    virtual void setLevel(int number) { level = number; }
    virtual int getScene() { return scene; }
    virtual void setScene(int type) { scene = type; }
    int getMaxLevel() const { return maxLevel; }

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;

    bool loadBuildingSkin() override;
    bool loadCCBI(const std::string& path);
    void initBuild();
    void onSkinChanged(const std::string& building, int skin);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool isAreaBaseTouched(engine::Touch* touch) override;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool isTouchingBuild(engine::Touch* touch);
    bool isTouchingBuild(const engine::Point& point);
    /// Opens its window, or the one in which friends help to build it.
    void isSelected();
    /// An item that the window shows when it opens next.
    void setShowId(int itemId) { showId = itemId; }

    /// Pays for one friend. False when the player can't.
    bool incompleteBuy();
    void finishWarehouse();
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    bool checkIfComplete() override;
    void performCustomActions(int action) override;
    void startLevelUpUIAction() override;

    // The main warehouse

    void ClearStorageData();
    /// Places in use: a stack takes one.
    int getCurStorageNum();
    int getMaxStorageNum();
    bool isWarehouseFull();
    int getCurItemStackCount(int itemId);
    /// Also true for what doesn't stack.
    bool isWareHouseStackFull(int itemId);
    int getStorageNum(int itemId);
    int getStorageNum(StoreData* item);
    bool isWareHouseContain(int itemId);
    /// The one stored last, 0 for none.
    int getAvailableObjectIdByItemId(int itemId);
    /// Object ids, stored last comes first.
    std::list<int> getSortedArray() const { return storage.getIds(); }
    /// Ids of the items, ascending.
    void getSortedItemsArray(std::list<int>& itemIds);
    void removeStoreage(int objectId, int itemId);
    /// Takes out the objects stored first, and appends their ids. True while others are left.
    bool sellStorage(int itemId, int count, std::vector<int>* objectIds);
    /// The same choice, without taking them out.
    bool getSellStorage(int itemId, int count, std::vector<int>* objectIds);
    int getAnimalCountFromStorageNum(AreaData* record);
    void setLevelupNeededMaterialNum(int count, StoreData* item);
    int getLevelupNeededMaterialNum(StoreData* item);
    /// The order is kept on the device.
    std::string getStorageSavePath();
    void saveStorageData();
    void loadStorageData();

    // Objects go into the warehouses. A refusal tells the player why.

    /// Finds the right warehouse for it.
    bool storageObject(AreaBase* object);
    bool storageDecoration(AreaBase* object);
    /// Into the main warehouse, whatever it is.
    bool storageNonDecoration(AreaBase* object);
    /// A combined base, with its parts first.
    bool storageCombineObjs(AreaBase* base);
    void addStoreData(AreaBase* object);
    bool canStorageToWareHouse(AreaBase* object);
    bool isInBlacklist(AreaBase* object, bool showTip);
    bool isCanStorageObject(AreaBase* object);
    bool isDecorationWarehouseFull();
    bool isDecorationWarehouseStackFull(int itemId);
    int getDecorationWarehouseCurItemStackCount(int itemId);
    /// A full warehouse still takes what joins a stack.
    bool hasRoomFor(int itemId, WarehouseType type);
    int getAllAvailableStorageCount();
    /// While the decoration warehouse is full, decorations go into the main one, without a question.
    void setStorageDecoToNonDecoWhileDecoFull(bool on) { storageDecoToNonDeco = on; }
    /// An object from a warehouse was put down on the map.
    void placeStorage(AreaBase* object, bool confirmed);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    /// Asks before a machine at work is stored. False when there is nothing to ask.
    bool showUsingConfirmAlert(AreaBase* object);
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    void storageTip(const std::string& key);
    void storageTip(AreaBase* object, const std::string& key);

    // A collectable decoration in the warehouse shows its state in a bubble over the building.

    void checkForCollectableDecoration(float = 0);
    /// It has left the warehouse. Another one may wait there.
    void forgetCollectableDecoration(int objectId);
    void displayCollectableDecoationState();
    BubbleAboveArea* getBubble();
    void removeCollectableDecorationState();
    void addCleanPlayerImage(PlayerData* player);
    void addCollectRewardBubble(CollectRewardData* reward);
    void cleanCollectableDecoration(engine::Object* sender);
    void showCleanEffectPanel();
    void collectCollectableDecoration(int objectId);
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void initData();
    void readHelpers();
    void readContents();
    bool loadSkin();
    void takePicture(engine::Sprite* picture, engine::Node* node);
    void showPicture();
    void playUpgrade();
    void noteStored(int objectId, bool isStored);
    void giveCollected(int objectId, const std::vector<CollectRewardData>& rewards);
    void cleanForNeighbour(CollectableDecorationData& decoration, PlayerData& neighbour);

    bool isCompleted = false;
    bool isNew = false;
    int acceptedNum = 0;
    int buyCount = 0;
    int pendingAmount = 0;
    int level = 1;
    int scene = 0;
    int maxLevel = 18;
    int showId = 0;

    engine::Weak<engine::Sprite> buildingSprite; ///< null while a layout shows it
    engine::Weak<engine::Node> buildingNode;
    engine::Ref<engine::AnimationManager> animationManager; ///< of the layout

    StoredObjects storage;
    bool storageDecoToNonDeco = false;
    bool confirmedUsingObject = false; ///< the player has agreed to store a machine at work

    int collectableDecorationOid = 0; ///< whose bubble shows
    engine::Ref<BubbleAboveArea> collectableDecorationBubble;
    engine::Weak<engine::Node> cleanEffectNode;
    engine::Ref<engine::AnimationManager> cleanEffectAnimationManager;
};
