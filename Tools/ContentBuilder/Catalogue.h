#pragma once

#include "Tools/ContentBuilder/Json.h"

#include <map>

class Packages;

/// A document of the game's that is split in two, the rules and the texts: the catalogue of items, or the stories.
/// Records are known by their number.
class Catalogue
{
public:
    /// `name` is the one that its packages begin with, "store" or "story".
    explicit Catalogue(std::string name) : m_name(std::move(name)) {}

    /// A number given twice is refused. `place` is the entry that the record comes from.
    void add(int id, Json record, Json texts, const Json& place);
    /// A text that the record may have already: then that stays.
    void addText(int id, const std::string& key, const std::string& text);
    const Json* find(int id) const;
    Json getRules() const; ///< all records by their numbers

    void pack(Packages& packages) const;

private:
    struct Record
    {
        Json rules;
        Json texts;
        std::string place;
    };
    std::string m_name;
    std::map<int, Record> m_records;
};
