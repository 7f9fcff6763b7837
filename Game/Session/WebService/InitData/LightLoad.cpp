/*
 * Asks the server for a light load and lets the reply through in steps. The constructor collects
 * the parameters and the configuration versions and prepares the request. The reply then has to
 * pass the check for an expired token and the comparison of versions before the pending layout
 * change, the notices and the feature list are touched. A second class takes the farm itself out
 * of such a reply and leaves the reading to the base class.
 */
#include "Game/Session/WebService/InitData/LightLoad.h"

#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/Configuration/CConfigDiff.h"
#include "Game/Session/WebService/Configuration/GetVersionData.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Library/Debugging/LogTypes.h"

#include <string>

LightLoad::LightLoad()
    : GetInitDataBase("light_loading", getApp()->getDeviceContext()->getDeviceId().c_str(),
                      GlobalData::instance()->gamecenterID.c_str(),
                      GlobalData::instance()->getPlayerData()->getUid().c_str()),
      m_mirror(GlobalData::instance()->getScene1MirrorChange())
{
    // 0 stands for no pending layout change, and the parameter is then left out altogether.
    if (m_mirror != 0)
        addDataParam("apply_mirror_id", std::to_string(m_mirror).c_str());
    setRequestType("lightLoad");
    CConfigDiff::addConifgVersionParams(this, true);
    makeDocPostReq();
}

void LightLoad::process(Zentik::IDataObject* reply)
{
    if (reply->tryGetInt32("code", 0) == ErrorCode::TokenExpired)
    {
        setError(LogCategory::UserData, ErrorCode::TokenExpired, reply->getString("msg", ""));
        return;
    }
    Zentik::IDataObject* const update = reply->getObject("update_conf");
    if (!update)
    {
        setError(LogCategory::UserData, ErrorCode::ConfigurationUnusable,
                 "Response of Light load missing config versions");
        return;
    }
    // When this fails, the layout change stays pending and the notices and features stay as they
    // were.
    if (!GetVersionData::apply(update, *this))
        return;

    GlobalData* const global = GlobalData::instance();
    // The value may have changed while the request was under way. If 2 was sent and 3 is set by
    // now, 3 stays for the next request; if it is still 2, it is done with and goes back to 0.
    if (global->getScene1MirrorChange() == m_mirror)
        global->setScene1MirrorChange(0);
    controllers()->getNoticeCenter()->parseConfig(reply->getObject("annoucement"));
    GetVersionData::applyFeatures(update->getObject("feature_list"));
}

LightLoadParseUserData::LightLoadParseUserData() : GetInitDataBase("", "", "", "") {}

void LightLoadParseUserData::process(Zentik::IDataObject* reply)
{
    // An error of the farm's own if it is missing.
    if (Zentik::IDataObject* const farm = reply->getObject("retrieveData"))
        internalProcess(farm);
    else
        parseUserInfo(nullptr);
}
