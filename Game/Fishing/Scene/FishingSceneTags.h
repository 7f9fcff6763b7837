#pragma once

/// Tags of the fishing screen's nodes, panels and alerts.
enum FishingSceneTag : int
{
    // Alerts of the screen
    FishingSceneTagBuyChanceAlert = 1,
    FishingSceneTagBaitLackAlert = 2,
    FishingSceneTagTCLackAlert = 3,
    FishingSceneTagPromoteRodAlert = 4,
    FishingSceneTagOPLackAlert = 1230,
    FishingSceneTagSkipNetAlert = 1231,

    FishingSceneTagSubTaskPrompt = 87,

    // Panels, in the layout root
    FishingSceneTagRodSelect = 197,
    FishingSceneTagHookSelect = 198,
    FishingSceneTagBaitTrade = 199,

    FishingSceneTagUpgradePeriodButton = 1229,
    FishingSceneTagHookIcon = 9527,
    FishingSceneTagRodIcon = 9528,
    FishingSceneTagCatchLayer = 10036, ///< in the sea layer
    FishingSceneTagScene = 12315,      ///< in the farm scene
    FishingSceneTagSplash = 41153,
    FishingSceneTagWaitingScreen = 666666,
    FishingSceneTagChanceLabel = 20160324,
    FishingSceneTagSeaDecoration = 20160321,
    FishingSceneTagFishingTool = 20171222, ///< rod or net, in the sea layer
    FishingSceneTagSeasonCountdown = 20171226,
    FishingSceneTagPointingHand = 20171229,
    FishingSceneTagQuickFinishLabel = 20171230
};
