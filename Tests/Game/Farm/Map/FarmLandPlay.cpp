/*
 * Puts the map through eighty random actions and looks for a difference between its tile grid and
 * the objects on it after each one. Builder runs inside the game and calls the map, the HUD and
 * the warehouse directly, choosing with a seeded generator. An action often leaves the map in its
 * mode or an object in the hand, and the next one starts from there, which yields orders that a
 * fixed script would hardly reach. The same run is made on the farm and on the island.
 */
#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/Building/BayUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Player.h"
#include "Tests/Support/GridCheck.h"

#include <gtest/gtest.h>

#include <random>

using namespace std::chrono_literals;

namespace
{
/// Buys, moves, turns, sells, stores and takes out whatever stands on the farm, at random.
class Builder
{
public:
    // Choices are drawn from this one generator, so the same seed on the same farm repeats the
    // same draws and a fault can be reached again.
    explicit Builder(unsigned seed) : m_random(seed) {}

    /// The first step after which the grid doesn't hold exactly what stands there, or "".
    std::string work(int steps)
    {
        // Set high so that purchases don't stop for lack of money in the middle of a run.
        constexpr int plenty = 50'000'000;
        GlobalData::instance()->getPlayerData()->setGold(plenty);
        GlobalData::instance()->getPlayerData()->setMoney(plenty);
        engine::UserDefaults::instance()->setBool("check_placing_soil", false);
        for (int i = 0; i < steps; ++i)
        {
            // The text starts anew with the step's number and note() adds to it, so a fault reads
            // like "12, move bench at 10,20, put down bench at 14,18: ...".
            m_step = std::to_string(i);
            doSomething();
            // About one step in four goes back to the normal mode. After the others the mode
            // stays, so the next action has to cope with it.
            if (pick(4) == 0)
                enter(GameMapState_normal);
            // A frame runs before the check, so work that waits for the next frame is done when
            // the grid is compared.
            Hands::get().runFrame();
            if (const std::string fault = findGridFault(*map()); !fault.empty())
                return m_step + ": " + fault;
        }
        enter(GameMapState_normal);
        return "";
    }

private:
    static GameMap* map() { return mapOnScreen(); }
    static HUDLayer* hud() { return hudOnScreen(); }
    static void enter(int state) { getApp()->getEventCenter()->sigMapStateChanged(state); }

    // Gives 0 to count - 1. The count must be above zero, as the remainder by zero is undefined.
    int pick(int count) { return static_cast<int>(m_random() % static_cast<unsigned>(count)); }
    // The list must not be empty, for then pick would divide by zero. The element is returned as a
    // copy.
    template <class T> auto pickFrom(const std::vector<T>& list)
    {
        return list[static_cast<size_t>(pick(static_cast<int>(list.size())))];
    }
    // Reads the object's position at the moment of the call, so it is called before a sale or a
    // storing, and after the moves when something is put down.
    void note(const std::string& what, AreaBase* object)
    {
        const MapPosition tile = object->getPosAtServerMap();
        m_step += ", " + what + " " + object->m_areaData->getName() + " at " + std::to_string(tile.x) + "," +
                  std::to_string(tile.y);
    }

    void doSomething()
    {
        // The reference keeps the object alive while selling or storing takes it off the map.
        const engine::Ref<AreaBase> object(pickFrom(map()->getObjects()));
        if (dynamic_cast<BayUI*>(object.get())) // keeps its taps from the map
            return;
        switch (pick(5))
        {
        case 0:
            // Buys another of the kind that was picked, so purchases are limited to kinds already
            // standing here.
            return buy(GlobalData::instance()->getStoreData(object->getId()));
        case 1:
            // Entered only when the map isn't in this mode yet, so two moves can follow each other
            // without a change of state between them.
            if (map()->getState() != GameMapState_move)
                enter(GameMapState_move);
            note("move", object);
            map()->onMapObjSelected(object);
            // The map may refuse to pick the object up, so it is put down only if it really is the
            // one being moved.
            return map()->getMovingObj() == object ? putDown(object) : void();
        case 2:
            if (!object->m_areaData->canSell() || dynamic_cast<BuildingUI*>(object.get()))
                return;
            enter(GameMapState_sell);
            note("sell", object);
            map()->onMapObjSelected(object);
            // Confirms the sale directly instead of tapping, so the question has to be taken off
            // the HUD by its tag afterwards.
            map()->sellObjectConfirm();
            return hud()->removeChildByTag(sellQuestion);
        case 3:
            enter(GameMapState_storage);
            note("store", object);
            return map()->onMapObjSelected(object);
        default:
            return takeOut();
        }
    }

