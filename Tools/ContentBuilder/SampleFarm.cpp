/*
 * Merges the sections of all features into one farm and completes its maps. finish() runs
 * finishMap() on the main farm and again on "second_farm", each with its own numbers and
 * footprints, so the two may use the same oid. It belongs after the last add(), as objects are
 * checked against those merged so far.
 */
#include "Tools/ContentBuilder/SampleFarm.h"

#include "Tools/ContentBuilder/Catalogue.h"

#include <algorithm>
#include <set>

namespace
{
constexpr int outerLand = 1500; ///< from here on other areas of the map begin

/// The tiles that an object covers.
struct Footprint
{
    int x;
    int y;
    int right;
    int bottom;
    bool isPond;
    bool isSwimming; ///< it lives on ponds
    const Json* object;

    bool meets(const Footprint& other) const
    {
        const bool isAfloat = (isPond && other.isSwimming) || (isSwimming && other.isPond);
        // Right and bottom are the first tiles outside: an object at x 3 with width 2 ends at 5,
        // and a neighbour at 5 doesn't meet it. A swimmer and a pond may overlap.
        return !isAfloat && x < other.right && other.x < right && y < other.bottom && other.y < bottom;
    }
};

// Sizes default to one tile, and a non-zero "f" turns 2x3 into 3x2. The result points to `object`,
// which must outlive it.
Footprint footprintOf(const Json& object, const Json& record)
{
    int width = record.get("size_x", 1);
    int height = record.get("size_y", 1);
    if (object.get("f", 0))
        std::swap(width, height);
    const int x = object.at("x").toInt();
    const int y = object.at("y").toInt();
    const Json* const swims = record.find("water_mode");
    return {x, y, x + width, y + height, record.at("type").toText() == "water", swims && swims->toBool(), &object};
}

/// The numbers of the objects that stand on the ground of another one.
std::set<int> partsOfBases(const Json& map)
{
    std::set<int> parts;
    const Json* const bases = map.find("super_decoration");
    for (const auto& [base, slots] : bases ? bases->at("data").members() : std::vector<Json::Member>())
        for (const auto& [slot, part] : slots.members())
            parts.insert(part.toInt());
    return parts;
}
}

void SampleFarm::add(const Json& sections)
{
    m_sections.merge(sections);
}

Json SampleFarm::finish(const Catalogue& items)
{
    finishMap(m_sections, items);
    if (const Json* const island = m_sections.find("second_farm"))
    {
        // The island is changed as a copy and then set back, since find() gives only a const view
        // of it.
        Json farm = *island;
        finishMap(farm, items);
        m_sections.set("second_farm", farm);
    }
    return m_sections;
}

void SampleFarm::finishMap(Json& farm, const Catalogue& items) const
{
    if (!farm.has("map"))
        return;
    Json map = farm.at("map");
    std::set<int> taken;
    // All given numbers are collected before any is handed out, so that a new one can't take a
    // number that stands further down the list.
    for (const Json& object : map.at("map").items())
        if (object.has("oid") && !taken.insert(object.at("oid").toInt()).second)
            object.fail("another object has this oid");

    int next = 1;
    const std::set<int> parts = partsOfBases(map);
    std::vector<Footprint> footprints;
    Json objects = Json::list();
    for (const Json& given : map.at("map").items())
    {
        const Json* const record = items.find(given.at("itemid").toInt());
        if (!record)
            given.fail("there is no item " + given.at("itemid").toText());
        const Footprint footprint = footprintOf(given, *record);
        // Only objects with x from 0 up to outerLand are held to the farm's size. Those further
        // right belong to other areas, and a negative x is exempt from this check and from the
        // next.
        if (footprint.x < outerLand && footprint.x >= 0 &&
            (footprint.right > farm.get("size_x", outerLand) || footprint.bottom > farm.get("size_y", outerLand)))
            given.fail("this lies outside of the land");
        // A part shares the ground of its base, so it is neither checked against others nor
        // remembered as an obstacle.
        const bool isPart = given.has("oid") && parts.contains(given.at("oid").toInt());
        for (const Footprint& other : footprints)
            if (footprint.x >= 0 && !isPart && footprint.meets(other))
                given.fail("this stands on what " + other.object->where() + " places");
        if (!isPart)
            footprints.push_back(footprint);

        Json object = given;
        if (!object.has("oid"))
        {
            // With 1 and 3 given, two objects without a number get 2 and 4, and cur_max_oid
            // becomes 4.
            while (!taken.insert(next).second)
                ++next;
            object.set("oid", next);
        }
        objects.add(object);
    }
    map.set("cur_max_oid", taken.empty() ? 0 : *taken.rbegin());
    map.set("map", objects);
    farm.set("map", map);
}
