/*
 * Builds one barn cell with name, count, price, icon, sell button and selection marker. init()
 * makes the fixed parts, setStoreData() writes the texts for the goods, and startDownloadCall()
 * then brings the icon, either at once or when the download signal arrives. The selection is not
 * kept here: the cell asks the store window for it and reports changes back. A sale runs from the
 * button through a StoreSelectPanel to onOkButton(), and from there to the window.
 */
#include "Game/Goods/Barn/StoreCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Goods/Barn/StoreSelectPanel.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Color3B;
using engine::Label;
using engine::MenuItemSprite;
using engine::Size;
using engine::Sprite;

namespace
{
/// On the background.
enum Tag
{
    // The labels are made anew on each update, and these tags are how the old ones are found and
    // removed.
    TagValue = 2025,
    TagName = 2035,
    TagCount = 2045,
    TagCountBadge = 2046
};
constexpr int backgroundTag = 1;

constexpr float sellButtonScale = 0.62f; ///< the button stays within the cell, and below the count
constexpr Color3B brown{204, 102, 51};
constexpr Color3B darkBrown{153, 51, 0};
constexpr Color3B green{0, 102, 0};
}

StoreCell* StoreCell::create(StoreLayer* window)
{
    StoreCell* const cell = engine::make<StoreCell>();
    if (cell)
        cell->setStoreLayer(window);
    return cell;
}

StoreCell::StoreCell() = default;

StoreCell::~StoreCell() = default;

bool StoreCell::init()
{
    if (!TableViewCell::init())
        return false;
    Sprite* const background = makeSprite("storeCellBG.png");
    // Anchored at its top left corner, the background hangs down from the cell's origin. The other
    // parts are its children and are placed by fractions of its size.
    background->setAnchorPoint({0, 1});
    addChild(background, 0, backgroundTag);
    m_background = background;
    const Size size = background->getContentSize();
    setContentSize(size);

    Sprite* const coin = makeSprite("icon_coins1.png");
    coin->setPosition(0.58f * size.width, 0.39f * size.height);
    background->addChild(coin);
    m_coin = coin;

    CFontManager* const fonts = CFontManager::shareFontManager();
    const CFontManager::fontConfig small = fonts->getItemDescriptionFont();
    Label* const sellFor =
        Label::create(Zentik::localized("sellfor_text"), small.fontFile, static_cast<float>(small.size));
    sellFor->setColor(brown);
    sellFor->setPosition(0.72f * size.width, 0.56f * size.height);
    background->addChild(sellFor);

    MenuItemSprite* const sell = MenuItemSprite::create(
        makeSprite("button_green1.png"), makeSprite("button_green1.png"), nullptr, {this, &StoreCell::sellItem});
    const CFontManager::fontConfig font = fonts->getButtonFont(13);
    menuItemAddFontAndSelected("sell_button", font.fontFile, font.size, sell, true, false);
    sell->setPosition(0.5f * size.width, 0.12f * size.height);
    sell->setScale(sellButtonScale);
    m_sellButton = sell;

    MenuItemSprite* const marker =
        MenuItemSprite::create(makeSprite("panel_selectwh.png"), makeSprite("storeMarkBG2-select.png"));
    marker->setPosition(0.88f * size.width, 0.84f * size.height);
    // Disabled, it takes no touches and shows its disabled picture, which is the one
    // updateSelect() replaces.
    marker->setEnabled(false);
    m_marker = marker;

    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(sell);
    menu->addChild(marker);
    background->addChild(menu);
    return true;
}

void StoreCell::onEnter()
{
    TableViewCell::onEnter();
    // Connected only while the cell is on stage. onExit() has to undo this, or the signal would
    // still call a cell that has left.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &StoreCell::internetImageReady);
}

void StoreCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

StoreLayer* StoreCell::getStoreLayer() const
{
    return m_storeLayer.get();
}

void StoreCell::setStoreLayer(StoreLayer* window)
{
    m_storeLayer = window;
}

// What it shows

