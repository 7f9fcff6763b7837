/*
 * Reads stories from JSON and splits each into rules for the game and texts for the player. add()
 * hands both to the catalogue and keeps the entry; make() goes through the kept entries to draw
 * their pictures, checks that the stories named in "next" exist, and packs the catalogue. It must
 * come after all reading, as a story may name one from a later file. Both take a task's picture
 * from iconOf() with numbers from 1, so that the address in the rules meets the file that is
 * drawn.
 */
#include "Tools/ContentBuilder/Stories.h"

#include "Tools/ContentBuilder/Items.h"
#include "Tools/ContentBuilder/Packages.h"
#include "Tools/ContentBuilder/Pictures.h"

#include <algorithm>
#include <set>
#include <string_view>

namespace
{
constexpr std::string_view textKeys[] = {"title", "description", "hint"};
constexpr std::string_view ownKeys[] = {"tasks", "next", "show_next", "reward", "expand", "emoji", "done", "special"};
constexpr const char* iconFolder = "images/task/";

template <size_t count> bool contains(const std::string_view (&keys)[count], const std::string& key)
{
    return std::find(std::begin(keys), std::end(keys), key) != std::end(keys);
}

/// The game's documents wrap the attributes of everything, and count from 1.
Json attributed(Json attributes)
{
    return Json::object({{"attributes", std::move(attributes)}});
}

/// A task shows the goods that it asks for, unless it names a sign of its own.
std::string iconOf(const Json& task, int story, int number)
{
    // Tasks for the same item share a picture: filter 2004 gives images/task/2004.png, while the
    // second task of story 101, with an emoji of its own, gets images/task/101_2.png.
    if (!task.has("emoji") && task.has("filter") && task.at("filter").isNumber())
        return iconFolder + task.at("filter").toText() + ".png";
    return iconFolder + std::to_string(story) + "_" + std::to_string(number) + ".png";
}

/// New land takes the coins and the crop that its tasks ask for.
Json withPrice(Json land, const Json& tasks)
{
    // These are the tasks as the file has them, without the default total of 1 that add() sets.
    // Collecting 8 of item 2004 gives "2004:8".
    for (const Json& task : tasks.items())
    {
        const Json* const filter = task.find("filter");
        const Json* const action = task.find("action");
        if (filter && filter->toText() == "coins")
            land.set("coins", task.at("total"));
        else if (filter && action && action->toText() == "collect_product")
            land.set("items", filter->toText() + ":" + task.at("total").toText());
    }
    return land;
}
}

void Stories::read(const std::filesystem::path& file)
{
    const Json stories = Json::read(file);
    for (const auto& [id, story] : stories.members())
        add(story.toId(id), story);
}

void Stories::add(int id, const Json& entry)
{
    Json attributes = Json::object({{"id", id}, {"visible", true}, {"npc", 1}});
    Json texts = Json::object();
    for (const auto& [key, value] : entry.members())
    {
        // Members named in neither list pass through as attributes, so a member that is handled
        // separately must be in ownKeys to stay out of them.
        if (contains(textKeys, key))
            texts.set(key, value);
        else if (!contains(ownKeys, key))
            attributes.set(key, value);
    }
    texts.set("results_title", entry.at("title"));
    if (const Json* const done = entry.find("done"))
        texts.set("results_description", *done);

    Json tasks = Json::object();
    int number = 0;
    for (const Json& task : entry.at("tasks").items())
    {
        ++number;
        // Set before the task's own members, so that these have the last word, such as "category":
        // "collect".
        Json about = Json::object({{"task_id", number}, {"category", "action"}, {"type", "default"}, {"total", 1}});
        for (const auto& [key, value] : task.members())
            if (key != "text" && key != "emoji")
                about.set(key, value);
        about.set("icon_url", iconOf(task, id, number));
        tasks.set(std::to_string(number), attributed(about));
        texts.set("text" + std::to_string(number), task.at("text"));
    }
    Json rules = attributed(attributes);
    rules.set("tasks", Json::object({{"task", tasks}}));

    Json following = Json::object();
    // The keys are the count so far plus one: [102, 103] is stored under "1" and "2".
    if (const Json* const next = entry.find("next"))
        for (const Json& story : next->items())
            following.set(std::to_string(following.members().size() + 1), attributed(Json::object({{"id", story}})));
    Json nexts = Json::object({{"next", following}});
    if (const Json* const shows = entry.find("show_next"))
        nexts.set("show_next", *shows);
    rules.set("nexts", nexts);
    Json rewards = Json::object();
    if (const Json* const reward = entry.find("reward"))
        rewards.set("reward", Json::object({{"1", attributed(*reward)}}));
    if (const Json* const special = entry.find("special"))
    {
        rewards.set("special_reward", attributed(Json::object({{"items", special->at("items")}})));
        texts.set("special_reward_description", special->at("text"));
    }
    // Left out when a story brings no reward of either sort, whereas "nexts" is there even when
    // nothing follows.
    if (!rewards.members().empty())
        rules.set("rewards", rewards);
    if (const Json* const land = entry.find("expand"))
        rules.set("expand", withPrice(*land, entry.at("tasks")));
    m_catalogue.add(id, rules, texts, entry);
    // make() still needs members that the rules leave out, such as "emoji".
    m_entries.emplace(id, entry);
}

void Stories::make(const Items& items, const Pictures& pictures, Packages& packages,
                   const std::filesystem::path& app) const
{
    std::set<std::string> drawn;
    const auto draw = [&](const std::string& icon, const std::string& picture, const Json& about)
    {
        // Several tasks can share an icon; the first to come draws it and adds it to the packages.
        if (!drawn.insert(icon).second)
            return;
        pictures.writePicture(app / "localItemResources" / icon, picture, about.where());
        packages.addPackaged("assets/" + icon);
    };
    for (const auto& [id, entry] : m_entries)
    {
        // The inner brackets make a std::string first, as two plain character pointers can't be
        // added.
        draw(iconFolder + ("task_" + std::to_string(id)) + ".png", "88x92 round " + entry.at("emoji").toText(), entry);
        int number = 0;
        for (const Json& task : entry.at("tasks").items())
        {
            const Json* const emoji = task.find("emoji");
            const Json* const filter = task.find("filter");
            // Without an emoji, only an item's number leads to a picture; a filter such as "coins"
            // doesn't.
            if (!emoji && !(filter && filter->isNumber()))
                task.fail("a task that asks for no item needs an \"emoji\"");
            draw(iconOf(task, id, ++number), "84x84 emoji " + (emoji ? emoji->toText() : items.findEmoji(*filter)),
                 task);
        }
        if (const Json* const next = entry.find("next"))
            for (const Json& story : next->items())
                if (!m_entries.contains(story.toInt()))
                    story.fail("there is no story " + story.toText());
    }
    m_catalogue.pack(packages);
}
