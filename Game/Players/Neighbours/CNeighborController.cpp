/*
 * Takes the player to neighbours' farms and back out of a visit that is still loading, and also
 * handles help given there, the age and search of the neighbour list, and script handlers.
 * visitNeighborFarm saves the session in m_stateCache before it changes anything, then asks the
 * server for the farm. abandonVisit puts that state back if the new farm has not come yet. Only
 * one state is kept, so each new visit replaces the one before. visitNextNeighbor walks the list
 * and ends in visitNeighborFarm too.
 */
#include "Game/Players/Neighbours/CNeighborController.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Random.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Neighbours/Requests/DismissNeighbor.h"
#include "Game/Players/Neighbours/Requests/GetNeighborData.h"
#include "Game/Players/Visit/FarmLoaderScene.h"
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"
#include "Game/Players/Visit/NeighbourRewardBanner.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Fx/ConstLayer.h"

namespace
{
// The spelling is part of the saved preference: with another key, the choice that players have
// stored would no longer be found.
constexpr const char* islandFirstKey = "VisitNieghborIslandFarmFirst";
}

CNeighborController::CNeighborController()
{
    initIslandFarmFirst();
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigLevelChanged.connect(this, &CNeighborController::levelChanged);
    events->sigNeighborListFetched.connect(this, &CNeighborController::neighborDataRefreshed);
}

CNeighborController::~CNeighborController() = default;

// Visits

bool CNeighborController::visitNeighborFarm(PlayerData* neighbor, SceneType scene, bool fromNeighbor)
{
    // All reasons to refuse are tested before any state changes, so a false result leaves the
    // current visit as it was. A second farm can be visited only if the neighbour has unlocked it.
    if (!neighbor || (scene == SceneTypeSecondFarm && !neighbor->getIsUnlockSF()) ||
        controllers()->getSceneManager()->isOnTheWay())
        return false;

    const SceneType current = currentScene();
    // Needed only for the music, which changes if the new farm is of another kind than the
    // previous one. On the way from neighbour to neighbour, the kind loaded last is compared, not
    // the current scene.
    const SceneType previous = fromNeighbor ? m_neighborLoadingScence : current;
    // The list on a neighbour's farm leads to the next one, too.
    if (!fromNeighbor && !GlobalData::instance()->isNeighbor())
        m_prevSceneBeforeVisitNeighbor = current;
    // Has to come before the lines below, which overwrite the very values that abandonVisit may
    // need again.
    cacheNeighborState();
    if (GameMap* const map = GameScene::hasInstance() ? mapOnScreen() : nullptr)
        map->willSwitchScene();

    m_neighborLoadingScence = scene;
    setVisitingNeighbor(neighbor);
    if (scene != previous)
        GameUtil::playBackGroundSoundIfEnable(scene);
    GlobalData::instance()->setCurrentNeighborSnsid(neighbor->getUid());
    QMGameStateController::instance()->sendNeighborGameStateCall(neighbor->getUid().c_str());
    m_clickingVistNextNeighbor = true;
    return true;
}

bool CNeighborController::visitNextNeighbor()
{
    // True here means that a trip is under way already, not that this call has started one.
    if (controllers()->getSceneManager()->isOnTheWay())
        return true;
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    // The walk below moves the list's current neighbour, so the one on show is held here, to be
    // skipped on the way and put back if nobody can be visited.
    const engine::Ref<PlayerData> shown = neighbors.getCurrentNeighbor();
    // The number of tries is limited by the size of the list, so the walk ends even if it goes in
    // a circle. With A on show, B not visitable and C visitable, the first try skips B and the
    // second visits C.
    for (unsigned tried = 0; tried < neighbors.getNeighborsCount(); ++tried)
    {
        if (!GlobalData::instance()->getNextNeighbor())
            break;
        PlayerData* const next = neighbors.getCurrentNeighbor();
        if (!next || next == shown.get() || !GameUtil::canVisit(next->getVersion().c_str()))
            continue;
        ConstLayer::sharedInstance()->reset();
        return visitNeighborFarm(next, GameUtil::farmToVisit(*next, m_islandFarmFirst), true);
    }
    // What follows is still about the farm that is shown.
    neighbors.neighbor(shown.get());
    return false;
}

