#pragma once

#include <regex.h>

#include <array>
#include <string>

/// Hides the forbidden words of the Chinese edition. Slow to make, so whoever needs it often keeps one.
class CNCensorKit
{
public:
    CNCensorKit();
    ~CNCensorKit();
    CNCensorKit(const CNCensorKit&) = delete;
    CNCensorKit& operator=(const CNCensorKit&) = delete;

    void censor(const char* text, std::string& out);

private:
    void init();
    void cleanup();

    std::array<regex_t, 5> m_expressions; ///< one for each list of words
    size_t m_count = 0;                   ///< none counts unless all are good
};
