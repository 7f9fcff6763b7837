#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CRemoteResource.h"

#include <string>
#include <unordered_map>

namespace Zentik
{
class IDataObject;

/// All downloadable resources by name, with their versions. Once there, an entry stays. Main thread.
class CRemoteResourceTable
{
public:
    virtual ~CRemoteResourceTable() = default;
    virtual void dump() {}

    /// Null when there is none.
    CRemoteResource* getRemoteResource(const char* name) const;
    /// Made when it is missing. An entry that has a local path already stays as it is. Null for a null text.
    CRemoteResource* getRemoteResource(const char* name, const char* localPath, ResourceType type, bool canBeIgnore);

    /// Adds or updates an entry. The texts may be null; the remote one is "tag#size#md5" or a tag.
    void fillTable(const char* name, const char* remoteText, const char* localText);
    /// Leaves what the text doesn't say.
    static void parseVersionInfo(const std::string& text, std::string& version, unsigned& size, std::string& md5);

    /// Reads which versions are on the device. To be called before the remote versions arrive.
    void loadLocalVersionInfo();
    /// Leaves out the names with the pattern in them, which may be null.
    void loadLocalVersionInfo(IDataObject* dictionary, const char* excludePattern);
    /// Reads which versions the server offers.
    void readRemoteVersionInfo(IDataObject* dictionary);
    /// Writes down which versions are on the device.
    void saveLocalVersionInfo();
    const char* getLocalVersionInfoPath(std::string& path) const;
    /// As if nothing were on the device.
    void clearLocalVersion();

private:
    CRemoteResource* add(const char* name, const char* localPath, ResourceType type, bool canBeIgnore);

    std::unordered_map<std::string, engine::Ref<CRemoteResource>> m_entries;
    std::string m_branch;        ///< of the content; what the server offers for it wins
    unsigned m_savedChanges = 0; ///< the changes of local versions that are written down
};
}
