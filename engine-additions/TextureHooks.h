/*
 * Declares the points at which engine loading is extended in two ways. The atlas methods offer
 * small pictures and sheets to a shared TextureSet and look them up there; the others handle
 * pictures whose alpha lies in a second texture, found by the name of the colour texture.
 */
#pragma once

#include "Engine/Render/TextureExtension.h"

/// Brings the runtime atlas and compressed pictures with alpha into the engine's loading.
class TextureHooks : public engine::TextureExtension
{
public:
    // The runtime atlas, while it is enabled

    engine::Texture* findPart(const std::string& path, engine::TexturePart& part) override;
    bool insertImage(const std::string& path, engine::Image& image) override;
    bool wantsSheet(const std::string& picture) override;
    // On success pixelRects gains one part for each frame, in the sheet's order.
    bool insertSheet(const engine::SheetFile& sheet, engine::Image& image,
                     std::vector<engine::TexturePart>& pixelRects) override;
    bool ownsSheet(const std::string& plist) override;

    // Compressed pictures

    std::string mapPath(const std::string& path) override;
    bool readsTexture(const std::string& path) override;
    bool loadTexture(const std::string& path, engine::Texture& into) override;
    engine::ShaderProgram* programFor(unsigned name) override;
    engine::Texture* alphaOf(unsigned name) override;
    void textureBound(unsigned name, engine::ShaderProgram* program) override;
    void textureDeleted(unsigned name) override;
    void parametersSet(unsigned name, const engine::TextureParameters& parameters) override;

private:
    // Made by the first programFor() that needs it, then shared by all such textures.
    engine::Ref<engine::ShaderProgram> m_alphaProgram;
};
