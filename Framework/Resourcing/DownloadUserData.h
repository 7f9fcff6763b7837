#pragma once

#include "Framework/Resourcing/ResourceDownloadUserData.h"
#include "Library/Util/Text.h"

#include <string>

namespace Zentik
{
/// Name and kind of a single download, for its signals.
class DownloadUserData : public ResourceDownloadUserData
{
public:
    /// False, and the old one stays, for null.
    bool setName(const char* name) { return assignUnlessNull(m_name, name); }
    const std::string& getName() const { return m_name; }
    /// A tag of the caller's, such as "avatar".
    bool setType(const char* type) { return assignUnlessNull(m_type, type); }
    const std::string& getType() const { return m_type; }

private:
    std::string m_name;
    std::string m_type;
};
}
