/*
 * Keeps one entry for each resource name and merges into it what the device has and what the
 * server offers. Both lists go through fillTable, the local one first; a later request with a
 * local path completes an entry that a list has made. Saving writes the local versions as a
 * property list of versioned file names, which loadLocalVersionInfo reads back. A counter of
 * version changes decides whether writing is needed.
 */
#include "Framework/Resourcing/CRemoteResourceTable.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Util/Text.h"

#include <charconv>
#include <limits>

namespace Zentik
{
namespace
{
constexpr const char* versionFile = "resourceVersion.plist";
constexpr const char* branchFile = "config/branch";

/// 0 for anything but a number.
unsigned readSize(const std::string& text)
{
    unsigned size = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), size);
    // from_chars leaves the 0 when a number is too large, and 0 means that the server didn't say,
    // so the largest value stands in.
    return result.ec == std::errc::result_out_of_range ? std::numeric_limits<unsigned>::max() : size;
}

/// Whether one of the files is the resource's own, or lies in its folder.
bool hasAny(const CRemoteResource* resource, const std::set<std::string>& files)
{
    std::string place;
    getEngine()->getResourceManager()->getFullLocalPath(resource, place);
    // The "/" test keeps neighbours apart: "ui/shop" owns "ui/shop/a.png" but not
    // "ui/shop2/a.png".
    const auto isOwn = [&place](const std::string& file)
    { return file.starts_with(place) && (file.size() == place.size() || file[place.size()] == '/'); };
    // An empty place would be the start of each file name and so match any absolute path.
    return !place.empty() && std::any_of(files.begin(), files.end(), isOwn);
}
}

CRemoteResource* CRemoteResourceTable::getRemoteResource(const char* name) const
{
    const auto entry = m_entries.find(name ? name : "");
    return entry == m_entries.end() ? nullptr : entry->second.get();
}

// An entry made by fillTable has no local path and counts as a zip for the time being; the first
// request with a path settles both. The flag canBeIgnore is used only for a new entry, and an
// existing one keeps its own.
CRemoteResource* CRemoteResourceTable::getRemoteResource(const char* name, const char* localPath, ResourceType type,
                                                         bool canBeIgnore)
{
    if (!name || !localPath)
        return nullptr;
    CRemoteResource* resource = getRemoteResource(name);
    if (!resource)
    {
        resource = add(name, localPath, type, canBeIgnore);
        // Scripts that the server doesn't vouch for aren't fetched.
        resource->setCheckMd5(std::string_view(localPath).starts_with("scripts/"));
    }
    else if (!resource->getLocalPath())
    {
        resource->setLocalPath(localPath);
        resource->setResourceType(type);
    }
    return resource;
}

CRemoteResource* CRemoteResourceTable::add(const char* name, const char* localPath, ResourceType type, bool canBeIgnore)
{
    auto* const resource = new CRemoteResource(name, localPath, nullptr, nullptr, type, canBeIgnore);
    // This would replace an entry of the same name and drop the table's reference to it, so both
    // callers look the name up first.
    m_entries[name] = engine::Ref<CRemoteResource>::adopt(resource);
    return resource;
}

void CRemoteResourceTable::fillTable(const char* name, const char* remoteText, const char* localText)
{
    if (!name || !*name)
        return;
    std::string version;
    unsigned size = 0;
    std::string md5;
    parseVersionInfo(remoteText ? remoteText : "", version, size, md5);

    CRemoteResource* resource = getRemoteResource(name);
    if (!resource)
        resource = add(name, nullptr, ResourceTypeZip, false);
    if (localText && *localText)
        resource->setLocalVersion(localText);
    if (!version.empty())
        resource->setRemoteVersion(version.c_str());
    // Size and digest are set even without a remote text, then to 0 and empty. Reading local
    // versions after the remote ones would therefore wipe what the server said.
    resource->setFileSize(size);
    resource->setMD5(md5);
}

void CRemoteResourceTable::parseVersionInfo(const std::string& text, std::string& version, unsigned& size,
                                            std::string& md5)
{
    if (text.empty())
        return;
    std::vector<std::string> pieces;
    stringSplit(text.c_str(), "#", pieces);
    // Anything but three pieces is taken whole as the version, and size and digest stay as the
    // caller set them.
    if (pieces.size() != 3)
    {
        version = text;
        return;
    }
    version = pieces[0];
    size = readSize(pieces[1]);
    md5 = pieces[2];
}

