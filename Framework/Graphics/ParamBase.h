#pragma once

#include <map>
#include <string>
#include <vector>

/// Named numbers that tune an effect, read from a text such as "scale:1.5,rot:30".
class ParamBase
{
public:
    virtual ~ParamBase() = default;

    /// Replaces all of them.
    void parseData(const std::string& text);

    /// 0 for an unknown name.
    float Q(const std::string& name) const;
    /// An unknown name is not added.
    void U(const std::string& name, float value) { updateParam(name, value); }
    // The same two, telling whether the name is known.
    bool queryParam(const std::string& name, float& value) const;
    bool updateParam(const std::string& name, float value);

    bool isKeyExist(const std::string& name) const;
    /// In alphabetical order.
    std::vector<std::string> allKeys() const;

private:
    std::map<std::string, float> m_values;
};
