#pragma once

/// Tags of the nodes in the HUD's layout file, and of those that the HUD adds. Guides and scripts know them too.
namespace HUDTag
{
// Children of the HUD
inline constexpr int seedPicker = 25;
inline constexpr int priorityNode = 26;
inline constexpr int root = 43; ///< of the layout
inline constexpr int backHomeMenu = 201;
inline constexpr int backHomeItem = 202; ///< in the back-home menu
inline constexpr int rareSeedsBarn = 401;
inline constexpr int roadItemPanel = 499;
inline constexpr int novicePromotionLayer = 518;
inline constexpr int fertilizerMenu = 1000;
inline constexpr int neighbourRewardBanner = 1001;
inline constexpr int missionTable = 3045;
inline constexpr int moveSelection = 23442; ///< the ring of buttons around a map object
inline constexpr int statusUI = 23445;
inline constexpr int batchProduction = 54321;
inline constexpr int roadEditorHelp = 20160713;
inline constexpr int roadEditorWarning = 20160812;

// Children of the root
inline constexpr int foldBack = 8;
inline constexpr int statusPanel = 21;
inline constexpr int mainMenu = 22;
inline constexpr int taskCountBadge = 29;
inline constexpr int taskListAnchor = 36;
inline constexpr int extraPanel = 38;
inline constexpr int opImageAnchor = 70;
inline constexpr int avatarFrame = 90;
inline constexpr int avatarIcon = 91;
inline constexpr int onlineGift = 111;
inline constexpr int farmContestIcon = 301;
inline constexpr int spendForRewardIcon = 303;
inline constexpr int buffIcon = 304;
inline constexpr int comeBackLayer = 305;
inline constexpr int farmChallengeIcon = 307;
inline constexpr int roadEditorTopBar = 500;
inline constexpr int roadEditorSideBar = 501;
inline constexpr int mapEditorHelp = 20150727;
inline constexpr int guideHand = 20150728;

// Items of the main menu. The HUD's button handler tells them apart.
inline constexpr int task = 1;
inline constexpr int menu = 2;
inline constexpr int automation = 3;
inline constexpr int tools = 4;
inline constexpr int barn = 5;
inline constexpr int shop = 7;
inline constexpr int plow = 9;
inline constexpr int move = 10;
inline constexpr int storage = 11;
inline constexpr int sell = 12;
inline constexpr int message = 17;
inline constexpr int state = 27;
inline constexpr int expBank = 37;
inline constexpr int neighbor = 47;
inline constexpr int setting = 48;
inline constexpr int novicePromotion = 59;
inline constexpr int packageDiscount = 60;
inline constexpr int giftBox = 63;
inline constexpr int transparent = 64;
inline constexpr int collectStory = 66;
inline constexpr int levelPreview = 71;
inline constexpr int updatingReward = 72;
inline constexpr int infoUnfold = 73;
inline constexpr int secondFarm = 75;
inline constexpr int switchFarm = 77;
inline constexpr int batchAction = 100;
inline constexpr int batchCheck = 101;
inline constexpr int specialPromotion = 212;
inline constexpr int autoBargain = 215;
inline constexpr int mapSearch = 216;
inline constexpr int gallery = 217;
inline constexpr int machineUpgrade = 218;
inline constexpr int mapEditor = 300;
inline constexpr int flatMode = 302;
inline constexpr int chat = 1007;

// Children of the status panel
inline constexpr int expBar = 23;
inline constexpr int coinBar = 46;
inline constexpr int opBar = 53;
inline constexpr int coinDiscountBadge = 57;
inline constexpr int rcDiscountBadge = 58;
inline constexpr int currencyGroup = 67;
inline constexpr int infoGroupAnchor = 70;
inline constexpr int cleanDecoBar = 80;
inline constexpr int kitchenVisitBar = 81;
inline constexpr int buddyExpBar = 83;
inline constexpr int landscapeBar = 214; ///< on the second farm: development points
inline constexpr int resortPointBar = 306;

// Items of the road editor's bars
inline constexpr int roadsSelect = 1000;
inline constexpr int roadsRoad = 1001;
inline constexpr int roadsPond = 1002;
inline constexpr int roadsFlatMode = 1003;
inline constexpr int roadsStore = 1004;

// On a button
inline constexpr int shopNews = 205; ///< the red point
inline constexpr int normalImageCopy = 99;
inline constexpr int buttonIcon = 10000;
inline constexpr int dailyQuestPoint = 101;
inline constexpr int dailyQuestCount = 102;
inline constexpr int batchActionOff = 10; ///< the two pictures of that button
inline constexpr int batchActionOn = 20;
inline constexpr int transparentProgress = 10001;
inline constexpr int mapEditorLock = 20150729;

// Alerts that the HUD answers
inline constexpr int giftBoxAlert = 17;
inline constexpr int noOPAlert = 123;
inline constexpr int autoBargainNote = 20160830; ///< with a box to tick against further ones
}
