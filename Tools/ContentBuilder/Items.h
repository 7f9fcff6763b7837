#pragma once

#include "Tools/ContentBuilder/Catalogue.h"

#include <filesystem>

/// The things of the farm, each from one entry of its feature's items.json. What an entry says it is "as" ("crop",
/// "machine" …) makes its record in the catalogue and all files that the game looks for. Members that mean nothing to
/// the build go into the record as they are.
class Items
{
public:
    void read(const std::filesystem::path& file);

    /// Every item that another one names must be there.
    void check() const;
    void pack(Packages& packages) const { m_catalogue.pack(packages); }
    const Catalogue& getCatalogue() const { return m_catalogue; }

private:
    void addItem(int id, const Json& entry);

    Catalogue m_catalogue{"store"};
    std::vector<std::pair<int, Json>> m_entries;
};
