/*
 * Reads, asks, changes and writes JSON trees whose values remember their file, line and key.
 * JsonReader receives the parser's events and keeps two stacks, one of open objects and lists and
 * one of keys, from which each finished value goes into its parent. Simple values stay text until
 * somebody asks for a number or a truth value, and that is when they are checked. Failed checks
 * end in fail(), which throws a ContentProblem with the place.
 */
#include "Tools/ContentBuilder/Json.h"

#include "Tools/ContentBuilder/FileTools.h"

#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>
#include <charconv>

/// Builds the tree while the parser reads, and so knows the line of each value.
class JsonReader
{
public:
    // Keeps a reference to the text, which must outlive the reader. The stream runs through it
    // once, so a reader serves for one read().
    JsonReader(const std::string& text, std::string file)
        : m_text(text), m_file(std::move(file)), m_stream(text.c_str())
    {
    }

    Json read()
    {
        rapidjson::Reader reader;
        // Numbers come as text, so they keep their spelling. The iterative parser uses no call
        // stack for nesting.
        constexpr unsigned flags = rapidjson::kParseCommentsFlag | rapidjson::kParseTrailingCommasFlag |
                                   rapidjson::kParseNumbersAsStringsFlag | rapidjson::kParseIterativeFlag;
        const rapidjson::ParseResult result = reader.Parse<flags>(m_stream, *this);
        // An empty value is made just to learn the line the parser has reached.
        if (result.IsError())
            make(Json()).fail(rapidjson::GetParseError_En(result.Code()));
        return std::move(m_root);
    }

    bool Null() { return add(Json()); }
    bool Bool(bool value) { return add(Json(value)); }
    bool RawNumber(const char* text, rapidjson::SizeType length, bool)
    {
        // Built as a text first, then relabelled: 1.50 is written out again as 1.50.
        Json number(std::string(text, length));
        number.m_kind = Json::Kind::Number;
        return add(std::move(number));
    }
    // The parser's interface asks for these, but numbers arrive in RawNumber(). False would stop
    // the parsing.
    bool Int(int) { return false; }
    bool Uint(unsigned) { return false; }
    bool Int64(int64_t) { return false; }
    bool Uint64(uint64_t) { return false; }
    bool Double(double) { return false; }
    bool String(const char* text, rapidjson::SizeType length, bool) { return add(Json(std::string(text, length))); }
    bool StartObject() { return open(Json::object()); }
    bool EndObject(rapidjson::SizeType) { return close(); }
    bool StartArray() { return open(Json::list()); }
    bool EndArray(rapidjson::SizeType) { return close(); }
    // Puts the key on top of the stack, where it waits for its value. Checking now, before the
    // value is read, reports the line of the second key.
    bool Key(const char* text, rapidjson::SizeType length, bool)
    {
        m_keys.back().assign(text, length);
        if (m_open.back().has(m_keys.back()))
            make(Json()).fail("\"" + m_keys.back() + "\" stands here twice");
        return true;
    }

private:
    // Stamps a value with its place. Lines are counted on from where the last call stopped, so the
    // text is gone through only once in total.
    Json make(Json value)
    {
        const size_t end = std::min(m_stream.Tell(), m_text.size());
        m_line += static_cast<int>(std::count(m_text.begin() + m_counted, m_text.begin() + end, '\n'));
        m_counted = end;
        value.m_file = m_file;
        value.m_line = m_line;
        const auto isNamed = [](const std::string& key) { return !key.empty(); };
        // Searches from the innermost level outwards, past the empty keys of lists. In {"size":
        // [3, "x"]} the "x" gets the key "size", so an error can name it.
        const auto key = std::find_if(m_keys.rbegin(), m_keys.rend(), isNamed);
        if (key != m_keys.rend())
            value.m_key = *key;
        return value;
    }

    // The place is taken before the new level is added, so the value gets the key it stands under.
    // Lists get a key slot too, which stays empty and keeps both stacks equally high.
    bool open(Json value)
    {
        m_open.push_back(make(std::move(value)));
        m_keys.emplace_back();
        return true;
    }

