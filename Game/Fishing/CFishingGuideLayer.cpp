#include "Game/Fishing/CFishingGuideLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Fishing/CFishingController.h"

#include <algorithm>

bool CFishingGuideLayer::checkIfNeedShowGuide()
{
    constexpr int lastStep = 18;
    const int step = ServerStoredData::instance()->getIntegerForKey("Fish_Guide_Step", 0);
    const bool hasCaught = controllers()->getFishingController()->getContext()->getFishHistoryDict()->count() > 0;
    m_bInFishGuide = !hasCaught && step >= 0 && step <= lastStep;
    return m_bInFishGuide;
}

void CFishingGuideLayer::hideBait()
{
    CFishingContext* const context = controllers()->getFishingController()->getContext();
    m_hiddenBait = context->getCurrBaitCount();
    context->setCurrBaitCount(0);
}

void CFishingGuideLayer::end()
{
    CFishingContext* const context = controllers()->getFishingController()->getContext();
    if (m_bInFishGuide)
        context->updateCurrBaitCount(std::max(0, m_hiddenBait) - context->getCurrBaitCount());
    m_bInFishGuide = m_bInNetFishGuide = false;
}

bool CFishingGuideLayer::checkIfNeedShowNetGuide()
{
    const CFishingController& fishing = *controllers()->getFishingController();
    return !ServerStoredData::instance()->getBoolForKey("NET_Fish_Guide_Step", false) && !fishing.isNetFishState() &&
           fishing.isNetFishingUnlocked();
}