void CNeighborController::dismiss(PlayerData& neighbor)
{
    // The request reads the uid and the temporary flag, so it is made before the neighbour leaves
    // the list. The removal does not wait for the server's answer.
    QMGameStateController::instance()->syncWebService(
        new DismissNeighbor(neighbor.getUid().c_str(), neighbor.getIsTemporaryNeighbor()));
    CNeighborList::sharedNeighborList()->removeNeighbor(&neighbor);
}

void CNeighborController::setVisitingNeighbor(PlayerData* neighbor)
{
    m_visitingNeighbor = neighbor;
}

// Keeps the scene the game is in apart from the kind of farm loaded last, as the two can differ
// while a load is running.
void CNeighborController::cacheNeighborState()
{
    const GlobalData& session = *GlobalData::instance();
    m_stateCache = {.isStranger = session.isStranger(),
                    .isNeighbor = session.isNeighbor(),
                    .isContestVisit = session.isFCVisit,
                    .isOnTheWay = m_clickingVistNextNeighbor,
                    .scene = currentScene(),
                    .farm = m_neighborLoadingScence,
                    .neighbor = m_visitingNeighbor,
                    .neighborUid = session.getCurrentNeighborSnsid()};
}

// The counterpart of cacheNeighborState: a value added to one has to be added to the other, or an
// abandoned visit leaves a mix of two farms.
void CNeighborController::revertNeighborState()
{
    GlobalData& session = *GlobalData::instance();
    session.setStranger(m_stateCache.isStranger);
    session.setIsNeighbor(m_stateCache.isNeighbor);
    session.isFCVisit = m_stateCache.isContestVisit;
    m_clickingVistNextNeighbor = m_stateCache.isOnTheWay;
    m_neighborLoadingScence = m_stateCache.farm;
    // The load that has failed took the game to the neighbour's kind of farm already.
    controllers()->getSceneManager()->setCurrentScene(m_stateCache.scene);
    m_visitingNeighbor = m_stateCache.neighbor;
    session.setCurrentNeighborSnsid(m_stateCache.neighborUid);
}

// Stops the load of a neighbour's farm and gives false if none is running. If the new farm has
// come already, there is nothing to return to, and a new state is requested without a neighbour.
// Otherwise the saved state comes back and the player stays at the farm on show.
bool CNeighborController::abandonVisit()
{
    const QMGameLoader* const loader = getApp()->getGameLoader();
    if (!loader || loader->getType() != GameLoadTypeNeighbor)
        return false;
    Zentik::IGameLoadStep* const step = getApp()->getGameLoader()->getCurrentStep();
    // Any step other than the one that loads the neighbour means that the farm has arrived. It is
    // read before forceEndLoad, which ends the load this step belongs to. With no current step the
    // farm counts as not arrived.
    const bool hasFarmCome = step && step->getType() != LOADSTEP_LoadNeighbor;
    getApp()->forceEndLoad();

    FarmLoaderSceneLeader::sharedInstance()->removeFromParent();
    if (FarmLoaderScene* const screen = FarmLoaderScene::onStage())
        screen->removeFromParent();
    // The loading screen is gone, so the farm must take touches again.
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
        camera->unLockTouch();

    // The farm that was shown is gone once the next one has come.
    if (hasFarmCome)
    {
        m_clickingVistNextNeighbor = false;
        QMGameStateController::instance()->sendNeighborGameStateCall(nullptr);
        return true;
    }
    // Compared before revertNeighborState, which overwrites m_neighborLoadingScence. The old music
    // starts again only if the visit had changed it.
    if (m_neighborLoadingScence != m_stateCache.scene)
        GameUtil::playBackGroundSoundIfEnable(m_stateCache.scene);
    revertNeighborState();
    if (m_stateCache.isNeighbor)
    {
        // What the player does there is about the farm that is still shown, and the way on is open.
        CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
        // First tries to make the farm's owner the current neighbour of the list again. If the
        // list does not have the owner, the data is put into the current entry instead.
        if (!neighbors.neighbor(m_visitingNeighbor.get()) && m_visitingNeighbor)
            neighbors.neighbor()->setPlayerData(m_visitingNeighbor.get()); // no neighbour any more
        HUDLayer* const hud = hudOnScreen();
        if (auto* const banner =
                dynamic_cast<NeighbourRewardBanner*>(hud ? hud->childByTag(HUDTag::neighbourRewardBanner) : nullptr))
            banner->openWayOn();
    }
    QMGameStateManager::sharedManager()->stayAt(m_stateCache.isNeighbor ? m_stateCache.neighborUid : "");
    return true;
}

