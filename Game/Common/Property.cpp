/*
 * Keeps named values in a sorted map and hands them out either by name or by position.
 */
#include "Game/Common/Property.h"

#include <iterator>

void Property::Add(const std::string& name, const Any& value)
{
    m_values[name] = value;
}

void Property::Remove(const std::string& name)
{
    m_values.erase(name);
}

void Property::Clear()
{
    m_values.clear();
}

int Property::Count() const
{
    return static_cast<int>(m_values.size());
}

bool Property::Query(const std::string& name, Any& value) const
{
    const auto found = m_values.find(name);
    if (found == m_values.end())
        return false;
    value = found->second;
    return true;
}

bool Property::Visit(int index, std::string& name, Any& value) const
{
    if (index < 0 || index >= Count())
        return false;
    // Map iterators step one entry at a time, so reaching index 5 walks five entries from the
    // start, and a loop over all entries repeats that walk.
    const auto entry = std::next(m_values.begin(), index);
    name = entry->first;
    value = entry->second;
    return true;
}
