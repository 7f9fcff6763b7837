#pragma once

#include <cstddef>
#include <string>

namespace Zentik
{
/// Reads lines of quoted keys and values, in which a value may span several lines. It doesn't own the text.
class CStringReader
{
public:
    CStringReader(const char* text, size_t length);

    /// False at the end.
    bool getLine(std::string& line);
    void seek(size_t offset);

private:
    const char* m_text;
    size_t m_length;
    size_t m_cursor = 0;
};
}
