/*
 * Keeps popups in one sorted list and lets checkNodeQueue() put the first of them on the farm
 * scene when the player is free. Pushing or popping an entry starts the scheduled check again, and
 * the next popup appears from there, not from the pop itself. While m_isShowing is set, the first
 * entry is the popup on the screen, and the code that removes that entry must clear the flag too.
 * Mask and HUD are shared by the popups: show() sets them for each one, and they go back to normal
 * when the queue runs empty or the next popup has to wait.
 */
#include "Game/UI/Panel/CNodeQueueManager.h"

#include "Engine/Action/Fade.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/GuideTag.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/Drops/RandomItemWindow.h"
#include "Game/Players/SocialNetwork/LogIn/FacebookConnectingLayer.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <typeinfo>

namespace
{
constexpr int connectingPanelZ = 10;
constexpr float dimmingSeconds = 0.4f;
constexpr uint8_t dimmedOpacity = 127;

RandomItemWindow* asRandomItem(const CNodeQueueManager::PN& entry)
{
    return dynamic_cast<RandomItemWindow*>(entry.node.get());
}

/// The farm, a guide, a skill or a notice has the player's whole attention.
bool isPlayerBusy()
{
    // Used without a check: checkNodeQueue() asks only after it has found the farm scene, which is
    // this same object.
    const GameScene* const farm = GameScene::sharedInstance();
    const GameMap* const map = farm->getGameMapLayer();
    // A tour covers the whole screen: a popup below it would be seen, but take no touches.
    // The guide to the island's boat locks touches only when the camera has arrived there.
    const bool isOnTour = farm->childByTag(GuideTag::secondFarmLetter) || farm->childByTag(GuideTag::taskGuideMask) ||
                          CTaskGuideLayer::isInProgress(TaskGuideGoToSecondFarm);
    return isOnTour || (map && map->getState() == GameMapState_mapEdit) || CTaskGuideLayer::isLockingTouch() ||
           SkillManager::sharedInstance()->isRunningSkill() ||
           ConstLayer::sharedInstance()->childByTag(ConstLayer::noticeBoardTag);
}

void removeMask(engine::Node* scene)
{
    scene->removeChildByTag(KMaskTag, true);
}

/// On the farm that is in use.
void showHUD(engine::Node* scene)
{
    // Any other scene is left alone, as is a farm without a HUD.
    engine::Node* const hud = scene == GameScene::sharedInstance() ? scene->childByTag(KHUDTag) : nullptr;
    if (hud)
        hud->setVisible(true);
}

/// While the next popup has to wait, the player needs the farm.
void uncover(engine::Node* scene)
{
    // The mask is the sign that a popup has covered the farm. Without one there is nothing to
    // undo, so repeated checks cost little while the queue waits.
    if (!scene->childByTag(KMaskTag))
        return;
    removeMask(scene);
    showHUD(scene);
}

void addMask(engine::Node* scene, int zOrder)
{
    MaskLayer* const mask = MaskLayer::create();
    scene->addChild(mask, zOrder, KMaskTag);
    // Starts invisible and fades to 127 of 255, about half, in 0.4 seconds.
    mask->setOpacity(0);
    mask->runAction(engine::FadeTo::create(dimmingSeconds, dimmedOpacity));
}

/// Also one that was never shown may have actions, which would keep it alive.
void takeAway(engine::Node* popup, bool cleanup)
{
    if (popup->getParent())
        popup->removeFromParent(cleanup);
    else if (cleanup)
        popup->cleanup();
}

FacebookConnectingLayer* getConnectingPanel()
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // Null also when the child with this tag is of another class, so callers need just one check.
    return scene ? dynamic_cast<FacebookConnectingLayer*>(scene->childByTag(KFacebookConnectingTag)) : nullptr;
}
}

CNodeQueueManager::CNodeQueueManager() = default;

CNodeQueueManager::~CNodeQueueManager() = default;

// Sorts the popup in behind those of the same priority, so equals keep their order of arrival.
// With 5, 3, 3, 0 waiting, a new 3 lands right before the 0.
void CNodeQueueManager::pushNodeToQueue(engine::Node* node, int zOrder, int priority, bool hideHUD, bool showMask)
{
    if (!node || node->getParent())
        return;
    getApp()->getCrashHandler()->reportCrashDebugMessage(0, "pushNodeToQueue,  type:%s", typeid(*node).name());
    const auto isLess = [](int priority, const PN& entry) { return priority > entry.priority; };
    // m_isShowing counts as 1 here and leaves the popup on the screen out of the search. Even a
    // more urgent one goes behind it, and the first entry stays the one that shows.
    const auto place = std::upper_bound(m_queue.begin() + m_isShowing, m_queue.end(), priority, isLess);
    m_queue.insert(place, {node, zOrder, priority, hideHUD, showMask});
    startScheduleCheck();
}

