#pragma once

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
};
