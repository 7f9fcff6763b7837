/*
 * Checks the way from a layout's JSON source to its compiled bytes and back into a LayoutDocument,
 * and the separate way from a source to a property list. compileLayout must refuse a wrong source
 * with a message that points to the cause. LayoutDocument::parse must cope with bytes that are cut
 * off, damaged or written with names it doesn't know.
 */
#include "Engine/Layout/LayoutDocument.h"
#include "Tools/LayoutCompiler/LayoutSource.h"

#include <gtest/gtest.h>
#include <pugixml.hpp>

using namespace engine;

namespace
{

// Its compiled form is also searched for "sprite", "visible" and "fontSize", so those names have
// to stay in it.
constexpr const char* panel = R"({
    "canvas": [960, 640],
    "sequences": [{ "name": "open", "auto": true }, { "name": "idle", "duration": 2, "loop": true }],
    "root": { "kind": "layer", "size": [300, 200], "children": [
        { "kind": "sprite", "tag": 0, "picture": "a.png", "scale": 0.5, "opacity": 128, "flip": [true, false],
          "keys": { "open": { "scale": [[0, 0.25], [0.25, [1, 2]]], "visible": [[0.75, false]] } } },
        { "kind": "label", "text": "Grüße", "fontSize": 24, "align": "right" } ] } })";

/// What stands behind the key in a dictionary of a property list.
pugi::xml_node valueAfter(pugi::xml_node dictionary, const std::string& key)
{
    // Keys and values are siblings in a property list, so the value is the node after the matching
    // one. Value nodes are compared too: a text equal to the key must not stand earlier in the
    // dictionary. A missing key gives an empty node, on which further pugixml calls do no harm.
    return dictionary.find_child([&](pugi::xml_node node) { return node.text().get() == key; }).next_sibling();
}

}

TEST(LayoutDocument, HoldsWhatItsSourceSays)
{
    std::string bytes, problem;
    ASSERT_TRUE(compileLayout(panel, bytes, problem)) << problem;
    LayoutDocument document;
    ASSERT_TRUE(LayoutDocument::parse(bytes, document, problem)) << problem;

    EXPECT_EQ(document.canvas, Size(960, 640));
    EXPECT_EQ(document.autoSequence, 0);
    EXPECT_FLOAT_EQ(document.sequences[0].duration, 0.75f); // its latest key
    EXPECT_FLOAT_EQ(document.sequences[1].duration, 2);

    const LayoutNode& sprite = document.root.children.at(0);
    // A tag of 0 is written in the source and has to be kept like any other number.
    EXPECT_EQ(sprite.tag, 0);
    // A single number in the source stands for both axes.
    EXPECT_EQ(sprite.scale, Point(0.5f, 0.5f));
    EXPECT_EQ(sprite.opacity, 128);
    // What the source leaves out stays without a value, so it can be told from a position of zero.
    EXPECT_FALSE(sprite.position.has_value());
    EXPECT_TRUE(sprite.flipX && !sprite.flipY);
    ASSERT_EQ(sprite.tracks.size(), 2u);
    // The second scale key is [1, 2] at 0.25, so index 1 holds the 2 for the other axis.
    EXPECT_EQ(sprite.tracks[0].keys[1].value[1], 2);
    EXPECT_EQ(document.root.children.at(1).text, "Grüße");
    EXPECT_EQ(document.root.children.at(1).align, 2);
}

TEST(LayoutDocument, RefusesWhatNoLayoutMayContain)
{
    const struct
    {
        const char* source;
        const char* problem;
    } cases[] = {
        {R"({})", "root"},
        {R"({ "root": { "kind": "sofa" } })", "sofa"},
        {R"({ "root": { "kind": "label", "picture": "a.png" } })", "picture"},
        {R"({ "root": { "tag": "one" } })", "tag"},
        {R"({ "root": { "kind": "sprite", "opacity": 256 } })", "opacity"},
        {R"({ "root": { "position": [1e300, 0] } })", "position"},
        {R"({ "root": { "children": [{}, { "keys": { "open": {} } }] } })", "\"children\" 1"},
        {R"({ "root": {}, "sequences": [{ "name": "a" }, { "name": "a" }] })", "sequences"},
        {R"({ "root": { "keys": { "a": { "scale": [[1, 1], [0, 1]] } } }, "sequences": [{ "name": "a" }] })", "order"},
        {"{\n\n\"root\": }", "line 3"},
    };
    for (const auto& [source, expected] : cases)
    {
        std::string bytes, problem;
        EXPECT_FALSE(compileLayout(source, bytes, problem)) << source;
        EXPECT_NE(problem.find(expected), std::string::npos) << problem;
    }
}

