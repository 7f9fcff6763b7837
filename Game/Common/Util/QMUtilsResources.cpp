#include "Game/Common/Util/QMUtils.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string QMUtils::getResourcePath()
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::getAppropriateResourcePath()
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::getDocumentResourcePath(bool, int)
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::getAvailableResourcePath(const std::string&, bool)
{
    NOT_BUILT_YET;
    return {};
}

bool QMUtils::fileExistsAtPath(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool QMUtils::isFileExsitInResource(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool QMUtils::isResourceAvailable(int)
{
    NOT_BUILT_YET;
    return false;
}

void QMUtils::createDirectoryIfNotExist(const std::string&)
{
    NOT_BUILT_YET;
}

engine::Object* QMUtils::convertToCType(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Object* QMUtils::convertDocumentToCObject(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Object* QMUtils::parse(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::String* QMUtils::getImageName(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool QMUtils::isNeighborStaticImage(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

std::string QMUtils::getDocumentPath()
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::discardSlashFromResourceDictionary()
{
    NOT_BUILT_YET;
    return {};
}

QMUtils::StoreItemType QMUtils::getStoreItemType(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

bool QMUtils::loadImageFromPlist(QMUtils::StoreItemType)
{
    NOT_BUILT_YET;
    return false;
}

std::string QMUtils::storeItemImagePath(QMUtils::StoreItemType, int)
{
    NOT_BUILT_YET;
    return {};
}
