/*
 * Turns property lists into trees of engine objects and such trees back into XML. Reading tells
 * binary from XML by the first bytes; for XML, readValue() and the two list readers call each
 * other down the tree, and a null from any depth travels up and spoils the whole list. Writing
 * mirrors this with writeValue() and a false. The XML tree is complete before the file is touched,
 * so a value that can't be written leaves the old file as it was.
 */
#include "Engine/Files/PropertyList.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Base64.h"
#include "Engine/Files/BinaryPropertyList.h"
#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"

#include <pugixml.hpp>
#include <sstream>

namespace engine
{
namespace
{
// Bounds the recursion, and so the call stack. The outermost value has depth 0, so depth 256 still
// passes and 257 fails. Reader and writer count alike, so nesting that was written can be read.
constexpr int deepestNesting = 256;

Object* readValue(pugi::xml_node node, int depth);

/// Null for an empty list, also when its brackets stand on two lines.
pugi::xml_node firstMember(pugi::xml_node list)
{
    // The parser keeps text of nothing but spaces where it is the only child, so a list with a
    // line break between its brackets has that text as its first child. Elements have an empty
    // value and pass. Other text passes too, and readValue() then refuses it for having no name.
    const pugi::xml_node first = list.first_child();
    const std::string_view text = first.value();
    const bool isSpace = !text.empty() && text.find_first_not_of(" \t\r\n") == text.npos;
    return isSpace ? pugi::xml_node() : first;
}

Object* readArray(pugi::xml_node node, int depth)
{
    Array* const array = Array::create();
    for (pugi::xml_node child = firstMember(node); child; child = child.next_sibling())
    {
        Object* const member = readValue(child, depth + 1);
        if (!member)
            return nullptr;
        array->addObject(member);
    }
    return array;
}

Object* readDictionary(pugi::xml_node node, int depth)
{
    Dictionary* const dictionary = Dictionary::create();
    // Each round takes two siblings: the key here, its value below. For key a, string 1, key b,
    // string 2, the rounds begin at a and b.
    for (pugi::xml_node key = firstMember(node); key; key = key.next_sibling())
    {
        const pugi::xml_node valueNode = key.next_sibling();
        Object* const value = readValue(valueNode, depth + 1);
        // A key at the end has a null node for its value; that has an empty name, so readValue()
        // gives null and the dictionary is refused.
        if (std::string_view(key.name()) != "key" || !value)
            return nullptr;
        dictionary->setObject(value, key.text().get());
        key = valueNode;
    }
    return dictionary;
}

Object* readValue(pugi::xml_node node, int depth)
{
    if (depth > deepestNesting)
        return nullptr;
    const std::string_view kind = node.name();
    if (kind == "dict")
        return readDictionary(node, depth);
    if (kind == "array")
        return readArray(node, depth);
    if (kind == "true" || kind == "false")
        return String::create(kind == "true" ? "1" : "0");
    for (const char* simple : {"string", "integer", "real", "date"})
        if (kind == simple)
            return String::create(node.text().get());
    // Bytes stay in Base64, without the line breaks that lists are written with.
    std::string bytes;
    // Data that doesn't decode makes the whole list unreadable.
    const bool isData = kind == "data" && decodeBase64(node.text().get(), bytes);
    return isData ? String::create(encodeBase64(bytes)) : nullptr;
}

Object* parseXml(const std::string& bytes)
{
    pugi::xml_document document;
    // A text of nothing but spaces is a text, too.
    const unsigned options = pugi::parse_default | pugi::parse_ws_pcdata_single;
    if (!document.load_buffer(bytes.data(), bytes.size(), options))
        return nullptr;
    // Without a plist element this passes on a null node, which readValue() answers with null.
    // Comments and declarations aren't kept by these options, so the first child is the value
    // itself.
    return readValue(document.child("plist").first_child(), 0);
}

bool writeValue(pugi::xml_node parent, Object* value, int depth);

bool writeSimple(pugi::xml_node parent, const char* kind, const std::string& text)
{
    parent.append_child(kind).text().set(text.c_str());
    return true;
}

bool writeArray(pugi::xml_node node, const Array* array, int depth)
{
    for (Object* member : *array)
        if (!writeValue(node, member, depth + 1))
            return false;
    return true;
}

bool writeDictionary(pugi::xml_node node, const Dictionary* dictionary, int depth)
{
    for (const auto& [key, value] : *dictionary)
    {
        // Key and value become neighbours, the order that readDictionary() relies on.
        writeSimple(node, "key", key);
        if (!writeValue(node, value, depth + 1))
            return false;
    }
    return true;
}

// Adds one element for the value. A null or an object of another class matches no cast and gives
// false. Numbers that came from a file are String objects by now, so they go out again as "string"
// elements.
bool writeValue(pugi::xml_node parent, Object* value, int depth)
{
    if (depth > deepestNesting)
        return false;
    if (const auto* const dictionary = dynamic_cast<Dictionary*>(value))
        return writeDictionary(parent.append_child("dict"), dictionary, depth);
    if (const auto* const array = dynamic_cast<Array*>(value))
        return writeArray(parent.append_child("array"), array, depth);
    if (const auto* const string = dynamic_cast<String*>(value))
        return writeSimple(parent, "string", string->text());
    if (const auto* const integer = dynamic_cast<Integer*>(value))
        return writeSimple(parent, "integer", std::to_string(integer->getValue()));
    if (const auto* const number = dynamic_cast<Float*>(value))
        return writeSimple(parent, "real", toText(number->getValue()));
    if (const auto* const number = dynamic_cast<Double*>(value))
        return writeSimple(parent, "real", toText(number->getValue()));
    if (const auto* const truth = dynamic_cast<Boolean*>(value))
        return static_cast<bool>(parent.append_child(truth->getValue() ? "true" : "false"));
    return false;
}
}

Dictionary* readPropertyList(const std::string& path)
{
    std::string bytes;
    if (!Files::read(path, bytes))
    {
        logLine(LogLevel::Error, "files", "no property list %s", path.c_str());
        return nullptr;
    }
    Object* const content = bytes.starts_with("bplist") ? parseBinaryPropertyList(bytes) : parseXml(bytes);
    // An array as the outermost value counts as broken, too. A missing file has left above and is
    // not noted as damaged.
    auto* const dictionary = dynamic_cast<Dictionary*>(content);
    if (!dictionary)
    {
        noteDamaged(path);
        logLine(LogLevel::Error, "files", "broken property list %s", path.c_str());
    }
    return dictionary;
}

bool writePropertyList(const Dictionary* dictionary, const std::string& path)
{
    if (!dictionary)
        return false;
    pugi::xml_document document;
    pugi::xml_node root = document.append_child("plist");
    root.append_attribute("version") = "1.0";
    if (!writeDictionary(root.append_child("dict"), dictionary, 0))
    {
        logLine(LogLevel::Error, "files", "a property list can't hold all that was to go into %s", path.c_str());
        return false;
    }
    std::ostringstream text;
    document.save(text, "\t");
    // A relative path goes to the writable folder, while readPropertyList() asks the search paths
    // first and may find another file of that name.
    return Files::replace(path, text.view());
}
}
