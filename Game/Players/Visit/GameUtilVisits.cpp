/*
 * Handles product purchases and the start of a visit to a neighbour's farm. A purchase first asks
 * a script whether several products should be bought at once, and otherwise takes the plain way.
 * Both forms of visitNeighbor go through chooseNeighbor, which checks the neighbour and passes him
 * to the list, before the controller is told which of his farms to open.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Visit/FarmLoaderScene.h"

#include <algorithm>

namespace
{
/// False, and the player stays where he is, when the neighbour can't be visited.
bool chooseNeighbor(PlayerData* neighbor)
{
    if (!neighbor || controllers()->getSceneManager()->isOnTheWay())
        return false;
    if (!GameUtil::canVisit(neighbor->getVersion().c_str()))
    {
        GameUtil::showVisitLimit();
        return false;
    }
    // Asked last, so that a visit refused above doesn't reach the list.
    return CNeighborList::sharedNeighborList()->neighbor(neighbor);
}
}

void GameUtil::buyProduct(StoreData* item)
{
    if (!item)
        return;
    // A piggy bank may come along.
    CLuaHelper::Values results;
    // The script answers with a flag and a list of products. The results start out empty, so they
    // are read only after an answer.
    const bool answered =
        CLuaHelper::executeGlobalFunction("piggy_bank/controller.lua", "onCheckPiggyBank", {item->getId()}, results, 2);
    if (answered && CLuaHelper::getBoolValue(results[0]))
        buyMultipleProduct(item, CLuaHelper::getStringValue(results[1]).c_str());
    else
        QMUtils::buyProduct(item);
}

void GameUtil::buyMultipleProduct(StoreData* item, const char* products)
{
    if (!products || !*products)
        return;
    std::string payload = products;
    // For example, "12,1|13,2" becomes "12_1-13_2".
    std::ranges::replace(payload, ',', '_');
    std::ranges::replace(payload, '|', '-');
    QMUtils::buyMultipleProduct(item, payload);
}

bool GameUtil::canVisit(const char* version)
{
    return CLuaHelper::askBool("common/misc/visitLimit.lua", "visit_limit_canVisitNeighbor", {version});
}

void GameUtil::showVisitLimit()
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // Without a running scene that has children the message is dropped.
    if (!scene || scene->getChildCount() == 0)
        return;
    if (FarmLoaderScene* const loader = FarmLoaderScene::onStage())
        loader->showAlertWindowsForUpgradeVersion();
    else if (GameScene::sharedInstance()->isVisible())
        GameScene::sharedInstance()->showAlertWindowsForUpgradeVersion();
}

SceneType GameUtil::farmToVisit(const PlayerData& neighbor, bool secondFarmFirst)
{
    // The wish for the second farm counts for nothing when the neighbour hasn't unlocked his.
    return secondFarmFirst && neighbor.getIsUnlockSF() ? SceneTypeSecondFarm : SceneTypeDefault;
}

void GameUtil::visitNeighbor(const char* uid, bool secondFarmFirst)
{
    // A null from this lookup ends in chooseNeighbor, so the neighbour can be dereferenced below.
    PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getNeighborByUid(uid);
    if (!chooseNeighbor(neighbor))
        return;
    controllers()->getNeighborController()->visitNeighborFarm(neighbor, farmToVisit(*neighbor, secondFarmFirst), false);
}

void GameUtil::visitNeighbor(PlayerData* player)
{
    if (!chooseNeighbor(player))
        return;
    CNeighborController& neighbors = *controllers()->getNeighborController();
    neighbors.visitNeighborFarm(player, farmToVisit(*player, neighbors.getIslandFarmFirst()), false);
}