    // Both levels go before put(), which must see the parent and the parent's key on top. The line
    // remains that of the opening bracket.
    bool close()
    {
        Json value = std::move(m_open.back());
        m_open.pop_back();
        m_keys.pop_back();
        return put(std::move(value));
    }

    bool add(Json value) { return put(make(std::move(value))); }

    // With nothing open, the value is the root. In an object it uses up the waiting key, and the
    // next Key() fills the slot again.
    bool put(Json value)
    {
        if (m_open.empty())
            m_root = std::move(value);
        else if (m_open.back().isList())
            m_open.back().m_items.push_back(std::move(value));
        else
            m_open.back().m_members.emplace_back(std::move(m_keys.back()), std::move(value));
        return true;
    }

    const std::string& m_text;
    const std::string m_file;
    rapidjson::StringStream m_stream;
    size_t m_counted = 0; ///< up to where the lines have been counted
    int m_line = 1;
    std::vector<Json> m_open;
    std::vector<std::string> m_keys; ///< the next one of each open object
    Json m_root;
};

// Writes the shortest text that reads back as the same number: 0.5 gives "0.5", and 2.0 gives "2",
// which toInt() accepts. 32 characters are enough for any double.
Json::Json(double value) : m_kind(Kind::Number)
{
    char digits[32];
    m_text.assign(digits, std::to_chars(digits, std::end(digits), value).ptr);
}

// Values made this way have no file, so their errors name "the build".
Json Json::object(std::vector<Member> members)
{
    Json value;
    value.m_kind = Kind::Object;
    value.m_members = std::move(members);
    return value;
}

Json Json::list(std::vector<Json> items)
{
    Json value;
    value.m_kind = Kind::List;
    value.m_items = std::move(items);
    return value;
}

Json Json::read(const std::filesystem::path& file)
{
    return parse(readFile(file), file);
}

Json Json::parse(const std::string& text, const std::string& file)
{
    return JsonReader(text, file).read();
}

// Takes only true and false: a number or the text "true" is refused.
bool Json::toBool() const
{
    if (m_kind != Kind::Bool)
        failToBe("true or false");
    return m_text == "true";
}

// The digits must reach to the end of the text. "-3" passes, while "12.5" stops at the dot and is
// refused, as is "1e3".
int Json::toInt() const
{
    int value = 0;
    const char* const end = m_text.data() + m_text.size();
    if (m_kind != Kind::Number || std::from_chars(m_text.data(), end, value).ptr != end)
        failToBe("a whole number");
    return value;
}

double Json::toDouble() const
{
    if (m_kind != Kind::Number)
        failToBe("a number");
    double value = 0;
    std::from_chars(m_text.data(), m_text.data() + m_text.size(), value);
    return value;
}

// Numbers pass as well, so an item's number may be written with or without quotes.
const std::string& Json::toText() const
{
    if (m_kind != Kind::Text && m_kind != Kind::Number)
        failToBe("a text");
    return m_text;
}

const std::vector<Json>& Json::items() const&
{
    if (m_kind != Kind::List)
        failToBe("a list");
    return m_items;
}

// items() refuses what isn't a list before the size is looked at.
const std::vector<Json>& Json::pair() const&
{
    if (items().size() != 2)
        failToBe("a list of 2");
    return m_items;
}

// Reads the given digits, not this value, which only lends its place to the error. Empty text,
// "12a", "-1" and numbers too large for an int are refused.
int Json::toId(const std::string& digits) const
{
    int id = 0;
    const char* const end = digits.data() + digits.size();
    const auto [stop, error] = std::from_chars(digits.data(), end, id);
    if (error != std::errc() || stop != end || id < 0)
        fail("\"" + digits + "\" is no item's or story's number");
    return id;
}

// Only the outer value is moved to this place. What lies inside the other keeps its own.
Json Json::replaceBy(Json other) const
{
    other.m_file = m_file;
    other.m_line = m_line;
    other.m_key = m_key;
    return other;
}

const std::vector<Json::Member>& Json::members() const&
{
    if (m_kind != Kind::Object)
        failToBe("an object");
    return m_members;
}

