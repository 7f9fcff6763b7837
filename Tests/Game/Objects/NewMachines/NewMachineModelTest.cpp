/*
 * Checks the model of a newer machine without its view: feeding, working, collecting, capacity,
 * the remembered recipe and the building of the machine itself. The fixture makes a machine with
 * two inputs and a record for it, fills the barn and stops the clock. A test first arranges the
 * record, then calls open, which builds the model from it and listens to its events. What the
 * model does is read from its return values, the event codes, the record and the shared barn.
 */
#include "Game/Objects/NewMachines/NewMachineModel.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Tests/Support/ActionQueue.h"

#include <optional>

using engine::Array;
using engine::Ref;
using Ids = std::vector<int>;

namespace
{
constexpr int machineId = 50;
constexpr int makingTime = 60;
// Each recipe takes one of these, and salt.
constexpr int apple = 1;
constexpr int pear = 2;
constexpr int salt = 3;
constexpr int applePie = 11;
constexpr int pearPie = 12;

// Ids are kept as strings in these lists, as the game's item data has them.
Array* listOf(const Ids& ids)
{
    Array* const list = Array::create();
    for (const int id : ids)
        list->addObject(engine::String::create(std::to_string(id)));
    return list;
}

// Adds to a list that is already there, since the lists belong to the item or the record and can't
// be exchanged for new ones here.
void fill(Array* list, const Ids& ids)
{
    for (engine::Object* const id : *listOf(ids))
        list->addObject(id);
}

/// A machine with two inputs, at a time that stands still.
class NewMachineModelTest : public ActionQueue, public INewMachineObserver
{
protected:
    NewMachineModelTest()
    {
        // Members are initialised before this body runs, so the start time is already known when
        // the clock is stopped at it.
        setTime(0);
        engine::Dictionary* const items = GlobalData::instance()->getStoreDict();
        for (const int id : {apple, pear, salt, applePie, pearPie, machineId})
        {
            const auto item = Ref<StoreData>::adopt(new StoreData);
            item->setId(id);
            item->setType(id == machineId ? "gear" : "products");
            item->setIntValue("collect_in", makingTime);
            items->setObject(item, std::to_string(id));
        }
        StoreData* const machine = GlobalData::instance()->getStoreData(machineId);
        // The lists go by input: the first takes an apple or a pear, the second takes salt.
        // Products stand in the order of the first list, so apple leads to product 11 and pear to
        // 12.
        machine->get_all_rawMaterials()->addObject(listOf({apple, pear}));
        machine->get_all_rawMaterials()->addObject(listOf({salt}));
        fill(machine->get_all_products(), {applePie, pearPie});
        record = Ref<AreaData>::adopt(new AreaData(machine));
        record->setObjectId(7);
        emptyBarn(); // of what other tests have left
        // Nine of each are the starting point for the counts in the tests, so 7 salt means that
        // two were used.
        for (const int id : {apple, pear, salt})
            barn()->addItemsToAllBarn(id, 9, false);
    }
    ~NewMachineModelTest() override
    {
        emptyBarn();
        engine::UserDefaults::instance()->setInt(choiceKey, 0);
        engine::Clock::set(0);
    }

    void updateObserver(INewMachineSubject*, int code, bool) override { codes.push_back(code); }
    // The model is made here and not in the constructor, so that a test can change the record
    // beforehand. A second call replaces the model with a new one, but the codes heard so far
    // remain.
    NewMachineModel& open()
    {
        model.emplace(record);
        model->registerObserver(this);
        return *model;
    }
    bool heard(int code) const { return std::find(codes.begin(), codes.end(), code) != codes.end(); }
    static LabBarnController* barn() { return LabBarnController::instance(); }
    static void emptyBarn()
    {
        for (const int id : {apple, pear, salt, applePie, pearPie})
            barn()->removeItemsFromAllBarn(id, barn()->getItemCountInAllBarn(id));
    }
    // The clock counts in microseconds. The product is made in 64 bits, as 32 would overflow after
    // 2147 seconds.
    void setTime(int seconds) { engine::Clock::set(begin + int64_t{seconds} * 1'000'000); }

    // The key ends in the machine's position, 5 and 6, which the test of the remembered recipe
    // gives to the record.
    static constexpr const char* choiceKey = "QM5_6";
    // In the middle of a second, so that no rounding counts
    const int64_t begin = engine::Clock::seconds() * 1'000'000 + 500'000;
    // The record outlives each model made from it, so a test can look there for what the model has
    // written back.
    Ref<AreaData> record;
    std::optional<NewMachineModel> model;
    Ids codes;
};
}

