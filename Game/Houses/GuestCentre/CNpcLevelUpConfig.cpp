/*
 * Turns the data of one level into engine dictionaries whose values are texts. An entry that is
 * itself a dictionary becomes a nested one under the same name; a number or a list becomes a
 * single text.
 */
#include "Game/Houses/GuestCentre/CNpcLevelUpConfig.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"

#include <string>

using engine::Dictionary;
using engine::String;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
// The number 7 gives "7", the list 3, 5, 8 gives "3,5,8", and an empty list gives an empty text.
String* readValue(IDataObject* value)
{
    if (!value->isArray())
        return String::create(std::to_string(value->tryGetInt32()));
    std::string list;
    for (IDataObject* const element : DataElements(value))
        list += (list.empty() ? "" : ",") + std::to_string(element->tryGetInt32());
    return String::create(list);
}
}

Dictionary* CNpcLevelUpConfig::createOneLevelConfigDict(IDataObject* data)
{
    Dictionary* const requirements = Dictionary::create();
    for (const auto [name, value] : DataMembers(data))
    {
        if (!value->isDictionary())
        {
            requirements->setObject(readValue(value), name);
            continue;
        }
        Dictionary* const requirement = Dictionary::create();
        requirements->setObject(requirement, name);
        // Nesting ends at this level, since readValue() handles only numbers and lists.
        for (const auto [key, detail] : DataMembers(value))
            requirement->setObject(readValue(detail), key);
    }
    return requirements;
}
