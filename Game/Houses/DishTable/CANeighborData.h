#pragma once

namespace Zentik
{
class IDataObject;
}

/// What the player may eat at the visited neighbour's table.
class CANeighborData
{
public:
    void clear() { *this = {}; }
    /// Without a dictionary it is only cleared.
    void parse(Zentik::IDataObject* data);

    // What scripts see too

    bool m_bCanEatNieghborDish = false;
    int m_nTotalCanEatCount = 10;
    int m_nCurrEatCount = 0;
    int m_nRewardItemId = 0;

    int m_nDateRewardItemId = 0; ///< between the next two
    int m_nDateRewardStartTime = 0;
    int m_nDateRewardEndTime = 0;
};
