#pragma once

#include <string>

/// The width and height of an emoji's picture, in pixels.
inline constexpr int emojiSize = 140;

/// A colour emoji with an outline, as a PNG. Throws std::runtime_error for what the font has no picture of.
std::string emojiPicture(const std::string& emoji);
