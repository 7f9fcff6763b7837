/*
 * Builds the trading panel from a layout and keeps it current while it is open. init finds the
 * body and menu nodes, on which the lookups by tag depend, then fills the texts, counters, clock
 * and reward slots. Machine and reward records are looked up anew through getMachine and
 * getReward. A picture without a file leaves a waiting animation, and internetImageReady puts the
 * picture in when its download is signalled. menuCallback takes the button touches and hands
 * trades to tradeMenuClicked, while a timer updates the clock and closes the panel when the time
 * is up.
 */
#include "Game/Progress/Collections/CollectMachineLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectMachineTags.h"
#include "Game/Progress/Collections/CollectMachineTipLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/CTouchableSprite.h"

#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using Zentik::localized;
using namespace collectMachine;

namespace
{
constexpr int lightSpotTag = 99;
constexpr engine::Color3B green{6, 85, 0};
constexpr engine::Color3B brown{155, 75, 15};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

std::string getItemName(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? item->getName() : "";
}

/// In place of what the area showed. A touch tells the item's name. Null while there is no file.
CTouchableSprite* addItemPicture(Node& area, const char* path, int itemId, float part, engine::Layer* layer)
{
    const Size& size = area.getContentSize();
    const Point middle(size.width / 2, size.height / 2);
    // The old picture goes first, so calling this again for the same area replaces the picture
    // instead of stacking a second one.
    area.removeChildByTag(PictureTag);
    CTouchableSprite* const picture = path && *path ? CTouchableSprite::create(path, true) : nullptr;
    if (!picture)
    {
        // The animation stays until a later call for this area has a usable path and removes it
        // below.
        FX::addWaittingAnimation(&area, middle.x, middle.y);
        return nullptr;
    }
    FX::delWaittingAnimation(&area);
    // The box keeps the area's proportions: with a part of 0.45, an area of 200 by 100 gives the
    // picture a box of 90 by 45.
    picture->setScale(CImageHelper::getFittingScale(*picture, {part * size.width, part * size.height}));
    picture->setPosition(middle);
    picture->setDisplayStringByStoreId(itemId);
    picture->setStringDisplayLayer(layer);
    area.addChild(picture, 0, PictureTag);
    return picture;
}
}

CollectMachineLayer* CollectMachineLayer::create(int machineId, int rewardId)
{
    return engine::make<CollectMachineLayer>(machineId, rewardId);
}

// The sheets are loaded here and not in init, so the destructor's unloading has a matching load
// even when init fails.
CollectMachineLayer::CollectMachineLayer() : CBaseLayer("CollectMachineLayer")
{
    loadTextureSheet("shopUI.plist");
    loadTextureSheet("packagePromotion.plist");
}

CollectMachineLayer::~CollectMachineLayer()
{
    unloadTextureSheet("shopUI");
    unloadTextureSheet("packagePromotion");
}

