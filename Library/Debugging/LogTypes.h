#pragma once

namespace Zentik
{
/// How serious a log line is, the most serious first.
enum LogSeverity : int
{
    LogFatal,
    LogError,
    LogWarning,
    LogInfo,
    LogDebug
};

/// "LogError" and so on, empty for any other number.
const char* getSeverityName(LogSeverity severity);
}

/// Which part of the system writes a log line or reports an error. Log filters of the server use the same numbers.
namespace LogCategory
{
enum : int
{
    All,
    AppCrash,
    User,
    Perf,
    Network,
    Http,
    Texture,
    SpriteFrame,
    Map,
    Config,
    File,
    LuaService,
    Resource,
    GameState,
    Feature,
    GameLoader,
    HttpClient,
    Utils,
    HUD,
    CollectDecoration,
    CollectHouse,
    TaskService,
    DishTable,
    GameScene,
    BeautyShop,
    CollectSurprise,
    Kitchen,
    MysteryBox,
    Orser,
    Rctree,
    SeefoodHouse,
    Heliport,
    WareHouse,
    Json,
    Appplication,
    FarmContest,
    Store,
    Machine,
    Message,
    Seed,
    SNS,
    AreaBase,
    CCBReader,
    Neighbor,
    Fish,
    Discount,
    FortuneWheel,
    MysStore,
    RcBalloon,
    IAP,
    LevelPreview,
    UserData,
    Localization,
    Promotion,
    Gift,
    WebService,
    Director,
    SettingLayer,
    CrashDebug
};

/// Null for a number without a name.
const char* getName(int category);
}
