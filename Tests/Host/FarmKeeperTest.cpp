/*
 * Tests the keeper of a player's farm, which answers the game's requests and remembers what they
 * change. The fixture fills a temporary folder with rules, a first player and scripts, and opens a
 * FarmKeeper over it. Questions go in as JSON through ask() or save(), and get() picks values out
 * of the answers. play() chains timed actions and opens the keeper anew after each, so that
 * results come from disk. The clock is m_time, not the real one. The last two tests kill a saving
 * process and talk to a GameServer over HTTP.
 */
#include "Host/FarmKeeper.h"

#include "Host/GameServer.h"

#include <curl/curl.h>
#include <gtest/gtest.h>
#include <rapidjson/document.h>
#include <rapidjson/pointer.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <csignal>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <memory>
#include <sys/wait.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace
{
// Each row of a gear's raw_material is a slot with the kinds that fit it. The kind chosen for the
// first slot picks the product: item 10 makes 110 from 101 and 111 from 108, each time with a 102.
// A collect_in is in seconds, and a percent of 0.25 takes a quarter of that time off the wait.
constexpr const char* items = R"({
    "1": {"type": "soil"}, "2": {"type": "seeds", "product": 101, "collect_in": 100},
    "8": {"type": "trees", "product": [108], "collect_in": 100},
    "10": {"type": "gear", "raw_material": [[101, 108], [102]], "product": [110, 111], "collect_in": 60},
    "20": {"type": "buildings", "constructible": true, "materials": [{"id": 103, "qty": 2}]},
    "30": {"type": "decorations", "kind": "decorations"}, "40": {"type": "expand_ranch", "size": 16},
    "50": {"type": "special_events", "kind": "fertilizer", "percent": 0.25, "uses": 5},
    "60": {"type": "special_events", "kind": "rain", "percent": 0.5}, "101": {"type": "products"}, "110": {"type": "products"}, "111": {"type": "products"}, "102": {"type": "products"}, "103": {"type": "materials"},
    "80": {"type": "fishing", "catch": 3}, "81": {"type": "fishing", "lures": "102"}})";
// Story 500 wants 101 collected twice and leads to 501; the expansion 600 leads to 601. The two
// that follow are empty, but they are listed so that there is something to lead to.
constexpr const char* stories = R"({
    "500": {"tasks": {"task": {"1": {"attributes": {"task_id": 1, "category": "action", "action": "collect_product",
                                                    "filter": 101, "total": 2}}}},
            "nexts": {"next": {"1": {"attributes": {"id": 501}}}},
            "rewards": {"reward": {"1": {"attributes": {"items": "30:2"}}}}},
    "501": {}, "600": {"expand": {"size": 5, "items": "101:1"}, "nexts": {"next": {"1": {"attributes": {"id": 601}}}}},
    "601": {}})";
// The third and fourth things have no oid. The actions of the tests call them 3 and 4, so the
// keeper has to number them when it takes over this farm. The amounts in storage and gifts are the
// base of many expected numbers.
constexpr const char* beginning = R"({"coins": 100, "level": 3, "size_x": 12, "size_y": 12,
    "storage": {"101": 5, "102": 3}, "gifts": {"30": 1, "103": 3, "101": 2}, "farm_aides": {"fertilizer": {"25": 2}},
    "story_data": {"500": {}}, "expand_data": {"600": {}},
    "map": {"map": [{"itemid": 1, "oid": 1, "x": 1, "y": 1}, {"itemid": 10, "oid": 2, "x": 5, "y": 5},
        {"itemid": 8, "start_time": -100}, {"itemid": 20, "under_construction": 1}],
        "super_decoration": {"setting": {"machine_upgrade": {}}}}})";

/// The rules of the sample farm over a few things.
class FarmKeeperTest : public testing::Test
{
protected:
    FarmKeeperTest()
    {
        setenv("TZ", "UTC", 1); // days end when the cases say
        tzset();
        // mkdtemp writes the real name over the six X, so it needs a string that can be changed.
        std::string name = fs::temp_directory_path() / "farm-XXXXXX";
        m_folder = mkdtemp(name.data());
        const fs::path server = SERVER_CONTENT;
        // Only scripts are copied, under their paths within the server's folder. The writes below
        // have to come afterwards, or the copy could put the originals back over them.
        for (const fs::directory_entry& entry : fs::recursive_directory_iterator(server))
            if (entry.path().extension() == ".lua")
                write(entry.path().lexically_relative(server), readFile(entry.path()));
        write("Stories/missions.lua", ""); // begins stories that this small world lacks
        write("neighbours.json", "[]");
        write("items.json", items);
        write("stories.json", stories);
        write("player.json", beginning);
        write("mobilegateway.php/get_version.json", R"({"config_version": {}})");
        write("zoo.lua", "previews[4] = { reward_id = 30, reward_quantity = 2 }");
        // Comes last, so that the keeper finds the whole small world in place.
        open();
    }
    ~FarmKeeperTest() override { fs::remove_all(m_folder); }

    // Replaces a file that is there already, which lets a test exchange one part of the world. The
    // folders in the name are made first, because a stream doesn't make them.
    void write(const std::string& name, const std::string& text)
    {
        fs::create_directories((m_folder / name).parent_path());
        std::ofstream(m_folder / name) << text;
    }
    // A missing file reads as an empty string without an error, and that is also what the keeper's
    // reader hands it for such a path.
    static std::string readFile(const fs::path& file)
    {
        std::ifstream stream(file);
        return {std::istreambuf_iterator<char>(stream), {}};
    }

    /// As when the server starts again.
    void open()
    {
        // The old keeper has to go first. make_unique runs before the assignment, so without this
        // line two keepers would hold the same farm.json for a moment.
        m_keeper.reset();
        // The clock reads m_time at each call, so a test can move time on without opening the
        // keeper again.
        m_keeper = std::make_unique<FarmKeeper>(
            FarmKeeper::Options{m_folder, m_folder / "farm.json", "", [this] { return m_time; },
                                [this](const std::string& path) { return readFile(m_folder / path); }});
    }

