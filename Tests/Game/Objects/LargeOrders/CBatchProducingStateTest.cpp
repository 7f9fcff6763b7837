/*
 * Tests the rules of large orders directly on their state and controller, without a screen. A
 * fixture stops the clock and registers one machine item; a test then moves the time by exact
 * seconds or fills the barn and the machine by hand. The store, the orders and the barn outlive a
 * test, so whatever is put into them has to be taken out again.
 */
#include "Game/Objects/LargeOrders/CBatchProducingState.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/GetInitData_BatchProducing.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/MapObjects.h"

namespace
{
constexpr int apple = 1;
constexpr int pie = 12;

/// At a time that stands still.
class BatchTest : public ActionQueue
{
protected:
    // The clock is fixed before anything is measured: zero seconds add nothing but set it to the
    // stored time. The item must be in the store under its id, where an order can look it up.
    BatchTest()
    {
        passSeconds(0);
        item->setIntValue("batch_produce", 2);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(item->getId()));
    }
    ~BatchTest() override
    {
        // These belong to the whole program and not to the fixture, so the next test would find
        // the old items, orders and time.
        GlobalData::instance()->getStoreDict()->removeAll();
        context.clear();
        engine::Clock::set(0);
    }

    void passSeconds(int seconds)
    {
        // The clock counts in microseconds. The seconds are widened before the multiplication, as
        // an int would overflow beyond 2147 seconds.
        m_time += int64_t{seconds} * 1'000'000;
        engine::Clock::set(m_time);
    }

    CBatchProducingContext& context = *controllers()->getBatchProducingController()->getContext();
    const engine::Ref<StoreData> item = makeItem({.id = 50, .type = "gear"});

private:
    // In the middle of a second, so that no rounding counts
    int64_t m_time = engine::Clock::seconds() * 1'000'000 + 500'000;
};
}

// Loads a running order the way the game does at its start, then sends its machine to the
// warehouse and back.
TEST_F(BatchTest, GoesOnWhereItWas)
{
    const int64_t now = static_cast<int64_t>(QMGameStateController::getServerTime());
    // The list alternates between an oid and its order. Ten products of 60 seconds take 600
    // seconds, and with a start 300 seconds ago, 300 remain.
    const std::string text = R"({"max_batch_num": 3, "map_batch_objects": [7, {"batch_id": "b1", "oid": 7,
        "item_id": 50, "product_id": 12, "qty": 10, "collect_in_time": 60, "start_time": )" +
                             std::to_string(now - 300) + "}]}";
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(text.data(), text.size()));
    GetInitData_BatchProducing().parse(reader.getRootDataObject());
    EXPECT_EQ(context.getCapacity(), 3);
    EXPECT_FALSE(context.getStateByBatchId(""));
    CBatchProducingState* const batch = context.getStateByBatchId("b1");
    ASSERT_TRUE(batch);
    EXPECT_EQ(batch->getRemainingTime(), 300);
    EXPECT_EQ(batch->getQuickFinishOPCost(), 10);

    batch->onMachineMoveIntoWarehouse();
    passSeconds(1000);
    EXPECT_EQ(batch->getRemainingTime(), 300) << "it stands still in the warehouse";
    batch->onMachineMoveOutWarehouse();
    // The remaining 300 seconds are split into 299 and 1 to meet the exact moment: not ready a
    // second before the end, ready at it.
    passSeconds(299);
    EXPECT_FALSE(batch->isReadyForCollect());
    passSeconds(1);
    EXPECT_TRUE(batch->isReadyForCollect());
}

// Both inputs accept nothing but apples, so a pie takes two of them from the same stock.
TEST_F(BatchTest, InputsShareTheirMaterial)
{
    for (int input = 0; input < 2; ++input)
    {
        engine::Array* const accepted = engine::Array::create();
        accepted->addObject(engine::String::create(std::to_string(apple)));
        item->get_all_rawMaterials()->addObject(accepted);
    }
    item->get_all_products()->addObject(engine::String::create(std::to_string(pie)));
    const engine::Ref<StoreData> fruit = makeItem({.id = apple, .type = "products"});
    GlobalData::instance()->getStoreDict()->setObject(fruit, std::to_string(apple));
    LabBarnController::instance()->addItemsToAllBarn(apple, 9, false);

    const auto producer = engine::Ref<AreaBase>::adopt(new AreaBase(engine::Ref<AreaData>::adopt(new AreaData(item))));
    CBatchProducingState batch;
    batch.setAreaBase(producer);
    std::vector<int> materials;
    // Nine apples give four pies and leave one over. If each input counted the stock for itself,
    // the answer would be nine.
    EXPECT_EQ(batch.getMaxPossibleProductCount(0, materials), 4);
    // The barn is not emptied by the fixture, so the test takes its apples back itself.
    LabBarnController::instance()->removeItemsFromAllBarn(apple, 9);
}

// The machine holds fruit of two kinds in one input. An order for one kind must use up that kind
// and leave the other where it is.
TEST_F(BatchTest, TakesOutOfTheMachineOnlyWhatTheProductNeeds)
{
    constexpr int pear = 2;
    const auto makeList = [](std::initializer_list<int> ids)
    {
        engine::Array* const list = engine::Array::create();
        for (const int id : ids)
            list->addObject(engine::String::create(std::to_string(id)));
        return list;
    };
    // The position in this list is the number of the choice: 0 stands for apples, 1 for pears.
    item->get_all_rawMaterials()->addObject(makeList({apple, pear}));
    const auto record = engine::Ref<AreaData>::adopt(new AreaData(item));
    // Emptied first, so that the list added next is the one of input 0.
    record->curr_rawMaterials->removeAll();
    record->curr_rawMaterials->addObject(makeList({apple, pear, apple}));

    const auto machine = engine::Ref<MakerUI>::adopt(new MakerUI(record));
    machine->m_baseSprite = engine::Sprite::create();
    machine->addChild(machine->m_baseSprite);
    const auto input = engine::Ref<MachineInput>::adopt(new MachineInput(1));
    input->addInputMaterials({"1", "2"}, 1);
    machine->m_baseSprite->addChild(input);
    machine->addMachineInput(input);
    // Comes last: by now the record holds the fruit and the input belongs to the machine.
    input->loadInputsFromAreaData();

    CBatchProducingController& batches = *controllers()->getBatchProducingController();
    EXPECT_EQ(batches.getInputCurrMaterialCount(0, 1, machine), 1) << "pears, which are chosen";
    EXPECT_EQ(batches.getInputCurrMaterialCount(0, 0, machine), 2) << "apples of an earlier choice";
    // Takes one pear out of apple, pear, apple. The two apples remain, and the input's count falls
    // from three to two.
    batches.consumeInputCurrMaterial(0, 1, machine, 1);
    EXPECT_EQ(input->getInputMaterialArray(), (std::vector<std::string>{"1", "1"}));
    EXPECT_EQ(input->getCurrentMaterialNum(), 2);
}
