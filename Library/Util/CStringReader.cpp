/*
 * Cuts a text into entries by counting quotation marks, with a cursor that getLine moves on and
 * seek sets.
 */
#include "Library/Util/CStringReader.h"

#include <algorithm>
#include <cstring>

namespace Zentik
{
namespace
{
/// A key and its value are both quoted.
constexpr int quotesOfPair = 4;
}

CStringReader::CStringReader(const char* text, size_t length) : m_text(text), m_length(text ? strnlen(text, length) : 0)
{
}

bool CStringReader::getLine(std::string& line)
{
    if (m_cursor >= m_length)
        return false;
    const size_t start = m_cursor;
    int quotes = 0;
    // In "k" = "a, line feed, b" only three quotes precede the first line feed, so it stays in the
    // value.
    for (; m_cursor < m_length; ++m_cursor)
    {
        if (m_text[m_cursor] == '"')
            ++quotes;
        else if (m_text[m_cursor] == '\n' && quotes >= quotesOfPair)
            break;
    }
    line.assign(m_text + start, m_cursor - start);
    // Steps over the line feed, or past the end after the last line.
    ++m_cursor;
    return true;
}

void CStringReader::seek(size_t offset)
{
    m_cursor = std::min(offset, m_length ? m_length - 1 : 0);
}
}