    // Wraps the question as the gateway gets it. The parameters are put in as they are, so they
    // must be valid JSON. A question that the keeper leaves unanswered gives the word nothing, the
    // same as an absent value in get().
    std::string ask(const std::string& method, const std::string& parameters = "{}")
    {
        return m_keeper->answer({method, R"({"Target": "T", "data": [")" + method + "\"," + parameters + ", \"get\"]}"})
            .value_or("nothing");
    }
    /// Saves one action as the game does. The kind is empty for those that come as they are.
    std::string save(const std::string& kind, const std::string& method, const std::string& parameters,
                     const std::string& userInfo = "{}")
    {
        // With a kind, the parameters become the only element of a list of that name, as in
        // {"soils": [{"oid": "5"}]}.
        const std::string data = kind.empty() ? parameters : "{\"" + kind + "\": [" + parameters + "]}";
        // Each call raises m_lastId, so the first action is 1700000000-1 and the next
        // 1700000000-2. The keeper tells repeated actions by this id. A test that lowers m_lastId
        // before a call sends the last id once more.
        return ask("execute_batch", R"({"uid": "7", "user_info": )" + userInfo + R"(, "queue": [{"data": )" + data +
                                        R"(, "method": ")" + method + R"(", "timestamp": ")" + std::to_string(m_time) +
                                        R"(", "method_id": "1700000000-)" + std::to_string(++m_lastId) +
                                        R"(", "scene": 1}]})");
    }

    // One action and one value that the farm must hold after it. The value is compared as JSON
    // text without spaces, so numbers stand bare and strings keep their quotes. An absent value is
    // written as nothing.
    struct Deed
    {
        int64_t time;
        const char* kind;
        const char* method;
        const char* parameters;
        const char* path; ///< in the farm that is loaded afterwards
        const char* value;
    };
    // Each deed sets the clock, is saved without an error and must survive a fresh start before
    // its value is read. Work that ended by then shows up in the loaded farm, so a deed such as
    // setClientInfo can serve just to look at a later moment. Afterwards m_time stays at the time
    // of the last deed.
    void play(std::initializer_list<Deed> deeds)
    {
        for (const Deed& deed : deeds)
        {
            m_time = deed.time;
            const std::string answer = save(deed.kind, deed.method, deed.parameters);
            EXPECT_EQ(get(answer, "/errorinfo"), "[]") << answer;
            open();
            EXPECT_EQ(get(ask("light_loading"), std::string("/retrieveData/data") + deed.path), deed.value)
                << deed.method;
        }
    }

    // Writes the value found by the JSON pointer back as text. Text that can't be parsed leaves
    // the document null, so a path into it gives nothing as well and a comparison fails instead of
    // the test crashing.
    static std::string get(const std::string& json, const std::string& path)
    {
        rapidjson::Document document;
        document.Parse(json.c_str());
        const rapidjson::Value* const value = rapidjson::Pointer(path.c_str()).Get(document);
        if (!value)
            return "nothing";
        rapidjson::StringBuffer text;
        rapidjson::Writer writer(text);
        value->Accept(writer);
        return text.GetString();
    }

    fs::path m_folder;
    // In UTC this is shortly after midnight. Deeds up to 1490 stay within that day, and adding
    // 86400 leads into the next one.
    int64_t m_time = 1000;
    int m_lastId = 0;
    // Declared last, so it is destroyed before the folder and the time that its clock and reader
    // use.
    std::unique_ptr<FarmKeeper> m_keeper;
};
}

// The deeds build on each other, so adding or moving one changes the numbers that later ones
// expect. Paths into the map count places in the list and not oids: the soil with oid 5 is plowed
// first and stands at index 4.
TEST_F(FarmKeeperTest, GivesBackAnOrdinaryDay)
{
    // Fertilizer moves the plant's start from 1000 to 975, and rain by 50 more to 925. Of 101
    // there are 5, then 6 after collecting, 8 after two harvests, 5 after selling three and 7 with
    // the two gifts. The machine keeps start time 0 until its second slot is filled at 1200; at
    // 1260 it holds 111, because 108 was fed. The farm aide 25 falls from 2 to 1 when it is used
    // and grows by 5 to 6.
    play({
        {1000, "soils", "plow_soils", R"({"oid": "5", "id": "1", "x": "2", "y": "3"})", "/map/map/4/x", "2"},
        {1000, "seeds", "add_plant", R"({"plant_id": "2", "oid": "1"})", "/map/map/0/start_time", "1000"},
        {1000, "objects", "fertilize", R"({"plant_oid": "1", "percent": "0.25", "kind": "fertilizer"})",
         "/map/map/0/start_time", "975"},
        {1000, "buyoneitem", "spend_rp", R"({"id": "60", "type": "automation"})", "/map/map/0/start_time", "925"},
        {1100, "items", "collect_product", R"({"oid": "1", "randhit": "0"})", "/storage/101", "6"},
        {1100, "", "plant_seeds", R"({"seed": "2", "soils": [{"oid": "1"}, {"oid": "5"}], "scene": "1"})",
         "/map/map/4/itemid", "2"},
        {1200, "", "harvest_plants", R"({"plants": [{"oid": "1"}, {"oid": "5"}], "scene": "1"})", "/storage/101", "8"},
        {1200, "items", "collect_product", R"({"oid": "3", "randhit": "1"})", "/map/map/2/start_time", "1200"},
        {1200, "objects", "feed_object", R"({"oid": "2", "raw_material": "108"})", "/map/map/1/start_time", "0"},
        {1200, "objects", "feed_object", R"({"oid": "2", "raw_material": "102"})", "/map/map/1/start_time", "1200"},
        {1260, "", "setClientInfo", R"({"music": "0"})", "/map/map/1/products", "[111]"},
        {1260, "items", "collect_product", R"({"oid": "2", "last_product": "111", "remain_product_num": "0"})",
         "/storage/111", "1"},
        {1260, "", "sell_partial_storage", R"({"sell_list": [{"id": "101", "qty": "3", "sellAll": "false"}]})",
         "/storage/101", "5"},
        {1260, "objects", "add_object", R"({"oid": "6", "id": "30", "x": "9", "y": "9", "flip": "0", "is_gift": "1"})",
         "/gifts/30", "nothing"},
        {1260, "objects", "move_object", R"({"oid": "6", "new_x": "8", "new_y": "7", "flipped": "1"})", "/map/map/5/y",
         "7"},
        {1260, "", "decorationWarehouseMoveIn", R"({"oid": "6"})", "/map/house/decoration", R"({"6":1})"},
        {1260, "", "decorationWarehouseMoveOut", R"({"oid": "6", "x": "4", "y": "4", "flipped": "0"})",
         "/map/house/decoration", "{}"},
        {1260, "objects", "remove_object", R"({"oid": "6", "is_sell": "1"})", "/map/map/5", "nothing"},
        {1260, "", "use_gift", R"({"id": "103", "target_oid": "4", "num": "2"})",
         "/map/map/3/original_obtained_materials/103", "2"},
        {1260, "inviteObject", "finish_invite_object", R"({"oid": "4"})", "/map/map/3/under_construction", "0"},
        {1260, "inviteObject", "finish_invite_object", R"({"oid": "4"})", "/map/map/3/upgrade_level", "1"},
        {1260, "", "giftBoxUseAll", "{}", "/storage/101", "7"},
        {1260, "buyoneitem", "buy_item", R"({"id": "40", "type": "automation"})", "/size_x", "16"},
        {1260, "", "addFarmAides", R"({"id": "50"})", "/farm_aides/fertilizer/25", "6"},
        {1260, "", "expand", "{}", "/expand_data", R"({"601":{}})"},
        {1260, "", "finish_task", R"({"id": "500"})", "/story_data", R"({"501":{}})"},
    });
}

