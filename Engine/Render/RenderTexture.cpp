/*
 * Draws into a texture through a framebuffer that prepare() makes on first use and again when the
 * texture's GL name or the context has changed. begin() pushes this framebuffer onto the
 * Renderer's stack of targets and end() pops it. Beside the node stands a Keeper, shared with the
 * texture's restore callback: it reads the pixels back when the game goes to the background and
 * uploads them when the texture has to be filled again.
 */
#include "Engine/Render/RenderTexture.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <vector>

namespace engine
{
namespace
{
const std::string toBackground = "event_come_to_background";

Size sizeOf(const Texture& texture)
{
    return Size(static_cast<float>(texture.getPixelsWide()), static_cast<float>(texture.getPixelsHigh()));
}

// Leaves the framebuffer bound. Callers put it between pushTarget() and popTarget(), which binds
// the former target again.
void drawInto(unsigned framebuffer, unsigned texture)
{
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
}

/// Four bytes a pixel, bottom row first.
std::vector<uint8_t> readBack(Texture& texture)
{
    unsigned framebuffer = 0;
    if (gl::contextId())
        glGenFramebuffers(1, &framebuffer);
    // The game may be left again before it has a new GL context, and then all pixels would read as 0.
    if (!framebuffer)
        return {};
    // Pushing also flushes the waiting sprites, so those meant for this texture are in it before
    // the pixels are read.
    Renderer::pushTarget({framebuffer, Rect(Point(), sizeOf(texture)), sizeOf(texture)});
    drawInto(framebuffer, texture.getName());
    std::vector<uint8_t> pixels = gl::readPixels(0, 0, texture.getPixelsWide(), texture.getPixelsHigh());
    Renderer::popTarget();
    glDeleteFramebuffers(1, &framebuffer);
    return pixels;
}
}

/// Saves a drawn picture before the GL context may go, and fills the texture with it afterwards. It belongs to the
/// texture, which often outlives the node.
class RenderTexture::Keeper : public Object
{
public:
    explicit Keeper(Texture* texture) : m_texture(texture) { setEnabled(true); }
    ~Keeper() override { NotificationCenter::instance()->removeObserver(this, toBackground); }

    void setEnabled(bool on)
    {
        // Removed first in both cases, so enabling twice does not register the observer twice.
        NotificationCenter::instance()->removeObserver(this, toBackground);
        if (on)
            NotificationCenter::instance()->addObserver({this, &Keeper::save}, toBackground);
        else
            m_pixels.clear();
    }

    void restore(Texture& texture)
    {
        const bool isSmall = texture.getPixelFormat() == PixelFormat::RGBA4444;
        const int width = texture.getPixelsWide();
        const int height = texture.getPixelsHigh();
        const size_t pixels = static_cast<size_t>(width) * static_cast<size_t>(height);
        // Missing pixels become 0, so a texture with nothing saved comes back transparent instead
        // of reading past the end.
        m_pixels.resize(pixels * 4);
        const std::vector<uint8_t> picture = isSmall ? Texture::to4444(m_pixels.data(), pixels) : std::move(m_pixels);
        // A saved picture serves one restore. The next needs a new save, or the texture turns out
        // transparent.
        m_pixels.clear();
        texture.initWithPixels(picture.data(), isSmall ? PixelFormat::RGBA4444 : PixelFormat::RGBA8888, width, height,
                               texture.getContentSizeInPixels());
    }

private:
    void save(Object*)
    {
        Texture* const texture = m_texture;
        std::vector<uint8_t> pixels = texture ? readBack(*texture) : std::vector<uint8_t>();
        // Without a GL context there is nothing newer than what was saved before.
        if (!pixels.empty())
            m_pixels = std::move(pixels);
    }