void CNeighborController::setIslandFarmFirst(bool first)
{
    m_islandFarmFirst = first;
    engine::UserDefaults::instance()->setBool(islandFirstKey, first);
    // Written out at once, so the choice is not lost if the game ends soon after.
    engine::UserDefaults::instance()->flush();
}

void CNeighborController::initIslandFarmFirst()
{
    m_islandFarmFirst = engine::UserDefaults::instance()->getBool(islandFirstKey);
}

void CNeighborController::giveBackOwnFarm()
{
    // The swap exchanges two farms, so it may run only while the own one is really replaced.
    if (GlobalData::instance()->isFarmReplaced())
        QMGameStateManager::sharedManager()->swapData();
}

// Help

bool CNeighborController::harvest(int storeId)
{
    if (!GlobalData::instance()->isNeighbor())
        return false;
    // The neighbour visited last goes first; the uid of the current visit is used only when that
    // one is empty.
    const std::string& uid =
        m_lastVisitedNeighborUid.empty() ? GlobalData::instance()->getCurrentNeighborSnsid() : m_lastVisitedNeighborUid;
    if (uid.empty())
        return false;

    NeighborHarvestContext& odds = m_harvestContext;
    constexpr int hundred = 100;
    // The roll goes from 0 to 99 and a roll equal to the percentage still wins: at 20, the rolls 0
    // to 20 do, which is 21 in 100. Once the maximum is reached, no roll can win.
    const bool hasBonus =
        odds.currFallingCount < odds.maxFallingCount && engine::Random::next() % hundred <= odds.currPercent;
    if (hasBonus)
    {
        // The odds sink as bonuses fall. With a maximum of 4 and an initial 20, the first bonus
        // changes nothing, the second and third set 20 / 2 = 10, and the fourth sets the minimum.
        // The half is a whole number, so 15 gives 7.
        ++odds.currFallingCount;
        if (odds.currFallingCount >= odds.maxFallingCount)
            odds.currPercent = odds.minPercent;
        else if (2 * odds.currFallingCount >= odds.maxFallingCount)
            odds.currPercent = odds.initPercent / 2;
    }

    const std::string item = std::to_string(storeId);
    // The item is sent to the server only if it was won, whereas the game event below names it in
    // both cases.
    engine::Dictionary* const parameters =
        hasBonus ? actionParameters({{"friend_id", uid}, {"store_id", item}}) : actionParameters({{"friend_id", uid}});
    saveFarmAction("neighbor_harvest", parameters);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("neighbor_harvest", item));
    return hasBonus;
}

void CNeighborController::neighborAwardAccepted()
{
    // The server is told first and for both kinds of neighbour; what follows only decides the
    // reward. A player who is no buddy brings fixed experience and coins, a buddy a gift package.
    sendNeighborAwardAcceptCall();
    GlobalData& session = *GlobalData::instance();
    if (!session.isBuddy())
    {
        constexpr int experience = 5;
        constexpr int coins = 10;
        session.addExperience(experience);
        session.addGold(coins);
        return;
    }
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    // The package depends on the experience of the relation. No current neighbour counts as
    // package 0, and then no gift is added.
    if (const int package = neighbor ? getVisitPackageIDByEXP(neighbor->getRelationExp()) : 0; package > 0)
        CGiftService::instance()->addGift(package, 1, false, "claim_neighbor_reward");
}

