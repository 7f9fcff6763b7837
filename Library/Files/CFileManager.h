#pragma once

#include "Library/Files/IFileManager.h"

namespace Zentik
{
/// File work on Android, where the Java side reads the packaged files.
class CFileManager : public IFileManager
{
public:
    void init() override {}
    bool fileExistsAtPath(const char* path) override;
    void contentsOfDirectoryAtPath(const char* path, std::vector<std::string>& names) override;
    bool copyItemAtPath(const char* from, const char* to) override;
    bool createDirectoryAtPath(const char* path) override;
    bool removeItemAtPath(const char* path) override;
    bool isValidPath(const char* path) override;
    bool copyFile(const char* from, const char* to) override;
    int64_t getFreeDiskSpace() override;
    bool existsAtPath(const char* path, bool& isDirectory) override;
    bool unzip(const std::string& zipPath, const char* destination, bool deleteAfter) override;
};

/// Makes one folder unless it is there already.
bool createDirectory(const char* path);
}
