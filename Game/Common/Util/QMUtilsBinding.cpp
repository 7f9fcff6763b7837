#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Util/QMUtils.h"

namespace
{
/// Nil where there is no such file.
const char* findResource(const std::string& file, bool folderOnly)
{
    const std::string path = QMUtils::getAvailableResourcePath(file, folderOnly);
    return path.empty() ? nullptr : engine::String::create(path)->c_str();
}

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
                           .function("fileExistsAtPath", &QMUtils::fileExistsAtPath)
                           .function("getResourcePath", &QMUtils::getResourcePath)
                           .function("getSecondsFromGMT", &QMUtils::getSecondsFromGMT)
                           .function("zIndexAtGridPoint", engine::overload<int, int>(&QMUtils::zIndexAtGridPoint))
                           .function("getMilliCount", &QMUtils::getMilliCount);
}
