/*
 * Shows one seed in the picker and carries it from the tap on its button to the planting. init
 * builds the fixed look, while the icon is set in onEnter, at once or when the signal of a
 * finished download brings it. sowSeeds locks the picker, covers the scene with a loading screen
 * and starts a download. Success unlocks the picker and hands the seed to the harvester, the gift
 * service or the map; failure opens an alert that tries again or undoes the lock. The order of the
 * seeds is a static list that the cells share.
 */
#include "Game/Goods/Shop/SeedPicker/SeedsCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/SeedPicker/SeedsShopLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/CSingleton.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

using engine::Label;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int loadingTag = 100; ///< on the running scene, as that of the alert
constexpr int overlayTag = 1;
constexpr engine::Color3B giftTint{210, 243, 175};

CFontManager* fonts()
{
    return CFontManager::shareFontManager();
}

/// At a part of the parent's size.
void place(Node* child, Node* parent, float x, float y, float scale = 1)
{
    // The position is worked out once, so the parent must have its final size before children are
    // placed.
    const Size& size = parent->getContentSize();
    child->setPosition(size.width * x, size.height * y);
    child->setScale(scale);
    parent->addChild(child);
}

Label* addText(Node* parent, const std::string& text, const CFontManager::fontConfig& font, float x, float y)
{
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    setLetterColor(*label, font.color);
    place(label, parent, x, y);
    return label;
}

/// "20s", "2.5m", "8h"
std::string growthTime(const StoreData& seed)
{
    constexpr int minute = 60;
    constexpr int hour = 3600;
    const int seconds = seed.getCollectIn();
    // A time of -1 yields an empty text, so only the clock icon is seen.
    if (seconds == -1)
        return "";
    // 150 seconds fall under minutes and give "2.5m", 28800 under hours and give "8h". The format
    // keeps three significant digits, so 1000 seconds read "16.7m".
    const int unit = seconds < minute ? 1 : seconds < hour ? minute : hour;
    char text[32];
    std::snprintf(text, sizeof text, "%.3g%s", seconds / static_cast<double>(unit),
                  unit == 1        ? "s"
                  : unit == minute ? "m"
                                   : "h");
    return text;
}

void removeFromScene(int tag)
{
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(tag);
}

void closePicker()
{
    // Callers must have made sure that there is a picker, as the result of find() is used without
    // a test. If the menu hasn't moved, nothing happens.
    if (SeedsShopLayer::find()->getIsMenuMoved())
        hudOnScreen()->moveMenu(false, false, false);
}
}

SeedsCell::SeedsCell(StoreData* seed, const Size& size, int index, bool isGift)
    : m_seed(seed), m_listIndex(index), m_isGift(isGift)
{
    setContentSize(size);
}

SeedsCell::~SeedsCell() = default;

bool SeedsCell::init()
{
    // A cell without a seed fails here, which lets the other methods use m_seed unchecked.
    if (!TableViewCell::init() || !m_seed)
        return false;
    // The background comes first because the name, the seed's facts, the sale banner and the icon
    // are placed on it by its size.
    m_background = makeSprite("planting_whiteback.png");
    place(m_background, this, 0.5f, 0.5f);
    if (m_isGift)
        m_background->setColor(giftTint);
    const Size& size = m_background->getContentSize();
    constexpr int nameSize = 12;
    Label* const name =
        makeCaption(m_seed->getName(), fonts()->getItemNameFont(nameSize), {size.width * 0.9f, size.height * 0.22f});
    place(name, m_background, 0.5f, 0.88f);
    addSowButton();
    // Growth time and barn stock are added only for a record that is a ShopData.
    if (dynamic_cast<ShopData*>(m_seed.get()))
        addSeedInfo();
    addLimitedSale();
    return true;
}

