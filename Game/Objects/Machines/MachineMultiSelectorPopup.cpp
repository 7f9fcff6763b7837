/*
 * Opens a modal panel where the player picks which product a machine makes and thereby what its
 * input takes. The product's place in the machine's list serves as the button's tag, as the
 * input's material index and as the place in the table of raw materials. The constructor reads the
 * list, builds the view and then listens for downloaded icons; icons are requested as their
 * buttons scroll into sight. A tap passes through inputSelected, which changes the input, saves
 * the choice and then refreshes the texts from the machine. Closing takes both the panel and the
 * mask beneath it off the HUD layer.
 */
#include "Game/Objects/Machines/MachineMultiSelectorPopup.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int maskTag = 2000;
constexpr int popupTag = 23455;
constexpr int popupLevel = 1000;
// Sets the width of the view and decides when the arrows are needed: a fifth product brings them
// in.
constexpr int productsInSight = 4;
// Goes out with an icon request and comes back as the type in internetImageReady, so that answers
// to requests from elsewhere are passed over.
constexpr const char* iconRequest = "machineMultiSelector";
constexpr engine::Color3B green{6, 85, 0};

const Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

// The label belongs to the parent once added, so the pointer returned is good only as long as the
// parent keeps it.
Label* addLabel(Node* parent, const char* text, const Point& position, const engine::Color3B& color)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(color);
    label->setPosition(position);
    parent->addChild(label);
    return label;
}

void completeGuideStep()
{
    if (CTaskGuideLayer* const guide = CTaskGuideLayer::instance())
        guide->onStepCompleted();
}
}

// The mask goes in first at the same level, so it lies under the popup but over the rest of the
// HUD below that level. It is a sibling and not a child, which is why close has to remove it
// separately by its tag.
void MachineMultiSelectorPopup::show(MachineInput* input)
{
    Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    if (!hud)
        return;
    const Size window = engine::Director::instance()->getWindowSize();
    auto* const popup = engine::autoreleased(new MachineMultiSelectorPopup(input));
    popup->setPosition(window.width / 2, window.height / 2);
    hud->addChild(MaskLayer::node(), popupLevel, maskTag);
    hud->addChild(popup, popupLevel, popupTag);
}

// The input must already sit in a producer that has its record, because both are read here at
// once. The products have to be collected before createView, which makes one button for each of
// them.
MachineMultiSelectorPopup::MachineMultiSelectorPopup(MachineInput* input) : m_input(input)
{
    init();
    setContentSize({}); // it stands on the point where it is put
    const MakerUI* const producer = input->getMakerUI();
    for (const engine::Object* const product : *producer->m_areaData->get_all_products())
        if (const auto* const id = dynamic_cast<const engine::String*>(product))
            m_products.push_back(id->text());
    createView();
    // Connected last, so that an icon that arrives finds the buttons already built.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &MachineMultiSelectorPopup::internetImageReady);
}

MachineMultiSelectorPopup::~MachineMultiSelectorPopup()
{
    engine::UserDefaults::instance()->flush();
    // The counterpart of the load at the start of createView.
    unloadTextureSheet("multiSelector");
}

// The view

void MachineMultiSelectorPopup::createView()
{
    loadTextureSheet("multiSelector.plist");
    Sprite* const panel = makeSprite("select_panel.png");
    addChild(panel);
    // This has to precede addContinueButton and updateSelectedAttributes, which both lay things
    // out by getPanel.
    setPanel(panel);
    addContinueButton();

    const Size& size = panel->getContentSize();
    const engine::Color3B brown = CFontManager::shareFontManager()->getBodyTextFont(false).color;
    m_name = addLabel(panel, "", {0.5f * size.width - graphics().adjustedX(20), 0.47f * size.height}, brown);
    m_coin = makeSprite("icon_coins.png");
    m_coin->setScale(0.7f);
    panel->addChild(m_coin);
    addLabel(panel, Zentik::localized("SELECT_RAW_MATERIAL_LABEL"), {0.5f * size.width, 0.34f * size.height}, brown);
    m_price = addLabel(panel, "", {}, green);
    // Anchored at its left edge, so the price grows to the right, away from the coin. Its position
    // is not known until updateSelectedAttributes has measured the product's name.
    m_price->setAnchorPoint({0, 0.5f});
    m_materials = addLabel(panel, "", {0.5f * size.width, 0.24f * size.height}, green);

    // The width is provisional: redrawInputs replaces it once there is a button to measure. The
    // height stays and is read back there.
    const Size list(graphics().adjustedX(240), graphics().adjustedY(55));
    engine::ScrollView* const scroll = engine::ScrollView::create(list);
    scroll->setDirection(engine::ScrollDirection::Horizontal);
    scroll->setPosition(0.1f * size.width, 0.625f * size.height);
    scroll->setContentSize(list);
    scroll->setContentOffset({});
    scroll->setDelegate(this);
    scroll->setHorizontalIndicator(true);
    scroll->setupIndicators(true, {255, 251, 229, 200});
    panel->addChild(scroll);
    m_scrollView = scroll;
    engine::Menu* const buttons = engine::Menu::create();
    scroll->addChild(buttons);
    m_buttons = buttons;
    redrawInputs();
    updateSelectedAttributes();
}

