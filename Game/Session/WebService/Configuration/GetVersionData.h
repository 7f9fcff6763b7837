#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

/// Asks which configurations are current and where they are, and for many switches of the client. Other replies carry
/// the same document: then it is only processed here.
class GetVersionData : public CWebService
{
public:
    /// At the start of the game everything applies; later not the log, the resource servers, the features and the way
    /// between the farms.
    explicit GetVersionData(bool fullApply);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

    /// The reply to another request has the document too. False when something is wrong with it: then the request gets
    /// the error.
    static bool apply(Zentik::IDataObject* document, CWebService& request);
    /// So it is with the list of script features, which may be null.
    static void applyFeatures(Zentik::IDataObject* list);

    void parseUpdatingGiftVersion(Zentik::IDataObject* gifts, const std::string& applicationVersion);
    void parseConfigVersion(Zentik::IDataObject* root, Zentik::IDataObject* configVersion);
    void parseLanguage(Zentik::IDataObject* languages);
    void parseLogConfig(Zentik::IDataObject* log);
    void parseHttpConfig(Zentik::IDataObject* root);
    /// These servers take the place of all earlier ones.
    static void parseResourceServerConfig(Zentik::IDataObject* servers);

protected:
    bool m_bFullApply;

private:
    std::string parseStore(Zentik::IDataObject* root);
    void parseSwitches(Zentik::IDataObject* root);
};
