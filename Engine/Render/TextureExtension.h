#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <string>
#include <vector>

namespace engine
{
class Image;
class ShaderProgram;
class Texture;
struct TextureParameters;

/// A picture inside a larger texture.
struct TexturePart
{
    Ref<Texture> texture;
    Rect rect; ///< points; its size is that of the upright picture
    bool rotated = false;
};

/// A sheet of frames as its property list tells it, in pixels.
struct SheetFile
{
    struct Frame
    {
        std::string name;
        Rect rect; ///< its size is that of the upright picture
        bool rotated = false;
        Point offset;
        Size untrimmedSize;
    };

    std::string path;    ///< of the property list
    std::string picture; ///< of the sheet's picture
    std::vector<Frame> frames;
};

/// What the game adds to loading and binding of textures. By itself it adds nothing.
class TextureExtension
{
public:
    virtual ~TextureExtension() = default;

    /// Asked before every look-up, load and removal.
    virtual std::string mapPath(const std::string& path) { return path; }
    /// Whether loadTexture() stands for the engine's own reading of this file.
    virtual bool readsTexture(const std::string& /*path*/) { return false; }
    virtual bool loadTexture(const std::string& /*path*/, Texture& /*into*/) { return false; }
    /// Asked before a picture is decoded. Null: not there.
    virtual Texture* findPart(const std::string& /*path*/, TexturePart& /*part*/) { return nullptr; }
    /// Offered every decoded picture. True: findPart knows it now.
    virtual bool insertImage(const std::string& /*path*/, Image& /*image*/) { return false; }
    /// Asked before a sheet's picture is decoded for insertSheet.
    virtual bool wantsSheet(const std::string& /*picture*/) { return false; }
    /// Offered every decoded sheet that it wants. True: each frame has its part, in pixels.
    virtual bool insertSheet(const SheetFile& /*sheet*/, Image& /*image*/, std::vector<TexturePart>& /*pixelRects*/)
    {
        return false;
    }
    /// True: the frames of this sheet stay when unused ones are dropped.
    virtual bool ownsSheet(const std::string& /*plist*/) { return false; }

    /// What draws this texture in place of the standard program; null for most.
    virtual ShaderProgram* programFor(unsigned /*name*/) { return nullptr; }
    /// The texture that has the alpha of this one, whose colours aren't multiplied by it; null for most.
    virtual Texture* alphaOf(unsigned /*name*/) { return nullptr; }
    /// A texture was bound to unit 0, or the program changed below a bound one.
    virtual void textureBound(unsigned /*name*/, ShaderProgram* /*program*/) {}
    virtual void textureDeleted(unsigned /*name*/) {}
    virtual void parametersSet(unsigned /*name*/, const TextureParameters& /*parameters*/) {}
};
}
