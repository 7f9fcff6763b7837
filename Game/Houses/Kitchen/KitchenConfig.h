#pragma once

#include "Game/Houses/Kitchen/Cookbook.h"

#include <list>
#include <vector>

/// All cookbooks, the favourites, and the rules of kitchen power.
///
/// A cookbook keeps its place in memory for good, so panels and scripts may hold on to it: one that is removed keeps
/// its last state, and one that comes back is the same again.
class KitchenConfig
{
public:
    virtual ~KitchenConfig() = default;

    /// Seconds for one step of power, less what the player's VIP level saves.
    int getPowerIncInterval() const;
    void setPowerIncInterval(int seconds) { m_powerIncInterval = seconds; }
    int getPowerIncrement() const { return m_powerIncrement; }
    void setPowerIncrement(int power) { m_powerIncrement = power; }
    int getPowerLimit() const { return m_powerLimit; }
    void setPowerLimit(int power) { m_powerLimit = power; }
    void addPowerLimit(int delta) { m_powerLimit += delta; }

    const std::vector<Cookbook*>& getCookbooks() const { return m_cookbooks; }
    int getCookbookCount() const { return static_cast<int>(m_cookbooks.size()); }
    /// Null when there is none, as the next three.
    Cookbook* getCookbookById(int id) const;
    Cookbook* getCookbookByProductId(int itemId) const;
    Cookbook* getCookbookByPos(float pos) const;
    Cookbook* getCookbookByIndex(int index) const;
    /// One with that id or place is there already.
    bool isDuplicateCookbook(const Cookbook& cookbook) const;
    void addCookbook(const Cookbook& cookbook, bool keepSorted);
    void sortCookbookByPos();
    void eraseCookbookById(int id);
    void removeExpiredTLCookbooks();
    /// The page, from 1, that shows the product; 0 for none.
    int getCookbookPageNOByProductId(int itemId) const;

    const std::vector<int>& getFavoriteCookbooks() const { return m_favoriteCookbooks; }
    void addFavoriteCookbook(int id);
    void removeFavoriteCookbook(int id);
    bool isFavoriteCookbook(int id) const;
    bool hasFavoriteCookbook() const { return !m_favoriteCookbooks.empty(); }

    void clear();

private:
    Cookbook* keep(const Cookbook& cookbook);

    int m_powerIncInterval = 60;
    int m_powerIncrement = 0;
    int m_powerLimit = 0;
    std::list<Cookbook> m_known; ///< also those that were removed
    std::vector<Cookbook*> m_cookbooks;
    std::vector<int> m_favoriteCookbooks;
};
