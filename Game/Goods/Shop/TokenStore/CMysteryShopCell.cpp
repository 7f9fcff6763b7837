/*
 * Builds and refreshes one offer of the token store. The offer is copied in first; init then
 * clones the window's template and adds the labels, the button and the lock that suit it. The icon
 * comes separately: startDownloadCall uses an image that is at hand or waits for the download
 * event. The sold-out flag links the steps, since the ownership checks and the count limit set it,
 * and the button's face and its enabling follow it. Taps outside the button's strip can open a tip
 * about the item.
 */
#include "Game/Goods/Shop/TokenStore/CMysteryShopCell.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CellParts.h"
#include "Game/Goods/Shop/ItemInfoTip.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>

using engine::Label;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr engine::Color3B white{255, 255, 255};
}

CMysteryShopCell* CMysteryShopCell::create(const CMysteryStoreConfig* config, int tradeId, bool isTradedToday,
                                           MysteryShopLayer* window, const std::string& kind)
{
    auto* const cell = new CMysteryShopCell;
    return engine::autoreleased(cell, cell->initWithShopdata(config, tradeId, isTradedToday, window, kind));
}

CMysteryShopCell::CMysteryShopCell() = default;
CMysteryShopCell::~CMysteryShopCell() = default;

bool CMysteryShopCell::initWithShopdata(const CMysteryStoreConfig* config, int tradeId, bool isTradedToday,
                                        MysteryShopLayer* window, const std::string& kind)
{
    // The window has to be set before init, which takes the template from it. Data that isn't
    // valid stops here, before anything is built.
    m_window = window;
    return setShopData(config, tradeId, isTradedToday, kind) && init();
}

// Only replaces the data; a cell already on show needs updateUI afterwards. An item id of 0 or
// less passes without StoreData, while a positive id is valid only if its item is found.
bool CMysteryShopCell::setShopData(const CMysteryStoreConfig* config, int tradeId, bool isTradedToday,
                                   const std::string& kind)
{
    m_data.clear();
    // A confirmation given for the previous offer must not count for this one.
    m_isConfirmed = false;
    if (!config)
        return false;
    m_data.config = *config;
    m_data.tradeId = tradeId;
    m_data.isTradedToday = isTradedToday;
    m_data.kind = kind;
    m_data.itemId = std::to_string(config->getItemToBuy());
    m_data.item = GlobalData::instance()->getStoreData(config->getItemToBuy());
    return m_data.isValid();
}

void CMysteryShopCell::onEnter()
{
    TableViewCell::onEnter();
    // Connected only between onEnter and onExit, so a cell that isn't on show gets no image
    // events. onExit undoes the steps in reverse order.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CMysteryShopCell::internetImageReady);
}

void CMysteryShopCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

// The window stays, so the cell can be filled again with setShopData and updateUI. With the data
// cleared, startDownloadCall does nothing.
void CMysteryShopCell::clearCell()
{
    removeAllChildren();
    m_data.clear();
    m_isSoldOut = false;
    m_front = nullptr;
    m_icon = nullptr;
    m_buyBtn = nullptr;
}

void CMysteryShopCell::updateUI()
{
    removeAllChildren();
    // Reset here because init returns early for an invalid offer, before it works the flag out
    // again.
    m_isSoldOut = false;
    // The button went with the other children. If the pointer still led to it, setBuyBtn would try
    // to remove its parent again.
    m_buyBtn = nullptr;
    if (init())
        startDownloadCall();
}

// Building the cell

bool CMysteryShopCell::init()
{
    if (!m_window)
        return false;
    // Also fills m_places, which the flip sign and the collectable mark use, so it comes before
    // them.
    m_front = addCellBody(this, m_window->getShopCell(), m_places);
    if (!m_front)
        return false;
    initBG();
    // Without a valid offer the cell is still a success: it shows just the template and its
    // background.
    if (!m_data.isValid())
        return true;
    // The order matters from here on. This assigns the flag and setCountLimitLabel may still raise
    // it, so both precede setBuyBtn, which picks the button's face by it. setLockCell comes last
    // because it disables that button.
    m_isSoldOut = findOutIfSoldOut();
    setCountLimitLabel();
    initAvatarImg();
    initFlipIcon();
    addItemName(m_front, getItemName());
    initAlreadyHaveNumLabel();
    initCollectableDecorationSprite();
    setBuyBtn();
    setLockCell();
    return true;
}

