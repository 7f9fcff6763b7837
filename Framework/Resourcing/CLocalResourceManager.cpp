#include "Framework/Resourcing/CLocalResourceManager.h"

namespace Zentik
{
namespace
{
bool store(std::string& field, const char* path)
{
    if (!path)
        return false;
    field = path;
    return true;
}

/// Below an empty root the name alone is a packaged file.
const char* below(const std::string& root, const char* name, std::string& path)
{
    path = root.empty() ? name : root + "/" + name;
    return path.c_str();
}
}

bool CLocalResourceManager::setBuiltInRootPath(const char* path)
{
    return store(m_builtInRootPath, path);
}

bool CLocalResourceManager::setBuiltInResPath(const char* path)
{
    return store(m_builtInResPath, path);
}

const char* CLocalResourceManager::getBuiltInAudioRootPath(std::string& path) const
{
    return below(m_builtInRootPath, "music/", path);
}

const char* CLocalResourceManager::getBuiltInLocalizableRootPath(std::string& path) const
{
    return below(m_builtInRootPath, "loc", path);
}
}
