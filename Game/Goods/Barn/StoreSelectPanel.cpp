/*
 * Runs the bubble in which the player sets how many pieces of one item to select or sell. Buttons
 * and touches move the slider, its value is copied to m_count, and the price, the captions and the
 * delegate cell follow from that. create fills in the goods and numbers before a delegate can be
 * set, so its first report goes nowhere. onEnter starts the opening animation; closeThis starts
 * the closing one, and the end of that removes the panel. From closeThis on, m_isClosing holds
 * back further reports to the cell.
 */
#include "Game/Goods/Barn/StoreSelectPanel.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreCellMini.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
/// Below the panel root, and in its menu.
enum Tag
{
    TagLeftArrow = 12,
    TagMenu = 13,
    TagBar = 15,
    TagKnob = 18,
    TagIcon = 20,
    TagCount = 21,
    TagPrice = 22,
    TagTitle = 23,
    TagRightArrow = 24,
    // Given to the label that setTitle makes, so that a later title can find and replace it.
    TagTitleLabel = 123,
    // The tags from here on belong to items of the menu and are looked up through itemOf; the
    // arrows, bar, knob and holders above are children of the root.
    TagClose = 131,
    TagSell = 132,
    TagAdd = 133,
    TagMinus = 134,
    TagPlus = 135
};
constexpr int panelRootTag = 1;
constexpr engine::Color3B green{0, 102, 0};

float adjustedX(float length)
{
    return getApp()->getGraphicsContext()->adjustedX(length);
}

Label* makeLabel(const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(green);
    return label;
}

// Gives null when the menu or the item is absent, or when the item isn't a MenuItemSprite.
MenuItemSprite* itemOf(Node* panel, int tag)
{
    Node* const menu = panel->childByTag(TagMenu);
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}
}

StoreSelectPanel* StoreSelectPanel::create(ProduceData* goods, int max, int min, int current, bool startFromZero)
{
    StoreSelectPanel* const panel = goods ? engine::make<StoreSelectPanel>() : nullptr;
    if (!panel)
        return nullptr;
    panel->setProduceData(goods);
    panel->setItemID(goods->getId());
    panel->setMaxValue(max);
    panel->setMinValue(min);
    // The unit price must be in place before setCurValue, which writes the price label.
    panel->setUnitPrice(goods->getSellFor());
    // The count is brought into range, with the minimum applied last: 5 with a maximum of 3 and a
    // minimum of 1 becomes 3.
    panel->setCurValue(std::max(std::min(current, max), min), startFromZero);
    panel->setTitle(goods->getName().c_str());
    return panel;
}

// The slider exists from the start because init hands it labels before initialising it.
StoreSelectPanel::StoreSelectPanel() : m_slider(engine::Ref<CGiftSlider>::adopt(new CGiftSlider)) {}

StoreSelectPanel::~StoreSelectPanel() = default;

bool StoreSelectPanel::init()
{
    if (!Layer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    // Passing the panel as owner lets the button names in the layout be resolved by
    // onResolveCCBCCMenuItemSelector.
    Node* const panel = getApp()->getLayoutManager()->loadCCBILayout("storeUI_2.ccbi", this, &animations, true);
    Node* const root = panel && animations ? panel->childByTag(panelRootTag) : nullptr;
    auto* const menu = root ? dynamic_cast<engine::Menu*>(root->childByTag(TagMenu)) : nullptr;
    // Failing here, before anything is added, means that a panel from create has a root and an
    // animation manager, which many methods below use without checking.
    if (!menu)
        return false;
    panel->setPosition(0, 0);
    addChild(panel);
    m_animationManager = animations;
    m_panelRoot = root;
    menuItemSelected(itemOf(root, TagClose));

    // The slider gets its labels, bar and knob before its own init and first value, so that both
    // find them in place.
    addCaptions();
    addCount();
    m_slider->setProgressFront(dynamic_cast<Sprite*>(root->childByTag(TagBar)));
    m_slider->setProgressButton(dynamic_cast<Sprite*>(root->childByTag(TagKnob)));
    m_slider->init();
    m_slider->setValue(1);
    return true;
}

void StoreSelectPanel::addCaptions()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    for (const int tag : {TagMinus, TagPlus})
    {
        MenuItemSprite* const item = itemOf(m_panelRoot, tag);
        if (!item)
            continue;
        // A placeholder; the label is handed to the slider as the one for its minimum or maximum.
        Label* const label = makeLabel("0");
        label->setPosition(item->getContentSize().width / 2, item->getContentSize().height / 2);
        item->addChild(label);
        if (tag == TagMinus)
            m_slider->setLabelMin(label);
        else
            m_slider->setLabelMax(label);
    }
    m_sellButton = itemOf(m_panelRoot, TagSell);
    m_addButton = itemOf(m_panelRoot, TagAdd);
    Label* const sell =
        menuItemAddFontAndSelected("barn_sell_imm", font.fontFile, font.size, m_sellButton, true, false);
    // The caption is widened by a third, whatever scale it was given: 0.75 becomes 1.
    if (sell)
        sell->setScaleX(sell->getScaleX() * 4 / 3);
    // Kept because updatePrice changes this caption with the count.
    m_addCaption =
        menuItemAddFontAndSelected("cook_activity_put_dish", font.fontFile, font.size, m_addButton, true, false);
}

