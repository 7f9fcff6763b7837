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

    // Nodes of the layout. Those of the panels on both sides lie in a column, whose tag is 1.
    FishingSceneTagSeasonPanel = 1,
    FishingSceneTagCollectLight = 2,
    FishingSceneTagNetTip = 3,
    FishingSceneTagQuickFinishTip = 400,
    FishingSceneTagLeftPanel = 1000,
    FishingSceneTagRightPanel = 2000,
    FishingSceneTagColumn = 1,
    FishingSceneTagModeSwitch = 2, ///< this and the next two in the left panel
    FishingSceneTagRodMark = 3,
    FishingSceneTagNetMark = 4,
    FishingSceneTagBoostRepeat = 2, ///< this and the next in the right panel
    FishingSceneTagChancePanel = 3,
    FishingSceneTagBuyBox = 4, ///< this and the next in the chance panel
    FishingSceneTagChanceIcon = 5,
    FishingSceneTagBuyButton = 0,
    FishingSceneTagChanceHolder = 120, ///< of the countdown, and of the count in the icon
    FishingSceneTagChanceRing = 113,

    // Buttons
    FishingSceneTagFishMarket = 3,
    FishingSceneTagBook = 110,
    FishingSceneTagRodButton = 111,
    FishingSceneTagHookButton = 112,
    FishingSceneTagBaitBarrel = 121,
    FishingSceneTagBaitBar = 122,
    FishingSceneTagBaitCaption = 123,
    FishingSceneTagBoostButton = 124,
    FishingSceneTagBaitButton = 1240, ///< in place of the barrel, once there are nets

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
