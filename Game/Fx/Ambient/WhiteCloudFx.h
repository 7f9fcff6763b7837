#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Action;
}

/// Two white clouds that drift over the map in dry weather. There is one pair:
/// Zentik::CSingleton<WhiteCloudFx>::instance().
class WhiteCloudFx : public engine::Layer
{
public:
    WhiteCloudFx();
    bool init() override;

    /// Points.
    void setMapSize(int width, int height);
    /// Back to where they start.
    void reset();
    void startCloudScaleAction();
    engine::Action* getCloudScaleAction(float scale);

    void update(float dt) override;
    /// No clouds over fallen snow.
    bool isOutOfBounds() override;
};
