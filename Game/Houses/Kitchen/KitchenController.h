#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/CSearchHistory.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Houses/Kitchen/KitchenErrorCode.h"

#include <string>
#include <vector>

class Cookbook;

/// How the kitchen opens for a cookbook, or what prevents it.
enum OpenKitchenResult : int
{
    kOpenKitchenCookingLayer = 0,
    kOpenKitchenCookbookLayer = 1,
    kOpenKitchenWithoutKitchen = 2,
    kOpenKitchenIncompleteKitchen = 3,
    kOpenKitchenLowLevelHaveKitchen = 4,
    kOpenKitchenFatalError = 5
};

/// Regenerates power, cooks, buys, searches cookbooks and opens the kitchen.
class KitchenController : public engine::Object, public CSearchHistory
{
public:
    /// A recipe left behind to craft one of its materials.
    struct CraftRecord
    {
        int m_nCookbookId = 0;
        int m_nNum = 0; ///< of the material, still to be made
    };

    KitchenController();

    // Power

    void startUpdatePower();
    void stopUpdatePower();
    void updatePower(bool force);
    /// Seconds.
    int getPowerUpdatingInterval() const { return 1; }

    // Cooking

    KitchenErrorCode canCook(const Cookbook* cookbook);
    /// Checks nothing.
    void cook(const Cookbook* cookbook);
    bool isMaterialAvailable(const Cookbook* cookbook);
    /// In the barn of the present farm.
    int getMaterialNum(int itemId);
    void saveKitchenCookState(int cookbookId);

    // Buying

    /// What one costs here. Tools aren't sold for tickets, and ingredients not for gems.
    static PayMethod getPrice(int itemId, bool isUtensil);
    /// The cost is what was paid or is missing.
    KitchenErrorCode buyItemByRCorCoin(int itemId, int count, bool isUtensil, int& cost);
    bool materialCanBuy(int itemId);
    bool canMakeCookbookByRC(const Cookbook* cookbook);

    // Cookbooks

    void requestLikeCookbook(int cookbookId, bool like);
    bool isInFavoriteBooks() const { return m_isInFavoriteBooks; }
    void setInFavoriteBooks(bool on) { m_isInFavoriteBooks = on; }
    /// Adds the ids of what it finds. False for an empty word.
    bool searchCookBook(const std::string& key, std::vector<int>& result, bool favouritesOnly);

    // Opening the kitchen

    OpenKitchenResult checkIfNeedOpenKitchen(int cookbookId);
    void kitchenCraftPressed(int cookbookId);
    void openKitchen();
    bool isKitchenComplete();

    // Coming back after a detour, and where to go when the kitchen closes

    bool needReopenKitchen() const { return m_needsReopen; }
    void setKitchenReopen(bool reopen);
    int lastCookbook() const { return m_lastCookbook; }
    void setLastCookbook(int cookbookId) { m_lastCookbook = cookbookId; }
    int getCurCookBookPage() const { return m_currentPage; }
    void setCurCookBookPage(int page) { m_currentPage = page; }
    const char* getCloseReturnLayer() const { return m_closeReturnLayer.c_str(); }
    void setCloseReturnLayer(const char* name) { m_closeReturnLayer = name ? name : ""; }
    const char* getLastCloseReturnLayer() const { return m_lastCloseReturnLayer.c_str(); }
    void setLastCloseReturnLayer(const char* name) { m_lastCloseReturnLayer = name ? name : ""; }
    /// A script function to call once, unless a layer is set; 0 for none.
    int getCloseReturnHandler() const { return m_closeReturnHandler.getId(); }
    void setCloseReturnHandler(int handler) { m_closeReturnHandler.reset(handler); }
    void doCloseReturn();

    // Recipes left behind, the newest last

    void pushCookStack(int cookbookId, int count);
    void popCookStack();
    /// -1 for none.
    int preCookbook();
    /// One less to be made. True when that was the last.
    bool decreaseInCookStack();
    void clearCookStack() { m_cookStack.clear(); }
    std::vector<CraftRecord>& getCookStack() { return m_cookStack; }

private:
    void onPowerTick(float) { updatePower(false); }

    bool m_needsReopen = false;
    int m_lastCookbook = -1;
    int m_currentPage = -1;
    bool m_isInFavoriteBooks = false;
    std::string m_closeReturnLayer;
    std::string m_lastCloseReturnLayer;
    std::vector<CraftRecord> m_cookStack;
    engine::ScriptHandler m_closeReturnHandler;
};
