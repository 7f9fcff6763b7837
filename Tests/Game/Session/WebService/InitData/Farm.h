/*
 * Gives the request tests a complete reply and a fixture to read it with. The constructor puts
 * three items into the shared catalogue and parses the reply into a document that a test may
 * change. From there a test either reads farmDocument as it is or edits the document, turns it
 * into text with toText() and passes that to read(), which runs the request and returns its error
 * number. The destructor empties the catalogue again, so items have to be set up anew for each
 * test.
 */
#pragma once

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Tests/Support/ActionQueue.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

/// A farm with every section that the server sends, small; also those of the second farm.
inline constexpr const char* farmDocument = R"({
    "time": 1700000000, "cs_enabled": "1", "config": {"clientconf": {"roads": [1500]}},
    "data": {
        "snsid": "p7", "uid": 77, "login_session": "s", "qms_sso": "token", "coins": "500", "reward_points": 20,
        "level": 8, "experience": 900, "op": 3, "displayid": "F7", "username": "Mill Farm", "addtime": 1600000000,
        "farm_aides": {"kettle": {"25": 4}, "saw": {"2": 1}}, "size_x": 40, "size_y": 44, "user_hh": "h",
        "sterile_box": {"level": 1}, "storage": {"1004": 7, "99999": 3}, "story_data": {"300": {"1": 2}},
        "favourite_fishingbait": [1004], "expand_data": {"301": {"1": 1, "skip_data": [0]}},
        "unlock_sf": {"setting": {"level": 20, "story_ids": ["302"]}, "data": {"302": {"1": 1}}, "history": [303]},
        "gifts": {"1004": 2}, "initial_reward": {"1004": 1}, "collect_history": {"45": 1},
        "notification_settings": {"neighbor_setting": true}, "level_reward": [7, 8], "rating_info": {"rateStatus": 1},
        "updating_gift": {"1.0": {"can_be_rewarded": true}}, "machine_mastery": {"30": 2}, "gear_token": [5],
        "collectable_decoration": {}, "rc_tree": {"data": {"5": {}}}, "cruises": {"setting": {}}, "market": {},
        "calendar": {}, "fish_data": {}, "gold_fish_farm": {},
        "activity_construction_panel": {"30": {"start_time": 1, "end_time": 2, "frame_id": "f"}},
        "opening_animation": {"tag": "B"}, "decoration_warehouse": {},
        "build_area": {"setting": {"expandSetting": {"a": {"x": 1, "y": 2, "size_x": 3, "size_y": 4, "story": 300}},
            "whiteIds": [30], "unlock_level": 5}, "history": [1], "story": {"300": {"1": 1, "skip_data": [0]}}},
        "map": {"cur_max_oid": 9, "map": [
                {"itemid": 30, "oid": 1, "x": 4, "y": 5, "f": 1, "raw_materials": [[{"material": 4, "product": 1004}]],
                 "products": [1004], "obtained_materials": {"4": 1}, "original_obtained_materials": {"4": 2},
                 "extra_product_data": {"total": 3}, "deco": [1, "a"]},
                {"itemid": 4, "oid": 2, "x": -1, "y": 0}],
            "house": {"warehouse": {"2": 1}, "decoration": {"2": 1}, "plug": {"2": 1}, "construction": {"2": 1},
                "hub": {"2": 1}, "surface": {"2": 1}},
            "super_decoration": {"setting": {"super_decoration": {"30": {"combine_config": {"1": {"4": 5}},
                "combine_animation": [[4, 30]]}}, "machine_upgrade": {"30": {"1": {"4": 1}, "3": {"4": [4, 1004]},
                "5": {"4": {"id": 1}}, "upgrade_size": {"1": {"size_x": 1}}}}, "machine_upgrade_list": [30]},
                "data": {"1": {"1": 2}}}},
        "mobile_game_config": {"save_data_interval": 5, "max_retry_count": 2, "dp_max": 50, "snow": true,
            "debug_switch": {"1": 1}, "log": {"client_no_logging_requests": ["a"]}, "resource_server_cfg": {"res_url":
            [{"url": "u", "weight": 1}], "res_fallback_url": ["f"]}, "discount_panel": {"first": {}, "normal": {}},
            "special_characters": ["_"], "neighbor_harvest": {"is_enabled": true}, "lua": {"enabled": true},
            "net": {"read_timeout": 100}, "gift_package_enable_platform": ["ios"], "message": {}, "tools": {},
            "accountid_bind": {}, "rc_consume_remind": {}, "tcp_config": {"open": false}, "queue_method": {}},
        "daily_gift": {}, "collect_machine": {},
        "discountdata": {"singleItem": {"id": 9, "store_id": 30, "start_time": 1, "end_time": 5, "rate": 50}},
        "batch_product": {"max_batch_num": 2, "map_batch_objects": [{"batch_id": "b", "item_id": 30, "qty": 1}]},
        "achievement": [{"id": 1, "reward": 1, "phase": 2, "by": "type", "type_array": [4]}],
        "rc_balloon": {"end_time": 5, "has_got": true, "languages_allowed": ["en"]},
        "kitchen": {}, "level_story_data": {}, "sheeporders": {}, "limit_story": {},
        "mysterious_gift": {}, "seafood": {}, "mystery_store": {}, "special_deal": {},
        "invitation": {"mission": {"1": 0}, "inviteeinfo": {"1": 3}, "is_invited": false,
            "invitee_profile": {"F8": {"snsid": "n1", "username": "", "avatar_selected": "facebook", "level": 3}}},
        "onlinegiftpackage": {"config": {"1": {"interval_time": 60, "rewards": {"op": 1, "gas": 2}}},
            "onlinegiftpackage_last_repeat": false, "data": [{"step_num": 1}], "status": {"stepid": 1, "seconds": 5}},
        "freebonus": {"a": {"event": "wheel", "name": "n", "small_img": "s", "big_img": "b"}},
        "custom_activity": {"setting": {"system_activity": [{"activity_type": "open_store", "start_time": 5}]},
            "weekly_story": [{"story_id": "300", "start_time": 5, "progress": {"1": 1}}]},
        "clientInfo": {"16bit": "false"}, "priceEnhance": {}, "welcomeback": {}, "landmark": [1], "machine_story": {},
        "message_count": {"system_message": 2, "enhance_message": ["a"], "update_conf": {}, "farmstatus": {}},
        "video": {"total": 1}, "close_friend": {"level": {"500": 1}, "package": [1], "help_exp": {"free_gift": 1}},
        "neighbors": [{"snsid": "n1", "close_confirm": ["c1"], "avatar_selected": "facebook"}],
        "lucky_wheel": {"share_close_friend_level": 2},
        "userinfo": {"coins": 6}, "first_load": true, "expand": {"setting": {"a": {"x": 1, "story": 300}}, "data": [1]}
    }})";

