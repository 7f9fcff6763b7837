/*
 * Turns the entries of item files into catalogue records, then into icons, pictures and packages,
 * led by one table of kinds. Reading comes first: read() may run for several files, and addItem()
 * fills the catalogue and m_entries side by side, so a number known to one is known to the other.
 * A plant that sells its fruit yields a second item on the way. expect() and make() lean on that
 * pairing when they use a record without asking whether it is there. make() checks the references
 * between items before it draws, and hands the catalogue to the packages last.
 */
#include "Tools/ContentBuilder/Items.h"

#include "Tools/ContentBuilder/ItemFiles.h"

#include <algorithm>
#include <iterator>
#include <string_view>

namespace
{
/// What an entry may be.
struct Kind
{
    // Compared with the text of "as". The first match wins, so a name may stand only once in the
    // table.
    std::string_view name;
    // JSON text, parsed anew for each item, so each record can be changed without touching the
    // others.
    const char* record; ///< what the catalogue says unless the entry says otherwise
    // With 0, addItem() sets no offset_y, though the entry may still bring its own.
    int rise;           ///< how far its picture stands above its footprint, in percent of its width
    // Null for a kind that gets an icon and nothing else.
    void (ItemFiles::*make)(const ItemSource&) const;
};

// A new kind takes one line here. Its method may serve several kinds: makeCrop draws both "crop"
// and "rare crop", which differ in their records. The order shows only in the list of names that
// kindOf() gives when it fails.
constexpr Kind kinds[] = {
    {"soil", R"({"type": "soil", "kind": "soil", "scene": 3, "map_object": true, "size_x": 4, "size_y": 4})", 0,
     &ItemFiles::makeSoil},
    {"crop", R"({"type": "seeds", "kind": "seeds", "scene": 3, "map_object": true, "size_x": 4, "size_y": 4})", 33,
     &ItemFiles::makeCrop},
    {"tree", R"({"type": "trees", "kind": "trees", "scene": 3, "map_object": true, "size_x": 3, "size_y": 3,
                 "storeable": true, "flipable": true})",
     78, &ItemFiles::makeTree},
    {"wood tree", R"({"type": "trees", "kind": "wood_trees", "scene": 3, "map_object": true, "size_x": 3,
                      "size_y": 3, "storeable": true, "flipable": true, "wood_harvest_time": 5})",
     90, &ItemFiles::makeWoodTree},
    {"product", R"({"type": "products", "kind": "products", "buyable": false})", 0, nullptr},
    {"rare crop", R"({"type": "seeds", "kind": "rare_seeds", "class": "2", "map_object": true, "size_x": 4,
                      "size_y": 4, "buyable": false})",
     33, &ItemFiles::makeCrop},
    {"rare tree", R"({"type": "seeds", "kind": "rare_seeds", "class": "3", "map_object": true, "size_x": 3,
                      "size_y": 3, "buyable": false})",
     78, &ItemFiles::makeRareTree},
    {"rare plot", R"({"type": "seeds", "kind": "rare_seeds", "map_object": true, "size_x": 4, "size_y": 4})", 0,
     &ItemFiles::makePicture},
    {"sprinkler", R"({"type": "materials", "kind": "sprinkler"})", 0, &ItemFiles::makePicture},
    {"animal", R"({"type": "animals", "kind": "animals", "map_object": true, "old_machine": true, "size_x": 3,
                   "size_y": 3, "storeable": true, "flipable": true})",
     40, &ItemFiles::makeOldMachine},
    {"flock animal", R"({"type": "animals", "kind": "animals"})", 0, &ItemFiles::makePicture},
    {"hive", R"({"type": "animals", "kind": "hive", "map_object": true, "old_machine": true, "size_x": 3, "size_y": 3,
                 "storeable": true, "flipable": true})",
     50, &ItemFiles::makeBuilding},
    {"old machine", R"({"type": "gear", "kind": "gear", "map_object": true, "old_machine": true, "size_x": 6,
                        "size_y": 6, "storeable": true, "flipable": true})",
     42, &ItemFiles::makeOldMachine},
    {"machine", R"({"type": "gear", "kind": "gear", "map_object": true, "res_type": 0, "size_x": 6, "size_y": 6,
                    "storeable": true, "flipable": true})",
     42, &ItemFiles::makeMachine},
    {"skeleton machine", R"({"type": "gear", "kind": "gear", "map_object": true, "res_type": 1, "size_x": 6,
                             "size_y": 6, "storeable": true, "flipable": true})",
     42, &ItemFiles::makeSkeletonMachine},
    {"machine part", R"({"type": "decorations", "kind": "decorations", "map_object": true, "size_x": 3, "size_y": 3,
                         "storeable": true, "flipable": true})",
     50, &ItemFiles::makeMachinePart},
    {"base", R"({"type": "decorations", "kind": "loop", "map_object": true, "size_x": 8, "size_y": 8,
                 "storeable": true, "flipable": true})",
     0, &ItemFiles::makeBase},
    {"building", R"({"type": "buildings", "kind": "buildings", "map_object": true, "size_x": 8, "size_y": 8})", 44,
     &ItemFiles::makeBuilding},
    // What the game takes for a machine without materials: its taps go to the scripts.
    {"business", R"({"type": "buildings", "kind": "business", "map_object": true, "size_x": 8, "size_y": 8})", 44,
     &ItemFiles::makeOldMachine},
    {"still building", R"({"type": "buildings", "kind": "buildings", "map_object": true, "size_x": 8, "size_y": 8})",
     44, &ItemFiles::makeStillBuilding},
    {"cafe", R"({"type": "buildings", "kind": "buildings", "map_object": true, "size_x": 8, "size_y": 8})", 44,
     &ItemFiles::makeCafe},
    {"dish table", R"({"type": "buildings", "kind": "dish_table", "map_object": true, "size_x": 5, "size_y": 5})", 44,
     &ItemFiles::makeDishTable},
    {"storehouse", R"({"type": "buildings", "kind": "storehouse", "map_object": true, "size_x": 8, "size_y": 8})", 46,
     &ItemFiles::makeStorehouse},
    {"greenhouse", R"({"type": "buildings", "kind": "greenhouse", "map_object": true, "size_x": 10, "size_y": 10})", 40,
     &ItemFiles::makeGreenhouse},
    {"decoration", R"({"type": "decorations", "kind": "decorations", "scene": 3, "map_object": true, "size_x": 2,
                       "size_y": 2, "storeable": true, "flipable": true, "charm_point": 1})",
     65, &ItemFiles::makeDecoration},
    {"harvester", R"({"type": "buildings", "kind": "harvester", "map_object": true, "size_x": 4, "size_y": 4,
                      "flipable": true})",
     45, &ItemFiles::makeBuilding},
    {"moving decoration", R"({"type": "decorations", "kind": "loop", "map_object": true, "size_x": 2, "size_y": 2,
                              "storeable": true, "flipable": true, "charm_point": 2})",
     65, &ItemFiles::makeBuilding},
    {"friend tree", R"({"type": "friend_tree", "kind": "friend_tree", "map_object": true, "size_x": 5, "size_y": 5})",
     90, &ItemFiles::makeFriendTree},
    {"surprise tree", R"({"type": "special", "kind": "collect_machine", "map_object": true, "size_x": 4, "size_y": 4})",
     90, &ItemFiles::makeSurpriseTree},
    {"gem tree", R"({"type": "decorations", "kind": "rc_tree", "map_object": true, "size_x": 4, "size_y": 4})", 60,
     &ItemFiles::makeGemTree},
    {"furniture", R"({"type": "furniture", "kind": "furniture", "map_object": true, "size_x": 2, "size_y": 2,
                      "storeable": true, "flipable": true})",
     65, &ItemFiles::makeDecoration},
    {"road", R"({"type": "road", "kind": "road", "map_object": true, "size_x": 4, "size_y": 4, "storeable": true})", 0,
     &ItemFiles::makeRoad},
    {"pond", R"({"type": "water", "kind": "water", "map_object": true, "size_x": 4, "size_y": 4})", 0, nullptr},
    // Only a place on the map, without a picture
    {"bay", R"({"type": "bay", "kind": "bay", "map_object": true, "buyable": false})", 0, nullptr},
    {"aide", R"({"type": "special_events", "kind": "fertilizer", "map_object": true, "size_x": 2, "size_y": 2})", 60,
     &ItemFiles::makeAide},
    {"lucky box", R"({"type": "luckybox", "kind": "luckybox", "luckybox_animation": true, "buyable": false})", 0,
     &ItemFiles::makeLuckyBox},
    {"material", R"({"type": "materials", "kind": "materials"})", 0, nullptr},
    {"fishing", R"({"type": "fishing", "buyable": false})", 0, nullptr},
    {"currency", R"({"type": "currency", "scene": 3})", 0, nullptr},
    {"thing", R"({"buyable": false})", 0, nullptr},
};

