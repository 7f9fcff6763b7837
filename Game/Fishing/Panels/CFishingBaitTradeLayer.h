#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/TextField.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Menu/CDropdownMenu.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Event;
class Node;
class Object;
class Touch;
}
class CFishingBaitTradeCell;
class QMAlertWindow;

/// Panel in which products are found and traded for bait. The trade is done when the panel goes.
class CFishingBaitTradeLayer : public CBaseLayer,
                               public engine::ScrollViewDelegate,
                               public engine::AnimationDelegate,
                               public QMAlertWindowDelegate,
                               public engine::TextFieldDelegate,
                               public CDropdownMenuDelegate
{
public:
    static CFishingBaitTradeLayer* create();

    CFishingBaitTradeLayer();
    ~CFishingBaitTradeLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void onSelectDropdownMenuItem(engine::Node* item) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void menuCallback(engine::Object* sender);

    // The list

    /// While searching, an empty word finds nothing.
    void createFishBaitTradeCell(bool searching);
    void changeSortOrder();
    /// 1 all products, 2 favourites.
    void setShowType(int type);
    int getFishBaitTradeShowType() const { return m_showType; }
    void updateBaitMadeCount();
    void disableAllCell();
    void changeFavorite() { m_isFavoriteChanged = true; }
    void closeSortPanel();

    // How many of a product

    void showBaitSelectPanel(int productId, int barnCount, int tradeFor, int tradedCount, CFishingBaitTradeCell* cell);
    void removeBaitSelectPanel();
    engine::Node* copyBaitPanelNodes();

    // For the tutorial

    CFishingBaitTradeCell* getGuideTradeCell();
    engine::Node* getGuideSelectBtn(int) { return nullptr; }

protected:
    void confirmTrade();
    void updateSliderPosition();
    void updateBaitLabel(float);
    void doSearchAndLoadResults(const std::string& text);
    void cancelSearch();
    void updateSearchBtnsVisible(bool editing);
    bool initDropdowMenuData();
    void onTouchSearch(engine::Object* sender);
    void onTouchClearSearch(engine::Object* sender);

private:
    int m_showType = 1;
    bool m_isFavoriteChanged = false;
};
