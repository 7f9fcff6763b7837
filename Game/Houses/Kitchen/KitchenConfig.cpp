/*
 * Keeps the list of current recipes, the favourites and the power rules. The recipes themselves
 * live in m_known, a list whose elements never move, while m_cookbooks holds pointers to those in
 * use. Sorting, removing and clearing touch the pointers only, so a pointer handed out earlier
 * stays valid. Favourites are bare ids, kept in the order of their recipes' positions, and each
 * one is looked up among the current recipes when it is needed.
 */
#include "Game/Houses/Kitchen/KitchenConfig.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Houses/Kitchen/KitchenUtil.h"
#include "Game/Offers/Vip/VipManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int cookbooksOnPage = 6;

// Positions are floats, so a small tolerance stands in for equality: 1.0 and 1.0000001 count as
// one place.
bool isSamePos(float first, float second)
{
    return std::abs(first - second) < 0.000001f;
}
}

// Power

int KitchenConfig::getPowerIncInterval() const
{
    // With 60 seconds set and 15 saved, a step takes 45. KitchenController::updatePower puts its
    // own lower bound of 1 on the result.
    const int seconds = m_powerIncInterval - VipManager::instance()->getPowerIntervalReduceNum();
    return seconds < 0 ? 1 : seconds;
}

// Cookbooks

Cookbook* KitchenConfig::getCookbookById(int id) const
{
    const auto found = std::ranges::find(m_cookbooks, id, &Cookbook::getId);
    return found == m_cookbooks.end() ? nullptr : *found;
}

Cookbook* KitchenConfig::getCookbookByProductId(int itemId) const
{
    const auto found = std::ranges::find(m_cookbooks, itemId, &Cookbook::getProduct);
    return found == m_cookbooks.end() ? nullptr : *found;
}

Cookbook* KitchenConfig::getCookbookByPos(float pos) const
{
    const auto found =
        std::ranges::find_if(m_cookbooks, [pos](const Cookbook* each) { return isSamePos(each->getPos(), pos); });
    return found == m_cookbooks.end() ? nullptr : *found;
}

Cookbook* KitchenConfig::getCookbookByIndex(int index) const
{
    return index >= 0 && index < getCookbookCount() ? m_cookbooks[index] : nullptr;
}

bool KitchenConfig::isDuplicateCookbook(const Cookbook& cookbook) const
{
    // Checks the recipes in use only; one that was removed does not block its id or position.
    return getCookbookById(cookbook.getId()) || getCookbookByPos(cookbook.getPos());
}

// With keepSorted the list must already be in order, since the place is found by binary search.
// Without it the recipe goes to the end, and the caller has to run sortCookbookByPos afterwards.
void KitchenConfig::addCookbook(const Cookbook& cookbook, bool keepSorted)
{
    Cookbook* const added = keep(cookbook);
    // upper_bound puts a recipe behind those with an equal position. The new one is not in the
    // list yet, so writing its position in keep has not disturbed the order searched here.
    const auto place =
        keepSorted ? std::ranges::upper_bound(m_cookbooks, added->getPos(), {}, &Cookbook::getPos) : m_cookbooks.end();
    m_cookbooks.insert(place, added);
}

// Gives the recipe its lasting place in memory. A removed recipe with the same id is overwritten
// and used again, so old pointers to it show the new values. One that is still in use is left
// alone, and the newcomer gets an element of its own.
Cookbook* KitchenConfig::keep(const Cookbook& cookbook)
{
    for (Cookbook& known : m_known)
        if (known.getId() == cookbook.getId() && !std::ranges::count(m_cookbooks, &known))
        {
            known = cookbook;
            return &known;
        }
    return &m_known.emplace_back(cookbook);
}

void KitchenConfig::sortCookbookByPos()
{
    // Stable, so recipes with equal positions keep the order in which they were added.
    std::ranges::stable_sort(m_cookbooks, {}, &Cookbook::getPos);
}

void KitchenConfig::eraseCookbookById(int id)
{
    const auto found = std::ranges::find(m_cookbooks, id, &Cookbook::getId);
    if (found != m_cookbooks.end())
        m_cookbooks.erase(found);
    // Runs even if no recipe was found, which also clears a favourite whose recipe has already
    // gone.
    removeFavoriteCookbook(id);
}