void CMysteryShopCell::initBG()
{
    constexpr int flower = -2;
    constexpr int cruise = -3;
    constexpr int festival = 3;
    const std::string type = m_data.item ? m_data.item->getType() : "";
    // The store's kind goes before the item's type: a flower in the "festival" store gets tag 3,
    // not -2. Tag 0 means no background of its own. If the template has no node with the tag, the
    // common background is shown instead.
    const int tag = m_data.kind == "festival" ? festival : type == "flower" ? flower : type == "cruise" ? cruise : 0;
    Node* const own = tag ? m_front->childByTag(tag) : nullptr;
    if (Node* const background = own ? own : m_front->childByTag(CellBackground))
        background->setVisible(true);
}

bool CMysteryShopCell::findOutIfSoldOut()
{
    CMysteryStoreData* const store = CMysteryStoreController::getInstance()->getMysteryStoreDatabyType(m_data.kind);
    // One reason is enough. isAvatarItem is false without an item, so the id is read only when
    // there is one. The count limit is not judged here but in setCountLimitLabel.
    return (isAvatarItem() && AvatarUtil::isOwnedAvatar(m_data.item->getId())) || isOwnedCruiserComponent() ||
           (store && store->isTradeDoneToday(m_data.tradeId));
}

/// "2/3", of which the player may have no more. The last one sells the offer out.
void CMysteryShopCell::setCountLimitLabel()
{
    constexpr engine::Color3B grey{118, 118, 118};
    // Below 1 means there is no limit, and then there is no label either.
    const int most = m_data.item ? m_data.item->getMaximumInstancesAllowed() : 0;
    if (most < 1)
        return;
    const int id = m_data.item->getId();
    int owned = GlobalData::instance()->getItemOwnedCount(id, true);
    // The script's answer adds 0 or 1. With one owned, one equipped and a limit of 2, the label
    // reads "2/2" and the offer is sold out.
    if (m_data.item->getKind() == "component" && m_data.item->getType() == "pet")
        owned += CLuaHelper::askBool("pet_system/controller.lua", "PetSystem_isHouseEquiped", {id});
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // Also holds for more than the limit, such as "3/2". The flag is only ever raised here, so
    // what findOutIfSoldOut found stays in force.
    if (owned >= most)
    {
        m_isSoldOut = true;
        font.color = grey;
    }
    addCellText(m_front, std::to_string(owned) + "/" + std::to_string(most), font, {0.5f, 0.31f}, {0.9f, 0.12f});
}

bool CMysteryShopCell::isAvatarItem()
{
    const std::string type = m_data.item ? m_data.item->getType() : "";
    return type == "avatar" || type == "avatar_bolder";
}

bool CMysteryShopCell::isOwnedCruiserComponent()
{
    return m_data.item && m_data.item->getType() == "cruise" &&
           CruisersUtil::isCruiserComponentUnlocked(m_data.item->getIntValue("slot"), m_data.item->getId());
}

bool CMysteryShopCell::isFlowerCell()
{
    return m_data.item && m_data.item->getType() == "flower";
}

void CMysteryShopCell::initAvatarImg()
{
    if (!isAvatarItem())
        return;
    const Size& size = m_front->getContentSize();
    // initIcon sets this pointer to the sprite it makes. The second call reuses it, so the first
    // picture has to be scaled before that.
    Sprite* frame = nullptr;
    initIcon(m_front, frame, "store_button_avatar.png", {size.width * 0.5f, size.height * 0.54f}, -1);
    frame->setScale(0.86f);
    initIcon(m_front, frame, "store_button_avatar1.png", {size.width * 0.8f, size.height * 0.53f}, -1);
}

