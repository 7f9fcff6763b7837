#include "Benchmarks/Game/GameScreen.h"
#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <benchmark/benchmark.h>

namespace
{
/// Under 50 ms with 1,000 neighbours: sorts them anew, opens the list and draws its first frame.
void openNeighbors(benchmark::State& state)
{
    const GameScreen screen;
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    for (int i = 0; i < state.range(0); ++i)
    {
        const auto player = engine::Ref<PlayerData>::adopt(new PlayerData);
        player->setUid(("farmer" + std::to_string(i)).c_str());
        player->setName("Farmer " + std::to_string(i));
        player->setLevel(i * 7919 % 100);
        neighbors.getNeighborList()->addObject(player);
    }
    // They have just come: nobody asks the server, and waits for it, again.
    controllers()->getNeighborController()->setNeighborListRefreshTime(QMGameStateController::getServerTime() + 1e6);
    const auto open = [&neighbors]
    {
        neighbors.partitionNeighborList();
        neighbors.setSortingRule(BY_LEVEL);
        return NeighborLayer::create();
    };
    GameScreen::measureOpening(state, open, [](const NeighborLayer&) {});
    CNeighborList::purgeNeighborList();
}
BENCHMARK(openNeighbors)->Arg(10)->Arg(1000)->Unit(benchmark::kMillisecond);
}