// Drops recipes whose limited time is over or whose product is not in the store data. A product
// without a time limit gives no value for the seconds left, and its recipe stays. One second left
// already counts as over.
void KitchenConfig::removeExpiredTLCookbooks()
{
    std::vector<int> expired;
    std::erase_if(m_cookbooks,
                  [&expired](const Cookbook* cookbook)
                  {
                      StoreData* const product = GlobalData::instance()->getStoreData(cookbook->getProduct());
                      if (!product)
                          return true;
                      const std::optional<int64_t> secondsLeft = KitchenUtil::getSecondsLeft(product);
                      const bool isOver = secondsLeft && *secondsLeft <= 1;
                      if (isOver)
                          expired.push_back(cookbook->getId());
                      return isOver;
                  });
    // The ids were collected first, so the favourites change only after the pass through the
    // recipes has ended.
    for (const int id : expired)
        removeFavoriteCookbook(id);
}

int KitchenConfig::getCookbookPageNOByProductId(int itemId) const
{
    const auto found = std::ranges::find(m_cookbooks, itemId, &Cookbook::getProduct);
    if (found == m_cookbooks.end())
        return 0;
    StoreData* const product = GlobalData::instance()->getStoreData(itemId);
    // A limited product is on page 1 wherever its recipe stands in the list.
    if (product && product->getBoolValue("is_limited"))
        return 1;
    // Six recipes fill a page: index 5 gives 5 / 6 + 1 = 1, and index 6 gives 6 / 6 + 1 = 2.
    return static_cast<int>(found - m_cookbooks.begin()) / cookbooksOnPage + 1;
}

// Favourites

void KitchenConfig::addFavoriteCookbook(int id)
{
    // The recipe must be known, because its position decides the place among the favourites.
    // Unknown ids and repeated ones are ignored.
    const Cookbook* const cookbook = getCookbookById(id);
    if (!cookbook || isFavoriteCookbook(id))
        return;
    const auto isBehind = [this, cookbook](int other)
    {
        const Cookbook* const favourite = getCookbookById(other);
        return favourite && favourite->getPos() > cookbook->getPos();
    };
    // Goes in front of the first favourite with a greater position: with favourites at 1 and 3,
    // one at 2 lands between them. If none is greater, it goes to the end.
    m_favoriteCookbooks.insert(std::ranges::find_if(m_favoriteCookbooks, isBehind), id);
}

void KitchenConfig::removeFavoriteCookbook(int id)
{
    std::erase(m_favoriteCookbooks, id);
}

bool KitchenConfig::isFavoriteCookbook(int id) const
{
    return std::ranges::count(m_favoriteCookbooks, id) > 0;
}

// Leaves m_known alone, because others may still hold pointers into it. When the recipes are read
// again, keep finds the old elements by id and fills them anew.
void KitchenConfig::clear()
{
    m_powerIncInterval = 60;
    m_powerIncrement = 0;
    m_powerLimit = 0;
    m_cookbooks.clear();
    m_favoriteCookbooks.clear();
}

static const auto binding = engine::ScriptClass<KitchenConfig>("Game", "KitchenConfig")
                                .method("getPowerIncInterval", &KitchenConfig::getPowerIncInterval)
                                .method("setPowerIncInterval", &KitchenConfig::setPowerIncInterval)
                                .method("getPowerIncrement", &KitchenConfig::getPowerIncrement)
                                .method("setPowerIncrement", &KitchenConfig::setPowerIncrement)
                                .method("getPowerLimit", &KitchenConfig::getPowerLimit)
                                .method("setPowerLimit", &KitchenConfig::setPowerLimit)
                                .method("getCookbooks", &KitchenConfig::getCookbooks)
                                .method("getCookbookCount", &KitchenConfig::getCookbookCount)
                                .method("getCookbookById", &KitchenConfig::getCookbookById)
                                .method("getCookbookByPos", &KitchenConfig::getCookbookByPos)
                                .method("getCookbookByIndex", &KitchenConfig::getCookbookByIndex)
                                .method("getCookbookByProductId", &KitchenConfig::getCookbookByProductId)
                                .method("isDuplicateCookbook", &KitchenConfig::isDuplicateCookbook)
                                .method("addCookbook", &KitchenConfig::addCookbook)
                                .method("removeExpiredTLCookbooks", &KitchenConfig::removeExpiredTLCookbooks)
                                .method("getCookbookPageNOByProductId", &KitchenConfig::getCookbookPageNOByProductId)
                                .method("clear", &KitchenConfig::clear);
