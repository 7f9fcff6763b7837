#pragma once

#include <string>
#include <string_view>

namespace Zentik
{
/// Other paths name packaged files.
inline bool isAbsolutePath(const std::string& path)
{
    return !path.empty() && path.front() == '/';
}

/// How many folders deep a path leads below the one where it begins; -1 when it leaves that on its way.
int depthBelow(std::string_view path);

/// The folder that a path lies in.
std::string parentFolder(const std::string& path);
}
