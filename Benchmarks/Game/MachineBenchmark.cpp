/*
 * Times a frame of a farm on which each object is a dairy at work. The records get their raw
 * material and start time through the farm's callback, before the map is built from them, and the
 * timed loop does nothing but draw. The run with 0 machines gives the cost of the bare land, to be
 * taken off that with 200.
 */
#include "Benchmarks/Game/Farm.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Renderer.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <benchmark/benchmark.h>

namespace
{
constexpr int dairy = 2201;
constexpr const char* milk = "2105";
constexpr const char* cheese = "2211";

// Raw materials are lists within a list, so a single id needs a list of its own; products are
// added as plain ids.
engine::Array* listOf(const char* id)
{
    engine::Array* const list = engine::Array::create();
    list->addObject(engine::String::create(id));
    return list;
}

engine::Ref<StoreData> makeDairy()
{
    const auto item = engine::Ref<StoreData>::adopt(new StoreData);
    item->setId(dairy);
    item->setType("gear");
    item->setKind("gear");
    item->setIntValue("size_x", 6);
    item->setIntValue("size_y", 6);
    // Long enough that no machine finishes while frames are measured.
    item->setIntValue("collect_in", 1'000'000);
    item->get_all_rawMaterials()->addObject(listOf(milk));
    item->get_all_products()->addObject(engine::String::create(cheese));
    return item;
}

/// 200 working machines take less than 2 ms of the main thread a frame.
void runMachines(benchmark::State& state)
{
    Farm farm({makeDairy()}, state.range(),
              [](AreaData& record)
              {
                  record.curr_rawMaterials->addObject(listOf(milk));
                  record.setStartTime(static_cast<int64_t>(QMGameStateController::getServerTime()));
              });
    // The dairy names its product by id only, so the catalogue gets a record under that id before
    // the map is built.
    const auto product = engine::Ref<StoreData>::adopt(new StoreData);
    product->setId(std::atoi(cheese));
    product->setType("products");
    GlobalData::instance()->getStoreDict()->setObject(product, cheese);
    Farm::fetch("gear", dairy);
    farm.build();
    farm.show(0.7f);
    for (auto _ : state)
        engine::Director::instance()->drawFrame();
    state.counters["draw calls"] = engine::g_uNumberOfDraws;
}
BENCHMARK(runMachines)->Arg(0)->Arg(200)->Unit(benchmark::kMicrosecond);
}
