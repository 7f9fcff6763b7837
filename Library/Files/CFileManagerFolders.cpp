/*
 * Creates, lists and removes folders with POSIX calls, and asks the Java side only to list
 * relative paths, which name packaged folders. createDirectoryAtPath builds a path from the top
 * down through createDirectory. removeItemAtPath and removeFolder call each other until a tree is
 * empty. Failed system calls are logged with errno, so it has to be read before another call
 * changes it.
 */
#include "Library/Files/CFileManager.h"

#include "Library/Files/FileLog.h"
#include "Library/Files/Path.h"
#include "Library/Platform/JNIEnvPtr.h"

#include <cerrno>
#include <cstdio>
#include <cstring>
#include <dirent.h>
#include <sys/stat.h>
#include <unistd.h>

namespace Zentik
{
namespace
{
// The process's umask may take more rights away from these.
constexpr mode_t folderRights = 0770;

bool isFolder(const char* path)
{
    // stat follows links, so a link to a folder counts as a folder here, unlike in
    // removeItemAtPath.
    struct stat status;
    return stat(path, &status) == 0 && S_ISDIR(status.st_mode);
}

/// All names but "." and "..". False when the folder can't be opened.
bool readFolder(const char* path, std::vector<std::string>& names)
{
    DIR* const folder = opendir(path);
    if (!folder)
        return false;
    while (const dirent* const entry = readdir(folder))
        if (std::strcmp(entry->d_name, ".") != 0 && std::strcmp(entry->d_name, "..") != 0)
            names.emplace_back(entry->d_name);
    closedir(folder);
    return true;
}

/// What can't be removed shows when the folder itself doesn't go.
bool removeFolder(IFileManager& files, const char* path)
{
    std::vector<std::string> names;
    if (!readFolder(path, names))
    {
        logFile(LogError, "removeItemAtPath fail to open dir %s,  error = %d", path, errno);
        return false;
    }
    // The names were collected and the folder closed beforehand, so nothing is deleted during a
    // listing, and deep trees don't hold a handle open for each level.
    for (const std::string& name : names)
        files.removeItemAtPath((std::string(path) + "/" + name).c_str());
    if (rmdir(path) == 0)
        return true;
    logFile(LogError, "removeItemAtPath fail to remove dir %s,  error = %d", path, errno);
    return false;
}
}

bool createDirectory(const char* path)
{
    if (!path || !*path)
        return false;
    struct stat status;
    const bool exists = stat(path, &status) == 0;
    if (exists && S_ISDIR(status.st_mode))
        return true;
    // Only a path that doesn't exist may go on to mkdir. A file in that place, or a parent that
    // can't be searched, ends here.
    if (exists || errno != ENOENT)
    {
        logFile(LogError, "Directory %s create stat fail with  error =%d", path, errno);
        return false;
    }
    // Another thread may have been faster.
    if (mkdir(path, folderRights) == 0 || (errno == EEXIST && isFolder(path)))
        return true;
    // perror may itself change errno.
    const int error = errno;
    std::perror("mkdir error");
    logFile(LogError, "Directory %s create fail with  error =%d", path, error);
    return false;
}

bool CFileManager::createDirectoryAtPath(const char* path)
{
    if (!isValidPath(path))
        return false;
    if (isFolder(path))
        return true;
    // For "/a/b/c" this makes "/", "/a/" and "/a/b/" in turn, and the call after the loop makes
    // the last one. Parents must come first, as mkdir makes a single level.
    for (const char* slash = std::strchr(path, '/'); slash; slash = std::strchr(slash + 1, '/'))
        if (!createDirectory(std::string(path, slash + 1).c_str()))
            return false;
    return createDirectory(path);
}

void CFileManager::contentsOfDirectoryAtPath(const char* path, std::vector<std::string>& names)
{
    const std::string folder = path ? path : "";
    // Names from the package are added as Java gives them; the filter for leading dots below
    // applies to the disk only.
    if (!folder.empty() && !isAbsolutePath(folder))
    {
        const JNIEnvPtr java;
        const auto found = engine::java::call(nativeUtils, "listAssetsContents", std::vector<std::string>(), folder);
        names.insert(names.end(), found.begin(), found.end());
        return;
    }

    std::vector<std::string> found;
    if (!fileExistsAtPath(path))
        logFile(LogInfo, "contentsOfDirectoryAtPath Item to remove is not existed at %s", folder.c_str());
    else if (!readFolder(path, found))
        logFile(LogError, "contentsOfDirectoryAtPath Failed with dir %s, error =%d", path, errno);
    // Names are added to what the caller's list already holds. Hidden ones are left out, though
    // removeFolder does see them through readFolder.
    for (std::string& name : found)
        if (!name.starts_with('.'))
            names.push_back(std::move(name));
}

bool CFileManager::removeItemAtPath(const char* path)
{
    // A link goes without what it points to.
    struct stat status;
    if (!isValidPath(path) || lstat(path, &status) != 0)
    {
        logFile(LogInfo, "Item to remove is not existed at %s", path ? path : "");
        return false;
    }
    if (S_ISDIR(status.st_mode))
        return removeFolder(*this, path);
    // Pipes, sockets and devices are refused, so a folder that contains one can't be removed
    // either.
    if (!S_ISREG(status.st_mode) && !S_ISLNK(status.st_mode))
        return false;
    if (unlink(path) == 0)
        return true;
    logFile(LogError, "removeItemAtPath fail to remove file %s,  error = %d", path, errno);
    return false;
}
}
