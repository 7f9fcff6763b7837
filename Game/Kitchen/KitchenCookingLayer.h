/*
 * Declares the cooking screen of a single cookbook, which is at once a layer, a signal receiver, a
 * layout resolver and the delegate of two kinds of window. Signals about objects, purchases and
 * store products run through small inline forwarders into one refresh method. Further groups cover
 * button actions, crafting a missing material and returning, touches on icons, and buttons that
 * pop when pressed. The only field is the cookbook's id.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <string>

namespace engine
{
// These names are used as pointers or references to pointers, so their headers aren't needed here.
class Array;
class Event;
class MenuItem;
class Node;
class Object;
class Sprite;
class Touch;
}
class AreaBase;
class Cookbook;
class KitchenCookingSequenceCell;
class KitchenLayer;
class KitchenMakerPanel;
class QMAlertWindow;
class StoreData;
// The fixed int type lets a SceneType be passed by value without its enumerators being known.
enum SceneType : int;

/// Cooking screen of one cookbook, with power, utensil and buttons.
class KitchenCookingLayer : public engine::Layer,
                            public engine::has_slots,
                            public QMAlertWindowDelegate,
                            public engine::SelectorResolver,
                            public QMCheckWindowDelegate
{
public:
    /// A button that pops when pressed.
    struct PressRecord
    {
        // Raw pointers without ownership in the struct: a record doesn't keep its item or icon
        // alive.
        engine::MenuItem* item = nullptr;
        engine::Node* icon = nullptr; ///< null when the item itself pops
        // A new record counts as not pressed.
        bool isPressed = false;
    };

    static KitchenCookingLayer* create(KitchenLayer* window, int cookbookId);

    KitchenCookingLayer();
    ~KitchenCookingLayer() override;

    using engine::Layer::init;
    // Differs from the base init by its parameters, so the using line above is what keeps the
    // other overloads callable.
    virtual bool init(KitchenLayer* window, int cookbookId);
    void onEnter() override;
    void onExit() override;
    void visit() override;
    // Menu items and controls are resolved apart, because their handlers are of different types.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    int getCookbookId() const { return m_cookbookId; }
    engine::Node* createMakeNode();
    KitchenMakerPanel* createMakerPanel(const Cookbook* cookbook, bool deferLoading);

    void updateCookingInfo();
    void updateProductName();
    void updateUtensil();
    void updateRewardInfo();
    void updateLikeBtn();
    void initPowerUpdatingTimeLabel();
    void initPowerValueLabel();
    void updatePower();
    void onPowerUpdated();
    void onCoinsChanged(int coins);
    void onItemChanged0();
    // The same, for each kind of signal that brings it about
    void onObjectChanged(AreaBase*) { onItemChanged0(); }
    // Name and count are dropped, so buying 5 pieces causes one refresh, just as buying 1 does.
    void onItemBought(const std::string&, int) { onItemChanged0(); }
    // Product and scene are dropped too, so a change in a different scene also refreshes this
    // screen.
    void onStoreProductChanged(int, SceneType) { onItemChanged0(); }
    void tcBarMenuCallback(engine::Object* sender);
    void trySetItemIcon(engine::Node* node, engine::Sprite*& sprite, StoreData* item);
    // The last argument is an item id, while the method of the same name on the cookbook tiles
    // takes a bool for size.
    void setItemIcon(engine::Node* node, engine::Sprite*& sprite, const char* path, int itemId);

    // The default lets it be called directly or by a timer that passes a float.
    void setMenuPriority(float = 0);
    void enableMenu(bool enabled);
    void disableAllBtn();
    void enableAllBtn();
    /// Until the panels rest. Looks every so many seconds.
    void disableUIAndSchedule(float interval);
    // Counterpart of disableUIAndSchedule, with a float so that it fits a timed call.
    void scheduleEnableAllBtn(float = 0);

    engine::MenuItem* getBarnImage();
    /// In the world.
    engine::Point getBarnPos();
    void barnAction(const std::string& text);
    void barnImageAction();
    // Takes the text to show, whereas barnImageAction needs none.
    void barnLabelAcion(const std::string& text);
    void addHintLabel();
    void removeSprite(engine::Node* node);
    /// 0 coins, 1 trade currency, 2 premium currency.
    void textAnimation(int amount, int kind, engine::Object* from);
    void updateMaterialLabel(engine::Node* label);

    // What the buttons do. Materials have the index 0 or 1.

    void menuCallback(engine::Object* sender);
    void onMenuItemBackToList();
    void onMenuItemMake(engine::Object* sender);
    void onMenuItemBuyMaterial(engine::Object* sender, int index);
    void onMenuItemAskForMaterial(int index);
    void onMenuItemGiftBoxForMaterial(int index);
    // The flag chooses the way of paying; the two methods below have one way each and no
    // parameters.
    void onMenuItemBuyUtensil(engine::Object* sender, bool withRC);
    void rcBuyUtensil();
    void coinBuyUtensil();
    void onMenuItemOpenBarnTapped();
    void onMenuItemAddPowerTapped();
    void onMenuItemLike();
    void onMenuItemUnlike();
    // Shares its name with the QMCheckWindow version further down; the window type and the extra
    // bool tell the two apart.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void updateUIAfterMake();
    void addArrowToUtensil();
    void removeArrowFromUtensil();

    // Crafting a material, and the way back

    void onMenuItemCraftMaterial(int index);
    void openMaterialMakerPanel(const Cookbook* cookbook);
    // Takes no cookbook, unlike openMaterialMakerPanel, so the choice has to come from elsewhere
    // than the caller.
    void openStackMakerPanel();
    void addSequenceMenu(int cookbookId, bool animate);
    /// Dims the tabs before the one with the tag.
    void setSequenceMenuOpacity(int tag);
    void onMenuItemSequenceCell(engine::Object* sender);
    void popMenuItemSequenceCell(KitchenCookingSequenceCell* cell);
    void goBackToPanel(int cookbookId);
    // Can be called at once or after a delay, since the float has a default.
    void closePanelAfterMake(float = 0);
    void showAutoSwitchAlertIfNeed();
    // Also reports whether the box in the window was ticked.
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    engine::Array* createSequenceCellMoveRightActions(const engine::Point& step);
    // Needs two more numbers than the move to the right, a count and how many are revealed.
    engine::Array* createSequenceCellMoveLeftActions(const engine::Point& step, int count, int revealed);
    void checkScrollDistanceToMove();

    // Touches beside the buttons

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    /// Whether an icon was hit.
    bool touchInSpriteAreaAndAction(engine::Touch* touch);
    // Tests one given sprite; touchInSpriteAreaAndAction above is given just the touch.
    bool isTouchInSprite(engine::Touch* touch, engine::Sprite* sprite);
    /// The enlarged icon, or null.
    engine::Sprite* getTouchedSprite();
    void enlargeSpriteFromTouch();
    // Undoes enlargeSpriteFromTouch, so the two belong together around a touch.
    void restoreSpriteFromTouch();
    void showTouchedIconName();
    void touchAwayAndAction(engine::Touch* touch);
    // The float default serves timed and direct calls alike.
    void scheduleDecreaseScrollDistance(float = 0);

    // Buttons that pop when pressed

    void setup(engine::MenuItem* item, const char* iconName, float dx, float dy, bool fromFile);
    /// A PressRecord.
    void selected(void* record);
    // Expects the same kind of record as selected. A void pointer leaves the type unchecked, so
    // handing over a menu item compiles as well.
    void unselected(void* record);
    // Here the record is typed, so a wrong pointer is refused at compile time.
    void remove(engine::Node* node, PressRecord* record);
    void clear();

protected:
    void internetImageReady(const char* path, const char* name, const char* kind);

private:
    // Starts at 0, which getCookbookId returns until a cookbook is set.
    int m_cookbookId = 0;
};
