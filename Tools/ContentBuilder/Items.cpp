#include "Tools/ContentBuilder/Items.h"

#include <algorithm>
#include <iterator>
#include <string_view>

namespace
{
/// What an entry may be, and what the catalogue says of each such thing unless the entry says otherwise.
struct Kind
{
    std::string_view name;
    const char* record;
};

constexpr Kind kinds[] = {
    {"soil", R"({"type": "soil", "map_object": true, "size_x": 4, "size_y": 4, "price": 20, "exp": 1})"},
    {"crop", R"({"type": "seeds", "kind": "seeds", "map_object": true, "size_x": 4, "size_y": 4, "exp": 1})"},
    {"tree", R"({"type": "trees", "kind": "trees", "map_object": true, "size_x": 2, "size_y": 2, "exp": 2,
                 "storeable": true, "flipable": true})"},
    {"product", R"({"type": "products", "kind": "products", "buyable": false})"},
    {"animal", R"({"type": "animals", "kind": "animals", "map_object": true, "old_machine": true, "size_x": 4,
                   "size_y": 4, "exp": 2, "storeable": true, "flipable": true})"},
    {"machine", R"({"type": "gear", "kind": "gear", "map_object": true, "size_x": 8, "size_y": 8, "exp": 3,
                    "storeable": true, "flipable": true})"},
    {"building", R"({"type": "buildings", "map_object": true, "size_x": 8, "size_y": 8})"},
    {"decoration", R"({"type": "decorations", "kind": "decorations", "map_object": true, "size_x": 2, "size_y": 2,
                       "storeable": true, "flipable": true, "charm_point": 1})"},
    {"road", R"({"type": "road", "kind": "road", "map_object": true, "size_x": 2, "size_y": 2})"},
    {"pond", R"({"type": "water", "kind": "water", "map_object": true, "size_x": 4, "size_y": 4})"},
    {"aide", R"({"type": "special_events"})"},
    {"currency", R"({"type": "currency"})"},
    {"thing", R"({"buyable": false})"},
};

/// Members of an entry that are for the build alone, or have another name in the catalogue.
constexpr std::string_view ownKeys[] = {"as", "name", "desc", "size", "sells", "time", "picture"};
}

void Items::read(const std::filesystem::path& file)
{
    const Json items = Json::read(file);
    for (const auto& [id, entry] : items.members())
    {
        if (id.empty() || !std::all_of(id.begin(), id.end(), [](char c) { return c >= '0' && c <= '9'; }))
            entry.fail("\"" + id + "\" is no item's number");
        addItem(std::stoi(id), entry);
    }
}

void Items::addItem(int id, const Json& entry)
{
    const std::string as = entry.at("as").toText();
    const auto kind =
        std::find_if(std::begin(kinds), std::end(kinds), [&](const Kind& each) { return each.name == as; });
    if (kind == std::end(kinds))
        entry.at("as").fail("nothing is made as \"" + as + "\"");

    Json record = Json::parse(kind->record, "Items.cpp");
    if (const Json* const size = entry.find("size"))
    {
        if (size->items().size() != 2)
            size->fail("a size is [x, y], in tiles");
        record.set("size_x", size->items()[0].toInt());
        record.set("size_y", size->items()[1].toInt());
    }
    if (const Json* const time = entry.find("time"))
        record.set("collect_in", time->toInt());
    for (const auto& [key, value] : entry.members())
        if (std::find(std::begin(ownKeys), std::end(ownKeys), key) == std::end(ownKeys))
            record.set(key, value);
    if (as == "product")
        record.set("sell_for", entry.at("sells").toInt());

    Json texts = Json::object({{"name", entry.at("name").toText()}});
    if (const Json* const description = entry.find("desc"))
        texts.set("desc", description->toText());
    m_catalogue.add(id, std::move(record), std::move(texts), entry);
    m_entries.emplace_back(id, entry);
}

void Items::check() const
{
    const auto expect = [&](const Json& id)
    {
        if (!m_catalogue.find(id.toInt()))
            id.fail("there is no item " + id.toText());
    };
    for (const auto& [id, entry] : m_entries)
    {
        for (const char* const key : {"product", "producer", "animal", "raw_material", "materials"})
        {
            const Json* const named = entry.find(key);
            if (!named)
                continue;
            if (named->isNumber())
                expect(*named);
            if (!named->isList())
                continue;
            for (const Json& item : named->items())
            {
                if (item.isNumber())
                    expect(item);
                else if (item.isList())
                    std::for_each(item.items().begin(), item.items().end(), expect);
                else if (item.isObject() && item.find("id") && item.at("id").isNumber())
                    expect(item.at("id"));
            }
        }
    }
}
