#pragma once

#include <string>

/// A banner on the HUD for some seconds. It stays when the panel above closes, and without a HUD there is none.
void showHudTip(const std::string& text);
/// The same over the whole farm scene, above everything there.
void showFarmTip(const std::string& text);
