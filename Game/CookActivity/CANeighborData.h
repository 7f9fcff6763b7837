#pragma once

namespace Zentik
{
class IDataObject;
}

/// What the player may eat at the visited neighbour's table.
class CANeighborData
{
public:
    CANeighborData() { clear(); }

    void clear();
    void parse(Zentik::IDataObject* data);

    // What scripts see too

    bool m_bCanEatNieghborDish;
    int m_nTotalCanEatCount;
    int m_nCurrEatCount;
    int m_nRewardItemId;

    int m_nDateRewardItemId; ///< between the next two
    int m_nDateRewardStartTime;
    int m_nDateRewardEndTime;
};
