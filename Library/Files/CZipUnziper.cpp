#include "Library/Files/CZipUnziper.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
bool CZipUnziper::extractZipFile(const char* zipPath, const char* destination, bool deleteAfter)
{
    return extractZipFile(zipPath, destination, {}, deleteAfter);
}

bool CZipUnziper::extractZipFile(const std::string& zipPath, const char* destination, bool deleteAfter)
{
    return extractZipFile(zipPath.c_str(), destination, {}, deleteAfter);
}

bool CZipUnziper::extractZipFile(const char*, const char*, const std::vector<std::string>&, bool)
{
    NOT_BUILT_YET;
    return false;
}
}
