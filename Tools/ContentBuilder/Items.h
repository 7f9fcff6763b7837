#pragma once

#include "Tools/ContentBuilder/Catalogue.h"

#include <filesystem>
#include <map>

class Pictures;

/// The things of the farm, each from one entry of its feature's items.json. What an entry says it is "as" ("crop",
/// "machine" …) makes its record in the catalogue and all files that the game looks for. Members that mean nothing to
/// the build go into the record as they are.
class Items
{
public:
    void read(const std::filesystem::path& file);

    /// Refuses items that the game wants by their numbers, from {"soil": [1]}, when they are missing or of another
    /// type.
    void expect(const Json& known) const;

    /// Once all are read. Every item that another one names must be there.
    void make(const Pictures& pictures, Packages& packages, const std::filesystem::path& app);

    /// What the item looks like as goods. Its number may stand in an entry.
    std::string findEmoji(const Json& id) const;
    const Catalogue& getCatalogue() const { return m_catalogue; }

private:
    void addItem(int id, const Json& entry);
    void addHarvest(int plant, const Json& entry);
    void addHint(int id);

    Catalogue m_catalogue{"store"};
    std::map<int, Json> m_entries;
};