// Null means an object without the key; asking a list or a text is an error. The pointer holds
// only until a member is added, which may move them all.
const Json* Json::find(const std::string& key) const
{
    const auto found = std::find_if(members().begin(), members().end(), [&](auto& each) { return each.first == key; });
    return found == m_members.end() ? nullptr : &found->second;
}

// Casting const away is allowed because this object itself isn't const here.
Json* Json::member(const std::string& key)
{
    return const_cast<Json*>(std::as_const(*this).find(key));
}

// The error has the line of the object, as the missing member has none.
const Json& Json::at(const std::string& key) const
{
    const Json* const value = find(key);
    if (!value)
        fail("\"" + key + "\" is missing");
    return *value;
}

// The other value is for a missing key only. One that is there but of the wrong kind, even null,
// still fails.
int Json::get(const std::string& key, int otherwise) const
{
    const Json* const value = find(key);
    return value ? value->toInt() : otherwise;
}

double Json::get(const std::string& key, double otherwise) const
{
    const Json* const value = find(key);
    return value ? value->toDouble() : otherwise;
}

bool Json::get(const std::string& key, bool otherwise) const
{
    const Json* const value = find(key);
    return value ? value->toBool() : otherwise;
}

std::string Json::get(const std::string& key, const char* otherwise) const
{
    const Json* const value = find(key);
    return value ? value->toText() : otherwise;
}

// A replaced value keeps its position among the members. member() refuses anything but an object,
// so a new one must start from Json::object().
void Json::set(const std::string& key, Json value)
{
    if (Json* const present = member(key))
        *present = std::move(value);
    else
        m_members.emplace_back(key, std::move(value));
}

void Json::add(Json item)
{
    // Called only for its check that this is a list.
    items();
    m_items.push_back(std::move(item));
}

// {"a": {"x": 1}} and {"a": {"y": 2}} give {"a": {"x": 1, "y": 2}}, and [1] with [2] gives [1, 2].
// A second "x" fails even when equal, at the line of the newcomer, and names the place of the
// first. Copied values keep their own file and line.
void Json::merge(const Json& other)
{
    if (isList() && other.isList())
    {
        m_items.insert(m_items.end(), other.m_items.begin(), other.m_items.end());
        return;
    }
    if (!isObject() || !other.isObject())
        other.fail("this is given already in " + where());
    for (const auto& [key, value] : other.m_members)
    {
        if (Json* const present = member(key))
            present->merge(value);
        else
            m_members.emplace_back(key, value);
    }
}

void Json::write(std::string& out) const
{
    // Lets the library escape quotes and control characters, for keys as well as texts.
    const auto quote = [&](const std::string& text)
    {
        rapidjson::StringBuffer buffer;
        rapidjson::Writer<rapidjson::StringBuffer>(buffer).String(text.c_str(),
                                                                  static_cast<rapidjson::SizeType>(text.size()));
        out += buffer.GetString();
    };
    const char* separator = "";
    switch (m_kind)
    {
    case Kind::Null:
        out += "null";
        break;
    case Kind::Bool:
    case Kind::Number:
        // Stored in the form JSON wants, so no quotes or conversion.
        out += m_text;
        break;
    case Kind::Text:
        quote(m_text);
        break;
    case Kind::List:
        out += '[';
        for (const Json& item : m_items)
        {
            // Gives nothing before the first item and a comma before the others. Nested calls have
            // a separator of their own.
            out += std::exchange(separator, ",");
            item.write(out);
        }
        out += ']';
        break;
    case Kind::Object:
        out += '{';
        for (const auto& [key, value] : m_members)
        {
            out += std::exchange(separator, ",");
            quote(key);
            out += ':';
            value.write(out);
        }
        out += '}';
        break;
    }
}

std::string Json::write() const
{
    std::string out;
    write(out);
    return out;
}

std::string Json::where() const
{
    // Without a file the line means nothing, so it is left out.
    return m_file.empty() ? "the build" : m_file + ":" + std::to_string(m_line);
}

void Json::fail(const std::string& problem) const
{
    throw ContentProblem(where() + ": " + problem);
}

void Json::failToBe(const char* kind) const
{
    // An item of a list is named by the list's key, as in: "size" must be a whole number.
    fail((m_key.empty() ? "this" : '"' + m_key + '"') + " must be " + kind);
}
