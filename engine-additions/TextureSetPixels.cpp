/*
 * Converts pixels in memory, without touching the atlas's tiles or texture. The conversion to the
 * atlas format widens three channels to four first, then reduces to 2 bytes a pixel if the atlas
 * uses 16 bits. Rotation and the BMP dump work on their arguments alone, so they need no atlas
 * state.
 */
#include "Engine/Files/Files.h"
#include "Engine/Render/Texture.h"
#include "engine-additions/TextureSet.h"

#include <cstring>

std::vector<uint8_t> TextureSet::addAlphaChannel(const void* rgb, size_t count)
{
    const auto* in = static_cast<const uint8_t*>(rgb);
    // Filling with 255 sets every alpha in advance; the loop overwrites only the first three bytes
    // of each pixel.
    std::vector<uint8_t> result(count * 4, 255);
    for (size_t i = 0; i < count; ++i)
        std::memcpy(&result[i * 4], in + i * 3, 3);
    return result;
}

std::vector<uint8_t> TextureSet::rotateImage(const std::vector<uint8_t>& pixels, int width, int height,
                                             size_t bytesPerPixel, bool clockwise)
{
    const auto w = static_cast<size_t>(width);
    const auto h = static_cast<size_t>(height);
    std::vector<uint8_t> result(pixels.size());
    for (size_t row = 0; row < h; ++row)
        for (size_t column = 0; column < w; ++column)
        {
            // The result has rows of h pixels. With 3 x 2 pixels, the top left one goes to index 1
            // clockwise, the end of the first row, and to 4 otherwise, the start of the last.
            const size_t to = clockwise ? column * h + h - 1 - row : (w - 1 - column) * h + row;
            std::memcpy(&result[to * bytesPerPixel], &pixels[(row * w + column) * bytesPerPixel], bytesPerPixel);
        }
    return result;
}

std::vector<uint8_t> TextureSet::inAtlasFormat(const void* pixels, size_t count, int channels,
                                               int bitsPerComponent) const
{
    if (channels == 3)
    {
        const std::vector<uint8_t> widened = addAlphaChannel(pixels, count);
        return m_uses16Bits ? engine::Texture::to4444(widened.data(), count) : widened;
    }
    const bool has16Bits = bitsPerComponent == 4;
    if (has16Bits && !m_uses16Bits)
        return engine::Texture::to8888(pixels, count);
    if (!has16Bits && m_uses16Bits)
        return engine::Texture::to4444(pixels, count);
    // Source and atlas have the same depth here, so bytesNum() also measures the source.
    const auto* const bytes = static_cast<const uint8_t*>(pixels);
    return {bytes, bytes + count * bytesNum()};
}

bool TextureSet::bmpOut(const void* rgba, const std::string& path, int width, int height)
{
    if (!rgba || width <= 0 || height <= 0)
        return false;
    constexpr uint32_t headerBytes = 54;
    const auto rowBytes = static_cast<size_t>(width) * 4;
    const size_t pixelBytes = rowBytes * static_cast<size_t>(height);

    std::string file = "BM";
    // The argument's type fixes the field's width, hence the explicit casts.
    const auto add = [&file](auto number) { file.append(reinterpret_cast<const char*>(&number), sizeof(number)); };
    add(static_cast<uint32_t>(headerBytes + pixelBytes));
    add(uint32_t(0));
    add(headerBytes);
    add(uint32_t(40)); // bytes of the second header
    add(static_cast<int32_t>(width));
    add(static_cast<int32_t>(height));
    add(uint16_t(1));  // planes
    add(uint16_t(32)); // bits a pixel
    add(uint32_t(0));  // not compressed
    add(static_cast<uint32_t>(pixelBytes));
    file.append(4 * sizeof(uint32_t), '\0');

    const auto* const pixels = static_cast<const char*>(rgba);
    // A positive height in the header means that the bottom row comes first. Rows of 4-byte pixels
    // need no padding.
    for (size_t row = static_cast<size_t>(height); row-- > 0;)
        file.append(pixels + row * rowBytes, rowBytes);
    // BMP stores blue first, so red and blue change places.
    for (size_t i = headerBytes; i < file.size(); i += 4)
        std::swap(file[i], file[i + 2]);
    return engine::Files::replace(path, file);
}
