#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

namespace engine
{
class Object;
}

namespace Zentik
{
/// One data file that is downloaded, cached in enciphered form and also shipped with the application. Without a file
/// name a call means the configuration's own cache file.
class CConfiguration
{
public:
    explicit CConfiguration(const char* name);
    virtual ~CConfiguration() = default;

    /// Names the cache file and finds out its version.
    void init(const char* cacheFileName);

    /// False, and the old one stays, for null.
    bool setCacheFileName(const char* name);
    bool setRemoteVersion(const char* version);
    bool setConfigName(const char* name);
    const std::string& getCacheFileName() const { return m_cacheFileName; }
    const std::string& getRemoteVersion() const { return m_remoteVersion; }
    const std::string& getConfigName() const { return m_configName; }
    virtual const std::string& getLocalVersion() const { return m_localVersion; }

    /// Where the whole file and where its changes can be had.
    void setFullDataURL(const char* url) { m_fullDataURL = url ? url : ""; }
    const std::string& getFullDataURL() const { return m_fullDataURL; }
    void setDeltaDataURL(const char* url) { m_deltaDataURL = url ? url : ""; }
    const std::string& getDeltaDataURL() const { return m_deltaDataURL; }

    bool hasCache(const char* fileName = nullptr) const;
    bool isEncrypted(const char* fileName = nullptr) const;
    bool isNeedUpdate() const;
    void getBuiltInVersion(std::string& version) const;
    void clearLocalVersion();

    /// Caches the data. Without a version, the remote one is recorded for it.
    bool save(const void* data, size_t size, const char* version = nullptr, const char* fileName = nullptr);
    /// As JSON.
    bool save(engine::Object* object, const char* fileName = nullptr);
    /// The cached copy, else the shipped one, followed by one zero byte.
    bool load(std::vector<char>& out, const char* fileName = nullptr);

    /// The first four bytes of an enciphered file as a number.
    static uint32_t getCryptoId();
    /// The caller deletes the output with delete[].
    static bool encrypt(const void* data, size_t size, unsigned char** out, size_t& outSize);
    static bool decrypt(const void* data, size_t size, unsigned char** out, size_t& outSize);

private:
    std::string m_cacheFileName;
    std::string m_remoteVersion;
    std::string m_configName;
    std::string m_fullDataURL;
    std::string m_deltaDataURL;
    std::string m_localVersion;
};
}
