/*
 * Runs five counters of the help given on a neighbour's farm, each against a limit. On entering, a
 * bar goes through the base class's set-up, draws its numbers and connects to its signals of the
 * event centre; these then drive it, through setCounts or infoChanged, until onExit disconnects
 * them. initVal fills showVal, targetVal and maxVal from the neighbour, a controller or a script,
 * and updateNum, where a bar overrides it, passes the numbers to showCounts. The menu item on the
 * icon opens a hint panel with the bar's own delegate.
 */
#include "Game/HUD/InfoBar/NeighbourHelpBars.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/HUD/InfoBar/NeighbourHelpHints.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Objects/CollectingDecorations/CleanDecoHintPanel.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
/// Everybody may give so many; the counter tells of those that only close friends give.
constexpr int freeHelps = 5;

CQMEventCenter* events()
{
    return getApp()->getEventCenter();
}

// A new delegate is made at each call and handed over through autoreleased, so nothing here
// deletes it. Hint needs a constructor without arguments.
template <class Hint> void explain()
{
    CleanDecoHintPanel::show(engine::autoreleased(new Hint));
}

// Goes in two steps, from experience to close friend level and from level to the number of helps.
// initVal and relationExpChanged both use it, so that they compare like with like.
int getFluidLimit(int relationExperience)
{
    const int level = controllers()->getNeighborController()->getCloseFriendLevel(relationExperience);
    return RareSeedsController::getInstance()->getHelpTimesForLevel(level);
}
}

// Connects infoChanged, which takes one number, where the other bars connect setCounts with two:
// the signal renews the count, and the limit is the one that initVal read.
void CKitchenVisitBar::onEnter()
{
    CInfoBar::onEnter();
    updateNum();
    events()->sigEatCountChanged.connect(this, &CInfoBar::infoChanged);
}

// Mirrors onEnter, so that a bar off the scene hears no more changes and one that enters again is
// not connected twice.
void CKitchenVisitBar::onExit()
{
    events()->sigEatCountChanged.disconnect(this);
    CInfoBar::onExit();
}

void CKitchenVisitBar::menuCallback(engine::Object*)
{
    explain<CKitchenVisitHintPanelDelegate>();
}

void CKitchenVisitBar::addIcon()
{
    showIcon("panelui_chicken.png", 0.63f);
    addMenuItem({this, &CKitchenVisitBar::menuCallback}, nullptr);
}

// The dish table must already hold the neighbour data, which is used here without a test. Giving
// showVal and targetVal the same number leaves no gap between the shown count and the real one at
// the start.
void CKitchenVisitBar::initVal()
{
    const CANeighborData& dishes = *CDishTable::getNeighborData();
    showVal = targetVal = dishes.m_nCurrEatCount;
    maxVal = dishes.m_nTotalCanEatCount;
}

void CFriendTreeVisitBar::onEnter()
{
    CInfoBar::onEnter();
    events()->sigFriendTreeCountChanged.connect(this, &CFriendTreeVisitBar::setCounts);
    updateNum();
}

void CFriendTreeVisitBar::onExit()
{
    events()->sigFriendTreeCountChanged.disconnect(this);
    CInfoBar::onExit();
}

void CFriendTreeVisitBar::menuCallback(engine::Object*)
{
    explain<CFriendTreeVisitHintPanelDelegate>();
}

void CFriendTreeVisitBar::addIcon()
{
    showIcon("icon_miyoushu2.png", 0.63f);
    addMenuItem({this, &CFriendTreeVisitBar::menuCallback}, nullptr);
}

// Without a neighbour the three values stay as they were. The limit is asked from a script by the
// neighbour's uid, so it can differ from one neighbour to another.
void CFriendTreeVisitBar::initVal()
{
    const std::string& uid = GlobalData::instance()->getCurrentNeighborSnsid();
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getNeighborByUid(uid.c_str());
    if (!neighbor)
        return;
    showVal = targetVal = neighbor->getFriendTreeHelpCount();
    maxVal = CLuaHelper::askInt("friend_tree/controller.lua", "CFT_GetHelpMaxCount", {uid});
}

void CFriendTreeVisitBar::updateNum()
{
    showCounts(showVal, maxVal);
}

void CBuddyFertilizeBar::onEnter()
{
    CInfoBar::onEnter();
    events()->sigBuddyFertilizeCountChanged.connect(this, &CBuddyFertilizeBar::setCounts);
    updateNum();
}

