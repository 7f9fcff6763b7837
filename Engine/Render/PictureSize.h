#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

namespace engine
{
struct PictureSize
{
    uint32_t width;
    uint32_t height;
};

/// What the head of a PNG, JPEG, GIF or BMP says, and nothing for other files. A file of one megabyte may hold a
/// picture that takes gigabytes, so ask before decoding it.
std::optional<PictureSize> readPictureSize(std::string_view file);
}
