#pragma once

#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/Configuration/CConfigDiff.h"

#include <string>

namespace Zentik
{
class CConfiguration;
class CResourceDownloadCollection;
class IDataReader;
}

/// The base of the large configurations: fetches a whole one or what has changed, has its items made, and keeps it.
class IncrementUpdatable : public CWebService, public IConfigDiffCallback
{
public:
    IncrementUpdatable(const char* configName, const char* requestType);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    /// For a document that didn't come as a reply. Null for no changes.
    virtual void process(Zentik::IDataObject* document, Zentik::IDataObject* changes);

    // Every internalProcess() begins with the first and ends with the second.

    virtual void internalProcessPre(Zentik::IDataObject* document, Zentik::IDataObject* changes);
    virtual void internalProcessPost(Zentik::IDataObject* document, Zentik::IDataObject* changes,
                                     engine::Dictionary* items);
    virtual void internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes) = 0;

    // Configurations that come as files

    /// Empty for a configuration that doesn't.
    static std::string getDownloadName(const std::string& configName, bool diff);
    /// Forced, the present file counts as broken.
    static void addDownloadRes(Zentik::CResourceDownloadCollection* downloads, const std::string& configName, bool diff,
                               bool forced);
    /// The root of the document, null with an error text. The caller deletes the reader, which owns the document.
    static Zentik::IDataObject* loadConfig(const std::string& configName, bool diff, Zentik::IDataReader*& reader,
                                           std::string& error, bool serverEncrypted);
    /// Reads the catalogue and the stories. True at once while they don't come as files.
    static bool loadPMConfigs(std::string& error);

protected:
    /// The document's items. Null without any, and then the request has the error: what the game knows must stay.
    Zentik::IDataObject* getItems(Zentik::IDataObject* document, const char* complaint);

    bool m_bDelta = false; ///< only what has changed is fetched
    Zentik::CConfiguration* m_pConfiguration = nullptr;

private:
    bool saveMerged(engine::Dictionary* items);
};