void SeedsCell::addSowButton()
{
    constexpr int textSize = 13;
    Sprite* const look = makeSprite("button_green2.png");
    auto* const button = engine::MenuItemSprite::create(look, nullptr, nullptr, {this, &SeedsCell::sowSeeds});
    const int id = m_seed->getId();
    const auto [price, currency] = controllers()->getShopController()->getItemPrice(id);
    // The button says how many gifts there are, or "x3" for three rare seeds, or the price. A gift
    // is tested first, so it shows its gift count even when the seed is also rare.
    const std::string text = m_isGift   ? std::to_string(CGiftService::instance()->getGiftItemCountById(id, false))
                             : isRare() ? "x" + std::to_string(SeedsShopLayer::find()->getRareCount(id))
                                        : std::to_string(price);
    addText(button, text, fonts()->getButtonFont(textSize), 0.6f, 0.5f);
    // A rare seed is already the player's, so no currency icon stands beside its count.
    const char* const icon = m_isGift                             ? "panelui_gift1.png"
                             : isRare()                           ? nullptr
                             : currency == kPropertyRc            ? "icon_rc.png"
                             : currency == kPropertyTradeCurrency ? "icon_tc.png"
                                                                  : "icon_coins.png";
    if (icon)
        place(makeSprite(icon), button, 0.15f, 0.53f, m_isGift ? 0.7f : 0.8f);
    menuItemSelected(button);
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the origin, the button's position counts from the cell's corner.
    menu->setPosition({});
    button->setPosition(getContentSize().width * 0.52f, getContentSize().height * 0.156f);
    menu->addChild(button);
    addChild(menu);
}

/// How long it grows, and how much of the crop the barn holds.
void SeedsCell::addSeedInfo()
{
    CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
    // Taken from the font's size before that is replaced below. A size of 12 on a background 120
    // wide gives 0.1, which puts the icons at 0.45 and the texts at 0.55.
    const float shift = static_cast<float>(font.size) / m_background->getContentSize().width;
    constexpr int textSize = 12;
    font.size = fonts()->getFontSize(textSize);
    // There may be no crop for the seed; the barn line then shows 0.
    const ProduceData* const crop = controllers()->getBarnController()->getProductDataBySeedId(m_seed->getId());
    const struct
    {
        const char* frame;
        float scale;
        float y;
        std::string text;
    } lines[] = {{"icon_time.png", 0.9f, 0.62f, growthTime(*m_seed)},
                 {"panelui_barn.png", 0.4f, 0.45f, GameUtil::formatNumber(crop ? crop->getNum() : 0)}};
    for (const auto& line : lines)
    {
        place(makeSprite(line.frame), m_background, 0.55f - shift, line.y, line.scale);
        // Anchored at their left ends, the two texts begin at the same x however long they are.
        addText(m_background, line.text, font, 0.65f - shift, line.y)->setAnchorPoint({0, 0.5f});
    }
}

void SeedsCell::addLimitedSale()
{
    CShopController* const shop = controllers()->getShopController();
    LimitConfig* const limit = shop->getLimitedShopItemContext()->getLimitConfig(m_seed->getId());
    if (!limit)
        return;
    constexpr engine::Color3B white{255, 255, 255};
    constexpr engine::Color3B red{255, 0, 0};
    constexpr engine::Color3B outline{128, 0, 0};
    const Size& size = m_background->getContentSize();
    Sprite* const banner = makeSprite("store_bonusImg.png");
    // A banner 50 high on a background of 100 gets y = 1 - 0.23 = 0.77; a taller one is set lower.
    place(banner, m_background, 0.817f, 1 - 0.46f * banner->getContentSize().height / size.height);
    constexpr int saleSize = 10;
    Label* const sale = addText(banner, Zentik::localized("shop_promotion_sale"),
                                fonts()->getFont("Futura-CondensedExtraBold", saleSize, white), 0.6f, 0.7f);
    sale->enableStroke(outline, 2);
    sale->setRotation(45);

    const char* const days =
        getApp()->getLocalizationManager()->getStringWithInt("shop_counting_down", shop->getRemainingDays(limit));
    const Size box(getContentSize().width * 0.9f, getContentSize().height * 0.2f);
    place(makeCaption(days, fonts()->getFont("", saleSize, red), box), m_background, 0.5f, 0.77f);
}

