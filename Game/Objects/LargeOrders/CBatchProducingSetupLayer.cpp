/*
 * Builds the panel where the player picks a product and a count for one producer, and starts the
 * batch. Buttons and slider both end in chooseProductCount, which copies the slider's value into
 * m_state and refreshes time, cost, materials and the Start button from there. updateUI stands
 * above that: it works out m_maximum again from the stock, fits the slider to it and then chooses
 * the count. Starting checks operations and materials afresh, hands m_state to the controller, and
 * then updates the producer and the drawer. A shortage leaves the panel open and asks a question,
 * whose answer comes back to clickedButtonAtIndex.
 */
#include "Game/Objects/LargeOrders/CBatchProducingSetupLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
constexpr engine::Color3B brown{137, 34, 17};
constexpr engine::Color3B green{6, 85, 0};
constexpr engine::Color3B red{255, 0, 0};
// Tags of the two questions from startBatchProducing; clickedButtonAtIndex tells the answers apart
// by them.
constexpr int shortageOfMaterials = 100;
constexpr int shortageOfOp = 101;
// Used both for the step of the buttons and for greying them, so the two cannot drift apart.
constexpr int ten = 10;

const Zentik::CGraphicsContext* screen()
{
    return getApp()->getGraphicsContext();
}

// The font is taken by value, so the caller's own copy keeps its colour.
CFontManager::fontConfig colored(CFontManager::fontConfig font, const engine::Color3B& color)
{
    font.color = color;
    return font;
}
}

CBatchProducingSetupLayer::CBatchProducingSetupLayer(AreaBase* producer)
    : m_state(engine::Ref<CBatchProducingState>::adopt(new CBatchProducingState)),
      m_slider(engine::Ref<CGiftSlider>::adopt(new CGiftSlider))
{
    // The scene is stored with the producer, so that the drawer can later tell on which farm the
    // batch is.
    m_state->setScene(currentScene());
    m_state->setAreaBase(producer);
}

CBatchProducingSetupLayer::~CBatchProducingSetupLayer() = default;

bool CBatchProducingSetupLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("multiSelector.plist");
    Node* const root = getApp()->getLayoutManager()->loadCCBLayout("BatchProductionSetup.ccb",
                                                                   {this, &CBatchProducingSetupLayer::onMenuPressed});
    if (!root)
        return false;
    addMask();
    addChild(root);
    setPanel(root);
    // Later code uses these parts without checking them, getButton for one, so a layout lacking
    // them is refused here.
    if (!getPart<engine::Menu>(Buttons) || !getPart(ProductsFrame) || !getPart(Materials))
        return false;
    initTitles();
    initProductListView();
    initSlider();
    initTimeAndOPLabel();
    initMenu();
    initMaterialPanel();
    // Comes last, when the slider, labels and buttons are in place.
    switchProduct(getFirstChoice());
    return true;
}

// Null when there is no such button or it is of another type; the menu itself was checked in init.
MenuItemSprite* CBatchProducingSetupLayer::getButton(int tag) const
{
    return dynamic_cast<MenuItemSprite*>(getPart(Buttons)->childByTag(tag));
}

void CBatchProducingSetupLayer::initTitles()
{
    CFontManager& fonts = *CFontManager::shareFontManager();
    addCaption(getPart(TitleFrame), Zentik::localized("batch_production_set_title"),
               colored(fonts.getPanelTitleFont(13, false), brown));
    addCaption(getPart(SubtitleFrame), Zentik::localized("batch_production_set_subtitle"),
               colored(fonts.getUserNameFont(), brown));
}

void CBatchProducingSetupLayer::initSlider()
{
    for (const int tag : {SliderMin, SliderMax})
        if (Label* const label = getPart<Label>(tag))
            label->setFontSize(screen()->adjustedFontSize(12));
    m_slider->setLabelMin(getPart<Label>(SliderMin));
    m_slider->setLabelMax(getPart<Label>(SliderMax));
    m_slider->setProgressFront(getPart<engine::Sprite>(SliderBar));
    m_slider->setProgressButton(getPart<engine::Sprite>(SliderKnob));
    // Zero is a legal value of the slider, and chooseProductCount then disables Start. The upper
    // end is set later, in updateSlider, as it depends on the product and the stock.
    m_slider->setMin(0);
    m_slider->init();
    // Remembered for updateSlider, which puts the knob back here when nothing can be made.
    m_knobStart = getPart(SliderKnob)->getPositionX();
}

