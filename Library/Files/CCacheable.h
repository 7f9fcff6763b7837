#pragma once

#include <string>

namespace Zentik
{
/// The base of services that keep files in a folder of their own.
class CCacheable
{
public:
    virtual ~CCacheable() = default;

    virtual void dump() {}
    virtual const std::string& getCacheRootPath() const { return m_cacheRootPath; }

    /// Makes the folder. False, and the old one stays, when that fails.
    bool setCacheRootPath(const char* path);

private:
    std::string m_cacheRootPath;
};
}
