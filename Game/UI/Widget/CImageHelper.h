#pragma once

class StoreData;

namespace engine
{
class Sprite;
struct Size;
}

/// Sprites scaled for the device.
class CImageHelper
{
public:
    /// Null without a file name or when the file can't be read. `resize` multiplies the size on small screens.
    static engine::Sprite* spriteByContext(const char* file, float factor, bool resize = false);
    /// On small screens only.
    static void setScaleByContext(engine::Sprite* sprite, float scale);
    /// The icon of a catalogue item, or null while it isn't on the device.
    static engine::Sprite* loadFromPath(StoreData* item, float factor, const char* kind);
    /// The largest scale at which the picture fits a box.
    static float getFittingScale(const engine::Sprite& picture, const engine::Size& box);
};
