/*
 * Lets the player set with a slider, two step buttons and OK how many units of one product go into
 * bait. A choice from init, a button or the slider passes through select, which limits it and then
 * writes labels and knob. OK hands the number to the trade cell, which does the trading, and the
 * panel fades out; a tap beside the background closes it without a trade. The trade panel supplies
 * the layout at the start and removes this node at the end.
 */
#include "Game/Fishing/Panels/CFishingBaitNumberSelect.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Panels/CFishingBaitTradeCell.h"
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Node;

namespace
{
constexpr int nodesTag = 10;

// Tags in the copied layout. The nodes are found by these numbers alone, so both must agree.
enum Part : int
{
    PartBackground = 191,
    PartSlider = 192,
    PartIcon = 195,
    PartCount = 196,
    PartBait = 198,
    PartMenu = 199
};
enum SliderPart : int
{
    SliderBar = 1,
    SliderMenu = 2,
    SliderKnob = 3
};
enum Button : int
{
    ButtonMinus = 20,
    ButtonPlus = 21,
    ButtonOk = 1990
};
}

CFishingBaitNumberSelect* CFishingBaitNumberSelect::create(CFishingBaitTradeLayer* panel, int productId, int barnCount,
                                                           int tradeFor, int tradedCount, CFishingBaitTradeCell* cell)
{
    return engine::make<CFishingBaitNumberSelect>(panel, productId, barnCount, tradeFor, tradedCount, cell);
}

// Fails without a panel, because the layout is copied from it. Labels and slider have to exist
// before select, which writes to them.
bool CFishingBaitNumberSelect::init(CFishingBaitTradeLayer* panel, int productId, int barnCount, int tradeFor,
                                    int tradedCount, CFishingBaitTradeCell* cell)
{
    constexpr float growTime = 0.5f;
    Node* const nodes = panel ? panel->copyBaitPanelNodes() : nullptr;
    if (!Node::init() || !nodes)
        return false;
    m_panel = panel;
    m_cell = cell;
    m_initialCount = tradedCount;
    m_maximum = barnCount;
    m_tradeFor = tradeFor;
    m_nodes = nodes;
    nodes->setVisible(true);
    nodes->setPosition(0, 0);
    // From here on the tree keeps the copy alive; m_nodes is only a weak pointer to it.
    addChild(nodes, 0, nodesTag);
    addNumbers(productId);
    setUpButtons();

    m_slider = engine::Ref<CGiftSlider>::adopt(new CGiftSlider);
    // With nothing in stock the range becomes 0 to 0 instead of an inverted 1 to 0.
    m_slider->setMin(std::min(1, m_maximum));
    m_slider->setMax(m_maximum);
    m_slider->setProgressFront(dynamic_cast<engine::Sprite*>(findNode(nodes, {PartSlider, SliderBar})));
    m_slider->setProgressButton(dynamic_cast<engine::Sprite*>(findNode(nodes, {PartSlider, SliderKnob})));
    m_slider->init();
    m_slider->setDelegate(this);
    // An untraded product opens at 1, a traded one at its former count. The limit still applies:
    // with no trade so far and a full barrel, min(1, 0 + 0) opens the panel at 0.
    select(std::max(tradedCount, 1));

    const float scale = getScale();
    // Grows from nothing to the scale it had, going slightly beyond it on the way.
    setScale(0);
    runAction(engine::Ease::create(engine::ScaleTo::create(growTime, scale), engine::Curve::BackOut));
    return true;
}

void CFishingBaitNumberSelect::addNumbers(int productId)
{
    if (Node* const holder = m_nodes->childByTag(PartIcon))
    {
        IconNode* const icon = IconNode::create(holder->getContentSize());
        icon->setIcon(IconType_Item, productId);
        icon->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
        holder->addChild(icon);
    }
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {0, 102, 0};
    m_countLabel = addCaption(m_nodes->childByTag(PartCount), "x", font);
    m_baitLabel = addCaption(m_nodes->childByTag(PartBait), "x", font);
}