TEST_F(NewMachineModelTest, MakesWhatWasFedInItsOrder)
{
    NewMachineModel& machine = open();
    EXPECT_TRUE(machine.addRawMaterial(0, pear, false)) << "although the first recipe is chosen";
    EXPECT_TRUE(machine.addRawMaterial(0, apple, false));
    EXPECT_EQ(machine.getWorkingProductID(), -1) << "it lacks salt";
    // Chooses the input by itself. Pear and apple are waiting and salt is lacking, so it adds
    // salt.
    EXPECT_TRUE(machine.intelligentAddRawMaterial(false));
    // The pear went in before the apple, so its pie is made first.
    EXPECT_EQ(machine.getWorkingProductID(), pearPie);
    EXPECT_TRUE(machine.addRawMaterial(1, salt, false));
    // Two of nine are gone, one from the automatic feeding and one from the line above. There is
    // now salt for both pies.
    EXPECT_EQ(barn()->getItemCountInAllBarn(salt), 7);

    EXPECT_TRUE(machine.finishWorking());
    EXPECT_EQ(machine.getWorkingProductID(), applePie) << "the next one begins by itself";
    EXPECT_TRUE(machine.finishWorking());
    EXPECT_FALSE(machine.finishWorking()) << "everything is used up";
    EXPECT_EQ(machine.getCurrProducts(), (Ids{pearPie, applePie}));

    EXPECT_TRUE(machine.collectProduct(false));
    // Products are listed from oldest to newest and taken from the end: of 12 and 11 the 11 goes
    // to the barn.
    EXPECT_EQ(barn()->getItemCountInAllBarn(applePie), 1) << "the newest one comes first";
    EXPECT_EQ(record->curr_products->count(), 1) << "the record is never behind";
    queue.postActions(true);
    // Pear, apple and two portions of salt make four feedings, and one product was collected. The
    // actions are sent in the order in which they happened.
    EXPECT_EQ(sent(), "MobileDataHandler.handle: feed_object feed_object feed_object feed_object collect_product");
}

TEST_F(NewMachineModelTest, RefusesWhatCantBe)
{
    NewMachineModel& machine = open();
    for (int i = 0; i < NewMachineModel::originCapacity; ++i)
        machine.addRawMaterial(0, apple, false);
    // All the salt is taken away, so that the second input is refused for lack of material and not
    // for lack of room.
    barn()->removeItemsFromAllBarn(salt, 9);
    const struct
    {
        std::function<bool()> act;
        int code;
    } cases[] = {{[&] { return machine.addRawMaterial(0, apple, false); }, NewMachineEvent::Input0Full},
                 {[&] { return machine.addRawMaterial(1, salt, false); }, NewMachineEvent::Input0LacksMaterial + 1},
                 {[&] { return machine.collectProduct(false); }, NewMachineEvent::OutputEmpty},
                 {[&] { return machine.performAutomation(false); }, NewMachineEvent::AutomationIsOff}};
    for (const auto& c : cases)
    {
        // The codes are cleared before each attempt, so that the comparison allows exactly one
        // event for each refusal.
        codes.clear();
        EXPECT_FALSE(c.act());
        EXPECT_EQ(codes, Ids{c.code});
    }
    // The three that filled the input are gone from nine. The refused fourth one cost nothing.
    EXPECT_EQ(barn()->getItemCountInAllBarn(apple), 6);

    record->setUnderConstruction(true);
    codes.clear();
    EXPECT_FALSE(machine.addRawMaterial(1, salt, false));
    // There is no salt in the barn either, yet the construction is the reason that is told, so it
    // is checked first.
    EXPECT_EQ(codes, Ids{NewMachineEvent::UnderConstruction});
}

TEST_F(NewMachineModelTest, GoesOnByTheServersClock)
{
    fill(static_cast<Array*>(record->curr_rawMaterials->objectAtIndex(0)), {apple, apple, apple});
    fill(static_cast<Array*>(record->curr_rawMaterials->objectAtIndex(1)), {salt, salt});
    // Work that takes 60 seconds began 50 seconds ago, which leaves 10.
    record->setStartTime(begin / 1'000'000 - 50);
    NewMachineModel& machine = open();
    EXPECT_TRUE(machine.startWorking());
    EXPECT_EQ(machine.getRemainingSeconds(), 10);
    EXPECT_EQ(machine.getRemainingPercentage(), 85);
    // Two portions of salt allow two pies: 10 seconds for the one at work and 60 for the next. The
    // third apple has no salt and adds nothing.
    EXPECT_EQ(machine.getAllRemainingProcessingTime(), 70);
    machine.finishWorking();
    // The second pie began at the moment the first was finished, so after 20 of its 60 seconds 40
    // remain.
    setTime(20);
    EXPECT_EQ(machine.getRemainingSeconds(), 40);
    // This ends the last pie that had both materials. The apple left over can't start another, so
    // the machine is idle and its start time is cleared.
    machine.quickFinishWorking();
    EXPECT_EQ(machine.getRemainingPercentage(), 100) << "idle";
    EXPECT_EQ(record->getStartTime(), 0);
}