TEST_F(FarmKeeperTest, SpeedingUpWorkThatHasJustEndedMakesNoSecondProduct)
{
    const char* const products = "/map/map/1/products";
    // Fed at 1000, the machine is done at 1060 on its own. The request to finish it comes in that
    // same second and must not add another 110.
    play({
        {1000, "objects", "feed_object", R"({"oid": "2", "raw_material": "101"})", products, "nothing"},
        {1000, "objects", "feed_object", R"({"oid": "2", "raw_material": "102"})", products, "nothing"},
        {1060, "", "setClientInfo", "{}", products, "[110]"},
        {1060, "quickFinishItem", "quick_finish_producing", R"({"oid": "2"})", products, "[110]"},
    });
}

// Aides are counted by whole percent, so "1.000000" and "1.0" both have to find the entry 100. It
// falls from 5 to 4 and then to 3, while the entry 25 keeps its 5.
TEST_F(FarmKeeperTest, SuperFertilizerIsUsedUpHoweverItsStrengthIsWritten)
{
    write("player.json", R"({"level": 9, "farm_aides": {"fertilizer": {"25": 5, "100": 5}},
        "close_friend": {"help_exp": {"friend_fertilize": 1}}, "map": {"map": [{"itemid": 2, "oid": 1, "start_time": 900}]}})");
    // The fixture has already opened a keeper, whose farm lives in farm.json. It has to go before
    // open(), or that farm would be taken up again instead of the new player.json. Other tests
    // that replace the player keep the same order.
    fs::remove(m_folder / "farm.json");
    open();
    play({
        {1000, "fertilize", "friend_fertilize",
         R"({"plant_oid": "1", "friend_id": "clover", "kind": "fertilizer", "percent": "1.000000"})",
         "/farm_aides/fertilizer/100", "4"},
        {1000, "", "rareSeedsSpeed", R"({"oid": "1", "kind": "fertilizer", "percent": "1.0"})",
         "/farm_aides/fertilizer", R"({"25":5,"100":3})"},
    });
}

// Both objects are of item 20, but only the first is under construction. Its material goes in and
// comes back, so the gifts go from 3 to 2 and to 3 again. For the finished one they fall to 2 and
// stay there after the sale.
TEST_F(FarmKeeperTest, OnlyASiteGivesItsMaterialsBackWhenItIsSold)
{
    write("player.json", R"({"level": 3, "gifts": {"103": 3},
        "map": {"map": [{"itemid": 20, "oid": 1, "under_construction": 1}, {"itemid": 20, "oid": 2}]}})");
    fs::remove(m_folder / "farm.json");
    open();
    play({
        {1000, "", "use_gift", R"({"id": "103", "target_oid": "1", "num": "1"})", "/gifts/103", "2"},
        {1000, "objects", "remove_object", R"({"oid": "1", "is_sell": "1"})", "/gifts/103", "3"},
        {1000, "", "use_gift", R"({"id": "103", "target_oid": "2", "num": "1"})", "/gifts/103", "2"},
        {1000, "objects", "remove_object", R"({"oid": "2", "is_sell": "1"})", "/gifts/103", "2"},
    });
}

// The neighbour's thanks and the wished gift must not show on the same day. The first load of the
// next day brings one point of friendship and one gift.
TEST_F(FarmKeeperTest, NeighboursAnswerByTheNextDay)
{
    write("neighbours.json", R"([{"snsid": "ann", "username": "Ann", "grows": {}}])");
    open();
    constexpr const char* friendship = "/retrieveData/data/neighbors/0/relation_exp";
    ask("sendCloseFirendMsg", R"({"tosnsids": ["ann"]})");
    ask("sendwish", R"({"ids": ["ann"], "giftid": "103"})");
    EXPECT_EQ(get(ask("light_loading"), friendship), "nothing");
    EXPECT_EQ(get(ask("lists"), "/gifts"), "[]");
    m_time += 86400;
    EXPECT_EQ(get(ask("light_loading"), friendship), "1");
    // Another load on the same day, which must not bring the gift again.
    ask("light_loading");
    EXPECT_EQ(get(ask("lists"), "/gifts/0/itemid"), "103");
    EXPECT_EQ(get(ask("lists"), "/gifts/1"), "nothing") << "it comes once";
}

// The tree with oid 2 is listed in the map and also in tree_warehouse, which means that it is
// inside. The friend may fertilize the plant at index 0 but has to pass over the one at index 1.
TEST_F(FarmKeeperTest, FriendsHelpNoTreeInTheNursery)
{
    write("neighbours.json", R"([{"snsid": "ann", "relation_exp": 5, "grows": {}}])");
    write("player.json", R"({"level": 3, "tree_warehouse": {"trees": {"2": 1}}, "map": {"map": [
        {"itemid": 2, "oid": 1, "start_time": 500}, {"itemid": 8, "oid": 2, "start_time": 900}]}})");
    fs::remove(m_folder / "farm.json");
    open();
    ask("light_loading");
    m_time += 86400;
    const std::string farm = ask("light_loading");
    EXPECT_EQ(get(farm, "/retrieveData/data/map/map/0/friend_fert_name"), R"("ann")");
    EXPECT_EQ(get(farm, "/retrieveData/data/map/map/1/friend_fert_name"), "nothing");
}

