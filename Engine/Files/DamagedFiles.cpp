/*
 * Collects full paths under a lock, each path once, until takeDamaged hands them over and leaves
 * the collection empty.
 */
#include "Engine/Files/DamagedFiles.h"

#include "Engine/Files/Files.h"

#include <mutex>

namespace engine
{
namespace
{
struct Noted
{
    std::mutex mutex;
    std::set<std::string> paths;
};

Noted& noted()
{
    // Never deleted, so it can still be used while static objects are destroyed.
    static auto* const only = new Noted;
    return *only;
}
}

void noteDamaged(const std::string& path)
{
    const std::lock_guard lock(noted().mutex);
    noted().paths.insert(Files::fullPath(path));
}

std::set<std::string> takeDamaged()
{
    const std::lock_guard lock(noted().mutex);
    return std::exchange(noted().paths, {});
}
}
