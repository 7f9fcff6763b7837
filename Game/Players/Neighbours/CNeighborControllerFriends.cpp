/*
 * Works out friendship levels from experience, asks the server for new or returning neighbours,
 * and keeps the marks for farm cleaning. The level methods read one table of milestones, ordered
 * by level, and rely on the experience in it rising with the level. Requests go out through the
 * game state controller; where an answer matters, the controller connects itself to an event first
 * and disconnects when the answer comes. Ticket counts and cleaning limits are not stored here but
 * asked from a script at each call.
 */
#include "Game/Players/Neighbours/CNeighborController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Neighbours/Requests/GetRandomPlayer.h"
#include "Game/Players/Neighbours/Requests/NotifyInactiveNeighbor.h"
#include "Game/Players/Neighbours/Requests/UserPullBackRequest.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Progress/InviteAwards/PlayerRequests.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

namespace
{
constexpr const char* script = "neighbor_module/controller.lua";
constexpr const char* recommended = "recommend_list";

// Walks the whole list at each call, so callers put cheaper tests first. An index may yield null,
// and such entries are not counted.
template <class Test> int countNeighbors(const Test& fits)
{
    int count = 0;
    const CNeighborList& all = *CNeighborList::sharedNeighborList();
    for (unsigned i = 0; i < all.getNeighborsCount(); ++i)
        if (const PlayerData* const neighbor = all.getNeighborByIndex(i))
            count += fits(*neighbor) ? 1 : 0;
    return count;
}
}

// Close friends

int CNeighborController::getCloseFriendLevel(int exp) const
{
    // The map runs by ascending level, so the loop may stop at the first milestone above exp. With
    // {1: 10, 2: 30, 3: 60}, an exp of 30 gives level 2 and an exp of 5 gives 0, as does an empty
    // table.
    int reached = 0;
    for (const auto& [level, needed] : m_relationExpMilestones)
    {
        if (needed > exp)
            break;
        reached = level;
    }
    return reached;
}

int CNeighborController::getCloseFriendExpMileStoneByLevel(int level) const
{
    const auto found = m_relationExpMilestones.find(level);
    return found != m_relationExpMilestones.end() ? found->second : -1;
}

// Stops at the first milestone above exp, keeping the one before it for the span. With {1: 10, 2:
// 30, 3: 60}, an exp of 40 gives level 3, span 30 and remaining 20. Past the last milestone the
// last level is returned again and remaining is zero or negative: 75 gives level 3 and -15.
int CNeighborController::getNextCloseFriendLevel(int exp, int& span, int& remaining) const
{
    int next = 0;
    int before = 0;
    int needed = 0;
    for (const auto& [level, milestone] : m_relationExpMilestones)
    {
        next = level;
        before = needed;
        needed = milestone;
        if (milestone > exp)
            break;
    }
    span = needed - before;
    remaining = needed - exp;
    return next;
}

int CNeighborController::getMaxCloseExp() const
{
    // The highest level holds the largest milestone only because milestones rise with the level.
    // The result is never below 0.
    return m_relationExpMilestones.empty() ? 0 : std::max(0, m_relationExpMilestones.rbegin()->second);
}

int CNeighborController::getVisitPackageIDByLevel(int level) const
{
    // Negative levels must be turned away before the cast below, which would make them huge and
    // pick the last package.
    if (level < 0 || m_visitPackages.empty())
        return 0;
    // The level is the index itself, so the first entry belongs to level 0. Levels past the end
    // share the last entry: with three packages, level 5 gets index 2.
    return m_visitPackages[std::min(static_cast<size_t>(level), m_visitPackages.size() - 1)];
}

int CNeighborController::getVisitPackageIDByEXP(int exp) const
{
    return getVisitPackageIDByLevel(getCloseFriendLevel(exp));
}

bool CNeighborController::hasCloseFriendReachLevel(int level) const
{
    const int needed = getCloseFriendExpMileStoneByLevel(level);
    return countNeighbors([&](const PlayerData& neighbor) { return neighbor.getRelationExp() >= needed; }) > 0;
}

void CNeighborController::sendConfirmRequest(int type, PlayerData* neighbor)
{
    if (type == 0 || !neighbor)
        return;
    const std::string& uid = neighbor->getUid();
    // Types other than 1 and 2 still send the request, but without a key.
    engine::Dictionary* const parameters =
        type == 1 || type == 2 ? actionParameters({{"neighbor_snsid", uid}, {"key", type == 1 ? "c1" : "c2"}})
                               : actionParameters({{"neighbor_snsid", uid}});
    saveFarmAction("closeFriendConfrim", parameters);
}

