#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

namespace Zentik
{
/// All file work. A path that begins with "/" lies in the file system, any other names a packaged file. Any thread.
class IFileManager
{
public:
    virtual ~IFileManager() = default;

    virtual void init() = 0;
    virtual bool fileExistsAtPath(const char* path) = 0;
    /// Appends the names in a folder.
    virtual void contentsOfDirectoryAtPath(const char* path, std::vector<std::string>& names) = 0;
    virtual bool copyItemAtPath(const char* from, const char* to) = 0;
    /// Makes the folders above it too.
    virtual bool createDirectoryAtPath(const char* path) = 0;
    /// Folders with all they hold.
    virtual bool removeItemAtPath(const char* path) = 0;

    // The flags of these two have no effect.

    /// The bytes are followed by one zero byte that doesn't belong to the file.
    virtual bool readFromFile(const char* path, std::vector<char>& bytes, bool flag = false);
    /// Puts a whole new file in the place of an old one.
    virtual bool writeToFile(const char* path, const char* data, size_t length, bool flag = false);

    virtual void copyContents(const char* from, const char* to, bool overwrite);

    virtual bool isValidPath(const char* path) = 0;
    /// A file, or a folder with all it holds, in the place of what was there.
    virtual bool copyFile(const char* from, const char* to);
    /// In bytes.
    virtual int64_t getFreeDiskSpace() = 0;
    /// Sets the flag for a folder, and else leaves it.
    virtual bool existsAtPath(const char* path, bool& isDirectory) = 0;
    virtual bool unzip(const std::string& zipPath, const char* destination, bool deleteAfter) = 0;
};
}
