/*
 * Links the sheep order scripts with the board on the farm and with the table of point rewards.
 * Requests go out through GetSheepOrder, and shaking goes to the board if the map has one. The
 * reopen mark lives in the scripts' table, while the completion flag lives here. The reward
 * questions compare the player's points with the sorted steps of the configuration.
 */
#include "Game/Progress/Orders/COrderController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Progress/Orders/OrderBoard.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <iterator>

namespace
{
constexpr const char* table = "sheepOrderController"; ///< of the feature's scripts
constexpr const char* field = "reopenType";
constexpr int stepsToBigReward = 8;

OrderBoard* findBoard()
{
    // Null when the map has no such area or it is of another class; the callers then do nothing.
    return dynamic_cast<OrderBoard*>(CGameMapHelper::getArea(OrderBoard::itemId));
}

int getPoints()
{
    return GlobalData::instance()->getPlayerData()->getOrderPoints();
}
}

void COrderController::requestNewOrder(OrderRequestType type, engine::Dictionary* parameters)
{
    QMGameStateController::instance()->syncWebService(new GetSheepOrder(type, parameters));
}

void COrderController::showOrderUI()
{
    if (!getApp()->getLuaService()->getEnabled())
        return;
    Zentik::CFeature* const orders = getApp()->getFeatureManager()->getFeature("sheeporders");
    if (orders && orders->getEnabled())
        CLuaHelper::executeGlobalFunction("sheeporders/launcher.lua", "showSheepOrderLayer");
}

void COrderController::setSheepOrderReopen(bool reopen)
{
    // With scripts disabled the mark is dropped, and getSheepOrderReopen() answers false.
    if (getApp()->getLuaService()->getEnabled())
        getApp()->getLuaService()->setBoolValueToLuaTable(table, field, reopen);
}

bool COrderController::getSheepOrderReopen()
{
    return getApp()->getLuaService()->getEnabled() &&
           getApp()->getLuaService()->getBoolValueFromLuaTable(table, field, false);
}

bool COrderController::isThereOrderBoardOnMap()
{
    return CGameMapHelper::getArea(OrderBoard::itemId);
}

void COrderController::setOrderComplete(bool complete)
{
    // Stored even when no board stands on the map, because a board built later reads it in its
    // constructor.
    m_orderComplete = complete;
    if (complete)
        startOrderBoardAutoShake();
    else
        stopOrderBoardAutoShake();
}

void COrderController::startOrderBoardAutoShake()
{
    if (OrderBoard* const board = findBoard())
        board->startAutoShake();
}

void COrderController::stopOrderBoardAutoShake()
{
    if (OrderBoard* const board = findBoard())
        board->stopAutoShake();
}

bool COrderController::isLastRewardOrHigher(bool whole)
{
    const COrderConfig::PointsMap& rewards = m_orderConfig.getOrderPointsMap();
    if (rewards.empty())
        return false;
    // The map is sorted by points, so rbegin() is the highest step. With steps at 10, 20 and 30,
    // the whole way needs 30 points, otherwise 20 are enough.
    if (whole)
        return getPoints() >= rewards.rbegin()->first;
    // A single reward has no step before it, so the answer is true at any points. Testing the size
    // first also keeps std::next() inside the map.
    return rewards.size() == 1 || getPoints() >= std::next(rewards.rbegin())->first;
}

bool COrderController::willBigReward()
{
    const COrderConfig::PointsMap& rewards = m_orderConfig.getOrderPointsMap();
    const auto next = rewards.upper_bound(getPoints());
    // No step left, or only the last one, counts as big. So does an empty table.
    if (next == rewards.end() || std::next(next) == rewards.end())
        return true;
    // Steps count from 1 here. With ten steps at 10, 20 and so on up to 100, a player with 70
    // points has step 8 ahead, which is big; with 80 points it is step 9, which is not.
    return (std::distance(rewards.begin(), next) + 1) % stepsToBigReward == 0;
}

static const auto numbers = engine::ScriptGlobals("Game")
                                .constant("kGetNextOrderList", kGetNextOrderList)
                                .constant("kRefreshAnOrder", kRefreshAnOrder);

static const auto binding = engine::ScriptClass<COrderController, engine::Object>("Game", "COrderController")
                                .method("requestNewOrder", &COrderController::requestNewOrder, nullptr)
                                .method("isThereOrderBoardOnMap", &COrderController::isThereOrderBoardOnMap)
                                .method("startOrderBoardAutoShake", &COrderController::startOrderBoardAutoShake)
                                .method("stopOrderBoardAutoShake", &COrderController::stopOrderBoardAutoShake)
                                .method("setOrderComplete", &COrderController::setOrderComplete)
                                .method("getOrderComplete", &COrderController::getOrderComplete)
                                .method("setOrderUnlockLevel", &COrderController::setOrderUnlockLevel)
                                .method("getOrderUnlockLevel", &COrderController::getOrderUnlockLevel);
