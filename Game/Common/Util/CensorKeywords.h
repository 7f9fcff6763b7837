#pragma once

#include <map>
#include <regex.h>
#include <string>

/// Forbidden words by language, and how they are hidden.
class CensorKeywords
{
public:
    static CensorKeywords* instance();

    CensorKeywords();

    /// The words of a language, as a pattern. Empty for none.
    const std::string& getCensorKeywords(const char* language) const;
    /// Puts stars over the first ten words that match. Nothing happens to an empty text.
    static void censor(const char* text, std::string& out, const char* keywords);
    /// The same on an output that holds the text already.
    static void censor(const regex_t& expression, const char* text, std::string& out);
    /// False, and one line of output, for a pattern that is none. The caller frees the expression.
    static bool compile(regex_t& expression, const char* pattern);

private:
    std::map<std::string, std::string> m_keywords;
};
