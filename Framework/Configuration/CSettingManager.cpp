/*
 * Loads a JSON settings file when its name is first asked for and keeps the reader in the map, so
 * later calls skip the disk. The nodes handed out belong to that reader and live until the name is
 * cleared. get builds on getRoot and steps down into one member.
 */
#include "Framework/Configuration/CSettingManager.h"

#include "Engine/Files/DamagedFiles.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CLibraryGlobal.h"

namespace Zentik
{
CSettingManager::CSettingManager() = default;
CSettingManager::~CSettingManager() = default;

IDataObject* CSettingManager::getRoot(const char* name)
{
    if (!name)
        return nullptr;
    const auto found = m_readers.find(name);
    if (found != m_readers.end())
        return found->second->getRootDataObject();

    // The name is both folder and file: "shop" gives shop/shop.json below the cache root.
    const std::string path = getCacheRootPath() + "/" + name + "/" + name + ".json";
    IFileManager* const files = getLibraryGlobal()->getFileManager();
    std::vector<char> bytes;
    if (!files || !files->fileExistsAtPath(path.c_str()) || !files->readFromFile(path.c_str(), bytes))
        return nullptr;
    auto reader = std::make_unique<CJSONReader>();
    if (!reader->parse(&bytes))
    {
        // The failed reader is not stored, so the next request reads the file again.
        engine::noteDamaged(path);
        return nullptr;
    }
    return m_readers.emplace(name, std::move(reader)).first->second->getRootDataObject();
}

IDataObject* CSettingManager::get(const char* name)
{
    IDataObject* const root = getRoot(name);
    return root ? root->getObject("data") : nullptr;
}

void CSettingManager::clearSetting(const char* name)
{
    if (name)
        m_readers.erase(name);
}

void CSettingManager::clearAll()
{
    m_readers.clear();
}
}
