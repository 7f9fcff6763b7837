#pragma once

#include <string>

namespace Zentik
{
/// Records and plays voice messages in a working folder.
class IAudioRecordPlayback
{
public:
    virtual ~IAudioRecordPlayback() = default;

    const std::string& getWorkingFolder() const { return m_workingFolder; }
    /// False, and the old one stays, for null.
    bool setWorkingFolder(const char* folder);

private:
    std::string m_workingFolder;
};
}
