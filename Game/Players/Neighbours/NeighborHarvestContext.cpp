/*
 * Keeps two counters of the harvest bonus in the device's user defaults, loading them on
 * construction and writing them only in save().
 */
#include "Game/Players/Neighbours/NeighborHarvestContext.h"

#include "Engine/Files/UserDefaults.h"

namespace
{
constexpr const char* countKey = "neighbor_currFallingCount";
constexpr const char* percentKey = "neighbor_currPercent";
}

NeighborHarvestContext::NeighborHarvestContext()
{
    load();
}

void NeighborHarvestContext::load()
{
    currFallingCount = engine::UserDefaults::instance()->getInt(countKey, 0);
    // Without a stored value, the percentage starts at initPercent.
    currPercent = engine::UserDefaults::instance()->getInt(percentKey, initPercent);
}

void NeighborHarvestContext::save()
{
    engine::UserDefaults::instance()->setInt(countKey, currFallingCount);
    engine::UserDefaults::instance()->setInt(percentKey, currPercent);
}

// Changes memory only; without save(), the next load() brings the stored values back.
void NeighborHarvestContext::reset()
{
    currFallingCount = 0;
    currPercent = initPercent;
}
