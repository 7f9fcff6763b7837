/*
 * Brings the player of a test from one farm to the other and back. Both trips tap a button of the
 * HUD and wait until isOn holds for the farm they lead to, so they must start on the other one.
 */
#pragma once

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

/// Whether the player sees this farm, his own or a neighbour's, and can look around.
template <SceneType type, bool isOwn = true> bool isOn()
{
    // During a change of scenes the answer is no, before the farm is looked at.
    if (!GameScene::hasInstance() || controllers()->getSceneManager()->isOnTheWay())
        return false;
    GameScene* const farm = GameScene::sharedInstance();
    return currentScene() == type && GlobalData::instance()->isMyFarm() == isOwn && farm->isOnStage() &&
           farm->isVisible() && !farm->getPanZoomLayer()->isTouchLocked();
}

inline void goToIsland(Player& player)
{
    player.tap(HUDTag::secondFarm);
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    // Gives the farm time to settle after it can be touched.
    player.pass(std::chrono::seconds(2));
}

inline void goHome(Player& player)
{
    player.tap(HUDTag::switchFarm);
    player.waitFor([] { return isOn<SceneTypeDefault>(); });
    player.pass(std::chrono::seconds(2));
}
