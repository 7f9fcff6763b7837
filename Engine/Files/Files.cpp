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
#include <unordered_map>

namespace engine
{
namespace
{
/// A folder in which names are looked for.
struct Place
{
    std::string folder;
    bool isPackaged; ///< it came with the game, and nothing there changes
};

/// The first packaged places that have a file or folder of some name, as indices; past the end when there is none.
struct PackagedPlaces
{
    size_t file;
    size_t folder;
};

struct Places
{
    std::mutex mutex;
    std::string resources = "./";
    std::string writable = "./";
    std::vector<std::string> searchPaths;
    std::vector<std::string> resolutionFolders;

    std::vector<Place> inOrder; ///< made from the above for the first look
    std::unordered_map<std::string, PackagedPlaces> packaged;

    void forgetFound()
    {
        inOrder.clear();
        packaged.clear();
    }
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

/// Lists every place once, in the order in which they are asked.
void listPlaces(Places& all)
{
    const bool isApart = !all.writable.starts_with(all.resources) && !all.resources.starts_with(all.writable);
    const auto add = [&](const std::string& folder)
    {
        const bool isKnown = std::any_of(all.inOrder.begin(), all.inOrder.end(),
                                         [&](const Place& place) { return place.folder == folder; });
        if (!isKnown)
            all.inOrder.push_back({folder, isApart && folder.starts_with(all.resources)});
    };
    const auto addFrom = [&](const std::string& path)
    {
        for (const std::string& resolution : all.resolutionFolders)
            add(tidy(path + resolution + "/"));
        add(tidy(path));
    };
    for (const std::string& path : all.searchPaths)
        addFrom(path.front() == '/' ? path : all.resources + path);
    addFrom(all.resources);
}

PackagedPlaces findPackaged(const std::vector<Place>& places, const std::string& name)
{
    PackagedPlaces found{places.size(), places.size()};
    for (size_t i = places.size(); i-- > 0;)
    {
        const Kind kind = places[i].isPackaged ? kindOf(places[i].folder + name) : Kind::Missing;
        if (kind == Kind::File)
            found.file = i;
        else if (kind == Kind::Folder)
            found.folder = i;
    }
    return found;
}

/// The path of a file or folder, or an empty text. Most names are looked for in many places, over and over, so those
/// that came with the game are asked only once.
std::string find(const std::string& name, Kind kind)
{
    if (name.empty())
        return {};
    const std::string tidied = tidy(name);
    if (tidied.front() == '/')
        return kindOf(tidied) == kind ? tidied : std::string();

    Places& all = places();
    const std::lock_guard lock(all.mutex);
    if (all.inOrder.empty())
        listPlaces(all);
    const auto [known, isNew] = all.packaged.try_emplace(tidied);
    if (isNew)
        known->second = findPackaged(all.inOrder, tidied);
    const size_t packaged = kind == Kind::File ? known->second.file : known->second.folder;
    for (size_t i = 0; i < all.inOrder.size(); ++i)
    {
        const Place& place = all.inOrder[i];
        if (place.isPackaged ? i == packaged : kindOf(place.folder + tidied) == kind)
            return place.folder + tidied;
    }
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
    all.forgetFound();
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
    const auto known = std::find(all.searchPaths.begin(), all.searchPaths.end(), added);
    if (known != all.searchPaths.end() && (!front || known == all.searchPaths.begin()))
        return;
    std::erase(all.searchPaths, added);
    all.searchPaths.insert(front ? all.searchPaths.begin() : all.searchPaths.end(), added);
    all.forgetFound();
}

void Files::setResolutionOrder(std::vector<std::string> folders)
{
    Places& all = places();
    const std::lock_guard lock(all.mutex);
    all.resolutionFolders = std::move(folders);
    all.forgetFound();
}
}
