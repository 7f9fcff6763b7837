#pragma once

#include "Library/Files/CCacheable.h"

namespace Zentik
{
/// Finds resources on the device, downloaded copies before packaged ones. The cache folder holds the downloaded ones.
class CLocalResourceManager : public CCacheable
{
public:
    /// False, and the old one stays, for null.
    bool setBuiltInRootPath(const char* path);
    const std::string& getBuiltInRootPath() const { return m_builtInRootPath; }
    bool setBuiltInResPath(const char* path);
    const std::string& getBuiltInResPath() const { return m_builtInResPath; }

    /// The packaged music and effects; ends with "/".
    const char* getBuiltInAudioRootPath(std::string& path) const;
    const char* getBuiltInLocalizableRootPath(std::string& path) const;

private:
    std::string m_builtInRootPath;
    std::string m_builtInResPath;
};
}
