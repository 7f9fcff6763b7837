/*
 * Turns a skeleton's JSON into SkeletonData and checks it on the way. loadSkeleton reads the atlas
 * and the file; readSkeletonJson parses the text and hands it to a Reader, which goes through
 * bones, slots, skins and animations in this order, since each part turns names into indices of
 * earlier ones. Small helpers check the type of a value and throw a Problem, which gathers the
 * names of the members around it on its way up. readSkeletonJson catches it and hands its text to
 * the caller.
 */
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Texture.h"
#include "Engine/Skeleton/SkeletonFile.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>

#include <algorithm>
#include <cmath>
#include <numeric>
#include <stdexcept>

namespace engine
{

namespace
{

using Value = rapidjson::Value;
using Kind = SkeletonAttachment::Kind;

// Indices of vertices have 16 bits.
constexpr size_t maximumVertices = 10000;

// A type of its own lets inside() and readSkeletonJson catch faults in the file alone, while
// others, such as a failed allocation, pass through.
struct Problem : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

// Puts the name in front of a problem's text at each level, so the innermost comes last. A bad
// index in a mesh reads "skins: default: arm: soft: triangles: there is no such vertex". Items of
// lists add nothing, as they have no name.
template <class Work> void inside(const std::string& name, const Work& work)
{
    try
    {
        work();
    }
    catch (const Problem& problem)
    {
        throw Problem(name + ": " + problem.what());
    }
}

std::string textOf(const Value& value)
{
    if (!value.IsString())
        throw Problem("a text is missing");
    return {value.GetString(), value.GetStringLength()};
}

float numberOf(const Value& value)
{
    // JSON allows numbers beyond the range of a float; 1e300 would become infinite and is refused
    // here.
    if (!value.IsNumber() || !std::isfinite(value.GetFloat()))
        throw Problem("a number is missing");
    return value.GetFloat();
}

// Returns the value itself, so that the check can stand inside a loop or before an index. Longer
// lists pass; numbersOf ignores what follows the elements it wants.
const Value& listOf(const Value& value, rapidjson::SizeType atLeast = 0)
{
    if (!value.IsArray() || value.Size() < atLeast)
        throw Problem("a list is missing or too short");
    return value;
}

template <size_t count> std::array<float, count> numbersOf(const Value& value)
{
    std::array<float, count> numbers{};
    listOf(value, count);
    for (rapidjson::SizeType i = 0; i < count; ++i)
        numbers[i] = numberOf(value[i]);
    return numbers;
}

Point pointOf(const Value& value)
{
    const auto [x, y] = numbersOf<2>(value);
    return {x, y};
}

// Null means that the member is absent, while a value that isn't an object is a problem.
const Value* find(const Value& object, const char* name)
{
    if (!object.IsObject())
        throw Problem("an object is missing");
    const auto member = object.FindMember(name);
    return member == object.MemberEnd() ? nullptr : &member->value;
}

/// Calls the reader with the member of that name, if there is one.
template <class Reader> void with(const Value& object, const char* name, const Reader& reader)
{
    // Without the member the reader isn't called and the default stays. A member that is null
    // counts as present, so textOf and numberOf refuse it.
    if (const Value* const value = find(object, name))
        inside(name, [&] { reader(*value); });
}

/// Calls the reader with the name and value of each member.
template <class Reader> void eachMember(const Value& object, const Reader& reader)
{
    if (!object.IsObject())
        throw Problem("an object is missing");
    // Members come in the order of the file, which makes the first skin there the first in the
    // list.
    for (const auto& member : object.GetObject())
    {
        const std::string name = textOf(member.name);
        inside(name, [&] { reader(name, member.value); });
    }
}

// Keeps references to the atlas and the data, so both must outlive it. Indices refer to the lists
// in the data itself, so one Reader fills one skeleton, starting from empty lists.
class Reader
{
public:
    Reader(const SkeletonAtlas& atlas, float scale, SkeletonData& data) : m_atlas(atlas), m_scale(scale), m_data(data)
    {
    }