void StoreCell::setStoreData(ProduceData* goods)
{
    // Null is stored too, and it makes the methods that need goods do nothing.
    m_produceData = goods;
    if (!goods || !m_background)
        return;
    const Size size = m_background->getContentSize();
    Zentik::CUIContext* const texts = getApp()->getUIContext();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);

    const std::string name = goods->getName();
    // The text is fitted to half the height of the label's box, so it has room to spare when
    // centred there.
    const int nameSize =
        texts->autofitString(name.c_str(), Size(0.6f * size.width, 0.25f * size.height), font.fontFile, font.size - 1);
    Label* const nameLabel =
        Label::create(name, font.fontFile, static_cast<float>(nameSize), Size(0.6f * size.width, 0.5f * size.height),
                      engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    nameLabel->setColor(brown);
    nameLabel->setPosition(0.5f * size.width, 0.84f * size.height);
    // Without this, a second call would draw the new name over the old one.
    m_background->removeChildByTag(TagName);
    m_background->addChild(nameLabel, 0, TagName);

    updateCountLabel(goods->getNum());

    const std::string value = std::to_string(goods->getSellFor());
    const int valueSize = texts->autofitString(value.c_str(), 0.3f * size.width, font.fontFile,
                                               static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11)));
    Label* const valueLabel = Label::create(value, font.fontFile, static_cast<float>(valueSize));
    valueLabel->setColor(green);
    valueLabel->setAnchorPoint({0, 0.5f});
    // With its anchor on the left, the number grows to the right, away from the coin. For a coin
    // 20 wide it starts 12 to the right of the coin's position.
    valueLabel->setPosition(m_coin->getPositionX() + 0.6f * m_coin->getContentSize().width, 0.39f * size.height);
    m_background->removeChildByTag(TagValue);
    m_background->addChild(valueLabel, 0, TagValue);
}

// Can be called alone when only the count has changed. The badge is made the first time and then
// kept, while the label is replaced. Their z orders, 1 and 2, keep the number above the badge.
void StoreCell::updateCountLabel(int count)
{
    if (!m_background)
        return;
    const Size size = m_background->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    Label* const label = Label::create(std::to_string(count), font.fontFile, static_cast<float>(font.size));
    label->setColor(darkBrown);
    label->setPosition(0.25f * size.width, 0.33f * size.height);
    m_background->removeChildByTag(TagCount);
    m_background->addChild(label, 2, TagCount);
    if (m_background->childByTag(TagCountBadge))
        return;
    Sprite* const badge = makeSprite("barn_panel5.png");
    badge->setPosition(label->getPosition());
    m_background->addChild(badge, 1, TagCountBadge);
}

// Call it after setStoreData(), as the icon depends on the goods. A path means that the picture
// can be shown now. Without one, the waiting animation runs until internetImageReady() hears of
// the matching download.
void StoreCell::startDownloadCall()
{
    if (!m_produceData)
        return;
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(m_produceData->getIconItemId(), false, "item", 3);
    // Done in both cases, so that neither the former goods' icon nor an old animation stays behind
    // the new one.
    removeIconImageOrWaitingAnimation();
    if (path)
        setIconImage(path);
    else
        addWaittingIcon();
}

void StoreCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The signal also reports pictures meant for others, so the name has to be this icon's item id
    // in digits: id 120 accepts only "120". For a crop that is the id of its seed.
    if (!m_produceData || !name || std::to_string(m_produceData->getIconItemId()) != name)
        return;
    removeIconImageOrWaitingAnimation();
    setIconImage(path);
}

void StoreCell::setIconImage(const char* path)
{
    Sprite* const icon = path && m_background ? Sprite::create(path) : nullptr;
    if (!icon)
        return;
    const Size size = m_background->getContentSize();
    const Size& picture = icon->getContentSize();
    const float side = adjusted(30);
    // The larger ratio makes the shorter side fit, and the cap at 1 prevents enlarging. With a
    // side of 30, a 60 by 40 picture gets max(0.5, 0.75) = 0.75 and becomes 45 by 30, while a 20
    // by 20 one keeps its size.
    icon->setScale(std::min(1.0f, std::max(side / picture.width, side / picture.height)));
    icon->setPosition(0.25f * size.width, 0.55f * size.height);
    m_background->addChild(icon);
    m_icon = icon;
}

