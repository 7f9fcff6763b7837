#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <map>
#include <string>
#include <vector>

class AreaBase;
class CLevelupContext;
class ProduceData;
class StoreData;

namespace engine
{
class Array;
class Node;
}

namespace Zentik
{
class IDataObject;
}

/// Title text of the lab barn's level-up.
inline constexpr const char* strLeveupTitle = "TTTT";

/// The lab barn: rare seeds and skill books, within its level's capacity. Skill books take no room. Operations on all
/// barns find the one where an item belongs. An unknown item gives 0, false or null.
class LabBarnController : public IFeatureLevelupCallback
{
public:
    static LabBarnController* instance();

    LabBarnController();
    ~LabBarnController() override;

    void parseData(Zentik::IDataObject* data);
    void parseLabSetting(Zentik::IDataObject* setting);
    void parseLabData(Zentik::IDataObject* data);
    void clearData();

    // What is in it

    /// How many went in: as many as fit.
    int addItems(int itemId, int count, bool animate);
    int addItemsToAllBarn(int itemId, int count, bool animate);
    /// How many there were to take.
    int removeItems(int itemId, int count);
    int removeItemsFromAllBarn(int itemId, int count);
    int getItemCount(int itemId);
    int getItemCountInAllBarn(int itemId);
    ProduceData* getProductDataFromAllBarn(int itemId);
    /// Without skill books.
    int getProductCountFromAllBarn(int itemId);
    /// False when there are fewer.
    bool sellItems(int itemId, int count);
    bool sellItemsFromAllBarn(int itemId, int count);

    int getCurrentUsed();
    int getBarnVolume();
    int getAvailableCapacity();

    engine::Array* getProducts() const { return products.get(); }
    // These append the entries. The text is searched in the names; null finds all.
    void getProductLists(engine::Array* goods, const char* text);
    void getBooksLists(engine::Array* goods, const char* text);
    /// Any star for 0.
    void getProductListsByKind(engine::Array* goods, const char* kind, int star);
    /// Joined by commas.
    std::string getWhiteList();

    // The scripts' window

    void flyToBarnLayer(int usedBefore, int usedAfter, int capacity, int itemId, float scale);
    /// Where goods fly to, in the world.
    engine::Point getLabBarnAnimPos(bool first, bool second);
    void setOpenFromMap(bool fromMap);
    bool getOpenFromMap();

    // Levels

    bool isUnlocked();
    int getCurrentLevel() const { return currentLevel; }
    int getMaxLevelNum() const { return maxLevelNum; }
    int getCurrentAppearance() const { return getLevelToAppearance(currentLevel); }
    /// How the building looks; 0 for an unknown level.
    int getLevelToAppearance(int level) const;
    /// Opens the upgrade panel. False at the last level.
    bool tryLabLevelUp();
    /// Stands for the lab barn in the upgrade panel. May be null.
    AreaBase* getDummyAreaBase();
    /// Gives an object in the upgrade panel as much as it needs.
    int useStoreItemToMachine(int itemId, AreaBase* object, engine::Node*);

    bool useGiftForLevelup(int itemId, int count) override;
    bool useLabStoreItemForLevelup(int itemId, int count) override;
    void onLevelup() override;
    std::string getIconName() const override { return "panelui_specialBarn.png"; }
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override { return m_levelupTitle; }
    bool isFeatureUnlocked() const override;

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;
    bool savesBeforeLevelup() const override { return true; }

private:
    /// Skill books are kept apart.
    engine::Array* getShelf(const StoreData& item) const;
    ProduceData* findGoods(int itemId) const;
    void addToShelf(StoreData& item, int count);
    /// Answers the price of one piece.
    int removeItemFromArray(StoreData* item, int count, engine::Array* goods);

    engine::Ref<CLevelupContext> levelupContext;
    std::string m_levelupTitle = strLeveupTitle;
    std::map<int, int> capacityByLevel;
    std::map<int, int> appearanceByLevel;
    std::vector<std::string> whiteList;
    int currentLevel = 1;
    int maxLevelNum = 0;
    bool parsing = false; ///< what the server has comes in whole, and without a flight
    engine::Ref<engine::Array> products;
    engine::Ref<engine::Array> skillBooks;
};
