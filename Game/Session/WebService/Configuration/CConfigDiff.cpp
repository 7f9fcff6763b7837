/*
 * Applies lists of versioned changes to a dictionary of configuration items, and compares
 * configuration versions with those of the server. merge parses the entries newer than the local
 * version and walks them from last to first, while a shared set of ids keeps older entries from
 * overwriting newer ones. The version functions go through the versionKeys table: local versions
 * are sent with a request, and remote versions are compared with what the server offers.
 */
#include "Game/Session/WebService/Configuration/CConfigDiff.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/Configuration/VersionKeys.h"

#include <algorithm>

using Zentik::DataElements;
using Zentik::DataMembers;

namespace
{
Zentik::CConfiguration* getConfiguration(const char* name)
{
    return getApp()->getConfigurationManager()->get(name);
}

/// Those that come as files bring their own versions.
bool isOneOld(std::initializer_list<const char*> names)
{
    return !getApp()->getConfigurationManager()->getDownloadFromCDN() &&
           std::ranges::any_of(names, [](const char* name) { return getConfiguration(name)->isNeedUpdate(); });
}
}

void CConfigDiff::merge(engine::Dictionary* items, int localVersion, Zentik::IDataObject* document,
                        IConfigDiffCallback* parser)
{
    std::vector<CConfigDiff> changes;
    if (!items || !parser || !parse(changes, localVersion, document))
        return;
    // The last word about an item counts.
    std::set<std::string> touchedIds;
    // Entries are not sorted, so the document must list them from oldest to newest. If version 4
    // updates item 12 and version 5 removes it, 5 goes first, removes 12 and claims the id, and
    // the update from 4 is skipped.
    for (auto change = changes.rbegin(); change != changes.rend(); ++change)
        change->mergeTo(items, parser, touchedIds);
}

bool CConfigDiff::parse(std::vector<CConfigDiff>& out, int localVersion, Zentik::IDataObject* document)
{
    if (!document || !document->isArray())
        return false;
    for (Zentik::IDataObject* const element : DataElements(document))
    {
        CConfigDiff change;
        // The local version itself is excluded: with 7 here, entries 7 and 8 leave just 8.
        // Malformed entries are dropped without failing the list.
        if (parseOneDiff(change, element) && change.getVersionNum() > localVersion)
            out.push_back(std::move(change));
    }
    return true;
}

bool CConfigDiff::parseOneDiff(CConfigDiff& out, Zentik::IDataObject* element)
{
    if (!element || !element->isDictionary() || !element->hasKey("version"))
        return false;
    out.setVersionNum(element->tryGetInt32("version", 0));
    out.m_added = element->getObject("added");
    out.m_updated = element->getObject("updated");
    // Ids are kept as text because the dictionary is keyed by strings. Zero and negative numbers
    // are dropped.
    for (Zentik::IDataObject* const id : DataElements(element->getObject("removed")))
        if (const int number = id->tryGetInt32(); number > 0)
            out.m_removedIds.push_back(std::to_string(number));
    return true;
}

void CConfigDiff::mergeTo(engine::Dictionary* items, IConfigDiffCallback* parser,
                          std::set<std::string>& touchedIds) const
{
    // Removal goes first, then additions, then updates. Within one version an id that is both
    // removed and added therefore stays removed.
    for (const std::string& id : m_removedIds)
        if (touchedIds.insert(id).second)
            items->removeObjectForKey(id);
    internalMergeTo(items, parser, m_added, touchedIds);
    internalMergeTo(items, parser, m_updated, touchedIds);
}

void CConfigDiff::internalMergeTo(engine::Dictionary* items, IConfigDiffCallback* parser, Zentik::IDataObject* changed,
                                  std::set<std::string>& touchedIds) const
{
    // The id is claimed before the item is made. If parseItem returns null, the present item stays
    // and older changes to that id are skipped as well.
    for (const auto [id, value] : DataMembers(changed))
        if (touchedIds.insert(id).second)
            if (engine::Object* const item = parser->parseItem(id, value))
                items->setObject(item, id);
}

void CConfigDiff::addConifgVersionParams(CWebService* request, bool asData)
{
    for (const VersionKeys& keys : versionKeys)
    {
        // Sends the local version, whereas checkConfigUpdate compares against the remote one.
        const std::string& version = getConfiguration(keys.configuration)->getLocalVersion();
        if (asData)
            request->addDataParam(keys.version, version.c_str());
        else
            request->addEntry(keys.version, version.c_str());
    }
}

bool CConfigDiff::checkConfigUpdate(Zentik::IDataObject* versions)
{
    if (!versions)
        return false;
    const auto isNewer = [versions](const VersionKeys& keys)
    {
        const std::string offered = versions->getString(keys.version, "");
        const std::string& known = getConfiguration(keys.configuration)->getRemoteVersion();
        // Any difference counts, not just a higher version: offered "3" against known "4" is a
        // match. An empty version on either side says nothing and triggers no reload.
        return keys.isWorthReload && !offered.empty() && !known.empty() && offered != known;
    };
    return std::ranges::any_of(versionKeys, isNewer);
}

bool CConfigDiff::isConfigUpdated()
{
    return isStoreNeedUpdate() || isStoryNeedUpdate() || getConfiguration("config_in_one")->isNeedUpdate() ||
           getConfiguration("resource_version")->isNeedUpdate();
}

bool CConfigDiff::isStoreNeedUpdate()
{
    return isOneOld({"store_ori", "store_lang"});
}

bool CConfigDiff::isStoryNeedUpdate()
{
    return isOneOld({"story_ori", "story_lang"});
}
