#pragma once

#include "Engine/Render/EtcTexture.h"

namespace engine
{
class Texture;
}

/// One ".pkmz" file: an ETC1 picture (PKM) followed by a byte of alpha for each pixel, all deflated.
class TexturePkmz
{
public:
    /// False when there is no such file and, with a log line, when it is damaged or too short for its size.
    bool initWithFile(const std::string& path);
    int getWidth() const { return m_file.width; }
    int getHeight() const { return m_file.height; }

    /// Puts the picture into the texture. Where the graphics card reads ETC1 it stays compressed, with a texture of its
    /// own for the alpha if it has holes; else it is decoded into the engine's usual format.
    bool upload(engine::Texture& into) const;

private:
    bool uploadCompressed(engine::Texture& into) const;
    bool uploadDecoded(engine::Texture& into) const;
    size_t alphaBytes() const;

    engine::PkmFile m_file;
    std::string m_path;
};
