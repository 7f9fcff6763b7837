/*
 * Compiles a layout written in JSON into one of two forms: the MessagePack bytes that
 * LayoutDocument reads, or a panel as an XML property list. Both paths parse the JSON, pack it,
 * and let LayoutDocument::parse() check the bytes. compileLayout() returns those bytes;
 * compilePanel() takes only the document from them and writes its nodes as XML, walking the source
 * beside it for the particle systems that a document can't hold. The helpers throw Problem, which
 * the two entry points turn into false and a message.
 */
#include "Tools/LayoutCompiler/LayoutSource.h"

#include "Engine/Layout/LayoutDocument.h"

#define MSGPACK_NO_BOOST
#include <msgpack.hpp>
#include <pugixml.hpp>
#include <rapidjson/document.h>
#include <rapidjson/error/en.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <sstream>
#include <stdexcept>

namespace
{

using engine::LayoutDocument;
using engine::LayoutNode;
using Kind = LayoutNode::Kind;

// Carries what the user is told about the source. Exceptions of other types aren't caught here and
// reach the caller.
struct Problem : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

/// Everything that a particle system of a panel takes beside the properties of every node.
constexpr const char* particleKeys[] = {
    "spriteFile",
    "emitterMode",
    "emissionRate",
    "duration",
    "posVar",
    "totalParticles",
    "life",
    "lifeVar",
    "startSize",
    "startSizeVar",
    "endSize",
    "endSizeVar",
    "startSpin",
    "startSpinVar",
    "endSpin",
    "endSpinVar",
    "startColor",
    "startColorVar",
    "endColor",
    "endColorVar",
    "blendFunc",
    "gravity",
    "angle",
    "angleVar",
    "speed",
    "speedVar",
    "tangentialAccel",
    "tangentialAccelVar",
    "radialAccel",
    "radialAccelVar",
    "startRadius",
    "startRadiusVar",
    "endRadius",
    "endRadiusVar",
    "rotatePerSecond",
    "rotatePerSecondVar",
};

rapidjson::Document parseJson(const std::string& source)
{
    // The iterative parser keeps deep nesting off the call stack.
    rapidjson::Document json;
    json.Parse<rapidjson::kParseIterativeFlag>(source.data(), source.size());
    if (json.HasParseError())
    {
        const auto offset = static_cast<ptrdiff_t>(json.GetErrorOffset());
        const auto line = 1 + std::count(source.begin(), source.begin() + offset, '\n');
        throw Problem("line " + std::to_string(line) + ": " + rapidjson::GetParseError_En(json.GetParseError()));
    }
    return json;
}

// A map or list begins with its count, so exactly that many members must follow. Whole numbers are
// asked for before other numbers: 5 stays an integer, while 0.5, and a whole number too large for
// 64 signed bits, become a float. null becomes nil.
void pack(const rapidjson::Value& value, msgpack::packer<std::ostringstream>& packer)
{
    if (value.IsObject())
    {
        packer.pack_map(value.MemberCount());
        for (const auto& member : value.GetObject())
        {
            pack(member.name, packer);
            pack(member.value, packer);
        }
    }
    else if (value.IsArray())
    {
        packer.pack_array(value.Size());
        for (const auto& member : value.GetArray())
            pack(member, packer);
    }
    else if (value.IsString())
        packer.pack(std::string(value.GetString(), value.GetStringLength()));
    else if (value.IsBool())
        packer.pack(value.GetBool());
    else if (value.IsInt64())
        packer.pack(value.GetInt64());
    else if (value.IsNumber())
        packer.pack(value.GetFloat());
    else
        packer.pack_nil();
}

// Returns the packed bytes and fills `document` from the same bytes, so what comes back has passed
// the layout's own check.
std::string compile(const rapidjson::Value& json, LayoutDocument& document)
{
    std::ostringstream bytes;
    msgpack::packer<std::ostringstream> packer(bytes);
    pack(json, packer);

    std::string problem;
    if (!LayoutDocument::parse(bytes.str(), document, problem))
        throw Problem(problem);
    return bytes.str();
}

/// Takes the particle systems out of a tree, since layouts know none, and leaves plain nodes in their places.
void hideParticles(rapidjson::Value& node)
{
    if (!node.IsObject())
        return;
    // HasMember comes first, as RapidJSON doesn't allow reading a member that is missing.
    if (node.HasMember("kind") && node["kind"] == "particles")
    {
        node["kind"] = "node";
        // Removing a key that isn't there does nothing. Properties outside the list, such as
        // "position", stay and are parsed with the plain node.
        for (const char* key : particleKeys)
            node.RemoveMember(key);
    }
    if (!node.HasMember("children") || !node["children"].IsArray())
        return;
    // The children keep their number and order, which writeNode() needs to find them again in the
    // source.
    for (auto& child : node["children"].GetArray())
        hideParticles(child);
}

// Gives the shortest digits that read back as the same float, whatever the locale. Without the
// cast, a float of 0.1 would come out as 0.10000000149011612.
std::string text(double number)
{
    std::array<char, 32> digits{};
    const auto end = std::to_chars(digits.begin(), digits.end(), static_cast<float>(number)).ptr;
    return {digits.begin(), end};
}

/// The "properties" of a node, where every value is a text or a list of texts.
class Properties
{
public:
    // An xml_node is a handle, so this copy still writes into the caller's document.
    explicit Properties(pugi::xml_node dictionary) : m_dictionary(dictionary) {}