void CNodeQueueManager::dropFirst(bool cleanup)
{
    // A copy, not a reference: its Ref keeps the node alive after the entry is erased, until
    // takeAway() is done.
    const PN first = m_queue.front();
    m_queue.erase(m_queue.begin());
    m_isShowing = false;
    CTaskGuideLayer::setShown(true);
    // Comes last, so that code which runs as the node leaves finds the queue and the flag already
    // up to date.
    takeAway(first.node, cleanup);
}

// An empty queue counts as success. False means that the entry is still there, because the farm
// scene is gone.
bool CNodeQueueManager::popNodeFromQueue(bool cleanup)
{
    if (m_queue.empty())
        return true;
    // Held by a Ref, because the scene is used again after the popup has been taken away.
    const engine::Ref<engine::Node> scene = getDisplayNodeScene();
    if (!scene)
        return false;
    dropFirst(cleanup);
    startScheduleCheck();
    checkRemoveMaskLayer(scene);
    return true;
}

// Works in two passes: first the matching entries leave the queue, then their nodes leave the
// scene. A node that calls back into the queue on its way out can't upset the first loop that way.
void CNodeQueueManager::removeNodeByTag(int tag)
{
    engine::Ref<engine::Node> scene;
    std::vector<PN> removed;
    // Runs from the back, so an erased entry doesn't shift those still to be looked at.
    for (size_t i = m_queue.size(); i-- > 0;)
    {
        if (m_queue[i].node->getTag() != tag)
            continue;
        // Only the first entry can be on the screen, so the flag goes with it.
        if (i == 0)
        {
            m_isShowing = false;
            CTaskGuideLayer::setShown(true);
        }
        removed.push_back(m_queue[i]);
        m_queue.erase(m_queue.begin() + static_cast<int>(i));
    }
    for (const PN& entry : removed)
    {
        // Has to be read before takeAway(), which cuts the node off from its parent. Entries that
        // only waited have none, and then mask and HUD stay as they are.
        if (entry.node->getParent())
            scene = entry.node->getParent();
        takeAway(entry.node, true);
    }
    if (scene)
        checkRemoveMaskLayer(scene);
}

void CNodeQueueManager::clearQueue()
{
    // The result of the pop ends the loop when there is no farm scene; otherwise it would run
    // forever on an entry that can't be removed.
    while (!m_queue.empty() && popNodeFromQueue(true))
        ;
    // The pops clear the mask only when they empty the queue. This also covers a queue that was
    // empty from the start.
    if (engine::Node* const scene = getDisplayNodeScene())
        removeMask(scene);
}

void CNodeQueueManager::startScheduleCheck()
{
    // Takes out the earlier registration first, so that repeated calls leave just one.
    stopScheduleCheck();
    engine::Director::instance()->getScheduler()->schedule({this, &CNodeQueueManager::checkNodeQueue}, 0);
}

void CNodeQueueManager::stopScheduleCheck()
{
    engine::Director::instance()->getScheduler()->unschedule({this, &CNodeQueueManager::checkNodeQueue});
}

// One round of the queue: drop a popup that has gone, then wait, or show the next one. front()
// needs no check for an empty queue while m_isShowing is set, since the flag is cleared together
// with the first entry.
void CNodeQueueManager::checkNodeQueue(float)
{
    // A popup that went with its scene, or by itself, must not hold up the others.
    if (m_isShowing && !m_queue.front().node->getParent())
        popNodeFromQueue(true);
    const engine::Ref<engine::Node> scene = getDisplayNodeScene();
    // Without a farm scene the pop above fails too. The entry and the flag then stay until a later
    // round finds a farm.
    if (m_isShowing || m_queue.empty() || !scene)
        return;
    // Checking is off at first, so nothing shows before enableCheckNode(). Popups pushed earlier
    // wait in the queue.
    if (!m_checkingEnabled || isPlayerBusy())
        return uncover(scene);

    const PN& first = m_queue.front();
    const RandomItemWindow* const items = asRandomItem(first);
    // A window with no items left was counted into an earlier one by mergeRandomItems(), so it
    // goes without being shown.
    if (items && items->getItemNum() < 1)
    {
        popNodeFromQueue(true);
        // Leave at once: the pop has erased the entry that first refers to. The next round looks
        // at the one behind it.
        return;
    }
    if (first.priority == AUTO_SHOW_LAYER_PRIORITY && GameScene::sharedInstance()->hasLayer())
        return uncover(scene);
    if (!first.node->getParent())
        show(scene);
}

