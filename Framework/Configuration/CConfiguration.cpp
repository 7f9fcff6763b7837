#include "Framework/Configuration/CConfiguration.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/PropertyList.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Cryptor/CDesDecryptor.h"
#include "Framework/Cryptor/CDesEncryptor.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Library/Files/IFileManager.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/Text.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <cstdio>
#include <cstring>

namespace Zentik
{
namespace
{
static_assert(sizeof(CONFIGURATION_KEY) == 9, "the cipher takes keys of 8 characters");

/// Enciphered files begin with these letters.
constexpr char magic[] = {'Z', 'K', 'C', 'K'};
/// Marks a file that counts as enciphered but is read as it is.
constexpr uint32_t plainMark = 1111;

std::string cachedPath(const std::string& fileName)
{
    return fileName.empty() ? "" : getEngine()->getConfigurationManager()->getCacheRootPath() + "/" + fileName;
}

/// Without a root the packaged files are meant.
std::string shippedPath(const std::string& fileName)
{
    const std::string& root = getEngine()->getResourceManager()->getBuiltInRootPath();
    return (root.empty() ? "" : root + "/") + "config/" + fileName;
}

bool hasFile(const std::string& path)
{
    return getEngine()->getFileManager()->fileExistsAtPath(path.c_str());
}

/// Where the user defaults keep the version of a cached file.
CStringBuffer<128> versionKey(const std::string& name)
{
    return CStringBuffer<128>("CONFIG_VERSION_%s", name.c_str());
}

void storeVersion(const std::string& name, const std::string& version)
{
    engine::UserDefaults* const defaults = getEngine()->getUserContext()->getUserDefault();
    defaults->setString(versionKey(name), version);
    defaults->flush();
}

std::string storedVersion(const std::string& name)
{
    return getEngine()->getUserContext()->getUserDefault()->getString(versionKey(name));
}

/// Gives the caller an array of its own.
unsigned char* copyOf(const CCryptor& cipher, size_t room, size_t offset)
{
    auto* const bytes = new unsigned char[room];
    if (cipher.getProcessedBuffSize())
        std::memcpy(bytes + offset, cipher.getProcessedBuffData(), cipher.getProcessedBuffSize());
    return bytes;
}
}

CConfiguration::CConfiguration(const char* name) : m_configName(name ? name : "") {}

void CConfiguration::init(const char* cacheFileName)
{
    setCacheFileName(cacheFileName);
    if (hasCache())
        m_localVersion = storedVersion(m_configName);
    else
        getBuiltInVersion(m_localVersion);
}

bool CConfiguration::setCacheFileName(const char* name)
{
    return assignUnlessNull(m_cacheFileName, name);
}

bool CConfiguration::setRemoteVersion(const char* version)
{
    return assignUnlessNull(m_remoteVersion, version);
}

bool CConfiguration::setConfigName(const char* name)
{
    return assignUnlessNull(m_configName, name);
}

bool CConfiguration::hasCache(const char* fileName) const
{
    return hasFile(cachedPath(fileName ? fileName : m_cacheFileName));
}

bool CConfiguration::isEncrypted(const char* fileName) const
{
    std::FILE* const file = std::fopen(cachedPath(fileName ? fileName : m_cacheFileName).c_str(), "rb");
    uint32_t mark = 0;
    const bool isRead = file && std::fread(&mark, sizeof(mark), 1, file) == 1;
    if (file)
        std::fclose(file);
    return isRead && (mark == getCryptoId() || mark == plainMark);
}

bool CConfiguration::isNeedUpdate() const
{
    return !hasCache() || !isEncrypted() || m_localVersion != m_remoteVersion;
}

void CConfiguration::getBuiltInVersion(std::string& version) const
{
    version.clear();
    const std::string versions = shippedPath("app_config.plist");
    if (m_cacheFileName.empty() || !hasFile(shippedPath(m_cacheFileName)) || !hasFile(versions))
        return;
    const engine::Dictionary* const list = engine::readPropertyList(versions);
    const std::string key = m_cacheFileName + "_version_" + getEngine()->getLocalizationManager()->getCurrentLanguage();
    if (const auto* const text = list ? dynamic_cast<engine::String*>(list->objectForKey(key)) : nullptr)
        version = text->text();
}

void CConfiguration::clearLocalVersion()
{
    m_localVersion.clear();
    storeVersion(m_configName, "");
}

bool CConfiguration::save(const void* data, size_t size, const char* version, const char* fileName)
{
    unsigned char* bytes = nullptr;
    size_t count = 0;
    if (!encrypt(data, size, &bytes, count))
        return false;
    const std::unique_ptr<unsigned char[]> envelope(bytes);
    const std::string path = cachedPath(fileName ? fileName : m_cacheFileName);
    // A game killed in between must not take the new file for the old version: differences would apply to it twice.
    storeVersion(m_configName, "");
    if (!getEngine()->getFileManager()->writeToFile(path.c_str(), reinterpret_cast<const char*>(bytes), count))
    {
        storeVersion(m_configName, m_localVersion);
        return false;
    }
    m_localVersion = version ? version : m_remoteVersion;
    storeVersion(m_configName, m_localVersion);
    return true;
}

bool CConfiguration::save(engine::Object* object, const char* fileName)
{
    if (!object)
        return false;
    rapidjson::Document document(rapidjson::kObjectType);
    CJSONWriter::ccObjToJSON(document, document, object);
    rapidjson::StringBuffer text;
    CJSONWriter(document, document).toStr(text);
    return save(text.GetString(), text.GetSize(), nullptr, fileName);
}

bool CConfiguration::load(std::vector<char>& out, const char* fileName)
{
    IFileManager* const files = getEngine()->getFileManager();
    const std::string cached = cachedPath(fileName ? fileName : m_cacheFileName);
    if (!hasFile(cached))
        return files->readFromFile(shippedPath(m_cacheFileName).c_str(), out);
    if (!files->readFromFile(cached.c_str(), out))
        return false;

    // What can't be deciphered is handed out as it is. The zero byte behind it is no part of the file.
    unsigned char* bytes = nullptr;
    size_t size = 0;
    if (!decrypt(out.data(), out.size() - 1, &bytes, size))
        return true;
    const std::unique_ptr<unsigned char[]> plain(bytes);
    out.assign(bytes, bytes + size);
    out.push_back(0);
    return true;
}

uint32_t CConfiguration::getCryptoId()
{
    uint32_t id;
    std::memcpy(&id, magic, sizeof(id));
    return id;
}

bool CConfiguration::encrypt(const void* data, size_t size, unsigned char** out, size_t& outSize)
{
    CDesEncryptor cipher;
    cipher.setKey(CONFIGURATION_KEY);
    if (!out || !cipher.processBuffer(data, size))
        return false;
    outSize = sizeof(magic) + cipher.getProcessedBuffSize();
    *out = copyOf(cipher, outSize, sizeof(magic));
    std::memcpy(*out, magic, sizeof(magic));
    return true;
}

bool CConfiguration::decrypt(const void* data, size_t size, unsigned char** out, size_t& outSize)
{
    if (!data || !out || size < sizeof(magic) || std::memcmp(data, magic, sizeof(magic)) != 0)
        return false;
    CDesDecryptor cipher;
    cipher.setKey(CONFIGURATION_KEY);
    if (!cipher.processBuffer(static_cast<const char*>(data) + sizeof(magic), size - sizeof(magic)))
        return false;
    outSize = cipher.getProcessedBuffSize();
    *out = copyOf(cipher, outSize, 0);
    return true;
}
}
