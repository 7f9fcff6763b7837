/*
 * Makes wrong values and puts them where right ones stood, in JSON documents and in property
 * lists. A document is parsed, walked from its root at random once for each lie, changed as a tree
 * and written back as text. A property list isn't parsed: its tags are searched for in the text,
 * and what stands between them is replaced there. All choices come from the caller's generator, so
 * that the same state of it and the same input give the same lies.
 */
#include "Tests/Play/Lie.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <iterator>
#include <utility>
#include <vector>

using rapidjson::Value;

namespace
{
// The iterative parser keeps its stack off the call stack, so deep nesting can't exhaust that.
// Full precision keeps the decimals that aren't lied about.
constexpr unsigned parseFlags = rapidjson::kParseIterativeFlag | rapidjson::kParseFullPrecisionFlag;

/// What no server should send, as JSON.
constexpr const char* lies =
    R"([null, true, 0, -1, 1, 1000000, 2000000000, -2000000000, 2147483648, 9223372036854775807, 1e300, 0.5,
        [], {}, [[]], [1, "a"], {"a": 1},
        "", "nonsense", "-1", "1000000", "2000000000", "99999999999", "1,2;3:4_5"])";

// The limit must be at least 1, or the range would end before it begins. below(8) gives 0 to 7, so
// !below(8) holds once in eight times.
int below(int limit, std::mt19937& random)
{
    return std::uniform_int_distribution<>(0, limit - 1)(random);
}

std::string toText(const Value& value)
{
    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    value.Accept(writer);
    return {text.GetString(), text.GetSize()};
}

/// What stands in place of the value now.
std::string lieAbout(Value& value, rapidjson::Document::AllocatorType& allocator, std::mt19937& random)
{
    constexpr size_t longText = 20'000;
    // Uses the tree's own allocator, because the chosen lie moves into the tree and must live as
    // long as the tree does.
    rapidjson::Document choice(&allocator);
    choice.Parse(lies);
    // One number more than there are lies in the list: the extra one stands for the long text.
    const auto kind = static_cast<rapidjson::SizeType>(below(static_cast<int>(choice.Size()) + 1, random));
    if (kind == choice.Size())
    {
        value.SetString(std::string(longText, 'W').c_str(), allocator);
        return "a very long text";
    }
    value.Swap(choice[kind]);
    return toText(value);
}

std::string tellLie(rapidjson::Document& root, std::mt19937& random)
{
    constexpr int chanceToStop = 8; ///< one of so many branches is replaced whole
    constexpr int chanceToDrop = 5;
    constexpr int wholeLevels = 2; ///< or little would be left to lie about
    std::string path;
    Value* value = &root;
    int level = 0;
    while ((value->IsObject() && value->MemberCount()) || (value->IsArray() && !value->Empty()))
    {
        // The root and the level below it are passed without a draw. From the third level on, one
        // branch in eight is replaced as a whole.
        if (level++ >= wholeLevels && !below(chanceToStop, random))
            break;
        path += '/';
        if (value->IsArray())
        {
            const int chosen = below(static_cast<int>(value->Size()), random);
            path += std::to_string(chosen);
            value = value->Begin() + chosen;
            continue;
        }
        const auto member = value->MemberBegin() + below(static_cast<int>(value->MemberCount()), random);
        path += member->name.GetString();
        const bool isLeaf = !member->value.IsObject() && !member->value.IsArray();
        if (isLeaf && !below(chanceToDrop, random))
        {
            // The path has taken a copy of the name already, since the member can't be asked for
            // it after this.
            value->EraseMember(member);
            return path + " is left out";
        }
        value = &member->value;
    }
    return path + " = " + lieAbout(*value, root.GetAllocator(), random);
}
}

std::string tellLies(std::string& document, int count, std::mt19937& random)
{
    rapidjson::Document root;
    root.Parse<parseFlags>(document.data(), document.size());
    if (root.HasParseError() || (!root.IsObject() && !root.IsArray()))
        return {};
    std::string told;
    // Each lie starts from the root of the tree as the last one left it, so a later lie may hit an
    // earlier one.
    for (int i = 0; i < count; ++i)
        told += "\n    " + tellLie(root, random);
    document = toText(root);
    return told;
}

std::string tellLieInPropertyList(std::string& list, std::mt19937& random)
{
    constexpr const char* texts[] = {"",    "-1",        "1000000",  "2000000000", "1e300",
                                     "nan", "{{1,2},{3", "nonsense", "{0,0}"};
    std::vector<std::pair<size_t, size_t>> found; ///< beginning and length
    for (const std::string kind : {"integer", "real", "string"})
        for (size_t at = list.find('<' + kind + '>'); at != list.npos; at = list.find('<' + kind + '>', at + 1))
        {
            // Two more for the angle brackets: "<real>" found at 10 has its text from 10 + 4 + 2 =
            // 16 on.
            const size_t from = at + kind.size() + 2;
            found.emplace_back(from, list.find('<', from) - from);
        }
    if (found.empty())
        return {};
    const auto [from, length] = found[static_cast<size_t>(below(static_cast<int>(found.size()), random))];
    const char* const lie = texts[below(static_cast<int>(std::size(texts)), random)];
    std::string description = "\n    \"" + list.substr(from, length) + "\" = \"" + lie + '"';
    list.replace(from, length, lie);
    return description;
}
