#include "Tests/Play/Reloads.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Render/TextureCache.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Play/Growth.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
template <SceneType type, bool isVisit> bool isOn()
{
    GameScene* const farm = GameScene::sharedInstance();
    return currentScene() == type && GlobalData::instance()->isNeighbor() == isVisit && !getApp()->isOnLoading() &&
           farm->isOnStage() && farm->isVisible() && !farm->getPanZoomLayer()->isTouchLocked();
}

void goAround(Player& player)
{
    player.ask([] { getApp()->startLightLoad(false); });
    player.waitFor([] { return isOn<SceneTypeDefault, false>(); });
    player.pass(2s);
    player.ask([] { GameUtil::visitNeighbor("juniper", false); });
    player.waitFor([] { return isOn<SceneTypeDefault, true>(); });
    player.pass(2s);
    player.tap(HUDTag::backHomeItem);
    player.waitFor([] { return isOn<SceneTypeDefault, false>(); });
    player.pass(2s);
    player.tap(HUDTag::secondFarm);
    player.waitFor([] { return isOn<SceneTypeSecondFarm, false>(); });
    player.pass(2s);
    player.tap(HUDTag::switchFarm);
    player.waitFor([] { return isOn<SceneTypeDefault, false>(); });
    player.pass(2s);
}

/// Pictures that the game has in memory.
int countTextures(Player& player)
{
    return player.ask([] { return engine::TextureCache::instance()->snapshot()->count(); });
}
}

void Reloads::play() const
{
    constexpr int firstRounds = 10;
    constexpr int lastRounds = 2; ///< let go what belongs to the ones before
    constexpr size_t tolerated = 50'000;
    Player player(farmChanges);
    player.pass(2s);
    for (int round = 0; round < firstRounds; ++round)
        goAround(player);
    const int textures = countTextures(player);
    player.ask([] { growth::startNoting(); });
    for (int round = 0; round < rounds; ++round)
        goAround(player);
    player.ask([] { growth::stopNoting(); });
    for (int round = 0; round < lastRounds; ++round)
        goAround(player);
    EXPECT_LE(countTextures(player), textures);
    const auto bytes = player.ask([] { return growth::findKept().bytes; });
    EXPECT_LT(bytes, tolerated) << player.ask([] { return growth::findKept().places; });
}