void MachineMultiSelectorPopup::addContinueButton()
{
    constexpr int textSize = 13;
    const Size& size = getPanel()->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(textSize);
    auto* const button = MenuItemLabelImage::create(Zentik::localized("CONTINUE_BUTTON_TEXT"), font.fontFile,
                                                    static_cast<float>(font.size), makeSprite("button_green1.png"),
                                                    nullptr, {this, &MachineMultiSelectorPopup::closePopUp});
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0.5f * size.width, 0.03f * size.height);
    menu->addChild(button);
    getPanel()->addChild(menu);
}

// Builds the row of buttons, then sizes the view and its content from the first button. An empty
// list stops before that measurement, as there is no button to measure.
void MachineMultiSelectorPopup::redrawInputs()
{
    const float gap = graphics().adjustedScale(5);
    m_buttons->removeAllChildren();
    for (int product = 0; product < static_cast<int>(m_products.size()); ++product)
        m_buttons->addChild(makeButton(product), 1, product);
    m_buttons->alignItemsHorizontally(gap);
    if (m_products.empty())
        return;

    const float button = getButton(0)->getContentSize().width;
    const float height = m_scrollView->getContentSize().height;
    const Size view(static_cast<float>(productsInSight) * button + graphics().adjustedScale(19.2f),
                    height + graphics().adjustedScale(4));
    // The content is never narrower than the view, so a short row stays centred. With buttons 60
    // wide, a gap of 5 and a scale of 1 the view is 259.2 wide: two products need 130 and get
    // 259.2, while six get 390.
    const Size content(std::max(view.width, (button + gap) * static_cast<float>(m_products.size())), height);
    m_scrollView->setViewSize(view);
    m_scrollView->setContentSize(content);
    m_buttons->setPosition(content.width / 2, content.height / 2);
    if (m_products.size() > productsInSight && !m_leftArrow)
        addArrows();
    addIconsInSight();
}

MenuItemSprite* MachineMultiSelectorPopup::makeButton(int product)
{
    MenuItemSprite* const button =
        MenuItemSprite::create(makeSprite("select_panel0.png"), makeSprite("select_panel1.png"),
                               makeSprite("select_panel0.png"), {this, &MachineMultiSelectorPopup::inputSelected});
    // The selected picture marks the present choice from the start, before anything is tapped.
    if (m_input && product == m_input->getCurrentInputMaterialIndex())
        button->selected();
    return button;
}

/// Each icon is a file to read, and most buttons of a long list are never scrolled to.
void MachineMultiSelectorPopup::addIconsInSight()
{
    constexpr float spinnerSize = 65;
    const int count = static_cast<int>(m_products.size());
    // The width of one product's share of the content. Content of 650 for 10 products gives 65, so
    // an offset of -200 makes product 3 the first in sight, and products 3 to 8 are looked at. A
    // list pulled beyond its beginning has a positive offset, which the clamp to 0 takes care of.
    const float step = m_scrollView->getContentSize().width / static_cast<float>(std::max(1, count));
    const int first = std::max(0, static_cast<int>(-m_scrollView->getContentOffset().x / step));
    for (int product = first; product < std::min(count, first + productsInSight + 2); ++product)
    {
        // A product counts as shown as soon as its icon is requested, even if it must still be
        // downloaded. Scrolling calls this again and again, and without the set it would add the
        // same icon or spinner repeatedly.
        if (!m_shownProducts.insert(product).second)
            continue;
        MenuItemSprite* const button = getButton(product);
        const int id = std::atoi(m_products[static_cast<size_t>(product)].c_str());
        const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(id, false, iconRequest, 3);
        // No path means that the icon is not there yet: the spinner turns until internetImageReady
        // calls setButtonIcon, which removes it.
        if (path && *path)
            setButtonIcon(button, path);
        else
            FX::addWaittingAnimation(button, graphics().adjustedScale(27), graphics().adjustedScale(30),
                                     button->getContentSize().width / graphics().adjustedScale(spinnerSize), 2);
    }
}

