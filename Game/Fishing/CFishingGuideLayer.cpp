/*
 * Decides from the stored guide step and the catch history whether a tutorial is due, and keeps
 * the player's bait aside while it runs.
 */
#include "Game/Fishing/CFishingGuideLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Fishing/Fishing.h"

#include <algorithm>

bool CFishingGuideLayer::checkIfNeedShowGuide()
{
    constexpr int lastStep = 18;
    const int step = ServerStoredData::instance()->getIntegerForKey("Fish_Guide_Step", 0);
    const bool hasCaught = fishingContext().getFishHistoryDict()->count() > 0;
    // Steps 0 to 18 count as unfinished, and a missing key reads as 0. A single kind of fish in
    // the history rules the tutorial out.
    m_bInFishGuide = !hasCaught && step >= 0 && step <= lastStep;
    return m_bInFishGuide;
}

void CFishingGuideLayer::hideBait()
{
    // Call this once per tutorial: a second call would read the 0 set below and lose the count.
    m_hiddenBait = fishingContext().getCurrBaitCount();
    fishingContext().setCurrBaitCount(0);
}

void CFishingGuideLayer::end()
{
    // Passes the difference to what the barrel holds now. With 10 hidden, 3 paid and 2 in the
    // barrel, that is 7 - 2 = 5. Outside the tutorial the bait is left alone.
    if (m_bInFishGuide)
        fishingContext().updateCurrBaitCount(std::max(0, m_hiddenBait) - fishingContext().getCurrBaitCount());
    m_bInFishGuide = m_bInNetFishGuide = false;
}

bool CFishingGuideLayer::checkIfNeedShowNetGuide()
{
    // Unlike checkIfNeedShowGuide, this only answers and sets no flag.
    return !ServerStoredData::instance()->getBoolForKey("NET_Fish_Guide_Step", false) && !fishing().isNetFishState() &&
           fishing().isNetFishingUnlocked();
}
