#pragma once

#include <string>

namespace Zentik
{
// All paths must lie in one file system. Readers find either the old file or the new one, never a part of it.

/// Puts a file or folder in the place of what was there, which may be left at the old path. Makes the folders above.
bool replaceItem(const std::string& from, const std::string& to);

/// The same, but a folder only adds to one that is there already.
bool mergeItem(const std::string& from, const std::string& to);
}