bool CNeighborController::addBuddyExp(PlayerData* neighbor, bool showLabel, const engine::Point& point,
                                      engine::Node* node, int amount)
{
    if (!neighbor || amount <= 0 || !neighbor->isBuddy())
        return false;
    // The sum is made in 64 bits because two large int values could overflow before nearestInt
    // brings the result back to int.
    neighbor->setRelationExp(nearestInt(int64_t{neighbor->getRelationExp()} + amount), true);
    // True means that the experience was added, whether or not a label is shown. The label needs
    // the player to be on a neighbour's farm.
    if (!showLabel || !GlobalData::instance()->isNeighbor())
        return true;
    QMAnimation::flyRewards("+" + std::to_string(amount) + " neighbours_xp", point,
                            node ? node : GameScene::sharedInstance(), BIG_ZORDER);
    return true;
}

// Random players

int CNeighborController::getRecentActiveNeighborCount() const
{
    constexpr double day = 86400;
    // A sliding window of 24 hours by server time, not a calendar day, so the device's clock has
    // no say.
    const double since = QMGameStateController::getServerTime() - day;
    return countNeighbors([&](const PlayerData& neighbor) { return neighbor.getLastLoginTime() >= since; });
}

bool CNeighborController::canFetchRandomPlayers() const
{
    return getRecentActiveNeighborCount() < m_randomPlayersNeighborCountLimit;
}

bool CNeighborController::isValidToAddNeighbor() const
{
    // A count of 0 for today closes the feature. The walk through the neighbours comes last and is
    // skipped when an earlier test fails.
    return m_driftBottleTodayTimes >= 1 &&
           GlobalData::instance()->getPlayerData()->getLevel() >= m_driftBottleUnlockLevel && canFetchRandomPlayers();
}

bool CNeighborController::canShowDriftBottleIcon() const
{
    constexpr unsigned manyNeighbors = 150;
    // Two separate limits apply: the length of the whole list, where 150 still passes, and within
    // the last call the number of recently active neighbours.
    return ServerStoredData::instance()->getBoolForKey("accept_friend", true) &&
           CNeighborList::sharedNeighborList()->getNeighborsCount() <= manyNeighbors && isValidToAddNeighbor();
}

void CNeighborController::levelChanged(int level)
{
    // Below the unlock level the icon is left as it is. From that level on it is set either way,
    // since the other conditions may still hide it.
    if (level < m_driftBottleUnlockLevel || !GameScene::hasInstance())
        return;
    if (HUDLayer* const hud = hudOnScreen())
        hud->showDriftBottleIcon(canShowDriftBottleIcon());
}

int CNeighborController::fetchRandomPlayers()
{
    if (!GlobalData::instance()->getConfigData()->getIsMatchingEnabled())
        return 0;
    QMGameStateController::instance()->syncWebService(new GetRandomPlayer(m_randomPlayersMaxCount));
    return m_randomPlayersMaxCount;
}

int CNeighborController::getDriftBottleLastStartTime() const
{
    return ServerStoredData::instance()->getIntegerForKey("Neighbor_Random_Players_Last_Fetch_Time", 0);
}

// One request carries the whole list, so a single uid is also sent as a list of one.
void CNeighborController::askForNeighbors(const std::vector<std::string>& uids, const char* from)
{
    engine::Array* const list = engine::Array::create();
    for (const std::string& uid : uids)
        list->addObject(engine::String::create(uid));
    QMGameStateController::instance()->syncWebService(new AddNeighbor(list, from));
}

// Unlike addRandomPlayers, this doesn't look at the temporary marks; a uid is enough.
int CNeighborController::addRandomPlayer(PlayerData* player)
{
    if (!player || player->getUid().empty())
        return 0;
    askForNeighbors({player->getUid()}, recommended);
    return 1;
}

int CNeighborController::addRandomPlayers(const std::vector<PlayerData*>& players)
{
    std::vector<std::string> uids;
    // Both marks are needed: the player is a temporary neighbour and is being added. Of five
    // players with three marked so, three are asked and 3 is returned; with none marked, no
    // request goes out.
    for (const PlayerData* const player : players)
        if (player && player->getIsTemporaryNeighbor() && player->getIsTemporaryNeighborAdding())
            uids.push_back(player->getUid());
    if (!uids.empty())
        askForNeighbors(uids, recommended);
    return static_cast<int>(uids.size());
}

void CNeighborController::addNeighbor(const char* uid)
{
    // A std::string can't be built from null, so a null uid becomes an empty one, and the request
    // is still sent.
    askForNeighbors({uid ? uid : ""}, "other");
}

void CNeighborController::addNeighborWithCallBack(const char* uid, int handler)
{
    // Without a handler the request goes out alone, and a handler already waiting is kept.
    if (handler > 0)
    {
        m_addNeighborHandler.reset(handler);
        auto& answered = getApp()->getEventCenter()->sigAddNeighborRespond;
        // Disconnecting first keeps a second call from being connected twice, which would answer
        // twice. The connection is made before the request is sent, so the answer finds it in
        // place.
        answered.disconnect(this);
        answered.connect(this, &CNeighborController::onAddNeighborRespond);
    }
    addNeighbor(uid);
}