void CMysteryShopCell::initFlipIcon()
{
    constexpr int aboveParts = 99998;
    // The same question decides in checkToTurn whether a tap opens the tip, so the sign and the
    // tap agree. The ShopData is a temporary wrapper; adopt takes over its first reference, and it
    // is released once the answer is known.
    if (!m_data.item || !ShopCell::isFlipIconNeeded(engine::Ref<ShopData>::adopt(new ShopData(m_data.item)).get()))
        return;
    Sprite* sign = nullptr;
    initIcon(m_front, sign, "store_button2.png", m_places[0], aboveParts);
    sign->setScale(0.8f);
}

// An empty name is left alone, as it has no first character to change. The cast to unsigned char
// is needed because toupper is undefined for negative values, which bytes of UTF-8 letters can be.
// So "gas" becomes "Gas".
std::string CMysteryShopCell::getItemName()
{
    if (!m_data.config)
        return "";
    std::string name =
        IconNodeUtil::getIconName(static_cast<IconType>(m_data.config->getIconItemToBuy()), m_data.itemId.c_str());
    // Goods like gas are called as in the middle of a sentence.
    if (!name.empty())
        name.front() = static_cast<char>(std::toupper(static_cast<unsigned char>(name.front())));
    return name;
}

void CMysteryShopCell::initAlreadyHaveNumLabel()
{
    if (currentScene() != SceneTypeDefault || !m_data.item || m_data.item->getType() != "trees" ||
        ShopConfigImp::sharedConfigImp()->isDiscountDeco(m_data.item->getId()))
        return;
    const int id = m_data.item->getId();
    // Adds what stands on the default map to what waits among the gifts: 4 placed and 2 in gifts
    // show as 6.
    addOwnedCount(m_front, GlobalData::instance()->getMapData(SceneTypeDefault)->getAreaDataCountByID(id) +
                               CGiftService::instance()->getGiftItemCountById(id, false));
}

void CMysteryShopCell::initCollectableDecorationSprite()
{
    Node* const mark = m_front->childByTag(CellCollectableMark);
    if (!mark || !m_data.item ||
        !controllers()->getCollectableDecorationManager()->checkIsCollectableDecorationByItemId(m_data.item->getId()))
        return;
    mark->setPosition(m_places[3]);
    mark->setVisible(true);
}

void CMysteryShopCell::setBuyBtn()
{
    // setHasTradedLabel calls this again, so an earlier button has to go. Its parent is removed
    // with it, or that node would stay behind under the new button.
    if (m_buyBtn)
        m_buyBtn->getParent()->removeFromParent();
    getApp()->getTextureManager()->loadTextureSheet("Icon_festival.plist");
    // Has to outlive the button's face below, which keeps a pointer into this text.
    const std::string icon = getTokenIconFile(m_data.config->getTokenId());
    const BuyButtonFace soldOut{"button_gray3.png", Zentik::localized("fish_market_sold_out"), nullptr, 1, false};
    const BuyButtonFace price{"button_green2.png", std::to_string(m_data.getTokenCost()),
                              icon.empty() ? nullptr : icon.c_str(), 0.7f};
    m_buyBtn = addBuyButton(m_front, m_isSoldOut ? soldOut : price, {this, &CMysteryShopCell::buyItem});
    CGarden* const garden = CGarden::sharedInstance();
    // The first test keeps a guide item of 0, meaning none, from matching a trade id of 0. As this
    // runs for every new button, the garden doesn't keep pointing at a replaced one.
    if (garden->getGuideGardenItem() && garden->getGuideGardenItem() == m_data.tradeId)
        garden->setMysteryShopIconNode(m_buyBtn);
}

void CMysteryShopCell::setHasTradedLabel()
{
    if (!m_front || !m_data.config)
        return;
    // Set before the button is rebuilt, which then gets the sold-out face. The flag also keeps
    // enableTouch from enabling it later.
    m_isSoldOut = true;
    setBuyBtn();
}

// What keeps the player from buying it