    void read(const Value& json)
    {
        with(json, "mix", [this](const Value& value) { m_data.mix = std::max(0.f, numberOf(value)); });
        // Members of the file may stand in any order; these calls may not.
        with(json, "bones", [this](const Value& value) { readBones(value); });
        with(json, "slots", [this](const Value& value) { readSlots(value); });
        with(json, "skins", [this](const Value& value) { readSkins(value); });
        with(json, "animations", [this](const Value& value) { readAnimations(value); });
        // readSlots checks this too, but a file may have no slots.
        if (m_data.bones.empty())
            throw Problem("there are no bones");
    }

private:
    int bone(const std::string& name) const { return known(m_data.boneIndex(name), name); }
    int slot(const std::string& name) const { return known(m_data.slotIndex(name), name); }

    // Turns the -1 of a failed search into a Problem, so that an unknown name never ends up as an
    // index in the data.
    static int known(int index, const std::string& name)
    {
        if (index < 0)
            throw Problem("there is no \"" + name + '"');
        return index;
    }

    void readBones(const Value& list)
    {
        for (const Value& value : listOf(list).GetArray())
        {
            BoneData data;
            with(value, "name", [&](const Value& name) { data.name = textOf(name); });
            // The bone itself is added only below, so a parent must stand earlier in the list.
            // This rules out loops and lets a single pass from front to back meet each parent
            // before its children.
            with(value, "parent", [&](const Value& parent) { data.parent = bone(textOf(parent)); });
            // Only lengths take m_scale; angles and factors stay as they are.
            with(value, "position", [&](const Value& position) { data.position = pointOf(position) * m_scale; });
            with(value, "rotation", [&](const Value& rotation) { data.rotation = numberOf(rotation); });
            with(value, "scale", [&](const Value& scale) { data.scale = pointOf(scale); });
            // Names must be unique, since a search would find only the first bone.
            if (m_data.boneIndex(data.name) >= 0)
                throw Problem("there are two \"" + data.name + '"');
            m_data.bones.push_back(std::move(data));
        }
    }

    void readSlots(const Value& list)
    {
        for (const Value& value : listOf(list).GetArray())
        {
            SlotData data;
            with(value, "name", [&](const Value& name) { data.name = textOf(name); });
            with(value, "bone", [&](const Value& name) { data.bone = bone(textOf(name)); });
            with(value, "attachment", [&](const Value& name) { data.attachment = textOf(name); });
            with(value, "color", [&](const Value& color) { data.color = numbersOf<4>(color); });
            with(value, "additive", [&](const Value& additive) { data.additive = additive.IsTrue(); });
            if (m_data.slotIndex(data.name) >= 0)
                throw Problem("there are two \"" + data.name + '"');
            // A slot without "bone" keeps index 0, which needs at least one bone to point at.
            if (m_data.bones.empty())
                throw Problem("there are no bones");
            m_data.slots.push_back(std::move(data));
        }
    }

    void readSkins(const Value& skins)
    {
        eachMember(skins,
                   [this](const std::string& name, const Value& slots)
                   {
                       SkeletonSkin skin;
                       skin.name = name;
                       eachMember(slots, [&](const std::string& slotName, const Value& attachments)
                                  { readAttachments(skin, slot(slotName), attachments); });
                       m_data.skins.push_back(std::move(skin));
                   });
    }

    void readAttachments(SkeletonSkin& skin, int slotIndex, const Value& attachments)
    {
        eachMember(attachments,
                   [&](const std::string& name, const Value& value) {
                       // A name that comes twice in one slot keeps the later attachment.
                       skin.attachments[{slotIndex, name}] = readAttachment(name, slotIndex, value);
                   });
    }

    SkeletonAttachment readAttachment(const std::string& name, int slotIndex, const Value& value)
    {
        SkeletonAttachment made;
        made.name = name;
        // The kind comes first, as it decides which other members are read.
        with(value, "kind", [&](const Value& kind) { made.kind = kindOf(textOf(kind)); });
        if (made.kind == Kind::Region || made.kind == Kind::Mesh)
            readPicture(value, made);
        with(value, "position", [&](const Value& position) { made.position = pointOf(position) * m_scale; });
        with(value, "rotation", [&](const Value& rotation) { made.rotation = numberOf(rotation); });
        with(value, "scale", [&](const Value& scale) { made.scale = pointOf(scale); });
        with(value, "last", [&](const Value& last) { made.lastClippedSlot = slot(textOf(last)); });
        if (made.kind == Kind::Region)
            return made;

        // A vertex given as a plain point belongs to the slot's own bone.
        const int own = m_data.slots[static_cast<size_t>(slotIndex)].bone;
        with(value, "vertices",
             [&](const Value& vertices)
             {
                 for (const Value& vertex : listOf(vertices, 3).GetArray())
                     made.vertices.push_back(readVertex(vertex, own));
             });
        // Missing vertices end up here as well, with a count of 0. The upper limit keeps each
        // index of a mesh within 16 bits.
        if (made.vertices.size() < 3 || made.vertices.size() > maximumVertices)
            throw Problem("there are too few or too many vertices");
        if (made.kind == Kind::Mesh)
            readMesh(value, made);
        return made;
    }

