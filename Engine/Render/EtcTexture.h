#pragma once

#include "Engine/Base/Object.h"

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine
{
/// A file of ETC1 blocks with a short header (PKM), plain or deflated. More may follow the blocks.
struct PkmFile
{
    int width = 0;
    int height = 0;
    std::string bytes;

    /// False when there is no such file and, with a log line, when it is damaged or too short for its size.
    bool read(const std::string& path);
    std::string_view blocks() const;
    std::string_view rest() const;
};

/// A texture that stays compressed (ETC1) on the graphics card.
class EtcTexture : public Object
{
public:
    static constexpr int bitsPerPixel = 4;

    ~EtcTexture() override;

    /// Hands `length` bytes of blocks to the graphics card. The path is for the log alone.
    bool genETCTexture(int width, int height, int length, const char* data, const char* path);

    unsigned getName() const { return m_name; }
    int getWidth() const { return m_width; }
    int getHeight() const { return m_height; }
    /// Gives the GL texture to the caller, who then deletes it.
    unsigned takeName();

    /// Whether the graphics card reads ETC1 itself.
    static bool isSupported();
    /// Bytes of blocks that a picture of this size takes.
    static size_t blockBytes(int width, int height);
    /// Three bytes a pixel, top row first; empty when there are too few blocks.
    static std::vector<uint8_t> decode(std::string_view blocks, int width, int height);

private:
    int m_width = 0;
    int m_height = 0;
    unsigned m_name = 0;
    unsigned m_context = 0; ///< the GL context that the name belongs to
};
}