bool CollectMachineLayer::init(int machineId, int rewardId)
{
    // Stored before the first check, because getMachine looks the record up by this id.
    m_machineId = machineId;
    m_rewardToShow = rewardId;
    if (!getMachine() || !CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBLayout("CollectMachine.ccb", {this, &CollectMachineLayer::menuCallback});
    // Both are weak references. The layout holds the nodes and becomes a child of this layer
    // below; a layout that lacks either of them makes init fail.
    m_body = findNode(layout, {BodyTag});
    m_menu = findNode(layout, {MenuTag});
    if (!m_body || !m_menu)
        return false;
    addChild(layout);
    setPanel(layout);
    addTexts();
    // Has to come before addCountDown, whose first update may already call rollNumbers and so
    // needs the starting values that are set here.
    addCounters();
    addCollectPicture(getCollectPicture().c_str());
    addCountDown();
    for (int i = 0; i < rewardCount; ++i)
        initRewardSlot(i);
    return true;
}

// The machine

CollectMachineData* CollectMachineLayer::getMachine() const
{
    return controllers()->getCollectController()->getCollectMachineData(m_machineId);
}

CollectReward* CollectMachineLayer::getReward(int index) const
{
    // Null also for an item without store data, not just for an unknown machine or an index out of
    // range. tradeMenuClicked relies on this when it reads the item's name without a further
    // check.
    CollectMachineData* const machine = getMachine();
    CollectReward* const reward = machine ? machine->getReward(index) : nullptr;
    return reward && GlobalData::instance()->getStoreData(reward->getRewardId()) ? reward : nullptr;
}

int CollectMachineLayer::getCollectId() const
{
    const CollectMachineData* const machine = getMachine();
    return machine ? machine->getCollectId() : 0;
}

/// The machine's package has it; else it is fetched by itself.
std::string CollectMachineLayer::getCollectPicture() const
{
    CCollectController* const controller = controllers()->getCollectController();
    const std::string path = controller->getCollectItemResourcePath(m_machineId);
    return QMUtils::fileExistsAtPath(path) ? path : controller->loadCollectItemIcon(m_machineId);
}

// What always stands in the panel

Node* CollectMachineLayer::getSlot(int index) const
{
    // The slots' tags follow one another in the layout, so slot 2 has FirstSlotTag + 2.
    return findNode(m_body.get(), {FirstSlotTag + index});
}

engine::MenuItemSprite* CollectMachineLayer::getButton(int tag) const
{
    return dynamic_cast<engine::MenuItemSprite*>(findNode(m_menu.get(), {tag}));
}

void CollectMachineLayer::addTexts()
{
    constexpr float titleRoom = 1.8f;
    const Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    if (Node* const area = findNode(m_body.get(), {TitleTag}))
    {
        const Size& size = area->getContentSize();
        const std::string title =
            texts->getStringWithString("collect_machine_title", getItemName(getCollectId()).c_str());
        // The text is added twice: first moved left and down by one step as the shadow, then in
        // the middle, where it lies on top.
        const float step = getApp()->getGraphicsContext()->adjustedScale(1);
        for (const float offset : {step, 0.f}) // the shadow first
            addCaption(area, title, fonts().getPanelTitleFont(13, offset > 0),
                       {size.width / 2 - offset, size.height / 2 - offset}, titleRoom * size.width);
    }
    addCaption(findNode(m_body.get(), {HelpTextTag}), localized("collect_machine_tips"),
               fonts().getPanelTitleFont(18, true), engine::HorizontalAlignment::Left);

    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    const char* const purchase =
        texts->getStringWithInt("collect_machine_rc_purchase", CCollectController::getPriceOfItems(1));
    for (const auto& [tag, text] : {std::pair(BuyItemButton, purchase), {UpgradeButton, "collect_machine_upgrade"}})
        if (engine::MenuItemSprite* const button = getButton(tag))
            menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, true);
    // Decided once, when the panel is built. showUpgrade asks again at the touch, as the machine
    // may have changed since.
    if (Node* const button = getButton(UpgradeButton))
        button->setVisible(getMachine()->canMachineUpgrade());
    menuItemSelected(getButton(HelpButton));
}

void CollectMachineLayer::addCounters()
{
    // Both numbers start at the current values, so nothing rolls when the panel opens; rollNumbers
    // later sets new targets.
    m_balance = RollingNumber(GlobalData::instance()->getPlayerData()->getMoney());
    m_count = RollingNumber(getMachine()->getCollectionCount());
    m_balanceLabel = addCaption(findNode(m_body.get(), {BalanceTag}), std::to_string(m_balance.getShown()),
                                fonts().getStatNumberFont(10));

    Node* const area = findNode(m_body.get(), {CountTag});
    if (!area)
        return;
    const Size& size = area->getContentSize();
    CFontManager::fontConfig font = fonts().getStatNumberFont(14);
    m_countLabel = Label::create(std::to_string(m_count.getShown()), font.fontFile, static_cast<float>(font.size));
    m_countLabel->setColor(green);
    m_countLabel->setPosition(size.width / 2, size.height / 2);
    area->addChild(m_countLabel);
    font = fonts().getStatNumberFont(10);
    Label* const have = Label::create(localized("collect_machine_have"), font.fontFile, static_cast<float>(font.size));
    have->setColor(brown);
    have->setPosition(-0.15f * size.width, 1.1f * size.height);
    area->addChild(have);
}