    // In a property list a value belongs to the key right before it, so each setter must append
    // the two together.
    void set(const char* key, const std::string& value)
    {
        m_dictionary.append_child("key").text().set(key);
        m_dictionary.append_child("string").text().set(value.c_str());
    }

    // Flags come here too, by conversion: true is written as "1".
    void set(const char* key, float value) { set(key, text(value)); }
    void set(const char* key, const engine::Point& value) { set(key, {value.x, value.y}); }

    void set(const char* key, std::initializer_list<float> values)
    {
        m_dictionary.append_child("key").text().set(key);
        pugi::xml_node list = m_dictionary.append_child("array");
        for (const float value : values)
            list.append_child("string").text().set(text(value).c_str());
    }

    void set(const char* key, const LayoutNode::Color& color)
    {
        set(key, {float(color[0]), float(color[1]), float(color[2])});
    }

    // For values straight from the JSON, which LayoutDocument hasn't seen, hence the checks here.
    // [0, -50] becomes a list of "0" and "-50"; true, null and nested lists are refused.
    void copy(const char* key, const rapidjson::Value& value)
    {
        if (value.IsString())
            return set(key, std::string(value.GetString()));
        if (value.IsNumber())
            return set(key, value.GetFloat());
        if (!value.IsArray())
            throw Problem(std::string(key) + " must be a number, a text or a list");
        m_dictionary.append_child("key").text().set(key);
        pugi::xml_node list = m_dictionary.append_child("array");
        for (const auto& member : value.GetArray())
        {
            if (!member.IsNumber())
                throw Problem(std::string(key) + " must be a list of numbers");
            list.append_child("string").text().set(text(member.GetDouble()).c_str());
        }
    }

private:
    pugi::xml_node m_dictionary;
};

// One of the three is enough, and setLook() fills in the others. className() and setLook() both
// ask this, so that the class and its properties agree.
bool isGradient(const LayoutNode& node)
{
    return node.endColor || node.endOpacity || node.vector;
}

const char* className(const LayoutNode& node)
{
    switch (node.kind)
    {
    case Kind::Node:
        return "node";
    case Kind::Layer:
        return "layer";
    case Kind::ColorLayer:
        return isGradient(node) ? "gradientLayer" : "colorLayer";
    case Kind::Sprite:
        return "sprite";
    case Kind::Label:
        return "label";
    case Kind::Menu:
        return "menu";
    case Kind::MenuItem:
        return "menuItem";
    default:
        throw Problem("a panel can't show this kind of node");
    }
}

void setLook(Properties& properties, const LayoutNode& node)
{
    const LayoutNode::Color white{255, 255, 255};
    switch (node.kind)
    {
    case Kind::Menu:
        properties.set("touchEnabled", 1.f);
        break;
    case Kind::ColorLayer:
        properties.set("color", node.color.value_or(white));
        properties.set("opacity", node.opacity.value_or(255));
        if (!isGradient(node))
            break;
        // At least one of the three is given here; those missing become white, 255 and (0, -1).
        properties.set("endColor", node.endColor.value_or(white));
        properties.set("endOpacity", node.endOpacity.value_or(255));
        properties.set("vector", node.vector.value_or(engine::Point(0, -1)));
        break;
    case Kind::Sprite:
        properties.set("spriteFile", node.picture);
        properties.set("spriteFramesFile", node.sheet);
        properties.set("color", node.color.value_or(white));
        properties.set("opacity", node.opacity.value_or(255));
        properties.set("flipX", node.flipX);
        properties.set("flipY", node.flipY);
        break;
    case Kind::Label:
        properties.set("string", node.text);
        properties.set("fontFile", node.font);
        properties.set("opacity", node.fontSize); // where the readers of these files look for the size
        properties.set("color", node.color.value_or(white));
        break;
    case Kind::MenuItem:
        // The reader shows a mark in place of a missing picture, and takes a missing size as none.
        if (!node.size)
            throw Problem("a panel's menu item needs a size");
        properties.set("spriteFileNormal", node.picture);
        // An empty name falls back to the normal picture, here and for the disabled state.
        properties.set("spriteFileSelected", node.selectedPicture.empty() ? node.picture : node.selectedPicture);
        properties.set("spriteFileDisabled", node.disabledPicture.empty() ? node.picture : node.disabledPicture);
        properties.set("spriteFramesFile", node.sheet);
        properties.set("isEnabled", node.enabled);
        break;
    default:
        break;
    }
}

/// Writes a node. The source beside it still has what the layout's own form can't hold.
void writeNode(pugi::xml_node into, const LayoutNode& node, const rapidjson::Value& source)
{
    if (!node.member.empty() || !node.selector.empty() || !node.tracks.empty())
        throw Problem("a panel has no members, selectors and keys");

    // The document holds this node as a plain one, since hideParticles() changed the copy that it
    // was made from; only the source still tells.
    const bool isParticles = source.HasMember("kind") && source["kind"] == "particles";
    into.append_child("key").text().set("class");
    into.append_child("string").text().set(isParticles ? "particles" : className(node));

    into.append_child("key").text().set("properties");
    Properties properties(into.append_child("dict"));
    const engine::Size size = node.size.value_or(engine::Size());
    const engine::Point scale = node.scale.value_or(engine::Point(1, 1));
    // The default anchor is the corner for plain nodes and the middle for other kinds. Particle
    // systems count as plain here.
    const float middle = node.kind == Kind::Node ? 0 : 0.5f;
    properties.set("position", node.position.value_or(engine::Point()));
    properties.set("contentSize", {size.width, size.height});
    properties.set("scaleX", scale.x);
    properties.set("scaleY", scale.y);
    properties.set("anchorPoint", node.anchor.value_or(engine::Point(middle, middle)));
    properties.set("rotation", node.rotation.value_or(0));
    properties.set("visible", node.visible.value_or(true));
    // Not through text(), whose float can't tell 16777217 from 16777216.
    properties.set("tag", std::to_string(node.tag));
    if (!node.className.empty())
        properties.set("customClass", node.className);
    setLook(properties, node);
    if (isParticles)
    {
        // Only what the source gives is written; the rest gets no defaults here.
        for (const char* key : particleKeys)
        {
            if (source.HasMember(key))
                properties.copy(key, source[key]);
        }
    }

    into.append_child("key").text().set("children");
    pugi::xml_node children = into.append_child("array");
    // The same index is used in both trees, so they must have the same children in the same order.
    // A node without children never touches source["children"], which may be missing.
    for (size_t i = 0; i < node.children.size(); ++i)
        writeNode(children.append_child("dict"), node.children[i],
                  source["children"][static_cast<rapidjson::SizeType>(i)]);
}

std::string writePanel(const LayoutDocument& document, const rapidjson::Value& source)
{
    if (!document.sequences.empty())
        throw Problem("a panel has no sequences");
    pugi::xml_document xml;
    pugi::xml_node list = xml.append_child("plist");
    list.append_attribute("version") = "1.0";
    pugi::xml_node dictionary = list.append_child("dict");
    dictionary.append_child("key").text().set("fileVersion");
    dictionary.append_child("integer").text().set(1);
    dictionary.append_child("key").text().set("nodeGraph");
    writeNode(dictionary.append_child("dict"), document.root, source["root"]);

    std::ostringstream out;
    xml.save(out, " ");
    return out.str();
}

}

// `compiled` changes only on success and `problem` only on failure; compilePanel() keeps to this,
// too.
bool compileLayout(const std::string& source, std::string& compiled, std::string& problem)
{
    try
    {
        LayoutDocument document;
        compiled = compile(parseJson(source), document);
        return true;
    }
    catch (const Problem& found)
    {
        problem = found.what();
        return false;
    }
}

bool compilePanel(const std::string& source, std::string& compiled, std::string& problem)
{
    try
    {
        const rapidjson::Document json = parseJson(source);
        rapidjson::Document plain;
        // A deep copy: hideParticles() changes it, while writePanel() still needs the particle
        // systems in `json`.
        plain.CopyFrom(json, plain.GetAllocator());
        // Any other shape goes on unchanged, and compile() decides about it.
        if (plain.IsObject() && plain.HasMember("root"))
            hideParticles(plain["root"]);
        LayoutDocument document;
        // Called for the document; the bytes aren't used. It goes first, so that writePanel() gets
        // only what has passed the check.
        compile(plain, document);
        compiled = writePanel(document, json);
        return true;
    }
    catch (const Problem& found)
    {
        problem = found.what();
        return false;
    }
}
