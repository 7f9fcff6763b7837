/*
 * Declares a panel that ties a layout, its animations and a scrolling strip of fish to a single
 * choice. The loader supplies nodes and menu handlers through the assigner and resolver
 * interfaces, scroll callbacks keep m_fishId up to date, and animation callbacks complete the
 * closing. It comes to life when added to a parent, as onEnter() plays the opening and connects to
 * product changes. It leaves by itself: willClose() begins this and close() takes it off its
 * parent.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <vector>

namespace engine
{
class Label;
struct Point;
class Sprite;
}
class CFishCell;
class CFishFloat;
class CFishhook;
class StoreData;
enum SceneType : int;

/// Panel that picks the species for the next boosted catch.
class CFishingBoostSelectFishLayer : public CBaseLayer,
                                     public engine::AnimationDelegate,
                                     public engine::MemberAssigner,
                                     public engine::SelectorResolver,
                                     public engine::has_slots,
                                     public engine::ScrollViewDelegate
{
public:
    /// For a hook or a float.
    static CFishingBoostSelectFishLayer* create(StoreData* item);

    CFishingBoostSelectFishLayer();
    ~CFishingBoostSelectFishLayer() override;

    using CBaseLayer::init;
    // Returns false for a null item or when the layout or its animations can't be loaded. Missing
    // single nodes do not fail it; their part is left out.
    bool init(StoreData* item);
    void onEnter() override;
    void onExit() override;
    void willClose(float = 0) override;
    /// Starts the boosted cast, or forgets the boost.
    void close() override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // The layout's controls get an empty handler, as the panel works with menu items alone.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchBegan(const engine::Point& point) override;
    void scrollViewTouchEnd(const engine::Point& point) override;

    // Does nothing when the strip has no such fish.
    void setCurrentCell(int fishId);
    /// In the middle of the strip for a negative x.
    CFishCell* getCurrCell(float x);
    void menuCallback(engine::Object* sender);

private:
    void addTexts();
    void addCosts();
    void addAdditionalCost();
    void addKitchenButton(engine::Node* line, float x);
    void addFishStrip();
    void addItemIcon(engine::Node* holder, int itemId);

    void updateFishName();
    void updateArrow();
    void moveToMiddle(const CFishCell& cell, float seconds);
    float getCellWidth() const;

    // Slot of the store signal, connected in onEnter() and disconnected in onExit().
    void onProductChanged(int itemId, SceneType scene);
    void updateOkButton();
    bool isAdditionalItemMissing() const;
    void confirm();

    CFishhook* getHook() const;
    /// Null for a hook.
    CFishFloat* getFloat() const;

    // Held for the panel's whole life, because prices and fish are read from it.
    engine::Ref<StoreData> m_item;
    engine::Ref<engine::AnimationManager> m_animations;
    // The nodes are looked up by these names, so they have to match the names in the layout.
    LayoutMembers m_nodes{"hookNode",      "tipNode",        "useLabelNode",    "baitIconNode",
                          "baitCountNode", "chanceIconNode", "chanceCountNode", "nameNode",
                          "scrollNode",    "leftBtn",        "rightBtn",        "okBtn"};
    // The node tree owns the strip and its cells. The strip stays null when the item has no fish
    // or the layout no place for them.
    engine::Weak<engine::ScrollView> m_strip;
    std::vector<engine::Weak<CFishCell>> m_cells;
    // Set between the start and the end of a touch on a fish, otherwise null.
    engine::Weak<CFishCell> m_pressedCell;
    engine::Weak<engine::Label> m_barnCount;
    engine::Weak<engine::Sprite> m_guideHand; ///< at the button that leads to the kitchen
    // Zero until the strip first reports a cell; close() hands it to the scene.
    int m_fishId = 0;                         ///< in the middle of the strip
    int m_additionalItem = 0;                 ///< that a boosted net takes from the barn
    int m_additionalCount = 0;
    // Turned on by confirm() alone, so each other way out counts as a cancel.
    bool m_isConfirmed = false;
    bool m_isStripMoved = false; ///< since the finger came down
};
