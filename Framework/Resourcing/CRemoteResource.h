#pragma once

#include "Engine/Base/Object.h"

#include <optional>
#include <string>
#include <vector>

namespace Zentik
{
/// How a downloaded resource is stored, unpacked and checked. Callers know the numbers.
enum ResourceType : int
{
    ResourceTypeZip = 0,         ///< unpacked in place of its folder, then deleted
    ResourceTypeNeighborZip = 1, ///< the same
    ResourceTypeFile = 2,        ///< stays as it comes
    ResourceTypeUrl = 3,         ///< the same; its path is a whole URL, and any copy is current
    ResourceTypeKeptZip = 4      ///< unpacked beside itself, and stays
};

/// One downloadable resource with its local and remote version. A version is a tag such as "_3f9a", which stands
/// before the extension of the versioned file name. Workers read it while it is downloaded; it must not change then.
class CRemoteResource : public engine::Object
{
public:
    /// Each text may be null. Versions may come as whole file names.
    CRemoteResource(const char* remotePath, const char* localPath, const char* remoteVersion, const char* localVersion,
                    ResourceType type, bool canBeIgnore);

    virtual ResourceType getResourceType() const { return m_resourceType; }
    virtual void setResourceType(ResourceType type) { m_resourceType = type; }
    /// Whether a batch may do without it.
    virtual bool getCanBeIgnore() const { return m_canBeIgnore; }
    virtual void setCanBeIgnore(bool can) { m_canBeIgnore = can; }
    /// In bytes, 0 when the server didn't say.
    virtual unsigned getFileSize() const { return m_fileSize; }
    virtual void setFileSize(unsigned bytes) { m_fileSize = bytes; }
    /// 32 lower-case hexadecimal digits, empty when the server didn't say.
    virtual const std::string& getMD5() const { return m_md5; }
    virtual void setMD5(const std::string& digest) { m_md5 = digest; }
    virtual bool getCheckMd5() const { return m_checkMd5; }
    virtual void setCheckMd5(bool checks) { m_checkMd5 = checks; }
    /// Whether it is unpacked into its own path instead of the folder that this lies in.
    virtual bool getLocalAsFullPath() const { return m_localAsFullPath; }
    virtual void setLocalAsFullPath(bool full) { m_localAsFullPath = full; }

    /// Its name, and its path below each resource server.
    const char* getRemotePath() const { return get(m_remotePath); }
    void setRemotePath(const char* path) { set(m_remotePath, path); }
    /// Below the resource cache; null until somebody has asked for it.
    const char* getLocalPath() const { return get(m_localPath); }
    void setLocalPath(const char* path) { set(m_localPath, path); }
    /// Null when there is none.
    const char* getRemoteVersion() const { return get(m_remoteVersion); }
    void setRemoteVersion(const char* version);
    const char* getLocalVersion() const { return get(m_localVersion); }
    void setLocalVersion(const char* version);
    /// How often the local version of any resource has changed.
    static unsigned getLocalVersionChanges() { return s_localVersionChanges; }

    /// Cuts the tag out of a versioned file name; a tag alone stays. Nothing when there is none.
    static std::optional<std::string> retrieveVersion(const char* text);

    /// This version of it is now on the device.
    void onResourceUpdated(const char* version)
    {
        setLocalVersion(version);
        m_isFresh = true;
    }
    /// Whether it was fetched since the game started.
    bool isFresh() const { return m_isFresh; }
    /// The versioned name of the stored copy. Leaves the text as it is when there is none.
    void getRealLocalVersion(std::string& out) const;
    /// Where a server keeps it. The server's URL ends with "/".
    void getFullRemoteURL(std::string& out, const char* server) const;

    /// When there are any, only archive entries that end so are unpacked.
    const std::vector<std::string>& getZipMembers() const { return m_zipMembers; }
    void addZipMember(const std::string& member) { m_zipMembers.push_back(member); }
    void clearZipMembers() { m_zipMembers.clear(); }

private:
    using Text = std::optional<std::string>;
    static const char* get(const Text& text) { return text ? text->c_str() : nullptr; }
    static void set(Text& text, const char* value) { text = value ? Text(value) : std::nullopt; }

    inline static unsigned s_localVersionChanges = 0;

    ResourceType m_resourceType;
    bool m_canBeIgnore;
    unsigned m_fileSize = 0;
    std::string m_md5;
    bool m_checkMd5 = true;
    bool m_localAsFullPath = false;
    bool m_isFresh = false;
    Text m_remotePath;
    Text m_remoteVersion;
    Text m_localPath;
    Text m_localVersion;
    std::vector<std::string> m_zipMembers;
};
}