MenuItemSprite* MachineMultiSelectorPopup::getButton(int product) const
{
    return dynamic_cast<MenuItemSprite*>(m_buttons->childByTag(product));
}

void MachineMultiSelectorPopup::setButtonIcon(MenuItemSprite* button, const char* path)
{
    // The icon fills two thirds of the button each way. An icon 80 wide on a button 60 wide is
    // scaled by 0.5 to 40. Width and height are scaled separately, so an icon of other proportions
    // is stretched; the lower bound of 1 prevents division by zero.
    constexpr float iconPart = 1 / 1.5f;
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    const Size& size = button->getContentSize();
    icon->setScaleX(size.width * iconPart / std::max(1.f, icon->getContentSize().width));
    icon->setScaleY(size.height * iconPart / std::max(1.f, icon->getContentSize().height));
    icon->setPosition(size.width / 2, size.height / 2);
    button->addChild(icon, 1);
    FX::delWaittingAnimation(button);
}

void MachineMultiSelectorPopup::internetImageReady(const char* path, const char* id, const char* type)
{
    // A null id is searched for as an empty string, since a std::string cannot be compared with a
    // null pointer.
    const auto found = std::find(m_products.begin(), m_products.end(), id ? id : "");
    if (!path || !type || std::string(type) != iconRequest || found == m_products.end())
        return;
    setButtonIcon(getButton(static_cast<int>(found - m_products.begin())), path);
}

// More products than fit

void MachineMultiSelectorPopup::addArrows()
{
    // One picture serves both sides: the left arrow (-1) keeps it as it is, the right one (1)
    // mirrors it. They are children of the popup, which has no size and stands in the middle of
    // the window, so 133 counts from the centre to either side.
    const auto add = [this](float side)
    {
        Sprite* const arrow = makeSprite("select_button0.png");
        arrow->setScaleX(-side);
        arrow->setPosition(side * graphics().adjustedScale(133), graphics().adjustedScale(50));
        addChild(arrow);
        return arrow;
    };
    m_leftArrow = add(-1);
    m_rightArrow = add(1);
    // Still within the margin that updateArrows treats as the beginning, so the left arrow stays
    // hidden.
    m_scrollView->setContentOffset({-2, 0});
}

void MachineMultiSelectorPopup::updateArrows()
{
    constexpr float nearEnd = 30;
    // There are no arrows for four products or fewer. This also covers scroll events that come
    // while the view is still being built.
    if (!m_leftArrow || !m_rightArrow)
        return;
    const float offset = m_scrollView->getContentOffset().x;
    // Offsets fall as the list moves on. With a maximum of 0 and a minimum of -130, the left arrow
    // appears from -30 and the right one vanishes below -100. If the whole range is shorter than
    // the margin, the beginning takes precedence and the right arrow still shows.
    const bool isAtBeginning = offset > m_scrollView->getMaxContainerOffset().x - nearEnd;
    m_leftArrow->setVisible(!isAtBeginning);
    m_rightArrow->setVisible(isAtBeginning || offset >= m_scrollView->getMinContainerOffset().x + nearEnd);
}

void MachineMultiSelectorPopup::scrollViewDidScroll(engine::ScrollView*)
{
    if (!m_shownProducts.empty()) // else the buttons are yet to come
        addIconsInSight();
    updateArrows();
}

void MachineMultiSelectorPopup::scrollViewDidEndMoving(engine::ScrollView*)
{
    updateArrows();
}

// The choice

