#pragma once

#include <string>
#include <vector>

namespace Zentik
{
/// Unpacks zip archives into folders, whole or by member.
class CZipUnziper
{
public:
    static bool extractZipFile(const char* zipPath, const char* destination, bool deleteAfter);
    static bool extractZipFile(const std::string& zipPath, const char* destination, bool deleteAfter);
    /// Takes only the entries whose names end with one of the members, and stores them under that member.
    static bool extractZipFile(const char* zipPath, const char* destination, const std::vector<std::string>& members,
                               bool deleteAfter);
};
}