void CRemoteResourceTable::loadLocalVersionInfo()
{
    std::string branch;
    // Read before the early returns below, because readRemoteVersionInfo needs the branch even
    // when no version list is found.
    if (engine::Files::read(branchFile, branch) && !branch.empty())
        m_branch = branch;

    std::string path;
    IFileManager* const files = getEngine()->getFileManager();
    if (!files->isValidPath(getLocalVersionInfoPath(path)))
        return;
    if (!files->fileExistsAtPath(path.c_str()))
    {
        getEngine()->getDefaultLogger()->writeFormatLog(
            LogWarning, LogCategory::Resource, "Local resources version info not existed path=%s", path.c_str());
        path = versionFile;
    }
    const engine::Dictionary* const versions = engine::readPropertyList(path);
    if (!versions)
        return;
    // The values are versioned file names such as "ui/shop_3f9a.zip", from which setLocalVersion
    // keeps "_3f9a". Values that aren't strings are passed over.
    for (const auto& [name, version] : *versions)
        if (const auto* const text = dynamic_cast<const engine::String*>(version.get()))
            fillTable(name.c_str(), nullptr, text->c_str());
}

void CRemoteResourceTable::loadLocalVersionInfo(IDataObject* dictionary, const char* excludePattern)
{
    for (const auto [name, version] : DataMembers(dictionary))
        if (!isSubString(name, excludePattern))
            fillTable(name, nullptr, version->getString());
}

void CRemoteResourceTable::readRemoteVersionInfo(IDataObject* dictionary)
{
    for (const auto [name, version] : DataMembers(dictionary))
        if (*name != '_')
            fillTable(name, version->getString(), nullptr);
    if (m_branch.empty())
        return;
    // Comes after the general versions, so that those of the branch overwrite them.
    for (const auto [name, version] : DataMembers(getMember(dictionary, m_branch.c_str())))
        fillTable(name, version->getString(), nullptr);
}

void CRemoteResourceTable::saveLocalVersionInfo()
{
    // Else what was damaged on the phone would count as current, and never be fetched again.
    if (const std::set<std::string> damaged = engine::takeDamaged(); !damaged.empty())
        for (const auto& [name, resource] : m_entries)
            if (hasAny(resource, damaged))
                resource->setLocalVersion(nullptr);

    // The list is long and writing it takes time, but each closing of the shop asks for it.
    const unsigned changes = CRemoteResource::getLocalVersionChanges();
    // The counter is read after the damaged resources have lost their versions, so that such a
    // loss counts as a change and is written. Loading versions raises it too, so the first save
    // after that writes the list.
    if (m_entries.empty() || changes == m_savedChanges)
        return;
    const auto versions = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    for (const auto& [name, resource] : m_entries)
    {
        // Must be new for each resource, because getRealLocalVersion leaves the text alone when
        // there is no local version; a reused one would carry over the name before.
        std::string version;
        resource->getRealLocalVersion(version);
        if (!version.empty())
            versions->setObject(engine::Ref<engine::String>::adopt(new engine::String(version)), name);
    }
    // Who has cleared all that was downloaded has removed the folder, too.
    getEngine()->getFileManager()->createDirectoryAtPath(
        getEngine()->getConfigurationManager()->getCacheRootPath().c_str());
    std::string path;
    // Remembered only on success, so the next call tries again after a failed write.
    if (engine::writePropertyList(versions, getLocalVersionInfoPath(path)))
        m_savedChanges = changes;
}

const char* CRemoteResourceTable::getLocalVersionInfoPath(std::string& path) const
{
    path = getEngine()->getConfigurationManager()->getCacheRootPath() + "/" + versionFile;
    return path.c_str();
}

// Entries, paths and remote versions stay. Each version dropped raises the counter, so the next
// save writes the shorter list.
void CRemoteResourceTable::clearLocalVersion()
{
    for (const auto& [name, resource] : m_entries)
        resource->setLocalVersion(nullptr);
}
}
