#pragma once

#include <string>

namespace Zentik
{
/// Other paths name packaged files.
inline bool isAbsolutePath(const std::string& path)
{
    return !path.empty() && path.front() == '/';
}
}
