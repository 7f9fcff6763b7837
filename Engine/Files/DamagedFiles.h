#pragma once

#include <set>
#include <string>

namespace engine
{
/// Notes a file that is there but can't be read as what it should be. Whoever fetched it may fetch it again. Any
/// thread.
void noteDamaged(const std::string& path);
/// The full paths that were noted since the last time. Any thread.
std::set<std::string> takeDamaged();
}