void MachineMultiSelectorPopup::inputSelected(engine::Object* sender)
{
    auto* const button = dynamic_cast<MenuItemSprite*>(sender);
    const MakerUI* const producer = m_input ? m_input->getMakerUI() : nullptr;
    if (!button || !producer)
        return;
    const int chosen = button->getTag();
    const int before = m_input->getCurrentInputMaterialIndex();
    AreaData* const record = producer->m_areaData;
    const engine::Array* const inputs = record->get_all_rawMaterials();
    const int input = m_input->getInputBoxId() - 1;
    // The table has one list for each input, with one material for each product. Inputs count from
    // 1, hence the subtraction above; an input outside the table gives an empty id, and the choice
    // then stays as it was.
    const std::string material =
        input >= 0 && input < inputs->count()
            ? MachineGoods::idAt(dynamic_cast<const engine::Array*>(inputs->objectAtIndex(input)), chosen)
            : "";
    if (chosen != before && !material.empty())
    {
        m_input->setCurrentInputMaterialIndex(chosen);
        MachineGoods::saveChoice(record, chosen, material);
        if (MenuItemSprite* const old = getButton(before))
            old->unselected();
        // Must follow both the change of index and the saving, because the texts are read back
        // from the producer.
        updateSelectedAttributes();
    }
    // Done on every tap, even if nothing changed, so that the highlight ends up on the input's
    // actual choice and not on a button whose choice was refused.
    if (MenuItemSprite* const current = getButton(m_input->getCurrentInputMaterialIndex()))
        current->selected();
}

void MachineMultiSelectorPopup::updateSelectedAttributes()
{
    constexpr float textSize = 13;
    const MakerUI* const producer = m_input ? m_input->getMakerUI() : nullptr;
    if (!producer)
        return;
    GlobalData* const catalogue = GlobalData::instance();
    const StoreData* const product = catalogue->getStoreData(std::atoi(producer->getCurrentOutputId().c_str()));
    m_price->setString(product ? std::to_string(product->getSellFor()) : "");
    m_name->setString(product ? product->getName() + ":" : "");
    // The name's width has to be known here, so its text is set first. For a panel 300 wide, a
    // name 80 wide and no screen adjustment, the name ends at 170 and the coin's centre is at 182.
    // The price starts half of the coin's unscaled width further on; as the coin is drawn at 0.7,
    // a small gap remains.
    const float coin = 0.5f * (getPanel()->getContentSize().width + m_name->getContentSize().width);
    m_coin->setPosition(coin - graphics().adjustedX(8), m_name->getPositionY());
    m_price->setPosition(m_coin->getPositionX() + m_coin->getContentSize().width / 2, m_coin->getPositionY());

    std::string materials;
    for (const std::string& id : producer->getInputIds())
    {
        const StoreData* const material = catalogue->getStoreData(std::atoi(id.c_str()));
        // A material without a barn record is listed with 0 left.
        const ProduceData* const stock = controllers()->getBarnController()->getProductData(id.c_str());
        materials += (materials.empty() ? "" : ",") + (material ? material->getName() : "") + " (" +
                     getApp()->getLocalizationManager()->getStringWithInt("product_selection_materail_left_in_barn",
                                                                          stock ? stock->getNum() : 0) +
                     ")";
    }
    m_materials->setString(materials);
    const char* const font = CFontManager::shareFontManager()->getBodyTextFont(false).fontFile;
    // The list's length changes with the product, so the font size is worked out anew from the
    // finished text.
    m_materials->setFontSize(static_cast<float>(
        getApp()->getUIContext()->autofitString(materials.c_str(), graphics().adjustedScale(250), font,
                                                static_cast<int>(graphics().adjustedFontSize(textSize)))));
}

// Coming and going

void MachineMultiSelectorPopup::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
    // Opening the popup completes one step of a running guide, and close completes another.
    completeGuideStep();
}

void MachineMultiSelectorPopup::onExit()
{
    stopTouches(this);
    CBaseLayer::onExit();
}

bool MachineMultiSelectorPopup::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Claims every touch that is offered to the popup.
    return true;
}

void MachineMultiSelectorPopup::closePopUp(engine::Object*)
{
    willClose();
}

void MachineMultiSelectorPopup::close()
{
    // The HUD layer may hold the last reference, so removeFromParent could destroy the popup in
    // the middle of this method; the local reference keeps it alive until the end.
    const engine::Ref<MachineMultiSelectorPopup> self(this);
    if (Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        hud->removeChildByTag(maskTag);
    removeFromParent();
    completeGuideStep();
}