TEST(LayoutDocument, TheGameSkipsWhatOnlyNewerOnesKnow)
{
    std::string bytes, problem;
    ASSERT_TRUE(compileLayout(panel, bytes, problem)) << problem;
    // Old and new names have equal lengths, 6, 7 and 8 letters, so the bytes around them stay
    // valid and only the names are unknown.
    for (const auto& [known, newer] : {std::pair("sprite", "sphere"), {"visible", "blurred"}, {"fontSize", "fontGlow"}})
        bytes.replace(bytes.find(known), std::string_view(newer).size(), newer);
    LayoutDocument document;
    EXPECT_FALSE(LayoutDocument::parse(bytes, document, problem));
    // When skipping, an unknown kind becomes a plain node, an unknown track is dropped, leaving
    // one of two, and the text beside an unknown property is still read.
    ASSERT_TRUE(LayoutDocument::parse(bytes, document, problem, LayoutDocument::Unknown::Skip)) << problem;
    EXPECT_EQ(document.root.children.at(0).kind, LayoutNode::Kind::Node);
    EXPECT_EQ(document.root.children.at(0).tracks.size(), 1u);
    EXPECT_EQ(document.root.children.at(1).text, "Grüße");
}

TEST(LayoutDocument, SurvivesDamage)
{
    std::string bytes, problem;
    ASSERT_TRUE(compileLayout(panel, bytes, problem));
    LayoutDocument document;
    // Covers every proper prefix, from no bytes at all to one byte short.
    for (size_t length = 0; length < bytes.size(); ++length)
        EXPECT_FALSE(LayoutDocument::parse(std::string_view(bytes).substr(0, length), document, problem));
    for (size_t at = 0; at < bytes.size(); ++at)
    {
        for (const char damage : {'\0', '\xff', '\xdd', '\x91'}) // nothing, -1, a list of 4 billion, a list of one
        {
            std::string damaged = bytes;
            damaged[at] = damage;
            // The result isn't checked, since a changed byte may still leave a valid document.
            // What counts is that parsing returns.
            LayoutDocument::parse(damaged, document, problem);
        }
    }
}

TEST(LayoutDocument, PanelsBecomePropertyLists)
{
    constexpr const char* source = R"({ "root": { "kind": "node", "children": [
        { "kind": "label", "text": "Hi", "fontSize": 24 },
        { "kind": "menu", "children": [ { "kind": "menuItem", "size": [40, 30], "picture": "a.png" } ] },
        { "kind": "particles", "spriteFile": "star.png", "life": 1.5, "startColor": [1, 0.5, 0, 1] } ] } })";
    std::string text, problem;
    ASSERT_TRUE(compilePanel(source, text, problem)) << problem;

    pugi::xml_document xml;
    ASSERT_TRUE(xml.load_string(text.c_str()));
    const pugi::xml_node root = valueAfter(xml.child("plist").child("dict"), "nodeGraph");
    const pugi::xml_node label = valueAfter(root, "children").first_child();
    const pugi::xml_node menu = label.next_sibling();
    const pugi::xml_node particles = menu.next_sibling();
    EXPECT_STREQ(valueAfter(label, "class").text().get(), "label");
    // The font size of a label is written under the key "opacity", hence 24.
    EXPECT_STREQ(valueAfter(valueAfter(label, "properties"), "opacity").text().get(), "24");
    // The source gives no scale, so the 1 is a default that gets written out.
    EXPECT_STREQ(valueAfter(valueAfter(label, "properties"), "scaleX").text().get(), "1");
    const pugi::xml_node item = valueAfter(menu, "children").first_child();
    // The item's single picture also serves for its selected state.
    EXPECT_STREQ(valueAfter(valueAfter(item, "properties"), "spriteFileSelected").text().get(), "a.png");
    EXPECT_STREQ(valueAfter(particles, "class").text().get(), "particles");
    EXPECT_STREQ(valueAfter(valueAfter(particles, "properties"), "life").text().get(), "1.5");
    EXPECT_STREQ(valueAfter(valueAfter(particles, "properties"), "startColor").last_child().text().get(), "1");

    // The menu item differs from the accepted one above by its missing size. Sequences are refused
    // here although compileLayout takes them.
    const char* const refused[] = {
        R"({ "root": { "member": "a" } })",
        R"({ "root": { "kind": "nineSlice" } })",
        R"({ "root": { "kind": "menuItem", "picture": "a.png" } })",
        R"({ "root": {}, "sequences": [{ "name": "open" }] })",
    };
    for (const char* const wrong : refused)
        EXPECT_FALSE(compilePanel(wrong, text, problem)) << wrong;
}