void CNeighborController::onAddNeighborRespond(bool success)
{
    getApp()->getEventCenter()->sigAddNeighborRespond.disconnect(this);
    // The handler leaves the member before it is called, and the signal is already disconnected.
    // The script may therefore add another neighbour from inside the call without its new handler
    // or connection being lost.
    const engine::ScriptHandler handler = std::move(m_addNeighborHandler);
    handler.call({engine::Boolean::create(success)});
}

// Neighbours who stay away

void CNeighborController::notifyInactiveNeighbor(PlayerData* neighbor)
{
    if (!neighbor)
        return;
    constexpr int loggedIn = 1;
    const int asked = CNeighborList::sharedNeighborList()->neighbor()->getPullBackTimes();
    CSNSManager& network = *controllers()->getSNSManager();
    // The social network is used only while the player is logged in, the neighbour has a platform
    // id and the count isn't above the maximum. Otherwise the game's server is asked directly, and
    // no answer is awaited.
    if (asked > GlobalData::instance()->getConfigData()->getMaxPullBackTimes() ||
        network.getLoginStatus() != loggedIn || neighbor->getPlatformId().empty())
    {
        QMGameStateController::instance()->syncWebService(new NotifyInactiveNeighbor(neighbor->getUid().c_str()));
        return;
    }
    auto& sent = getApp()->getEventCenter()->sigSentRequest;
    sent.disconnect(this);
    sent.connect(this, &CNeighborController::onSentNotifyInactiveNeighborReuqest);
    network.sendRequest(getApp()->getLocalizationManager()->getStringWithString("pullingback_notification_text",
                                                                                neighbor->getName().c_str()),
                        neighbor->getPlatformId());
}

void CNeighborController::onSentNotifyInactiveNeighborReuqest(const std::vector<std::string>& recipients)
{
    getApp()->getEventCenter()->sigSentRequest.disconnect(this);
    const char* const uid = CNeighborList::sharedNeighborList()->neighbor()->getUid().c_str();
    // No recipients means the request reached nobody, so the game's own notification is sent
    // instead.
    if (recipients.empty())
        QMGameStateController::instance()->syncWebService(new NotifyInactiveNeighbor(uid));
    else
        QMGameStateController::instance()->syncWebService(new UserPullBackRequest(uid));
}

// Cleaning

int CNeighborController::getTicketNum() const
{
    return CLuaHelper::askInt(script, "Neighbor_getTicketNum");
}

int CNeighborController::getMaxTicketNum() const
{
    return CLuaHelper::askInt(script, "Neighbor_getMaxTicketNum");
}

void CNeighborController::addTicket(int count)
{
    CLuaHelper::executeGlobalFunction(script, "Neighbor_addTicket", {count});
}

int CNeighborController::getCleanUnlockLevel() const
{
    return CLuaHelper::askInt(script, "Neighbor_getCleanUnlockLevel");
}

int CNeighborController::getMaxSweepNum() const
{
    return CLuaHelper::askInt(script, "Neighbor_getMaxSweepNum");
}

bool CNeighborController::proceedToShow()
{
    return CLuaHelper::askBool(script, "Neighbor_tryOpenNeighbor");
}

void CNeighborController::signalTicketChanged()
{
    // The count is read from the script at this moment, so call this after the tickets have
    // changed. addTicket doesn't send the signal itself.
    getApp()->getEventCenter()->sigTicketChanged(getTicketNum());
}

// A mark of 0 stays in the map as an entry, so the map's size is not the number of chosen farms.
void CNeighborController::setSweeping(const char* uid, int mark)
{
    if (uid)
        m_sweepingMarks[uid] = mark;
}

int CNeighborController::isSweeping(const char* uid) const
{
    const auto found = uid ? m_sweepingMarks.find(uid) : m_sweepingMarks.end();
    return found != m_sweepingMarks.end() ? found->second : 0;
}

int CNeighborController::getSweepingNum() const
{
    // Uses the same test as getSweepingList, so both agree: marks of 1, 0 and 2 give 2.
    return static_cast<int>(std::ranges::count_if(m_sweepingMarks, [](const auto& entry) { return entry.second > 0; }));
}

engine::Array* CNeighborController::getSweepingList() const
{
    engine::Array* const uids = engine::Array::create();
    // The uids come out in the map's sorted order, not in the order they were marked.
    for (const auto& [uid, mark] : m_sweepingMarks)
        if (mark > 0)
            uids->addObject(engine::String::create(uid));
    return uids;
}