    static Kind kindOf(const std::string& name)
    {
        const std::pair<const char*, Kind> kinds[] = {{"region", Kind::Region},
                                                      {"mesh", Kind::Mesh},
                                                      {"boundingBox", Kind::BoundingBox},
                                                      {"clipping", Kind::Clipping}};
        for (const auto& [known, kind] : kinds)
        {
            if (name == known)
                return kind;
        }
        throw Problem("\"" + name + "\" is unknown");
    }

    void readPicture(const Value& value, SkeletonAttachment& made)
    {
        // Without "region" the attachment's own name is looked up in the atlas.
        std::string region = made.name;
        with(value, "region", [&](const Value& name) { region = textOf(name); });
        const auto found = m_atlas.find(region);
        if (found == m_atlas.end())
            throw Problem("the atlas has no \"" + region + '"');
        made.region = found->second;
        // The picture's size in pixels serves unless "size" is given: 60 by 20 at a scale of 0.5
        // becomes 30 by 10. A given size is scaled in the same way.
        made.size = made.region.pixels.size * m_scale;
        with(value, "size",
             [&](const Value& size)
             {
                 const Point given = pointOf(size) * m_scale;
                 made.size = {given.x, given.y};
             });
        with(value, "color", [&](const Value& color) { made.color = numbersOf<4>(color); });
    }

    std::vector<SkeletonAttachment::Pull> readVertex(const Value& vertex, int own) const
    {
        listOf(vertex, 1);
        // The first element tells the two forms apart: [60, 0] is a point pulled wholly by the
        // slot's bone, while [["arm", 60, 20, 0.5], ...] is a list of pulls. The fourth element of
        // a pull is its share and isn't scaled.
        if (!vertex[0].IsArray())
            return {{own, pointOf(vertex) * m_scale, 1}};
        std::vector<SkeletonAttachment::Pull> pulls;
        for (const Value& pull : vertex.GetArray())
        {
            listOf(pull, 4);
            pulls.push_back(
                {bone(textOf(pull[0])), Point(numberOf(pull[1]), numberOf(pull[2])) * m_scale, numberOf(pull[3])});
        }
        return pulls;
    }

    static void readMesh(const Value& value, SkeletonAttachment& made)
    {
        with(value, "corners",
             [&](const Value& corners)
             {
                 for (const Value& corner : listOf(corners).GetArray())
                     made.corners.push_back(pointOf(corner));
             });
        with(value, "triangles",
             [&](const Value& triangles)
             {
                 for (const Value& index : listOf(triangles).GetArray())
                 {
                     // Checked before the cast, which would cut off high bits: 65537 would pass as
                     // 1.
                     if (!index.IsUint() || index.GetUint() >= made.vertices.size())
                         throw Problem("there is no such vertex");
                     made.triangles.push_back(static_cast<uint16_t>(index.GetUint()));
                 }
             });
        // Drawing reads one corner for each vertex and three indices for each triangle, so neither
        // may fall short.
        if (made.corners.size() != made.vertices.size() || made.triangles.size() % 3 != 0)
            throw Problem("corners or triangles don't fit the vertices");
    }

    // Animations

    void readAnimations(const Value& animations)
    {
        eachMember(animations,
                   [this](const std::string& name, const Value& value)
                   {
                       const auto animation = Ref<Animation>::adopt(new Animation);
                       animation->name = name;
                       // A plain pointer through which readKeys and the timeline readers write.
                       // The local Ref keeps the animation alive until the list holds it too, and
                       // the next animation replaces the pointer before it is used again.
                       m_animation = animation;
                       readAnimation(value);
                       m_data.animations.push_back(animation);
                   });
    }