void StoreSelectPanel::addCount()
{
    if (Node* const holder = m_panelRoot->childByTag(TagCount))
    {
        const float middle = holder->getContentSize().height / 2;
        Label* const count = makeLabel("1");
        // The count starts at 10 and grows to the right, while the "x" ends at 9, so the gap
        // between them stays the same however many digits there are.
        count->setAnchorPoint({0, 0.5f});
        count->setPosition(adjustedX(10), middle);
        holder->addChild(count);
        m_slider->setLabelCurr(count);
        Label* const times = makeLabel("x");
        times->setAnchorPoint({1, 0.5f});
        times->setPosition(adjustedX(9), middle);
        holder->addChild(times);
    }
    if (Node* const holder = m_panelRoot->childByTag(TagPrice))
    {
        Label* const price = makeLabel("0");
        // Anchored at its left edge, so a longer price grows to the right.
        price->setAnchorPoint({0, 0.5f});
        price->setPosition(0, holder->getContentSize().height / 2);
        holder->addChild(price);
        m_priceLabel = price;
    }
}

// Coming and going

void StoreSelectPanel::onEnter()
{
    Layer::onEnter();
    addToInspector();
    startTouches(this, true);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &StoreSelectPanel::internetImageReady);
    if (m_itemId)
    {
        const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_itemId, true, "item", 3);
        Node* const holder = m_panelRoot->childByTag(TagIcon);
        // Without a path the waiting animation stands in until internetImageReady brings the
        // picture.
        if (path)
            setIconImage(path);
        else if (holder)
            FX::addWaittingAnimation(holder, holder->getContentSize().width / 2, holder->getContentSize().height / 2);
    }
    // The delegate is set before the animation starts, so that the end of "open_l" is heard.
    m_animationManager->setDelegate(this);
    m_animationManager->runAnimationsForSequenceNamed("open_l");
}

void StoreSelectPanel::onExit()
{
    // Cleared first, so that an animation still running can't call back into a panel that has left
    // the scene.
    m_animationManager->setDelegate(nullptr);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    removeFromInspector();
    Layer::onExit();
}

void StoreSelectPanel::completedAnimationSequenceNamed(const char* name)
{
    // A null name becomes empty text, which matches neither sequence.
    const std::string_view sequence = name ? name : "";
    if (sequence == "close_l")
        return close();
    if (sequence != "open_l")
        return;
    m_animationManager->runAnimationsForSequenceNamed("idle");
    // The arrow waits for the end of the opening, when the sell button it points at has reached
    // its place.
    if (m_wantsGuideArrow)
        showGuideArrow();
}

void StoreSelectPanel::showGuideArrow()
{
    if (!m_sellButton)
        return;
    Sprite* const arrow = makeSprite("image_arrows.png");
    const Size& size = m_sellButton->getContentSize();
    arrow->setAnchorPoint({0, 0});
    arrow->setRotation(45);
    // The point is halfway along the button and half its height above it: for a 100 by 40 button
    // that is (50, 60). It goes through world space because the arrow is a child of this layer and
    // not of the button.
    arrow->setPosition(convertToNodeSpace(m_sellButton->convertToWorldSpace({size.width / 2, size.height * 1.5f})));
    addChild(arrow, 999);
    // The two scales cancel out, 0.8 times 1.25 being 1, and so do the two moves below. Otherwise
    // the arrow would shrink or drift with each repeat.
    arrow->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::ScaleBy::create(0.5f, 0.8f), engine::ScaleBy::create(0.5f, 1 / 0.8f)})));
    arrow->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::MoveBy::create(0.5f, {-20, -20}), engine::MoveBy::create(0.5f, {20, 20})})));
}

