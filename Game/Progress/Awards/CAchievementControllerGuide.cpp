/*
 * Decides whether to queue the guide that shows where achievements live. Lasting reasons against
 * it, a reward claimed before or a guide already shown, set m_guideSettled, so that later calls
 * return at once. Passing ones leave it unset, and the next call tries again.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementGuideLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

bool CAchievementController::showAchievementGuideIfNeed()
{
    if (m_guideSettled || CGuideService::sharedInstance()->isInGuideMode())
        return false;
    if (m_context.getAchievementRewardedOnce())
    {
        m_guideSettled = true;
        return false;
    }
    // Fishing or being away from the home farm will end, so nothing is settled here.
    if (hud::isFishing() || !isOnHomeFarm() || GlobalData::instance()->isNeighbor())
        return false;
    if (ServerStoredData::instance()->getBoolAndCheckLocal(CAchievementGuideLayer::shownKey, false))
    {
        m_guideSettled = true;
        return false;
    }
    AchievementHouse* const house = AchievementHouse::sharedInstance();
    if (!house || !house->isAchievementHouseVisible() || GameScene::sharedInstance()->hasLayer("CAchievementLayer") ||
        m_context.getRewardsToGet() < 1)
        return false;
    CAchievementGuideLayer* const guide = CAchievementGuideLayer::create();
    if (!guide)
        return false;
    constexpr int zOrder = 10;
    controllers()->getNodeQueueManager()->pushNodeToQueue(guide, zOrder, 0, false, false);
    // Set only once the guide is queued; a guide that could not be created may be tried again.
    m_guideSettled = true;
    return true;
}
