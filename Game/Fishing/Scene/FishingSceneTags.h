#pragma once

// Tags of the fishing screen, by the node in which they lie.

/// The farm scene
constexpr int FishingSceneTagScene = 12315;

/// The alerts' own tags, by which the screen knows what was answered
enum FishingAlertTag : int
{
    FishingSceneTagBuyChanceAlert = 1,
    FishingSceneTagBaitLackAlert = 2,
    FishingSceneTagTCLackAlert = 3,
    FishingSceneTagPromoteRodAlert = 4,
    FishingSceneTagOPLackAlert = 1230,
    FishingSceneTagSkipNetAlert = 1231
};

/// The screen
enum FishingScreenTag : int
{
    FishingSceneTagSubTaskPrompt = 87,
    FishingSceneTagWaitingScreen = 666666
};

/// The layout's root
enum FishingRootTag : int
{
    FishingSceneTagSeasonPanel = 1,
    FishingSceneTagCollectLight = 2,
    FishingSceneTagNetTip = 3,
    FishingSceneTagRodSelect = 197,
    FishingSceneTagHookSelect = 198,
    FishingSceneTagBaitTrade = 199,
    FishingSceneTagQuickFinishTip = 400,
    FishingSceneTagLeftPanel = 1000,
    FishingSceneTagRightPanel = 2000
};

/// The panels on both sides
enum FishingSidePanelTag : int
{
    FishingSceneTagColumn = 1, ///< in both; the buttons lie in it
    FishingSceneTagModeSwitch = 2,
    FishingSceneTagRodMark = 3,
    FishingSceneTagNetMark = 4,
    FishingSceneTagBoostRepeat = 2, ///< on the right, like the next
    FishingSceneTagChancePanel = 3
};

/// The columns of buttons
enum FishingColumnTag : int
{
    FishingSceneTagFishMarket = 3,
    FishingSceneTagBook = 110,
    FishingSceneTagRodButton = 111,
    FishingSceneTagHookButton = 112,
    FishingSceneTagBaitBarrel = 121,
    FishingSceneTagBaitBar = 122,
    FishingSceneTagBaitCaption = 123,
    FishingSceneTagBoostButton = 124,
    FishingSceneTagBaitButton = 1240 ///< in place of the barrel, once there are nets
};

/// The panel of the casts that are left
enum FishingChanceTag : int
{
    FishingSceneTagBuyBox = 4,
    FishingSceneTagChanceIcon = 5,
    FishingSceneTagBuyButton = 0,      ///< in the box
    FishingSceneTagChanceRing = 113,   ///< in the icon
    FishingSceneTagChanceHolder = 120, ///< of the countdown in the box, and of the count in the icon
    FishingSceneTagChanceLabel = 20160324
};

/// The sea
enum FishingSeaTag : int
{
    FishingSceneTagCatchLayer = 10036,
    FishingSceneTagSplash = 41153,
    FishingSceneTagSeaDecoration = 20160321,
    FishingSceneTagFishingTool = 20171222, ///< rod or net
    FishingSceneTagCastNet = 20171223
};

/// What is added to buttons and panels
enum FishingAdditionTag : int
{
    FishingSceneTagUpgradePeriodButton = 1229,
    FishingSceneTagHookIcon = 9527,
    FishingSceneTagRodIcon = 9528,
    FishingSceneTagSeasonCountdown = 20171226,
    FishingSceneTagPointingHand = 20171229,
    FishingSceneTagQuickFinishLabel = 20171230
};
