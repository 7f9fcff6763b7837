/*
 * Shows the cast net over the sea, plays its two animation sequences and turns a tap on it into
 * collecting the catch. init() loads the layout with its animation manager, onEnter() starts
 * touches and sets the delegate, and exit() undoes both. throwNet() plays the cast, whose end
 * comes back through completedAnimationSequenceNamed(), which brings up the quick finish tip and
 * goes over to resting. Touches are passed on to the scene, and a release on the net either brings
 * up the tip or finishes the net and collects the fish.
 */
#include "Game/Fishing/Scene/CNetFishingUI.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <string_view>

namespace
{
constexpr const char* castSequence = "start";
constexpr const char* restingSequence = "idle";
}

CNetFishingUI* CNetFishingUI::create()
{
    return engine::make<CNetFishingUI>();
}

bool CNetFishingUI::init()
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    getApp()->getTextureManager()->loadTextureSheet(fishingFile("fishing_net.plist"));
    engine::AnimationManager* animations = nullptr;
    m_net = getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fishing_net.ccbi"), this, &animations);
    m_animations = animations;
    // The other methods use both members without a check, so a missing one has to fail here.
    if (!m_net || !m_animations)
        return false;
    setContentSize(window);
    m_net->setPosition(0.57f * window.width, 0.65f * window.height);
    addChild(m_net.get(), 1, FishingSceneTagCastNet);
    // When net fishing is already under way, the net rests at once; otherwise throwNet() starts
    // the cast.
    if (fishing().isNetFishing())
        m_animations->runAnimationsForSequenceNamed(restingSequence);
    return true;
}

void CNetFishingUI::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
    m_animations->setDelegate(this);
}

void CNetFishingUI::onExit()
{
    // The owner may have called exit() before, so its steps must bear being run twice.
    exit();
    Node::onExit();
}

void CNetFishingUI::exit()
{
    m_animations->setDelegate(nullptr);
    stopTouches(this);
}

void CNetFishingUI::throwNet()
{
    // The delegate from onEnter() must be set by the time the cast ends, or the change to resting
    // never comes.
    m_net->setVisible(true);
    m_animations->runAnimationsForSequenceNamed(castSequence);
}

void CNetFishingUI::completedAnimationSequenceNamed(const char* name)
{
    // Compares the text, not the pointers. The end of the resting sequence is ignored here too.
    if (std::string_view(name) != castSequence)
        return;
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->popNetFishingQuickOpFinishTip();
    m_animations->runAnimationsForSequenceNamed(restingSequence);
}

bool CNetFishingUI::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    CFishingScene* const scene = CFishingScene::getInstance();
    if (!scene || !isVisible() || !containsTouchLocation(touch, m_net.get()))
        return false;
    scene->touchQuickFinishBegin(touch);
    return true;
}

void CNetFishingUI::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->touchQuickFinishMove(touch);
}

void CNetFishingUI::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    CFishingScene* const scene = CFishingScene::getInstance();
    if (!scene)
        return;
    // Read while the scene still takes the touch as going on, so this must stay ahead of
    // touchQuickFinishEnd().
    const bool isOnTip = scene->isTouchQuickFinish(touch);
    scene->touchQuickFinishEnd(touch);
    // A release on the tip is left to the scene, and a finger that slid off the net collects
    // nothing.
    if (isOnTip || !containsTouchLocation(touch, m_net.get()))
        return;
    if (!fishingContext().checkIfNetFishingFinished())
        return scene->popNetFishingQuickOpFinishTip();
    scene->finishNetFishingUI();
    fishing().collectNetFish();
}
