/*
 * Attaches a tub to a dairy, collects the whey it holds, looks at its usage panel and detaches it
 * again. The objects are driven by their own attach and detach methods instead of by dragging, and
 * the saved call and the storage show the result. The tub starts with three whey and the storage
 * with none, so the final count tells whether each piece arrived.
 */
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/CPlugUsagePanel.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineByproductPlugIn.h"
#include "Game/Objects/NewMachines/NewMachinePlugIn.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int dairy = 2201;
constexpr int tub = 2233;
constexpr const char* whey = "2234";

// Returns the object at index 0 among those with this item number. The farm below has two dairies
// and two tubs, and the saved machine oid confirms that the dairy meant here is object 1.
AreaBase* find(int itemId)
{
    return mapOnScreen()->getSpecifiedIndexObjects(0, itemId);
}
}

TEST(PlugInPlay, ATubKeepsWhatAMachineLeavesOver)
{
    // Objects 12 and 13 stand at the same place as 11, and the super_decoration data names them
    // under it. They are a second dairy and tub for the picture, while the steps below work on
    // objects 1 and 2.
    Player player(farmAround(R"({"oid": 1, "itemid": 2201, "x": 12, "y": 24},
        {"oid": 2, "itemid": 2233, "x": 22, "y": 24, "products": ["2234", "2234", "2234"]},
        {"oid": 3, "itemid": 2231, "x": 28, "y": 24}, {"oid": 4, "itemid": 2232, "x": 28, "y": 30},
        {"oid": 11, "itemid": 2241, "x": 12, "y": 36, "upgrade_level": 5}, {"oid": 12, "itemid": 2201, "x": 12, "y": 36},
        {"oid": 13, "itemid": 2233, "x": 12, "y": 36})",
                             R"("storage": {"2234": 0})",
                             R"("super_decoration": {"data": {"11": {"1": 12, "5": 13}}})"));
    player.pass(1s);
    player.look("plug-ins");
    player.ask(
        []
        {
            auto* const plugIn = static_cast<NewMachinePlugIn*>(find(tub));
            // The order follows an attachment: announce it, hand over the dairy, then refresh the
            // plug-in with that machine.
            plugIn->objectWillAttach();
            plugIn->objectAttached(find(dairy));
            plugIn->updatePlugInWithMachine(static_cast<NewMachine*>(find(dairy)), true);
        });
    player.pass(1s);
    player.look("plug-in-attached");

    tapFirst<engine::MenuItem, NewMachineByproductPlugIn>(player);
    player.pass(3s);
    Json collected = player.saved("collect_extra_product")["items"][0];
    EXPECT_EQ(collected["last_product"], whey);
    // One tap takes one of the three whey, so 2 remain. The call carries the number as text.
    EXPECT_EQ(collected["remain_product_num"], "2");
    EXPECT_EQ(collected["machine_oid"], "1");

    player.ask([] { GameScene::sharedInstance()->addChild(CPlugUsagePanel::create(tub), 1000); });
    player.waitFor("In use");
    player.pass(1s);
    player.look("plug-in-usage");
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("In use"));

    player.ask(
        []
        {
            auto* const plugIn = static_cast<NewMachinePlugIn*>(find(tub));
            // Detaching first and then updating with no machine undoes the attachment above.
            plugIn->objectDetached();
            plugIn->updatePlugInWithMachine(nullptr, false);
        });
    player.pass(8s);
    // None in storage at the start plus the three from the tub makes 3.
    EXPECT_EQ(player.getFarm()["storage"][whey].number(), 3);
}
