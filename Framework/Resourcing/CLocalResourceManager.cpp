#include "Framework/Resourcing/CLocalResourceManager.h"

#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Text.h"

namespace Zentik
{
namespace
{
constexpr const char* pictureExtensions[] = {".png", ".jpg", ".gif"};

/// Below an empty root the name alone is a packaged file.
const char* below(const std::string& root, const char* name, std::string& path)
{
    path = root.empty() ? name : root + "/" + name;
    return path.c_str();
}

bool exists(const std::string& path)
{
    return getLibraryGlobal()->getFileManager()->fileExistsAtPath(path.c_str());
}
}

bool CLocalResourceManager::setBuiltInRootPath(const char* path)
{
    return assignUnlessNull(m_builtInRootPath, path);
}

bool CLocalResourceManager::setBuiltInResPath(const char* path)
{
    return assignUnlessNull(m_builtInResPath, path);
}

const char* CLocalResourceManager::getBuiltInAudioRootPath(std::string& path) const
{
    return below(m_builtInRootPath, "music/", path);
}

const char* CLocalResourceManager::getBuiltInLocalizableRootPath(std::string& path) const
{
    return below(m_builtInRootPath, "loc", path);
}

void CLocalResourceManager::setResourceFolderForDevice(const char* folder)
{
    if (!folder)
    {
        engine::reportAssertion("Framework/Resourcing/LocalResourceManager", "setResourceFolderForDevice", __LINE__);
        return;
    }
    m_resourceFolderForDevice = folder;
    const std::string path = getCacheRootPath() + "/" + folder;
    engine::Files::addSearchPath(path, true);
    engine::Files::addSearchPath(getCacheRootPath());
    if (!getLibraryGlobal()->getFileManager()->createDirectoryAtPath(path.c_str()))
        getLibraryGlobal()->getDefaultLogger()->writeFormatLog(LogError, LogCategory::Resource,
                                                               "Failed to create dir: %s", path.c_str());
}

const char* CLocalResourceManager::getNameForDevice(const char* name, std::string& out) const
{
    if (!CStringHelper::isNullOrEmpty(name))
        out = std::string(name) + "_" + m_resourceFolderForDevice;
    return out.c_str();
}

bool CLocalResourceManager::isInLocal(const char* name, bool) const
{
    return !CStringHelper::isNullOrEmpty(name) && exists(getCacheRootPath() + "/" + name);
}

const char* CLocalResourceManager::resolveResourcePath(const char* folder, const char* file) const
{
    if (!file || CStringHelper::isNullOrEmpty(folder))
        return nullptr;
    const std::string path = getCacheRootPath() + "/" + folder + "/" + file;
    return exists(path) ? engine::String::create(path)->c_str() : file;
}

const char* CLocalResourceManager::resolveResourcePathForDevice(const char* folder, const char* file) const
{
    std::string name;
    return resolveResourcePath(getNameForDevice(folder, name), file);
}

bool CLocalResourceManager::imageFileExistsAtPath(const char* path, const char** extension)
{
    const std::string name = path ? path : "";
    if (name.empty())
        return false;
    const size_t slash = name.rfind('/');
    if (slash != name.npos && name.find('.', slash) != name.npos)
        return exists(name);
    for (const char* const kind : pictureExtensions)
    {
        if (!exists(name + kind))
            continue;
        if (extension)
            *extension = kind;
        return true;
    }
    return false;
}
}
