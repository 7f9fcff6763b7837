#pragma once

#include "Game/Common/Any.h"

#include <map>
#include <string>

/// Values of any type by their names.
class Property
{
public:
    /// Replaces an older value.
    void Add(const std::string& name, const Any& value);
    void Remove(const std::string& name);
    void Clear();
    int Count() const;
    /// False, and nothing changed, when there is no such value.
    bool Query(const std::string& name, Any& value) const;
    /// In alphabetical order.
    bool Visit(int index, std::string& name, Any& value) const;

private:
    std::map<std::string, Any> m_values;
};
