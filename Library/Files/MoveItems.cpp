/*
 * Moves finished items into place by renaming, so no contents are copied. mergeItem() walks down
 * while both sides are folders and leaves the other cases to replaceItem(), which tries a plain
 * rename first and then ways to swap the two items.
 */
#include "Library/Files/MoveItems.h"

#include "Library/Files/Path.h"

#include <algorithm>
#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <vector>

namespace fs = std::filesystem;

namespace Zentik
{
bool replaceItem(const std::string& from, const std::string& to)
{
    std::error_code error;
    fs::create_directories(parentFolder(to), error);
    if (std::rename(from.c_str(), to.c_str()) == 0)
        return true;

#if !defined(__ANDROID__) || __ANDROID_API__ >= 30
    // A folder with something in it can only change places.
    if (renameat2(AT_FDCWD, from.c_str(), AT_FDCWD, to.c_str(), RENAME_EXCHANGE) == 0)
        return true;
#endif
    const std::string old = from + ".old";
    if (std::rename(to.c_str(), old.c_str()) != 0)
        return false;
    const bool isThere = std::rename(from.c_str(), to.c_str()) == 0;
    // After a failure the old item goes back to its place, else to the path that the new one left.
    std::rename(old.c_str(), isThere ? from.c_str() : to.c_str());
    return isThere;
}

bool mergeItem(const std::string& from, const std::string& to)
{
    std::error_code error;
    if (!fs::is_directory(from, error) || !fs::is_directory(to, error))
        return replaceItem(from, to);
    // The names are gathered first, because the moves change the folder that the iterator reads.
    std::vector<std::string> names;
    for (const fs::directory_entry& entry : fs::directory_iterator(from, error))
        names.push_back("/" + entry.path().filename().string());
    // Stops at the first failure; what was moved before that stays moved.
    return !error && std::all_of(names.begin(), names.end(),
                                 [&](const std::string& name) { return mergeItem(from + name, to + name); });
}
}
