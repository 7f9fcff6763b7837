#include "Framework/DataBase.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Library/Util/CUtils.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"
#include "Library/Util/TextHash.h"

#include <cstdlib>
#include <cstring>
#include <unordered_map>
#include <vector>

using engine::Dictionary;
using engine::String;

namespace
{
/// How many fields use each text.
constinit Zentik::Lasting<std::unordered_map<const char*, int, my_Hash_Func, my_equal_to>> sharedTexts;

/// "name=value", where the value may be missing.
struct Assignment
{
    explicit Assignment(const std::string& text)
    {
        const size_t equals = text.find('=');
        name = text.substr(0, equals);
        if (equals != std::string::npos)
            value = text.substr(equals + 1);
    }

    std::string name;
    std::string value;
};

std::vector<Assignment> assignmentsIn(const std::string& text)
{
    std::vector<std::string> pieces;
    Zentik::stringSplit(text.c_str(), ";", pieces);
    return {pieces.begin(), pieces.end()};
}
}

const char* DataBase::getValueStr(const char* text)
{
    const auto found = sharedTexts->find(text);
    if (found == sharedTexts->end())
        return sharedTexts->emplace(strdup(text), 1).first->first;
    ++found->second;
    return found->first;
}

void DataBase::removeValueStr(const char* text)
{
    // A text that was purged belongs to its field alone, even when an equal one is shared by now.
    const auto found = sharedTexts->find(text);
    if (found != sharedTexts->end() && found->first == text)
    {
        if (--found->second > 0)
            return;
        sharedTexts->erase(found);
    }
    std::free(const_cast<char*>(text));
}

void DataBase::purgeSharedStrValue()
{
    std::erase_if(*sharedTexts, [](const auto& text) { return text.second == 1; });
}

Dictionary* DataBase::getDicValue(const char* name) const
{
    Dictionary* const result = Dictionary::create();
    const char* const text = getPropertyByName(name);
    if (!text || std::strlen(text) < 2)
        return result;

    std::string inner(text + 1, std::strlen(text) - 2);
    Zentik::CUtils::trimStr(inner.c_str(), inner);
    Zentik::removeCharsFromString(inner, "()");
    for (const Assignment& assignment : assignmentsIn(inner))
        result->setObject(String::create(assignment.value), assignment.name);
    return result;
}

Dictionary* DataBase::getDicValueFromArray(const char* name) const
{
    if (!name)
        return nullptr;

    std::string text;
    Zentik::CUtils::trimStr(getStringValue(name), text);
    Zentik::removeCharsFromString(text, "(),");
    std::vector<std::string> groups;
    Zentik::stringSplit(text.c_str(), "{}", groups);

    Dictionary* const result = Dictionary::create();
    for (const std::string& group : groups)
    {
        const std::vector<Assignment> assignments = assignmentsIn(group);
        if (assignments.size() >= 2)
            result->setObject(String::create(assignments[1].value), assignments[0].value);
    }
    return result;
}