TEST_F(NewMachineModelTest, ALargeOrderTakesTheProductsOfItsMaterialsAlong)
{
    NewMachineModel& machine = open();
    machine.addRawMaterial(0, apple, false);
    machine.addRawMaterial(0, pear, false);
    // Asks for up to five of the first option, the apple, where just one lies in the input. The
    // pear next to it has to stay.
    machine.consumeInputCurrMaterial(0, 0, 5);
    EXPECT_EQ(machine.getCurrRawMaterials(0), Ids{pear});
    machine.addRawMaterial(1, salt, false);
    // The apple pie was first in the queue. If it had stayed there without its apple, the salt
    // could not start the pear pie.
    EXPECT_EQ(machine.getWorkingProductID(), pearPie);
}

TEST_F(NewMachineModelTest, LosesNoProductWithItsFurtherPlaces)
{
    fill(static_cast<Array*>(record->curr_rawMaterials->objectAtIndex(0)), {apple, apple, apple, pear, pear});
    fill(static_cast<Array*>(record->curr_rawMaterials->objectAtIndex(1)), {salt});
    fill(record->curr_products, {applePie, applePie, applePie, pearPie, pearPie});
    // The queue holds one product for each portion in the first input, in the same order, so both
    // have to be cut at the same place.
    record->queued_products = {applePie, applePie, applePie, pearPie, pearPie};
    NewMachineModel& machine = open();
    constexpr int capacitySlot = 2;
    // Without the plug-in the room shrinks from five places to three, and the last two of each
    // list have to go.
    machine.updatePlugIn(capacitySlot, 0, 0, false, true);
    EXPECT_EQ(machine.getCurrRawMaterials(0), (Ids{apple, apple, apple}));
    EXPECT_EQ(record->queued_products.size(), 3u);
    EXPECT_EQ(machine.getCurrProducts(), (Ids{applePie, applePie, applePie}));
    // The finished pies that no longer fit, two of pear, are moved to the barn instead of being
    // lost.
    EXPECT_EQ(barn()->getItemCountInAllBarn(pearPie), 2);
}

TEST_F(NewMachineModelTest, BeginsWithTheRecipeThatItWorksOn)
{
    const struct
    {
        // The material in the record wins over the remembered choice: 0 with pear gives 1, and 1
        // with apple gives 0. Salt is no option of the first input, so the remembered 1 stands.
        // Choices out of range, 7 and -1, fall back to 0.
        int remembered, material, option;
    } cases[] = {{0, 0, 0}, {1, 0, 1}, {7, 0, 0}, {-1, 0, 0}, {0, pear, 1}, {1, apple, 0}, {1, salt, 1}};
    record->setPosX(5);
    record->setPosY(6);
    for (const auto& c : cases)
    {
        engine::UserDefaults::instance()->setInt(choiceKey, c.remembered);
        record->setIntValue("current_raw_materials", c.material);
        // A new model is opened for each case, since the choice is read when the model is made.
        EXPECT_EQ(open().getOptionIndex(), c.option) << c.remembered << " " << c.material;
    }
}

TEST_F(NewMachineModelTest, IsBuiltWhenEverythingHasCome)
{
    UpgradeMaterials materials;
    materials.addUpgardMaterial({.item_id = apple, .qty = 2});
    materials.addUpgardMaterial({.item_id = pear, .qty = 1});
    record->setCurrRequiredMaterials(&materials);
    record->setUnderConstruction(true);
    NewMachineModel& machine = open();
    // Salt isn't among the materials that the building asks for, so it is refused.
    EXPECT_FALSE(machine.useMaterial(salt, 1));
    EXPECT_TRUE(machine.useMaterial(apple, 3)) << "one too many does no harm";
    // The apples are complete with three of two, but the pear is still missing. The surplus must
    // not count for it.
    EXPECT_FALSE(heard(NewMachineEvent::AllMaterialsDelivered));
    EXPECT_TRUE(machine.useMaterial(pear, 1));
    // The last missing material completes the list, and the event comes with that delivery.
    EXPECT_TRUE(heard(NewMachineEvent::AllMaterialsDelivered));
}