void CBatchProducingSetupLayer::initTimeAndOPLabel()
{
    constexpr engine::Color3B timeColor{176, 79, 0};
    const CFontManager::fontConfig font = colored(CFontManager::shareFontManager()->getItemNameFont(13), brown);
    // Builds one row: the caption in the left half, then an optional picture, then the value. It
    // returns the value's label, or null without a frame, which is why updateForProduceNumChange
    // checks both labels.
    const auto addLine = [&font](Node* frame, const char* key, const char* picture, const engine::Color3B& color)
    {
        if (!frame)
            return static_cast<Label*>(nullptr);
        constexpr float gap = 8;
        constexpr float captionPart = 0.5f;
        const Size& size = frame->getContentSize();
        Label* const caption = makeCaption(Zentik::localized(key), font, {captionPart * size.width, size.height},
                                           engine::HorizontalAlignment::Left);
        caption->setAnchorPoint({0, 0.5f});
        caption->setPosition(0, size.height / 2);
        frame->addChild(caption);
        float x = captionPart * size.width;
        if (picture)
        {
            engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(picture);
            icon->setScale(size.height / icon->getContentSize().height);
            icon->setAnchorPoint({0, 0.5f});
            icon->setPosition(x, size.height / 2);
            frame->addChild(icon);
            // The picture is scaled to the height of the row and counted as being as wide as it is
            // high. In a frame of 200 by 20 it starts at 100 and the value at 128; without a
            // picture the value starts at 100.
            x += size.height + gap;
        }
        Label* const value = Label::create("", font.fontFile, caption->getFontSize() + 1);
        value->setColor(color);
        value->setAnchorPoint({0, 0.5f});
        value->setPosition(x, size.height / 2);
        frame->addChild(value);
        return value;
    };
    m_timeLabel = addLine(getPart(TimeFrame), "batch_production_set_time", nullptr, timeColor);
    m_opLabel = addLine(getPart(OpFrame), "batch_production_set_op", "icon_op.png", green);
}

void CBatchProducingSetupLayer::initMenu()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (MenuItemSprite* const start = getButton(Start))
        menuItemAddFontAndSelected("batch_production_set_start", font.fontFile, font.size, start, true, false);
    for (const int tag : {Close, MinusOne, PlusOne})
        menuItemSelected(getButton(tag));
    addTenButton(MinusTen, MinusOne, "-10");
    addTenButton(PlusTen, PlusOne, "+10");
}

// Makes a button for ten out of a copy of the one for a single item, so the layout needs no
// buttons of its own for it. If there is nothing to copy, the button is left out and
// updateBatchBtn skips it.
void CBatchProducingSetupLayer::addTenButton(int tag, int source, const char* caption)
{
    constexpr engine::Color3B color{153, 51, 0};
    constexpr float higher = 1.15f;
    MenuItemSprite* const one = getButton(source);
    auto* const button = one ? dynamic_cast<MenuItemSprite*>(MObjectUtils::copyCCNodeChild(one)) : nullptr;
    if (!button)
        return;
    // Without its own tag the copy would be taken for its source in onMenuPressed and could not be
    // found by getButton.
    button->setTag(tag);
    button->setTarget({this, &CBatchProducingSetupLayer::onMenuPressed});
    // The factor leaves a gap: a source 40 high puts the copy 46 higher, 6 more than its height.
    button->setPosition(one->getPosition() + engine::Point(0, higher * one->getContentSize().height));
    const CFontManager::fontConfig font = colored(CFontManager::shareFontManager()->getButtonFont(13), color);
    constexpr float textPart = 0.7f;
    const Size& size = button->getContentSize();
    Label* const label = makeCaption(caption, font, size * textPart);
    label->setPosition(size.width / 2, size.height / 2);
    button->addChild(label);
    getPart(Buttons)->addChild(button);
}

void CBatchProducingSetupLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, false);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    willShow();
}

void CBatchProducingSetupLayer::onExit()
{
    // Undoes startTouches from onEnter, so the two must stay paired.
    stopTouches(this);
    CBaseLayer::onExit();
}

// The knob, and the list of materials above it

bool CBatchProducingSetupLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Touches that begin off the knob are not claimed. The list of materials shows for as long as
    // the knob is held.
    if (!containsTouchLocation(touch, getPart(SliderKnob)))
        return false;
    m_isSliding = true;
    getPart(Materials)->setVisible(true);
    getPart(Materials)->setPositionX(getPart(SliderKnob)->getPositionX());
    updateMaterialPanel();
    m_slider->slideBegin(touch);
    return true;
}

void CBatchProducingSetupLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // With nothing to make the knob stays put, but the list of materials is still shown.
    if (!m_isSliding || m_maximum < 1)
        return;
    m_slider->slideMove(touch);
    getPart(Materials)->setPositionX(getPart(SliderKnob)->getPositionX());
    chooseProductCount();
}

void CBatchProducingSetupLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!m_isSliding)
        return;
    // The flag and the list are reset before the check of the maximum, otherwise the list would
    // stay up when nothing can be made.
    m_isSliding = false;
    getPart(Materials)->setVisible(false);
    if (m_maximum < 1)
        return;
    m_slider->slideEnd(touch);
    chooseProductCount();
}

void CBatchProducingSetupLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    ccTouchEnded(touch, event);
}

// Buttons

bool CBatchProducingSetupLayer::respondToBackBtn()
{
    willClose();
    return true;
}

void CBatchProducingSetupLayer::onMenuPressed(engine::Object* sender)
{
    // While the panel is closing further presses are dropped, so a second press on Start cannot
    // start another batch.
    if (willBeClosed())
        return;
    const int value = m_slider->getValue();
    switch (static_cast<const Node*>(sender)->getTag())
    {
    case Close:
        playClick();
        return willClose();
    case MinusOne:
        // Single steps stop at 1, though the slider and the step of ten can reach 0.
        return value > 1 ? changeCount(-1) : void();
    case PlusOne:
        return changeCount(1);
    case MinusTen:
        return changeCount(-ten);
    case PlusTen:
        return changeCount(ten);
    case Start:
        // Closes only after a successful start; otherwise the panel stays open, with a question if
        // something is short.
        return startBatchProducing() ? willClose() : void();
    default:
        return;
    }
}

void CBatchProducingSetupLayer::changeCount(int step)
{
    const int value = m_slider->getValue() + step;
    // A step that does not fit is refused whole and not shortened: with a maximum of 25, plus ten
    // works from 15 but does nothing from 16.
    if (value < 0 || value > m_maximum)
        return;
    m_slider->setValue(value);
    chooseProductCount();
}

void CBatchProducingSetupLayer::chooseProductCount()
{
    if (willBeClosed())
        return;
    const int value = m_slider->getValue();
    // The state must have the new count first, since the refresh at the end reads time and cost
    // from it.
    m_state->setProductCount(value);
    updateBatchBtn();
    const bool isPossible = value > 0 && m_maximum > 0;
    if (MenuItemSprite* const start = getButton(Start))
    {
        start->setEnabled(isPossible);
        GameUtil::menuItemSetGray(start, !isPossible);
    }
    updateForProduceNumChange();
}

// What the panel shows

void CBatchProducingSetupLayer::updateUI()
{
    std::vector<int> materials;
    // Never below 0, so the slider gets a valid range. It has to be known before the calls below,
    // which use it for the slider, the buttons and Start.
    m_maximum = std::max(0, m_state->getMaxPossibleProductCount(m_state->getProductIndex(), materials));
    reloadMaterialsNode();
    updateSlider();
    chooseProductCount();
}

void CBatchProducingSetupLayer::updateSlider()
{
    // The chosen count survives if it still fits: 12 stays 12 with a maximum of 20 but becomes 8
    // with a maximum of 8.
    const int value = std::min(m_state->getProductCount(), m_maximum);
    m_slider->setMax(m_maximum);
    m_slider->setValue(value);
    if (m_maximum > 0)
        return;
    // With an empty range the knob and the bar are set by hand to look like zero.
    getPart(SliderKnob)->setPositionX(m_knobStart);
    getPart(SliderBar)->setScaleX(0);
}