void CFishingBaitNumberSelect::setUpButtons()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const std::string most = std::to_string(m_maximum);
    // The captions name the ends of the range, though menuCallback moves by one unit per tap.
    const auto setUp = [&](Node* menu, int tag, const char* caption)
    {
        auto* const button = dynamic_cast<engine::MenuItemSprite*>(findNode(menu, {tag}));
        if (!button)
            return;
        menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, true);
        button->setTarget({this, &CFishingBaitNumberSelect::menuCallback});
    };
    Node* const sliderMenu = findNode(m_nodes.get(), {PartSlider, SliderMenu});
    Node* const menu = m_nodes->childByTag(PartMenu);
    setUp(sliderMenu, ButtonMinus, "1");
    setUp(sliderMenu, ButtonPlus, most.c_str());
    setUp(menu, ButtonOk, "OK");
}

Node* CFishingBaitNumberSelect::getOkButton() const
{
    return findNode(m_nodes.get(), {PartMenu, ButtonOk});
}

// Units traded before the panel opened are added to those that still fit, as the cell takes the
// former trade back before making the new one. With a maximum of 20, 5 baits owned, 6 traded, 3
// per unit and 2 units at the start, room is 9, so the limit is 2 + 9 / 3 = 5.
int CFishingBaitNumberSelect::getVaildSelectNum(int count)
{
    CFishingContext& context = fishingContext();
    const int room =
        context.getMaxBaitCount() - context.getCurrBaitCount() - fishing().getTrader()->getTradedBaitCount();
    return std::min(count, m_initialCount + (m_tradeFor > 0 ? room / m_tradeFor : 0));
}

void CFishingBaitNumberSelect::select(int count)
{
    // The limit can fall below 0 when the barrel holds more than its maximum; the clamp lifts it
    // to 0. It needs m_maximum to be at least 0.
    m_selected = std::clamp(getVaildSelectNum(count), 0, m_maximum);
    updateSlidePosition();
}

void CFishingBaitNumberSelect::updateSlidePosition()
{
    if (m_countLabel)
        m_countLabel->setString("x" + std::to_string(m_selected));
    if (m_baitLabel)
        m_baitLabel->setString("x" + std::to_string(m_selected * m_tradeFor));
    // The knob knows no 0: that is the left end, too.
    m_slider->setDelegate(nullptr);
    // The delegate is detached meanwhile, so that a value set here can't come back through
    // onSliderValueChanged and select.
    m_slider->setValue(m_selected);
    m_slider->setDelegate(this);
}

void CFishingBaitNumberSelect::onSliderValueChanged()
{
    select(m_slider->getValue());
}

// Puts the knob back on the limited whole number, wherever the finger left it.
void CFishingBaitNumberSelect::onSlideEnd()
{
    updateSlidePosition();
}

void CFishingBaitNumberSelect::menuCallback(engine::Object* sender)
{
    // During the fade the buttons are still there; without this a second tap on OK would trade
    // again.
    if (m_isClosing)
        return;
    playClick();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case ButtonMinus:
        // Stepping below 1 is allowed: 0 followed by OK takes the former trade back.
        return select(m_selected - 1);
    case ButtonPlus:
        return select(m_selected + 1);
    case ButtonOk:
        if (m_cell)
            m_cell->tradeBaits(m_selected);
        return fadeAndClose();
    default:
        return;
    }
}

void CFishingBaitNumberSelect::fadeAndClose()
{
    constexpr float fadeTime = 0.3f;
    if (m_isClosing)
        return;
    m_isClosing = true;
    FX::setRecursiveShaderOpacity(this, fadeTime, 0);
    // The node stays until the fade has run its 0.3 seconds, and only then asks the panel to
    // remove it.
    scheduleOnce({this, &CFishingBaitNumberSelect::closePanel}, fadeTime);
}

void CFishingBaitNumberSelect::closePanel(float)
{
    if (m_panel)
        m_panel->removeBaitSelectPanel();
}

// Touches: all of them are this panel's while it is open

void CFishingBaitNumberSelect::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
}

void CFishingBaitNumberSelect::onExit()
{
    stopTouches(this);
    Node::onExit();
}

bool CFishingBaitNumberSelect::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_hasMoved = false;
    m_slider->slideBegin(touch);
    return true;
}

void CFishingBaitNumberSelect::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    m_hasMoved = true;
    m_slider->slideMove(touch);
}

void CFishingBaitNumberSelect::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_slider->slideEnd(touch);
    // Only a tap closes. A slide that ends outside the background must not throw the choice away.
    if (!m_hasMoved && !containsTouchLocation(touch, m_nodes->childByTag(PartBackground)))
        fadeAndClose();
}
