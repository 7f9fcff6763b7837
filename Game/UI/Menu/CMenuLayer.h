#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Scene;
}

/// The feature menu: up to eight large tiles, each of which opens a feature.
class CMenuLayer : public CBaseLayer
{
public:
    static CMenuLayer* create();
    /// A scene with a new menu.
    static engine::Scene* scene();

    CMenuLayer();
    ~CMenuLayer() override;
    bool init() override;

    /// Where the neighbour tile stands in the world.
    engine::Point getNeighborButtonPos();

    void close() override;
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    virtual void itemScaleFunc(engine::Node* tile);
    void addItemContent(int slot);
    void addItemBtn(engine::Node* slot, const char* title);
    void addDiscountLabel();
    bool checkInItemArea(engine::Touch* touch);
    void gotoLayers(engine::Object* sender);
    void gotoRCPromotion(engine::Object* sender);
    void menuCallback(engine::Object* sender);
};
