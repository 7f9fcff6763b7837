#pragma once

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/ConfigData.h"

#include <string>
#include <type_traits>
#include <variant>

/// Hands a value on to its setter when the document has it: a truth, a number or a text, as the setter wants it.
template <class Target, class Owner, class Value>
void apply(Zentik::IDataObject* document, const char* key, Target* target, void (Owner::*set)(Value))
{
    if (!document->hasKey(key))
        return;
    if constexpr (std::is_same_v<Value, bool>)
        (target->*set)(document->tryGetBool(key));
    else if constexpr (std::is_same_v<Value, int>)
        (target->*set)(document->tryGetInt32(key, 0));
    else
        (target->*set)(document->getString(key, ""));
}

/// A key of the server's configuration, and where its value goes.
struct ConfigValue
{
    void read(Zentik::IDataObject* document, ConfigData& config) const
    {
        std::visit([&](auto setter) { apply(document, key, &config, setter); }, set);
    }

    const char* key;
    std::variant<void (ConfigData::*)(bool), void (ConfigData::*)(int), void (ConfigData::*)(const std::string&)> set;
};