void StoreSelectPanel::closeThis()
{
    // A second request, such as the back key during the closing animation, must not start the
    // animation again.
    if (m_isClosing)
        return;
    m_isClosing = true;
    if (m_sellButton)
        m_sellButton->setEnabled(false);
    // The panel stays in the scene until completedAnimationSequenceNamed hears the end of this
    // sequence and calls close.
    m_animationManager->runAnimationsForSequenceNamed("close_l");
}

void StoreSelectPanel::close()
{
    GameScene* const farm = GameScene::sharedInstance();
    // Giving the name back lets StoreListLayer open the next panel. The check covers a panel that
    // was added without registering the name.
    if (farm->hasLayer("StoreSelectPanel"))
        farm->unregisterLayer("StoreSelectPanel");
    removeFromParent();
}

bool StoreSelectPanel::respondToBackBtn()
{
    closeThis();
    return true;
}

/// The bubble stands on the side of the point where there is more room.
void StoreSelectPanel::setPosition(const engine::Point& point)
{
    // The position may be set before init has loaded the layout, and then there is nothing to
    // place.
    if (!m_panelRoot)
        return;
    const Size screen = engine::Director::instance()->getVisibleSize();
    const Size& size = m_panelRoot->getContentSize();
    const float anchor = m_panelRoot->getAnchorPoint().y;
    setShowLeftArrow(point.x < screen.width / 2);

    const float lowest = size.height * anchor;
    // The bubble is kept within the screen's height. With height 200, anchor 0.5 and a screen of
    // 640, y stays between 100 and 540, so a tap at 30 puts it at 100. The max keeps the upper
    // bound from falling below the lower one, which std::clamp requires, when the bubble is taller
    // than the screen.
    const float highest = std::max(lowest, screen.height - size.height * (1 - anchor));
    // The shift that brings the bubble's edge to the point: with an anchor of 0.5 and a width of
    // 300 it moves 150 to the right of a point in the left half, or 150 to the left of one in the
    // right half.
    const float aside = getAnchorPoint().x * size.width;
    Layer::setPosition({point.x + (m_showLeftArrow ? aside : -aside), std::clamp(point.y, lowest, highest)});
    // Must follow the move above, since the conversion depends on where the layer now stands. The
    // arrows keep to the height of the tap even when the bubble was pushed up or down.
    for (const int tag : {TagLeftArrow, TagRightArrow})
        if (Node* const arrow = m_panelRoot->childByTag(tag))
            arrow->setPositionY(m_panelRoot->convertToNodeSpace(point).y);
}

// Of the two arrows one is shown and the other hidden; the flag also tells setPosition to which
// side to shift.
void StoreSelectPanel::setShowLeftArrow(bool left)
{
    m_showLeftArrow = left;
    if (Node* const arrow = m_panelRoot->childByTag(TagLeftArrow))
        arrow->setVisible(left);
    if (Node* const arrow = m_panelRoot->childByTag(TagRightArrow))
        arrow->setVisible(!left);
}

// What it shows

void StoreSelectPanel::setDelegate(StoreCellMini* cell)
{
    m_delegate = cell;
}

void StoreSelectPanel::moveToCell(StoreCell* cell)
{
    // A delegate is replaced where one was already set, so the panel keeps the kind of cell it was
    // opened for. A cell that isn't a StoreCellMini clears the small one.
    if (m_delegate)
        m_delegate = dynamic_cast<StoreCellMini*>(cell);
    if (m_bigCellDelegate)
        m_bigCellDelegate = cell;
}

void StoreSelectPanel::setScriptCallback(int handler)
{
    // Handlers add up and don't replace each other; a sale calls them in the order they were
    // added.
    m_scriptCallbacks.emplace_back(handler);
}

void StoreSelectPanel::setProduceData(ProduceData* goods)
{
    m_produceData = goods;
}

void StoreSelectPanel::setMaxValue(int max)
{
    m_slider->setMax(max);
}

void StoreSelectPanel::setMinValue(int min)
{
    m_slider->setMin(min);
}

void StoreSelectPanel::setCurValue(int value, bool startFromZero)
{
    m_count = value;
    // The count that closing without a choice goes back to. For a tile with nothing selected the
    // bubble shows 1 but returns to 0, so merely opening it selects nothing.
    m_openingCount = startFromZero ? 0 : value;
    m_slider->setValue(value);
    updateLabelMax();
    updatePrice();
    report(false);
}

void StoreSelectPanel::updateAllNums()
{
    if (!m_produceData)
        return;
    // For use when the stock has changed: a count of 8 with 5 pieces left becomes 5, and a smaller
    // count stays.
    setMaxValue(m_produceData->getNum());
    m_count = std::min(m_count, m_produceData->getNum());
    m_slider->setValue(m_count);
    updatePrice();
}