void CollectMachineLayer::addCollectPicture(const char* path)
{
    if (Node* const area = findNode(m_body.get(), {CollectPictureTag}))
        addItemPicture(*area, path, getCollectId(), 1, this);
}

// The time that is left

void CollectMachineLayer::addCountDown()
{
    Node* const layout = getApp()->getLayoutManager()->loadCCBLayout("TaskDetailCountDown.ccb", {});
    // The strong reference keeps the clock alive between leaving the loaded layout and joining the
    // body, when no parent holds it.
    const engine::Ref<Node> clock = findNode(layout, {1});
    if (clock)
    {
        clock->removeFromParent();
        m_body->addChild(clock, 0, CountDownTag);
        m_digits.setPlaces(clock, 1);
    }
    // Scheduled before the direct call, because updateCountDown may unschedule itself at once. The
    // other way round, the timer would go on after the time had run out.
    schedule({this, &CollectMachineLayer::updateCountDown}, 1);
    updateCountDown();
}

void CollectMachineLayer::updateCountDown(float)
{
    AreaBase* const object = CGameMapHelper::getArea(m_machineId);
    // A machine that stands on no map has no time to count, so it gets 0 here. Its timer then
    // stops, but the panel stays open.
    const int left = object ? object->remainingProcessingTimeForLimitedDuration() : 0;
    if (left > 0)
    {
        rollNumbers(); // gems may have been bought in the shop above
        // Days, hours, minutes and seconds: 93784 seconds give 1, 26 % 24 = 2, 1563 % 60 = 3 and
        // 4.
        return m_digits.show({left / 86400, left / 3600 % 24, left / 60 % 60, left % 60});
    }
    // Stopped before the message and the closing, so that both happen once and not again with the
    // next tick.
    unschedule({this, &CollectMachineLayer::updateCountDown});
    if (!object)
        return;
    CGameMapHelper::showTopTipMessage(localized("collect_machine_expired"));
    willClose();
}

// The rewards

void CollectMachineLayer::initRewardSlot(int index)
{
    Node* const slot = getSlot(index);
    const CollectReward* const reward = getReward(index);
    // Hidden before the check below, so an empty slot shows no buttons. showPrices brings back
    // those that have a price.
    for (const int tag : {premiumButton(index), itemButton(index)})
        if (Node* const button = getButton(tag))
            button->setVisible(false);
    if (!slot || !reward)
        return;
    const Size& size = slot->getContentSize();
    const int itemId = reward->getRewardId();
    if (index != bigReward)
        addCaption(slot, getItemName(itemId), fonts().getItemNameFont(13), {0.5f * size.width, 0.9f * size.height},
                   0.8f * size.width);
    showQuantity(index);
    showPicture(index, getApp()->getResourceManager()->loadResourceForItemIcon(itemId, true, "item", 3));
    if (reward->getTradeTime() > 0)
        addTradedMark(index);
    // The lock must be in place before showPrices runs, because that hides the last reward's
    // prices for as long as m_lock is set.
    if (index == bigReward && !getMachine()->lastRewardActivated())
        addLock();
    showPrices(index);
}

void CollectMachineLayer::showPicture(int index, const char* path)
{
    constexpr float part = 0.45f;
    Node* const slot = getSlot(index);
    const CollectReward* const reward = getReward(index);
    if (!slot || !reward)
        return;
    CTouchableSprite* const picture = addItemPicture(*slot, path, reward->getRewardId(), part, this);
    // Turned back by the slot's own angle, so the picture stands upright in a slot that the layout
    // has rotated.
    if (picture && index == bigReward)
        picture->setRotation(-slot->getRotation());
}

