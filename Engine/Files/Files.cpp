#include "Engine/Files/Files.h"

#include "Engine/Platform/Log.h"

#include <algorithm>
#include <array>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <fcntl.h>
#include <mutex>
#include <sys/stat.h>
#include <unistd.h>

namespace engine
{
namespace
{
struct Places
{
    std::mutex mutex;
    std::string resources = "./";
    std::string writable = "./";
    std::vector<std::string> searchPaths;
    std::vector<std::string> resolutionFolders;
};

Places& places()
{
    static auto* const kept = new Places;
    return *kept;
}

/// One slash where there are several.
std::string tidy(const std::string& path)
{
    std::string result;
    result.reserve(path.size());
    for (const char c : path)
        if (c != '/' || result.empty() || result.back() != '/')
            result += c;
    return result;
}

std::string folder(const std::string& path)
{
    return tidy(path.empty() ? "./" : path + "/");
}

enum class Kind
{
    Missing,
    File,
    Folder
};

Kind kindOf(const std::string& path)
{
    struct stat status;
    if (stat(path.c_str(), &status) != 0)
        return Kind::Missing;
    return S_ISDIR(status.st_mode) ? Kind::Folder : Kind::File;
}

/// Every place where a name is looked for, in order.
std::vector<std::string> candidates(const std::string& name)
{
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    std::vector<std::string> found;
    const auto addFrom = [&](const std::string& path)
    {
        for (const std::string& resolution : all.resolutionFolders)
            found.push_back(tidy(path + resolution + "/" + name));
        found.push_back(tidy(path + name));
    };
    for (const std::string& path : all.searchPaths)
        addFrom(path.front() == '/' ? path : all.resources + path);
    addFrom(all.resources);
    return found;
}

/// The path of a file or folder, or an empty text.
std::string find(const std::string& name, Kind kind)
{
    if (name.empty())
        return {};
    if (name.front() == '/')
        return kindOf(name) == kind ? tidy(name) : std::string();
    for (const std::string& path : candidates(name))
        if (kindOf(path) == kind)
            return path;
    return {};
}

bool writeAll(int file, std::string_view bytes)
{
    while (!bytes.empty())
    {
        const ssize_t written = write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR)
            continue;
        if (written <= 0)
            return false;
        bytes.remove_prefix(static_cast<size_t>(written));
    }
    return true;
}

/// Held while a file is replaced, since all who replace it write to the same place first.
std::mutex& lockFor(const std::string& path)
{
    static auto* const locks = new std::array<std::mutex, 16>;
    return (*locks)[std::hash<std::string>()(path) % locks->size()];
}
}

void Files::setRoots(std::string resources, std::string writable)
{
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    all.resources = folder(resources);
    all.writable = folder(writable);
}

std::string Files::fullPath(const std::string& name)
{
    if (name.starts_with('/'))
        return tidy(name);
    std::string path = find(name, Kind::File);
    if (path.empty())
        path = find(name, Kind::Folder);
    return path.empty() ? name : path;
}

bool Files::exists(const std::string& path)
{
    return !find(path, Kind::File).empty();
}

bool Files::isFolder(const std::string& path)
{
    return !find(path, Kind::Folder).empty();
}

bool Files::read(const std::string& path, std::string& bytes)
{
    bytes.clear();
    const std::string found = find(path, Kind::File);
    std::FILE* const file = found.empty() ? nullptr : std::fopen(found.c_str(), "rb");
    if (!file)
        return false;

    struct stat status;
    if (fstat(fileno(file), &status) == 0 && status.st_size > 0)
        bytes.reserve(static_cast<size_t>(status.st_size) + 1);
    char block[65536];
    while (const size_t count = std::fread(block, 1, sizeof(block), file))
        bytes.append(block, count);
    const bool complete = !std::ferror(file);
    std::fclose(file);
    if (!complete)
        bytes.clear();
    return complete;
}

bool Files::replace(const std::string& path, std::string_view bytes)
{
    const std::string target = path.starts_with('/') ? path : getWritablePath() + path;
    const std::lock_guard lock(lockFor(target));
    // Always the same name: what a killed game left there is overwritten by the next attempt.
    const std::string fresh = target + ".unfinished";
    const int file = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, S_IRUSR | S_IWUSR);
    // Without the flush, a power cut could leave the new name with nothing in it.
    const bool written = file >= 0 && writeAll(file, bytes) && fsync(file) == 0;
    const bool closed = file >= 0 && close(file) == 0;
    if (written && closed && rename(fresh.c_str(), target.c_str()) == 0)
        return true;

    logLine(LogLevel::Error, "files", "can't write %s: %s", target.c_str(), std::strerror(errno));
    if (file >= 0)
        unlink(fresh.c_str());
    return false;
}

std::string Files::getWritablePath()
{
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    return all.writable;
}

std::string Files::getResourcePath()
{
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    return all.resources;
}

void Files::addSearchPath(const std::string& path, bool front)
{
    if (path.empty())
        return;
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    const std::string added = folder(path);
    const bool isThere = std::find(all.searchPaths.begin(), all.searchPaths.end(), added) != all.searchPaths.end();
    if (isThere && !front)
        return;
    std::erase(all.searchPaths, added);
    all.searchPaths.insert(front ? all.searchPaths.begin() : all.searchPaths.end(), added);
}

void Files::setResolutionOrder(std::vector<std::string> folders)
{
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    all.resolutionFolders = std::move(folders);
}
}
