/*
 * Runs the tree zapper from aiming to the end of the shot. The player drags the farm under a mark
 * in the middle of the screen, and setTouchedAreaBase takes or refuses the tree found there. A
 * grey mark means that there is no valid aim, even though m_target may still hold the refused
 * object. A finger that rests on a good aim starts the laser after a short wait, and lifting it or
 * dragging it away before the shot calls the laser off. The effect then reports back: its start
 * fires the shot, its end sets off the collecting.
 */
#include "Game/Progress/Skills/Cast/SkillFire.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CDynamicPriceContext.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Effect/SkillEffectLaser.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Tip/TipUiUtils.h"

namespace
{
constexpr int ripe = 100;

StoreData* findItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

/// A limited item whose price is premium currency by now.
bool isBoughtInPremiumCurrency(int itemId)
{
    const StoreData* const item = findItem(itemId);
    const int limit = item ? item->getMaximumInstancesAllowed() : 0;
    const DynamicPrice* const price =
        limit > 0 ? CShopController::getDynamicPriceContext()->getDynamicPrice(itemId, limit) : nullptr;
    return price && price->rp_price > 0;
}

/// Null for a tree that may be zapped once it is ripe.
const char* findObstacle(int treeId)
{
    if (SkillManager::sharedInstance()->isInBlacklist(SkillIdTreeZapper, treeId))
        return "skill_tree_fail";
    const StoreData* const item = findItem(treeId);
    // A tree qualifies with a coin price above zero and no premium price; getCoins later takes a
    // percentage of that coin price. One missing from the store is refused too.
    return !item || item->getRpPrice() != 0 || item->getPrice() <= 0 ? "skill_zapper_invalid_target" : nullptr;
}
}

SkillFire* SkillFire::create(SkillControllerBase* controller)
{
    return engine::make<SkillFire>(controller);
}

SkillFire::SkillFire() = default;

SkillFire::~SkillFire() = default;

// The base comes first because aiming reads m_controller for the reward panel, and the mark has to
// be there before setTouchedAreaBase changes its grey mode. A tree that already lies in the middle
// is tried right away.
bool SkillFire::init(SkillControllerBase* controller)
{
    SkillViewBase::init(SkillIdTreeZapper, nullptr, controller);
    // Kept so that onExit can put the light setting back as it was.
    m_wasLightOn = GlobalData::instance()->getIsLightOn();
    GlobalData::instance()->setIsLightOn(true);
    m_aim.show(this, LightSpot::create(0.85f, 0.95f, 100));
    setTouchedAreaBase(findTree());
    SkillEffectLaser* const laser = SkillEffectLaser::create(this);
    m_laser = laser;
    playEffect(laser, 0);
    return true;
}

void SkillFire::onExit()
{
    // Leaving during the dissolve still takes the fired tree off the map; before a shot this call
    // removes nothing.
    removeTargetFromMap();
    unmarkTarget();
    removeHoldTip();
    GlobalData::instance()->setIsLightOn(m_wasLightOn);
    SkillViewBase::onExit();
}

void SkillFire::playEffect(SkillEffectBase* effect, float)
{
    GameMap* const map = mapOnScreen();
    if (effect && map)
        showEffect(effect, map->convertToWorldSpace({}));
}

// The tree under the middle of the screen

AreaBase* SkillFire::findTree() const
{
    GameMap* const map = mapOnScreen();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    return map ? map->getTouchedAreaBase(std::floor(window.width / 2), std::floor(window.height / 2), "trees", false)
               : nullptr;
}

void SkillFire::unmarkTarget()
{
    if (auto* const tree = dynamic_cast<Tree*>(m_target.get()))
        tree->removeGlowEffect();
    removeRewardDetailPanel();
}

// The object becomes m_target even though it is refused, and the grey mark is what blocks firing
// at it. A null reason shows no tip, as when there is no object at all.
void SkillFire::refuse(AreaBase* object, const char* reason)
{
    if (reason)
        showFarmTip(Zentik::localized(reason));
    // Has to run while m_target is still the old tree, or the glow would stay on that one.
    unmarkTarget();
    m_aim.mark->setGrayMode(true);
    removeHoldTip();
    m_target = object;
}