// The icon may have to be fetched

void SeedsCell::onEnter()
{
    TableViewCell::onEnter();
    // A cell that left the scene in the middle of sowing would otherwise ignore its button when it
    // comes back.
    m_isSowing = false;
    updateCell();
}

void SeedsCell::onExit()
{
    // While the cell is off the scene no image reaches it. onEnter connects again through
    // updateCell if the icon is still wanting.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

void SeedsCell::updateCell()
{
    if (m_icon)
        return;
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_seed->getId(), false, "item", 3);
    if (path && *path)
        return setIcon(path);
    auto& downloaded = getApp()->getEventCenter()->imageResourceDownloaded;
    // updateCell can run again while the icon is awaited; disconnecting first leaves a single
    // connection.
    downloaded.disconnect(this);
    downloaded.connect(this, &SeedsCell::internetImageReady);
    const Size& size = m_background->getContentSize();
    FX::addWaittingAnimation(m_background, size.width * 0.26f, size.height * 0.55f);
}

void SeedsCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The signal isn't meant for one cell alone, so the name must read as this seed's id: "1234"
    // suits seed 1234. For other names the cell goes on waiting.
    if (!path || !name || std::atoi(name) != m_seed->getId())
        return;
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    FX::delWaittingAnimation(m_background);
    setIcon(path);
}

void SeedsCell::setIcon(const char* path)
{
    constexpr float iconSize = 30;
    if (m_icon)
        return;
    m_icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    const Size size = m_icon->getContentSize();
    place(m_icon, m_background, 0.23f, 0.53f);
    // Width and height are scaled apart, so the icon fills a square and may be stretched: if
    // adjusted(30) is 30, an image of 60 by 120 gets 0.5 and 0.25. The lower bound of 1 avoids
    // division by zero for an empty image. This must follow place, which sets the scale to 1.
    m_icon->setScaleX(adjusted(iconSize) / std::max(1.f, size.width));
    m_icon->setScaleY(adjusted(iconSize) / std::max(1.f, size.height));
}

// Sowing

void SeedsCell::sowSeeds(engine::Object*)
{
    // The table is two levels up, as the cell's direct parent is the table's container. It is
    // asked so that a finger that scrolled the list doesn't sow.
    auto* const table = dynamic_cast<engine::ScrollView*>(getParent() ? getParent()->getParent() : nullptr);
    SeedsShopLayer* const picker = SeedsShopLayer::find();
    if (m_isSowing || !picker || (table && table->isScrollYMoved()))
        return;
    playClick();
    m_isSowing = true;
    // While the picker is inactive, PriorityNode neither moves the farm nor closes the picker, so
    // it stays as it is during the download.
    picker->setIsActive(false);
    engine::Director::instance()->getRunningScene()->addChild(engine::autoreleased(new CLoadingScreen), BIGGER_ZORDER,
                                                              loadingTag);
    // The seed moves to the front at the tap, so it stays there even if the download fails or the
    // player gives up. Gifts leave the order alone.
    if (!m_isGift)
        updateIdxList(m_listIndex);
    fetch();
}

void SeedsCell::fetch()
{
    // The member keeps the manager alive while it works. A retry comes here too and replaces the
    // one that failed.
    m_downloads = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    m_downloads->startProcess(this, m_seed->getId(), "seeds");
}

