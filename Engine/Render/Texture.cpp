/*
 * Keeps a picture as pixels in memory, as a GL texture, or both, and brings the GL side back after
 * a lost context. Successful init calls go through fill, which replaces the old picture and
 * uploads it if there is a context; otherwise getName does so at the first use. With a restore
 * function the memory is given back after the upload, and getName calls that function once name
 * and pixels are gone. After a loss, forgetAll has to clear the old names first, since getName
 * makes a new one only where there is none.
 */
#include "Engine/Render/Texture.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"
#include "Engine/Scene/Configuration.h"
#include "Engine/Scene/Director.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cstring>
#include <unordered_set>

namespace engine
{
namespace
{
/// How a format is told to GL.
struct Layout
{
    unsigned format;
    unsigned type;
    int bits; ///< a pixel
};

// Indexed by the value of PixelFormat, so the order must be that of the enum.
constexpr Layout layouts[] = {{GL_RGBA, GL_UNSIGNED_BYTE, 32},          {GL_RGB, GL_UNSIGNED_BYTE, 24},
                              {GL_RGB, GL_UNSIGNED_SHORT_5_6_5, 16},    {GL_ALPHA, GL_UNSIGNED_BYTE, 8},
                              {GL_LUMINANCE, GL_UNSIGNED_BYTE, 8},      {GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE, 16},
                              {GL_RGBA, GL_UNSIGNED_SHORT_4_4_4_4, 16}, {GL_RGBA, GL_UNSIGNED_SHORT_5_5_5_1, 16}};

const Layout& layoutOf(PixelFormat format)
{
    const auto index = static_cast<size_t>(format);
    // A value outside the table is treated as the first layout, four bytes a pixel.
    return layouts[index < std::size(layouts) ? index : 0];
}

size_t bytesOf(PixelFormat format, int width, int height)
{
    // Widened before multiplying, so that large pictures don't overflow an int. 100 x 50 pixels of
    // 16 bits take 10000 bytes.
    return static_cast<size_t>(width) * static_cast<size_t>(height) * static_cast<size_t>(layoutOf(format).bits) / 8;
}

uint8_t luminance(const uint8_t* p)
{
    // The weights add up to 1000, and 500 rounds: full green is 149685 + 500, which gives 150.
    return static_cast<uint8_t>((299 * p[0] + 587 * p[1] + 114 * p[2] + 500) / 1000);
}

template <class Pack> std::vector<uint8_t> packed16(const uint8_t* rgba, size_t pixels, Pack pack)
{
    std::vector<uint8_t> result(pixels * 2);
    for (size_t i = 0; i < pixels; ++i)
    {
        const auto value = static_cast<uint16_t>(pack(rgba + i * 4));
        // Copied in the machine's own byte order, in which GL reads 16-bit pixels.
        std::memcpy(&result[i * 2], &value, sizeof(value));
    }
    return result;
}

// Expects four bytes a pixel in the order red, green, blue, alpha. RGBA8888 and unknown formats
// end in the plain copy at the bottom.
std::vector<uint8_t> converted(const uint8_t* rgba, size_t pixels, PixelFormat format)
{
    std::vector<uint8_t> result;
    const auto bytes = [&](size_t each, auto write)
    {
        result.resize(pixels * each);
        for (size_t i = 0; i < pixels; ++i)
            write(rgba + i * 4, &result[i * each]);
        // The vector is captured by reference, so without the move it would be copied.
        return std::move(result);
    };
    switch (format)
    {
    case PixelFormat::RGBA8888:
        break;
    case PixelFormat::RGB888:
        return bytes(3, [](const uint8_t* p, uint8_t* out) { std::memcpy(out, p, 3); });
    case PixelFormat::A8:
        return bytes(1, [](const uint8_t* p, uint8_t* out) { *out = p[3]; });
    case PixelFormat::I8:
        return bytes(1, [](const uint8_t* p, uint8_t* out) { *out = luminance(p); });
    case PixelFormat::AI88:
        return bytes(2,
                     [](const uint8_t* p, uint8_t* out)
                     {
                         out[0] = luminance(p);
                         out[1] = p[3];
                     });
    case PixelFormat::RGB565:
        // Low bits are cut off, not rounded: 200, 100, 50 become 25, 25 and 6.
        return packed16(rgba, pixels, [](const uint8_t* p) { return p[0] >> 3 << 11 | p[1] >> 2 << 5 | p[2] >> 3; });
    case PixelFormat::RGBA4444:
        // Blue needs no shift, as its upper four bits already lie in place: 12, 34, 56, 78 in
        // hexadecimal become 1357.
        return packed16(rgba, pixels,
                        [](const uint8_t* p) { return p[0] >> 4 << 12 | p[1] >> 4 << 8 | (p[2] & 0xF0) | p[3] >> 4; });
    case PixelFormat::RGB5A1:
        // One bit of alpha is left, set from 128 upwards.
        return packed16(rgba, pixels,
                        [](const uint8_t* p) { return p[0] >> 3 << 11 | p[1] >> 3 << 6 | p[2] >> 3 << 1 | p[3] >> 7; });
    }
    return std::vector<uint8_t>(rgba, rgba + pixels * 4);
}

/// Leaves the memory to the next picture.
void giveBack(std::vector<uint8_t>& pixels)
{
    // The exchange leaves the member empty, and that is how getName and replacePart know that the
    // pixels aren't in memory.
    Image::reuse(std::exchange(pixels, {}));
}

std::unordered_set<Texture*>& living()
{
    // Never destroyed, so a texture that dies while the program exits can still take itself out.
    // The set holds plain pointers and keeps no texture alive.
    static auto& all = *new std::unordered_set<Texture*>;
    return all;
}
}

PixelFormat Texture::defaultFormat = PixelFormat::RGBA8888;
bool Texture::forceConvert8888To4444 = false;

Texture::Texture()
{
    living().insert(this);
}

Texture::~Texture()
{
    // No flush is needed here: the batcher holds references to the textures of its pending run, so
    // none of them gets this far.
    living().erase(this);
    dropName();
}

void Texture::dropName()
{
    gl::deleteTexture(m_name);
    m_name = 0;
}

bool Texture::initWithPixels(const void* pixels, PixelFormat format, int width, int height, const Size& contentPixels)
{
    if (!pixels || width <= 0 || height <= 0)
    {
        logLine(LogLevel::Error, "Texture", "no pixels for %d x %d", width, height);
        return false;
    }
    const auto* const bytes = static_cast<const uint8_t*>(pixels);
    // Copies the pixels, which must lie without gaps between rows; the caller keeps its own.
    fill({bytes, bytes + bytesOf(format, width, height)}, format, width, height, contentPixels);
    return true;
}

bool Texture::initWithImage(Image* image, bool isLastUse)
{
    if (!image || image->getWidth() <= 0 || image->getHeight() <= 0)
        return false;
    const int width = image->getWidth();
    const int height = image->getHeight();
    const bool reduced = forceConvert8888To4444 && defaultFormat == PixelFormat::RGBA8888;
    const PixelFormat own = image->hasAlpha() ? PixelFormat::RGBA8888 : PixelFormat::RGB888;
    // Pictures without alpha stay RGB888 whatever the default is. The forced reduction applies
    // only while the default is RGBA8888.
    const PixelFormat format = !image->hasAlpha() ? own : reduced ? PixelFormat::RGBA4444 : defaultFormat;
    const bool isPremultiplied = image->hasAlpha() && image->isPremultiplied();

    std::vector<uint8_t> pixels;
    // Reached only with alpha, so the source has the four bytes a pixel that converted needs.
    if (format != own)
        pixels = converted(image->getPixels(), static_cast<size_t>(width) * static_cast<size_t>(height), format);
    else if (isLastUse)
        pixels = image->takePixels();
    else
        pixels.assign(image->getPixels(), image->getPixels() + bytesOf(format, width, height));
    fill(std::move(pixels), format, width, height, Size(static_cast<float>(width), static_cast<float>(height)));
    // Set after fill, which clears it.
    m_premultiplied = isPremultiplied;
    return true;
}

bool Texture::initPlaceholder(PixelFormat format, int width, int height)
{
    if (width <= 0 || height <= 0)
        return false;
    // One pixel of memory stands for the whole size. upload sees that the byte count doesn't match
    // and makes a texture of 1 x 1, while width and height report the full size.
    fill(std::vector<uint8_t>(bytesOf(format, 1, 1)), format, width, height,
         Size(static_cast<float>(width), static_cast<float>(height)));
    return true;
}

bool Texture::replacePart(const void* pixels, int x, int y, int width, int height)
{
    // Subtracting on the right avoids the overflow that x + width could have.
    const bool isInside = x >= 0 && y >= 0 && width > 0 && height > 0 && x <= m_width - width && y <= m_height - height;
    // The part must go into a complete copy in memory, or into a texture whose pixels are on the
    // card alone. The single pixel of a larger placeholder is neither, and the call is refused.
    const bool isKept = m_pixels.size() == bytesOf(m_format, m_width, m_height);
    const bool isOnCardAlone = m_name && m_pixels.empty();
    if (!pixels || !isInside || (!isKept && !isOnCardAlone))
        return false;

    if (isKept)
    {
        const size_t rowBytes = bytesOf(m_format, width, 1);
        // The new rows follow each other without gaps, while those in memory are a full picture
        // apart. In a picture 100 wide with 16 bits a pixel, x 10 and y 2 start at byte 400 + 20.
        for (int row = 0; row < height; ++row)
            std::memcpy(&m_pixels[bytesOf(m_format, m_width, y + row) + bytesOf(m_format, x, 1)],
                        static_cast<const uint8_t*>(pixels) + static_cast<size_t>(row) * rowBytes, rowBytes);
    }
    // The copy in memory is enough for now; the next getName uploads it with the change.
    if (!m_name)
        return true;

    // What is pending was drawn with the old picture.
    SpriteBatcher::instance()->flush();
    const gl::TextureEdit edit(m_name);
    const Layout& layout = layoutOf(m_format);
    // Rows have no padding. At GL's default of 4, a row of three RGB888 pixels would be read as 12
    // bytes instead of 9.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, layout.format, layout.type, pixels);
    return true;
}

bool Texture::initWithName(unsigned glName, int width, int height, int bitsPerPixel)
{
    if (!glName || width <= 0 || height <= 0)
        return false;
    // Empty pixels make upload return at once. Name and depth are set afterwards, as fill drops
    // the former and overwrites the latter. From then on the texture owns the name and deletes it
    // with dropName.
    fill({}, PixelFormat::RGBA8888, width, height, Size(static_cast<float>(width), static_cast<float>(height)));
    m_bitsPerPixel = bitsPerPixel;
    m_name = glName;
    applyParameters();
    return true;
}

void Texture::fill(std::vector<uint8_t> pixels, PixelFormat format, int width, int height, const Size& content)
{
    // What is pending was drawn with the old picture.
    if (m_name)
        SpriteBatcher::instance()->flush();
    dropName();
    // The old function would bring back the old picture. Whoever fills a texture has to call
    // setRestore afterwards.
    m_restore = nullptr;
    m_pixels = std::move(pixels);
    m_format = format;
    m_bitsPerPixel = layoutOf(format).bits;
    m_width = width;
    m_height = height;
    m_content = content;
    m_premultiplied = false;
    // Comes last because it reads the members set above.
    upload();
}

void Texture::upload()
{
    // Without a context the pixels wait in memory until getName is called with one.
    if (!gl::contextId() || m_pixels.empty())
        return;
    const Layout& layout = layoutOf(m_format);
    const bool whole = m_pixels.size() == bytesOf(m_format, m_width, m_height);
    const int largest = Configuration::instance()->getMaxTextureSize();
    if (whole && std::max(m_width, m_height) > largest)
        logLine(LogLevel::Error, "Texture", "%d x %d pixels are too many: the limit is %d", m_width, m_height, largest);
    glGenTextures(1, &m_name);
    {
        const gl::TextureEdit edit(m_name);
        glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
        glTexImage2D(GL_TEXTURE_2D, 0, static_cast<int>(layout.format), whole ? m_width : 1, whole ? m_height : 1, 0,
                     layout.format, layout.type, m_pixels.data());
    }
    // Filters and wrapping belong to the GL texture, so each new name needs them again.
    applyParameters();
    // Applies when the function was set before there was a context; setRestore then had to leave
    // the pixels for this upload.
    if (m_restore)
        giveBack(m_pixels);
}

unsigned Texture::getName()
{
    if (m_name || !gl::contextId())
        return m_name;
    // Pixels still in memory are preferred, even if there is a restore function.
    if (m_pixels.empty() && m_restore)
        restore();
    else
        upload();
    return m_name;
}

void Texture::setRestore(std::function<void(Texture&)> restore)
{
    m_restore = std::move(restore);
    // Without a name the pixels have yet to be uploaded and must stay.
    if (m_restore && m_name)
        giveBack(m_pixels);
}

void Texture::restore()
{
    // The function may release the last reference from outside while this method is still running.
    const Ref<Texture> alive = this;
    const bool premultiplied = m_premultiplied;
    // Moved out because fill clears m_restore, which would destroy the function while it runs.
    // With the member null, a getName inside it goes to upload and doesn't come back here.
    const std::function<void(Texture&)> restore = std::move(m_restore);
    m_restore = nullptr;
    restore(*this);
    // The function brought nothing, so one zeroed pixel is uploaded. Callers get a valid name, and
    // the function isn't tried again until that name is lost.
    if (!m_name && m_pixels.empty())
    {
        logLine(LogLevel::Error, "Texture", "a picture of %d x %d pixels is gone", m_width, m_height);
        m_pixels.resize(bytesOf(m_format, 1, 1));
        upload();
    }
    // fill has cleared the flag, and not every init sets it again.
    m_premultiplied = premultiplied;
    // Puts the function back for the next loss and gives back the pixels that it loaded.
    setRestore(restore);
}

void Texture::restoreAll()
{
    // A copy, because restoring may create or destroy textures and change the set during the loop.
    // The references keep each one alive until its turn.
    const std::vector<Ref<Texture>> all(living().begin(), living().end());
    for (const Ref<Texture>& texture : all)
        texture->getName();
}

void Texture::forgetAll()
{
    const std::vector<Ref<Texture>> all(living().begin(), living().end());
    // The names went with their context and aren't deleted through GL, as a new context may use
    // the same numbers for other textures. The extension is told so that it can let go of them.
    for (const Ref<Texture>& texture : all)
        if (const unsigned name = std::exchange(texture->m_name, 0))
            TextureCache::instance()->extension().textureDeleted(name);
}

Size Texture::getContentSize() const
{
    return m_content / Director::instance()->getContentScaleFactor();
}

void Texture::setParameters(const TextureParameters& parameters)
{
    // Stored first, so that an upload in getName already uses them. Without a context they wait
    // here for the later upload.
    m_parameters = parameters;
    if (!getName())
        return;
    // Pending quads were drawn under the old filters and wrapping.
    SpriteBatcher::instance()->flush();
    applyParameters();
}

void Texture::applyParameters()
{
    {
        const gl::TextureEdit edit(m_name);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, static_cast<int>(m_parameters.min));
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, static_cast<int>(m_parameters.mag));
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, static_cast<int>(m_parameters.wrapS));
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, static_cast<int>(m_parameters.wrapT));
    }
    TextureCache::instance()->extension().parametersSet(m_name, m_parameters);
}

void Texture::setAntiAliased()
{
    setParameters({GL_LINEAR, GL_LINEAR, m_parameters.wrapS, m_parameters.wrapT});
}

void Texture::setAliased()
{
    setParameters({GL_NEAREST, GL_NEAREST, m_parameters.wrapS, m_parameters.wrapT});
}

std::vector<uint8_t> Texture::to4444(const void* rgba8888, size_t pixels)
{
    return converted(static_cast<const uint8_t*>(rgba8888), pixels, PixelFormat::RGBA4444);
}

std::vector<uint8_t> Texture::to8888(const void* rgba4444, size_t pixels)
{
    std::vector<uint8_t> result(pixels * 4);
    for (size_t i = 0; i < pixels; ++i)
    {
        uint16_t value;
        std::memcpy(&value, static_cast<const uint8_t*>(rgba4444) + i * 2, sizeof(value));
        // Channels come from the top four bits down, and the cast cuts off those above: 1357 in
        // hexadecimal gives 10, 30, 50, 70. The lower half of each byte is zero, so F becomes F0.
        for (size_t channel = 0; channel < 4; ++channel)
            result[i * 4 + channel] = static_cast<uint8_t>(value >> (12 - 4 * channel) << 4);
    }
    return result;
}
}