    void readAnimation(const Value& value)
    {
        with(value, "bones",
             [this](const Value& bones)
             {
                 eachMember(bones, [this](const std::string& name, const Value& timelines)
                            { readBoneTimelines(bone(name), timelines); });
             });
        with(value, "slots",
             [this](const Value& slots)
             {
                 eachMember(slots, [this](const std::string& name, const Value& timelines)
                            { readSlotTimelines(slot(name), timelines); });
             });
        with(value, "drawOrder",
             [this](const Value& keys)
             {
                 readKeys(keys, m_animation->drawOrder,
                          [this](const Value& order, DrawOrderKey& key) { key.slots = readDrawOrder(order); });
             });
        with(value, "events",
             [this](const Value& keys) {
                 readKeys(keys, m_animation->events,
                          [](const Value& event, EventKey& key) { readEvent(event, key.event); });
             });
        // Can only lengthen the animation: with a last key at 2 seconds, a duration of 1 leaves 2
        // and one of 3 makes it 3.
        with(value, "duration",
             [this](const Value& duration)
             { m_animation->duration = std::max(m_animation->duration, numberOf(duration)); });
    }

    /// Reads a list of keys with a time each; the animation lasts until the latest of all.
    template <class Key, class ReadValue>
    void readKeys(const Value& list, std::vector<Key>& keys, const ReadValue& readValue)
    {
        // At least one key is needed, as the duration below is taken from the last one.
        for (const Value& value : listOf(list, 1).GetArray())
        {
            Key key;
            key.time = numberOf(listOf(value, 2)[0]);
            // Times start at 0 or later and may not fall. Equal times pass, so two keys can share
            // a moment.
            if (key.time < (keys.empty() ? 0 : keys.back().time))
                throw Problem("a key is out of order");
            readValue(value[1], key);
            // Keys without an ease, such as events, ignore a third element.
            if constexpr (requires { key.ease; })
            {
                if (value.Size() > 2)
                    key.ease = readEase(value[2]);
            }
            keys.push_back(std::move(key));
        }
        m_animation->duration = std::max(m_animation->duration, keys.back().time);
    }

    static SkeletonEase readEase(const Value& value)
    {
        // Any text other than "stepped" gives a linear ease. Four numbers are x and y of the first
        // control point, then of the second.
        if (value.IsString())
            return {textOf(value) == "stepped" ? SkeletonEase::Kind::Stepped : SkeletonEase::Kind::Linear, {}, {}};
        const auto [x1, y1, x2, y2] = numbersOf<4>(value);
        return {SkeletonEase::Kind::Curve, {x1, y1}, {x2, y2}};
    }

    void addTimeline(SkeletonTimeline::Property property, int target, const Value& keys)
    {
        SkeletonTimeline timeline{property, target, {}};
        readKeys(keys, timeline.keys,
                 [&](const Value& value, SkeletonTimeline::Key& key)
                 {
                     // Each property fills a different part of the four numbers: a colour all, a
                     // rotation the first, a position or scale the first two. The rest stay 0.
                     if (property == SkeletonTimeline::Property::Color)
                         key.value = numbersOf<4>(value);
                     else if (property == SkeletonTimeline::Property::Rotation)
                         key.value[0] = numberOf(value);
                     else
                     {
                         const float scale = property == SkeletonTimeline::Property::Position ? m_scale : 1;
                         const Point point = pointOf(value) * scale;
                         key.value = {point.x, point.y};
                     }
                 });
        m_animation->timelines.push_back(std::move(timeline));
    }

    void readBoneTimelines(int target, const Value& value)
    {
        using Property = SkeletonTimeline::Property;
        const std::pair<const char*, Property> properties[] = {
            {"rotation", Property::Rotation}, {"position", Property::Position}, {"scale", Property::Scale}};
        for (const auto& [name, property] : properties)
            with(value, name, [&, kind = property](const Value& keys) { addTimeline(kind, target, keys); });
    }

