#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <string>

namespace engine
{
class Event;
class IntervalAction;
class Label;
class Menu;
class MenuItem;
class MenuItemSprite;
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
enum SceneType : int;

/// Cooking screen of one cookbook, with power, utensil and buttons.
class KitchenCookingLayer : public engine::Layer,
                            public engine::has_slots,
                            public QMAlertWindowDelegate,
                            public engine::SelectorResolver,
                            public QMCheckWindowDelegate
{
public:
    static KitchenCookingLayer* create(KitchenLayer* window, int cookbookId);

    KitchenCookingLayer();
    ~KitchenCookingLayer() override;

    using engine::Layer::init;
    virtual bool init(KitchenLayer* window, int cookbookId);
    void onEnter() override;
    void onExit() override;
    void visit() override;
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
    void restoreMaterialButtons();
    void onItemChanged0();
    // The same, for each kind of signal that brings it about
    void onObjectChanged(AreaBase*) { onItemChanged0(); }
    void onItemBought(const std::string&, int) { onItemChanged0(); }
    void onStoreProductChanged(int, SceneType) { onItemChanged0(); }
    void tcBarMenuCallback(engine::Object* sender);
    void trySetItemIcon(engine::Node* node, engine::Weak<engine::Sprite>& icon, int itemId);
    void setItemIcon(engine::Node* node, engine::Weak<engine::Sprite>& icon, const char* path);

    void enableMenu(bool enabled);
    void disableAllBtn();
    void enableAllBtn();
    /// Until the panels rest. Looks every so many seconds.
    void disableUIAndSchedule(float interval);
    void scheduleEnableAllBtn(float = 0);

    engine::MenuItem* getBarnImage();
    /// In the world.
    engine::Point getBarnPos();
    void barnAction(const std::string& text);
    void barnImageAction();
    void barnLabelAcion(const std::string& text);
    void addHintLabel();
    /// 0 coins, 1 trade currency, 2 premium currency.
    void textAnimation(int amount, int kind, engine::Object* from);
    static void updateMaterialLabel(engine::Node* label);

    // What the buttons do. Materials have the index 0 or 1.

    void menuCallback(engine::Object* sender);
    void onMenuItemBackToList();
    void onMenuItemMake(engine::Object* sender);
    void onMenuItemBuyMaterial(engine::Object* sender, int index);
    void onMenuItemAskForMaterial(int index);
    void onMenuItemGiftBoxForMaterial(int index);
    void onMenuItemBuyUtensil(engine::Object* sender, bool withRC);
    /// An offer may have ended under the question. Then it is asked again.
    bool hasUtensilPriceChanged();
    void rcBuyUtensil();
    void coinBuyUtensil();
    void onMenuItemOpenBarnTapped();
    void onMenuItemAddPowerTapped();
    void onMenuItemLike();
    void onMenuItemUnlike();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void updateUIAfterMake();
    void addArrowToUtensil();
    void removeArrowFromUtensil();

    // Crafting a material, and the way back

    void onMenuItemCraftMaterial(int index);
    void openMaterialMakerPanel(const Cookbook* cookbook);
    void openStackMakerPanel();
    void addSequenceMenu(int cookbookId, bool animate);
    void onMenuItemSequenceCell(engine::Object* sender);
    void popMenuItemSequenceCell(KitchenCookingSequenceCell* cell);
    /// The index counts from the oldest panel.
    void goBackToPanel(int index);
    void closePanelAfterMake(float = 0);
    void showAutoSwitchAlertIfNeed();
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    void checkScrollDistanceToMove();

    // Touches beside the buttons

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    /// Whether an icon was hit.
    bool touchInSpriteAreaAndAction(engine::Touch* touch);
    bool isTouchInSprite(engine::Touch* touch, engine::Sprite* sprite);
    /// The enlarged icon, or null.
    engine::Sprite* getTouchedSprite();
    void enlargeSpriteFromTouch();
    void restoreSpriteFromTouch();
    void showTouchedIconName();
    void touchAwayAndAction(engine::Touch* touch);
    void scheduleDecreaseScrollDistance(float = 0);

    // Buttons that pop when pressed

    void setup(engine::MenuItemSprite* item, const char* iconName);
    /// The icon, which is a Node.
    void selected(void* icon);
    void unselected(void* icon);
    /// Lets all icons rest.
    void clear();

protected:
    void internetImageReady(const char* path, const char* name, const char* kind);

private:
    /// A label above its shadow, which is its parent.
    struct ShadowedLabel
    {
        engine::Weak<engine::Label> shadow;
        engine::Weak<engine::Label> text;

        void setString(const std::string& string) const;
        void setVisible(bool visible) const;
    };

    // Building

    engine::Node* getPart(int tag) const { return m_root->childByTag(tag); }
    engine::MenuItemSprite* getButton(int tag) const;
    ShadowedLabel addShadowedLabel(engine::Node* holder, float fontSize, const engine::Size& box);
    void addCurrencies();
    void addRewardLabels();
    void addUtensilLabels();
    void updateUtensilOwnership();
    void showUtensilPrice(int coins);
    void showPower(int power, int limit);

    // Buttons and alerts

    void showAlert(const std::string& text, int tag);
    /// Tells that no more power fits, if so, and when a higher VIP level would help.
    void showPowerLimit();
    /// The player leaves for good, without a way back to what had opened the kitchen.
    void leaveKitchen();
    void openPowerShop();
    void setFavorite(bool isFavorite);

    // Crafting a material

    /// Where the panels stand that wait behind the front one. Moving takes them there in a while.
    void placeStack(bool moving);
    /// The lowest place of a panel, outside the window.
    engine::Point getHiddenPlace() const;
    KitchenCookingSequenceCell* getCell(int tag) const;
    /// The newest tabs stand in a column above the button that leads back, the older ones are hidden.
    void placeCells();

    // Touches

    float getIconScale(int index) const;
    bool isOnMakerPanel(engine::Touch* touch) const;
    bool isOnPowerIcon(engine::Touch* touch) const;
    static void runOnIcon(void* icon, engine::IntervalAction* action);

    int m_cookbookId = 0;
    const Cookbook* m_cookbook = nullptr; ///< in the KitchenConfig
    engine::Weak<KitchenLayer> m_window;
    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::Menu> m_menu;
    engine::Ref<engine::Node> m_makeNode; ///< the model of what maker panels show
    engine::Point m_basePlace;            ///< of the front maker panel
    engine::Weak<KitchenMakerPanel> m_makerPanel;
    std::vector<engine::Ref<KitchenMakerPanel>> m_panelStack; ///< behind it, the newest last
    int m_nextCellTag = 50;

    engine::Weak<engine::Label> m_productName;
    engine::Weak<engine::Label> m_sellValue;
    engine::Weak<engine::Label> m_experience;
    engine::Weak<engine::Label> m_coins;
    engine::Weak<engine::Label> m_utensilName;
    engine::Weak<engine::Label> m_needTool;
    engine::Weak<engine::Sprite> m_utensilIcon;
    float m_utensilScale = 1;
    ShadowedLabel m_countdown;
    ShadowedLabel m_power;

    std::vector<engine::Weak<engine::Node>> m_poppingIcons;
    bool m_isBlocked = false;
    PayMethod m_askedPrice; ///< of a tool or of some material
    int m_touchedIcon = -1;
    std::vector<engine::Ref<engine::Touch>> m_touches; ///< that began on the maker panel
    engine::Point m_lastTouchPoint;
    int m_scrollDistance = 0; ///< upwards, of the last move
};
