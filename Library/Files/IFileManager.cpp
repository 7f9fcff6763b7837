/*
 * Builds the general part of the file work: reading and writing whole files go to the engine's
 * functions, while a folder copy is put together from virtual calls that a subclass supplies.
 */
#include "Library/Files/IFileManager.h"

#include "Engine/Files/Files.h"
#include "Library/Files/FileLog.h"

namespace Zentik
{
bool IFileManager::readFromFile(const char* path, std::vector<char>& bytes, bool)
{
    std::string content;
    if (!path || !engine::Files::read(path, content))
        return false;
    // The range takes in the zero byte that ends c_str(), so a file of five bytes gives six here.
    // After a failed read the caller's bytes are unchanged.
    bytes.assign(content.c_str(), content.c_str() + content.size() + 1);
    return true;
}

bool IFileManager::writeToFile(const char* path, const char* data, size_t length, bool)
{
    return isValidPath(path) && (data || !length) && engine::Files::replace(path, {data, length});
}

void IFileManager::copyContents(const char* from, const char* to, bool overwrite)
{
    if (!isValidPath(from) || !isValidPath(to))
        return;
    std::vector<std::string> names;
    contentsOfDirectoryAtPath(from, names);
    for (const std::string& name : names)
    {
        const std::string source = std::string(from) + "/" + name;
        const std::string target = std::string(to) + "/" + name;
        // Without overwrite, a folder that is already in the target is skipped whole, not merged.
        if (name == ".DS_Store" || name == ".vscode" || (!overwrite && fileExistsAtPath(target.c_str())))
            continue;
        if (!copyItemAtPath(source.c_str(), target.c_str()))
            logFile(LogError, "Failed to copy resource in copyContents=> src: %s, dest:%s", source.c_str(),
                    target.c_str());
    }
}

bool IFileManager::copyFile(const char*, const char*)
{
    return false;
}
}
