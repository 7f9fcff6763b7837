#pragma once

#include <string>

/// Changes for a player who has these objects on his farm. Around them it looks like the sample farm a few levels
/// earlier, in numbers from 21; what would stand in their way is left out. What else is different follows, and what the
/// map has beside its objects: farmAround(R"({"oid": 1, "itemid": 2403, "x": 20, "y": 20})", R"("storage": {"2004":
/// 4})").
std::string farmAround(const std::string& objects, const std::string& more = "", const std::string& ofTheMap = "");
/// The same without paths and pond, for who lays some or needs room to place things.
std::string meadowAround(const std::string& objects, const std::string& more = "", const std::string& ofTheMap = "");
