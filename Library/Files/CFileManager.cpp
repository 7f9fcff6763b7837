/*
 * Tests, copies and unzips items on the disk or in the package. Absolute paths are handled on the
 * native side, while copyItemAtPath and unzip pass relative ones to Java. copyFile finds out
 * whether the source is a folder, sends it to copyFolder or copyPlainFile, and logs errno when
 * either fails.
 */
#include "Library/Files/CFileManager.h"

#include "Engine/Files/Files.h"
#include "Library/Files/CZipUnziper.h"
#include "Library/Files/FileLog.h"
#include "Library/Files/MoveItems.h"
#include "Library/Files/Path.h"
#include "Library/Platform/JNIEnvPtr.h"

#include <cerrno>
#include <filesystem>

namespace Zentik
{
namespace
{
std::string withoutEndSlash(std::string path)
{
    // copyFolder appends ".new" to the path, and "a/b/" would put the new folder inside the old
    // one. A lone "/" stays.
    while (path.size() > 1 && path.ends_with('/'))
        path.pop_back();
    return path;
}

/// The new folder is complete before it takes the place of the old one.
bool copyFolder(const std::string& from, const std::string& to)
{
    // Copying "/a" to "/a/b" gives "/a/b.new", which begins with "/a/" and is refused; "/ab.new"
    // passes.
    const std::string fresh = to + ".new";
    // A folder that was copied into itself would never end.
    if (fresh.starts_with(from + "/"))
        return false;
    std::error_code error;
    // Remains of an interrupted copy have to go first, since this kind of copy fails on files that
    // exist.
    std::filesystem::remove_all(fresh, error);
    std::filesystem::copy(from, fresh, std::filesystem::copy_options::recursive, error);
    const bool isCopied = !error && replaceItem(fresh, to);
    // The clean-up below may change errno, which copyFile still wants to log.
    const int reason = error ? error.value() : errno;
    std::filesystem::remove_all(fresh, error);
    errno = reason;
    return isCopied;
}

bool copyPlainFile(IFileManager& files, const std::string& from, const std::string& to)
{
    std::string bytes;
    if (!engine::Files::read(from, bytes))
        return false;
    // A file can't be written over a folder. The source is already in memory here, so a failed
    // read leaves the old folder alone.
    if (engine::Files::isFolder(to))
        files.removeItemAtPath(to.c_str());
    return files.writeToFile(to.c_str(), bytes.data(), bytes.size());
}
}

bool CFileManager::isValidPath(const char* path)
{
    return path && *path;
}

bool CFileManager::fileExistsAtPath(const char* path)
{
    return isValidPath(path) && (engine::Files::exists(path) || engine::Files::isFolder(path));
}

bool CFileManager::existsAtPath(const char* path, bool& isDirectory)
{
    if (!fileExistsAtPath(path))
        return false;
    // The flag is only ever set to true, so callers start it at false, as copyFile does.
    if (!engine::Files::exists(path))
        isDirectory = true;
    return true;
}

bool CFileManager::copyItemAtPath(const char* from, const char* to)
{
    if (!isValidPath(from) || !isValidPath(to))
        return false;
    if (isAbsolutePath(from))
        return copyFile(from, to);
    const JNIEnvPtr java;
    return engine::java::call(nativeUtils, "copyFile", false, from, to);
}

bool CFileManager::copyFile(const char* from, const char* to)
{
    bool isFolder = false;
    if (!isValidPath(to) || !existsAtPath(from, isFolder))
    {
        logFile(LogError, "copyFile %s to %s src not exist", from ? from : "", to ? to : "");
        return false;
    }

    errno = 0;
    const std::string source = engine::Files::fullPath(from);
    const bool isCopied =
        isFolder ? copyFolder(withoutEndSlash(source), withoutEndSlash(to)) : copyPlainFile(*this, source, to);
    if (!isCopied)
        logFile(LogError, "copyFile %s to %s write fail, error = %d", from, to, errno);
    return isCopied;
}

int64_t CFileManager::getFreeDiskSpace()
{
    const JNIEnvPtr java;
    return engine::java::call(nativeUtils, "getAvailableSpaceInBytes", int64_t{0});
}

bool CFileManager::unzip(const std::string& zipPath, const char* destination, bool deleteAfter)
{
    if (zipPath.empty())
        return false;
    // `deleteAfter` has an effect only for archives with an absolute path.
    if (isAbsolutePath(zipPath))
        return CZipUnziper::extractZipFile(zipPath, destination, deleteAfter);

    std::string folder = destination ? destination : "";
    if (!folder.ends_with('/'))
        folder += '/';
    const JNIEnvPtr java;
    return engine::java::call(nativeUtils, "unzip", false, zipPath, folder);
}
}
