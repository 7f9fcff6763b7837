#pragma once

/// Children of the farm scene and of its pan-zoom layer, by tag. Scripts know the names and numbers.
enum GameSceneTag
{
    KHUDTag = 300,
    KMaskTag = 301, ///< the popup queue's dim mask
    KDailyBonusTag = 302,
    PanZoomLayerTag = 303,
    PanZoomLayerSecondFarmTag = 304,
    AutoManagerTag = 305,
    ButterFlyTag = 306,
    TmxMapTag = 307, ///< the ground
    WhiteCloudTag = 308,
    WeatherTag = 309,
    AchievementHouseTag = 310,
    CollectionHouseTag = 311,
    KFacebookConnectingTag = 312,
    kFortuneWheelTag = 313,
    kFishingWharfTag = 314,
    kFxSnowTag = 315,
    kInfoDisplayTag = 316,
    kShipTag = 317,
    kAirShipTriggerTag = 318,
    kHeliportTag = 319,
    kLabTag = 320,
    kRareSeedBarnIconTag = 321,
    kLabBarnTag = 322,
    kRareSeedBuildingTag = 323,
    kLightHouse = 324,
    kPetTeamBuilding = 325,
    kLevelRewardBuilding = 326,
    kActivityBuildingTag = 327,
    kResortWharf = 328,
    kResortHotel = 329,
    kPainterHouse = 330,
    kLotteryHouse = 331,
    kDollHouse = 332,
    KCurrentPanelTag = 999,
    kWaterEffectTag = 20171016,
    kGardenTag = 2015031818,
    kGameMapTag = 2017101716
};

/// Of a farm that joins another one on its stage, below the windows that are open there.
constexpr int besideOtherFarmZOrder = -1;

/// What lies in front of what on the farm's scene, from the back to the front. Whoever lies in front gets the touch.
enum GameSceneZOrder
{
    FARM_OVERLAY_ZORDER = 1,   ///< what lies over the whole farm, but below all buttons: a skill's aim, weather
    HUD_ZORDER = 2,            ///< counters and buttons, and the banners among them
    PANEL_ZORDER = 10,         ///< windows
    TASK_LEVELUP_ZORDER = 15,  ///< celebrations
    QMALERT_ZORDER = 20,       ///< questions about a window
    INFO_DISPLAY_ZORDER = 25,  ///< what scripts show over all windows
    BIG_ZORDER = 999999999,    ///< tips, rewards in flight. In any other node, too: in front of all that is there
    BIGGER_ZORDER = 1000000000 ///< in front of these: questions that may come at any time, covers, pointing hands
};

/// The alerts that the farm scene answers, by tag.
enum GameSceneAlertTag
{
    TAG_ALERT_WIN_FIRST_FB_REWARD = 9527,
    Tag_ALERT_FISH_WHARF_UNLOCK_REMINDER = 9528,
    TAG_ALERT_USE_TICKET_GIFT = 9529,
    tradeShortageAlertTag = 9535,
    premiumShortageAlertTag = 9536,
    halloweenOfferAlertTag = 20161011, ///< also the code of the save that follows
    switchDepthAlertTag = 20170905     ///< whether to go on with smaller textures, or larger ones
};

/// In the popup queue: waits until no panel is open.
inline constexpr int AUTO_SHOW_LAYER_PRIORITY = -1;

// Zoom of the farm, before it is fitted to the screen.

inline constexpr float PANZOOM_MIN_SCALE = 0.4f;
inline constexpr float PANZOOM_MAX_SCALE = 1.0f;
inline constexpr float PANZOOM_SCALE = 0.8f;
