/*
 * Holds what load steps share: names for their numbers, the announcement of a start, the report of
 * a success and the records for monitoring. A step announces itself through onStartStep(), does
 * its work in execute() and ends by telling its delegate. Steps with an error to report call the
 * delegate themselves, as complete() passes null.
 */
#include "Game/Session/GameState/Loader/CGameLoadStep.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/GameApplication.h"

#include <iterator>

namespace
{
// Indexed by LoadStepType, so the order must match the enum without gaps: names[12] is
// "LOADSTEP_LightLoad" because LOADSTEP_LightLoad is 12. A new step needs its entry at the same
// position.
constexpr const char* names[] = {"LOADSTEP_getServerUriConfig",
                                 "LOADSTEP_getVersionInfo",
                                 "LOADSTEP_getImageAdConfig",
                                 "LOADSTEP_getStoreConfig",
                                 "LOADSTEP_getStoryConfig",
                                 "LOADSTEP_GetConfigInOne",
                                 "LOADSTEP_GetAccountData",
                                 "LOADSTEP_GetUserData",
                                 "LOADSTEP_UserVerification",
                                 "LOADSTEP_GetResourcesVersionInfo",
                                 "LOADSTEP_DownloadResources",
                                 "LOADSTEP_GetReceiverFeedReward",
                                 "LOADSTEP_LightLoad",
                                 "LOADSTEP_ParseUserData",
                                 "LOADSTEP_FishingGetData",
                                 "LOADSTEP_LoadNeighbor",
                                 "LOADSTEP_LoadSecondFarm",
                                 "LOADSTEP_ParseSecondFarm",
                                 "LOADSTEP_LoadFCVisit",
                                 "LOADSTEP_LoadMap",
                                 "LOADSTEP_LoadThirdFarm",
                                 "LOADSTEP_LoadStranger",
                                 "LOADSTEP_CheckVersion",
                                 "LOADSTEP_DownloadSettings",
                                 "LOADSTEP_WaitPostReturn",
                                 "LOADSTEP_IdentityVerification",
                                 "LOADSTEP_CopyBuiltInResources",
                                 "LOADSTEP_WaitSelectServiceHost",
                                 "LOADSTEP_Login",
                                 "LOADSTEP_SceneLoaded"};
}

const char* g_GetLoadStepName(int type)
{
    // Both ends are checked, as scripts can choose numbers of their own. 29 gives
    // "LOADSTEP_SceneLoaded", while -1, 30 and the script numbers from 100000 give "UNKNOWN_Step".
    const bool isKnown = type >= 0 && type < static_cast<int>(std::size(names));
    return isKnown ? names[type] : "UNKNOWN_Step";
}

// Listeners to the signal hear of the start before the monitoring does. The name comes from the
// number passed in, not from m_type.
void CGameLoadStep::onStartStep(int type, int stepCount)
{
    getApp()->getEventCenter()->sigStartLoadStep(this, type, stepCount);
    engine::Dictionary* const details = engine::Dictionary::create();
    details->setObject(engine::String::create(g_GetLoadStepName(type)), "StepName");
    QMSToraviService::rumLogEvent("QMSLoading", details);
}

void CGameLoadStep::complete()
{
    // Without a delegate the end of the step goes unreported. Callers should touch no members
    // after this call.
    if (m_delegate)
        m_delegate->onStepCompleted(nullptr, this);
}

void CGameLoadStep::parseFeatures()
{
    // Must stay a named local: it lasts until the method returns and so covers the parsing,
    // whereas an unnamed temporary would be gone before the parsing began.
    const CUseLoadingSceneAsWorkingScene scene;
    getApp()->getFeatureManager()->performParsingForAll();
}

void CGameLoadStep::reportToMonitoring(const char* kind, const std::string& message, const char* wasOnDevice) const
{
    engine::Dictionary* const details = engine::Dictionary::create();
    details->setObject(engine::String::create(g_GetLoadStepName(m_type)), "StepName");
    details->setObject(engine::String::create(message), "Msg");
    // Null leaves the entry out altogether, so steps that don't load version tables send no answer
    // to that question.
    if (wasOnDevice)
        details->setObject(engine::String::create(wasOnDevice), "ReadFromeCache");
    // The kind becomes part of the event's name: "Error" gives "QMSLoading-Error". The joined
    // string lives until the call returns.
    QMSToraviService::rumLogEvent((std::string("QMSLoading-") + kind).c_str(), details);
}