/// Members of an entry that are for the build alone, or have another name in the catalogue.
constexpr std::string_view ownKeys[] = {"as",    "name",   "desc",         "emoji",  "icon",     "look",  "size",
                                        "time",  "sells",  "product_name", "sheet",  "layout",   "shows", "slots",
                                        "joint", "themes", "sways",        "closed", "collects", "empty", "stages"};

// Finds the line of the table by a plain search. The result points into the constant table, so it
// stays valid for the whole run. addItem() asks for the record, and make() asks again for the
// method to call.
const Kind& kindOf(const Json& entry)
{
    // The value is kept, not just its text, so that a wrong name is reported at the line where it
    // stands.
    const Json& as = entry.at("as");
    const auto found =
        std::find_if(std::begin(kinds), std::end(kinds), [&](const Kind& kind) { return kind.name == as.toText(); });
    if (found != std::end(kinds))
        return *found;
    // Reached only on failure: the names are joined as "soil, crop, tree", with no comma before
    // the first. fail() throws, so no return is needed after it.
    std::string known;
    for (const Kind& kind : kinds)
        (known += known.empty() ? "" : ", ") += kind.name;
    as.fail("nothing is made as \"" + as.toText() + "\", but there are: " + known);
}

/// The numbers of items in a value that stands for one, several, or what is needed of them: [{"id": 3, "qty": 2}].
void collectIds(const Json& value, std::vector<Json>& into)
{
    // Descends until it meets numbers: [{"id": 3, "qty": 2}, 5] gives 3 and 5, and the quantity is
    // passed over. Texts and objects without "id" add nothing and are no error. The copies keep
    // their file and line, which make() needs to report a number that leads nowhere.
    if (value.isNumber())
        into.push_back(value);
    else if (value.isList())
        for (const Json& item : value.items())
            collectIds(item, into);
    else if (value.isObject() && value.has("id"))
        collectIds(value.at("id"), into);
}
}

