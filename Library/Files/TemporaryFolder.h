#pragma once

#include <string>

namespace Zentik
{
/// A new folder below another one, for what isn't complete yet. Goes with all that is left in it.
class TemporaryFolder
{
public:
    explicit TemporaryFolder(const std::string& parent);
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    /// Empty when it couldn't be made.
    const std::string& getPath() const { return m_path; }

private:
    std::string m_path;
};
}
