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
constexpr unsigned parseFlags = rapidjson::kParseIterativeFlag | rapidjson::kParseFullPrecisionFlag;

/// What no server should send, as JSON.
constexpr const char* lies[] = {
    "null",
    "true",
    "0",
    "-1",
    "1",
    "2147483648",
    "-2147483649",
    "9223372036854775807",
    "1e300",
    "0.5",
    "\"\"",
    "[]",
    "{}",
    "[[]]",
    "[1,\"a\"]",
    "{\"a\":1}",
    "\"nonsense\"",
    "\"-1\"",
    "\"99999999999\"",
    "\"1,2;3:4_5\"",
};

int below(int limit, std::mt19937& random)
{
    return std::uniform_int_distribution<>(0, limit - 1)(random);
}

/// In place of the value, which isn't asked for where there is none.
std::string lieAbout(Value& value, rapidjson::Document::AllocatorType& allocator, std::mt19937& random)
{
    constexpr size_t long_ = 20'000;
    const int kind = below(static_cast<int>(std::size(lies)) + 1, random);
    if (kind == static_cast<int>(std::size(lies)))
    {
        value.SetString(std::string(long_, 'W').c_str(), allocator);
        return "a very long text";
    }
    rapidjson::Document lie(&allocator);
    lie.Parse(lies[kind]);
    value.Swap(lie);
    return lies[kind];
}
}

std::string tellLie(std::string& document, std::mt19937& random)
{
    constexpr int chanceToStop = 8; ///< one of so many branches is replaced whole
    constexpr int chanceToDrop = 5;
    rapidjson::Document root;
    root.Parse<parseFlags>(document.data(), document.size());
    if (root.HasParseError() || (!root.IsObject() && !root.IsArray()))
        return {};

    std::string path;
    Value* value = &root;
    while ((value->IsObject() && value->MemberCount()) || (value->IsArray() && !value->Empty()))
    {
        if (value != &root && !below(chanceToStop, random))
            break;
        const int count = static_cast<int>(value->IsObject() ? value->MemberCount() : value->Size());
        const int chosen = below(count, random);
        const bool isDropped = !below(chanceToDrop, random);
        path += '/';
        if (value->IsArray())
        {
            path += std::to_string(chosen);
            value = value->Begin() + chosen;
            continue;
        }
        const auto member = value->MemberBegin() + chosen;
        path += member->name.GetString();
        const bool isLeaf = !member->value.IsObject() && !member->value.IsArray();
        if (isDropped && isLeaf)
        {
            value->EraseMember(member);
            value = nullptr;
            break;
        }
        value = &member->value;
    }
    path += value ? " = " + lieAbout(*value, root.GetAllocator(), random) : " is left out";

    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    root.Accept(writer);
    document.assign(text.GetString(), text.GetSize());
    return path;
}

std::string tellLieInPropertyList(std::string& list, std::mt19937& random)
{
    constexpr const char* texts[] = {"", "-1", "2147483648", "1e300", "nan", "{{1,2},{3", "nonsense", "{0,0}"};
    std::vector<std::pair<size_t, size_t>> found; ///< beginning and length
    for (const std::string kind : {"integer", "real", "string"})
        for (size_t at = list.find('<' + kind + '>'); at != list.npos; at = list.find('<' + kind + '>', at + 1))
        {
            const size_t from = at + kind.size() + 2;
            found.emplace_back(from, list.find('<', from) - from);
        }
    if (found.empty())
        return {};
    const auto [from, length] = found[static_cast<size_t>(below(static_cast<int>(found.size()), random))];
    const char* const lie = texts[below(static_cast<int>(std::size(texts)), random)];
    std::string description = "\"" + list.substr(from, length) + "\" = \"" + lie + '"';
    list.replace(from, length, lie);
    return description;
}
