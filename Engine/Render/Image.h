#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine
{
/// A decoded picture in memory, top row first. With alpha it has four bytes a pixel, without three.
class Image : public Object
{
public:
    ~Image() override;

    /// A PNG, JPEG, GIF or BMP file. Colours come multiplied by alpha. Null when it cannot be read.
    static Image* create(const std::string& path);
    static Image* createWithPixels(const void* rgba, int width, int height, bool premultiplied = false);

    int getWidth() const { return m_width; }
    int getHeight() const { return m_height; }
    int getBitsPerComponent() const { return 8; }
    bool hasAlpha() const { return m_alpha; }
    bool isPremultiplied() const { return m_premultiplied; }
    const uint8_t* getPixels() const { return m_pixels.data(); }
    /// Leaves the picture without pixels.
    std::vector<uint8_t> takePixels() { return std::move(m_pixels); }
    /// Takes pixels that nobody needs any more. The next picture of the same frame is decoded into their memory, for
    /// which it would else have to ask the system.
    static void reuse(std::vector<uint8_t> pixels);
    /// At the end of a frame.
    static void freeReused();

    /// PNG, or JPEG for a path that ends in ".jpg".
    bool saveToFile(const std::string& path, bool rgbOnly = false) const;

private:
    bool decode(std::string_view file, const std::string& name);
    bool decodePng(std::string_view file, const std::string& name);
    bool decodeOther(std::string_view file, const std::string& name);

    std::vector<uint8_t> m_pixels;
    int m_width = 0;
    int m_height = 0;
    bool m_alpha = false;
    bool m_premultiplied = false;
};
}
