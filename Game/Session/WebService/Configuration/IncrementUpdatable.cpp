/*
 * Brings one configuration up to date, from a whole document or from the cached one plus changes.
 * The constructor chooses the address, process() supplies the documents, and the derived
 * internalProcess makes the items between internalProcessPre and internalProcessPost. The last
 * step merges, checks and saves them. A flag in the web context marks the time in which changes
 * are being applied.
 */
#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Framework/Serialize/IDataReader.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

IncrementUpdatable::IncrementUpdatable(const char* configName, const char* requestType)
    : m_pConfiguration(getApp()->getConfigurationManager()->get(configName))
{
    // The choice is made once, so the configuration's addresses must be set before this object is
    // constructed.
    m_bDelta = !m_pConfiguration->getDeltaDataURL().empty();
    initWithUrl(getApp()->getWebContext()->getServiceURL() +
                (m_bDelta ? m_pConfiguration->getDeltaDataURL() : m_pConfiguration->getFullDataURL()));
    setRequestType(requestType);
}

void IncrementUpdatable::process(Zentik::IDataObject* reply)
{
    if (!m_bDelta)
        return internalProcess(reply, nullptr);
    // The buffer and the reader, which owns the cached document, end with this method. Items must
    // not keep pointers into that document.
    std::vector<char> cached;
    const std::unique_ptr<Zentik::IDataReader> reader(CQMObjectFactory::createDataReader(getProtocolType()));
    if (m_pConfiguration->load(cached) && reader->parse(&cached))
        internalProcess(reader->getRootDataObject(), reply);
    else
        setError(LogCategory::UserData, ErrorCode::ReplyUnusable, "Failed to load from cache.");
}

void IncrementUpdatable::process(Zentik::IDataObject* document, Zentik::IDataObject* changes)
{
    internalProcess(document, changes);
}

Zentik::IDataObject* IncrementUpdatable::getItems(Zentik::IDataObject* document, const char* complaint)
{
    Zentik::IDataObject* const items = Zentik::getMember(document, "data");
    if (items && items->isDictionary())
        return items;
    setError(LogCategory::UserData, ErrorCode::ConfigurationUnusable, complaint);
    return nullptr;
}

void IncrementUpdatable::internalProcessPre(Zentik::IDataObject*, Zentik::IDataObject* changes)
{
    getApp()->getWebContext()->setIncrementUpdating(changes != nullptr);
}

void IncrementUpdatable::internalProcessPost(Zentik::IDataObject*, Zentik::IDataObject* changes,
                                             engine::Dictionary* items)
{
    // The merge comes before the check for emptiness, so that the check sees the final items.
    if (changes)
        CConfigDiff::merge(items, std::atoi(m_pConfiguration->getLocalVersion().c_str()), changes, this);
    // Cleared ahead of the returns below, so that none of them leaves the flag set.
    getApp()->getWebContext()->setIncrementUpdating(false);
    // A configuration that comes as a file is its own cache.
    if (getApp()->getConfigurationManager()->getDownloadFromCDN())
        return;
    if (!items->count())
    {
        setError(LogCategory::UserData, ErrorCode::ConfigurationUnusable,
                 (m_pConfiguration->getConfigName() + " config is empty.").c_str());
        return;
    }
    // Without a list of changes nothing was brought up to date: the next start asks again.
    if (!m_pConfiguration->isNeedUpdate() || (changes && !changes->isArray()))
        return;
    // A whole reply is saved as it came. A reply with changes holds only those, so the merged
    // items are written instead.
    if (!(changes ? saveMerged(items) : m_pConfiguration->save(getResponseData().data(), getResponseSize())))
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::Config,
                                                     "Failed to save %s to local.",
                                                     m_pConfiguration->getConfigName().c_str());
}

bool IncrementUpdatable::saveMerged(engine::Dictionary* items)
{
    engine::Dictionary* const document = engine::Dictionary::create();
    // Under "data", where getItems looks when the cache is loaded for the next changes.
    document->setObject(items, "data");
    return m_pConfiguration->save(document);
}
