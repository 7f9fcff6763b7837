/*
 * Reads a picture of ETC1 blocks followed by one alpha byte per pixel, and fills an engine texture
 * with it. initWithFile() has to succeed before upload(), since the upload relies on the length
 * checked there. The upload then either keeps the blocks and adds an alpha texture where needed,
 * or decodes everything into plain pixels.
 */
#include "engine-additions/TexturePkmz.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Texture.h"
#include "engine-additions/PkmzManager.h"

bool TexturePkmz::initWithFile(const std::string& path)
{
    m_path = path;
    if (!m_file.read(path))
        return false;
    // A picture of 64 x 32 needs 2048 bytes of alpha; more than that is accepted and the surplus
    // ignored.
    if (m_file.rest().size() >= alphaBytes())
        return true;
    engine::logLine(engine::LogLevel::Error, "TexturePkmz", "%s has too little alpha", path.c_str());
    return false;
}

size_t TexturePkmz::alphaBytes() const
{
    return static_cast<size_t>(m_file.width) * static_cast<size_t>(m_file.height);
}

bool TexturePkmz::upload(engine::Texture& into) const
{
    return engine::gl::contextId() && engine::EtcTexture::isSupported() ? uploadCompressed(into) : uploadDecoded(into);
}

bool TexturePkmz::uploadCompressed(engine::Texture& into) const
{
    engine::EtcTexture colors;
    const std::string_view blocks = m_file.blocks();
    if (!colors.genETCTexture(getWidth(), getHeight(), static_cast<int>(blocks.size()), blocks.data(), m_path.c_str()))
        return false;
    const std::string_view alphas = m_file.rest().substr(0, alphaBytes());
    // With every alpha byte at 255 the colours alone will do, and no second texture is made.
    if (alphas.find_first_not_of('\xFF') == alphas.npos)
        return into.initWithName(colors.takeName(), getWidth(), getHeight(), engine::EtcTexture::bitsPerPixel);

    const auto alpha = engine::Ref<engine::Texture>::adopt(new engine::Texture);
    const engine::Size size(static_cast<float>(getWidth()), static_cast<float>(getHeight()));
    alpha->initWithPixels(alphas.data(), engine::PixelFormat::A8, getWidth(), getHeight(), size);
    // After a lost context the colours bring a new one.
    alpha->setRestore([](engine::Texture&) {});

    // The name passes from colors to the texture, and the bits per pixel of both textures are
    // added up.
    into.initWithName(colors.takeName(), getWidth(), getHeight(),
                      engine::EtcTexture::bitsPerPixel + alpha->getBitsPerPixel());
    // The link is made by name, so it has to wait until the texture has taken over its own.
    PkmzManager::getInstance()->bindAlphaTexture(into.getName(), alpha);
    // Setting the same parameters again is meant for the alpha, which
    // TextureHooks::parametersSet() can find only now that it is bound.
    into.setParameters(into.getParameters());
    return true;
}

bool TexturePkmz::uploadDecoded(engine::Texture& into) const
{
    const auto* const alpha = reinterpret_cast<const uint8_t*>(m_file.rest().data());
    // If only alpha is wanted, the colours needn't be decoded at all.
    if (engine::Texture::defaultFormat == engine::PixelFormat::A8)
        return into.initWithPixels(alpha, engine::PixelFormat::A8, getWidth(), getHeight(),
                                   {static_cast<float>(getWidth()), static_cast<float>(getHeight())});

    const std::vector<uint8_t> colors = engine::EtcTexture::decode(m_file.blocks(), getWidth(), getHeight());
    std::vector<uint8_t> pixels(alphaBytes() * 4);
    // From three bytes a pixel to four: pixel 2 takes colour bytes 6 to 8 into 8 to 10, and its
    // alpha goes to 11.
    for (size_t i = 0; i < alphaBytes(); ++i)
    {
        std::copy_n(&colors[i * 3], 3, &pixels[i * 4]);
        pixels[i * 4 + 3] = alpha[i];
    }
    return into.initWithImage(engine::Image::createWithPixels(pixels.data(), getWidth(), getHeight()));
}
