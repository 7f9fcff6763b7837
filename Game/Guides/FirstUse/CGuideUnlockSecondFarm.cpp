/*
 * Runs a guide in two stages: a speaking panel first, then a camera trip that ends with a light on
 * the target. The panel's button calls guideButtonPressed(), which drops the panel and looks for
 * the target by its tag. showLightPot() adds the dark spot and starts the camera, and light()
 * follows when the move is over. From then on a tap inside the light clears the queue and tries to
 * open the second farm. The camera's touch lock, set in moveFarm(), is lifted in onExit().
 */
#include "Game/Guides/FirstUse/CGuideUnlockSecondFarm.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideIntroductionLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

using engine::Point;

CGuideUnlockSecondFarm* CGuideUnlockSecondFarm::create()
{
    return engine::make<CGuideUnlockSecondFarm>();
}

CGuideUnlockSecondFarm::CGuideUnlockSecondFarm() = default;

CGuideUnlockSecondFarm::~CGuideUnlockSecondFarm() = default;

bool CGuideUnlockSecondFarm::init()
{
    if (!Layer::init())
        return false;
    initIntroduceLayer("sf_unlock_tutorial_message1", "sf_unlock_tutorial_button1");
    return true;
}

void CGuideUnlockSecondFarm::onExit()
{
    FarmSpotGuide::onExit();
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
        camera->unLockTouch();
}

// Words

CGuideIntroductionLayer* CGuideUnlockSecondFarm::speak(const char* hintKey, const char* buttonKey)
{
    CGuideIntroductionLayer* const panel = CGuideIntroductionLayer::create();
    panel->m_pGuideDelegate = this;
    panel->setNPCHint(Zentik::localized(hintKey));
    panel->setButtonText(Zentik::localized(buttonKey));
    addChild(panel);
    return panel;
}

void CGuideUnlockSecondFarm::initIntroduceLayer(const char* hintKey, const char* buttonKey)
{
    m_pIntroduceLayer = speak(hintKey, buttonKey);
}

void CGuideUnlockSecondFarm::guideButtonPressed()
{
    if (m_pIntroduceLayer)
        m_pIntroduceLayer->removeFromParent();
    // From here on ccTouchBegan() claims the touches, as it goes by this pointer.
    m_pIntroduceLayer = nullptr;
    lightBuilding(kShipTag);
}

// The way to the target

void CGuideUnlockSecondFarm::lightBuilding(int tag)
{
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    const engine::Node* const building = camera ? camera->childByTag(tag) : nullptr;
    if (!building)
    {
        // With nothing to light there would be nothing to tap, so the guide gives up its turn in
        // the queue.
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
        return;
    }
    const engine::Size& size = building->getContentSize();
    showLightPot(building->getPosition() + Point(size.width / 2, size.height / 2), {100, 100});
}

// Needs the pan-zoom layer to exist; lightBuilding() has checked that before it gets here.
void CGuideUnlockSecondFarm::moveFarm(const Point& target, float scale, float seconds, float zoomSeconds,
                                      const engine::Callback<>& done)
{
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    setContentSize(window);
    camera->lockTouch();

    // The zoom changes where the target lies in the window, so the way is measured at the final
    // scale, and the old scale is put back for the animation to start from. In a window 1000 wide,
    // a target that would land at x = 700 gives a way of -200.
    const float scaleBefore = camera->getScale();
    camera->setScale(scale);
    const Point way = Point(window.width / 2, window.height / 2) - camera->convertToWorldSpace(target);
    camera->setScale(scaleBefore);
    // The move and the zoom run side by side, and done waits for the move alone. The zoom must
    // therefore not be the longer one: showLightPot() passes 2 and 1.8 seconds, so the scale is at
    // rest when the light comes on.
    camera->runAction(
        engine::Sequence::create({engine::MoveBy::create(seconds, way), engine::CallFunction::create(done)}));
    camera->runAction(engine::ScaleTo::create(zoomSeconds, scale));
}

void CGuideUnlockSecondFarm::showLightPot(const Point& target, const Point&)
{
    addSpot();
    moveFarm(target, getApp()->getGraphicsContext()->adjustedScale(0.8f), 2, 1.8f,
             {this, &CGuideUnlockSecondFarm::light});
}

void CGuideUnlockSecondFarm::light()
{
    // moveFarm() has made this layer as large as the window, so its middle is the place the target
    // was brought to.
    const engine::Size& size = getContentSize();
    const Point middle(size.width / 2, size.height / 2);
    lightSpot(middle, 100, middle, 50);
}

// The tap on the ship

bool CGuideUnlockSecondFarm::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return !m_pIntroduceLayer;
}

void CGuideUnlockSecondFarm::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!lightSpotContaintTouch(touch))
        return;
    controllers()->getNodeQueueManager()->clearQueue();
    GameScene::sharedInstance()->tryOpenSecondFarm();
}
