/*
 * Plays the same round trip through home farm, a neighbour's farm and second farm over and over,
 * and checks that it leaves nothing behind in memory. Early rounds fill the caches, then the
 * picture names are listed and the noting of memory begins. After the noted rounds come a few
 * unnoted ones and a clearing of the caches. Only then are the pictures compared with the first
 * list and the kept bytes with a limit.
 */
#include "Tests/Play/Reloads.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/SpriteFrameCache.h"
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

#include <algorithm>

using namespace std::chrono_literals;

namespace
{
// Scene and visit are template arguments because Player::waitFor() takes only lambdas without
// captures. Besides the right scene, the farm must be loaded, shown and open to touches, so that
// the next tap of the round can reach it.
template <SceneType type, bool isVisit> bool isOn()
{
    GameScene* const farm = GameScene::sharedInstance();
    return currentScene() == type && GlobalData::instance()->isNeighbor() == isVisit && !getApp()->isOnLoading() &&
           farm->isOnStage() && farm->isVisible() && !farm->getPanZoomLayer()->isTouchLocked();
}

// Begins and ends on the player's own farm, so rounds can follow one another. Each step waits for
// its scene before the next tap, as the buttons belong to the place that was just reached.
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
std::vector<std::string> listTextures(Player& player)
{
    return player.ask(
        []
        {
            std::vector<std::string> names;
            for (engine::Object* const name : *engine::TextureCache::instance()->snapshot()->allKeys())
                names.push_back(static_cast<engine::String*>(name)->text());
            // std::set_difference in play() needs both lists in the same order.
            std::sort(names.begin(), names.end());
            return names;
        });
}
}

void Reloads::play() const
{
    // With the default of 20 noted rounds, the farm makes 10 + 20 + 2 = 32 round trips.
    constexpr int firstRounds = 10;
    constexpr int lastRounds = 2; ///< let go what belongs to the ones before
    constexpr size_t tolerated = 50'000;
    Player player(farmChanges);
    player.pass(2s);
    for (int round = 0; round < firstRounds; ++round)
        goAround(player);
    const std::vector<std::string> textures = listTextures(player);
    player.ask([] { growth::startNoting(); });
    for (int round = 0; round < rounds; ++round)
        goAround(player);
    // Noting ends before the last rounds, so what these allocate themselves isn't counted, while
    // what they release of the noted rounds no longer counts as kept.
    player.ask([] { growth::stopNoting(); });
    for (int round = 0; round < lastRounds; ++round)
        goAround(player);
    // Closed panels leave their pictures in memory until there are too many.
    player.ask(
        []
        {
            engine::SpriteFrameCache::instance()->removeUnused();
            engine::TextureCache::instance()->removeUnused();
        });
    std::vector<std::string> added;
    // Only names that are new since the first list count; a picture that has gone meanwhile is no
    // failure.
    std::ranges::set_difference(listTextures(player), textures, std::back_inserter(added));
    EXPECT_EQ(added, std::vector<std::string>());
    const auto bytes = player.ask([] { return growth::findKept().bytes; });
    EXPECT_LT(bytes, tolerated) << player.ask([] { return growth::findKept().places; });
}