    void putDown(AreaBase* object)
    {
        // pick(3) gives 0 to 2 and the loop includes 0, so the object is moved one to three times.
        for (int i = pick(3); i >= 0; --i)
        {
            const MapPosition near = pickFrom(map()->getObjects())->getPosAtServerMap();
            // Aims up to seven tiles to either side of something that stands, since collisions are
            // likely there: around x = 20 it tries 13 to 27.
            map()->moveObject(MapPosition(near.x + pick(15) - 7, near.y + pick(15) - 7), object);
            // The ring is fetched, and the object turned, in about one of three rounds.
            if (MoveSelectionPopup* const buttons = pick(3) ? nullptr : ring())
                buttons->rotatePressed(nullptr);
        }
        note("put down", object);
        // Looked up after the last move. A floating plot is placed by selecting it and not by the
        // ring; otherwise the tick is pressed about five times in six and the cross once. Without
        // a ring the object stays in hand.
        MoveSelectionPopup* const buttons = ring();
        if (object->getId() == plot && object == map()->getFloatingObj())
            map()->onMapObjSelected(object);
        else if (buttons && pick(6))
            buttons->tickPressed(nullptr);
        else if (buttons)
            buttons->crossPressed(nullptr);
    }
    static MoveSelectionPopup* ring()
    {
        return dynamic_cast<MoveSelectionPopup*>(hud()->childByTag(MapObjectTag::moveRing));
    }

    void buy(StoreData* item)
    {
        if (!item || !map()->canBuyItem(item) || BuildingUI::isWareHouse(item->getKind().c_str()))
            return;
        enter(GameMapState_normal);
        // Plots have a mode of their own, and one is added at 10,10 if entering it brought none.
        // Other goods go through startPlacing.
        if (item->getId() == plot)
        {
            enter(GameMapState_plow);
            if (!map()->getFloatingObj())
                map()->addFloatingObj("", plot, 10, 10);
        }
        else
            startPlacing(*map(), *item);
        // The floating object is asked for anew in each round, because after a purchase the next
        // one may already hover, and after a refusal there may be none.
        for (int i = pick(3); i >= 0 && map()->getFloatingObj(); --i)
            putDown(map()->getFloatingObj());
    }

    void takeOut()
    {
        std::vector<AreaData*> stored;
        for (engine::Object* const each : *GlobalData::instance()->getMapData(SceneTypeNull)->getDataArray())
            if (auto* const record = static_cast<AreaData*>(each);
                record->getPlaceType() == storeInDecorationWareHouse || record->getPlaceType() == storeInWareHouse)
                stored.push_back(record);
        // Needed before pickFrom, which can't choose from an empty list.
        if (stored.empty())
            return;
        const AreaData* const record = pickFrom(stored);
        WarehouseController* const warehouse = controllers()->getWarehouseController();
        // The warehouse is switched to the one that holds the record before its object id is asked
        // for below.
        warehouse->setCurrentWarehouseType(record->getPlaceType() == storeInWareHouse ? WarehouseTypeMain
                                                                                      : WarehouseTypeDecoration);
        enter(GameMapState_normal);
        // The item is chosen before the storage mode is entered, and after the return to normal,
        // so that the new mode starts with this id.
        map()->setSelectedItemId(record->getId());
        enter(GameMapState_placeBarnStorage);
        map()->onMapStateChanged(GameMapState_useStorage);
        // Gives the floating piece the id of an object of its kind from the warehouse, before it
        // can be put down.
        if (AreaData* const floating = map()->getFloatingObjData())
            floating->setObjectId(warehouse->getWarehouseObjectsId(record->getId()));
        if (map()->getFloatingObj())
            putDown(map()->getFloatingObj());
    }

    static constexpr int plot = 1;
    static constexpr int sellQuestion = 23443;
    std::mt19937 m_random;
    std::string m_step;
};

/// With windows over windows at the end, so nothing else is done with this farm.
void build(Player& player)
{
    constexpr int seed = 1;
    // The whole run happens inside a single ask, with Builder running the frames itself. Comparing
    // with "" makes a failure print the step and the fault.
    EXPECT_EQ(player.ask([](int value) { return Builder(static_cast<unsigned>(value)).work(80); }, seed), "");
}
}

TEST(FarmLandPlay, TheFarmsGridHoldsExactlyWhatStandsThere)
{
    Player player;
    player.pass(1s);
    build(player);
}

TEST(FarmLandPlay, TheIslandsGridHoldsExactlyWhatStandsThere)
{
    Player player;
    player.pass(1s);
    // Builder works on the map that is on the screen, so going to the island first is what makes
    // this a different test.
    goToIsland(player);
    player.pass(2s);
    build(player);
}