void CollectMachineLayer::showQuantity(int index)
{
    Node* const slot = getSlot(index);
    const CollectReward* const reward = getReward(index);
    if (!slot || !reward || index == bigReward)
        return;
    const Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    // A limit of 0 means unlimited, and the difference is not used then. With a limit of 5 and 3
    // trades, 2 are left; from 5 trades on, the reward is shown as sold out.
    const int left = reward->getTradeTimeLimit() - reward->getTradeTime();
    const std::string text = !reward->getTradeTimeLimit() ? texts->getString("collect_machine_quantity_count_nolimit")
                             : left > 0 ? texts->getStringWithInt("collect_machine_quantity_count", left)
                                        : texts->getString("collect_machine_quantity_count_soldout");
    const Size& size = slot->getContentSize();
    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = fonts().getFontSize(10);
    // Found again by its tag after a trade, so the text changes in place and no second label is
    // laid over the first.
    auto* label = dynamic_cast<Label*>(slot->childByTag(QuantityTag));
    if (!label)
    {
        label = Label::create("", font.fontFile, static_cast<float>(font.size));
        label->setColor(font.color);
        label->setPosition(0.5f * size.width, 0.78f * size.height);
        slot->addChild(label, 0, QuantityTag);
    }
    setFittedText(label, text, font, 0.9f * size.width);
}

void CollectMachineLayer::showPrices(int index)
{
    engine::MenuItemSprite* const premium = getButton(premiumButton(index));
    engine::MenuItemSprite* const item = getButton(itemButton(index));
    const Node* const slot = getSlot(index);
    // While the lock is on, the last reward counts as absent, which hides both of its buttons.
    // openLock clears m_lock and calls this again.
    const CollectReward* const reward = index == bigReward && m_lock ? nullptr : getReward(index);
    const bool forPremium = reward && premium && reward->getRcCost() > 0;
    const bool forItems = reward && item && reward->getCollectItemCost() > 0;
    if (premium)
        premium->setVisible(forPremium);
    if (item)
        item->setVisible(forItems);
    if (forPremium)
        showPrice(*premium, reward->getRcCost(),
                  getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_rc0.png"));
    if (!forItems)
        return;
    const std::string path = getCollectPicture();
    // Without a picture yet, the price is shown alone. internetImageReady calls showPrices again
    // once the file has come, and the icon is added then.
    showPrice(*item, reward->getCollectItemCost(), path.empty() ? nullptr : engine::Sprite::create(path));
    // A lone item button moves to the middle of its slot. Slot and button have different parents,
    // so the position is converted through world space, and only x is taken over.
    if (!forPremium && slot)
        item->setPositionX(
            m_menu->convertToNodeSpace(slot->convertToWorldSpace({slot->getContentSize().width / 2, 0})).x);
}

void CollectMachineLayer::showPrice(engine::MenuItemSprite& button, int price, engine::Sprite* currency)
{
    const Size& size = button.getContentSize();
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    auto* label = dynamic_cast<Label*>(button.childByTag(PriceTag));
    if (!label)
    {
        label = Label::create("", font.fontFile, static_cast<float>(font.size));
        label->setPosition(0.6f * size.width, 0.5f * size.height);
        button.addChild(label, 1, PriceTag);
        menuItemSelected(&button);
    }
    setFittedText(label, std::to_string(price), font, 0.7f * size.width);
    // An icon that is already there stays, so repeated calls update the number alone and the
    // sprite passed in is not added.
    if (!currency || button.childByTag(CurrencyTag))
        return;
    currency->setScale(CImageHelper::getFittingScale(*currency, {0.3f * size.width, 0.6f * size.height}));
    currency->setPosition(0.2f * size.width, 0.6f * size.height);
    button.addChild(currency, 1, CurrencyTag);
}

void CollectMachineLayer::addLock()
{
    // Used without a null check, since initRewardSlot calls this only after it has found the slot.
    Node* const slot = getSlot(bigReward);
    const Size& size = slot->getContentSize();
    m_lock = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_lock.png");
    m_lock->setPosition(0.6f * size.width, 0.1f * size.height);
    slot->addChild(m_lock, 2);
    addCaption(findNode(m_body.get(), {UnlockTextTag}), localized("collect_machine_unlock_des"),
               fonts().getBodyTextFont(false));
}

/// The button of the reward that the player came for.
void CollectMachineLayer::afterShow()
{
    CBaseLayer::afterShow();
    for (int i = 0; m_rewardToShow > 0 && i < rewardCount; ++i)
    {
        const CollectReward* const reward = getReward(i);
        Node* const button = getButton(itemButton(i));
        // Only a visible item button is pointed at. A reward that is still locked, or that is sold
        // for premium currency alone, gets no arrow.
        if (!reward || reward->getRewardId() != m_rewardToShow || !button || !button->isVisible())
            continue;
        if (CLightSpotNodeLayer* const spot = CLightSpotNodeLayer::create(button))
        {
            spot->setArrowRotation(0);
            addChild(spot, 1, lightSpotTag);
        }
        return;
    }
}

void CollectMachineLayer::internetImageReady(const char* path, const char* name, const char* kind)
{
    // The null checks must come first, as a string_view cannot be built from a null pointer.
    if (!path || !name || !kind || std::string_view(kind) != "item")
        return;
    // The name of a download is the item's id as text, so item 1234 matches "1234". The collected
    // item is also the currency icon on the price buttons, so those are refreshed as well.
    if (std::to_string(getCollectId()) == name)
    {
        addCollectPicture(path);
        for (int i = 0; i < rewardCount; ++i)
            showPrices(i);
    }
    for (int i = 0; i < rewardCount; ++i)
    {
        const CollectReward* const reward = getReward(i);
        // A slot that already has a picture is left alone. The loop does not stop at the first
        // match, because several slots may offer the same item.
        if (reward && std::to_string(reward->getRewardId()) == name && !findNode(getSlot(i), {PictureTag}))
            showPicture(i, path);
    }
}

// Coming and going

void CollectMachineLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CollectMachineLayer::internetImageReady);
    willShow();
}

