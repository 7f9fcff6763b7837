#pragma once

#include <list>
#include <map>
#include <vector>

// What the main and the decoration warehouse count alike. Objects are ids, stored last comes first; counts are by item.

/// Places in use: a stack takes one, and what the catalogue doesn't know none.
int countStoragePlaces(const std::map<int, int>& itemCounts);
/// Objects in the item's stack: 1 for what doesn't stack, 0 when none is stored.
int getStoredStack(const std::map<int, int>& itemCounts, int itemId);
/// An item that runs out is forgotten.
void reduceStoredItem(std::map<int, int>& itemCounts, int itemId, int count);
/// The one stored last, 0 for none.
int findStoredObject(const std::list<int>& objects, int itemId);
/// Ids of the items, ascending.
std::list<int> getStoredItems(const std::list<int>& objects);
/// Appends up to so many objects of the item, those stored first.
void chooseStoredFirst(const std::list<int>& objects, int itemId, int count, std::vector<int>& objectIds);