void Items::read(const std::filesystem::path& file)
{
    // Held in a variable because members() can't be called on a temporary: the loop would run over
    // a value that is gone.
    const Json items = Json::read(file);
    // The keys are the item numbers. A key has no place of its own, so the entry under it reports
    // a bad one.
    for (const auto& [id, entry] : items.members())
        addItem(entry.toId(id), entry);
}

// Builds the record in layers, and the order decides who wins: the defaults of the kind, then what
// is computed from size, time and name, then the entry's own members over both. The selling price
// comes after that, since it needs the price the entry has just brought: 25 gives 12, unless a
// sell_price is there.
void Items::addItem(int id, const Json& entry)
{
    const Kind& kind = kindOf(entry);
    // The record takes over the place of the entry, so a member missing from it is reported in the
    // content file. The defaults inside keep "Items.cpp" as theirs.
    Json record = entry.replaceBy(Json::parse(kind.record, "Items.cpp"));
    const Json* const size = entry.find("size");
    // A single number stays one member, while a list must have exactly two and becomes size_x and
    // size_y. Without a size the defaults of the kind remain.
    if (size && size->isNumber())
        record.set("size", *size); // of land
    else if (size)
    {
        record.set("size_x", size->pair()[0].toInt());
        record.set("size_y", size->pair()[1].toInt());
    }
    // Must follow the size, which it reads. The footprint is (size_x + size_y) * tileWidth wide,
    // and the offset is half the rise, hence 200 and not 100. A tree of 3 by 3 with rise 78 gives
    // 6 * 15 * 78 / 200 = 35. Dividing last keeps the rounding loss below one point.
    if (kind.rise)
        record.set("offset_y", (record.get("size_x", 1) + record.get("size_y", 1)) * tileWidth * kind.rise / 200);
    if (const Json* const time = entry.find("time"))
        record.set("collect_in", time->toInt());
    // Looks at the type from the defaults, because the entry's own members come later. The empty
    // text covers kinds that have no type, such as "thing".
    if (record.get("type", "") == "trees")
        record.set("notification", "Ready on your farm: " + entry.at("name").toText());
    // Coming after the computed members, this lets an entry set offset_y or collect_in by hand.
    // Names in ownKeys are held back from the record.
    for (const auto& [key, value] : entry.members())
        if (std::find(std::begin(ownKeys), std::end(ownKeys), key) == std::end(ownKeys))
            record.set(key, value);
    // What stands on the farm is sold for half its price.
    if (record.has("map_object") && record.has("price") && !record.has("sell_price"))
        record.set("sell_price", record.at("price").toInt() / 2);
    // A product must say what it sells for. For other kinds "sells" is the price of their fruit,
    // which becomes an item of its own.
    if (kind.name == "product")
        record.set("sell_for", entry.at("sells").toInt());
    else if (entry.has("sells"))
        addHarvest(id, entry);

    Json texts = Json::object({{"name", entry.at("name").toText()}});
    if (const Json* const description = entry.find("desc"))
        texts.set("desc", description->toText());
    // The record and texts are given away here, but the entry is still needed: m_entries keeps a
    // copy, as the tree that read() parsed ends with that call.
    m_catalogue.add(id, std::move(record), std::move(texts), entry);
    m_entries.emplace(id, entry);
}

