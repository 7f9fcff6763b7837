/*
 * Decides which panel a request for the kitchen leads to, and where the player goes once the
 * kitchen closes. checkIfNeedOpenKitchen turns the state of the building and the levels into a
 * result, which kitchenCraftPressed maps to a kitchen layer, the construction panel or a hint to
 * build. openKitchen follows the same steps without a cookbook. The closing half shares the return
 * names and the script handler: setKitchenReopen puts a return name aside for a detour, and
 * doCloseReturn uses up the one that is set.
 */
#include "Engine/Base/Values.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Objects/Building/Kitchen.h"
#include "Game/Session/Application/GameApplication.h"

#include <utility>

namespace
{
constexpr int buildingId = 600000;

const StoreData* getBuilding()
{
    return GlobalData::instance()->getStoreData(buildingId);
}

void showConstruction()
{
    // No area and an area of another type both end as null here, so nothing opens in either case.
    if (auto* const kitchen = dynamic_cast<Kitchen*>(CGameMapHelper::getArea(buildingId)))
        kitchen->openIncompleteUI();
}

void suggestBuilding()
{
    getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
    if (HUDLayer* const hud = hudOnScreen())
        hud->delayShowHint(0.5f, buildingId, Zentik::localized("build_kitchen_first"),
                           Zentik::localized("task_go_to_shop"));
}
}

OpenKitchenResult KitchenController::checkIfNeedOpenKitchen(int cookbookId)
{
    const StoreData* const building = getBuilding();
    if (!building)
        return kOpenKitchenFatalError;
    // The tests run from the building to the cookbook, and the first that fails decides. A player
    // below the building's level gets the low level result even if the kitchen stands.
    if (playerLevel() < building->getUnlockLevel())
        return kOpenKitchenLowLevelHaveKitchen;
    if (!CGameMapHelper::getArea(buildingId))
        return kOpenKitchenWithoutKitchen;
    if (!isKitchenComplete())
        return kOpenKitchenIncompleteKitchen;
    const Cookbook* const cookbook = kitchen::config().getCookbookById(cookbookId);
    if (!cookbook)
        return kOpenKitchenFatalError;
    // With a cookbook that unlocks at level 12, a player at level 11 gets the cookbook layer and
    // one at level 12 the cooking layer.
    return playerLevel() < cookbook->getUnlockLevel() ? kOpenKitchenCookbookLayer : kOpenKitchenCookingLayer;
}

void KitchenController::kitchenCraftPressed(int cookbookId)
{
    GameScene* const farm = GameScene::sharedInstance();
    const bool isAtHome = farm->getOwnerScene() == SceneTypeDefault;
    // Away from the home farm none of the checks run, and the cooking layer opens whatever the
    // player's level or the state of the kitchen at home.
    switch (isAtHome ? checkIfNeedOpenKitchen(cookbookId) : kOpenKitchenCookingLayer)
    {
    case kOpenKitchenCookingLayer:
        return farm->showKitchenLayer(cookbookId, -1, true, false, nullptr);
    case kOpenKitchenCookbookLayer:
        return farm->showKitchenLayer(cookbookId, -1, false, false, nullptr);
    case kOpenKitchenWithoutKitchen:
    case kOpenKitchenLowLevelHaveKitchen:
        return suggestBuilding();
    case kOpenKitchenIncompleteKitchen:
        return showConstruction();
    case kOpenKitchenFatalError:
        break;
    }
}

void KitchenController::openKitchen()
{
    const StoreData* const building = getBuilding();
    if (!building)
        return;
    if (playerLevel() < building->getUnlockLevel() || !CGameMapHelper::getArea(buildingId))
        return suggestBuilding();
    if (!isKitchenComplete())
        return showConstruction();
    GameScene::sharedInstance()->showKitchenLayer(0, -1, false, false, nullptr);
}

bool KitchenController::isKitchenComplete()
{
    return CGameMapHelper::getArea(buildingId) && CGameMapHelper::isBuildingFinished(buildingId);
}

void KitchenController::setKitchenReopen(bool reopen)
{
    // Clearing the flag also forgets the cookbook, the page and the favourites view. Setting it
    // moves the return name aside, so that doCloseReturn doesn't find it during the detour. An
    // empty name leaves the one put aside before untouched.
    m_needsReopen = reopen;
    if (!reopen)
    {
        m_lastCookbook = -1;
        m_currentPage = -1;
        m_isInFavoriteBooks = false;
    }
    else if (!m_closeReturnLayer.empty())
        m_lastCloseReturnLayer = std::exchange(m_closeReturnLayer, {});
}

void KitchenController::doCloseReturn()
{
    // What is opened or called may ask for another return.
    const std::string caller = std::exchange(m_closeReturnLayer, {});
    // A layer name takes precedence, and the script handler then stays where it is for a later
    // close.
    if (caller.empty())
    {
        // Taken out of the member before the call, so that the script can set a new handler while
        // this one runs.
        const engine::ScriptHandler handler = std::move(m_closeReturnHandler);
        handler.call({engine::String::create("")});
    }
    else if (caller == "activeNpcOrderLayer")
    {
        CLuaHelper::Values results;
        CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "showActiveNpcLayer", {2}, results, 1);
    }
    else
        getApp()->getFeatureManager()->launch(caller.c_str(), "panel_open.mp3");
}
