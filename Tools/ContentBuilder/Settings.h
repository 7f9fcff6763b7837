#pragma once

#include <filesystem>
#include <vector>

class Packages;

/// Packs the settings that the game fetches at each start: those that features give, FEATURE/settings/NAME.json, and
/// empty ones for the others. All must be there. Copies lie in SERVER/settings, for the server's rules.
void packSettings(const std::vector<std::filesystem::path>& features, Packages& packages,
                  const std::filesystem::path& server);
