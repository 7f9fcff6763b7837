#pragma once

#include <string>

namespace engine
{
class Array;
}

/// Where a picture, sheet or layout of the fishing screen lies: downloaded, or shipped with the game. The text lasts
/// until the end of the frame.
const char* fishingFile(const char* name);

/// Unloads a sheet by the file from which it was loaded.
void unloadFishingSheet(const std::string& file);

/// The sprite frames NAME0.png, NAME1.png and so on, until one is missing.
engine::Array* fishingFrames(const char* name, int limit);