/// The services, and a catalogue with a machine, a seed and a product.
class Farm : public ActionQueue
{
protected:
    // The base has already set up the services when this body runs, and the members below are
    // initialised too, so the catalogue can be used here.
    Farm()
    {
        // These are the ids the reply builds on: 30 and 4 stand on the map, and 4 is also the
        // material from which 30 makes 1004. Other ids in the reply, such as 99999 in the storage,
        // are unknown to the catalogue on purpose of no entry being made for them here.
        for (const int id : {4, 30, 1004})
        {
            // Ref takes over the reference that new gives and drops it at the end of each turn.
            // From then on the catalogue is what keeps the item alive.
            const auto item = engine::Ref<StoreData>::adopt(new StoreData);
            item->setId(id);
            // Only 30 is a machine. The product 1004 shares the type of the seed 4.
            item->setType(id == 30 ? "gear" : "seeds");
            // Width and depth differ so that a turned object can be told from a straight one:
            // flipped, its size_x reads 3 instead of 2.
            item->setIntValue("size_x", 2);
            item->setIntValue("size_y", 3);
            // The key is the id as text, "30" and not 30.
            catalogue->setObject(item.get(), std::to_string(id));
        }
        // Parsing copies what it needs, so changes to the document leave farmDocument as it was
        // for tests that read both.
        document.Parse(farmDocument);
        // An ASSERT can't be used in a constructor, because it returns from the function.
        EXPECT_FALSE(document.HasParseError());
    }
    // Runs before the base is torn down, so the controllers can still be reached.
    ~Farm() override
    {
        // Takes the shop's special deal update off the schedule, so that no call is left pending
        // from this test.
        controllers()->getShopController()->unscheduleUpdateSpecialDeal();
        // The catalogue belongs to GlobalData and outlives the fixture. Items left in it would be
        // known to the next test.
        catalogue->removeAll();
    }

    // Works for a part of the document as well as the whole. The island's parser, for one, is
    // given just what is inside "data". The text is copied into the result before the buffer goes.
    static std::string toText(const rapidjson::Value& value)
    {
        rapidjson::StringBuffer text;
        rapidjson::Writer<rapidjson::StringBuffer> writer(text);
        value.Accept(writer);
        return text.GetString();
    }
    /// Lets the request read a reply. The number of its error, or 0.
    template <class Request> static int read(Request& request, const std::string& text)
    {
        // Any class with process(), hasError() and getError() will do. An error stays with its
        // request, so a test that reads again with the same one calls resetError() in between.
        // Parsing is checked with EXPECT because a function that returns a number can't use
        // ASSERT.
        Zentik::CJSONReader reader;
        EXPECT_TRUE(reader.parse(text.data(), text.size())) << text;
        request.process(reader.getRootDataObject());
        // The error is touched only when there is one.
        return request.hasError() ? request.getError()->getErrorCode() : 0;
    }

    // Shared with the code under test, which looks up items here while it reads a reply.
    engine::Dictionary* const catalogue = GlobalData::instance()->getStoreDict();
    // Owns the memory of its values. Anything a test adds to it has to be made with this
    // document's allocator.
    rapidjson::Document document;
};