    // Weak because the texture holds the keeper through its restore callback; a strong reference
    // back would keep both alive for good.
    Weak<Texture> m_texture;
    std::vector<uint8_t> m_pixels;
};

RenderTexture* RenderTexture::create(int width, int height)
{
    auto* const fresh = new RenderTexture;
    return autoreleased(fresh, fresh->initWithWidthAndHeight(width, height));
}

RenderTexture* RenderTexture::create(int width, int height, Texture* texture, const void* pixels)
{
    auto* const fresh = new RenderTexture;
    return autoreleased(fresh, fresh->initWithWidthAndHeightAndTextureData(width, height, texture, pixels));
}

RenderTexture::RenderTexture() = default;

RenderTexture::~RenderTexture()
{
    // An open target must leave the Renderer's stack before its framebuffer is deleted.
    end();
    dropFramebuffer();
}

bool RenderTexture::initWithWidthAndHeight(int width, int height)
{
    const float factor = Director::instance()->getContentScaleFactor();
    constexpr float largest = 16384; // pixels a side, more than graphics cards take
    // Compared as float, before the conversion to int, which is undefined for values that do not
    // fit.
    if (static_cast<float>(std::max(width, height)) * factor > largest)
        return false;
    // From points to pixels: 100 x 50 at a factor of 2 makes a texture of 200 x 100. A size that
    // falls below one pixel is refused.
    const int wide = static_cast<int>(static_cast<float>(width) * factor);
    const int high = static_cast<int>(static_cast<float>(height) * factor);
    if (wide <= 0 || high <= 0)
        return false;
    const PixelFormat format = Texture::forceConvert8888To4444 ? PixelFormat::RGBA4444 : PixelFormat::RGBA8888;
    // Zeros make the texture start transparent. Four bytes a pixel are enough for both formats, as
    // RGBA4444 takes two.
    const std::vector<uint8_t> empty(static_cast<size_t>(wide) * static_cast<size_t>(high) * 4);
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    texture->initWithPixels(empty.data(), format, wide, high, Size(static_cast<float>(wide), static_cast<float>(high)));
    return initWithTexture(texture);
}

bool RenderTexture::initWithWidthAndHeightAndTextureData(int width, int height, Texture* texture, const void* pixels)
{
    if (!texture)
        return false;
    const Size size(static_cast<float>(width), static_cast<float>(height));
    if (!texture->initWithPixels(pixels, texture->getPixelFormat(), width, height, size))
        return false;
    texture->setAliased();
    // Makes prepare() neither attach nor clear a stencil, so it must come before the first
    // begin().
    m_withStencil = false;
    return initWithTexture(texture);
}

bool RenderTexture::initWithTexture(Texture* texture)
{
    texture->setPremultipliedAlpha(true);
    m_texture = texture;
    m_keeper = Ref<Keeper>::adopt(new Keeper(texture));
    // The callback holds its own reference to the keeper, so the picture can still be restored
    // after this node is gone.
    texture->setRestore([keeper = m_keeper](Texture& lost) { keeper->restore(lost); });
    m_sprite = Sprite::create(texture);
    m_sprite->setScaleY(-1);
    addChild(m_sprite);
    return true;
}

void RenderTexture::dropFramebuffer()
{
    // GL names mean something in the context that made them. In another one the same numbers may
    // belong to other objects, so there they are forgotten and not deleted.
    if (m_context && m_context == gl::contextId())
    {
        glDeleteFramebuffers(1, &m_framebuffer);
        glDeleteRenderbuffers(1, &m_stencil);
    }
    m_framebuffer = m_stencil = m_context = m_attached = 0;
}

/// The framebuffer for the present GL context and texture. False without a context.
bool RenderTexture::prepare()
{
    if (!m_texture || !m_texture->getName())
        return false;
    // Both must match: a reloaded texture has a new name, and a new context knows nothing of the
    // old framebuffer.
    if (m_attached == m_texture->getName() && m_context == gl::contextId())
        return true;
    dropFramebuffer();
    m_context = gl::contextId();
    m_attached = m_texture->getName();
    glGenFramebuffers(1, &m_framebuffer);
    // The empty rectangles do not matter, since nothing is drawn here. The push is for its side
    // effects: it suspends clipping and scissors, which would limit the clearing below, and lets
    // popTarget() bind the former target again.
    Renderer::pushTarget({m_framebuffer, {}, {}});
    drawInto(m_framebuffer, m_attached);
    if (m_withStencil)
        m_stencil = Renderer::attachStencil(m_texture->getPixelsWide(), m_texture->getPixelsHigh());
    const bool complete = glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE;
    if (!complete)
        logLine(LogLevel::Error, "RenderTexture", "cannot draw into %d x %d pixels of format %d",
                m_texture->getPixelsWide(), m_texture->getPixelsHigh(), static_cast<int>(m_texture->getPixelFormat()));
    // New stencil storage has undefined contents, and begin() does not clear it.
    if (m_withStencil)
        gl::clearStencil();
    Renderer::popTarget();
    return true;
}

void RenderTexture::begin()
{
    // A second begin() before end() does nothing, so the first end() closes the drawing.
    if (m_drawing || !prepare())
        return;
    m_drawing = true;
    const Size size = m_texture->getContentSize();
    // A zoom spreads fewer points over the same pixels: 200 points at zoom 2 become 100 across the
    // whole texture, so all looks twice as large. A new zoom counts from the next begin().
    Renderer::pushTarget(
        {m_framebuffer, Rect(Point(), sizeOf(*m_texture)), Size(size.width / m_zoomX, size.height / m_zoomY)});
}

void RenderTexture::end()
{
    // popTarget() takes off whatever target is on top, so nested textures must end in the reverse
    // order of their begins. The flag makes a surplus end() harmless to the targets below.
    if (m_drawing)
        Renderer::popTarget();
    m_drawing = false;
}

void RenderTexture::clear(float r, float g, float b, float a)
{
    // Outside a pair it opens and closes its own; inside one, the caller's drawing stays open.
    const bool inside = m_drawing;
    if (!inside)
        begin();
    gl::clear(r, g, b, a);
    if (!inside)
        end();
}

Sprite* RenderTexture::getSprite() const
{
    return m_sprite;
}

Image* RenderTexture::newImage(bool flip)
{
    if (!m_texture)
        return nullptr;
    std::vector<uint8_t> pixels = readBack(*m_texture);
    if (pixels.empty())
        return nullptr;
    // Bytes in a row. Flipping swaps rows from the outside in until the two meet: of 3 rows, the
    // first and last change places and the middle one stays.
    const auto row = static_cast<ptrdiff_t>(m_texture->getPixelsWide()) * 4;
    if (flip)
        for (auto top = pixels.begin(), bottom = pixels.end() - row; top < bottom; top += row, bottom -= row)
            std::swap_ranges(top, top + row, bottom);
    Image* const image =
        Image::createWithPixels(pixels.data(), m_texture->getPixelsWide(), m_texture->getPixelsHigh(), true);
    // This reference belongs to the caller; saveToFile() takes it over with adopt().
    image->retain();
    return image;
}

bool RenderTexture::saveToFile(const std::string& path)
{
    const Ref<Image> image = Ref<Image>::adopt(newImage());
    return image && image->saveToFile(path);
}

void RenderTexture::setViewportScale(float sx, float sy)
{
    m_zoomX = sx;
    m_zoomY = sy;
}

void RenderTexture::setCacheTextureEnabled(bool on)
{
    // Before an init there is no keeper and the call is lost; an init starts with a new keeper
    // that is switched on.
    if (m_keeper)
        m_keeper->setEnabled(on);
}
}
