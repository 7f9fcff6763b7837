#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "engine-additions/MaxRectsPacker.h"

#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace engine
{
enum class PixelFormat;
class Texture;
}

/// Packs small pictures into one square texture while the farm loads, so that the map draws from a single one.
///
/// It takes pictures only while it is enabled: an AtlasSwitch does that around certain loads. First it collects them in
/// memory (buffer mode); switchMode() puts all on the graphics card, and from then on each goes there at once (texture
/// mode). Pixels have 4 bytes, or 2 where the game saves memory. Functions that insert answer whether the picture is
/// there.
class TextureSet
{
public:
    /// Where a picture lies.
    struct TextureTile
    {
        bool rotated = false; ///< turned clockwise by 90 degrees
        engine::Rect rect;    ///< pixels; its size is that of the upright picture
    };

    static TextureSet* sharedInstance();

    /// Whether the configuration allows the atlas at all.
    void setConfigEnable(bool enabled) { m_isAllowed = enabled; }
    void setEnable(bool enabled) { m_isEnabled = enabled && m_isAllowed; }
    bool isEnabled() const { return m_isEnabled && m_isAllowed; }
    bool isDrawTextureMode() const { return m_isTextureMode; }
    /// Something found no room since the last clear().
    bool isNotLargeEnough() const { return m_isNotLargeEnough; }
    bool isUse16Bits() const { return m_uses16Bits; }
    /// Kept for its callers, without effect.
    void setSizeModulus(int) {}

    /// Forgets all pictures, and what the engine made of them. The mode stays.
    void clear(int side, bool use16Bits);
    void switchMode();

    /// A picture of 3 or 4 channels, with 8 or 4 bits each. Its pixels may be stored turned, as some sheets have them.
    bool insertImage(const void* pixels, int width, int height, const std::string& name, bool sourceRotated,
                     int channels, int bitsPerComponent);
    /// A part of a larger picture. False, too, for one that lies outside.
    bool insertFromSource(const void* pixels, int sourceWidth, int sourceHeight, int x, int y, int width, int height,
                          const std::string& name, bool sourceRotated, int channels, int bitsPerComponent);
    /// A whole sheet of 4 channels; insertPlistTile() then names its frames. Null without room.
    engine::Texture* insertPlistImageBuffer(const void* pixels, int width, int height, const std::string& sheetName,
                                            int bitsPerComponent);
    /// Moves the rectangle from the last sheet into the atlas.
    void insertPlistTile(engine::Rect& rect, const std::string& frameName);

    /// The atlas with the picture's place in it, or null, and then nothing is written.
    engine::Texture* getTexture(const std::string& name, engine::Rect& rect, bool inPixels);
    /// Of the picture that getTexture() found last.
    bool isRotate() const { return m_isRotated; }
    bool findImage(const std::string& name) const { return !name.empty() && m_tiles.count(name); }

    /// Sheets and picture files whose content is in the atlas.
    void addTextureLoadedName(const std::string& name) { m_loadedNames.insert(name); }
    bool containPlist(const std::string& name) const { return m_loadedNames.count(name); }

    /// Turned by 90 degrees; the result is as wide as the source is high.
    static std::vector<uint8_t> rotateImage(const std::vector<uint8_t>& pixels, int width, int height,
                                            size_t bytesPerPixel, bool clockwise);
    /// Three channels to four, opaque.
    static std::vector<uint8_t> addAlphaChannel(const void* rgb, size_t count);
    /// Writes pixels of 4 bytes as a BMP file, to look at.
    static bool bmpOut(const void* rgba, const std::string& path, int width, int height);

private:
    TextureSet();

    size_t bytesNum() const { return m_uses16Bits ? 2 : 4; }
    engine::PixelFormat getPixelFormat() const;
    std::vector<uint8_t> inAtlasFormat(const void* pixels, size_t count, int channels, int bitsPerComponent) const;
    bool findRoom(int width, int height, bool mayRotate, TextureTile& tile);
    void initPlaceholder();
    void copyToBuffer(const std::vector<uint8_t>& pixels, const engine::Rect& rect);
    void fillTexture(const std::vector<uint8_t>& pixels);
    bool drawToTexture(std::vector<uint8_t> pixels, const TextureTile& tile, bool sourceRotated);

    bool m_isEnabled = false;
    bool m_isAllowed = true;
    bool m_isRotated = false;
    bool m_uses16Bits = false;
    bool m_isNotLargeEnough = false;
    bool m_isTextureMode = false;
    int m_maxSide = 2048; ///< pixels
    int m_side = 2048;
    std::vector<uint8_t> m_buffer; ///< buffer mode only, from the first picture on
    engine::Ref<engine::Texture> m_texture;
    engine::Point m_sheetPlace; ///< of the last whole sheet, pixels
    MaxRectsPacker m_packer;
    std::map<std::string, TextureTile> m_tiles;
    std::set<std::string> m_loadedNames;
};

/// Lets pictures into the atlas as long as it lives.
class AtlasSwitch
{
public:
    explicit AtlasSwitch(bool on = true) { TextureSet::sharedInstance()->setEnable(on); }
    ~AtlasSwitch() { TextureSet::sharedInstance()->setEnable(false); }
    AtlasSwitch(const AtlasSwitch&) = delete;
    AtlasSwitch& operator=(const AtlasSwitch&) = delete;
};
