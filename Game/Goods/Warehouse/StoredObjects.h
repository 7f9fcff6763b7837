#pragma once

#include <list>
#include <string>
#include <vector>

/// What lies in a warehouse.
class StoredObjects
{
public:
    /// Object ids, stored last comes first.
    const std::list<int>& getIds() const { return m_ids; }
    void clear() { m_ids.clear(); }

    /// Behind all others, as the server tells them.
    void add(int objectId) { m_ids.push_back(objectId); }
    /// In front of all others. False when it was here already.
    bool store(int objectId);
    void remove(int objectId) { m_ids.remove(objectId); }
    /// The next one of its kind comes to the front. False when it isn't here.
    bool takeOut(int objectId);
    /// Appends up to so many objects of the item, those stored first.
    void choose(int itemId, int count, std::vector<int>& objectIds) const;
    /// The same objects leave.
    std::vector<int> takeOutFirst(int itemId, int count);
    void sort(bool (*isBefore)(int objectId, int otherObjectId)) { m_ids.sort(isBefore); }

    /// Places in use: a stack takes one, and what the catalogue doesn't know none.
    int countPlaces() const;
    int count(int itemId) const;
    /// Objects in the item's stack: 1 for what doesn't stack, 0 when none is stored.
    int getStack(int itemId) const;
    /// The one stored last, 0 for none.
    int find(int itemId) const;
    /// Ids of the items, ascending.
    std::list<int> getItems() const;

    /// The order is kept on the device.
    void saveOrder(const std::string& path) const;
    void loadOrder(const std::string& path);

private:
    std::list<int> m_ids;
};
