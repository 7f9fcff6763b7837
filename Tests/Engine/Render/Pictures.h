/*
 * Makes pictures of a single colour for the render tests, as a texture in memory or a PNG on disk,
 * both from the same kind of pixel buffer. A printer for colours makes failed comparisons
 * readable.
 */
#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Files/Files.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Texture.h"

#include <gtest/gtest.h>

#include <vector>

/// Small pictures for the tests here.
namespace pictures
{
inline std::vector<engine::Color4B> filled(int width, int height, const engine::Color4B& color)
{
    return std::vector<engine::Color4B>(static_cast<size_t>(width * height), color);
}

// The texture is autoreleased, so hold it in a Ref to keep it past a drain of the pool. The
// temporary pixel buffer lives until initWithPixels has returned.
inline engine::Texture* texture(int width, int height, const engine::Color4B& color)
{
    auto* const fresh = new engine::Texture;
    const engine::Size size(static_cast<float>(width), static_cast<float>(height));
    return engine::autoreleased(fresh, fresh->initWithPixels(filled(width, height, color).data(),
                                                             engine::PixelFormat::RGBA8888, width, height, size));
}

/// Writes a PNG of one colour, not premultiplied, and answers its path.
inline std::string file(const std::string& name, int width, int height, const engine::Color4B& color)
{
    const std::string path = engine::Files::getWritablePath() + name;
    engine::Image::createWithPixels(filled(width, height, color).data(), width, height)->saveToFile(path);
    return path;
}
}

namespace engine
{
// Stands in the namespace of Color4B, where GoogleTest finds it, and casts because bytes would
// print as characters.
inline void PrintTo(const Color4B& color, std::ostream* out)
{
    *out << '(' << int(color.r) << ", " << int(color.g) << ", " << int(color.b) << ", " << int(color.a) << ')';
}
}
