#pragma once

/// What went wrong: one number for each meaning. CQMErrorHandler has the player's answers to them; support and
/// monitoring go by the numbers. Those of the network itself are in HttpError.h.
namespace ErrorCode
{
enum : int
{
    // About the player, in the category LogCategory::User

    Maintenance = -999,
    UpdateNeeded = -998,
    LoggedInElsewhere = -997,
    ConfigurationUpdated = -996,
    ReloadNeeded = -995,
    Cheating = -994,

    // What the servers say

    TokenExpired = 211,   ///< the account wants a new log-in
    AccountInUse = 2005,  ///< the player hears LoggedInElsewhere
    AccountCheats = 2022, ///< the player hears Cheating
    StartAnew = 2037,

    // What the game needs and doesn't get

    ReplyEmpty = 1001000,
    ReplyUnusable = 1001001, ///< it can't be read, or names what the game doesn't know
    ConfigurationUnusable = 1001002,
    DownloadFailed = 1001003,
    VisitFailed = 1030001,
    LoadStepFailed = 1030005,

    // What the player did

    OrderRefused = 1000001,
    SavingFailed = 1030000, ///< nobody knows whether it is saved, and it is sent again
    LevelRefused = 1030002,
    LevelDiffers = 1030003,
    LevelDiffersAfterTask = 1030004,
    Refused = 1030006, ///< the server's farm isn't as the game's, which must load it
    PurchaseNotDelivered = 1030007,
    FarmIsOld = 1030009 ///< the server's time is another one
};
}
