#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Event;
class Menu;
class Node;
class Object;
class Touch;
}
class KitchenCookbookLayer;
class KitchenCookingLayer;

/// Kitchen window that slides between cookbook list and cooking panel.
class KitchenLayer : public CBaseLayer, public engine::has_slots, public engine::SelectorResolver
{
public:
    /// Ways in which a panel moves.
    enum PanelMove : int
    {
        PanelMoveIn = 0,
        PanelMoveInFromRight = 1,
        PanelMoveOutLeft = 2,
        PanelMoveOutRight = 3
    };

    static KitchenLayer* create(int cookbookId, int page, bool openCooking, bool reopen);

    ~KitchenLayer() override;

    using CBaseLayer::init;
    virtual bool init(int cookbookId, int page, bool openCooking, bool reopen);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void menuCallback(engine::Object* sender);

    // Panels

    void openCookingLayer(int cookbookId);
    void openCookBookLayer(int cookbookId, bool favourites);
    /// The list slides out, a recipe in.
    void showCookingLayer(int cookbookId, bool);
    void closeCookingLayer(int cookbookId);
    void layerAction(engine::Node* panel, PanelMove move, bool bounce, bool removeAfter);
    void dragLayers(float dx);
    /// The player drags a panel.
    bool layerStartMove() const { return m_isDragging; }

    // The frame around the panels

    engine::Size getPanelSize();
    /// In the world.
    engine::Point getPanelLeftBoundPos();
    float getPanelScale();

    void disableTouchAndSchedule();
    void enableTouch(float = 0);
    void showFavoriteGuide();

protected:
    void checkLimitedProducts(float = 0);
    void onRewardWindowShown(engine::Layer* window, bool shown);

private:
    bool isMoving() const;
    /// The buttons of the window and of its panels. They rest while a reward shows above.
    void enableMenus(bool enabled);
    void removeCookingLayer();
    /// Where the panels belong once the finger is up.
    void settlePanels(const engine::Point& end);

    engine::Weak<KitchenCookbookLayer> m_cookbookLayer;
    engine::Weak<KitchenCookingLayer> m_cookingLayer;
    engine::Weak<engine::Menu> m_menu;
    std::vector<engine::Ref<engine::Touch>> m_touches; ///< that began inside the frame
    engine::Point m_touchStart;
    engine::Point m_touchPoint;
    float m_dragStep = 0; ///< of the last move
    bool m_isDragging = false;
    bool m_isTouchDisabled = false;
    bool m_isCovered = false; ///< by a reward
    bool m_areLimitedProductsReady = false;
    bool m_isClosedByButton = false;
};
