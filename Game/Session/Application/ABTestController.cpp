/*
 * Brings the content of A/B tests from the server to a Lua script and puts questions about them to
 * the same script. sendABTestRequest sends a GetABTestContent; its reply reaches
 * parseABTestContent, which hands it on. The results are kept on the script's side, so a question
 * asked before the reply can't reflect it.
 */
#include "Game/Session/Application/ABTestController.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebService.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"

namespace
{
constexpr const char* script = "ab_test/controller.lua";

/// Asks for the content of one test.
class GetABTestContent : public CWebService
{
public:
    explicit GetABTestContent(const std::string& recordId) : m_recordId(recordId)
    {
        // Reads the address as the request is made, so a change of m_strUrl counts from the next
        // request on.
        initWithUrl(ABTestController::m_strUrl);
        setRequestType("ab_test");
        addEntry("record_id", recordId.c_str());
        addEntry("instance", GlobalData::instance()->getPlayerData()->getUid().c_str());
        setRetryCount(0);
        setWillIgnoreError(true);
    }

    using CWebService::process;
    void process(Zentik::IDataObject* root) override
    {
        // Without a reply the script isn't called. The record id kept from the request tells it
        // which test the content belongs to.
        if (root)
            controllers()->getABTestController()->parseABTestContent(m_recordId, root);
    }

private:
    std::string m_recordId;
};
}

std::string ABTestController::m_strUrl = AB_TEST_URL;

void ABTestController::sendABTestRequest(const char* recordId)
{
    if (recordId)
        getApp()->getWebServiceProxy()->send(new GetABTestContent(recordId));
}

void ABTestController::parseABTestContent(const std::string& recordId, Zentik::IDataObject* content)
{
    CLuaHelper::executeGlobalFunction(script, "abTest_parseContent", {recordId, {content, "IDataObject"}});
}

std::string ABTestController::getAbTestGroup(const std::string& test)
{
    return CLuaHelper::askText(script, "getAbTestGroup", {test});
}

bool ABTestController::isABTestOpen(const std::string& test)
{
    return CLuaHelper::askBool(script, "isABTestOpen", {test});
}
