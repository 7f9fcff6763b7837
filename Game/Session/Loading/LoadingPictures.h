#pragma once

#include <cstdint>
#include <string>

namespace engine
{
class Node;
}

// What the loading scenes and the log-in panel have in common.

/// The farm in the morning, over the whole window.
void addLoadingBackground(engine::Node* node);
/// The game's name at the upper left, or mirrored to the right. The place is a part of the window.
void addGameLogo(engine::Node* node, float x, float y, bool onTheRight);
/// In place of an older one with this tag.
void addAppVersion(engine::Node* node, int tag);
/// "27.68KB" or "1.50MB".
std::string describeSize(uint64_t bytes);
/// "Fetching the farm... 1.50MB", or the text for settings.
std::string describeDownload(bool ofSettings, unsigned bytes);
