#include "Game/Common/Util/QMUtils.h"

#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Serialize/IDataReader.h"
#include "Framework/Serialize/ParseUtils.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Library/Debugging/Logging.h"
#include "Library/Platform/JNIEnvPtr.h"
#include "engine-additions/PkmzManager.h"

#include <cstdlib>
#include <memory>

namespace
{
constexpr const char* packagedRoot = "localItemResources";
constexpr const char* filesCopyManager = "com/zentik/meadowrun/Native/FilesCopyManager";

/// From StoreItemTypeRC on.
constexpr IconType currencies[] = {IconType_RC, IconType_Coins, IconType_OP, IconType_Gas, IconType_Power};

bool isThere(const std::string& path)
{
    return engine::Files::exists(path) || engine::Files::isFolder(path);
}

Zentik::Logger& getLogger()
{
    return *Zentik::getEngine()->getDefaultLogger();
}
}

std::string QMUtils::getResourcePath()
{
    return Zentik::getEngine()->getResourceManager()->getCacheRootPath();
}

std::string QMUtils::getAppropriateResourcePath()
{
    return packagedRoot;
}

std::string QMUtils::getDocumentResourcePath(bool neighbor, int itemId)
{
    const std::string root = getResourcePath();
    if (itemId < 1)
        return root;
    const std::string item = root + "/" + std::to_string(itemId);
    const bool isDownloaded = neighbor ? fileExistsAtPath(item + "_neighbor.png") : engine::Files::isFolder(item);
    return isDownloaded ? root : packagedRoot;
}

std::string QMUtils::getAvailableResourcePath(const std::string& file, bool folderOnly)
{
    for (const std::string& root : {getResourcePath(), getAppropriateResourcePath()})
    {
        const std::string path = root + "/" + file;
        if (fileExistsAtPath(path))
            return folderOnly ? root : path;
    }
    return {};
}

/// A large picture may lie there compressed.
bool QMUtils::fileExistsAtPath(const std::string& path)
{
    return engine::Files::exists(path) || engine::Files::exists(PkmzManager::changeToPkmzPath(path));
}

bool QMUtils::isFileExsitInResource(const std::string& name)
{
    return isThere(getResourcePath() + "/" + name);
}

bool QMUtils::isResourceAvailable(int itemId)
{
    return isFileExsitInResource(std::to_string(itemId));
}

void QMUtils::createDirectoryIfNotExist(const std::string& path)
{
    if (isThere(path))
        return;
    getLogger().writeFormatLog(Zentik::LogInfo, LogCategory::File, "%s is not there yet", path.c_str());
    engine::java::run(filesCopyManager, "createDirectory", path);
}

engine::Object* QMUtils::convertToCType(int itemId)
{
    const std::string path = getDocumentResourcePath(false, itemId) + "/" + std::to_string(itemId) + "/maker.json";
    std::string json;
    engine::Object* const tree = engine::Files::read(path, json) ? convertDocumentToCObject(json) : nullptr;
    if (!tree)
        getLogger().writeFormatLog(Zentik::LogError, LogCategory::Utils, "%s can't be read", path.c_str());
    return tree;
}

engine::Object* QMUtils::convertDocumentToCObject(const std::string& json)
{
    const std::unique_ptr<Zentik::IDataReader> reader(CQMObjectFactory::createDataReader(0));
    if (reader->parse(json.data(), json.size()))
        return ParseUtils::parse(reader->getRootDataObject());
    getLogger().writeFormatLog(Zentik::LogError, LogCategory::Utils, "No JSON: %s", json.c_str());
    return nullptr;
}

engine::Object* QMUtils::parse(const std::string& path)
{
    std::string json;
    engine::Object* const tree = engine::Files::read(path, json) ? convertDocumentToCObject(json) : nullptr;
    getLogger().writeLog(Zentik::LogInfo, LogCategory::Utils, tree ? "pase device 5" : "pase device 6");
    return tree;
}

engine::String* QMUtils::getImageName(const std::string& path)
{
    const std::string file = path.substr(path.rfind('/') + 1);
    const std::string name = file.substr(0, file.find('.'));
    getLogger().writeFormatLog(Zentik::LogInfo, LogCategory::Utils, "Cake machine:: getImageName longstr %s",
                               name.c_str());
    return engine::String::create(name);
}

bool QMUtils::isNeighborStaticImage(const std::string& category)
{
    return GlobalData::instance()->isNeighbor() && (category == "animals" || category == "gear");
}

std::string QMUtils::getDocumentPath()
{
    return engine::Files::getWritablePath();
}

std::string QMUtils::discardSlashFromResourceDictionary()
{
    std::string path = engine::Files::getResourcePath();
    if (!path.empty())
        path.pop_back();
    return path;
}

QMUtils::StoreItemType QMUtils::getStoreItemType(const std::string& word)
{
    for (int type = StoreItemTypeRC; type <= StoreItemTypePower; ++type)
        if (word == findRewardKind(getIconType(static_cast<StoreItemType>(type)))->name)
            return static_cast<StoreItemType>(type);
    if (word == "gift" || word == "barn")
        return word == "gift" ? StoreItemTypeGift : StoreItemTypeBarn;
    return std::atoi(word.c_str()) > 0 ? StoreItemTypeId : StoreItemTypeInvalid;
}

IconType QMUtils::getIconType(StoreItemType type)
{
    return loadImageFromPlist(type) ? currencies[type - StoreItemTypeRC] : IconType_None;
}

bool QMUtils::loadImageFromPlist(StoreItemType type)
{
    return type >= StoreItemTypeRC && type <= StoreItemTypePower;
}

std::string QMUtils::storeItemImagePath(StoreItemType type, int id)
{
    if (loadImageFromPlist(type))
        return findRewardKind(getIconType(type))->picture;
    if (type == StoreItemTypeGift || type == StoreItemTypeBarn)
        return getResourcePath() + "/" + std::to_string(id) + ".png";
    return {};
}
