#pragma once

/// Errors about the player, in the category LogCategory::User. The error handler has an alert for each.
namespace UserError
{
enum : int
{
    Maintenance = -999,
    UpdateNeeded = -998,
    LoggedInElsewhere = -997,
    ConfigurationUpdated = -996,
    ReloadNeeded = -995,
    Cheating = -994
};
}
