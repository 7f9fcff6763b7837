/*
 * Turns MessagePack bytes into a LayoutDocument. LayoutDocument::parse unpacks the bytes into a
 * tree of values, and Reader walks that tree, wrapping maps in Fields and converting single values
 * with the get overloads. Sequences are read before nodes because animation tracks refer to them
 * by index, and missing durations are filled in last, from the latest keys. Whatever is wrong is
 * thrown as a Problem, which gathers the path to the faulty member on its way up and ends as the
 * text that parse hands back.
 */
#include "Engine/Layout/LayoutDocument.h"

#define MSGPACK_NO_BOOST
#include <msgpack.hpp>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace engine
{

namespace
{

using Value = msgpack::object;
using Property = LayoutTrack::Property;
using Kind = LayoutNode::Kind;

// No real layout comes near these; they keep a broken file from claiming all memory.
constexpr size_t maximumMembers = 10000;
// Also bounds the recursion of readNode. A level of nodes costs two levels here, the node's map
// and its list of children, so about half as many nodes can be nested.
constexpr size_t maximumDepth = 100;

// A type of its own, so that parse catches only what is wrong with the document; running out of
// memory, for example, still reaches the caller.
struct Problem : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

template <class T> struct Named
{
    const char* name;
    T value;
};

constexpr Named<Kind> kinds[] = {
    {"node", Kind::Node},
    {"layer", Kind::Layer},
    {"colorLayer", Kind::ColorLayer},
    {"sprite", Kind::Sprite},
    {"label", Kind::Label},
    {"nineSlice", Kind::NineSlice},
    {"menu", Kind::Menu},
    {"button", Kind::Button},
    {"menuItem", Kind::MenuItem},
    {"scrollView", Kind::ScrollView},
    {"layout", Kind::Layout},
};
// The order matters: readTracks goes through this table, so the tracks of a node within one
// sequence come out in this order, whatever the order in the file.
constexpr Named<Property> properties[] = {
    {"position", Property::Position}, {"scale", Property::Scale}, {"rotation", Property::Rotation},
    {"opacity", Property::Opacity},   {"color", Property::Color}, {"visible", Property::Visible},
    {"picture", Property::Picture},
};
constexpr Named<int> alignments[] = {{"left", 0}, {"center", 1}, {"right", 2}};
constexpr Named<int> verticalAlignments[] = {{"top", 0}, {"center", 1}, {"bottom", 2}};
constexpr Named<bool> directions[] = {{"vertical", false}, {"horizontal", true}};

void get(const Value& value, std::string& into)
{
    if (value.type != msgpack::type::STR)
        throw Problem("must be a text");
    // The text in the buffer has no terminating zero, so its length must be passed. Copying it
    // lets the document outlive the bytes.
    into.assign(value.via.str.ptr, value.via.str.size);
}

void get(const Value& value, bool& into)
{
    if (value.type != msgpack::type::BOOLEAN)
        throw Problem("must be true or false");
    into = value.via.boolean;
}

// Whole numbers are welcome too, since a writer may store 2.0 as 2. The unpacker keeps each kind
// of number in its own union member, and both float widths in f64.
void get(const Value& value, float& into)
{
    if (value.type == msgpack::type::POSITIVE_INTEGER)
        into = static_cast<float>(value.via.u64);
    else if (value.type == msgpack::type::NEGATIVE_INTEGER)
        into = static_cast<float>(value.via.i64);
    else if (value.type == msgpack::type::FLOAT32 || value.type == msgpack::type::FLOAT64)
        into = static_cast<float>(value.via.f64);
    else
        throw Problem("must be a number");
    // Stops infinities and NaN. A NaN would also slip through the order check in getKeys, because
    // every less-than comparison with it is false.
    if (!std::isfinite(into))
        throw Problem("is out of range");
}

// A number stored as a float is refused even when it is whole, such as 3.0.
void get(const Value& value, int& into)
{
    if ((value.type != msgpack::type::POSITIVE_INTEGER && value.type != msgpack::type::NEGATIVE_INTEGER) ||
        value.via.i64 < INT32_MIN || value.via.i64 > INT32_MAX)
        throw Problem("must be a whole number");
    into = static_cast<int>(value.via.i64);
}

// Goes through int so that 256 is refused instead of wrapping round to 0.
void get(const Value& value, uint8_t& into)
{
    int number = 0;
    get(value, number);
    if (number < 0 || number > 255)
        throw Problem("must be from 0 to 255");
    into = static_cast<uint8_t>(number);
}

// The length must match exactly; a shorter list is not filled up. An overload for another built-in
// element type has to be declared above this template, or the call in the loop won't find it.
template <class T, size_t count> void get(const Value& value, std::array<T, count>& into)
{
    if (value.type != msgpack::type::ARRAY || value.via.array.size != count)
        throw Problem("must be a list of " + std::to_string(count));
    for (size_t i = 0; i < count; ++i)
        get(value.via.array.ptr[i], into[i]);
}

void get(const Value& value, Point& into)
{
    std::array<float, 2> pair{};
    get(value, pair);
    into = Point(pair[0], pair[1]);
}

void get(const Value& value, Size& into)
{
    std::array<float, 2> pair{};
    get(value, pair);
    into = Size(pair[0], pair[1]);
}

void get(const Value& value, Rect& into)
{
    std::array<float, 4> four{};
    get(value, four);
    into = Rect(four[0], four[1], four[2], four[3]);
}

// The optional is filled before the conversion, so afterwards it tells a member that was in the
// file from one that was left out.
template <class T> void get(const Value& value, std::optional<T>& into)
{
    get(value, into.emplace());
}

// With `skipsUnknown`, an unknown name leaves `into` as it was, so the caller's default stays in
// force. Otherwise it is a Problem.
template <class T, size_t count>
void choose(const std::string& name, const Named<T> (&choices)[count], T& into, bool skipsUnknown)
{
    const auto* found = std::find_if(std::begin(choices), std::end(choices),
                                     [&](const Named<T>& choice) { return name == choice.name; });
    if (found != std::end(choices))
        into = found->value;
    else if (!skipsUnknown)
        throw Problem("can't be \"" + name + "\"");
}

/// The members of a map, each to be read once. What nobody read is a mistake in the file, or newer than this version.
class Fields
{
public:
    Fields(const Value& value, bool skipsUnknown) : m_skipsUnknown(skipsUnknown)
    {
        if (value.type != msgpack::type::MAP)
            throw Problem("must be an object");
        // Copies only the pointer and the size. The pairs still belong to the unpacked document,
        // which has to live as long as this object.
        m_map = value.via.map;
        m_read.resize(m_map.size);
    }

    // Finds a member wherever it stands in the map, or gives null. The first of two equal names
    // wins, and the second stays unread: with "tag" given twice, finish() complains about "tag"
    // unless unknown members are skipped.
    const Value* take(std::string_view name)
    {
        for (uint32_t i = 0; i < m_map.size; ++i)
        {
            if (nameOf(i) != name)
                continue;
            m_read[i] = true;
            return &m_map.ptr[i].val;
        }
        return nullptr;
    }

    // A missing member leaves `into` untouched, so the defaults of the document's structs hold for
    // whatever the file leaves out.
    template <class T> void read(const char* name, T& into)
    {
        with(name, [&](const Value& value) { get(value, into); });
    }

    template <class T, size_t count> void read(const char* name, const Named<T> (&choices)[count], T& into)
    {
        with(name,
             [&](const Value& value)
             {
                 std::string text;
                 get(value, text);
                 choose(text, choices, into, m_skipsUnknown);
             });
    }

    /// Calls the reader with the member, if there is one, and names it in what goes wrong there.
    template <class Reader> void with(const char* name, const Reader& reader)
    {
        const Value* value = take(name);
        if (!value)
            return;
        try
        {
            reader(*value);
        }
        catch (const Problem& problem)
        {
            // Each level puts its name in front. A text as font size in the third child of the
            // root ends as: "children" 2: "fontSize" must be a number.
            throw Problem('"' + std::string(name) + "\" " + problem.what());
        }
    }

    // Must come after the last read, since any member not asked for by then counts as unknown.
    // When unknown ones are skipped, the loop ends at once.
    void finish() const
    {
        for (uint32_t i = 0; i < m_map.size && !m_skipsUnknown; ++i)
        {
            if (!m_read[i])
                throw Problem("has no place for \"" + std::string(nameOf(i)) + '"');
        }
    }

private:
    std::string_view nameOf(uint32_t index) const
    {
        // A key may be of any MessagePack type, so its type has to be checked before its text is
        // touched.
        const Value& key = m_map.ptr[index].key;
        return key.type == msgpack::type::STR ? std::string_view(key.via.str.ptr, key.via.str.size) : "";
    }

    bool m_skipsUnknown;
    msgpack::object_map m_map;
    std::vector<bool> m_read;
};

// Takes a pair or one number for both axes: [2, 3] gives x 2 and y 3, while 2 gives 2 and 2.
void getScale(const Value& value, Point& into)
{
    if (value.type == msgpack::type::ARRAY)
        return get(value, into);
    get(value, into.x);
    into.y = into.x;
}

// Reads the value in the type of its property first, so keys obey the same limits as fixed values:
// an opacity of 300 is refused here too. Opacity, rotation and visibility use only the first
// number, and a picture uses none.
void getKeyValue(const Value& value, Property property, LayoutKey& into)
{
    Point pair;
    std::array<uint8_t, 3> color{};
    uint8_t opacity = 0;
    bool visible = false;
    switch (property)
    {
    case Property::Position:
        get(value, pair);
        into.value = {pair.x, pair.y};
        break;
    case Property::Scale:
        getScale(value, pair);
        into.value = {pair.x, pair.y};
        break;
    case Property::Rotation:
        get(value, into.value[0]);
        break;
    case Property::Opacity:
        get(value, opacity);
        into.value[0] = opacity;
        break;
    case Property::Color:
        get(value, color);
        std::copy(color.begin(), color.end(), into.value.begin());
        break;
    case Property::Visible:
        get(value, visible);
        into.value[0] = visible;
        break;
    case Property::Picture:
        get(value, into.picture);
        break;
    }
}

void getKeys(const Value& value, LayoutTrack& into)
{
    // An empty list must fail here, because readTracks takes a track without keys for a property
    // that the file doesn't mention.
    if (value.type != msgpack::type::ARRAY || value.via.array.size == 0)
        throw Problem("needs a list of [seconds, value]");
    for (uint32_t i = 0; i < value.via.array.size; ++i)
    {
        const Value& pair = value.via.array.ptr[i];
        if (pair.type != msgpack::type::ARRAY || pair.via.array.size != 2)
            throw Problem("needs a list of [seconds, value]");
        LayoutKey key;
        get(pair.via.array.ptr[0], key.time);
        getKeyValue(pair.via.array.ptr[1], into.property, key);
        // The first key is compared with 0, the others with the key before them. Times 0, 0.5, 0.5
        // pass, as equal times are allowed; 0.5, 0.2 fails, and so does a first key at -1.
        if (key.time < (into.keys.empty() ? 0 : into.keys.back().time))
            throw Problem("has a key out of order");
        into.keys.push_back(std::move(key));
    }
}

class Reader
{
public:
    Reader(LayoutDocument& document, bool skipsUnknown) : m_document(document), m_skipsUnknown(skipsUnknown) {}

    void read(const Value& value)
    {
        Fields fields(value, m_skipsUnknown);
        fields.read("canvas", m_document.canvas);
        // Has to come before the root, wherever the two stand in the file: readTracks looks up
        // sequence names and writes to m_ends, which readSequences sizes.
        fields.with("sequences", [this](const Value& list) { readSequences(list); });
        if (const Value* root = fields.take("root"))
            readNode(*root, m_document.root);
        else
            throw Problem("has no \"root\"");
        fields.finish();

        // Only now are all keys known. A sequence without "duration" whose tracks end at 1.5 and 2
        // seconds gets 2, and one without keys gets 0. A duration given in the file stays, even if
        // keys lie beyond it.
        for (size_t i = 0; i < m_ends.size(); ++i)
        {
            if (!m_hasDuration[i])
                m_document.sequences[i].duration = m_ends[i];
        }
    }

private:
    void readSequences(const Value& list)
    {
        if (list.type != msgpack::type::ARRAY)
            throw Problem("must be a list");
        for (uint32_t i = 0; i < list.via.array.size; ++i)
        {
            LayoutSequence sequence;
            std::optional<float> duration;
            bool starts = false;
            Fields fields(list.via.array.ptr[i], m_skipsUnknown);
            fields.read("name", sequence.name);
            fields.read("duration", duration);
            fields.read("loop", sequence.loop);
            fields.read("auto", starts);
            fields.finish();
            // Tracks find their sequence by name alone, so a missing or repeated name would leave
            // them without a clear target.
            if (sequence.name.empty() || indexOf(sequence.name) >= 0)
                throw Problem("need a name each of their own");
            if (starts && m_document.autoSequence >= 0)
                throw Problem("can't have two with \"auto\"");
            // The position in the list is also the index in m_document.sequences, since each round
            // either adds one sequence or throws.
            if (starts)
                m_document.autoSequence = static_cast<int>(i);
            // A negative duration becomes 0 but still counts as given, so the keys don't replace
            // it.
            sequence.duration = std::max(0.f, duration.value_or(0));
            m_hasDuration.push_back(duration.has_value());
            m_document.sequences.push_back(std::move(sequence));
        }
        // One end per sequence, starting at 0. readTracks raises them.
        m_ends.resize(m_document.sequences.size());
    }

    // The index of the sequence, or -1. While the list is being read it knows only the sequences
    // before the current one, which is how readSequences notices a repeated name.
    int indexOf(const std::string& sequence) const
    {
        for (size_t i = 0; i < m_document.sequences.size(); ++i)
        {
            if (m_document.sequences[i].name == sequence)
                return static_cast<int>(i);
        }
        return -1;
    }

    void readNode(const Value& value, LayoutNode& node)
    {
        Fields fields(value, m_skipsUnknown);
        // The kind must be read first, because readLook decides by it which members to ask for.
        fields.read("kind", kinds, node.kind);
        fields.read("tag", node.tag);
        fields.read("class", node.className);
        fields.read("member", node.member);
        fields.read("position", node.position);
        fields.read("size", node.size);
        fields.read("anchor", node.anchor);
        fields.with("scale", [&](const Value& scale) { getScale(scale, node.scale.emplace()); });
        fields.read("rotation", node.rotation);
        fields.read("visible", node.visible);
        readLook(fields, node);
        fields.with("keys", [&](const Value& keys) { readTracks(keys, node); });
        fields.with("children", [&](const Value& children) { readChildren(children, node); });
        // Members that don't suit the kind were never asked for, so a sprite with "text" is
        // refused here unless unknown members are skipped.
        fields.finish();
    }

    // Reads the members that only some kinds have. A new member must be read under every kind that
    // may carry it; elsewhere finish() in readNode rejects it, or it is dropped silently when
    // unknown members are skipped.
    static void readLook(Fields& fields, LayoutNode& node)
    {
        const Kind kind = node.kind;
        const bool isMenuItem = kind == Kind::MenuItem;
        const bool isButton = kind == Kind::Button;
        const bool hasPicture = kind == Kind::Sprite || kind == Kind::NineSlice || isMenuItem || isButton;
        if (hasPicture || kind == Kind::ColorLayer || kind == Kind::Label)
        {
            fields.read("opacity", node.opacity);
            fields.read("color", node.color);
        }
        if (hasPicture)
        {
            fields.read("picture", node.picture);
            fields.read("sheet", node.sheet);
        }
        if (isMenuItem || isButton)
            fields.read("selector", node.selector);
        if (isMenuItem)
        {
            fields.read("selectedPicture", node.selectedPicture);
            fields.read("disabledPicture", node.disabledPicture);
            fields.read("enabled", node.enabled);
        }
        if (isButton || kind == Kind::Label)
        {
            fields.read("text", node.text);
            fields.read("font", node.font);
            fields.read("fontSize", node.fontSize);
            fields.read("box", node.box);
            fields.read("align", alignments, node.align);
            fields.read("valign", verticalAlignments, node.valign);
        }
        if (kind == Kind::Sprite)
        {
            // The file has one pair for both axes, and without it both stay false.
            std::array<bool, 2> flip{};
            fields.read("flip", flip);
            node.flipX = flip[0];
            node.flipY = flip[1];
        }
        if (kind == Kind::NineSlice)
            fields.read("insets", node.insets);
        if (kind == Kind::ScrollView)
            fields.read("direction", directions, node.horizontal);
        if (kind == Kind::Layout)
            fields.read("file", node.file);
        if (kind == Kind::ColorLayer)
        {
            fields.read("endColor", node.endColor);
            fields.read("endOpacity", node.endOpacity);
            fields.read("vector", node.vector);
        }
    }

    // The value maps sequence names to maps of properties, as in {"open": {"opacity": [[0, 0],
    // [0.5, 255]]}}. That makes one opacity track with two keys and raises the end of "open" to at
    // least 0.5.
    void readTracks(const Value& value, LayoutNode& node)
    {
        if (value.type != msgpack::type::MAP)
            throw Problem("must be an object");
        // Walks the map directly, as its member names come from the file and can't be asked for
        // one by one through Fields.
        for (const msgpack::object_kv& member : value.via.map)
        {
            std::string name;
            get(member.key, name);
            const int sequence = indexOf(name);
            // An error even when unknown members are skipped, since a track can't exist without a
            // sequence index.
            if (sequence < 0)
                throw Problem("names the unknown sequence \"" + name + '"');
            Fields fields(member.val, m_skipsUnknown);
            for (const auto& [propertyName, property] : properties)
            {
                LayoutTrack track{sequence, property, {}};
                fields.with(propertyName, [&](const Value& keys) { getKeys(keys, track); });
                if (track.keys.empty())
                    continue;
                float& end = m_ends[static_cast<size_t>(sequence)];
                // The keys are in order of time, so the last one is the latest of its track.
                end = std::max(end, track.keys.back().time);
                node.tracks.push_back(std::move(track));
            }
            fields.finish();
        }
    }

    void readChildren(const Value& value, LayoutNode& node)
    {
        if (value.type != msgpack::type::ARRAY)
            throw Problem("must be a list");
        // Sized once before the loop, so the reference to a child stays valid while readNode fills
        // it and its own children.
        node.children.resize(value.via.array.size);
        for (uint32_t i = 0; i < value.via.array.size; ++i)
        {
            try
            {
                readNode(value.via.array.ptr[i], node.children[i]);
            }
            catch (const Problem& problem)
            {
                // Children are counted from 0.
                throw Problem(std::to_string(i) + ": " + problem.what());
            }
        }
    }

    LayoutDocument& m_document;
    bool m_skipsUnknown;
    std::vector<bool> m_hasDuration; ///< by sequence
    std::vector<float> m_ends;       ///< latest key of each sequence
};

}

// Clears `into` first. After a failure it may hold the part read so far, so it is of use only when
// the result is true; `problem` is written only on failure.
bool LayoutDocument::parse(std::string_view bytes, LayoutDocument& into, std::string& problem, Unknown unknown)
{
    into = {};
    try
    {
        // The limits are for lists, maps, texts, binary data, extensions and depth, in this order.
        // The member limits hold for each list or map by itself, not for the whole document. No
        // text can be longer than the file, and binary data or extensions with any content are
        // refused, as no reader here takes them.
        const msgpack::unpack_limit limit(maximumMembers, maximumMembers, bytes.size(), 0, 0, maximumDepth);
        // Answering true makes the unpacked texts point into `bytes` instead of being copied, so
        // `bytes` must stay unchanged until the reader is done.
        const auto keepInPlace = [](msgpack::type::object_type, size_t, void*) { return true; };
        size_t end = 0;
        const msgpack::object_handle handle =
            msgpack::unpack(bytes.data(), bytes.size(), end, keepInPlace, nullptr, limit);
        // The unpacker stops after one complete value and leaves its end in `end`. If that is 90
        // in a buffer of 100 bytes, the ten left over make the document invalid.
        if (end != bytes.size())
            throw Problem("goes on after its end");
        Reader(into, unknown == Unknown::Skip).read(handle.get());
        return true;
    }
    catch (const Problem& found)
    {
        problem = found.what();
    }
    catch (const msgpack::unpack_error&)
    {
        // A document beyond the limits ends up here as well, for instance one with 10001 children
        // in a single list.
        problem = "is no MessagePack document, or a cut one";
    }
    return false;
}

}