void StoreCell::addWaittingIcon()
{
    if (!m_background)
        return;
    const Size size = m_background->getContentSize();
    FX::addWaittingAnimation(m_background, 0.25f * size.width, 0.5f * size.height);
}

void StoreCell::removeWaittingIcon()
{
    FX::delWaittingAnimation(m_background);
}

void StoreCell::removeIconImageOrWaitingAnimation()
{
    if (m_icon)
        m_icon->removeFromParent();
    m_icon = nullptr;
    removeWaittingIcon();
}

// Selection

bool StoreCell::canSell()
{
    // Both must agree: the goods themselves and the barn controller.
    return m_produceData && m_produceData->canSell() && controllers()->getBarnController()->getCanSellItemInBarn();
}

void StoreCell::checkSellBtnDisplay()
{
    const bool isOnSecondFarm = currentScene() == SceneTypeSecondFarm;
    // On the second farm the marker shows even for goods that can't be sold; the sell button still
    // follows canSell().
    if (m_marker)
        m_marker->setVisible(isOnSecondFarm || canSell());
    if (m_sellButton)
        m_sellButton->setVisible(canSell());
}

int StoreCell::getCurrSelectNum() const
{
    // The window keeps the numbers by item id, so they don't depend on which cell shows the goods.
    // Without goods or window the answer is 0.
    return m_produceData && m_storeLayer ? m_storeLayer->getSelectProductNumber(m_produceData->getId()) : 0;
}

void StoreCell::updateSelect()
{
    // The marker is no button, so it never shows its selected picture by itself.
    if (m_marker)
        m_marker->setDisabledImage(makeSprite(getCurrSelectNum() ? "storeMarkBG2-select.png" : "panel_selectwh.png"));
}

void StoreCell::reverseSelected()
{
    // Switches between nothing and the whole stock. With 7 in the barn, a selection of 0 becomes
    // 7, and one of 3 becomes 0.
    if (m_produceData && m_storeLayer)
        m_storeLayer->addSellProduct(m_produceData, getCurrSelectNum() ? 0 : m_produceData->getNum());
}

engine::Size StoreCell::getSize() const
{
    return m_background ? m_background->getContentSize() : Size();
}

float StoreCell::getSellBtnHeight() const
{
    // The bounding box already includes the button's scale. A cell 100 high with a button 20 high
    // gives 8 + 10 = 18.
    return m_sellButton ? getSize().height * 0.08f + m_sellButton->getBoundingBox().size.height / 2 : 0;
}

float StoreCell::getBtnSellHeight() const
{
    // The button's upper edge, measured from the bottom of the background, because the menu
    // between them sits at (0, 0).
    return m_sellButton ? m_sellButton->getBoundingBox().maxY() : 0;
}

// Selling

void StoreCell::sellItem(engine::Object*)
{
    openSellItemLayer(1, false);
}

void StoreCell::openSellItemLayer(int count, bool withArrow)
{
    GameScene* const farm = GameScene::sharedInstance();
    // The layer name guards against a second panel while one is open, so it must be the same name
    // that is registered below.
    if (!m_produceData || !m_sellButton || farm->hasLayer("StoreSelectPanel"))
        return;
    StoreSelectPanel* const panel = StoreSelectPanel::create(m_produceData, m_produceData->getNum(), 1, count, false);
    if (!panel)
        return;
    // The panel becomes a child of the farm, not of this cell, so the button's place is converted
    // to world coordinates.
    panel->setPosition(m_sellButton->convertToWorldSpaceAR({}));
    // Makes this cell the one that receives the panel's answer.
    panel->setBigStoreCellDelegate(this);
    panel->hideAddMenuItem();
    farm->addChild(panel, BIGGER_ZORDER, farm->registerLayer("StoreSelectPanel"));
    if (withArrow)
        panel->addArrowToSellButton();
}

void StoreCell::onOkButton(int, int count)
{
    // The first argument is not used; the goods are those the cell holds when the answer comes.
    if (m_storeLayer)
        m_storeLayer->sellItems(m_produceData, count);
}
