#pragma once

#include "Framework/GameLoad/IGameLoadStep.h"

#include <string>

/// The steps of loading. Scripts and monitoring know the numbers.
enum LoadStepType
{
    LOADSTEP_getServerUriConfig = 0,
    LOADSTEP_getVersionInfo = 1,
    LOADSTEP_getImageAdConfig = 2,
    LOADSTEP_getStoreConfig = 3,
    LOADSTEP_getStoryConfig = 4,
    LOADSTEP_GetConfigInOne = 5,
    LOADSTEP_GetAccountData = 6,
    LOADSTEP_GetUserData = 7,
    LOADSTEP_UserVerification = 8,
    LOADSTEP_GetResourcesVersionInfo = 9,
    LOADSTEP_DownloadResources = 10,
    LOADSTEP_GetReceiverFeedReward = 11,
    LOADSTEP_LightLoad = 12,
    LOADSTEP_ParseUserData = 13,
    LOADSTEP_FishingGetData = 14,
    LOADSTEP_LoadNeighbor = 15,
    LOADSTEP_LoadSecondFarm = 16,
    LOADSTEP_ParseSecondFarm = 17,
    LOADSTEP_LoadFCVisit = 18,
    LOADSTEP_LoadMap = 19,
    LOADSTEP_LoadThirdFarm = 20,
    LOADSTEP_LoadStranger = 21,
    LOADSTEP_CheckVersion = 22,
    LOADSTEP_DownloadSettings = 23,
    LOADSTEP_WaitPostReturn = 24,
    LOADSTEP_IdentityVerification = 25,
    LOADSTEP_CopyBuiltInResources = 26,
    LOADSTEP_WaitSelectServiceHost = 27,
    LOADSTEP_Login = 28,
    LOADSTEP_SceneLoaded = 29
};

/// The name of a step for records and monitoring; "UNKNOWN_Step" for any other number.
const char* g_GetLoadStepName(int type);

/// The base of load steps. Tells the loading screens and the monitoring when it starts.
class CGameLoadStep : public Zentik::IGameLoadStep
{
public:
    explicit CGameLoadStep(int type) : IGameLoadStep(type) {}

    void onStartStep(int type, int stepCount) override;

protected:
    /// The step has succeeded. The load may end meanwhile, and the step with it.
    void complete();
    /// Lets the scripted features read their part of the player's data, for the farm that is being loaded.
    static void parseFeatures();
    /// For the monitoring: "Warning" or "Error", and for version tables whether they were on the device, "Yes" or "No".
    void reportToMonitoring(const char* kind, const std::string& message, const char* wasOnDevice = nullptr) const;
};
