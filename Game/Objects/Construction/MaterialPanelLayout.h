#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Game/Goods/Shop/PayMethod.h"

#include <string>
#include <vector>

class CBaseLayer;
class IconNode;

namespace engine
{
class MenuItemSprite;
class Node;
class Object;
class ScrollView;
class ScrollViewDelegate;
}

/// The layout "warehouseLevelUp.ccb", which the panels for construction, upgrades and the warehouse's workers share:
/// cards in rows, the counter of the currency that they cost, and a button to finish.
class MaterialPanelLayout
{
public:
    enum Area : int
    {
        AreaMenu = 0,
        AreaCounter = 1, ///< only a place for the counter
        AreaCards = 3,
        AreaTitle = 4,
        AreaUpgradeTitle = 5,
        AreaHeader = 6, ///< of panels with an event
        AreaWindow = 7,
        AreaNarrowWindow = 8, ///< for one card or two
        AreaHead = 9          ///< for the picture of what is built
    };
    enum Button : int
    {
        ButtonClose = 0,
        ButtonFinish = 1,
        ButtonFinishByFriends = 2, ///< what the finish button becomes
        ButtonTips = 5
    };

    /// Loads it into the panel. False when it is missing: there is nothing to show then.
    bool load(CBaseLayer* panel, const engine::MenuHandler& handler);

    /// Null for what the layout lacks.
    engine::Node* getArea(int tag) const;
    engine::MenuItemSprite* getCloseButton() const { return getButton(ButtonClose); }
    engine::MenuItemSprite* getFinishButton() const { return getButton(ButtonFinish); }
    engine::MenuItemSprite* getTipsButton() const;

    /// Fills the middle with cards, one after the other. What doesn't fit is scrolled to.
    engine::ScrollView* addCards(const std::vector<engine::Node*>& cards, engine::ScrollViewDelegate* delegate);
    /// The background of a card, with the gap to the next row.
    static engine::Size getCellSize();

    /// On the ribbon.
    void writeName(const std::string& name);
    /// What is built or gets better, at the window's corner: an item, or a frame of a loaded sheet, if there is one.
    void showHead(int itemId);
    void showHead(const std::string& frame);
    /// Of trade or else of premium currency.
    void showCounter(bool isTrade, const engine::MenuHandler& handler);
    /// What a tap on the counter does.
    static void openCurrencyShop(engine::Object* counter);

    /// Without it the window is lower.
    void showFinishButton(bool isShown);
    /// Something else stands beside the finish button: the window never gets lower.
    void keepHigh() { m_isAlwaysHigh = true; }
    /// A text or its key, in place of the old one.
    void writeOnFinishButton(const char* text);
    /// What finishes everything at once, for so much of trade or else of premium currency. Free when all is there.
    void writePriceOnFinishButton(int price, bool isTrade);
    /// As it stands there.
    const PayMethod& getFinishPrice() const { return m_finishPrice; }
    /// The button now ends what friends have helped with.
    void showFinishedByFriends(const char* text);

private:
    engine::MenuItemSprite* getButton(int index) const;
    IconNode* addHead();
    void makeNarrow();

    engine::Weak<engine::Node> m_root;
    PayMethod m_finishPrice;
    bool m_isAlwaysHigh = false;
};
