#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <cstddef>
#include <cstdint>
#include <functional>
#include <vector>

namespace engine
{
class Image;

/// The numbers are stored in settings and files.
enum class PixelFormat
{
    RGBA8888 = 0,
    RGB888 = 1,
    RGB565 = 2,
    A8 = 3,
    I8 = 4,
    AI88 = 5,
    RGBA4444 = 6,
    RGB5A1 = 7
};

/// Filters and wrapping, in GL's numbers.
struct TextureParameters
{
    unsigned min = 0x2601; ///< linear
    unsigned mag = 0x2601;
    unsigned wrapS = 0x812F; ///< clamped to the edge
    unsigned wrapT = 0x812F;
};

/// A picture for the graphics card. It gets there on first use, at once when a GL context is current.
/// Each init on a living texture replaces the picture below all who show it.
class Texture : public Object
{
public:
    Texture();
    ~Texture() override;

    /// The content size is in pixels.
    bool initWithPixels(const void* pixels, PixelFormat format, int width, int height, const Size& contentPixels);
    /// On its last use the image loses its pixels, which saves a copy.
    bool initWithImage(Image* image, bool isLastUse = false);
    /// One empty pixel that reports the given size, until the real picture comes.
    bool initPlaceholder(PixelFormat format, int width, int height);
    /// Replaces the pixels of a part by others in the same format. False outside the picture, and for a placeholder.
    bool replacePart(const void* pixels, int x, int y, int width, int height);
    /// Takes over a compressed texture of the present GL context. The bits are what each pixel takes there.
    bool initWithName(unsigned glName, int width, int height, int bitsPerPixel);

    /// GL's name of the texture; 0 without a context.
    unsigned getName();
    int getPixelsWide() const { return m_width; }
    int getPixelsHigh() const { return m_height; }
    int getBitsPerPixel() const { return m_bitsPerPixel; } ///< on the graphics card
    PixelFormat getPixelFormat() const { return m_format; }
    Size getContentSize() const; ///< points
    Size getContentSizeInPixels() const { return m_content; }

    bool hasPremultipliedAlpha() const { return m_premultiplied; }
    void setPremultipliedAlpha(bool premultiplied) { m_premultiplied = premultiplied; }
    /// The normal blending of a picture with such an alpha.
    BlendFunc getBlendFunc() const { return m_premultiplied ? BlendFunc{1, 0x0303} : BlendFunc{0x0302, 0x0303}; }

    void setParameters(const TextureParameters& parameters);
    const TextureParameters& getParameters() const { return m_parameters; }
    void setAntiAliased(); ///< linear, as every texture starts
    void setAliased();     ///< the nearest pixel

    /// How the picture comes back after a lost GL context: by an init on the texture it is given. Set after an init.
    /// Without one the texture keeps its pixels in memory for that.
    void setRestore(std::function<void(Texture&)> restore);
    /// Fills every living texture again that lost its picture with the GL context.
    static void restoreAll();
    /// The GL context is gone, and the names with it.
    static void forgetAll();

    static PixelFormat defaultFormat; ///< for pictures with alpha
    static bool forceConvert8888To4444;
    static std::vector<uint8_t> to4444(const void* rgba8888, size_t pixels);
    static std::vector<uint8_t> to8888(const void* rgba4444, size_t pixels);

private:
    void fill(std::vector<uint8_t> pixels, PixelFormat format, int width, int height, const Size& content);
    void restore();
    void upload();
    void dropName();
    void applyParameters();

    std::vector<uint8_t> m_pixels; ///< not uploaded yet, or kept for a lost context
    std::function<void(Texture&)> m_restore;
    TextureParameters m_parameters;
    PixelFormat m_format = PixelFormat::RGBA8888;
    Size m_content; ///< pixels
    int m_width = 0;
    int m_height = 0;
    int m_bitsPerPixel = 0;
    unsigned m_name = 0;
    bool m_premultiplied = false;
};
}