bool CMysteryShopCell::isUnlockItemMissing() const
{
    // There is a condition only if both the id and the quantity are above 0. With 3 trades
    // required, 2 done means it is missing; the third one opens the offer.
    return m_data.config && m_data.config->getDepItemId() > 0 && m_data.config->getDepItemQty() > 0 &&
           CMysteryStoreController::getInstance()->getItemTradeCount(m_data.config->getDepItemId()) <
               m_data.config->getDepItemQty();
}

// Reads the offer unchecked, so call it only after isUnlockItemMissing has returned true. The text
// gets the trades done, the trades needed and the item's name, which is empty for an unknown item.
std::string CMysteryShopCell::getUnlockText() const
{
    const int id = m_data.config->getDepItemId();
    const StoreData* const item = GlobalData::instance()->getStoreData(id);
    return Zentik::getFilledText("locked_mystery_store_item",
                                 {std::to_string(CMysteryStoreController::getInstance()->getItemTradeCount(id)),
                                  std::to_string(m_data.config->getDepItemQty()), item ? item->getName() : ""});
}

bool CMysteryShopCell::isVipLevelMissing() const
{
    // Only the "vip" store asks for a level, and 0 asks for nothing. An offer for level 5 is
    // missing it at level 4 and open at 5.
    return m_data.kind == "vip" && m_data.config && m_data.config->getVipLevel() > 0 &&
           VipManager::instance()->getCurrLevel() < m_data.config->getVipLevel();
}

void CMysteryShopCell::setLockCell()
{
    constexpr int vipFontSize = 10;
    std::string text;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getLimitTextFont(false);
    if (m_data.kind == "red" && isUnlockItemMissing())
        text = getUnlockText();
    else if (isVipLevelMissing())
    {
        text = getApp()->getLocalizationManager()->getStringWithInt("vip_level_locked", m_data.config->getVipLevel());
        font = CFontManager::shareFontManager()->getItemNameFont(vipFontSize);
    }
    // The text doubles as the sign of a lock: none means the button stays as setBuyBtn made it.
    if (text.empty())
        return;
    font.color = white;
    if (Node* const panel = showCellLock(m_front))
        addCellText(panel, text, font, {0.5f, 0.45f}, {0.9f, 0.9f});
    // Done even when the template has no lock panel to show, so a locked offer can't be pressed
    // either way.
    m_buyBtn->setEnabled(false);
}

void CMysteryShopCell::enableTouch(bool enabled)
{
    // Asks for every obstacle again, so that a window enabling all its cells doesn't bring a
    // sold-out or locked button back to life.
    if (m_buyBtn)
        m_buyBtn->setEnabled(enabled && !m_isSoldOut && !isVipLevelMissing() && !isUnlockItemMissing());
}

// The icon

void CMysteryShopCell::startDownloadCall()
{
    if (!m_front || !m_data.isValid())
        return;
    // Only hidden for now; setIconImage removes it when the new picture arrives.
    if (m_icon)
        m_icon->setVisible(false);
    // Clears the animation of an earlier call, so repeated calls don't pile them up.
    FX::delWaittingAnimation(m_front);
    // Valid data without an item is a currency, whose icon is made directly and needs no download.
    if (!m_data.item)
        return setIconImage(IconNodeUtil::createIconSprite(static_cast<IconType>(m_data.config->getIconItemToBuy())));
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(m_data.item->getId(), false, "item", 3);
    // No path yet means the picture isn't at hand. The waiting animation then stays until
    // internetImageReady gets it.
    if (path && *path)
        return setIconImage(path);
    const Size& size = m_front->getContentSize();
    FX::addWaittingAnimation(m_front, size.width * 0.5f, size.height * 0.6f);
}

void CMysteryShopCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The event reports other downloads too, so the name, which is the item id as text, has to
    // match. This also drops a late picture for an offer the cell showed before.
    if (!path || !name || !m_front || !m_data.item || std::atoi(name) != m_data.item->getId())
        return;
    setIconImage(path);
    FX::delWaittingAnimation(m_front);
}

void CMysteryShopCell::setIconImage(const char* path)
{
    setIconImage(getApp()->getTextureManager()->spriteWithFileNameSafe(path));
}