void CBatchProducingSetupLayer::updateBatchBtn()
{
    const int value = m_slider->getValue();
    if (MenuItemSprite* const more = getButton(PlusTen))
        GameUtil::menuItemSetGray(more, m_maximum - value < ten);
    // Same limits as in changeCount: with 9 chosen a step of minus ten would go below 0, with 10
    // it reaches 0 exactly.
    if (MenuItemSprite* const less = getButton(MinusTen))
        GameUtil::menuItemSetGray(less, value < ten);
}

void CBatchProducingSetupLayer::updateForProduceNumChange()
{
    // The cast drops the fraction: a factor of 0.5 and 61 seconds give 30.
    const auto seconds =
        static_cast<int>(ActivityUtil::getAnimalMachineCostTimeFactor() * static_cast<float>(m_state->getTotalTime()));
    if (m_timeLabel)
        m_timeLabel->setString(getTimeLeftText(seconds));
    const int cost = m_state->getOPCost();
    if (m_opLabel)
    {
        m_opLabel->setString("x" + std::to_string(cost));
        m_opLabel->setColor(GlobalData::instance()->getPlayerData()->getOP() >= cost ? green : red);
    }
    updateMaterialPanel();
    updateProductCount();
}

// Start

bool CBatchProducingSetupLayer::startBatchProducing()
{
    // Always returns false, so a caller can ask and report the failed start in one statement.
    const auto ask = [this](int question, const char* key)
    {
        QMAlertWindow::Show(question, Zentik::localized(key), this, Zentik::localized("OK"),
                            Zentik::localized("cancel"));
        return false;
    };
    // Operations come first, so a player short of both is asked about them alone.
    if (GlobalData::instance()->getPlayerData()->getOP() < m_state->getOPCost())
        return ask(shortageOfOp, "batch_production_op_not_enough");
    if (!checkMaterialsEnough())
        return ask(shortageOfMaterials, "batch_produtcion_lack_material");
    // The controller may still refuse. The producer and the drawer are touched only after it has
    // accepted the batch.
    if (!controllers()->getBatchProducingController()->startBatchProducing(m_state))
        return false;
    showOnProducer();
    if (CBatchProducingLayer* const list = CBatchProducingLayer::getInstance())
        list->onBatchProducingStarted(m_state);
    getApp()->getAudioService()->playEffect("place_machine.mp3");
    return true;
}

/// The stock may have changed since the panel opened.
bool CBatchProducingSetupLayer::checkMaterialsEnough()
{
    std::vector<int> materials;
    const int count = m_state->getProductCount();
    // The count must be tested for 0 by itself: with no stock the maximum is 0 as well, and 0 >= 0
    // would pass.
    return count > 0 && m_state->getMaxPossibleProductCount(m_state->getProductIndex(), materials) >= count;
}

/// It makes the chosen product from now on.
void CBatchProducingSetupLayer::showOnProducer()
{
    const int index = m_state->getProductIndex();
    // A NewMachine is given the product and set working for the remaining time. For another maker
    // just the first input is switched, and one without inputs is left alone, as front() needs at
    // least one.
    if (NewMachine* const machine = getMachine())
    {
        machine->setOptionIndex(index);
        machine->startBatchWorking(m_state->getRemainingTime());
    }
    else if (const auto* const maker = dynamic_cast<const MakerUI*>(m_state->getAreaBase());
             maker && !maker->getMachineInputs().empty())
        maker->getMachineInputs().front()->setCurrentInputMaterialIndex(index);
}

void CBatchProducingSetupLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Whatever the answer, the stock is counted again, so the slider shrinks to what can really be
    // made.
    if (window->getTag() == shortageOfMaterials)
        return updateUI();
    if (index != AlertButtonOk)
        return;
    // willClose may drop the last reference to this panel, so one is held until the end of the
    // method.
    const engine::Ref<CBatchProducingSetupLayer> keep(this);
    willClose();
    showSupplies("operations");
}