// At 1490 the refresh time of 1000 has passed, so the 9 plays and 30 fish are forgotten and
// counting starts anew; the next refresh is at 86400, midnight in UTC. One fish from the rod and
// five from the net make 6 caught, and a second claimFish adds none. skipNetFishTime moves the
// start back by the 60 s of item 10, from 1490 to 1430.
TEST_F(FarmKeeperTest, GivesBackWhatFeaturesChange)
{
    // Of the nine 101, two dishes take 4, the bait 1, the seafood 1 and the batch 2, which leaves
    // 1. Of the nine 102, two dishes take 2; the fish adds 1 and the seafood 2, which makes 10.
    write("player.json", R"({"level": 9, "storage": {"101": 9, "102": 9},
        "map": {"map": [{"itemid": 30, "oid": 1}, {"itemid": 30, "oid": 2}, {"itemid": 10, "oid": 3}]},
        "kitchen": {"userinfo": {"power": 5, "last_recover_time": 1000},
                    "power_setting": {"power_interval": 60, "power_increment": 1, "power_limit": 8},
                    "cookbook": {"111": {"materials": [{"id": 101, "qty": 2}, {"id": 102, "qty": 1}], "product": 111,
                                         "power": 3}}},
        "fish_data": {"setting": {"fchance_interval": 60, "fchance_increment": 1, "max_fishing_chance": 5,
                                  "bait_exchange": {"101": 2}, "chance_tc": {"3": 10}},
                      "data": {"bait": 4, "chance": 5, "fish_pool": {"1": {"102": 5}}}},
        "gold_fish_farm": {"fishing": {}, "fishnet": {"current_pendant": 81},
                           "period": {"play_times": 9, "fish_got": 30, "refresh_time": 1000}},
        "seafood": {"setting": {"process": {"101": {"process_time": 60, "products": {"basic": {"id": 102, "num": 2}}}}}},
        "sterile_box": {"setting": {"upgrade": {"2": {"102": 3}}}, "data": {"level": 1}},
        "calendar": {"data": {"1": 30}, "history": []}})");
    fs::remove(m_folder / "farm.json");
    open();
    // The first dish takes the power from 5 to 2. By 1130 two full minutes have brought it to 4,
    // and the second dish leaves 1. The 10 s left over still count, so the next point comes at
    // 1180 and the power is 2 at 1190. Bait goes from 4 to 6 by the exchange, to 3 by the rod and
    // to 2 by the net. The batch of two takes twice 60 s, from 1250 to 1370.
    play({
        {1000, "", "cook", R"({"cook_id": "111"})", "/kitchen/userinfo/power", "2"},
        {1130, "", "cook", R"({"cook_id": "111"})", "/storage", R"({"101":5,"102":7,"111":2})"},
        {1190, "", "bait_exchange", R"({"store_id": "101", "count": "1"})", "/kitchen/userinfo/power", "2"},
        {1190, "", "beginFish", R"({"fishingHook": "1", "bait_cost": "3"})", "/fish_data/data/bait", "3"},
        {1190, "", "fish", R"({"fishid": "102", "taps": "4", "size": "1.500", "randhit": "0"})",
         "/fish_data/history/0/biggest_catch", "1.5"},
        {1190, "", "buyFishingChance", "{}", "/fish_data/data/chance", "5"},
        {1250, "", "seaFoodProduce", R"({"fish_id": "101", "unique_key": "12", "products": "102"})",
         "/fish_data/data/chance", "5"},
        {1250, "", "seaFoodGet", R"({"unique_key": "12", "rc_cost": "0"})", "/storage/102", "10"},
        {1250, "", "dailySign", "{}", "/gifts/30", "1"},
        {1250, "", "attachSuperDecoration",
         R"({"base_oid": "1", "index": "2", "component_oid": "2", "x": "3", "y": "4", "f": "0"})",
         "/map/super_decoration/data", R"({"1":{"2":2}})"},
        {1250, "", "start_batch_product",
         R"({"oid": "3", "scene": "1", "product_id": "110", "qty": "2", "batch_id": "7"})", "/storage/101", "1"},
        {1250, "", "sterileBoxUpgrade", R"({"type": "use_barn", "item_id": "102", "item_num": "3"})",
         "/sterile_box/data/level", "2"},
        {1370, "", "end_batch_product", R"({"batch_id": "7", "oid": "3", "last_product": "110"})", "/storage/110", "2"},
        {1370, "", "beginNetFish", R"({"netid": "80", "baitCost": "1"})", "/fish_data/data/bait", "2"},
        {1490, "", "claimFish", "{}", "/gold_fish_farm/period",
         R"({"fish_got":5,"play_times":1,"refresh_time":86400})"},
        {1490, "", "claimFish", "{}", "/fish_data/history/0/caught", "6"},
        {1490, "", "beginNetFish", R"({"netid": "10"})", "/gold_fish_farm/fishing/start_time", "1490"},
        {1490, "", "skipNetFishTime", R"({"opCost": "3"})", "/gold_fish_farm/fishing/start_time", "1430"},
    });
}

TEST_F(FarmKeeperTest, PowerThatWasBoughtLongBeforeItIsSavedCountsFromThen)
{
    write("items.json", R"({"70": {"type": "automation", "kind": "power", "powerNum": 9}})");
    write("player.json", R"({"level": 3, "kitchen": {"userinfo": {"power": 2, "last_recover_time": 1000},
        "power_setting": {"power_interval": 60, "power_increment": 1, "power_limit": 10}}})");
    fs::remove(m_folder / "farm.json");
    open();
    m_time = 4600;
    // Written by hand, because save() would put the current time into the batch, and here the
    // action happened at 1000 and is saved at 4600.
    ask("execute_batch", R"({"queue": [{"data": {"buyoneitem": [{"id": "70", "type": "automation"}]},
        "method": "buy_item", "timestamp": "1000", "method_id": "1", "scene": 1}]})");
    // Bought at 1000, the 9 make 2 into 11. That is above the limit of 10, so the hour until 4600
    // brings no more. Counted at 4600 instead, the power would first have filled up to 10 and then
    // reached 19.
    EXPECT_EQ(get(m_keeper->getFarm(), "/kitchen/userinfo/power"), "11");
}

// A stranger has no datetime. It appears with addNeighbor and holds the time of that request.
TEST_F(FarmKeeperTest, KnowsSinceWhenSomebodyIsANeighbour)
{
    write("neighbours.json", R"([{"snsid": "ann", "stranger": true, "grows": {}}])");
    open();
    constexpr const char* metAt = "/retrieveData/data/neighbors/0/datetime";
    EXPECT_EQ(get(ask("light_loading"), metAt), "nothing");
    ask("addNeighbor", R"({"tosnsid": ["ann"]})");
    EXPECT_EQ(get(ask("light_loading"), metAt), "1000");
}

TEST_F(FarmKeeperTest, CleanedDecorationsWaitForTheirOwner)
{
    constexpr const char* isReady = "/collectable_decoration/data/1/can_be_collected";
    write("player.json", R"({"level": 9, "map": {"map": [{"itemid": 30, "oid": 1}]}, "collectable_decoration":
        {"setting": {"decorations": {"30": {"clean": {}, "collect": {"101": 2}}}}, "data": {}}})");
    fs::remove(m_folder / "farm.json");
    open();
    // Being ready lasts over several loads until the reward is collected. After that the
    // decoration stays unready for the rest of the day.
    play({
        {1000, "", "setClientInfo", R"({"music": "0"})", isReady, "true"},
        {1000, "", "setClientInfo", R"({"music": "1"})", isReady, "true"},
        {1000, "", "collectableDoecrationCollect", R"({"oid": "1", "scene": "1"})", "/storage/101", "2"},
        {1000, "", "setClientInfo", R"({"music": "0"})", isReady, "false"},
    });

    // A new one is ready after its first night, also when nobody has loaded the farm since it was placed.
    save("objects", "add_object", R"({"oid": "2", "id": "30", "x": "5", "y": "5", "flip": "0"})");
    m_time += 86400;
    EXPECT_EQ(get(ask("light_loading"), "/retrieveData/data/collectable_decoration/data/2/can_be_collected"), "true");
}

