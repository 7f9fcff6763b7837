#include "Game/Session/WebService/Delegate/GetAccountData.h"

#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"

GetAccountData::GetAccountData(bool firstParty)
{
    CAccountManager* const accounts = controllers()->getAccountManager();
    setServiceURL(accounts->getAccountServerUrl().c_str());
    setRequestType("GetAccountData");
    setWebMethod(Zentik::WebMethodPost);
    addHeader("Content-Type: application/json");
    addHeader("Xapp: qms-cn");
    addParameter("identifier", getApp()->getDeviceContext()->getAndroidId().c_str());
    addParameter("channel_alias", accounts->getChannelAlias().c_str());
    if (firstParty)
        return;
    addHeader(("Xtoken: " + GlobalData::instance()->getAccessToken()).c_str());
    addParameter("channel_parameter", accounts->getChannelParams().c_str());
}

void GetAccountData::addParameter(const char* name, const char* value)
{
    std::erase_if(m_parameters, [&](const auto& parameter) { return parameter.first == name; });
    m_parameters.emplace_back(name, value);
    const std::string body = Zentik::CJSONWriter::textsToJSON(m_parameters);
    setPostData(body.c_str(), body.size());
}
