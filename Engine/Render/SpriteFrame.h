#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

namespace engine
{

class Texture;

/// One picture of a sheet: a part of a texture, perhaps trimmed of its empty rim and stored turned.
class SpriteFrame : public Object
{
public:
    /// The rectangle has the size of the upright picture; a rotated one lies turned 90 degrees clockwise in the
    /// texture. The offset leads from the centre of the untrimmed picture to the centre of what is left of it, y up.
    static SpriteFrame* create(Texture* texture, const Rect& pixels, bool rotated, const Point& offsetPixels,
                               const Size& untrimmedPixels);
    /// The whole texture, or a part of it, in points.
    static SpriteFrame* create(Texture* texture);
    static SpriteFrame* create(Texture* texture, const Rect& points);

    ~SpriteFrame() override;

    bool init(Texture* texture, const Rect& pixels, bool rotated, const Point& offsetPixels,
              const Size& untrimmedPixels);

    Texture* getTexture() const { return m_texture.get(); }
    Rect getRect() const;
    Rect getRectInPixels() const { return m_rect; }
    bool isRotated() const { return m_rotated; }
    Point getOffset() const;
    Size getUntrimmedSize() const;

private:
    Ref<Texture> m_texture;
    Rect m_rect; ///< pixels, as are the next two
    Point m_offset;
    Size m_untrimmed;
    bool m_rotated = false;
};

}
