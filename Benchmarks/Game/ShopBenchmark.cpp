/*
 * Times how long the shop takes to open on its decorations, first frame included. FullShop writes
 * made-up items both to the shared catalogue and to the shop's list, from which the shop then
 * fills its own data. GameScreen opens and removes the window in each round, and only the opening
 * is timed.
 */
#include "Benchmarks/Game/GameScreen.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/ShopLayer.h"

#include <benchmark/benchmark.h>

namespace
{
/// A shop with so many things to buy, most of them decorations.
class FullShop
{
public:
    explicit FullShop(int64_t items)
    {
        CShopController* const shop = controllers()->getShopController();
        shop->getStoreList().clear();
        // Items take these types in turn, so three of six are decorations: 51 of 100 items, since
        // the last four begin a new turn.
        constexpr const char* types[] = {"decorations", "decorations", "decorations", "seeds", "animals", "gear"};
        for (int i = 0; i < items; ++i)
        {
            const auto item = engine::Ref<StoreData>::adopt(new StoreData);
            item->setId(firstItem + i);
            item->setType(types[i % std::size(types)]);
            item->setName("Thing " + std::to_string(i));
            item->setIntValue("price", 10 + i);
            // Mixes the positions, so that the items don't come in order. Of 100 items, numbers 14
            // and 15 get 98 and 5. No position comes twice, because 7 shares no factor with 100 or
            // 10,000.
            item->setFloatValue("store_pos", static_cast<float>(i * 7 % items));
            GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(item->getId()));
            shop->getStoreList().push_back(item);
        }
        shop->fillShopData(SceneTypeDefault);
        ShopConfigImp::purgeSharedConfigImp();
    }
    // Empties the shared lists while the screen and its services still stand, since members are
    // destroyed after this body.
    ~FullShop()
    {
        controllers()->getShopController()->getStoreList().clear();
        controllers()->getShopController()->getShopDict()->removeAll();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

private:
    static constexpr int firstItem = 500000;

    // As a member it is ready before the constructor's body, which already uses the controllers
    // and the shared data.
    const GameScreen m_screen;
};

/// Under 50 ms with 10,000 items, its first frame included. Cells are made for what is seen only.
void openShop(benchmark::State& state)
{
    const FullShop shop(state.range(0));
    const int decorations = ShopConfigImp::getShopTypeIndex("Decorations");
    GameScreen::measureOpening(
        state,
        [=] { return ShopLayer::create(0, decorations, 0, false, false, false, nullptr, false, nullptr, nullptr); },
        [&](ShopLayer& window) { state.counters["cells"] = window.getShopCells()->count(); });
}
BENCHMARK(openShop)->Arg(100)->Arg(10000)->Unit(benchmark::kMillisecond);
}
