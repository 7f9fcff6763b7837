#pragma once

#include <string>

namespace Zentik
{
/// Records how long a scope of script work takes.
class CLuaPerfBI
{
public:
    /// Nothing is recorded when either text is null. The flag has no effect.
    CLuaPerfBI(const char* name, const char* step, bool = true);
    ~CLuaPerfBI();
    CLuaPerfBI(const CLuaPerfBI&) = delete;
    CLuaPerfBI& operator=(const CLuaPerfBI&) = delete;

    /// The end is not reported any more.
    void clear();

private:
    std::string m_name;
    std::string m_step;
};
}
