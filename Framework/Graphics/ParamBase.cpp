/*
 * Fills a map of named floats from a text, then reads and changes them by name. Only parseData()
 * decides which names exist; the other methods look names up and add none.
 */
#include "Framework/Graphics/ParamBase.h"

#include "Library/Util/Text.h"

#include <cstdlib>

void ParamBase::parseData(const std::string& text)
{
    std::map<std::string, std::string> texts;
    Zentik::parseStringToMap(text, texts);
    m_values.clear();
    // atof() gives 0 for a text that doesn't begin with a number.
    for (const auto& [name, value] : texts)
        m_values[name] = static_cast<float>(std::atof(value.c_str()));
}

float ParamBase::Q(const std::string& name) const
{
    float value = 0;
    queryParam(name, value);
    return value;
}

// An unknown name leaves value untouched, which is how Q() comes to its 0.
bool ParamBase::queryParam(const std::string& name, float& value) const
{
    const auto found = m_values.find(name);
    if (found == m_values.end())
        return false;
    value = found->second;
    return true;
}

bool ParamBase::updateParam(const std::string& name, float value)
{
    const auto found = m_values.find(name);
    if (found == m_values.end())
        return false;
    found->second = value;
    return true;
}

bool ParamBase::isKeyExist(const std::string& name) const
{
    return m_values.contains(name);
}

std::vector<std::string> ParamBase::allKeys() const
{
    std::vector<std::string> names;
    for (const auto& [name, value] : m_values)
        names.push_back(name);
    return names;
}
