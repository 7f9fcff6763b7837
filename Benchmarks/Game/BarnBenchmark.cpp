/*
 * Measures opening the barn window with few and with many kinds of goods. FullBarn registers
 * made-up products in the global store and puts some of each into the barn, then GameScreen times
 * the creation of the window. Store and barn are shared by the whole program, so the destructor
 * empties both for the next run.
 */
#include "Benchmarks/Game/GameScreen.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/StoreLayer.h"

#include <benchmark/benchmark.h>

namespace
{
constexpr int firstProduct = 500000;

/// A barn with so many kinds of goods.
class FullBarn
{
public:
    explicit FullBarn(int64_t kinds)
    {
        for (int i = 0; i < kinds; ++i)
        {
            const auto product = engine::Ref<StoreData>::adopt(new StoreData);
            product->setId(firstProduct + i);
            product->setType("products");
            product->setName("Fruit " + std::to_string(i));
            product->setIntValue("sell_for", 5);
            GlobalData::instance()->getStoreDict()->setObject(product, std::to_string(product->getId()));
            // Amounts run from 1 to 40 and start again: kind 45 gets 6.
            controllers()->getBarnController()->addProductToStore(product->getId(), 1 + i % 40, SceneTypeDefault);
        }
        controllers()->getBarnController()->onEnter();
    }
    ~FullBarn()
    {
        controllers()->getBarnController()->clear();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

private:
    // As a member it is made before the constructor's body runs and destroyed after the
    // destructor's, so the screen is there whenever the controllers are used.
    const GameScreen m_screen;
};

/// Under 50 ms with 1,000 kinds, its first frame included.
void openBarn(benchmark::State& state)
{
    const FullBarn barn(state.range(0));
    GameScreen::measureOpening(
        state, [] { return StoreLayer::create(0, "", 0); },
        [&](StoreLayer& window) { state.counters["rows"] = window.numberOfCellsInTableView(nullptr); });
}
BENCHMARK(openBarn)->Arg(10)->Arg(1000)->Unit(benchmark::kMillisecond);
}
