#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class Menu;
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
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    /// Shrinks a tile under the finger, and lets it grow back.
    virtual void itemScaleFunc(engine::Node* tile);
    void addItemContent(int slot);
    void addItemBtn(engine::Node* slot, const char* title);
    void addDiscountLabel();
    bool checkInItemArea(engine::Touch* touch);
    void gotoLayers(engine::Object* sender);
    void gotoRCPromotion(engine::Object* sender);
    void menuCallback(engine::Object* sender);

private:
    enum class TileState
    {
        Idle,
        Shrinking,
        Shrunk
    };

    engine::Node* getTile(int slot) const;
    void growBack(engine::Node* tile);
    /// False when the player has to learn first why it isn't there.
    bool openFeature(int kind);

    std::vector<int> m_items; ///< kinds of the features, in the order of the slots
    engine::Weak<engine::Node> m_container;
    engine::Weak<engine::Menu> m_saleMenu;
    engine::Weak<engine::Node> m_pressedTile; ///< null without a finger on one
    engine::Rect m_pressedRect;               ///< in the world
    TileState m_tileState = TileState::Idle;
    bool m_opensWhenShrunk = false; ///< the finger has lifted already
    bool m_keepsShopSheet = false;
};
