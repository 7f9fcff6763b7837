#pragma once

#include <cstdint>
#include <string>

/// A ".pkmz" file: the colours as ETC1 blocks, then the alpha of each pixel, all deflated. The picture has four bytes a
/// pixel, top row first, not multiplied by alpha.
std::string encodePkmz(const uint8_t* rgba, int width, int height);
