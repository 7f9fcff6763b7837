#pragma once

#include <vector>

class StoreData;

/// The species that a hook or a float can catch, by id. None for any other item.
std::vector<int> getFishOfHook(StoreData* item);