void CNeighborController::sendNeighborAwardAcceptCall()
{
    engine::Dictionary* const parameters =
        actionParameters({{"id", m_lastVisitedNeighborUid}, {"localtime", std::to_string(engine::Clock::seconds())}});
    saveFarmAction("water_plants", parameters);
}

// The list

void CNeighborController::refreshNeighborData()
{
    // The time is taken when the request goes out and not when the answer comes, so the list
    // counts as fresh while the request is still running.
    m_neighborListRefreshTime = QMGameStateController::getServerTime();
    QMGameStateController::instance()->syncWebService(new GetNeighborData);
}

double CNeighborController::getMinRecentHeplerTime() const
{
    // In seconds: 3 * 24 * 60 * 60 = 259200. The subtraction is done with a signed type, so a
    // small server time gives a negative result and does not wrap around.
    constexpr int64_t threeDays = 259200;
    return static_cast<double>(static_cast<int64_t>(QMGameStateController::getServerTime()) - threeDays);
}

bool CNeighborController::isNeighborListCacheExpired(double now) const
{
    // The limit itself still counts as fresh. With a duration of 300 and a refresh at 1000, the
    // list is good at 1300 and expired at 1301.
    return now - m_neighborListRefreshTime >
           GlobalData::instance()->getConfigData()->getNeighborListCacheExpiredDuration();
}

// True means that a search was made, not that somebody was found. A keyword with nothing left
// after the clean-up gives false and keeps the former keyword and results.
bool CNeighborController::searchNeighbors(const std::string& keyword, bool)
{
    const std::string word = GameUtil::preprocessKeyWord(keyword);
    if (word.empty())
        return false;
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    neighbors.searchNeighbors(word);
    // Only words that found somebody go into the recent searches.
    if (neighbors.getSearchedNeighborsCount() > 0)
        addToRecentSearchList(word);
    m_currentKeyword = word;
    return true;
}

// Scripts

int CNeighborController::addNeighborHandler(NeighborEditType type, int handler)
{
    // Ids of 0 and below are not stored, and an id that is known already is not added twice. The
    // caller gets the id back in each case, so the result does not tell whether it was stored.
    if (handler > 0 && !m_neighborHandlers[type].contains(handler))
        m_neighborHandlers[type].emplace(handler, engine::ScriptHandler(handler));
    return handler;
}

void CNeighborController::removeNeighborHandler(NeighborEditType type, int handler)
{
    m_neighborHandlers[type].erase(handler);
}

void CNeighborController::callNeighborLuaEvent(NeighborEditType type)
{
    // The ids are copied first, and each is looked up again just before its call. If handlers 3
    // and 7 are known and 3 removes 7, then 7 is skipped. A handler added during the calls waits
    // for the next event.
    std::vector<int> ids;
    for (const auto& [id, handler] : m_neighborHandlers[type])
        ids.push_back(id);
    // A handler may take itself or others away.
    for (const int id : ids)
        if (const auto found = m_neighborHandlers[type].find(id); found != m_neighborHandlers[type].end())
            found->second.call();
}

void CNeighborController::neighborDataRefreshed()
{
    callNeighborLuaEvent(kNeighborDataRefresh);
}

void CNeighborController::doCloseReturn()
{
    // Moved out of the member before the call, so the handler can set its successor while it runs
    // without that one being lost.
    const engine::ScriptHandler handler = std::move(m_closeReturnHandler);
    handler.call();
}

void CNeighborController::onAddFriendTreeHelpCount(int used, int limit)
{
    getApp()->getEventCenter()->sigFriendTreeCountChanged(used, limit);
}
