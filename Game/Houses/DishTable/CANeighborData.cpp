/*
 * Fills the record of a neighbour's dishes from a dictionary, clearing it first so that no value
 * of an earlier neighbour survives.
 */
#include "Game/Houses/DishTable/CANeighborData.h"

#include "Framework/Serialize/IDataObject.h"

void CANeighborData::parse(Zentik::IDataObject* data)
{
    clear();
    if (!data || !data->isDictionary())
        return;
    m_bCanEatNieghborDish = data->getBool("can_eat_dish", false);
    // A dictionary without this key gives 0, while a record that was only cleared has the limit
    // 10.
    m_nTotalCanEatCount = data->getInt32("eat_limit", 0);
    m_nCurrEatCount = data->getInt32("eat_count", 0);
    m_nRewardItemId = data->getInt32("eat_reward", 0);
    Zentik::IDataObject* const byDate = data->getObject("eat_reward_by_date");
    // Without the dated part its three fields keep the 0 from clear().
    if (!byDate)
        return;
    m_nDateRewardItemId = byDate->getInt32("eat_reward", 0);
    m_nDateRewardStartTime = byDate->getInt32("start_time", 0);
    m_nDateRewardEndTime = byDate->getInt32("end_time", 0);
}