    void readSlotTimelines(int target, const Value& value)
    {
        with(value, "color", [&](const Value& keys) { addTimeline(SkeletonTimeline::Property::Color, target, keys); });
        with(value, "attachment",
             [&](const Value& keys)
             {
                 AttachmentTimeline timeline{target, {}};
                 readKeys(keys, timeline.keys,
                          [](const Value& name, AttachmentTimeline::Key& key) { key.attachment = textOf(name); });
                 m_animation->attachments.push_back(std::move(timeline));
             });
        with(value, "bend",
             [&](const Value& attachments) {
                 eachMember(attachments,
                            [&](const std::string& name, const Value& keys) { addBend(target, name, keys); });
             });
    }

    void addBend(int target, const std::string& attachment, const Value& keys)
    {
        BendTimeline timeline{target, attachment, {}};
        readKeys(keys, timeline.keys,
                 [&](const Value& offsets, BendTimeline::Key& key)
                 {
                     for (const Value& offset : listOf(offsets).GetArray())
                         key.offsets.push_back(pointOf(offset) * m_scale);
                     // The new key isn't in the list yet, so it is compared with the first one
                     // already kept. Equal counts let two keys be blended vertex by vertex.
                     if (!timeline.keys.empty() && timeline.keys.front().offsets.size() != key.offsets.size())
                         throw Problem("keys differ in their number of offsets");
                 });
        m_animation->bends.push_back(std::move(timeline));
    }

    /// Slots that the list leaves out are drawn first.
    std::vector<int> readDrawOrder(const Value& names) const
    {
        // Starts from the order at rest and moves each named slot to the end. With slots 0, 1, 2
        // and a list naming 2 and then 0, the result is 1, 2, 0. Each slot stays in it exactly
        // once, even when a name is repeated.
        std::vector<int> order(m_data.slots.size());
        std::iota(order.begin(), order.end(), 0);
        for (const Value& name : listOf(names).GetArray())
        {
            const int index = slot(textOf(name));
            std::erase(order, index);
            order.push_back(index);
        }
        return order;
    }

    static void readEvent(const Value& value, SkeletonEvent& event)
    {
        with(value, "name", [&](const Value& name) { event.name = textOf(name); });
        with(value, "number",
             [&](const Value& number)
             {
                 // Refuses fractions and numbers beyond 32 bits, and also 1.0, which is parsed as
                 // a floating-point number.
                 if (!number.IsInt())
                     throw Problem("a whole number is missing");
                 event.number = number.GetInt();
             });
        with(value, "amount", [&](const Value& amount) { event.amount = numberOf(amount); });
        with(value, "text", [&](const Value& text) { event.text = textOf(text); });
    }

    const SkeletonAtlas& m_atlas;
    float m_scale;
    SkeletonData& m_data;
    Animation* m_animation = nullptr; ///< the one that is being read
};

}

// After a problem `into` keeps what was read until then, so the caller must drop it, as
// loadSkeleton does.
bool readSkeletonJson(std::string_view json, const SkeletonAtlas& atlas, float scale, SkeletonData& into,
                      std::string& problem)
{
    rapidjson::Document document;
    // Iterative parsing keeps deep nesting from using up the call stack. The length is passed
    // because a string_view needn't end with a zero.
    document.Parse<rapidjson::kParseIterativeFlag>(json.data(), json.size());
    if (document.HasParseError())
    {
        problem = rapidjson::GetParseError_En(document.GetParseError());
        return false;
    }
    try
    {
        Reader(atlas, scale, into).read(document);
        return true;
    }
    catch (const Problem& found)
    {
        problem = found.what();
        return false;
    }
}

Ref<SkeletonData> loadSkeleton(const std::string& json, const std::string& atlas, float scale)
{
    SkeletonAtlas regions;
    // The atlas comes first, since readPicture looks up its regions while the JSON is read.
    if (!readSkeletonAtlas(atlas, regions))
        return nullptr;
    std::string bytes;
    // Stays as it is when the file can't be read; readSkeletonJson replaces it when the content is
    // at fault.
    std::string problem = "can't be read";
    const auto data = Ref<SkeletonData>::adopt(new SkeletonData);
    if (Files::read(Files::fullPath(json), bytes) && readSkeletonJson(bytes, regions, scale, *data, problem))
        return data;
    logLine(LogLevel::Error, "Skeleton", "%s: %s", json.c_str(), problem.c_str());
    return nullptr;
}

}
