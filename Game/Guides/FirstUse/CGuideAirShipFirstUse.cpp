/*
 * Introduces the airship station in two stages. On entering, a speaker explains it; the button
 * then removes the speaker and asks for the building to be lit. showLightPot moves the farm and,
 * when that is done, onCreateLightSpot puts a spotlight on the station. When that spotlight
 * reports through the event centre that it has closed, the guide takes itself off the node queue.
 */
#include "Game/Guides/FirstUse/CGuideAirShipFirstUse.h"

#include "Engine/Base/Array.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideIntroductionLayer.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

namespace
{
// Null or a childless node gives null, so calls can be nested without checks in between.
engine::Node* firstChildOf(const engine::Node* node)
{
    const engine::Array* const children = node ? node->getChildren() : nullptr;
    return children && children->count() > 0 ? static_cast<engine::Node*>(children->objectAtIndex(0)) : nullptr;
}

engine::Node* getStation()
{
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    return camera ? camera->childByTag(kAirShipTriggerTag) : nullptr;
}
}

CGuideAirShipFirstUse* CGuideAirShipFirstUse::create()
{
    return engine::make<CGuideAirShipFirstUse>();
}

bool CGuideAirShipFirstUse::init()
{
    if (!Layer::init())
        return false;
    GameScene::sharedInstance()->closePanel("BalloonTransport");
    return true;
}

void CGuideAirShipFirstUse::onEnter()
{
    // The spotlight takes the touches itself.
    Layer::onEnter();
    m_pAirshipIntroLayer = speak("sf_introduction_airship_firstload", "OK");
    // Stored as soon as the introduction appears, so a guide that is left early still counts as
    // shown.
    ServerStoredData::instance()->setBoolForKey("shown_first_use_airship", true);
}

void CGuideAirShipFirstUse::onExit()
{
    // Once off the stage the guide must no longer be called for closing light layers.
    getApp()->getEventCenter()->sigLightLayerClosed.disconnect(this);
    CGuideUnlockSecondFarm::onExit();
}

void CGuideAirShipFirstUse::guideButtonPressed()
{
    if (m_pAirshipIntroLayer)
        m_pAirshipIntroLayer->removeFromParent();
    m_pAirshipIntroLayer = nullptr;
    lightBuilding(kAirShipTriggerTag);
}

// Uses the target alone and ignores the extent. The scale before adjustment is 1 on an iPad and
// 0.5 elsewhere.
void CGuideAirShipFirstUse::showLightPot(const engine::Point& target, const engine::Point&)
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const bool isPad = graphics->getResolutionType() == Zentik::ResolutionTypeiPad;
    moveFarm(target, graphics->adjustedScale(isPad ? 1 : 0.5f), 1, 0.8f,
             {this, &CGuideAirShipFirstUse::onCreateLightSpot});
}

void CGuideAirShipFirstUse::onCreateLightSpot()
{
    // The farm takes time to move, and the guide may have left the stage by then.
    if (!isOnStage())
        return;
    m_pSpotLayer = CLightSpotNodeLayer::create(firstChildOf(firstChildOf(getStation())));
    // Without a spotlight no closing signal would come to end the guide, so it leaves the queue
    // now.
    if (!m_pSpotLayer)
        return onRemoveSelf(0);
    m_pSpotLayer->setArrowRotation(0);
    addChild(m_pSpotLayer);
    getApp()->getEventCenter()->sigLightLayerClosed.connect(this, &CGuideAirShipFirstUse::onLightLayerClosed);
}

void CGuideAirShipFirstUse::onLightLayerClosed(engine::Node* layer)
{
    // The signal reports other light layers too, and those are ignored. Removal waits for the
    // scheduler, so the guide isn't taken away while the signal is still calling it.
    if (layer == m_pSpotLayer)
        scheduleOnce({this, &CGuideAirShipFirstUse::onRemoveSelf}, 0);
}

void CGuideAirShipFirstUse::onRemoveSelf(float)
{
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}
