/*
 * Works out who was the first to clean a decoration yesterday and what can be done with it now,
 * from its two lists of cleaners and its flags.
 */
#include "Game/Objects/CollectingDecorations/CollectableDecorationData.h"

#include "Game/Common/GlobalData.h"

const char* CollectableDecorationData::getCleanPlayerSnsid() const
{
    return yesterdayCleaners.empty() ? nullptr : yesterdayCleaners.front().c_str();
}

// At a neighbour's, a cleaning today outweighs the cleanable flag. On neither kind of farm the
// last state stays.
int CollectableDecorationData::getDecorationState()
{
    if (GlobalData::instance()->isNeighbor())
        m_state = !todayCleaners.empty() ? DecorationStateCanCollectable
                  : m_cleanable          ? DecorationStateCanClean
                                         : DecorationStateCannotClean;
    else if (GlobalData::instance()->isMyFarm())
        m_state = yesterdayCleaners.empty() ? DecorationStateCanClean
                  : m_canCollected          ? DecorationStateCanCollectable
                                            : DecorationStateHaveCollectabled;
    return m_state;
}
