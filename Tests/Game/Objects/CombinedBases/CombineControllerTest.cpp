/*
 * Tests two duties of CombineController: deciding when a machine yields a by-product, and putting
 * a neighbour's bases ahead of their parts in the map data. The first is checked by counting over
 * many products, the second by the order of the records. The controller and the session are
 * shared, so each test puts back what it changed.
 */
#include "Game/Objects/CombinedBases/CombineController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Farm/Map/MapData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/MapObjects.h"

namespace
{
constexpr int cheese = 12;
constexpr int whey = 13;

// One plug-in record serves all calls within a test, so whatever it and the controller remember
// carries on from product to product.
class ByProducts : public ActionQueue
{
protected:
    ~ByProducts() override { combining.clear(); }

    /// Of so many products.
    std::vector<int> produce(int count, const MachineByProductConfig& config)
    {
        combining.addByProductConfig(plugIn->getId(), config);
        std::vector<int> byProducts;
        for (int i = 0; i < count; ++i)
        {
            // An output of the call that these tests don't look at.
            bool rolled = false;
            byProducts.push_back(combining.willProduceByProduct(cheese, plugIn, rolled));
        }
        return byProducts;
    }

    CombineController& combining = *controllers()->getCombineController();
    const engine::Ref<AreaData> plugIn = makeRecord({.id = 60}, 0, 0);
};
}

TEST_F(ByProducts, ComeAsOftenAsPromised)
{
    // A chance of 30 means exactly 30 in each hundred, not an average, so both hundreds are
    // counted. A save_time of 1000 is beyond the 200 products and can't add any.
    const std::vector<int> some = produce(200, {.id = whey, .triger_id = 0, .save_time = 1000, .chance = 30});
    EXPECT_EQ(std::count(some.begin(), some.begin() + 100, whey), 30);
    EXPECT_EQ(std::count(some.begin() + 100, some.end(), whey), 30);

    // With a chance of 0 only save_time can bring one: 12 products at one in 4 make 3. As id is 0,
    // the by-product is the product itself.
    const std::vector<int> rare = produce(12, {.id = 0, .triger_id = cheese, .save_time = 4, .chance = 0});
    EXPECT_EQ(std::count(rare.begin(), rare.end(), cheese), 3) << "every fourth at the latest";

    // Three waiting products fill the tray, and then even a chance of 100 gives 0.
    for (int i = 0; i < 3; ++i)
        plugIn->curr_products->addObject(engine::String::create(std::to_string(whey)));
    EXPECT_EQ(produce(1, {.id = whey, .triger_id = 0, .save_time = 1, .chance = 100}).front(), 0) << "its tray is full";
}

TEST_F(ActionQueue, ANeighboursBasesAreMadeBeforeTheirParts)
{
    enum Object : int
    {
        Part = 3,
        Base = 7
    };
    GlobalData* const session = GlobalData::instance();
    CombineController& combining = *controllers()->getCombineController();
    MapData* const farm = session->getNeighborMapData();
    // The part goes in first, so the base can lead only if the adjustment moves it.
    for (const int oid : {Part, Base})
        farm->addObject(makeRecord({}, 0, 0, oid).get());
    combining.createCombineData(Base);
    session->swapMapData();
    session->setIsNeighbor(true);
    combining.adjustBaseMapDataPosition();
    EXPECT_EQ(static_cast<AreaData*>(farm->getDataArray()->first())->getObjectId(), Base);

    // Flag and map data are both set back, since the session outlives this test.
    session->setIsNeighbor(false);
    session->swapMapData();
    farm->clearAll();
    combining.clear();
}
