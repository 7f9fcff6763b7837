#pragma once

#include "Tools/ContentBuilder/Catalogue.h"

#include <filesystem>
#include <map>

class Items;
class Pictures;

/// The tasks that players work through, from each feature's stories.json:
///
///     "101": { "title": "Corn for the hens", "description": "They lay eggs as long as they eat.", "emoji": "🌽",
///       "tasks": [{ "text": "Harvest corn", "action": "collect_product", "filter": 2004, "total": 8 }],
///       "done": "They eat already.", "next": [102], "reward": { "coins": 60, "experience": 5, "items": "3201:2" } }
///
/// "done" is what the player reads at the end, and with "show_next" the next story introduces itself then. A task
/// counts what the player does, or with "category": "collect" what the player has. "expand" makes a story that brings
/// land, and takes the coins and the crop that its tasks ask for. "special", with "items" and "text", ends a phase of a
/// mission. Other members are attributes of the story, or of the task.
class Stories
{
public:
    void read(const std::filesystem::path& file);

    /// Once all are read: the two documents, and a picture for each story and task.
    void make(const Items& items, const Pictures& pictures, Packages& packages, const std::filesystem::path& app) const;

    Json getRules() const { return m_catalogue.getRules(); }

private:
    void add(int id, const Json& entry);

    Catalogue m_catalogue{"story"};
    std::map<int, Json> m_entries;
};
