/*
 * Reads a picture's width and height from its file without decoding it. The signature picks the
 * reader, whatever the file is called. Bytes gives zeros behind the end, so the readers need no
 * bounds checks and their loops end on a file that is cut short.
 */
#include "Engine/Render/PictureSize.h"

#include <algorithm>

namespace engine
{
namespace
{
/// The bytes of a file, with zeros behind its end.
class Bytes
{
public:
    explicit Bytes(std::string_view file) : m_file(file) {}

    size_t size() const { return m_file.size(); }
    uint32_t byte(size_t at) const { return at < m_file.size() ? static_cast<uint8_t>(m_file[at]) : 0; }
    uint32_t bigEndian(size_t at) const { return byte(at) << 8 | byte(at + 1); }
    uint32_t littleEndian(size_t at) const { return byte(at + 1) << 8 | byte(at); }

private:
    std::string_view m_file;
};

PictureSize readPng(const Bytes& file)
{
    return {file.bigEndian(16) << 16 | file.bigEndian(18), file.bigEndian(20) << 16 | file.bigEndian(22)};
}

/// The height is negative when the first line is the uppermost.
PictureSize readBmp(const Bytes& file)
{
    // A height of -100 is stored as 4294967196; 0 minus that wraps to 100, and the smaller of the
    // two is the true one.
    const uint32_t height = file.littleEndian(24) << 16 | file.littleEndian(22);
    return {file.littleEndian(20) << 16 | file.littleEndian(18), std::min(height, 0 - height)};
}

/// The size stands in the segment that begins the picture itself.
std::optional<PictureSize> readJpeg(const Bytes& file)
{
    for (size_t at = 2; at < file.size() && file.byte(at) == 0xff;)
    {
        const uint32_t marker = file.byte(at + 1);
        const bool isTable = marker == 0xc4 || marker == 0xc8 || marker == 0xcc;
        if (marker >= 0xc0 && marker <= 0xcf && !isTable)
            return PictureSize{file.bigEndian(at + 7), file.bigEndian(at + 5)};
        // The length counts its own two bytes but not the marker's: 16 in a segment at 2 leads to
        // 20. A repeated 0xff is padding, passed one byte at a time.
        at += marker == 0xff ? 1 : 2 + file.bigEndian(at + 2);
    }
    return std::nullopt;
}

/// The first frame may be larger than the whole claims to be.
std::optional<PictureSize> readGif(const Bytes& file)
{
    constexpr uint32_t frame = 0x2c;
    constexpr uint32_t extension = 0x21;
    const uint32_t flags = file.byte(10);
    // With flags & 7 at 7 the table has 6 << 7 = 768 bytes, three for each of 256 colours, and at
    // becomes 781.
    size_t at = 13 + (flags & 0x80 ? size_t{6} << (flags & 7) : 0); // behind the colours
    while (file.byte(at) == extension)
    {
        at += 2;
        // Blocks of data follow until one of length 0.
        while (const uint32_t length = file.byte(at))
            at += 1 + length;
        ++at;
    }
    if (file.byte(at) != frame)
        return std::nullopt;
    return PictureSize{std::max(file.littleEndian(6), file.littleEndian(at + 5)),
                       std::max(file.littleEndian(8), file.littleEndian(at + 7))};
}
}

std::optional<PictureSize> readPictureSize(std::string_view file)
{
    const Bytes bytes(file);
    if (file.starts_with("\x89PNG"))
        return readPng(bytes);
    if (file.starts_with("\xff\xd8"))
        return readJpeg(bytes);
    if (file.starts_with("GIF8"))
        return readGif(bytes);
    if (file.starts_with("BM"))
        return readBmp(bytes);
    return std::nullopt;
}
}
