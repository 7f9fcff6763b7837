#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine
{
/// Finds and reads files. A path that begins with "/" is taken as it is; any other is looked for in the search paths
/// and last in the resource folder. Any thread.
class Files
{
public:
    /// Where the packaged resources lie, and where the game may write. Set once by the host.
    static void setRoots(std::string resources, std::string writable);

    /// The name itself when nothing is found.
    static std::string fullPath(const std::string& name);
    static bool exists(const std::string& path);
    static bool isFolder(const std::string& path);
    /// False, with the bytes empty, when there is no such file or it can't be read.
    static bool read(const std::string& path, std::string& bytes);
    /// Puts a whole new file in the place of the old one, so that a crash or a power cut leaves one or the other.
    static bool replace(const std::string& path, std::string_view bytes);

    /// Both end with "/".
    static std::string getWritablePath();
    static std::string getResourcePath();

    /// A path that is there already moves to the front when asked to, and else keeps its place.
    static void addSearchPath(const std::string& path, bool front = false);
    /// Folders that are looked into first below each search path, such as "android".
    static void setResolutionOrder(std::vector<std::string> folders);
};
}