// The data of base 1 maps slots to oids: the machine stands in slot 1, parts in 2, 3 and 5. The
// setting tells what each slot does: 10 percent less time, two more places in the tray, 112 made
// from 103, and 114 as an extra product that lies with the part itself.
TEST_F(FarmKeeperTest, PartsBesideAMachineChangeItsWork)
{
    write("items.json", R"({
        "10": {"type": "gear", "raw_material": [[101], [102]], "product": [110], "collect_in": 60},
        "70": {"type": "decorations", "upgrade_levels": {"2": [{"id": 103, "qty": 2}]}},
        "71": {"type": "decorations"}, "72": {"type": "decorations"}, "73": {"type": "decorations"},
        "101": {"type": "products"}, "102": {"type": "products"}, "103": {"type": "products"},
        "110": {"type": "products"}, "112": {"type": "products"}, "114": {"type": "products"}})");
    write("player.json", R"({"level": 3, "storage": {"103": 3}, "map": {
        "map": [{"itemid": 70, "oid": 1},
                {"itemid": 10, "oid": 2, "start_time": 1000, "raw_materials": [[101, 101, 101, 101], [102, 102, 102, 102, 102]]},
                {"itemid": 71, "oid": 3}, {"itemid": 72, "oid": 4}, {"itemid": 73, "oid": 5}],
        "super_decoration": {"data": {"1": {"1": 2, "2": 3, "3": 4, "5": 5}}, "setting": {"machine_upgrade": {"70": {
            "1": {"1": 10}, "2": {"71": 2}, "3": {"72": [103, 112]}, "5": {"73": {"id": 114}}}}}}}})");
    fs::remove(m_folder / "farm.json");
    open();
    // With 10 percent off, one product takes 54 s instead of 60. Four portions of 101 and the one
    // of 103 end at 1054, 1108, 1162, 1216 and 1270, so at 1269 there are four products and a
    // second later the fifth, which is 112.
    play({
        {1000, "objects", "feed_object", R"({"oid": "2", "raw_material": "103", "hasExtraProducts": "1"})",
         "/storage/103", "2"},
        {1269, "", "setClientInfo", "{}", "/map/map/1/products", "[110,110,110,110]"},
        {1270, "", "setClientInfo", "{}", "/map/map/1/products", "[110,110,110,110,112]"},
        {1270, "", "setClientInfo", "{}", "/map/map/4/products", "[114]"},
        {1270, "items", "collect_extra_product",
         R"({"oid": "5", "machine_oid": "2", "last_product": "114", "remain_product_num": "0"})", "/map/map/4/products",
         "[]"},
        // The game may say that a building has grown before it tells what went into it.
        {1280, "inviteObject", "finish_invite_object", R"({"oid": "1"})", "/map/map/0/upgrade_level", "nothing"},
        {1280, "", "use_barn_item", R"({"id": "103", "num": "2", "target_oid": "1"})", "/map/map/0/upgrade_level", "2"},
    });

    // The five earlier 102 went into the five products, so these feeds fill the second slot again.
    for (int i = 0; i < 5; ++i)
        save("objects", "feed_object", R"({"oid": "2", "raw_material": "102"})");
    // Without the part the tray has three places instead of five, so two of the five 102 have to
    // go.
    play({{1290, "", "detachSuperDecoration",
           R"({"base_oid": "1", "index": "2", "component_oid": "3", "x": "1", "y": "1", "f": "0"})",
           "/map/map/1/raw_materials/1", "[102,102,102]"}});
}

TEST_F(FarmKeeperTest, AMachineKeepsItsProgressOnAFasterBase)
{
    write("items.json", R"({
        "10": {"type": "gear", "raw_material": [[101]], "product": [110], "collect_in": 100},
        "70": {"type": "decorations"}, "101": {"type": "products"}, "110": {"type": "products"}})");
    write("player.json", R"({"level": 3, "map": {
        "map": [{"itemid": 70, "oid": 1}, {"itemid": 10, "oid": 2, "start_time": 1000, "raw_materials": [[101]]}],
        "super_decoration": {"data": {}, "setting": {"machine_upgrade": {"70": {"1": {"1": 20}}}}}}})");
    fs::remove(m_folder / "farm.json");
    open();
    const char* const place = R"({"base_oid": "1", "index": "1", "component_oid": "2", "x": "3", "y": "4", "f": "0"})";
    // At 1050 half of the 100 s are done. On the base the work takes 80 s, and half of that is 40,
    // so the start moves to 1010. Taking the machine off turns 40 of 80 back into 50 of 100 and
    // the start into 1000.
    play({
        {1050, "", "attachSuperDecoration", place, "/map/map/1/start_time", "1010"},
        {1050, "", "detachSuperDecoration", place, "/map/map/1/start_time", "1000"},
    });
}

TEST_F(FarmKeeperTest, AMachineStandsStillWhenItsTrayShrinks)
{
    write("items.json", R"({
        "10": {"type": "gear", "raw_material": [[101]], "product": [110], "collect_in": 100},
        "70": {"type": "decorations"}, "71": {"type": "decorations"}, "101": {"type": "products"},
        "110": {"type": "products"}})");
    write("player.json", R"({"level": 3, "map": {"map": [{"itemid": 70, "oid": 1},
        {"itemid": 10, "oid": 2, "start_time": 1000, "raw_materials": [[101]], "products": [110, 110, 110]},
        {"itemid": 71, "oid": 3}],
        "super_decoration": {"data": {"1": {"1": 2, "2": 3}}, "setting": {"machine_upgrade": {"70": {"2": {"71": 2}}}}}}})");
    fs::remove(m_folder / "farm.json");
    open();
    const char* const part = R"({"base_oid": "1", "index": "2", "component_oid": "3", "x": "3", "y": "4", "f": "0"})";
    // The part adds two places to a tray of three. Once it is gone, the three products fill the
    // tray, so the machine stops and its start becomes 0. The 10 s already done are not kept: with
    // the part back, work begins anew at 1020.
    play({
        {1010, "", "detachSuperDecoration", part, "/map/map/1/start_time", "0"},
        {1020, "", "attachSuperDecoration", part, "/map/map/1/start_time", "1020"},
    });
}

