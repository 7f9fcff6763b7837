#pragma once

#include "Engine/Scene/Layer.h"

#include <array>

namespace engine
{
class Sprite;
}

/// Two white clouds that drift over the map in dry weather. There is one pair:
/// Zentik::CSingleton<WhiteCloudFx>::instance().
class WhiteCloudFx : public engine::Layer
{
public:
    WhiteCloudFx();
    ~WhiteCloudFx() override;

    /// Points.
    void setMapSize(int width, int height);
    /// Back to where they start.
    void reset();

    void update(float dt) override;
    /// No clouds over fallen snow.
    bool isOutOfBounds() override { return isSnowDrawing(); }

private:
    struct Cloud
    {
        engine::Ref<engine::Sprite> picture;
        engine::Ref<engine::Sprite> shadow;
    };

    Cloud makeCloud(bool mirrored);
    static void place(const Cloud& cloud, float x, float y);
    void setCloudOpacity(int opacity);
    void startCloudScaleAction();

    std::array<Cloud, 2> m_clouds;
    engine::Size m_mapSize;
    int m_opacity = 0;
};
