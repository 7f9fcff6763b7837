/*
 * Looks up the names of log severities and categories in two tables, with the value as the index.
 * Values outside a table are allowed, but the answers differ: a severity gets an empty text, a
 * category gets null, by which a caller such as CError knows to print the number instead.
 */
#include "Library/Debugging/LogTypes.h"

#include <iterator>

namespace
{
// The position is the severity's value, so 0 gives "LogFatal" and 4 "LogDebug". The order must
// follow LogSeverity.
constexpr const char* severityNames[] = {"LogFatal", "LogError", "LogWarning", "LogInfo", "LogDebug"};

// The position is the category's number, counted across both columns: "All" is 0, "AppCrash" 1,
// "User" 2. A new name belongs where its constant stands in LogCategory. The spellings go out as
// they are in the texts and details of errors, so a changed one shows there.
constexpr const char* categoryNames[] = {"All",          "AppCrash",
                                         "User",         "Perf",
                                         "Network",      "Http",
                                         "Texture",      "SpriteFrame",
                                         "Map",          "Config",
                                         "File",         "LuaService",
                                         "Resource",     "GameState",
                                         "Feature",      "GameLoader",
                                         "HttpClient",   "Utils",
                                         "HUD",          "CollectDecoration",
                                         "CollectHouse", "TaskService",
                                         "DishTable",    "GameScene",
                                         "BeautyShop",   "CollectSurprise",
                                         "Kitchen",      "MysteryBox",
                                         "Orser",        "Rctree",
                                         "SeefoodHouse", "Heliport",
                                         "WareHouse",    "Json",
                                         "Appplication", "FarmContest",
                                         "Store",        "Machine",
                                         "Message",      "Seed",
                                         "SNS",          "AreaBase",
                                         "CCBReader",    "Neighbor",
                                         "Fish",         "Discount",
                                         "FortuneWheel", "MysStore",
                                         "RcBalloon",    "IAP",
                                         "LevelPreview", "UserData",
                                         "Localization", "Promotion",
                                         "Gift",         "WebService",
                                         "Director",     "SettingLayer",
                                         "CrashDebug"};
// Stops the build when a name is missing or extra: the 59 names need CrashDebug to be 58. It
// compares only the count, so the order is up to whoever edits the table.
static_assert(std::size(categoryNames) == LogCategory::CrashDebug + 1);
}

const char* Zentik::getSeverityName(LogSeverity severity)
{
    return severity >= 0 && severity < static_cast<int>(std::size(severityNames)) ? severityNames[severity] : "";
}

const char* LogCategory::getName(int category)
{
    // The size becomes an int so that both sides are signed. 58 gives "CrashDebug"; 59 and -1 give
    // null.
    return category >= 0 && category < static_cast<int>(std::size(categoryNames)) ? categoryNames[category] : nullptr;
}