void CNodeQueueManager::show(engine::Node* scene)
{
    // A copy, since adding the popup to the scene may run code that changes the queue, and a
    // reference would then point into moved or erased entries.
    const PN first = m_queue.front();
    m_isShowing = true;
    // Before the popup is added, so that the window enters the scene with the full count.
    mergeRandomItems();
    if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        hud->setVisible(!first.hideHUD);
    // The mask of the popup before may still be there, as it stays while others wait. A new one is
    // needed for this popup's z order, or none at all.
    removeMask(scene);
    if (first.showMask)
    {
        // Added ahead of the popup and with the same z order, so that the popup comes to lie above
        // it.
        addMask(scene, first.zOrder);
        CTaskGuideLayer::setShown(false);
    }
    scene->addChild(first.node, first.zOrder);
}

// Adds the counts of waiting windows with the same name to the one about to show. With 3 here and
// 2 and 4 waiting, it tells 9 and the others drop to 0. Those stay in the queue, and in its size,
// until checkNodeQueue() reaches them.
void CNodeQueueManager::mergeRandomItems()
{
    RandomItemWindow* const shown = asRandomItem(m_queue.front());
    if (!shown)
        return;
    for (size_t i = 1; i < m_queue.size(); ++i)
    {
        RandomItemWindow* const other = asRandomItem(m_queue[i]);
        if (!other || other->getName() != shown->getName() || other->getItemNum() < 1)
            continue;
        // Added in 64 bits, because the sum of two int counts may not fit into an int.
        shown->setItemNum(nearestInt(int64_t{shown->getItemNum()} + other->getItemNum()));
        other->setItemNum(0);
    }
}

bool CNodeQueueManager::isNodeQueueTop(engine::Node* node) const
{
    return !m_queue.empty() && m_queue.front().node == node;
}

engine::Node* CNodeQueueManager::getDisplayNodeScene() const
{
    return GameScene::sharedInstance();
}

// Does nothing while popups wait, so the mask stays up from one popup to the next.
void CNodeQueueManager::checkRemoveMaskLayer(engine::Node* scene)
{
    if (!m_queue.empty() || !scene)
        return;
    removeMask(scene);
    showHUD(scene);
}

void CNodeQueueManager::showSNSConnectingLayer()
{
    // Uses the running scene rather than the farm, so the panel can also appear where the queue
    // can't show anything.
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene || scene->childByTag(KFacebookConnectingTag))
        return;
    if (FacebookConnectingLayer* const panel = FacebookConnectingLayer::create())
        scene->addChild(panel, connectingPanelZ, KFacebookConnectingTag);
}

void CNodeQueueManager::hideFacebookConnectingLayerCloseButton()
{
    if (FacebookConnectingLayer* const panel = getConnectingPanel())
        panel->hideCloseButton();
}

void CNodeQueueManager::closeFacebookConnectingLayer()
{
    if (FacebookConnectingLayer* const panel = getConnectingPanel())
        panel->removeFromParent();
}

// The values behind a method stand in for arguments that a script leaves out. A method pointer
// doesn't carry the defaults of the header, so 0, 0, true, true for pushNodeToQueue and false for
// popNodeFromQueue are repeated here and must change together with them.
static const auto binding =
    engine::ScriptClass<CNodeQueueManager, engine::Object>("Game", "CNodeQueueManager")
        .method("pushNodeToQueue", &CNodeQueueManager::pushNodeToQueue, 0, 0, true, true)
        .method("popNodeFromQueue", &CNodeQueueManager::popNodeFromQueue, false)
        .method("removeNodeByTag", &CNodeQueueManager::removeNodeByTag)
        .method("clearQueue", &CNodeQueueManager::clearQueue)
        .method("isNodeQueueTop", &CNodeQueueManager::isNodeQueueTop)
        .method("getNodeQueueSize", &CNodeQueueManager::getNodeQueueSize)
        .method("enableCheckNode", &CNodeQueueManager::enableCheckNode)
        .method("disableCheckNode", &CNodeQueueManager::disableCheckNode)
        .method("startScheduleCheck", &CNodeQueueManager::startScheduleCheck)
        .method("stopScheduleCheck", &CNodeQueueManager::stopScheduleCheck)
        .method("checkNodeQueue", &CNodeQueueManager::checkNodeQueue, 0.0f)
        .method("getDisplayNodeScene", &CNodeQueueManager::getDisplayNodeScene)
        .method("checkRemoveMaskLayer", &CNodeQueueManager::checkRemoveMaskLayer)
        .method("showSNSConnectingLayer", &CNodeQueueManager::showSNSConnectingLayer)
        .method("hideFacebookConnectingLayerCloseButton", &CNodeQueueManager::hideFacebookConnectingLayerCloseButton)
        .method("closeFacebookConnectingLayer", &CNodeQueueManager::closeFacebookConnectingLayer);
