/*
 * Makes a uniquely named folder through mkdtemp() and removes it, with its contents, on
 * destruction.
 */
#include "Library/Files/TemporaryFolder.h"

#include <cstdlib>
#include <filesystem>

namespace Zentik
{
TemporaryFolder::TemporaryFolder(const std::string& parent)
{
    std::error_code error;
    if (!std::filesystem::is_directory(parent, error))
        std::filesystem::create_directories(parent, error);
    std::string path = parent + "/XXXXXX";
    // mkdtemp() writes the real name over the X's in path.
    if (mkdtemp(path.data()))
        m_path = path;
}

TemporaryFolder::~TemporaryFolder()
{
    std::error_code error;
    if (!m_path.empty())
        std::filesystem::remove_all(m_path, error);
}
}
