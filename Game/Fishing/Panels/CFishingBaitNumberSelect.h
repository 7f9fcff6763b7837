/*
 * Declares the node that asks for a number of units and keeps the choice, its upper bound and the
 * baits made per unit until OK. The child nodes are held weakly because the tree owns them; the
 * slider isn't added as a child, so a Ref keeps it alive.
 */
#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"

class CFishingBaitTradeCell;
class CFishingBaitTradeLayer;

/// Slider that chooses how many units are traded for bait.
class CFishingBaitNumberSelect : public engine::Node, public engine::TouchDelegate, public CGiftSliderDelegate
{
public:
    static CFishingBaitNumberSelect* create(CFishingBaitTradeLayer* panel, int productId, int barnCount, int tradeFor,
                                            int tradedCount, CFishingBaitTradeCell* cell);

    using engine::Node::init;
    bool init(CFishingBaitTradeLayer* panel, int productId, int barnCount, int tradeFor, int tradedCount,
              CFishingBaitTradeCell* cell);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onSliderValueChanged() override;
    void onSlideEnd() override;

    /// The most of these that the bait barrel has room for.
    int getVaildSelectNum(int count);
    // Writes m_selected to labels and knob without limiting it; select does that first.
    void updateSlidePosition();
    void closePanel(float = 0);
    void menuCallback(engine::Object* sender);
    engine::Node* getOkButton() const;

private:
    void addNumbers(int productId);
    void setUpButtons();
    void select(int count);
    void fadeAndClose();

    engine::Weak<CFishingBaitTradeLayer> m_panel;
    engine::Weak<CFishingBaitTradeCell> m_cell;
    engine::Weak<engine::Node> m_nodes;
    engine::Ref<CGiftSlider> m_slider;
    engine::Weak<engine::Label> m_countLabel;
    engine::Weak<engine::Label> m_baitLabel;
    int m_selected = 1;
    int m_maximum = 1;
    // Baits made from one unit: 4 units at 3 each show "x12".
    int m_tradeFor = 1;
    // Units already traded on opening; they count towards the limit.
    int m_initialCount = 0;
    // Tells a slide from a tap, and is reset by each new touch.
    bool m_hasMoved = false;
    // Set once and never cleared, so closing can't start twice.
    bool m_isClosing = false;
};
