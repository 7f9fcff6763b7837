#pragma once

#include "Library/Files/CCacheable.h"

#include <string>

namespace Zentik
{
/// Finds resources on the device, downloaded copies before packaged ones. The cache folder holds the downloaded ones.
/// Paths that functions return last until the end of the frame.
class CLocalResourceManager : public CCacheable
{
public:
    /// False, and the old one stays, for null.
    bool setBuiltInRootPath(const char* path);
    const std::string& getBuiltInRootPath() const { return m_builtInRootPath; }
    /// The packaged copies of downloadable resources.
    bool setBuiltInResPath(const char* path);
    const std::string& getBuiltInResPath() const { return m_builtInResPath; }

    /// The packaged music and effects; ends with "/".
    const char* getBuiltInAudioRootPath(std::string& path) const;
    const char* getBuiltInLocalizableRootPath(std::string& path) const;

    /// Names the folder for this class of device, makes it, and puts it and the cache into the search paths.
    void setResourceFolderForDevice(const char* folder);
    virtual const std::string& getResourceFolderForDevice() const { return m_resourceFolderForDevice; }
    /// The name followed by "_" and the folder for this class of device.
    const char* getNameForDevice(const char* name, std::string& out) const;

    /// Whether it was downloaded. The flag has no effect.
    bool isInLocal(const char* name, bool = false) const;
    /// The downloaded file of a folder, else the file name itself, which finds the packaged one.
    const char* resolveResourcePath(const char* folder, const char* file) const;
    const char* resolveResourcePathForDevice(const char* folder, const char* file) const;
    /// Tries ".png", ".jpg" and ".gif" for a path without extension, and tells which one was there.
    static bool imageFileExistsAtPath(const char* path, const char** extension);

private:
    std::string m_builtInRootPath;
    std::string m_builtInResPath;
    std::string m_resourceFolderForDevice;
};
}
