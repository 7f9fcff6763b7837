/*
 * Keeps word patterns by language and covers what they match with stars, using POSIX expressions
 * that ignore case. English and Dutch are built in, while simplified Chinese is read from a file
 * when the object is made.
 */
#include "Game/Common/Util/CensorKeywords.h"

#include "Engine/Files/Files.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cstdio>

CensorKeywords* CensorKeywords::instance()
{
    static Zentik::Lasting<CensorKeywords> one;
    return one.get();
}

CensorKeywords::CensorKeywords()
    : m_keywords{{"en", "FUCK|DICK|CUNT|ASS|ASSHOLE|WHORE|SHIT"},
                 {"nl", "LUL|KUT|KONT|FUCK|NEUK|REET|HOER|SLET|TEEF|KAK"}}
{
    std::string words;
    engine::Files::read(engine::Files::fullPath("senstiveWords.txt"), words);
    // A line break left at the end would become part of the last word and keep it from matching.
    // If nothing else is there, the position wraps to 0 and the whole text goes.
    words.erase(words.find_last_not_of("\r\n") + 1);
    if (!words.empty())
        m_keywords["zh-Hans"] = words;
}

const std::string& CensorKeywords::getCensorKeywords(const char* language) const
{
    // Static because the method returns a reference, which must outlive the call.
    static const std::string none;
    const auto found = m_keywords.find(language ? language : "");
    return found == m_keywords.end() ? none : found->second;
}

bool CensorKeywords::compile(regex_t& expression, const char* pattern)
{
    if (regcomp(&expression, pattern, REG_EXTENDED | REG_ICASE) == 0)
        return true;
    std::puts("compile regex failed");
    return false;
}

void CensorKeywords::censor(const char* text, std::string& out, const char* keywords)
{
    if (!text || !*text)
        return;
    out = text;
    regex_t expression;
    // Without a usable pattern the output stays a plain copy, and there is no expression to free.
    if (!*keywords || !compile(expression, keywords))
        return;
    censor(expression, text, out);
    regfree(&expression);
}

void CensorKeywords::censor(const regex_t& expression, const char* text, std::string& out)
{
    constexpr int mostWords = 10;
    size_t start = 0;
    regmatch_t match;
    for (int i = 0; i < mostWords && regexec(&expression, text + start, 1, &match, 0) == 0; ++i)
    {
        // Offsets count from the start of this search. In "a shit shit" the first match ends at 6,
        // and the second, found at 1, begins at 7. Stars replace bytes, so the length stays the
        // same and later offsets still fit.
        const size_t begin = start + static_cast<size_t>(match.rm_so);
        start += static_cast<size_t>(match.rm_eo);
        std::fill(out.begin() + static_cast<ptrdiff_t>(begin), out.begin() + static_cast<ptrdiff_t>(start), '*');
    }
}
