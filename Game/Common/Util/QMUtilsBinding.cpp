/*
 * Makes part of QMUtils available to Lua under "Game" and "QMUtils". The chain of calls runs while
 * the static object below is initialised, so nothing has to call it. Two wrappers stand in front
 * of functions that take a std::string, because that can't be built from the null pointer of a
 * missing argument.
 */
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Util/QMUtils.h"

namespace
{
// Scripts may ask without a name, and get nil where there is no such file.

const char* findResource(const char* file, bool folderOnly)
{
    const std::string path = file ? QMUtils::getAvailableResourcePath(file, folderOnly) : "";
    // The local path is gone after the return, so its characters are handed out from an engine
    // string instead.
    return path.empty() ? nullptr : engine::String::create(path)->c_str();
}

bool isFile(const char* path)
{
    return path && QMUtils::fileExistsAtPath(path);
}

// Scripts rely on these names as text. zIndexAtGridPoint exists twice in C++, and overload picks
// the one with two ints.
const auto utilities = engine::ScriptClass<QMUtils>("Game", "QMUtils")
                           .constant("StoreItemTypeRC", QMUtils::StoreItemTypeRC)
                           .constant("StoreItemTypeCoins", QMUtils::StoreItemTypeCoins)
                           .constant("StoreItemTypeOP", QMUtils::StoreItemTypeOP)
                           .constant("StoreItemTypeGas", QMUtils::StoreItemTypeGas)
                           .constant("StoreItemTypePower", QMUtils::StoreItemTypePower)
                           .constant("StoreItemTypeGift", QMUtils::StoreItemTypeGift)
                           .constant("StoreItemTypeBarn", QMUtils::StoreItemTypeBarn)
                           .constant("StoreItemTypeId", QMUtils::StoreItemTypeId)
                           .constant("StoreItemTypeInvalid", QMUtils::StoreItemTypeInvalid)
                           .function("getAvailableResourcePath", &findResource)
                           .function("fileExistsAtPath", &isFile)
                           .function("getResourcePath", &QMUtils::getResourcePath)
                           .function("getSecondsFromGMT", &QMUtils::getSecondsFromGMT)
                           .function("zIndexAtGridPoint", engine::overload<int, int>(&QMUtils::zIndexAtGridPoint))
                           .function("getMilliCount", &QMUtils::getMilliCount)
                           .function("showUpdateAlert", &QMUtils::showUpdateAlert);
}
