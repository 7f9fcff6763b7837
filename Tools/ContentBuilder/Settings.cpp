#include "Tools/ContentBuilder/Settings.h"

#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Packages.h"

#include <algorithm>
#include <iterator>
#include <map>

namespace
{
/// Read by the game itself, as {"data": …}.
constexpr const char* settings[] = {"mysterystore", "skill",         "collect_surprise", "time_machine",
                                    "ad",           "discount_deco", "dp_story_setting"};

/// Read by the scripts of features.
constexpr const char* scriptSettings[] = {"pet",
                                          "come_back",
                                          "trade",
                                          "gallery",
                                          "newbie_buff",
                                          "close_friend",
                                          "stove",
                                          "chat",
                                          "birthday",
                                          "sprinkler",
                                          "payment",
                                          "new_hand_gift",
                                          "ticket_setting",
                                          "todo_list",
                                          "special_gift",
                                          "more_activities",
                                          "official_link",
                                          "batch_clean",
                                          "treewarehouse",
                                          "fish",
                                          "fishfarm",
                                          "resort",
                                          "vavuzu",
                                          "discountdata",
                                          "family",
                                          "rare_seeds",
                                          "upgrade_deco",
                                          "abtest_package",
                                          "competition",
                                          "resort_attraction",
                                          "resort_plane",
                                          "animal_rescue",
                                          "farm_theme",
                                          "land_grid_expand",
                                          "vip_ext",
                                          "building_skin",
                                          "riddle",
                                          "endless_quest",
                                          "system",
                                          "surprise_tree",
                                          "vavuzu_adventure",
                                          "aquarium",
                                          "settings",
                                          "doll",
                                          "dragon_house",
                                          "pet_defense"};
}

void packSettings(const std::vector<std::filesystem::path>& features, Packages& packages)
{
    std::map<std::string, Json> given;
    for (const std::filesystem::path& feature : features)
    {
        const std::filesystem::path folder = feature / "settings";
        if (!std::filesystem::exists(folder))
            continue;
        for (const auto& file : std::filesystem::directory_iterator(folder))
        {
            const Json data = Json::read(file.path());
            const std::string name = file.path().stem();
            if (std::find(std::begin(settings), std::end(settings), name) == std::end(settings))
                data.fail("the game knows no settings of this name");
            if (!given.emplace(name, data).second)
                data.fail("these settings are given already in " + given.at(name).where());
        }
    }
    for (const std::string name : settings)
    {
        const Json data = given.contains(name) ? given.at(name) : Json::object();
        packages.addArchive("lua_scripts/lua_conf/" + name + ".zip", name + "/" + name + ".json",
                            Json::object({{"data", data}}).write());
    }
    for (const std::string name : scriptSettings)
        packages.addArchive("lua_scripts/lua_conf/" + name + ".zip", name + "/config.lua", "return {}\n");
}