bool SkillFire::setTouchedAreaBase(AreaBase* object)
{
    if (!object)
    {
        refuse(nullptr, nullptr);
        return false;
    }
    auto* const tree = dynamic_cast<Tree*>(object);
    const char* obstacle = "skill_zapper_invalid_target";
    if (!isBoughtInPremiumCurrency(object->getId()))
    {
        if (!tree)
            return false;
        obstacle = findObstacle(tree->getId());
    }
    if (obstacle)
    {
        refuse(object, obstacle);
        return false;
    }
    // Returning before the sound and the glow keeps a drag over the same tree from starting them
    // again and again.
    if (tree == m_target)
        return false;
    if (tree->remainingProcessingTimeInPercentage() < ripe)
    {
        refuse(tree, "skill_zapper_not_ripe");
        return false;
    }
    unmarkTarget();
    m_target = tree;
    getApp()->getAudioService()->playEffect("camera_focus_tree.mp3");
    tree->addGlowEffect();
    tree->runBobbingAnimation(true);
    showRewardDetailPanel();
    showHoldTip();
    m_aim.mark->setGrayMode(false);
    return true;
}

void SkillFire::showHoldTip()
{
    // About 69 days, so in effect the tip stays until removeHoldTip takes it away.
    constexpr float seconds = 6000000;
    Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    if (m_holdTip || !hud)
        return;
    TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("skill_zapper_hold_tip"), 0, seconds);
    if (!tip)
        return;
    tip->setTouchRemove(false);
    hud->addChild(tip);
    m_holdTip = tip;
}

void SkillFire::removeHoldTip()
{
    if (m_holdTip)
        m_holdTip->removeFromParent();
    m_holdTip = nullptr;
}

// A finger that rests fires

bool SkillFire::isFarFromStart(engine::Touch* touch) const
{
    // On a window 640 high the finger may stray 32 before it counts as far.
    return touch->getLocation().distance(m_touchStart) > engine::Director::instance()->getWindowSize().height / 20;
}

void SkillFire::cancelStart()
{
    unschedule({this, &SkillFire::runLaserEffect});
}

// A grey mark still accepts the touch, so that the drag can look for a tree, but schedules no
// shot. With a good aim the touch is refused unless the controller is idle, and m_laserRuns
// refuses it once the laser has started.
bool SkillFire::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    constexpr float rest = 0.1f;
    if (m_laserRuns || isOnWarning(touch))
        return false;
    m_moved = false;
    const bool isAimed = !m_aim.mark->isGrayMode();
    if (!m_target || !isAimed || !m_controller || m_controller->getStatus() != SkillStatusIdle)
        return !isAimed;
    m_touchStart = touch->getLocation();
    scheduleOnce({this, &SkillFire::runLaserEffect}, rest);
    return true;
}

void SkillFire::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    const bool isFar = isFarFromStart(touch);
    if (isFar)
        cancelStart();
    if (m_laserRuns)
    {
        if (m_shot == Shot::None && isFar)
            stopLaserEffect();
        return;
    }
    m_moved = true;
    AreaBase* const tree = findTree();
    if (!tree)
        showTipAtEdge();
    // False can also mean that the tree hasn't changed, so the mark decides: a small move on the
    // same good tree leaves the pending shot alone.
    if (!setTouchedAreaBase(tree) && m_aim.mark->isGrayMode())
        cancelStart();
}

void SkillFire::ccTouchEnded(engine::Touch*, engine::Event*)
{
    cancelStart();
    if (m_laserRuns && m_shot == Shot::None)
        stopLaserEffect();
}

void SkillFire::runLaserEffect(float)
{
    removeRewardDetailPanel();
    m_aim.fadeLight(false);
    m_aim.fadeMark(false);
    // Undone by stopLaserEffect when the laser is called off, or by onSkillEffectStatus when the
    // effect finishes after a shot.
    lockPanZoomTouch();
    m_laserRuns = true;
    if (m_laser)
        m_laser->startPlay(m_target);
}

void SkillFire::stopLaserEffect()
{
    m_touchStart = {};
    showRewardDetailPanel();
    cancelStart();
    if (m_laser)
        m_laser->stopPlay();
    m_aim.fadeLight(true);
    m_aim.fadeMark(true);
    unlockPanZoomTouch();
    m_laserRuns = false;
}

void SkillFire::onSkillEffectStatus(SkillEffectBase*, SkillEffectStatus status)
{
    if (!m_target)
        return;
    if (status == SkillEffectStatusStarted)
        return fireAt(*m_target);
    // After a shot m_laserRuns stays true, so ccTouchBegan accepts no second one in this view.
    if (status != SkillEffectStatusFinished || m_shot != Shot::Fired)
        return;
    m_target->setLaserEffect(false, false);
    removeHoldTip();
    runProduceCollects();
    unlockPanZoomTouch();
}
