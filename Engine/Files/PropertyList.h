#pragma once

#include <string>

namespace engine
{
class Dictionary;

/// Reads a property list, XML or binary. All simple values become String objects, so that numbers read alike however
/// they were written. Null, with a log line, when the file is missing or broken. Any thread.
Dictionary* readPropertyList(const std::string& path);

/// Writes dictionaries, arrays and simple values as XML. False when the file can't be written.
bool writePropertyList(const Dictionary* dictionary, const std::string& path);
}
