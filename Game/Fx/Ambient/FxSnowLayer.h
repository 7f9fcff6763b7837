#pragma once

#include "Engine/Scene/Layer.h"

#include <string>
#include <vector>

namespace engine
{
class Sprite;
}

/// Picture of the small snowflake.
inline constexpr const char* strLittleSnowSprite = "snow_particle_point.png";

/// Snow that falls over the farm, or over a panel, for a while and then pauses. It follows the map's zoom and the
/// player's drags.
class FxSnowLayer : public engine::Layer
{
public:
    /// Over the farm: 0 is fine snow, 1 and 2 are big flakes that never stop. Null without the picture.
    static FxSnowLayer* create(int mode);
    /// Over a panel, with pictures of its own. Null when none of them is known.
    static FxSnowLayer* create(const std::vector<std::string>& frameNames);
    FxSnowLayer();
    ~FxSnowLayer() override;

    void startSnow();
    /// It snows now.
    bool isEnable() const { return m_isEnabled; }
    void setEnable(bool enabled);
    /// The player has switched the snow on or off: it shows or hides, and off is remembered.
    void setSnowEnable(bool enabled);
    void removeAll();

    void refresh() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    struct SnowFlag
    {
        bool isFading = false;
        bool isRetired = false; ///< goes for good at the bottom
        float baseX = 0;
        float swayPhase = 0;
        float scale = 1;
    };

    using engine::Layer::init;
    bool init(int mode);
    void setSnowSprites(const std::vector<std::string>& frameNames);
    bool loadSprites();
    void initSprites();
    void resetPosition(engine::Sprite* sprite, int index, float x, float y);
    void snowSpriteReset(engine::Object* sprite);
    float getSpScale(engine::Node* node);

    // Of the map, as far as the snow follows it; else 1.

    float getZoomLayerScale();
    float getMinLayerScale();
    float getMaxLayerScale();

    std::vector<SnowFlag> m_flakes;
    bool m_isEnabled = false;
};
