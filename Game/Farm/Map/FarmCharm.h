#pragma once

#include <vector>

class AreaBase;

/// Counts the player's charm points anew, from what stands on the home farm.
void countCharm(const std::vector<AreaBase*>& objects);
