#pragma once

#include "Engine/Scene/Layer.h"

#include <string>
#include <vector>

class SpriteTexture;

/// Snow that falls over the farm, or over a panel, for a while and then pauses. It follows the map's zoom and the
/// player's drags.
class FxSnowLayer : public engine::Layer
{
public:
    /// Over the farm: 0 is fine snow, 1 and 2 are big flakes that never stop. Null without the picture.
    static FxSnowLayer* create(int mode);
    /// Over a panel, with pictures of its own. Null when none of them is known.
    static FxSnowLayer* create(const std::vector<std::string>& frameNames);
    ~FxSnowLayer() override;

    void startSnow();
    /// It snows now.
    bool isEnable() const { return m_isEnabled; }
    void setEnable(bool enabled);
    /// The player's switch. While it is off nothing is seen, and time stands still.
    void setSnowEnable(bool enabled);
    void removeAll() { removeFromParent(); }

    void refresh() override;
    void draw() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;

private:
    struct SnowFlag
    {
        engine::Point place;
        float baseX = 0; ///< around which it sways
        float phase = 0;
        float scale = 1;
        float rotation = 0;
        float opacity = 1;      ///< 0 to 1
        bool isVisible = false; ///< it has begun to fall
        bool isRetired = false; ///< goes for good at the bottom
    };
    /// What can be seen of the map, at its widest.
    struct View
    {
        engine::Point origin;
        float width = 0;
        float height = 0;
        float zoom = 1;
        float growth = 1; ///< of the flakes, against the map's zoom
    };

    using engine::Layer::init;
    bool init(const std::vector<std::string>& frameNames, int flakes, int variety, float size);
    /// The small flakes over the farm, which begin one by one and follow its zoom.
    bool isFine() const { return m_isOverFarm && !m_isBig; }

    View getView() const;
    void initSprites();
    /// Somewhere in as many heights of the view, counted from the given one.
    void resetPosition(SnowFlag& flake, const View& view, float fromHeight, float heights);
    void fall(SnowFlag& flake, const View& view, float milliseconds);
    /// One frame of the period: flakes come at its beginning and go at its end.
    void goOn(bool isAnyVisible);
    /// The white clouds keep away while snow is seen over the farm.
    void tellClouds() const;

    std::vector<SpriteTexture> m_pictures;
    std::vector<SnowFlag> m_flakes;
    int m_variety = 1;
    float m_size = 1;
    float m_growth = 1; ///< as of the last frame
    bool m_isOverFarm = true;
    bool m_isBig = false;
    bool m_isEnabled = false;
    bool m_isSwitchedOff = false;
    int m_frame = 0; ///< of the period
    int m_periodFrames = 0;
    int m_pauseFrames = 0; ///< to wait after it
    int m_lastTime = 0;    ///< milliseconds
    float m_drift = 0;     ///< by which drags move new flakes up
    float m_lastTouchY = 0;
};
