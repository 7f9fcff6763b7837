#pragma once

#include "Game/Objects/CombinedBases/CombineConfig.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <initializer_list>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
class Node;
class String;
}
class AreaBase;
class AreaData;
class NewMachine;
class Ornament;
class StoreData;

/// Puts parts into bases, takes them out, and knows their effects.
class CombineController : public CResourceZipDownloaderDelegate
{
public:
    CombineController();
    ~CombineController() override;

    void clear();

    // What sits where

    CombineData* createCombineData(int baseOid);
    /// Null when the base never had a part.
    CombineData* getCombineData(int baseOid);
    /// Of the base that holds the part, or null.
    CombineData* getCombineDataByComponentOid(int partOid);
    /// 0 for none.
    int getBaseItemOid(int partOid);
    bool isObjAttached(int partOid) { return getBaseItemOid(partOid) != 0; }
    bool isBaseContainingComponent(int baseOid);
    int getAllItemsCount(int baseOid);
    int getNeededWarehouseSpace(int baseOid);

    // What fits where

    void addCombineConfig(int baseItemId, std::unique_ptr<CombineConfig> config);
    /// Null when the item is no base.
    CombineConfig* getCombineConfig(int baseItemId);
    bool isItemCombinableBase(int itemId);
    bool isItemCombinableChild(int itemId);
    /// 0 for none.
    int getItemCombinedBase(int itemId);
    /// Adds them to the list.
    void getItemCombinedBases(int itemId, std::vector<int>& baseItemIds);
    /// JSON: item ids by slot. Null when the item is no base.
    const char* getItemCombinedChildren(int baseItemId);
    int getOneChildIdOfSlot(int baseItemId, int slot);
    bool isBaseAndComponentMatch(int baseItemId, int itemId);
    bool isMachineBase(AreaBase* base);
    bool isAnimalBase(AreaBase* base);
    static bool isMachineOrAnimal(const StoreData& item);

    // What plug-ins do

    void addSpeedUpConfig(int baseItemId, int level, int rate);
    /// Percent by which a base of that level speeds up its machine, 0 for none.
    int getSpeedUpRate(int baseItemId, int level);
    void addQueueCountConfig(int itemId, int count);
    int getIncreaseQueueCount(int itemId);
    void addMachineInputOutput(int plugInItemId, int inputItemId, int outputItemId);
    /// Leaves both as they are when there is none.
    void getPlugInExtraInputOutput(int plugInItemId, int& inputItemId, int& outputItemId);
    void addThemeConfig(int plugInItemId, const char* theme);
    /// Empty for none.
    std::string getThemeName(int plugInItemId);
    void addByProductConfig(int plugInItemId, const MachineByProductConfig& config);
    /// -1 for none.
    int getExtraProductId(int plugInItemId);
    /// The by-product that comes with this product, 0 for none. Notes in the plug-in's record whether luck was tried.
    int willProduceByProduct(int productId, AreaData* plugIn, bool& rolled);
    /// By upgrade level.
    void addUpgradeMapProperty(int baseItemId, const std::map<int, MapProperty>& sizes);
    bool canLevelUp(AreaBase* object);
    void updateAreaDataOffsetAndSize(AreaData* record);
    void clearUpgraderList() { m_upgraders.clear(); }
    void addToUpgraderList(int itemId) { m_upgraders.push_back(itemId); }
    /// engine::Integer.
    engine::Array* getUpgraderList();

    // Charm

    int getCombineObjectsCharmPoints(AreaBase* base);
    int getMapWholeExtraPoints();

    // Putting a part in

    bool tryCombineObject(AreaBase* base, AreaBase* part, bool partIsMoving);
    bool tryCombineObjectWithChildId(AreaBase* base, int itemId);
    void confirmCombineObject();
    void cancelCombineObject();
    /// Forgets the drop: nobody will answer any more.
    void resetCombining();
    bool isBaseValidForChild(AreaBase* base, int itemId);
    /// The map has made the moved object anew.
    void setAttachingComponent(AreaBase* object);
    bool isCombining() const { return m_isCombining; }
    void attachComponent(int baseOid, AreaBase* part, int slot);
    void attachComponentWithCharmIncrease(int baseOid, AreaBase* part, int slot);
    void requestAttachComponentToBase(AreaBase* base, AreaBase* part, int slot);

    // Objects that shine because the moved one fits. What is destroyed leaves their list by itself.

    void highlightAllCombinables(AreaBase* object, bool on);
    void addToCombineList(AreaBase* object);
    void removeFromCombineList(AreaBase* object);
    void clearCombineList();
    bool isInCombineList(AreaBase* object);
    /// Null when none of them shines. The numbers are common tiles.
    AreaBase* findMostCollided(const std::map<AreaBase*, int>& overlaps);

    // Parts that the player has

    int getItemCount(int itemId);
    void getAvailableObj(int itemId, int& oid, bool& fromWarehouse);
    /// What the producer makes, -1 for nothing.
    int getProductId(int oid);
    void changeMachineProduct(int, int oid, int productId);

    // Taking a part out

    /// The part, or -1 when there is none or the player has to pick one.
    int tryDetachObjectFromBase(AreaBase* base);
    int tryDetachObjectOfSlot(int slot);
    void setDetachingComponent(AreaBase* part);
    bool confirmDetachObject(AreaBase* part);
    bool cancelDetachObject(AreaBase* part);
    /// The player went on to something else with the part in the air. True when it is back in its base.
    bool takeBack(AreaBase* part);
    void detachComponent(int baseOid, AreaBase* part);
    void detachComponentWithCharmDecrease(int baseOid, AreaBase* part);
    void requestDetachComponentFromBase(int baseOid, AreaBase* part, int slot);
    /// A part that has no place waits with the server.
    void requestMoveToHub(int oid);
    void requestMoveOutofHub(AreaBase* object);
    /// The part in the air goes to the layout editor.
    bool checkAndGotoMapEdit();

