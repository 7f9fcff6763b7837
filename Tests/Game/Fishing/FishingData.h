/*
 * Fills the store and the fishing context from JSON, so that tests can work on the real fishing
 * controller without a running game. The constructor first empties what outlives a single test,
 * then reads the goods, then the fishing settings and the player's state that refer to those goods
 * by id. Tests change things through controller and fishing, and send() shows what would go out to
 * the server. The destructor takes the state back out of the shared objects.
 */
#pragma once

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/LoadFishingData.h"
#include "Game/Session/WebService/Configuration/GetStoreData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

/// Two species, two hooks, three rods, a net and a float, and a player who has 20 bait and 8 of 10 chances.
class FishingData : public ActionQueue
{
protected:
    // These match the keys of the goods read in the constructor: perch is "12", net is "64". The
    // rods 9, 10 and 11 and the float 69 have no name here.
    static constexpr int perch = 12, carp = 13, smallHook = 5, bigHook = 6, net = 64, worm = 51;

    // The members at the end of the class are ready before this body runs, so controller and
    // fishing can be used here.
    FishingData()
    {
        // What an earlier test has chosen would win.
        for (const char* const choice : {"current_fishingRod", "current_fishingHook"})
            ServerStoredData::instance()->setIntegerForKey(choice, 0);
        clear();
        fishing.clearConfigData();
        // Shared by both species. The text ends in a comma because each fish adds its own fields
        // after it. Only the second weight level, 2 to 3, has a proportion above 0.
        const std::string fish = R"("type": "fishing", "kind": "fish", "fish_stamina": 15,
            "fish_lv1_weight_min": 1, "fish_lv1_weight_max": 2, "fish_lv1_proportion": 0,
            "fish_lv2_weight_min": 2, "fish_lv2_weight_max": 3, "fish_lv2_proportion": 1,
            "fish_lv3_weight_min": 3, "fish_lv3_weight_max": 4, "fish_lv3_proportion": 0,)";
        // The carp has pos 1 and the perch pos 2, so order by pos differs from order by id. Rod 9
        // has no price, rod 10 has a price and rod 11 an rp_price, which gives one rod for each
        // case.
        read(R"({"data": {
            "12": {)" +
             fish + R"( "pos": 2, "producer": 5, "fish_type": "fish"},
            "13": {)" +
             fish + R"( "pos": 1, "producer": 5, "fish_type": "fish", "fish_special_reward_basic_chance": 1},
            "5": {"type": "fishing", "kind": "fish_hook", "fish_cost_bait": 2},
            "6": {"type": "fishing", "kind": "fish_hook", "fish_cost_TC": 7},
            "9": {"type": "fishing", "kind": "fish_rod", "fish_redius": [{"redius": 30, "power": 3}]},
            "10": {"type": "fishing", "kind": "fish_rod", "price": 500},
            "11": {"type": "fishing", "kind": "fish_rod", "rp_price": 3},
            "64": {"type": "fishing", "kind": "fish_net"},
            "69": {"type": "fishing", "kind": "fish_float", "fish_cost_bait": 2},
            "51": {"type": "product", "sell_for": 5}}})");
        // Must come before the next read, which replaces the reader that these goods are taken
        // from.
        GetStoreOri().process(reader->getRootDataObject(), nullptr);
        read(data);
        LoadFishingData().process(reader->getRootDataObject());
        // Recovery counts from now, so that no time already gone by adds to the 8 chances.
        fishing.setFishingChanceLastRecoverTime(static_cast<int64_t>(QMGameStateController::getServerTime()));
        CFishingGuideLayer::m_bInFishGuide = false;
    }
    // The controller and its context are only referenced by the fixture and live on after it, so
    // what a test left in them has to be undone by hand. The same goes for the goods in the global
    // store.
    ~FishingData() override
    {
        controller.postFishing();
        fishing.clear();
        fishing.clearNetFishing();
        controller.endFishingChanceSchedule();
        controller.setNetFishingUnlocked(false);
        fishing.clearConfigData();
        GlobalData::instance()->getStoreDict()->removeAll();
    }

    // A function of its own because ASSERT_TRUE returns on failure, which needs a void function
    // and not a constructor. It leaves only read(), so the caller still goes on after a text that
    // can't be parsed.
    void read(const std::string& text)
    {
        reader = std::make_unique<Zentik::CJSONReader>();
        ASSERT_TRUE(reader->parse(text.data(), text.size())) << text;
    }
    // The id must belong to a fish: for other goods the cast gives null, which mustn't be
    // dereferenced.
    static CFishConfig& species(int id)
    {
        return *dynamic_cast<CFishConfig*>(GlobalData::instance()->getStoreData(id));
    }
    /// What the server gets next, as text.
    std::string send()
    {
        // Queued actions have to be posted before there is a request to look at. If posting leads
        // to none, the result is an empty text.
        QMGameStateController::instance()->postActions(true);
        return web.requests.empty() ? "" : WebRecorder::getBody(*web.requests.front());
    }

    // The player owns rod 9, while the default is rod 10. The history has the perch at 9 caught,
    // one short of the book's mark of 10, and a fish 999 that isn't among the goods.
    static constexpr const char* data = R"({"fish_unlock": true,
        "setting": {"fchance_interval": 600, "fchance_increment": 2, "max_fishing_chance": 10, "max_baits": 100,
                    "chance_tc": {"5": 10}, "default": {"FishingRod": 10}, "bait_exchange": {"51": 5}},
        "data": {"bait": 20, "chance": 8, "current_fishingHook": 5, "fishingRod": [9],
                 "fish_pool": {"5": {"12": 0, "13": 3}}},
        "history": [{"fishid": 12, "caught": 9, "best_catch": 12, "biggest_catch": 1.5}, {"fishid": 999}],
        "book": {"12": {"best_catch": [30, 20, 10, 5], "caught": [1, 10, 50], "reward_coins": 200, "reward_RC": 5}}})";

    // Declared first, so it is built before the other members here and destroyed after them.
    const Scripts scripts{*getApp()->getLuaService()};
    CFishingController& controller = *controllers()->getFishingController();
    CFishingContext& fishing = *controller.getContext();
    // A member, so that the parsed text can still be used after read() has returned.
    std::unique_ptr<Zentik::CJSONReader> reader;
};
