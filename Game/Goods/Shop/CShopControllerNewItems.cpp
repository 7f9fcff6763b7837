/*
 * Works out what a new level brings to the shop and which tabs and free bases there are to show.
 * countUnlockedShopData groups the catalogue by unlock level and has to run first;
 * getUnlockItemsNum then picks a level and raises the tip, and countUnlockItemsByType spends it.
 * The resort has its own map, rebuilt at each request. The remaining checks read the shop's lists
 * and the current map.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDLayer.h"

#include <algorithm>
#include <string_view>

using engine::Array;

namespace
{
constexpr int stoveId = 650007;
// Holds for the farm and the resort alike: items of a lower level never count as news.
constexpr int firstLevelWithNews = 2;

/// Null when the shop has no such list.
Array* getList(CShopController& shop, const char* key)
{
    return dynamic_cast<Array*>(shop.getShopDict()->objectForKey(key));
}

bool isCountedAsNew(const StoreData& item)
{
    constexpr std::string_view types[] = {"animals", "seeds",       "trees",     "woodtrees",
                                          "gear",    "decorations", "farm_theme"};
    return std::find(std::begin(types), std::end(types), item.getType()) != std::end(types) ||
           item.getSubType() == "working";
}

/// One that the player may have for nothing and doesn't have yet.
bool hasFreeBase(CShopController& shop, const char* key, GameMap& map)
{
    const Array* const bases = getList(shop, key);
    if (!bases)
        return false;
    const int level = GlobalData::instance()->getPlayerData()->getLevel();
    for (engine::Object* const object : *bases)
    {
        auto* const base = static_cast<ShopData*>(object);
        // Each condition must hold for the same base: it fits the scene, the level is reached, its
        // RC price is below 1 and none stands on this map.
        if (controllers()->getSceneManager()->isAvailableForCurrentScene(base->getSceneMask()) &&
            level >= base->getUnlockLevel() && base->getRCPrice() < 1 && map.getInstancesCount(base) < 1)
            return true;
    }
    return false;
}
}

void CShopController::countUnlockedShopData()
{
    m_unlockedItems.clear();
    for (const auto& [id, object] : *GlobalData::instance()->getStoreDict())
    {
        auto* const item = static_cast<StoreData*>(object.get());
        // willItemShowInShop is asked now, so the groups keep this moment's answer until the next
        // count.
        if (item->getUnlockLevel() >= firstLevelWithNews && isCountedAsNew(*item) && willItemShowInShop(item))
            m_unlockedItems[item->getUnlockLevel()].push_back(item);
    }
}

int CShopController::getUnlockItemsNum(int level)
{
    const auto found = m_unlockedItems.find(level);
    // Leaves an earlier tip and its level as they were.
    if (found == m_unlockedItems.end() || found->second.empty())
        return -1;
    m_unlockTipLevel = level;
    m_showsUnlockTip = true;
    return static_cast<int>(found->second.size());
}

void CShopController::removeUnlockItemsTip()
{
    m_showsUnlockTip = false;
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeUnlockItemsTip();
}

// Adds to what counts already holds, without clearing it. The tip is spent only when the level has
// a group; otherwise the flag stays as it is.
void CShopController::countUnlockItemsByType(std::map<int, int>& counts)
{
    const auto found = m_unlockedItems.find(m_unlockTipLevel);
    if (!m_showsUnlockTip || found == m_unlockedItems.end())
        return;
    // Types without an index, such as "woodtrees", are skipped, so the sum can be lower than the
    // number from getUnlockItemsNum.
    for (const StoreData* const item : found->second)
        if (const int index = typeNameToIndex(item->getType()); index >= 0)
            ++counts[index];
    m_showsUnlockTip = false;
}

int CShopController::typeNameToIndex(const std::string& type)
{
    // "special" and "luckybox" share 11, as they share a list in getShopCategoryArray.
    constexpr std::pair<std::string_view, int> indices[] = {
        {"currency", 0},    {"special_events", 1}, {"automation", 2},  {"seeds", 3},     {"trees", 4},
        {"animals", 5},     {"gear", 6},           {"collectable", 7}, {"buildings", 8}, {"decorations", 9},
        {"farm_theme", 10}, {"special", 11},       {"luckybox", 11}};
    for (const auto& [name, index] : indices)
        if (name == type)
            return index;
    return -1;
}

/// Anew each time: the catalogue can have been replaced.
void CShopController::updateResortUnlockMap()
{
    m_resortUnlockedItems.clear();
    for (const auto& [id, object] : *GlobalData::instance()->getStoreDict())
    {
        auto* const item = static_cast<StoreData*>(object.get());
        const int level = item->getIntValue("resort_level");
        if (level >= firstLevelWithNews && std::string_view(item->getStringValue("s_scene")) == "resort")
            m_resortUnlockedItems[level].push_back(item);
    }
}

Array* CShopController::getUnlockItemsAtResortLevel(int level)
{
    updateResortUnlockMap();
    // A level without items gives an empty array, not null.
    Array* const items = Array::create();
    const auto found = m_resortUnlockedItems.find(level);
    if (found != m_resortUnlockedItems.end())
        for (StoreData* const item : found->second)
            items->addObject(item);
    return items;
}

// What there is to buy at all

bool CShopController::checkShopTabAvailable(const std::string& className)
{
    if (className == "stove_store_recipe")
        return canShowStoveBookTab();
    // Just two names depend on a condition; any other, even an unknown one, is available.
    return className != "Special" || checkIfSpecialClassShow();
}

bool CShopController::canShowStoveBookTab()
{
    const Array* const books = getList(*this, "stovebook");
    // Books alone aren't enough: the area with the stove's id must be found as well.
    return books && books->count() > 0 && CGameMapHelper::getArea(stoveId);
}

bool CShopController::checkIfSpecialClassShow()
{
    if (const Array* const boxes = getList(*this, "special"))
        for (engine::Object* const box : *boxes)
            if (static_cast<ShopData*>(box)->getIsShowInShop())
                return true;
    return false;
}

bool CShopController::checkHasMachineUpgraderBaseNotBought()
{
    GameMap* const map = mapOnScreen();
    // Both are worked out before they are combined, so that each flag is fresh even when the first
    // is true. isThereNotOwnedAnimalUpgraderBase and its machine twin only return these stored
    // results. Without a map both become false.
    m_hasAnimalUpgraderBase = map && hasFreeBase(*this, "upgrader_animal", *map);
    m_hasMachineUpgraderBase = map && hasFreeBase(*this, "upgrader_machine", *map);
    return m_hasAnimalUpgraderBase || m_hasMachineUpgraderBase;
}

void CShopController::updateExpandData()
{
    Array* const offers = getList(*this, "expand_ranch");
    const auto size = static_cast<int>(GlobalData::instance()->getCurrentMapSize().width);
    // Relies on the offers being sorted by rising size, since it stops at the first that is larger
    // than the map. With sizes 20, 24 and 28 and a width of 24, the first two go and 28 stays.
    while (offers && offers->count() > 0 && static_cast<ShopData*>(offers->objectAtIndex(0))->getSize() <= size)
        offers->removeAt(0);
}
