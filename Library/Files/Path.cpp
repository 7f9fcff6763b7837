/*
 * Takes paths apart as text alone, without looking at the file system.
 */
#include "Library/Files/Path.h"

#include <algorithm>

namespace Zentik
{
int depthBelow(std::string_view path)
{
    int depth = 0;
    while (!path.empty())
    {
        const size_t end = std::min(path.find('/'), path.size());
        const std::string_view step = path.substr(0, end);
        path.remove_prefix(std::min(end + 1, path.size()));
        if (step == "..")
            --depth;
        else if (!step.empty() && step != ".")
            ++depth;
        // Checked after each step, so "a/../../b" counts 1, 0, -1 and fails, although its last
        // step leads down again.
        if (depth < 0)
            return -1;
    }
    return depth;
}

std::string parentFolder(const std::string& path)
{
    const size_t slash = path.rfind('/');
    return slash == path.npos ? "" : path.substr(0, slash);
}
}