void CBuddyFertilizeBar::onExit()
{
    events()->sigBuddyFertilizeCountChanged.disconnect(this);
    CInfoBar::onExit();
}

void CBuddyFertilizeBar::menuCallback(engine::Object*)
{
    explain<CBuddyFeritilizeHintPanelDelegate>();
}

void CBuddyFertilizeBar::addIcon()
{
    showIcon("panelui_sort_sf.png", 0.7f);
    addMenuItem({this, &CBuddyFertilizeBar::menuCallback}, nullptr);
}

// Needs a visited neighbour, since the list's pointer is dereferenced at once.
void CBuddyFertilizeBar::initVal()
{
    const NeighborData& visited = *CNeighborList::sharedNeighborList()->neighbor();
    showVal = targetVal = visited.getFertilizersCount();
    maxVal = visited.getFertilizersMaxCount();
}

// Takes the free helps off both numbers for display only; showVal and maxVal keep the full ones.
// With 7 helps of 12 given, the bar shows 2 of 7.
void CBuddyFertilizeBar::updateNum()
{
    showCounts(showVal - freeHelps, maxVal - freeHelps);
}

void CBuddyCleanDecoBar::onEnter()
{
    CInfoBar::onEnter();
    events()->sigBuddyCleanDecoCountChanged.connect(this, &CBuddyCleanDecoBar::setCounts);
    updateNum();
}

void CBuddyCleanDecoBar::onExit()
{
    events()->sigBuddyCleanDecoCountChanged.disconnect(this);
    CInfoBar::onExit();
}

void CBuddyCleanDecoBar::menuCallback(engine::Object*)
{
    explain<CBuddyCleanDecoDelegate>();
}

void CBuddyCleanDecoBar::addIcon()
{
    showIcon("panelui_buddy_clean.png", 1);
    addMenuItem({this, &CBuddyCleanDecoBar::menuCallback}, nullptr);
}

// The two numbers have different owners: the count is looked up under the player's own uid, the
// limit comes from the neighbour being visited, who must exist.
void CBuddyCleanDecoBar::initVal()
{
    const std::string& uid = GlobalData::instance()->getPlayerData()->getUid();
    showVal = targetVal = controllers()->getCollectableDecorationManager()->getCleanCountBySNSID(uid.c_str());
    maxVal = CNeighborList::sharedNeighborList()->neighbor()->getBuddyCleanDecoMaxCount();
}

void CBuddyCleanDecoBar::updateNum()
{
    showCounts(showVal, maxVal);
}

// Two signals bring new counts, and a third one brings relation experience, which may move the
// limit. initVal is called here so that updateNum draws numbers read at this entry.
void CBuddyFluidBar::onEnter()
{
    CInfoBar::onEnter();
    events()->sigBuddyFluidInfoChanged.connect(this, &CBuddyFluidBar::setCounts);
    events()->sigBuddyHelped.connect(this, &CBuddyFluidBar::setCounts);
    events()->sigRelationExpChanged.connect(this, &CBuddyFluidBar::relationExpChanged);
    initVal();
    updateNum();
}

void CBuddyFluidBar::onExit()
{
    events()->sigBuddyFluidInfoChanged.disconnect(this);
    events()->sigBuddyHelped.disconnect(this);
    events()->sigRelationExpChanged.disconnect(this);
    CInfoBar::onExit();
}

void CBuddyFluidBar::menuCallback(engine::Object*)
{
    explain<CBuddyFluidHintPanelDelegate>();
}

void CBuddyFluidBar::addIcon()
{
    showIcon("panelui_shuihu.png", 0.6f);
    addMenuItem({this, &CBuddyFluidBar::menuCallback}, nullptr);
}

void CBuddyFluidBar::initVal()
{
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbor)
        return;
    showVal = targetVal = neighbor->getRareseedsHelpedTimes();
    maxVal = getFluidLimit(neighbor->getRelationExp());
}

void CBuddyFluidBar::updateNum()
{
    showCounts(showVal, maxVal);
}

// Redraws only when the new experience leads to another limit. With maxVal at 3, a limit of 3
// changes nothing, while 4 calls setCounts with the same count and 4.
void CBuddyFluidBar::relationExpChanged(int relationExperience)
{
    if (const int limit = getFluidLimit(relationExperience); limit != maxVal)
        setCounts(showVal, limit);
}