/// A plant's line says all about its fruit, too.
void Items::addHarvest(int plant, const Json& entry)
{
    // A copy of the whole entry, so the fruit keeps the plant's emoji and its line for errors. As
    // a "product" it gets an icon in make() but isn't drawn as a plant again.
    Json product = entry;
    product.set("as", "product");
    // Falls back to the plant's own name. c_str() is needed to pick the get() that returns a text.
    product.set("name", entry.get("product_name", entry.at("name").toText().c_str()));
    // Written out here rather than taken from the table or the plant, whose size and price mean
    // nothing for goods. "producer" is the way back that addHint() follows.
    const Json record = Json::object({{"type", "products"},
                                      {"kind", "products"},
                                      {"buyable", false},
                                      {"producer", plant},
                                      {"sell_for", entry.at("sells").toInt()}});
    // Required once a plant has "sells". Plant 10 with product 20 and sells 4 makes item 20 with
    // producer 10 and sell_for 4.
    const int id = entry.at("product").toInt();
    m_catalogue.add(id, record, Json::object({{"name", product.at("name").toText()}}), entry);
    m_entries.emplace(id, product);
}

/// Where goods come from, for the bubble at the finger, and what things are good for that nobody makes. Dishes name the
/// page of the cookbook by themselves.
void Items::addHint(int id)
{
    // The producer is read from the record, not the entry, since addHarvest() writes it only
    // there. The number must come from m_entries, as the record is used unchecked.
    const Json* const producer = m_catalogue.find(id)->find("producer");
    // The description serves as a hint only when there is no producer.
    if (const Json* const description = producer ? nullptr : m_entries.at(id).find("desc"))
        m_catalogue.addText(id, "tap_tips", description->toText());
    // A producer without an entry is passed over here, because make() refuses it right after the
    // hints of the same item.
    const auto source = producer ? m_entries.find(producer->toInt()) : m_entries.end();
    if (source == m_entries.end() || source->second.get("kind", "") == "Kitchen")
        return;
    // Only a plain "crop" counts. Goods of a "rare crop" or a tree name their source, as in "Comes
    // from: Apple tree".
    const bool isCrop = source->second.at("as").toText() == "crop";
    const std::string name = source->second.at("name").toText();
    m_catalogue.addText(id, "tap_tips", isCrop ? "Grows on your fields" : "Comes from: " + name);
}

// Accepts 12 as well as "12", because toText() takes both. ItemFiles calls this back while it
// draws, when all entries are known.
std::string Items::findEmoji(const Json& id) const
{
    const auto entry = m_entries.find(id.toId(id.toText()));
    if (entry == m_entries.end())
        id.fail("there is no item " + id.toText());
    return entry->second.at("emoji").toText();
}

// Call it after the last read(), or items still to come count as missing.
void Items::expect(const Json& known) const
{
    for (const auto& [type, ids] : known.members())
        for (const Json& id : ids.items())
        {
            // A missing item is reported where the number is asked for, a wrong type where the
            // item is described.
            const auto entry = m_entries.find(id.toInt());
            if (entry == m_entries.end())
                id.fail("there is no item " + id.toText());
            if (m_catalogue.find(id.toInt())->at("type").toText() != type)
                entry->second.fail("the game knows item " + id.toText() + " as one of the type \"" + type + "\"");
        }
}

void Items::make(const Pictures& pictures, Packages& packages, const std::filesystem::path& app)
{
    // A pass of its own over all items, so that a wrong reference stops the build before the first
    // icon is drawn. It can't be done in read(), where an item may name one from a later file.
    for (const auto& [id, entry] : m_entries)
    {
        addHint(id);
        std::vector<Json> named;
        // Members that may name other items. A new member of that sort must be added here to be
        // checked.
        for (const char* const key : {"product", "producer", "animal", "raw_material", "materials", "upgrade_levels"})
            if (const Json* const value = entry.find(key))
                collectIds(*value, named);
        for (const Json& other : named)
            if (!m_catalogue.find(other.toInt()))
                other.fail("there is no item " + other.toText());
    }

    // The function holds this object by pointer, which is fine as files lives no longer than the
    // call.
    const ItemFiles files(pictures, packages, app, [this](const Json& id) { return findEmoji(id); });
    for (const auto& [id, entry] : m_entries)
    {
        // Holds references into m_entries and the catalogue, so neither may change while the item
        // is being made.
        const ItemSource item{id, entry, *m_catalogue.find(id)};
        files.makeIcon(item);
        if (const auto make = kindOf(entry).make)
            (files.*make)(item);
    }
    // Must stay behind addHint(), or the hints would be missing from what is packed.
    m_catalogue.pack(packages);
}
