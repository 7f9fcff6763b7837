#pragma once

namespace Zentik
{
class CUtils
{
public:
    /// Copies a text without its spaces and line feeds. The destination has room for the whole text and its end.
    static void trimStr(const char* source, char* destination);
};
}