    // While the map loads

    void adjustBaseMapDataPosition();
    /// Whether the object is a part, and now in its base.
    bool checkWhenLoadingAndCombineObjects(AreaBase* object);

    // Parts that play one animation together

    /// The numbers in rising order, joined by "_".
    engine::String* getCombinationStrings(const std::vector<int>& ids);
    void getCombineIds(int baseItemId, int itemId, std::vector<int>& ids);
    engine::Node* loadCombineAnimation(AreaBase* base, const std::vector<int>& ids);
    /// Looks the record up when it is null.
    void playAnimationCombination(AreaBase* base, CombineData* record);
    void playCombinAnimationOnUI(AreaBase* object);
    /// Shows the first combination that is complete. Appends the slots that it hides.
    void showCombination(AreaBase* base, const std::map<int, int>& slotsOfItems, std::vector<int>& group);
    void hideCombinationIfNeed(AreaBase* base, int partOid);
    void resumeCombinationIfNeed(AreaBase* base);
    /// -1 for any slot.
    void removeCombinationIfNeed(AreaBase* base, int slot);

    // Collectable decorations

    void displayCollectableDecorationState(AreaBase* base);
    void cleanAllBaseState();
    AreaBase* getComponentAreaAtSlot(AreaBase* base, int slot);
    void updateAllCombineObjsAfterLoading();

    // Machines with plug-ins

    void updateComponentAfterChangeCombine(int baseOid, AreaBase* part, int slot, bool attached);
    void updateSuperMachine(int baseOid, CombineData* record);
    void updateAddQueuePlugInInput(int baseOid, int machineOid);
    void updateAddQueuePlugInOutput(int baseOid, int machineOid);
    void updateByProductPlugInOutput(int baseOid, int machineOid, int plugInOid);
    bool isTherePlugInOnMachine(int machineOid, int plugInItemId);
    /// Whether a theme is on its way.
    bool checkThemeRes(int baseOid, int machineItemId, int plugInItemId);
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;
    /// The base or something in it works on a large order, so its parts stay as they are.
    bool isInBatch(AreaBase* base);
    void showMachinePlugInTipsLayer(AreaBase* base, AreaBase* part);
    void setShowPluginTip(bool show) { m_showsPlugInTip = show; }
    bool getShowPluginTip() const { return m_showsPlugInTip; }

private:
    bool isBaseFor(const char* type, AreaBase* base);
    static int getExtraCharm(const CombineData& record, const CombineConfig& config, bool withOwn);

    void refuseLockedSlot(AreaBase* base, int slot);
    bool askToReplace(AreaBase* part, int slot, int presentItemId, int newItemId);
    void returnToBase(AreaBase* base, AreaBase* part, int slot);
    void takeOutOccupant(AreaBase* base, int occupantOid);
    bool putDownMovedObject();
    void fillSlot(AreaBase* base, AreaBase* part, int slot);
    AreaBase* registerNewPart(AreaBase* base, AreaBase* part);
    void handOverHubObject(AreaBase* base);
    AreaBase* getMovedObject() const { return m_isBaseMoving ? m_targetBase : m_attachingPart; }
    int findObject(int itemId, bool& fromWarehouse, bool& isInBatch);
    static void waitInHub(AreaBase* object);
    bool parkHubObject();
    /// The parameters of an action, and where the object stands.
    static engine::Dictionary* placeParameters(const AreaBase& object,
                                               std::initializer_list<std::pair<const char*, int>> numbers);

    void showGroup(AreaBase* base, CombineData& record, bool asOne);
    void showOwnDecorationState(Ornament& base, const CombineData& record);
    void showNeighborDecorationState(Ornament& base, const CombineData& record);
    /// Null when the slot holds something else.
    template <class Part> Part* findPart(int baseOid, int slot);
    void updatePlugIn(int baseOid, NewMachine* machine, AreaBase* part, int slot, bool attached);
    void showTheme(CResourceDownloadManager* manager, bool loaded);

    std::map<int, std::unique_ptr<CombineConfig>> m_configs; ///< by the base's item id
    std::map<int, std::unique_ptr<CombineData>> m_records;   ///< by the base's object id
    std::map<int, CombineData*> m_recordsOfParts;            ///< by the part's object id

    std::map<int, std::map<int, MapProperty>> m_sizes; ///< by the base's item id and its level
    std::map<int, std::map<int, int>> m_speedUps;      ///< the same
    // By the plug-in's item id
    std::map<int, int> m_queueCounts;
    std::map<int, std::pair<int, int>> m_inputsAndOutputs;
    std::map<int, std::string> m_themes;
    std::map<int, MachineByProductConfig> m_byProducts;
    std::vector<int> m_upgraders;

    std::vector<engine::Weak<AreaBase>> m_candidates; ///< they shine
    bool m_isCombining = false;                       ///< until the drop is confirmed or cancelled
    bool m_isBaseMoving = false;                      ///< the base was dragged onto the part
    engine::Weak<AreaBase> m_targetBase;
    engine::Weak<AreaBase> m_attachingPart;
    engine::Weak<AreaBase> m_detachBase;
    engine::Weak<AreaBase> m_detachingPart; ///< taken out, and not put down yet
    engine::Weak<AreaBase> m_hubObject;     ///< pushed out by another part; the server keeps it until it has a place
    /// The base that each theme is for, 0 when it is no longer wanted.
    std::map<engine::Ref<CResourceDownloadManager>, int> m_themeDownloads;
    bool m_showsPlugInTip = true;
};
