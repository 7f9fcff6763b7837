#pragma once

#include <string>

/// Changes for a player who has these objects on his farm, and fields, trees and houses around them, whose numbers
/// begin at 11. The middle is free, from tile 10 to 35. What else is different follows: farmAround(R"({"oid": 1,
/// "itemid": 2403, "x": 20, "y": 20})", R"("storage": {"1101": 4})").
std::string farmAround(const std::string& objects, const std::string& more = "");
