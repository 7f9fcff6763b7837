#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Text/TextField.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayerHistoryData.h"
#include "Game/UI/Menu/CDropdownMenu.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <array>
#include <memory>

namespace engine
{
class Label;
class MenuItemSprite;
class Node;
class Object;
class Scene;
class Sprite;
}

class AreaBase;
class CGiftBoxLayerImp;
class CursorTextField;
class MenuItemLabelImage;

/// The gift box: tabs, search, and the table of gifts.
class CGiftBoxFreeGiftLayer : public CBaseLayer,
                              public engine::TextFieldDelegate,
                              public CDropdownMenuDelegate,
                              public engine::SelectorResolver
{
public:
    CGiftBoxFreeGiftLayer();
    ~CGiftBoxFreeGiftLayer() override;
    /// An item comes first and glows; -100 opens the new gifts, -1 the tab of the last time. Materials go to the
    /// target.
    static CGiftBoxFreeGiftLayer* createBox(int id, AreaBase* target);
    static CGiftBoxFreeGiftLayer* create();
    static engine::Scene* scene(int id, AreaBase* target);

    void close() override;
    bool respondToBackBtn() override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void onSelectDropdownMenuItem(engine::Node* item) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    virtual bool getNeedAjustTableViewContentOffset() const { return m_needAjustTableViewContentOffset; }
    virtual void setNeedAjustTableViewContentOffset(bool need) { m_needAjustTableViewContentOffset = need; }
    void onEnter() override;
    void onExit() override;

    /// Made on first use.
    CGiftBoxLayerImp* getGiftBoxView();
    CGiftBoxLayerImp* getGiftListViewImp() const { return m_imp.get(); }

    // The layout's nodes

    engine::Node* getLayerMenu();
    engine::Node* getGiftListViewNode();
    engine::Node* getGiftTypeDescNode();
    engine::Node* getCloseMenuItem();
    engine::MenuHandler getMenuHandler();

    void setTradeAllMenu(MenuItemLabelImage* item);
    MenuItemLabelImage* getTradeAllMenu() const { return m_tradeAllMenu.get(); }
    void onMenuPressed(engine::Object* sender);
    void showAllGift();
    void setMenuTab();
    void selectMenuTab();
    void initNewGiftTip();
    /// The panel that the player came from stays closed.
    static void resetReopenKitchenOrBeautyShop();
    /// Closes a moment later.
    void waitClose();

    // Buttons beside the field for a name
    static constexpr int searchHistoryButton = 202;
    static constexpr int cancelSearchButton = 310;

    void initSearch();
    void setSearchingMode(bool searching);
    void cancelSearch();
    void onCancelSearch(engine::Object* sender);
    void closeHistoryMenu();
    void onSearchHistory(engine::Object* sender);
    /// False without recent keywords.
    bool initDropdowMenuData();

protected:
    using CBaseLayer::init;
    bool init(int id, AreaBase* target);

private:
    void addTabCaptions();
    void chooseTab(int tab);
    /// In dark on the chosen tab. Only the first two tabs have one.
    void markCaption(int tab, bool isChosen);
    void closeAfterWait(float);
    void showFound(const std::string& word);
    void fitSearchText();

    bool m_needAjustTableViewContentOffset = false;
    std::unique_ptr<CGiftBoxLayerImp> m_imp;
    engine::Weak<MenuItemLabelImage> m_tradeAllMenu;
    std::array<engine::Weak<engine::MenuItemSprite>, 6> m_tabs;
    std::array<engine::Weak<engine::Label>, 2> m_captions; ///< of the first two tabs
    engine::Weak<engine::Sprite> m_newGiftBadge;
    engine::Weak<CursorTextField> m_searchField;
    engine::Weak<engine::Sprite> m_searchBox;
    engine::Weak<engine::MenuItemSprite> m_magnifier;
    engine::Weak<engine::MenuItemSprite> m_cancelSearchButton;
    CGiftBoxFreeGiftLayerHistoryData m_historyData;
    engine::Weak<CDropdownMenu> m_historyMenu;
    bool m_callsCloseReturn = false; ///< its own close button was pressed
};