TEST_F(FarmKeeperTest, PlantsGrowFromTheirFirstDayAndKeepTheirProgressWhenTheyGrowFaster)
{
    write("items.json", R"({"1": {"type": "soil"}, "2": {"type": "seeds", "product": 101, "collect_in": 100},
        "8": {"type": "trees", "product": 108, "collect_in": 100},
        "31": {"type": "buildings", "growing_percent": 0.2}})");
    write("player.json", R"({"level": 3, "map": {"map": [{"itemid": 1, "oid": 1}, {"itemid": 31, "oid": 2}]}})");
    fs::remove(m_folder / "farm.json");
    open();
    const char* const start = "/map/map/0/start_time";
    // The numbers fit a growing time of 100 s, 85 with water and 65 with the greenhouse as well,
    // with the elapsed time rounded down. 50 of 100 become 42 of 85, so the start is 1008; then 32
    // of 65 give 1018, and back at 85 s it is 41 and 1009. Fertilizer takes off a quarter of 85,
    // which gives 987. The tree stands at index 1 because the greenhouse has been sold.
    play({
        {1000, "seeds", "add_plant", R"({"plant_id": "2", "oid": "1"})", start, "1000"},
        {1050, "sprinkler", "install_irrigation", R"({"oid": "1", "water_pipe": "142"})", start, "1008"},
        {1050, "objects", "move_object",
         R"({"oid": "2", "new_x": "1", "new_y": "1", "flipped": "0", "plants": [{"oid": "1"}]})", start, "1018"},
        {1050, "objects", "remove_object", R"({"oid": "2", "is_sell": "1"})", start, "1009"},
        {1050, "objects", "fertilize", R"({"plant_oid": "1", "percent": "0.25"})", start, "987"},
        {1060, "objects", "add_object", R"({"oid": "3", "id": "8", "x": "9", "y": "9", "flip": "0"})",
         "/map/map/1/start_time", "1060"},
    });
}

TEST_F(FarmKeeperTest, RarePlantsGrowInTheRainButNotFasterUnderGlass)
{
    write("items.json", R"({"5": {"type": "seeds", "kind": "rare_seeds", "product": 101},
        "31": {"type": "buildings", "growing_percent": 0.2},
        "60": {"type": "special_events", "kind": "rain", "percent": 0.5}})");
    write("player.json", R"({"level": 3, "rare_seeds": {"setting": {"time": 30}},
        "map": {"map": [{"itemid": 5, "oid": 1, "start_time": 1000}, {"itemid": 31, "oid": 2}]}})");
    fs::remove(m_folder / "farm.json");
    open();
    const char* const start = "/map/map/0/start_time";
    // The seed has no collect_in of its own, so the 30 s of the rare_seeds setting count. Rain
    // takes off half of them, 15, which moves the start from 1000 to 985. A greenhouse would
    // shorten the wait of an ordinary plant, but here the start must stay.
    play({
        {1010, "buyoneitem", "spend_rp", R"({"id": "60", "type": "automation"})", start, "985"},
        {1010, "objects", "move_object",
         R"({"oid": "1", "new_x": "1", "new_y": "1", "flipped": "0", "greenhouse_oid": "2"})", start, "985"},
    });
}

TEST_F(FarmKeeperTest, KeepsSeveralLayoutsOfAFarm)
{
    // The data is JSON within a JSON string, which is why its inner quotes are escaped. Both
    // layouts also put the object with oid 2 into the hub.
    const auto move = [&](const char* layout, const char* x)
    {
        return ask("saveMapedit", std::string(R"({"mirror": ")") + layout +
                                      R"(", "data": "{\"map_move\":[{\"oid\":\"1\",\"x\":\")" + x +
                                      R"(\",\"y\":\"1\",\"f\":\"0\"}],\"hub\":{\"in\":[\"2\"],\"out\":[]}}"})");
    };
    move("0", "7");
    move("1", "8");
    // Saving layout 1 must not move anything in the layout in use, which is 0.
    EXPECT_EQ(get(m_keeper->getFarm(), "/map/map/0/x"), "7");
    EXPECT_EQ(get(m_keeper->getFarm(), "/map/house/hub"), R"({"2":1})");
    // loadMirror keys its things by oid, so 1 is the object that was moved. In a loaded farm the
    // same object is the first of a list.
    EXPECT_EQ(get(ask("loadMirror", R"({"mirror_id": "1"})"), "/data/map/1/x"), "8");
    EXPECT_EQ(get(ask("light_loading", R"({"apply_mirror_id": "1"})"), "/retrieveData/data/map/map/0/x"), "8");
    EXPECT_EQ(get(ask("light_loading", R"({"apply_mirror_id": "0"})"), "/retrieveData/data/map/map/0/x"), "7");
}

TEST_F(FarmKeeperTest, ABaseKeepsItsPartsInTheOtherLayouts)
{
    // The change is spliced into a string of JSON, so callers have to escape its quotes
    // themselves. An empty change saves the layout as it stands.
    const auto arrange = [&](const char* layout, const char* change)
    { ask("saveMapedit", std::string(R"({"mirror": ")") + layout + R"(", "data": "{)" + change + "}\"}"); };
    const auto use = [&](const char* layout)
    { return ask("light_loading", std::string(R"({"apply_mirror_id": ")") + layout + "\"}"); };
    const std::string parts = "/retrieveData/data/map/super_decoration/data";
    arrange("1", ""); // as the farm stands now
    // Changes the layout in use, 0, after layout 1 was saved. Layout 1 must therefore go on
    // without parts.
    save("", "attachSuperDecoration", R"({"base_oid": "1", "index": "1", "component_oid": "2", "x": "1", "y": "1"})");
    EXPECT_EQ(get(ask("loadMirror", R"({"mirror_id": "1"})"), "/data/super_decoration"), "{}");
    arrange("2", R"(\"decoration_warehouse\":{\"in\":[\"1\"]})");
    arrange("3", R"(\"hub\":{\"in\":[\"1\"],\"out\":[]})");
    EXPECT_EQ(get(use("1"), parts), "{}");
    // In layout 2 the base lies in the warehouse. It can't carry parts there, so its machine has
    // to go into the warehouse too instead of standing about alone.
    const std::string stored = use("2");
    EXPECT_EQ(get(stored, parts), "{}");
    EXPECT_EQ(get(stored, "/retrieveData/data/map/house/decoration"), R"({"1":1,"2":1})");
    // A base in the hub, unlike one in the warehouse, keeps its parts.
    EXPECT_EQ(get(use("3"), parts), R"({"1":{"1":2}})");
    // Going through the other layouts must not have cost layout 0 its parts.
    EXPECT_EQ(get(use("0"), parts), R"({"1":{"1":2}})");
}

