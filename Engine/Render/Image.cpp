/*
 * Reads picture files into 8-bit pixels with their colours multiplied by alpha, and writes such
 * pixels back as PNG or JPEG. Loading checks the size that the header claims, then hands the bytes
 * to libpng for a PNG or to SDL_image for the rest. Saving encodes into a string before a file is
 * touched. The pictures share one spare buffer without a lock, which a destroyed picture may
 * refill and the PNG decoder takes out.
 */
#include "Engine/Render/Image.h"

#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/PictureSize.h"

#include <SDL_image.h>
#include <png.h>

#include <algorithm>
#include <memory>

namespace engine
{
namespace
{
struct FreeSurface
{
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

bool hasTransparency(SDL_Surface* surface)
{
    if (surface->format->Amask || SDL_HasColorKey(surface))
        return true;
    const SDL_Palette* const palette = surface->format->palette;
    if (!palette)
        return false;
    return std::any_of(palette->colors, palette->colors + palette->ncolors,
                       [](const SDL_Color& color) { return color.a != 255; });
}

constexpr size_t largestSpare = 4 << 20; ///< bytes; a sheet of 1024 x 1024 pixels
constexpr uint32_t longestSide = 16384;  ///< no graphics card shows more
constexpr uint64_t mostPixels = 1 << 26; ///< 256 megabytes; a tiny file may claim any number

std::vector<uint8_t>& spare()
{
    // Made with new and not deleted, so that pictures destroyed while the program exits still find
    // it.
    static auto& pixels = *new std::vector<uint8_t>;
    return pixels;
}

// Rounds to the nearest: 200 at alpha 128 gives (25600 + 127) / 255 = 100. Opaque pixels would
// come out unchanged and are skipped.
void multiplyByAlpha(std::vector<uint8_t>& rgba)
{
    for (size_t i = 0; i < rgba.size(); i += 4)
        if (const int alpha = rgba[i + 3]; alpha != 255)
            for (size_t channel = 0; channel < 3; ++channel)
                rgba[i + channel] = static_cast<uint8_t>((rgba[i + channel] * alpha + 127) / 255);
}

// Undoes multiplyByAlpha but for the rounding: 100 at alpha 128 gives (25500 + 64) / 128 = 199,
// where 200 went in. Alpha 0 is skipped, as it cannot be divided by. The limit of 255 catches
// colours greater than their alpha, which would wrap in a byte.
void divideByAlpha(std::vector<uint8_t>& rgba)
{
    for (size_t i = 0; i < rgba.size(); i += 4)
        if (const int alpha = rgba[i + 3])
            for (size_t channel = 0; channel < 3; ++channel)
                rgba[i + channel] = static_cast<uint8_t>(std::min(255, (rgba[i + channel] * 255 + alpha / 2) / alpha));
}

// Multiplied colours stay multiplied, so the result looks as if drawn over black.
std::vector<uint8_t> withoutAlpha(const std::vector<uint8_t>& rgba)
{
    std::vector<uint8_t> rgb;
    rgb.reserve(rgba.size() / 4 * 3);
    for (size_t i = 0; i < rgba.size(); i += 4)
        rgb.insert(rgb.end(), {rgba[i], rgba[i + 1], rgba[i + 2]});
    return rgb;
}

// Files are encoded in memory: what writes them by itself doesn't notice a full disk.

struct Picture
{
    std::vector<uint8_t> pixels;
    int width;
    int height;
    bool hasAlpha;
};

std::string encodePng(const Picture& picture)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = static_cast<png_uint_32>(picture.width);
    png.height = static_cast<png_uint_32>(picture.height);
    png.format = picture.hasAlpha ? PNG_FORMAT_RGBA : PNG_FORMAT_RGB;
    // A tenth larger, but a picture of the screen takes 20 ms instead of 70.
    png.flags = PNG_IMAGE_FLAG_FAST;
    // An upper bound to allocate by. The call sets size to the bytes really written, and a failure
    // leaves the string empty, which saveToFile takes as an error.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
    std::string file(size, '\0');
    const bool isDone = png_image_write_to_memory(&png, file.data(), &size, 0, picture.pixels.data(), 0, nullptr);
    file.resize(isDone ? size : 0);
    return file;
}

struct FreeStream
{
    void operator()(SDL_RWops* stream) const { SDL_FreeRW(stream); }
};

std::string encodeJpeg(Picture& picture)
{
    constexpr int quality = 90;
    const int bytes = picture.hasAlpha ? 4 : 3;
    const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(
        picture.pixels.data(), picture.width, picture.height, bytes * 8, picture.width * bytes,
        picture.hasAlpha ? SDL_PIXELFORMAT_RGBA32 : SDL_PIXELFORMAT_RGB24));
    const std::unique_ptr<SDL_RWops, FreeStream> stream(SDL_AllocRW());
    if (!surface || !stream)
        return "";
    std::string file;
    // The blank stream gets nothing but a write function, which finds the string through data1. It
    // returns the full count, since a smaller one would mean a failed write.
    stream->hidden.unknown.data1 = &file;
    stream->write = [](SDL_RWops* self, const void* data, size_t size, size_t count)
    {
        static_cast<std::string*>(self->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
        return count;
    };
    return IMG_SaveJPG_RW(surface.get(), stream.get(), 0, quality) == 0 ? file : "";
}
}

Image* Image::create(const std::string& path)
{
    std::string file;
    if (!Files::read(path, file))
        return nullptr;
    auto* const image = new Image;
    const bool isSound = image->decode(file, path);
    if (!isSound)
        noteDamaged(path);
    return autoreleased(image, isSound);
}

Image* Image::createWithPixels(const void* rgba, int width, int height, bool premultiplied)
{
    if (!rgba || width <= 0 || height <= 0)
        return nullptr;
    auto* const image = new Image;
    const auto* const bytes = static_cast<const uint8_t*>(rgba);
    image->m_pixels.assign(bytes, bytes + static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    image->m_width = width;
    image->m_height = height;
    image->m_alpha = true;
    image->m_premultiplied = premultiplied;
    return autoreleased(image);
}

Image::~Image()
{
    reuse(std::move(m_pixels));
}

void Image::reuse(std::vector<uint8_t> pixels)
{
    // Of two buffers the larger stays, as it fits more pictures. One above the limit is freed at
    // once and doesn't hold its memory until the frame ends.
    if (pixels.capacity() > spare().capacity() && pixels.capacity() <= largestSpare)
        spare() = std::move(pixels);
}

void Image::freeReused()
{
    // clear() would keep the capacity; the swap hands it to a temporary, which frees it.
    std::vector<uint8_t>().swap(spare());
}

bool Image::decode(std::string_view file, const std::string& name)
{
    const std::optional<PictureSize> size = readPictureSize(file);
    // Comes before a decoder allocates for the claimed size. 8192 x 8192 is exactly 2^26 and
    // passes; 16384 x 8192 keeps to the side limit but has too many pixels.
    if (!size || std::max(size->width, size->height) > longestSide || uint64_t{size->width} * size->height > mostPixels)
    {
        logLine(LogLevel::Error, "Image", "cannot read %s: %s", name.c_str(), size ? "too large" : "unknown kind");
        return false;
    }
    const bool isPng = file.starts_with("\x89PNG");
    if (!(isPng ? decodePng(file, name) : decodeOther(file, name)))
        return false;
    if (m_alpha)
        multiplyByAlpha(m_pixels);
    m_premultiplied = m_alpha;
    return true;
}

/// Nearly all pictures are PNGs. They need no memory but that of their pixels. The reader of the other kinds would read
/// some PNGs that are cut short for ever.
bool Image::decodePng(std::string_view file, const std::string& name)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    const auto fail = [&]
    {
        logLine(LogLevel::Error, "Image", "cannot read %s: %s", name.c_str(), png.message);
        return false;
    };
    if (!png_image_begin_read_from_memory(&png, file.data(), file.size()))
        return fail();
    m_alpha = png.format & PNG_FORMAT_FLAG_ALPHA;
    m_width = static_cast<int>(png.width);
    m_height = static_cast<int>(png.height);
    // Has libpng convert greys, palettes and 16-bit colours to 8 bits a channel. Must be set
    // before PNG_IMAGE_SIZE, which counts the channels by it.
    png.format = m_alpha ? PNG_FORMAT_RGBA : PNG_FORMAT_RGB;
    const size_t size = PNG_IMAGE_SIZE(png);
    // The spare is taken out, not shared, so the next picture can't write into the same memory.
    // The resize then stays within its capacity and allocates nothing.
    if (size <= spare().capacity())
        m_pixels = std::exchange(spare(), {});
    m_pixels.resize(size);
    return png_image_finish_read(&png, nullptr, m_pixels.data(), 0, nullptr) || fail();
}

bool Image::decodeOther(std::string_view file, const std::string& name)
{
    SDL_RWops* const stream = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
    Surface surface(stream ? IMG_Load_RW(stream, 1) : nullptr);
    if (!surface)
    {
        logLine(LogLevel::Error, "Image", "cannot read %s: %s", name.c_str(), SDL_GetError());
        return false;
    }
    m_alpha = hasTransparency(surface.get());
    const uint32_t format = m_alpha ? SDL_PIXELFORMAT_RGBA32 : SDL_PIXELFORMAT_RGB24;
    if (surface->format->format != format)
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), format, 0));
    if (!surface)
        return false;

    m_width = surface->w;
    m_height = surface->h;
    const size_t rowBytes = static_cast<size_t>(m_width) * (m_alpha ? 4 : 3);
    m_pixels.clear();
    m_pixels.reserve(rowBytes * static_cast<size_t>(m_height));
    for (int y = 0; y < m_height; ++y)
    {
        // SDL pads rows to four bytes: 3 RGB pixels take 9 bytes but a pitch of 12. Copying row by
        // row leaves the padding out.
        const auto* const row = static_cast<const uint8_t*>(surface->pixels) + ptrdiff_t{y} * surface->pitch;
        m_pixels.insert(m_pixels.end(), row, row + rowBytes);
    }
    return true;
}

bool Image::saveToFile(const std::string& path, bool rgbOnly) const
{
    if (m_pixels.empty())
        return false;
    // A copy, since dividing by alpha must not change this picture. With rgbOnly no alpha is left
    // to divide by, and multiplied colours are written as they are.
    Picture picture{m_alpha && rgbOnly ? withoutAlpha(m_pixels) : m_pixels, m_width, m_height, m_alpha && !rgbOnly};
    if (picture.hasAlpha && m_premultiplied)
        divideByAlpha(picture.pixels);
    const std::string file = path.ends_with(".jpg") ? encodeJpeg(picture) : encodePng(picture);
    if (file.empty())
        logLine(LogLevel::Error, "Image", "cannot write %s", path.c_str());
    return !file.empty() && Files::replace(path, file);
}
}
