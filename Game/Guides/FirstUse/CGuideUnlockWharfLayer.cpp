/*
 * Brings the camera to the fishing wharf, lights it and waits for taps on the light. onEnter()
 * locks and moves the camera, and light() runs at the end of the move. A tap then shows a comic
 * or, if there is none to show, goes straight to fireWork(), which unlocks fishing and sets
 * m_bFireworksDone. With that flag set, the next tap on the light closes the guide and enters the
 * fishing scene.
 */
#include "Game/Guides/FirstUse/CGuideUnlockWharfLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Fx/Fireworks.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

using engine::Point;

namespace
{
CFishingContext* fishing()
{
    return controllers()->getFishingController()->getContext();
}

LayerPanZoom* getCamera()
{
    return GameScene::sharedInstance()->getPanZoomLayer();
}

engine::Node* getWharf()
{
    return getCamera() ? getCamera()->childByTag(kFishingWharfTag) : nullptr;
}

/// Of its picture, in the window.
Point middleInWorld(const engine::Node& node)
{
    const engine::Size& size = node.getContentSize();
    return node.convertToWorldSpace({size.width / 2, size.height / 2});
}
}

CGuideUnlockWharfLayer* CGuideUnlockWharfLayer::create()
{
    return engine::make<CGuideUnlockWharfLayer>();
}

bool CGuideUnlockWharfLayer::init()
{
    if (!Layer::init() || !getWharf())
        return false;
    addSpot();
    return true;
}

/// The farm moves when the guide's turn has come, and not while another popup still shows.
void CGuideUnlockWharfLayer::onEnter()
{
    FarmSpotGuide::onEnter();
    // init() has already seen the wharf, but time can pass before the guide's turn comes, so it is
    // looked up again.
    const engine::Node* const wharf = getWharf();
    if (!wharf)
    {
        // Leaving by an action puts the removal off until onEnter() has returned.
        runAction(engine::RemoveSelf::create());
        return;
    }
    const bool isPad = getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeiPad;
    LayerPanZoom* const camera = getCamera();
    camera->lockTouch();
    // The scale jumps at once and before the way is measured, so middleInWorld() answers for the
    // final zoom. In a window of 1000 x 600, a wharf with its middle at (700, 200) gives a way of
    // (-200, 100).
    camera->setScale(isPad ? 1.6f : 0.8f);
    const engine::Size& window = getContentSize();
    camera->runAction(engine::Sequence::create(
        {engine::MoveBy::create(1, Point(window.width / 2, window.height / 2) - middleInWorld(*wharf)),
         engine::CallFunction::create({this, &CGuideUnlockWharfLayer::light})}));
}

void CGuideUnlockWharfLayer::onExit()
{
    if (getCamera())
        getCamera()->unLockTouch();
    FarmSpotGuide::onExit();
}

void CGuideUnlockWharfLayer::light()
{
    // Runs after the camera's move and again after the fireworks. The place is measured afresh,
    // since the camera is unlocked by the second time and may stand elsewhere.
    if (const engine::Node* const wharf = getWharf())
        lightSpot(middleInWorld(*wharf), 50, middleInWorld(*wharf), 50);
}

void CGuideUnlockWharfLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    constexpr int comic = 28;
    if (!lightSpotContaintTouch(touch))
        return;
    if (m_bFireworksDone)
    {
        // Clearing the queue and leaving the parent can drop the last other references to the
        // guide; this one keeps it alive to the end of the block.
        const engine::Ref<CGuideUnlockWharfLayer> self(this);
        controllers()->getNodeQueueManager()->clearQueue();
        removeFromParent();
        if (!fishing()->getIsInFishingScene())
            CFishingScene::enter();
    }
    // A comic's end lets the fireworks off.
    else if (!GameScene::sharedInstance()->showLightHouseComic(comic))
        fireWork();
}

void CGuideUnlockWharfLayer::fireWork()
{
    constexpr int rockets = 12;
    constexpr float secondsToWatch = 2;
    // The unlock is to be saved once, however often a call arrives.
    if (m_bFireworksDone)
        return;
    if (getCamera())
        getCamera()->unLockTouch();
    putSpotOut();
    if (Fireworks* const fireworks = Fireworks::create(rockets))
        GameScene::sharedInstance()->addChild(fireworks);
    getApp()->getAudioService()->playEffect("celebration_fireworks.mp3");
    // The light stays out while the rockets fly and returns after two seconds to invite the next
    // tap, which finds the flag below set.
    runAction(engine::Sequence::create(
        {engine::Delay::create(secondsToWatch), engine::CallFunction::create({this, &CGuideUnlockWharfLayer::light})}));
    m_bFireworksDone = true;

    // Fishing is marked as unlocked before the wharf's picture and the info bars are refreshed, so
    // a refresh that depends on it sees the new state.
    saveFarmAction("fish_init");
    fishing()->setIsUnlocked(true);
    if (FishingWharf* const wharf = FishingWharf::sharedInstance())
        wharf->resetWharfImage();
    if (HUDLayer* const hud = hudOnScreen())
        hud->refreshInfoBars();
}