void CMysteryShopCell::setIconImage(Sprite* icon)
{
    const Node* const frame = m_front ? m_front->childByTag(CellIconFrame) : nullptr;
    if (!frame || !icon)
        return;
    if (m_icon)
        m_icon->removeFromParent();
    const Size& room = frame->getContentSize();
    const Size size = icon->getContentSize();
    // The smaller ratio fits the whole icon in and keeps its proportions: 200 by 100 in a frame of
    // 100 by 80 gives min(0.5, 0.8), so it is shown at 100 by 50. The lower bound of 1 avoids
    // dividing by zero for an empty sprite.
    icon->setScale(std::min(room.width / std::max(1.f, size.width), room.height / std::max(1.f, size.height)));
    icon->setPosition(frame->getPosition());
    m_front->addChild(icon, 1);
    // Must be set before setItemNumLabel, which places the digits by the icon's box.
    m_icon = icon;
    setItemNumLabel();
}

/// Digits over the icon's upper left corner, for more than one.
void CMysteryShopCell::setItemNumLabel()
{
    constexpr int digitsTag = 554;
    // Goes before the early return, so old digits also vanish when the quantity is now 1.
    m_front->removeChildByTag(digitsTag);
    if (m_data.getItemQuantity() <= 1)
        return;
    getApp()->getTextureManager()->loadTextureSheet("font.plist");
    Node* const digits = Node::create();
    // The box is in the front's coordinates and includes the icon's scale, so this must follow
    // scaling and placing. With y pointing up, an origin of (20, 30) and a height of 50 put the
    // digits at (20, 80).
    const engine::Rect box = m_icon->getBoundingBox();
    digits->setPosition(box.origin.x, box.origin.y + box.size.height);
    float x = 0;
    for (const char digit : std::to_string(m_data.getItemQuantity()))
    {
        Sprite* const picture = makeSprite((std::string("MoreActivities_font_") + digit + ".png").c_str());
        // Anchored at the top middle, so the digits hang down from the corner and the first is
        // centred on it. Each then moves the next by its own width.
        picture->setAnchorPoint({0.5f, 1});
        picture->setPosition(x, 0);
        digits->addChild(picture);
        x += picture->getContentSize().width;
    }
    m_front->addChild(digits, 2, digitsTag);
}

// The tip

bool CMysteryShopCell::isTouched(engine::Touch* touch)
{
    constexpr float buttonHeight = 40;
    if (!m_front)
        return false;
    // Leaves out the strip at the bottom where the button is: with a height of 200 and a scaled
    // strip of 40, only the upper 160 count.
    const float bottom = getApp()->getGraphicsContext()->adjustedScale(buttonHeight);
    const Size& size = m_front->getContentSize();
    return engine::Rect({0, bottom}, {size.width, size.height - bottom})
        .contains(m_front->convertTouchToNodeSpace(touch));
}

void CMysteryShopCell::checkToTurn(engine::Touch* touch)
{
    const auto item = m_data.item ? engine::Ref<ShopData>::adopt(new ShopData(m_data.item)) : nullptr;
    // A touch that scrolled the list is no tap. All the checks come before the click sound, so a
    // tap that does nothing stays silent.
    if (!item || QMUtils::isParentScrollLayerMoved(this) || !ShopCell::isFlipIconNeeded(item))
        return;
    playClick();
    startTurn(touch);
}

void CMysteryShopCell::startTurn(engine::Touch* touch)
{
    // A second tap on the same cell closes its tip. Past this point the item is read unchecked;
    // checkToTurn has made sure there is one.
    if (findItemInfoTip(m_window, this))
        return removeTapTip();
    const auto item = engine::Ref<ShopData>::adopt(new ShopData(m_data.item));
    showItemInfoTip(m_window, makeItemInfoTip(ShopCell::getDescpStr(item), *m_data.item, this), touch->getLocation());
}

void CMysteryShopCell::removeTapTip()
{
    // Takes away the window's tip, whichever cell it belongs to.
    removeItemInfoTip(m_window);
}
