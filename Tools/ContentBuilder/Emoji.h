#pragma once

#include <string>

/// A colour emoji as a PNG, 136 x 128 pixels. Throws std::runtime_error for what the font has no picture of.
std::string emojiPicture(const std::string& emoji);
