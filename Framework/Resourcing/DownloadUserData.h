#pragma once

#include "Framework/Resourcing/ResourceDownloadUserData.h"

#include <string>

namespace Zentik
{
/// Name and kind of a single download, for its signals.
class DownloadUserData : public ResourceDownloadUserData
{
public:
    /// False, and the old one stays, for null.
    bool setName(const char* name) { return set(m_name, name); }
    const std::string& getName() const { return m_name; }
    /// A tag of the caller's, such as "avatar".
    bool setType(const char* type) { return set(m_type, type); }
    const std::string& getType() const { return m_type; }

private:
    static bool set(std::string& field, const char* text)
    {
        if (text)
            field = text;
        return text;
    }

    std::string m_name;
    std::string m_type;
};
}
