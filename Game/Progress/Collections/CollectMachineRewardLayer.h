#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Sprite;
}

/// Celebrates the big reward of a collect machine. Any touch ends it.
class CollectMachineRewardLayer : public CBaseLayer
{
public:
    static CollectMachineRewardLayer* create();

    ~CollectMachineRewardLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    /// Copies the picture and starts, at a point of the world.
    void setSprite(engine::Sprite* picture, const engine::Point& position);

private:
    void finish();
};
