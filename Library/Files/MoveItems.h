#pragma once

#include <string>

namespace Zentik
{
// Everything here lies in one file system, and nobody ever finds half of a file.

/// Puts a file or folder in the place of what was there, which may be left at the old path. Makes the folders above.
bool replaceItem(const std::string& from, const std::string& to);

/// The same, but a folder only adds to one that is there already.
bool mergeItem(const std::string& from, const std::string& to);
}