TEST_F(FarmKeeperTest, WhatWasInsideWhenALayoutWasSavedTakesNobodysPlaceThere)
{
    write("player.json", R"({"level": 3, "tree_warehouse": {"collected": 0, "trees": {}}, "map": {"map": [
        {"itemid": 8, "oid": 1, "x": 4, "y": 4, "start_time": 900}, {"itemid": 30, "oid": 2, "x": 9, "y": 9},
        {"itemid": 20, "oid": 3, "x": 12, "y": 12, "under_construction": 1}]}})");
    fs::remove(m_folder / "farm.json");
    open();
    // The tree and the site are put away before the layout is saved, and the bench takes the
    // tree's old place at 4, 4. Only afterwards do both come out again, at other places.
    save("", "treeNurseryMoveIn", R"({"oid": "1"})");
    save("", "plugWarehouseMoveIn", R"({"oid": "3", "plugtype": "construction"})");
    save("objects", "move_object", R"({"oid": "2", "new_x": "4", "new_y": "4", "flipped": "0"})");
    ask("saveMapedit", R"({"mirror": "1", "data": "{}"})");
    save("", "treeNurseryMoveOut", R"({"oid": "1", "x": "7", "y": "7", "flipped": "0"})");
    save("", "plugWarehouseMoveOut",
         R"({"oid": "3", "x": "14", "y": "14", "flipped": "0", "plugtype": "construction"})");

    // The layout knows no place for the two things that were inside. The tree keeps the 7, 7 where
    // it was put since, and the site goes back into its warehouse.
    const std::string farm = ask("light_loading", R"({"apply_mirror_id": "1"})");
    const std::string map = "/retrieveData/data/map";
    EXPECT_EQ(get(farm, map + "/map/0/x"), "7") << "the bench stands where the tree was";
    EXPECT_EQ(get(farm, map + "/house/construction"), R"({"3":1})");
}

// The inbox is written without another open(), so the test also relies on the keeper reading this
// file after it was opened.
TEST_F(FarmKeeperTest, GiftsOfFriendsAreTakenOnce)
{
    write("inbox.json", R"({"gifts": [{"itemid": 30, "request_id": "7"}, {"itemid": 30, "request_id": "8"}],
        "wishes": [{"request_id": "1"}, {"request_id": "2"}, {"request_id": "3"}],
        "system_message": [{"id": "9", "items": {"103": 2}}]})");
    // A form request gives its fields as pairs, and the same name may come several times. There is
    // no gift 6, so only 7 may be accepted, and the second time none.
    const FarmKeeper::Question accept = {"receivegifts", "", {{"gift_requestids[]", "7"}, {"gift_requestids[]", "6"}}};
    EXPECT_EQ(get(*m_keeper->answer(accept), "/ids"), R"(["7"])");
    EXPECT_EQ(get(*m_keeper->answer(accept), "/ids"), "[]");
    save("", "addSystemMesageGift", R"({"id": "9"})");
    save("", "addSystemMesageGift", R"({"id": "9"})");
    // The accepted gift makes 30 go from 1 to 2. The message was collected twice but counts once,
    // so 103 goes from 3 to 5. Gift 8 still waits, which is the 1 below.
    EXPECT_EQ(get(m_keeper->getFarm(), "/gifts"), R"({"30":2,"101":2,"103":5})");
    EXPECT_EQ(get(ask("getRequestNum"), "/giftsNum"), "1");

    // Who has answered a wish still gets those that weren't shown at first.
    EXPECT_EQ(get(ask("lists"), "/wishes/1/request_id"), "\"2\"");
    m_keeper->answer({"rejectwishes", "", {{"gift_requestids[]", "1"}}});
    // Two wishes were shown at first. With the first one rejected, 2 and 3 are left, and skipping
    // two of what is left would lose wish 3.
    EXPECT_EQ(get(ask("seeMoreWishes"), "/wishes/0/request_id"), "\"3\"");
}

// The reward that waits is for level 4: the farm goes from level 3 to 5, and the zoo.lua of the
// fixture has a preview for 4. Coins and level arrive as strings and come back as numbers.
TEST_F(FarmKeeperTest, CountsStoriesAndTheLevelsWhoseRewardsWait)
{
    ask("retrieve_data");
    save("seeds", "add_plant", R"({"plant_id": "2", "oid": "1"})");
    save("", "harvest_plants", R"({"plants": [{"oid": "1"}]})", R"({"coins": "130", "level": "5"})");
    const std::string loaded = ask("retrieve_data");
    // A harvest also counts as collect_product. One 101 of the two that the task wants has been
    // collected, so task 1 stands at 1.
    EXPECT_EQ(get(loaded, "/data/story_data/500"), R"({"1":1})");
    EXPECT_EQ(get(loaded, "/data/coins"), "130");
    EXPECT_EQ(get(loaded, "/data/level_reward"), "[4]");
}

// Of 101 there are 5. The sale makes 4, the same id sent again leaves 4, and after retrieve_data
// that id counts as a new action and makes 3.
TEST_F(FarmKeeperTest, ARepeatedBatchChangesNothingTwice)
{
    const std::string sale = R"({"sell_list": [{"id": "101", "qty": "1"}]})";
    save("", "sell_partial_storage", sale);
    open();
    // Gives the next save() the id of the one before. The keeper was opened anew in between, so it
    // has to remember the id on disk.
    --m_lastId;
    EXPECT_EQ(get(save("", "sell_partial_storage", sale), "/errorinfo"), "[]");
    EXPECT_EQ(get(m_keeper->getFarm(), "/storage/101"), "4");

    // After a start the game may use the same numbers for other actions.
    ask("retrieve_data");
    --m_lastId;
    save("", "sell_partial_storage", sale);
    EXPECT_EQ(get(m_keeper->getFarm(), "/storage/101"), "3");
}

// The action has a controller, so the keeper looks for an answer under mobile.php by the method's
// name. It comes back in result_map under the id of the action, the first one here.
TEST_F(FarmKeeperTest, AFileAnswersARequestThatCameWithABatch)
{
    write("mobile.php/getTip.json", R"({"tip": 5})");
    const std::string answer = save("", "getTip", R"({"controller": "mobileuser"})");
    EXPECT_EQ(get(answer, "/result_map/1700000000-1/tip"), "5") << answer;
}

TEST_F(FarmKeeperTest, OnlyTheDeviceThatLoadedTheFarmLastSaves)
{
    // Hides the fixture's save(). The queue is empty, so the coins in user_info are all that a
    // batch could change.
    const auto save = [this](const std::string& device)
    { return ask("execute_batch", R"({"udid": ")" + device + R"(", "user_info": {"coins": "5"}, "queue": []})"); };
    ask("retrieve_data", R"({"udid": "phone"})");
    // This kind of loading passes the farm on to the tablet as well, so from here the phone's
    // batches get an error code and change nothing.
    ask("light_loading", R"({"udid": "tablet"})");
    const std::string before = get(m_keeper->getFarm(), "/coins");
    EXPECT_EQ(get(save("phone"), "/error_code"), "2005");
    EXPECT_EQ(get(m_keeper->getFarm(), "/coins"), before);
    EXPECT_EQ(get(save("tablet"), "/errorinfo"), "[]");
}

