/*
 * Keeps the state that rare plants share and asks the scripts for the rules and the storage.
 * Panels on a neighbour's farm are listed by plant and taken away when the help limit is reached.
 * Touches go to the current care panel unless a plant has claimed them. Collected items gather in
 * m_collectedCounts until a timer hands them to the scripts as one summary, which waits while a
 * harvest slide is going on.
 */
#include "Game/Objects/RareSeeds/RareSeedsController.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Objects/RareSeeds/RareSeedsTakeCareUI.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
constexpr const char* script = "rare_seeds/controller.lua";
constexpr int barnFullAlertTag = 20160217;

PlayerData* visitedNeighbor()
{
    return CNeighborList::sharedNeighborList()->getCurrentNeighbor();
}
}

RareSeedsController* RareSeedsController::getInstance()
{
    static Zentik::Lasting<RareSeedsController> one;
    return one.get();
}

RareSeedsController::RareSeedsController()
{
    CLuaHelper::Values gains;
    // If the script doesn't answer, both gains keep their default of 1.
    if (CLuaHelper::executeGlobalFunction(script, "getExpAndRelationAdd", gains, 2))
    {
        m_expAddForTakeCare = CLuaHelper::getIntValue(gains[0]);
        m_relationAddForTakeCare = CLuaHelper::getIntValue(gains[1]);
    }
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigFluidChanged.connect(this, &RareSeedsController::fluidCountChanged);
    events->sigBuddyHelped.connect(this, &RareSeedsController::buddyHelped);
}

RareSeedsController::~RareSeedsController() = default;

// The new count isn't passed on; the script is only told that something changed.
void RareSeedsController::fluidCountChanged(int)
{
    CLuaHelper::executeGlobalFunction(script, "setFluidCount");
}

// Help on neighbours' farms

int RareSeedsController::getHelpTimesForLevel(int level)
{
    constexpr int unknownLevel = 1;
    CLuaHelper::Values answer;
    // The limits are fetched once and kept, but a failed or empty answer is asked for again next
    // time. Levels count from 0: with the answers 5 and 8, level 1 allows 8.
    if (m_helpTimesByLevel.empty() && CLuaHelper::executeGlobalFunction(script, "getAllHelpTimes", answer, 1))
        for (int i = 0; const std::string& limit : CLuaHelper::getTexts(answer[0]))
            m_helpTimesByLevel[i++] = std::atoi(limit.c_str());
    const auto found = m_helpTimesByLevel.find(level);
    return found == m_helpTimesByLevel.end() ? unknownLevel : found->second;
}

// Without a neighbour the limit counts as reached. With a limit of 3, the third help already makes
// this true.
bool RareSeedsController::isHelpTimeOut(PlayerData* neighbour)
{
    if (!neighbour)
        return true;
    const int level = controllers()->getNeighborController()->getCloseFriendLevel(neighbour->getRelationExp());
    return neighbour->getRareseedsHelpedTimes() >= getHelpTimesForLevel(level);
}

void RareSeedsController::addNeighborUI(RareSeedsTakeCareUI* panel)
{
    // Removing first keeps a plant from being listed twice, and also drops plants that have died.
    // With a null panel that is all that happens.
    removeNeighborUI(panel);
    if (RareSeedsPlant* const plant = panel ? panel->getRareSeedsPlant() : nullptr)
        m_neighborUIPlants.emplace_back(plant);
}

void RareSeedsController::removeNeighborUI(RareSeedsTakeCareUI* panel)
{
    // A panel no longer knows its plant when that dies.
    const RareSeedsPlant* const plant = panel ? panel->getRareSeedsPlant() : nullptr;
    std::erase_if(m_neighborUIPlants, [plant](const auto& each) { return !each || each.get() == plant; });
}

void RareSeedsController::updateNeighborUI()
{
    PlayerData* const neighbour = visitedNeighbor();
    if (!neighbour || !isHelpTimeOut(neighbour))
        return;
    // The list is emptied before the loop, so a removed panel that calls removeNeighborUI can't
    // change what is being walked.
    for (const engine::Weak<RareSeedsPlant>& plant : std::exchange(m_neighborUIPlants, {}))
        if (plant)
            plant->removeChildByTag(RareSeedsPlant::takeCareTag);
}

void RareSeedsController::buddyHelped(int, int)
{
    if (GlobalData::instance()->isBuddy())
        updateNeighborUI();
}

