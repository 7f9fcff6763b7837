#pragma once

#include "Game/Common/VersionNumber.h"
#include "Game/Session/WebService/CWebService.h"

#include <string>

namespace Zentik
{
class IDataDictMember;
}

/// The game's first request: which server is for this application, and whether there is a newer one. Callers read the
/// fields after success.
class GetVersionCheck : public CWebService
{
public:
    /// The document lies at two places.
    explicit GetVersionCheck(bool alternativeCdn);

    bool process(const char* text) override;
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    /// No server is for this application, or there is a newer one.
    bool showUpdateLayer() const { return !m_bServerMatched || m_bHasNewVersion; }

    VersionNumber m_newVersion;
    std::string m_strUpdateNotesUrl;
    std::string m_strServerUrl;
    std::string m_strStoreUrl;
    std::string m_strPackageUrl;
    std::string m_strAnnouncementUrl;
    std::string m_strUpdateTitle;
    bool m_bServerMatched = false;
    bool m_bHasNewVersion = false;
    int m_nDisplayPerDay = 2; ///< how often the update may be offered
    std::string m_strServersJson;
    std::string m_strNewVersionJson;
    bool m_bNetAnalysisOpen = false;
    std::string m_strNetAnalysisUrl53;
    int m_nNetAnalysisThresholdMs = 0;
    int m_nNetAnalysisRatioTo53 = 0;

protected:
    void processFallback(Zentik::IDataObject* server);
    void processNetAnalysis(Zentik::IDataObject* server);
    void handle(Zentik::IDataDictMember* member, VersionNumber& applicationVersion);
};