TEST_F(FarmKeeperTest, WhatItCantDoLeavesTheFarmAlone)
{
    const std::string before = m_keeper->getFarm();
    EXPECT_EQ(ask("nobodyKnowsThis"), "nothing");
    // The first action alone would work, but the second names an oid that isn't on the farm. The
    // batch counts as a whole: the error names the second, and the sale of the first must be
    // undone.
    const std::string refused = ask("execute_batch", R"({"queue": [
        {"data": {"sell_list": [{"id": "101", "qty": "1"}]}, "method": "sell_partial_storage", "method_id": "1-1"},
        {"data": {"objects": [{"oid": "99"}]}, "method": "move_object", "method_id": "1-2"}]})");
    EXPECT_EQ(get(refused, "/errorinfo/0/method"), "\"move_object\"");
    EXPECT_EQ(get(m_keeper->getFarm(), "/storage"), get(before, "/storage"));

    // Brackets nested this deep would exhaust the stack of a parser that calls itself for each
    // level without a limit.
    const std::string deep(100000, '[');
    for (const std::string& broken :
         {std::string("{"), deep, std::string(R"({"data": ["execute_batch", {"queue": 5}]})"),
          std::string(R"({"data": ["execute_batch", {"queue": [7]}]})")})
        try
        {
            // Broken input may end in an answer with an error or in a std::runtime_error. No
            // answer at all, or one without an error, fails the test.
            const std::string answer = m_keeper->answer({"execute_batch", broken}).value_or("");
            EXPECT_NE(get(answer, "/errorinfo/0"), "nothing") << broken.substr(0, 50);
        }
        catch (const std::runtime_error&)
        {
        }
    EXPECT_EQ(get(m_keeper->getFarm(), "/storage"), get(before, "/storage"));
    // Asked directly, an unknown method gets no answer, but within a batch it passes without an
    // error, so one such action doesn't hold up the others.
    EXPECT_EQ(get(save("", "methodOfAScript", "{}"), "/errorinfo"), "[]");
}

// A forked child saves without end and reports each answer through a pipe; the parent kills it
// after a number of reports and opens the farm that is left. The different numbers let the kill
// fall at different moments of the work.
TEST_F(FarmKeeperTest, AKillLeavesTheFarmAsOfTheLastAnswer)
{
    for (const int wanted : {1, 2, 5, 9, 20})
    {
        int answers[2];
        ASSERT_EQ(pipe(answers), 0);
        const pid_t server = fork();
        if (server == 0)
            for (int coins = 1;; ++coins)
            {
                // The coins are the counter itself, so the farm on disk tells which save was the
                // last to reach it.
                save("", "sell_all_storage", "{}", R"({"coins": ")" + std::to_string(coins) + "\"}");
                // Reported only after save() has returned, so a number in the pipe stands for an
                // answer that was given.
                if (::write(answers[1], &coins, sizeof(coins)) < 0)
                    _exit(1);
            }
        // The parent has to close its own end for writing. Otherwise the pipe would never end
        // after the child's death, and the loop that empties it would wait forever.
        close(answers[1]);
        int answered = 0;
        while (answered<wanted&& ::read(answers[0], &answered, sizeof(answered))> 0)
            ;
        // SIGKILL can't be caught, so the child gets no chance to finish a write or run a
        // destructor.
        kill(server, SIGKILL);
        waitpid(server, nullptr, 0);
        // The child may have reported more between the last read and the kill. Reading to the end
        // leaves the last reported number in answered.
        while (::read(answers[0], &answered, sizeof(answered)) > 0)
            ;
        close(answers[0]);

        open();
        const int remembered = std::atoi(get(m_keeper->getFarm(), "/coins").c_str());
        // The child may die after the farm was written but before the report, so one more than
        // answered is right too. Less would mean that an answered save was lost.
        EXPECT_TRUE(remembered == answered || remembered == answered + 1) << remembered << " after " << answered;
    }
}

// The server uses the same folder but a farm file of its own, so it doesn't touch the fixture's
// farm.json. Its farmChanges are laid over the first player: gift 30 becomes 9, while 101 and 103
// stay.
TEST_F(FarmKeeperTest, AnswersGatewayAndFormRequestsOverHttp)
{
    write("mobile.php/default.json", R"({"from": "file"})");
    write("zoo.lua", "function request.getGift(p) return { number = p.number + 1 } end");
    const GameServer server(
        {.folder = m_folder, .farm = m_folder / "http.json", .farmChanges = R"({"gifts": {"30": 9}})"});
    // Sends a GET for an empty body and a POST otherwise. The result is the status followed by the
    // answer, such as 200{"number":5}, so callers cut off or compare the first three characters.
    const auto fetch = [&](const std::string& path, const std::string& body)
    {
        std::string answer;
        CURL* const curl = curl_easy_init();
        curl_easy_setopt(curl, CURLOPT_URL, (server.getUrl() + path).c_str());
        curl_easy_setopt(curl, CURLOPT_PROXY, ""); // whatever the environment says
        if (!body.empty())
            curl_easy_setopt(curl, CURLOPT_POSTFIELDS, body.c_str());
        curl_easy_setopt(curl, CURLOPT_WRITEDATA, &answer);
        // The plus turns the lambda into a plain function pointer, which curl needs because its
        // options are passed without type checks. The unnamed parameter is curl's size, which is
        // 1, so the next one is the number of bytes. Returning fewer than that would abort the
        // transfer.
        curl_easy_setopt(
            curl, CURLOPT_WRITEFUNCTION,
            +[](char* bytes, size_t, size_t size, std::string* answer)
            {
                answer->append(bytes, size);
                return size;
            });
        curl_easy_perform(curl);
        long status = 0;
        curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
        curl_easy_cleanup(curl);
        return std::to_string(status) + answer;
    };
    const std::string load = R"({"Target":"T","data":["retrieve_data",{},"retrieve"]})";
    EXPECT_EQ(get(fetch("mobilegateway.php", load).substr(3), "/data/gifts"), R"({"30":9,"101":2,"103":3})");
    // Fields of a form reach the script as strings. Lua turns "4" into a number to add 1, so 5
    // comes back, by GET as by POST.
    EXPECT_EQ(get(fetch("mobile.php?controller=mobileuser&action=getGift&number=4", "").substr(3), "/number"), "5");
    EXPECT_EQ(get(fetch("mobile.php", "action=getGift&number=4").substr(3), "/number"), "5");
    // Without a number the script adds 1 to nil. That error must become a status of 500 and leave
    // the server able to answer the next request.
    EXPECT_EQ(fetch("mobile.php", "action=getGift").substr(0, 3), "500");
    // There is neither a function nor a file for this action, so default.json answers.
    EXPECT_EQ(get(fetch("mobile.php", "action=other").substr(3), "/from"), "\"file\"");
    EXPECT_EQ(fetch("mobilegateway.php", std::string(100000, '[')).substr(0, 3), "404");
    // 1000 characters are more than the 255 that common file systems allow for a name.
    EXPECT_EQ(fetch(std::string(1000, 'a'), "").substr(0, 3), "500") << "no file can have such a name";
}
