/*
 * Lights the task button and holds the guide's turn in the popup queue until the mission panel is
 * closed again. When the spotlight reports its end through the event centre, the guide is stored
 * as shown and a check every 0.1 seconds begins. As soon as the farm scene has no MissionLayer,
 * the check stops and the queue is popped.
 */
#include "Game/Guides/FirstUse/CGuideUseMissionPanel.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

CGuideUseMissionPanel* CGuideUseMissionPanel::create()
{
    return engine::make<CGuideUseMissionPanel>();
}

void CGuideUseMissionPanel::onEnter()
{
    Layer::onEnter();
    // Even with a delay of 0 the scheduler makes the call, so the spotlight is added after
    // onEnter() has returned.
    scheduleOnce({this, &CGuideUseMissionPanel::onCreateLightSpot}, 0);
}

void CGuideUseMissionPanel::onExit()
{
    getApp()->getEventCenter()->sigLightLayerClosed.disconnect(this);
    Layer::onExit();
}

void CGuideUseMissionPanel::onCreateLightSpot(float)
{
    HUDLayer* const hud = hudOnScreen();
    m_pSpotLayer = CLightSpotNodeLayer::create(hud ? hud->getTaskBtn() : nullptr);
    // Without a spotlight no closing signal would come and the queue would wait for good. The
    // guide leaves at once and is not stored as shown.
    if (!m_pSpotLayer)
        return onRemoveSelf(0);
    m_pSpotLayer->setArrowRotation(180);
    addChild(m_pSpotLayer);
    getApp()->getEventCenter()->sigLightLayerClosed.connect(this, &CGuideUseMissionPanel::onLightLayerClosed);
    controllers()->getSecondFarmController()->getContext()->setIsShowingGuide(true);
}

void CGuideUseMissionPanel::onLightLayerClosed(engine::Node* layer)
{
    constexpr float interval = 0.1f;
    // The signal is shared, so the closing of another light layer is passed over.
    if (layer != m_pSpotLayer)
        return;
    schedule({this, &CGuideUseMissionPanel::checkMissionPanelClosed}, interval);
    ServerStoredData::instance()->setBoolForKey("shown_mission_panel_guide", true);
}

void CGuideUseMissionPanel::checkMissionPanelClosed(float)
{
    if (GameScene::sharedInstance()->hasLayer("MissionLayer"))
        return;
    unschedule({this, &CGuideUseMissionPanel::checkMissionPanelClosed});
    scheduleOnce({this, &CGuideUseMissionPanel::onRemoveSelf}, 0);
}

void CGuideUseMissionPanel::onRemoveSelf(float)
{
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}