void SeedsCell::zipDownloadSuccess(CResourceDownloadManager*)
{
    // The lock and the loading screen go before the picker is looked for, so that the screen
    // doesn't stay when the picker has gone in the meantime.
    m_isSowing = false;
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    removeFromScene(loadingTag);
    SeedsShopLayer* const picker = SeedsShopLayer::find();
    if (!picker)
        return;
    picker->setIsActive(true);

    auto* const harvester = Zentik::CSingleton<CDuzovazereController>::instance();
    const int seedId = m_seed->getId();
    // In harvester mode the seed goes straight to the harvester, and the cases for gifts, rare
    // seeds and price below are skipped.
    if (harvester->getDuzovazereMode())
    {
        harvester->performSowForAllSeeds(seedId);
        return closePicker();
    }
    closePicker();
    if (m_isGift)
        CGiftService::instance()->useToGrand(std::to_string(seedId));
    else if (isRare())
    {
        // The seed is chosen before the state changes, so that whoever reacts to the change finds
        // it on the map.
        mapOnScreen()->setSelectedItemId(seedId);
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_plant_rare_seeds);
    }
    else if (canPay())
        startPlanting();
}

/// The player has it already, and puts it down like an object.
bool SeedsCell::isRare() const
{
    const SeedsShopLayer* const picker = SeedsShopLayer::find();
    return picker && picker->getRareCount(m_seed->getId()) > 0;
}

/// Else shows what is missing, when the player has come from a plot.
bool SeedsCell::canPay()
{
    int price = 0;
    USER_PROPERTY_TYPE currency = kPropertyInvaild;
    // Price and currency are filled in by this call, and showShortage needs them below.
    if (GlobalData::instance()->canPerformPurchaseAction(m_seed, price, currency, 1))
        return true;
    GameMap* const map = mapOnScreen();
    if (!hudOnScreen()->getSeedObj() || !map)
        return false;
    GameScene::sharedInstance()->showShortage(price, currency);
    // After the shortage is shown, planting is called off: the floating object goes and the map
    // returns to its normal state.
    map->removeFloatingObj();
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    return false;
}

void SeedsCell::startPlanting()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // The same order as for rare seeds: first the item, then the state. The HUD is told directly
    // here, not through the event centre.
    map->setSelectedItemId(m_seed->getId());
    map->setState(GameMapState_seed);
    HUDLayer* const hud = hudOnScreen();
    hud->onMapStateChanged(GameMapState_seed);
    hud->removeChildByTag(HUDTag::priorityNode);
}

void SeedsCell::zipDownloadFailure(CResourceDownloadManager*)
{
    // The cell stays locked and the loading screen stays up behind the alert, so a retry has
    // nothing to set up again. The alert bears loadingTag, by which clickedButtonAtIndex knows it.
    QMAlertWindow::Show(loadingTag, Zentik::localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), this,
                        Zentik::localized("RETRY"), Zentik::localized("cancel"));
}

void SeedsCell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index == AlertButtonOk)
        return fetch();
    // Giving up undoes what sowSeeds did: the button works again, the loading screen goes and the
    // picker becomes active.
    m_isSowing = false;
    if (window && window->getTag() == loadingTag)
        removeFromScene(loadingTag);
    removeFromScene(overlayTag);
    if (SeedsShopLayer* const picker = SeedsShopLayer::find())
        picker->setIsActive(true);
}

// The order of the seeds

void SeedsCell::resetIdxList(int count)
{
    // A longer list of seeds keeps the order and adds the new indexes at the end: 2, 0, 1 with a
    // count of 5 becomes 2, 0, 1, 3, 4. A shorter one starts afresh, since old indexes could lie
    // beyond its end: with a count of 2 it becomes 0, 1.
    const int size = static_cast<int>(s_indexList.size());
    if (size > count)
        s_indexList.clear();
    for (int i = static_cast<int>(s_indexList.size()); i < count; ++i)
        s_indexList.push_back(i);
}

void SeedsCell::updateIdxList(int index)
{
    // Removed first so that an index stands in the list once: 0, 1, 2, 3 with index 2 becomes 2,
    // 0, 1, 3. An index that wasn't there is simply put in front.
    s_indexList.remove(index);
    s_indexList.push_front(index);
}
