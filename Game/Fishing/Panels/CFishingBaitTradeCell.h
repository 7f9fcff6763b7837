#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
struct Color3B;
class Label;
}
class CBaitTradeItem;
class CFishingBaitTradeLayer;
class CPageScrollView;
class IconNode;

/// One product of the bait trade panel. A tap asks how many, a longer touch trades one. It has nodes once it was in
/// sight.
class CFishingBaitTradeCell : public engine::Node, public engine::TouchDelegate, public QMAlertWindowDelegate
{
public:
    /// The cell copies the model.
    static CFishingBaitTradeCell* create(CBaitTradeItem* item, const engine::Size& size, CPageScrollView* pageView,
                                         engine::Node* model);

    CFishingBaitTradeCell();
    ~CFishingBaitTradeCell() override;

    using engine::Node::init;
    bool init(CBaitTradeItem* item, const engine::Size& size, CPageScrollView* pageView, engine::Node* model);
    bool isOutOfBounds() override;
    void refresh() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void setIsFavourite(bool favourite);
    void setParentLayer(CFishingBaitTradeLayer* panel);
    CBaitTradeItem* getTradeItem() const;
    /// In place of what was traded before.
    void tradeBaits(int count);
    void unTrade(engine::Object* = nullptr);
    void disableCell();
    /// Unless nothing is left to trade.
    void enableCell();
    void updateCountLabel();

private:
    void addNodes();
    void addTexts();
    void addRemoveButton();
    void scheduleTradeBait(float);
    void onTouchFavourite(engine::Object* sender);
    /// Whether the finger still means this cell.
    bool isPressing(engine::Touch* touch) const;
    void letGo();
    void setBackgroundColor(const engine::Color3B& color);
    void sinkIntoBarrel(int count);
    void tellBarrelIsFull();

    engine::Ref<CBaitTradeItem> m_item;
    engine::Weak<engine::Node> m_model;
    engine::Weak<engine::Node> m_nodes;
    engine::Weak<IconNode> m_icon;
    engine::Weak<engine::Label> m_countLabel;
    engine::Weak<CPageScrollView> m_pages;
    engine::Weak<CFishingBaitTradeLayer> m_panel;
    bool m_isDisabled = false;
    bool m_isFavourite = false;
    bool m_wasHeld = false; ///< the present touch has traded one
    int m_tradedCount = 0;
};
