#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/CSearchHistory.h"

#include <cstdint>
#include <list>
#include <set>
#include <string>
#include <vector>

class AreaBase;
class ProduceData;
class StoreData;
enum SceneType : int;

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

/// What makes the goods. Also the tabs of the barn window.
enum BarnCategory : int
{
    BarnCategoryAll = 0,
    BarnCategoryFarming = 1,
    BarnCategoryTrees = 2,
    BarnCategoryAnimals = 3,
    BarnCategoryGears = 4,
    BarnCategoryKitchen = 5,
    BarnCategorySpecial = 6,
    BarnCategoryFish = 7,
    BarnCategoryCrafting = 8
};

/// How the barn window shows its goods.
enum BarnViewType : int
{
    BarnViewClassic = 0, ///< large cells
    BarnViewMini = 1     ///< small tiles
};

/// By what the barn window orders its goods.
enum BarnViewSort : int
{
    BarnSortByTime = 0, ///< what changed last comes first
    BarnSortByCoins = 1,
    BarnSortByAmount = 2,
    BarnSortByFarm = 3
};

/// The barn: goods of the loaded farm, their order, selling and use. It has no limit. The server learns of every change
/// by a farm action, and the barn doesn't wait for its answer.
class BarnController : public engine::has_slots, public CSearchHistory
{
public:
    using ProductList = std::list<engine::Ref<ProduceData>>;

    BarnController();
    ~BarnController() override;

    /// The farm has loaded, or is left: the order of the goods is kept on the device.
    void onEnter();
    void onExit();
    void loadProductData();
    void saveProductData();
    void clear();
    void clearSortedProductList();

    // What it holds. The barn is the same whatever the scene; an item without goods is null.

    /// ProduceData by item id, as a text.
    engine::Dictionary* getProductDict();
    engine::Dictionary* getProductDictByScene(SceneType scene);
    ProduceData* getProductData(const char* id);
    ProduceData* getProductData(int id);
    ProduceData* getProductDataByScene(int id, SceneType scene);
    ProduceData* getProductDataByScene(const char* id, SceneType scene);
    /// What grows from the seed.
    ProduceData* getProductDataBySeedId(int seedId);
    int getProductCount(int id);
    int getCountOfAllScene(int id);
    ProductList& getSortedPorductDataList(SceneType scene);

    int getCategory(StoreData* item);
    int getCategoryById(int id);
    /// Appends the goods in the barn's order, the first id before all others. With reset each gets the selected mark.
    void getProductListByCategory(engine::Array* goods, int category, SceneType scene, bool selected, int firstId,
                                  bool resetSelection);

    // Changes of the counts

    /// How many went in. Goods for the lab go to the lab barn, as far as they fit.
    int addProductToStore(const std::string& id, int count, SceneType scene);
    int addProductToStore(int id, int count, SceneType scene);
    int addProductToStore(int id, int count);
    /// How many are left.
    int deductProductFromStore(int id, int count, SceneType scene, bool notify);
    int deductProductFromStore(int id, int count);
    void pushFrontToProductList(ProduceData* goods, SceneType scene);
    void pushBackToProductList(ProduceData* goods, SceneType scene);
    void removeFromProductList(int id, SceneType scene);
    void removeFromProductList(ProduceData* goods, SceneType scene);
    void onStoreProductChanged(int id, SceneType scene);

    // Farm actions

    void sellItemInBarn(ProduceData* goods, int count);
    /// Counts by the index of their id.
    void sellItemInBarn(const std::vector<int>& ids, const std::vector<int>& counts);
    void sellAllInBarn();
    /// The coins that they bring, which are left to the caller.
    int64_t onSellProduct(ProduceData* goods, int count);
    /// Recycling. The counts are left to the caller.
    void useItemInBarn(int id, int count);
    /// For premium currency or coins. Currency and counts are left to the caller.
    void buyItemFromShopByRCorCoin(int id, int count, bool byRC, const char* from);
    /// Gives the object as much as it needs.
    void useBarnItemToMachine(int id, AreaBase* object, engine::Node*);
    void requestUseBarnItemToMachine(int id, int objectId, int count);

    // Favourites

    void clearFavoriteBarn() { m_favorites.clear(); }
    void addFavoriteBarn(int id);
    void removeFavoriteBarn(int id);
    bool isFavoriteBarn(int id) const;
    bool hasFavoriteBarn() const { return !m_favorites.empty(); }
    void saveFavoriteBarn();
    void parseBarnData(Zentik::IDataObject* data);

    // The barn window's settings

    int getCurrentTab() const { return m_currentTab; }
    void setCurrentTab(int tab) { m_currentTab = tab; }
    BarnViewType getBarnViewType() const { return m_viewType; }
    void setBarnViewType(BarnViewType type) { m_viewType = type; }
    BarnViewSort getBarnViewSortMethod() const { return m_sortMethod; }
    void setBarnViewSortMethod(BarnViewSort method) { m_sortMethod = method; }
    bool isBarnSortAscending() const { return m_sortAscending; }
    void setBarnSortAscending(bool ascending) { m_sortAscending = ascending; }
    /// What was sold last.
    virtual int getSellingProductId() { return m_sellingProductId; }
    virtual void setSellingProductId(int id) { m_sellingProductId = id; }
    bool getCanSellItemInBarn() const { return true; }
    /// A script function to call once when the barn window closes; 0 for none.
    void setCloseReturnHandler(int handler);
    int getCloseReturnHandler() const { return m_closeReturnHandler.getId(); }
    void doCloseReturn();

private:
    size_t getProductIds(std::set<std::string>& ids, engine::Dictionary* goods);
    ProduceData* getProduceDataFromDict(engine::Dictionary* goods, const std::string& key);

    engine::Ref<engine::Dictionary> m_products;
    ProductList m_sortedProducts;
    std::vector<int> m_favorites; ///< item ids
    int m_sellingProductId = 0;
    int m_currentTab = 0;
    BarnViewType m_viewType = BarnViewClassic;
    BarnViewSort m_sortMethod = BarnSortByTime;
    bool m_sortAscending = false;
    engine::ScriptHandler m_closeReturnHandler;
};
