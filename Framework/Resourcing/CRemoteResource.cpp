/*
 * Turns version tags into file names and back for one downloadable resource. Incoming versions,
 * whole file names or bare tags, are cut down to the tag by retrieveVersion, and the methods that
 * build a name or URL put it back before the extension of the remote path. A change of the local
 * version raises a counter shared by all resources, by which the table sees whether it must save.
 */
#include "Framework/Resourcing/CRemoteResource.h"

#include <string_view>
#include <utility>

namespace Zentik
{
namespace
{
std::string insertBeforeExtension(std::string path, const std::string& version)
{
    const size_t dot = path.rfind('.');
    return dot == path.npos ? path : path.insert(dot, version);
}
}

CRemoteResource::CRemoteResource(const char* remotePath, const char* localPath, const char* remoteVersion,
                                 const char* localVersion, ResourceType type, bool canBeIgnore)
    : m_resourceType(type), m_canBeIgnore(canBeIgnore)
{
    setRemotePath(remotePath);
    setLocalPath(localPath);
    setRemoteVersion(remoteVersion);
    setLocalVersion(localVersion);
}

void CRemoteResource::setRemoteVersion(const char* version)
{
    m_remoteVersion = retrieveVersion(version);
}

void CRemoteResource::setLocalVersion(const char* version)
{
    Text tag = retrieveVersion(version);
    // Setting the same version again must not raise the counter, or the table would be written for
    // nothing.
    if (tag == m_localVersion)
        return;
    m_localVersion = std::move(tag);
    ++s_localVersionChanges;
}

// Gives "_3f9a" for both "ui/shop_3f9a.zip" and "_3f9a", but nothing for "shop_3f9a": without a
// dot, the last underscore must be the first character.
std::optional<std::string> CRemoteResource::retrieveVersion(const char* text)
{
    const std::string_view name = text ? text : "";
    const size_t dot = name.rfind('.');
    const size_t tag = name.rfind('_');
    if (tag == name.npos)
        return std::nullopt;
    if (dot == name.npos)
        return tag == 0 ? std::optional<std::string>(name) : std::nullopt;
    return tag < dot ? std::optional<std::string>(name.substr(tag, dot - tag)) : std::nullopt;
}

void CRemoteResource::getRealLocalVersion(std::string& out) const
{
    if (m_localVersion && !m_localVersion->empty())
        out = insertBeforeExtension(m_remotePath.value_or(""), *m_localVersion);
}

void CRemoteResource::getFullRemoteURL(std::string& out, const char* server) const
{
    const std::string path = m_remotePath.value_or("");
    const std::string base = server ? server : "";
    // Without a server the output stays untouched, even when the path is a whole URL.
    if (base.empty() && !path.empty())
        return;
    if (m_resourceType == ResourceTypeUrl)
        out = path;
    else
        out = base + insertBeforeExtension(path, m_remoteVersion ? *m_remoteVersion : m_localVersion.value_or(""));
}
}