void CollectMachineLayer::onExit()
{
    // Matches the connect in onEnter, so that a layer which has left the scene is not called for
    // later downloads.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    CBaseLayer::onExit();
}

void CollectMachineLayer::close()
{
    GameScene::sharedInstance()->closeCollectMachineLayer();
}

bool CollectMachineLayer::respondToBackBtn()
{
    // A second press while the panel is closing does not start the closing again, but it is still
    // reported as handled.
    if (!willBeClosed())
        willClose();
    return true;
}

// Buttons

void CollectMachineLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    // Touches that arrive while the panel is closing are dropped, so no trade can start from a
    // panel on its way out.
    if (!button || willBeClosed())
        return;
    playClick();
    const int tag = button->getTag();
    if (tag == CloseButton)
        willClose();
    else if (tag >= premiumButton(0) && tag <= itemButton(bigReward))
        tradeMenuClicked(sender, tag == itemButton(bigReward));
    else if (tag == BuyItemButton)
        onBuyItemClicked(sender);
    else if (tag == UpgradeButton)
        showUpgrade();
    else if (tag == HelpButton)
        if (CollectMachineTipLayer* const help = CollectMachineTipLayer::create(getCollectId()))
            addChild(help, 2);
}

void CollectMachineLayer::showUpgrade()
{
    // Keeps this layer alive until the method returns, even if close() drops the last other
    // reference to it.
    const engine::Ref<CollectMachineLayer> self(this);
    const CollectMachineData* const machine = getMachine();
    // Looked up before closing, while the panel's machine is at hand, and only if an upgrade is
    // still possible.
    AreaBase* const object = machine && machine->canMachineUpgrade() ? CGameMapHelper::getArea(m_machineId) : nullptr;
    close();
    IncompleteLevelUpUI::show(object);
}