void StoreSelectPanel::setTitle(const char* title)
{
    Node* const holder = m_panelRoot->childByTag(TagTitle);
    if (!holder || !title)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    Label* const label = Label::create(title, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
    // Removes the label of an earlier title, so that the two don't lie on top of each other.
    holder->removeChildByTag(TagTitleLabel);
    holder->addChild(label, 0, TagTitleLabel);
}

void StoreSelectPanel::hideAddMenuItem()
{
    if (m_addButton)
        m_addButton->setVisible(false);
    if (m_sellButton)
        m_sellButton->setPositionX(0);
}

void StoreSelectPanel::addArrowToSellButton()
{
    // This just notes the wish. It must be called before the opening animation ends, which is when
    // the flag is read.
    m_wantsGuideArrow = true;
}

void StoreSelectPanel::updatePrice()
{
    if (!m_priceLabel)
        return;
    // Widened before multiplying, so that a high price times a large count doesn't overflow 32
    // bits.
    m_priceLabel->setString(GameUtil::formatNumber(int64_t{m_unitPrice} * m_count));
    // At 0 there is nothing to add, so the button offers to confirm instead.
    const char* const caption = Zentik::localized(m_count ? "Add" : "barn_confirm");
    if (m_addCaption && m_addCaption->getString() != caption)
        m_addCaption->setString(caption);
}

void StoreSelectPanel::updateLabelMax()
{
    Label* const label = m_slider->getLabelMax();
    if (!label || !label->getParent())
        return;
    const float room = label->getParent()->getContentSize().width;
    const float width = label->getContentSize().width;
    // A wide number is shrunk to its button, for example by 60 / 80 = 0.75, and a shorter one
    // later gets its full size back.
    label->setScale(width > room ? room / width : 1);
}

void StoreSelectPanel::setIconImage(const char* path)
{
    Node* const holder = m_panelRoot->childByTag(TagIcon);
    if (!path || !holder)
        return;
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    const Size& room = holder->getContentSize();
    const Size& size = icon->getContentSize();
    // The shorter side fills the holder: a 120 by 60 icon in a 40 by 40 holder becomes 80 by 40.
    // As it is anchored at the right edge, the surplus stands out on the left.
    icon->setScale(size.width > size.height ? room.height / size.height : room.width / size.width);
    icon->setAnchorPoint({1, 0.5f});
    icon->setPosition(room.width, room.height / 2);
    holder->addChild(icon);
}

void StoreSelectPanel::internetImageReady(const char* path, const char* name, const char*)
{
    // Images for other items come through the same signal and are skipped.
    if (!name || std::atoi(name) != m_itemId)
        return;
    setIconImage(path);
    FX::delWaittingAnimation(m_panelRoot->childByTag(TagIcon));
}

// What the player does

engine::MenuHandler StoreSelectPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector = name;
    if (selector == "onButtonClose")
        return {this, &StoreSelectPanel::onCloseButton};
    if (selector == "onButtonSell")
        return {this, &StoreSelectPanel::onButtonSell};
    if (selector == "onButtonAdd")
        return {this, &StoreSelectPanel::onButtonAdd};
    if (selector == "onButtonChangeSelNum")
        return {this, &StoreSelectPanel::onButtonChangeSelNum};
    // A name that isn't known here gets an empty handler.
    return {};
}

void StoreSelectPanel::takeSliderValue()
{
    // The count is read back from the slider instead of being computed, so the two agree on
    // whatever value the slider settled on.
    m_count = m_slider->getValue();
    updatePrice();
    updateSellButton();
}

void StoreSelectPanel::updateSellButton()
{
    if (!m_sellButton)
        return;
    // The closing flag matters because a finger may still be sliding while the bubble closes, and
    // its moves would otherwise enable the button again. Gray depends on the count alone.
    m_sellButton->setEnabled(m_count != 0 && !m_isClosing);
    GameUtil::menuItemSetGray(m_sellButton, m_count == 0);
}

// The flag is true for reports in the middle of a drag and false for those that settle the count.
void StoreSelectPanel::report(bool light)
{
    // What was sold or given up isn't chosen again by a touch on the closing bubble.
    if (m_delegate && !m_isClosing)
        m_delegate->setSelectNumAndUpdateStatue(m_count, light);
}

void StoreSelectPanel::onButtonChangeSelNum(engine::Object* sender)
{
    // A sender with any tag other than TagPlus counts down.
    const int step = static_cast<Node*>(sender)->getTag() == TagPlus ? 1 : -1;
    m_slider->setValue(m_slider->getValue() + step);
    takeSliderValue();
    // Remembers that the cell has been told of a change made here, so that a later tap outside the
    // bubble keeps the count.
    m_isChangedHere = m_isChangedHere || m_delegate;
    report(false);
}

