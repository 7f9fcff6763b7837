/*
 * Creates a service's cache folder through the library's file manager, with up to three attempts
 * in a row and no pause between them, and stores the path only after one succeeds.
 */
#include "Library/Files/CCacheable.h"

#include "Library/Files/IFileManager.h"
#include "Library/Global/CLibraryGlobal.h"

namespace Zentik
{
namespace
{
constexpr int attempts = 3;
}

bool CCacheable::setCacheRootPath(const char* path)
{
    IFileManager* const files = getLibraryGlobal()->getFileManager();
    if (!files || !files->isValidPath(path))
        return false;
    for (int i = 0; i < attempts; ++i)
    {
        if (!files->createDirectoryAtPath(path))
            continue;
        m_cacheRootPath = path;
        return true;
    }
    return false;
}
}