bool RareSeedsController::ifAnimalMachineHelpalbe()
{
    constexpr int firstClass = 4;
    constexpr int lastClass = 5;
    NeighborData* const neighbour = CNeighborList::sharedNeighborList()->neighbor();
    if (!neighbour || !neighbour->getLabUnLock())
        return false;
    const std::vector<int>& classes = neighbour->getClassRecord();
    const auto isMachineClass = [](int each) { return each >= firstClass && each <= lastClass; };
    // One machine class in the neighbour's record is enough, provided that help is still allowed
    // there.
    return std::any_of(classes.begin(), classes.end(), isMachineClass) && !isHelpTimeOut(visitedNeighbor());
}

bool RareSeedsController::tryAnimalMachineHelp()
{
    return CLuaHelper::askBool(script, "RareController_tryAnimalMachineHelp");
}

// The open care panel

void RareSeedsController::setCurrRareSeedsUI(RareSeedsTakeCareUI* panel)
{
    m_currentUI = panel;
}

RareSeedsTakeCareUI* RareSeedsController::getRareSeedsUI() const
{
    return m_currentUI.get();
}

void RareSeedsController::clearTakeCareUI()
{
    m_currentUI = nullptr;
}

RareSeedsTakeCareUI* RareSeedsController::hasUIForPlant(RareSeedsPlant* plant) const
{
    return m_currentUI && m_currentUI->getRareSeedsPlant() == plant ? m_currentUI.get() : nullptr;
}

void RareSeedsController::removeTakeCareUI(RareSeedsPlant* plant)
{
    // Holds the panel until the end, since removeFromParent may release it. A panel whose plant
    // has died goes too, whichever plant is asked about.
    const engine::Ref<RareSeedsTakeCareUI> panel(m_currentUI.get());
    // A panel no longer knows its plant when that dies.
    if (!panel || (panel->getRareSeedsPlant() && panel->getRareSeedsPlant() != plant))
        return;
    // Cleared before the removal, so that code run by it no longer finds this panel as the current
    // one.
    m_currentUI = nullptr;
    panel->removeFromParent();
}

void RareSeedsController::clickedUI(RareSeedsTakeCareUI* panel)
{
    // Only a panel other than the clicked one is made small.
    if (m_currentUI && m_currentUI.get() != panel)
        m_currentUI->showSamllPanel(true);
}

void RareSeedsController::hideBigPanel()
{
    if (m_currentUI && m_currentUI->isOpen())
        m_currentUI->showSamllPanel(true);
}

int RareSeedsController::onTouchTakeCareUIBegan(engine::Touch* touch)
{
    const engine::Ref<RareSeedsTakeCareUI> panel(m_currentUI.get());
    if (!panel)
        return -1;
    const int answer = panel->onTouchBegan(touch);
    // The flag is read after the panel has run, so a plant that claims the touch meanwhile still
    // turns the answer into -1.
    return m_isRareSeedsTouched ? -1 : answer;
}

void RareSeedsController::onTouchTakeCareUIMoved(const engine::Point& point)
{
    // The pot is made on the first move, not when the touch begins, so a mere tap shows none.
    if (!m_dragPot)
    {
        m_dragPot = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_shuihu.png");
        if (m_dragPot)
            GameScene::sharedInstance()->addChild(m_dragPot, BIG_ZORDER);
    }
    if (m_dragPot)
        m_dragPot->setPosition(point);
    if (const engine::Ref<RareSeedsTakeCareUI> panel(m_currentUI.get()); panel)
    {
        panel->onTouchMove();
        panel->showSamllPanel(false);
    }
}

int RareSeedsController::onTouchTakeCareUIEnded(const engine::Point& point)
{
    // The pot goes before the early returns, or it would stay on the scene when the panel has
    // vanished or a plant has the touch.
    if (const auto pot = std::exchange(m_dragPot, nullptr))
        pot->removeFromParent();
    const engine::Ref<RareSeedsTakeCareUI> panel(m_currentUI.get());
    if (!panel || m_isRareSeedsTouched)
        return -1;
    const int answer = panel->onTouchEnd(point);
    return m_isRareSeedsTouched ? -1 : answer;
}

// Collecting

void RareSeedsController::flyToRareLayer(int itemId, float x, float y)
{
    CLuaHelper::executeGlobalFunction(script, "RareController_playFlyToRareAnimation",
                                      {itemId, static_cast<double>(x), static_cast<double>(y)});
}

