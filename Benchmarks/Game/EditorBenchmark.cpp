/*
 * Times a frame in which a selection is dragged in the map editor. It builds and shows a farm of
 * 1,000 equal objects, switches the map to editing, selects the first objects of the map, and then
 * moves them once before each drawn frame. At the end the move is abandoned before the map goes
 * back to its normal state.
 */
#include "Benchmarks/Game/Farm.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Support/MapObjects.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace
{
constexpr int fountain = 2403;
constexpr int busyFarm = 1000;

/// A frame in which the player drags 500 objects of a farm by one tile: under 8 ms.
void moveSelection(benchmark::State& state)
{
    Farm farm({makeItem({fountain, "decorations", 2, 2})}, busyFarm);
    farm.fetch("decorations", fountain);
    farm.build();
    farm.show(0.7f);
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMapStateChanged(GameMapState_mapEdit);
    GameMapEditLayer* const editor = farm.map->getMapEditLayer();
    if (!editor)
        return state.SkipWithError("the editor doesn't open");
    for (int i = 0; i < state.range(); ++i)
        editor->insertToCurrentSelectPlace(farm.map->getObjects()[static_cast<size_t>(i)], false);
    editor->addSelectPopup(false);
    // Turns between 1 and -1, so the selection swings to and fro instead of leaving the land after
    // many rounds.
    int step = 1;
    for (auto _ : state)
    {
        editor->moveSelectAreaBase({0, 0}, {step, step}, false);
        step = -step;
        Director::instance()->drawFrame();
    }
    editor->abandonSelectMove();
    events->sigMapStateChanged(GameMapState_normal);
}
BENCHMARK(moveSelection)->Arg(1)->Arg(500)->Unit(benchmark::kMillisecond);
}
