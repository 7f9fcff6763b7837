/*
 * Reads ETC1 pictures from PKM files and either uploads them compressed or unpacks them to RGB.
 * PkmFile::read loads a file, inflates it if needed and checks its size; only after it succeeds
 * may blocks and rest be used. genETCTexture sends blocks to GL, while decode does the same work
 * in memory for cards that can't read them. A texture remembers the GL context it was made in,
 * since its name means nothing in another.
 */
#include "Engine/Render/EtcTexture.h"

#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Configuration.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>
#include <zlib.h>

#include <algorithm>

namespace engine
{
namespace
{
constexpr size_t headerBytes = 16;

/// What a pixel's two bits add to the colour of its half block.
constexpr int modifiers[8][4] = {{2, 8, -2, -8},     {5, 17, -5, -17},   {9, 29, -9, -29},     {13, 42, -13, -42},
                                 {18, 60, -18, -60}, {24, 80, -24, -80}, {33, 106, -33, -106}, {47, 183, -47, -183}};

int bigEndian16(const uint8_t* bytes)
{
    return bytes[0] << 8 | bytes[1];
}

size_t bytesOf(int width, int height)
{
    // Multiplied as size_t, so that large sides don't overflow an int.
    return static_cast<size_t>(width) * static_cast<size_t>(height);
}

/// Reads the size of the picture. False for any other header, and for sizes that no graphics card takes.
bool readHeader(const std::string& bytes, int& width, int& height)
{
    constexpr int largestSide = 8192;
    if (bytes.size() < headerBytes || !bytes.starts_with("PKM 10"))
        return false;
    // After the six letters come five big-endian numbers: format, padded width and height, real
    // width and height.
    const auto* const numbers = reinterpret_cast<const uint8_t*>(bytes.data()) + 6;
    const int format = bigEndian16(numbers);
    // Sides are padded to whole blocks of four, so the padding is 0 to 3: a width of 10 is stored
    // with 12.
    const int widerBy = bigEndian16(numbers + 2) - bigEndian16(numbers + 6);
    const int higherBy = bigEndian16(numbers + 4) - bigEndian16(numbers + 8);
    width = bigEndian16(numbers + 6);
    height = bigEndian16(numbers + 8);
    return format == 0 && widerBy >= 0 && widerBy < 4 && higherBy >= 0 && higherBy < 4 && width > 0 && height > 0 &&
           width <= largestSide && height <= largestSide;
}

/// Inflates zlib and gzip data as far as a picture with a byte of alpha for each pixel goes. False when it is damaged,
/// cut, or no picture.
bool inflatePicture(const std::string& packed, std::string& plain)
{
    z_stream stream{};
    // The largest window, plus 32 to make zlib tell its own header from gzip's.
    constexpr int anyHeader = 15 + 32;
    if (inflateInit2(&stream, anyHeader) != Z_OK)
        return false;
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
    stream.avail_in = static_cast<uInt>(packed.size());
    // Grows the text to the given total, then cuts it to what really came out. The next call goes
    // on from there.
    const auto inflateTo = [&](size_t size)
    {
        const size_t before = plain.size();
        plain.resize(size);
        stream.next_out = reinterpret_cast<Bytef*>(plain.data() + before);
        stream.avail_out = static_cast<uInt>(size - before);
        const int result = inflate(&stream, Z_NO_FLUSH);
        plain.resize(size - stream.avail_out);
        return result;
    };

    int width = 0;
    int height = 0;
    int result = inflateTo(headerBytes);
    const bool isPicture = (result == Z_OK || result == Z_STREAM_END) && readHeader(plain, width, height);
    // A stream that ends with its header passes here and is turned down by read for lacking
    // blocks.
    if (isPicture && result == Z_OK)
        result = inflateTo(headerBytes + EtcTexture::blockBytes(width, height) + bytesOf(width, height));
    // What follows all that doesn't matter, but the end of the stream checks what came before.
    char beyond;
    // Asking for one more byte makes zlib run into the end of the stream and compare the checksum.
    stream.next_out = reinterpret_cast<Bytef*>(&beyond);
    stream.avail_out = 1;
    if (isPicture && result == Z_OK)
        result = inflate(&stream, Z_NO_FLUSH);
    inflateEnd(&stream);
    // Either the stream ended well or a further byte came out, so there is more than is wanted.
    // Cut data gives neither.
    return isPicture && (result == Z_STREAM_END || (result == Z_OK && stream.avail_out == 0));
}

/// The colours of the two halves of a block, 0 to 255.
void baseColors(const uint8_t* block, bool differential, int (&first)[3], int (&second)[3])
{
    for (int channel = 0; channel < 3; ++channel)
    {
        const int byte = block[channel];
        if (!differential)
        {
            // Four bits spread to the full range: 15 * 17 is 255.
            first[channel] = (byte >> 4) * 17;
            second[channel] = (byte & 15) * 17;
            continue;
        }
        // Five bits of base and a signed difference of three, -4 to 3. The byte 0x87 holds 16 and
        // -1, so the halves get 16 and 15.
        const int base = byte >> 3;
        const int difference = (byte & 7) >= 4 ? (byte & 7) - 8 : byte & 7;
        const int other = (base + difference) & 31;
        // Repeats the top bits at the bottom, so that 31 becomes 255: 16 gives 132 and 15 gives
        // 123.
        first[channel] = base << 3 | base >> 2;
        second[channel] = other << 3 | other >> 2;
    }
}

/// Writes the block's first columns and rows; the pixels of a row follow each other.
void decodeBlock(const uint8_t* block, uint8_t* out, size_t rowBytes, int columns, int rows)
{
    const bool differential = block[3] & 2;
    const bool flipped = block[3] & 1; // the halves lie above each other, not side by side
    int bases[2][3];
    baseColors(block, differential, bases[0], bases[1]);
    // One table for each half, from the top three bits and the three below them.
    const int* const tables[2] = {modifiers[block[3] >> 5], modifiers[block[3] >> 2 & 7]};
    uint8_t colors[2][4][3];
    for (int half = 0; half < 2; ++half)
        for (int i = 0; i < 4; ++i)
            for (int channel = 0; channel < 3; ++channel)
                colors[half][i][channel] =
                    static_cast<uint8_t>(std::clamp(bases[half][channel] + tables[half][i], 0, 255));

    // The pixels' indices lie in two planes of 16 bits, one with the high and one with the low
    // bits.
    const int high = bigEndian16(block + 4);
    const int low = bigEndian16(block + 6);
    for (int y = 0; y < rows; ++y, out += rowBytes)
        for (int x = 0; x < columns; ++x)
        {
            // Pixels count down the columns: x 1, y 2 is bit 6.
            const int bit = x * 4 + y;
            const int index = (high >> bit & 1) << 1 | (low >> bit & 1);
            std::copy_n(colors[(flipped ? y : x) / 2][index], 3, out + x * 3);
        }
}
}

bool PkmFile::read(const std::string& path)
{
    std::string file;
    if (!Files::read(path, file))
        return false;
    // Reached only when the file exists; otherwise the earlier picture stays as it was.
    bytes.clear();
    if (file.starts_with("PKM "))
        bytes = std::move(file);
    else if (!inflatePicture(file, bytes))
        bytes.clear();
    // The length check is what lets blocks and rest cut at these places; substr throws beyond the
    // end.
    if (readHeader(bytes, width, height) && bytes.size() >= headerBytes + EtcTexture::blockBytes(width, height))
        return true;
    noteDamaged(path);
    logLine(LogLevel::Error, "PkmFile", "%s is damaged", path.c_str());
    return false;
}

// A view into bytes, valid until they change or the PkmFile goes.
std::string_view PkmFile::blocks() const
{
    return std::string_view(bytes).substr(headerBytes, EtcTexture::blockBytes(width, height));
}

std::string_view PkmFile::rest() const
{
    return std::string_view(bytes).substr(headerBytes + EtcTexture::blockBytes(width, height));
}

EtcTexture::~EtcTexture()
{
    // In a newer context the same number may belong to somebody else's texture, so only the
    // context of its making deletes it.
    if (m_context == gl::contextId())
        gl::deleteTexture(m_name);
}

bool EtcTexture::genETCTexture(int width, int height, int length, const char* data, const char* path)
{
    if (!gl::contextId() || !data || width <= 0 || height <= 0 || length <= 0)
        return false;
    // Takes an older error out of GL, so that the check below isn't misled by it.
    if (const unsigned error = glGetError())
        logLine(LogLevel::Error, "EtcTexture", "GL error %04X before %s", error, path ? path : "");
    if (m_context == gl::contextId())
        gl::deleteTexture(m_name);

    m_width = width;
    m_height = height;
    m_context = gl::contextId();
    glGenTextures(1, &m_name);
    {
        // Lives in a scope of its own, so the earlier texture is bound again right after the
        // upload.
        const gl::TextureEdit edit(m_name);
        // GL's default filter wants mipmaps, and there are none here. Clamping is what ES 2 asks
        // for when sides aren't powers of two.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        glCompressedTexImage2D(GL_TEXTURE_2D, 0, GL_ETC1_RGB8_OES, width, height, 0, length, data);
    }
    // After a failed upload the name is kept; the destructor or the next upload deletes it.
    const unsigned error = glGetError();
    if (!error)
        return true;
    logLine(LogLevel::Debug, "EtcTexture", "width %d, height %d, lenght %d", width, height, length);
    logLine(LogLevel::Debug, "EtcTexture", "upload error of %s: %04X", path ? path : "", error);
    return false;
}

unsigned EtcTexture::takeName()
{
    // Leaves 0 behind, so the destructor has nothing to delete.
    return std::exchange(m_name, 0);
}

bool EtcTexture::isSupported()
{
    const Configuration* const configuration = Configuration::instance();
    return !configuration->isSamsungGtiDevice() &&
           configuration->checkForGLExtension("GL_OES_compressed_ETC1_RGB8_texture") &&
           configuration->checkForGLExtension("GL_OES_texture_npot");
}

size_t EtcTexture::blockBytes(int width, int height)
{
    // Eight bytes for each block of 4 by 4, begun ones included: 5 by 4 takes two blocks, 16
    // bytes.
    return static_cast<size_t>((width + 3) / 4) * static_cast<size_t>((height + 3) / 4) * 8;
}

std::vector<uint8_t> EtcTexture::decode(std::string_view blocks, int width, int height)
{
    if (width <= 0 || height <= 0 || blocks.size() < blockBytes(width, height))
        return {};
    const size_t rowBytes = static_cast<size_t>(width) * 3;
    std::vector<uint8_t> result(rowBytes * static_cast<size_t>(height));
    const auto* block = reinterpret_cast<const uint8_t*>(blocks.data());
    // Blocks run row by row. Those at the right and bottom edge are decoded only as far as the
    // picture goes.
    for (int top = 0; top < height; top += 4)
        for (int left = 0; left < width; left += 4, block += 8)
            decodeBlock(block, &result[static_cast<size_t>(top) * rowBytes + static_cast<size_t>(left) * 3], rowBytes,
                        std::min(4, width - left), std::min(4, height - top));
    return result;
}
}