void StoreSelectPanel::onButtonAdd(engine::Object*)
{
    // Must come before closeThis, which sets the flag that silences report.
    report(false);
    closeThis();
}

void StoreSelectPanel::onButtonSell(engine::Object*)
{
    // The calls below may remove the panel, so this reference keeps it alive to the end of the
    // method.
    const engine::Ref<StoreSelectPanel> self(this);
    // Copied because selling can change m_count, for instance through updateAllNums, and all
    // listeners should hear the same number.
    const int count = m_count;
    if (m_delegate)
        m_delegate->sellNumAndUpdateStatue(count);
    if (m_bigCellDelegate)
        m_bigCellDelegate->onOkButton(m_itemId, count);
    excuteScriptCallback(m_itemId, count);
    closeThis();
}

void StoreSelectPanel::onCloseButton(engine::Object*)
{
    // Undoes what was chosen here: opened at 5 and moved to 8, the cell is set back to 5. The
    // report again has to come before closeThis.
    if (m_count != m_openingCount)
    {
        m_count = m_openingCount;
        report(false);
    }
    closeThis();
}

void StoreSelectPanel::excuteScriptCallback(int itemId, int count)
{
    const size_t known = m_scriptCallbacks.size(); // a function may add another one
    // A function added during the loop waits for the next sale.
    for (size_t i = 0; i < known; ++i)
        m_scriptCallbacks[i].call({engine::Integer::create(itemId), engine::Integer::create(count)});
}

bool StoreSelectPanel::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_slider->slideBegin(touch);
    // Stands for no report yet in this touch.
    m_reportedCount = -1;
    m_hasMoved = false;
    return true;
}

void StoreSelectPanel::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    constexpr int movesForReport = 3;
    m_slider->slideMove(touch);
    m_count = m_slider->getValue();
    m_hasMoved = true;
    // The cell is updated at most on one move event in three, which spares it work during a fast
    // drag. If the count goes from 4 to 5 between two such events, it waits for the next one or
    // for the end of the touch, which reports in any case.
    if (m_count != m_reportedCount && m_moves % movesForReport == 0)
    {
        m_reportedCount = m_count;
        updatePrice();
        m_isChangedHere = m_isChangedHere || m_delegate;
        report(true);
    }
    ++m_moves;
    // Unlike the report this follows every move, so the button turns gray as soon as the count
    // reaches 0.
    updateSellButton();
}

void StoreSelectPanel::ccTouchCancelled(engine::Touch* touch, engine::Event*)
{
    m_slider->slideEnd(touch);
    takeSliderValue();
    // The settling report, which also covers a last change that the moves left out.
    report(false);
}

void StoreSelectPanel::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    ccTouchCancelled(touch, event); // either way the count stays where the finger left it
    if (containsTouchLocation(touch, m_panelRoot))
        return;
    // The touch ended outside the bubble. If the cell was told of no change made here, the count
    // goes back: a bubble opened on an unselected tile shows 1, and a tap beside it reports 0.
    // After a change by button or slider the count is kept.
    if (m_count != m_openingCount && !m_isChangedHere)
    {
        m_count = m_openingCount;
        report(false);
    }
    // A slide that merely ends outside leaves the bubble open; a plain tap there closes it.
    if (!m_hasMoved)
        closeThis();
}

// Built during static initialisation. Scripts use the quoted names, so these must stay the same
// when a method is renamed. The overload picks the setPosition that takes a point.
static const auto binding = engine::ScriptClass<StoreSelectPanel, engine::Layer>("Game", "StoreSelectPanel")
                                .function("create", &StoreSelectPanel::create)
                                .method("hideAddMenuItem", &StoreSelectPanel::hideAddMenuItem)
                                .method("isShowLeftArrow", &StoreSelectPanel::isShowLeftArrow)
                                .method("setShowLeftArrow", &StoreSelectPanel::setShowLeftArrow)
                                .method("setScriptCallback", &StoreSelectPanel::setScriptCallback)
                                .method("setMaxValue", &StoreSelectPanel::setMaxValue)
                                .method("setMinValue", &StoreSelectPanel::setMinValue)
                                .method("setCurValue", &StoreSelectPanel::setCurValue)
                                .method("setTitle", &StoreSelectPanel::setTitle)
                                .method("setPosition", engine::overload<const Point&>(&StoreSelectPanel::setPosition));
