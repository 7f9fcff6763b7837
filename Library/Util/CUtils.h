#pragma once

#include <string>

namespace Zentik
{
class CUtils
{
public:
    /// Copies a text without its spaces and line feeds.
    static void trimStr(const char* source, std::string& destination);
};
}