void RareSeedsController::runCollectAnim(const engine::Point& point, int itemId, int count, bool fromSlide, float delay)
{
    if (itemId < 1 || count < 1)
        return;
    flyToRareLayer(itemId, point.x, point.y);
    // The first item after a shown summary starts a new count; later ones add to it.
    if (!std::exchange(m_isStatisticPending, true))
        m_collectedCounts.clear();
    GameMap* const map = mapOnScreen();
    // During a harvest slide the summary is held back until the map signals. The flag also keeps
    // the slot from being connected again for every item.
    if (fromSlide && !m_isWaitingForMap && map && map->getSlideAction() == Slide_Harvest)
    {
        m_isWaitingForMap = true;
        getApp()->getEventCenter()->sigMapTouched.connect(this, &RareSeedsController::showStatisticLayerReactToGameMap);
    }
    // Whatever is collected meanwhile joins the same summary.
    engine::Scheduler* const scheduler = engine::Director::instance()->getScheduler();
    // Each item restarts the delay. With a delay of 2 s and items at 0 s and 1 s, the summary is
    // due at 3 s.
    scheduler->unschedule({this, &RareSeedsController::showStatisticLayer});
    scheduler->schedule({this, &RareSeedsController::showStatisticLayer}, delay);
    m_collectedCounts[itemId] += count;
}

void RareSeedsController::showStatisticLayerReactToGameMap()
{
    // This only lifts the hold. The timer set by runCollectAnim shows the summary at its next run.
    if (!std::exchange(m_isWaitingForMap, false))
        return;
    getApp()->getEventCenter()->sigMapTouched.disconnect(this);
}

void RareSeedsController::showStatisticLayer(float)
{
    constexpr float nextTry = 1;
    if (!m_isStatisticPending)
        return;
    engine::Scheduler* const scheduler = engine::Director::instance()->getScheduler();
    // The timer repeats, so it is stopped here and set again only if the summary has to wait.
    scheduler->unschedule({this, &RareSeedsController::showStatisticLayer});
    GameScene* const scene = GameScene::sharedInstance();
    // Tries again every second while the slide lasts or the alert is on the scene.
    if (m_isWaitingForMap || scene->childByTag(barnFullAlertTag))
        return scheduler->schedule({this, &RareSeedsController::showStatisticLayer}, nextTry);
    m_isStatisticPending = false;
    scene->removeChildByTag(kRareSeedBarnIconTag);
    // The counts are emptied as they are handed over, so nothing is reported twice.
    rareSeedsStatistic(std::exchange(m_collectedCounts, {}));
}

// The sheets of rare trees

void RareSeedsController::addRareSeeds(int itemId)
{
    // Counts users of the sheet, not seeds in storage; the function of the same name with a count,
    // further down, adds to the storage.
    ++m_textureUsers[itemId];
}

void RareSeedsController::deductRareSeeds(int itemId)
{
    // The count stops at 0, so a surplus call does no harm to later ones.
    const auto found = m_textureUsers.find(itemId);
    if (found != m_textureUsers.end() && found->second > 0)
        --found->second;
}

int RareSeedsController::getRareSeeds(int itemId) const
{
    const auto found = m_textureUsers.find(itemId);
    return found == m_textureUsers.end() ? 0 : found->second;
}

// The storage of rare seeds

int addRareSeeds(int itemId, int count)
{
    return CLuaHelper::askInt(script, "addRareSeeds", {itemId, count});
}

int getRareSeedsCapacity(int itemId)
{
    CLuaHelper::Values room;
    // A negative answer becomes 0, which keeps -1 for a script that failed: -3 from the script
    // means no room, not unknown.
    return CLuaHelper::executeGlobalFunction(script, "getRareSeedsCapacity", {itemId}, room, 1)
               ? std::max(0, CLuaHelper::getIntValue(room[0]))
               : -1;
}

void rareSeedsStatistic(const std::map<int, int>& counts)
{
    // The script gets one flat list, ordered by item: 2 of item 7 and 1 of item 9 become 7, 2, 9,
    // 1.
    CLuaHelper::Values pairs;
    for (const auto& [itemId, count] : counts)
    {
        pairs.emplace_back(itemId);
        pairs.emplace_back(count);
    }
    CLuaHelper::executeGlobalFunction("rare_seeds/RareSeedsStatistic.lua", "rareSeedsStatistic", pairs);
}
