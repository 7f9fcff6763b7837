/*
 * Shows a box with what can be done with a tapped item, and runs the purchase of a part.
 * addOperation gives the second button a tag for its operation, and operPanelCallback acts on that
 * tag. Buying goes from startBuying to processBuyingMysteryItem, which asks the player, and after
 * a yes clickedButtonAtIndex calls it again to reach buy. The item, its price and the answer are
 * kept in members between these steps, because the question is answered in a later call.
 */
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Objects/CombinedBases/CCombineSlotBar.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Animation/CollectRewardData.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CAutoRemovePanel.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <cstdlib>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;

namespace
{
/// Nodes of the panel with an item's operations.
enum Part : int
{
    Name = 0,
    Count = 1,
    Description = 2,
    Buttons = 3,
    CountCaption = 4
};

/// What a button does. The last three are also markers in the layout.
enum Operation : int
{
    Remove = 0,
    // The same number as acquireButton, so a second button that was never given another operation
    // falls to the default branch of operPanelCallback, which closes the whole panel.
    CloseAll = 1,
    UseGift = 5,
    OpenShop = 6,
    BuyGadget = 7
};

enum Question : int
{
    // Tags of the alert windows, by which clickedButtonAtIndex tells a question from a mere
    // notice.
    AskPurchase = 10,
    TellShortage = 20
};

// Tag of the second button in the layout. addOperation finds the button by it and then overwrites
// it with an operation; each box is a fresh copy, so the pattern keeps the tag.
constexpr int acquireButton = 1;

void setCaption(MenuItemSprite* button, const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, false);
}

/// "rc:30" is 30 of the premium currency. Nothing for what isn't sold here.
PayMethod readPrice(const StoreData& item)
{
    const std::string text = item.getStringValue("gadget_price");
    const size_t colon = text.find(':');
    // Text without a colon or with an unknown currency leads to an empty PayMethod. In "rc:30" the
    // colon is at 2, so "rc" is looked up and atoi reads from the 3.
    const RewardKind* const currency = colon == std::string::npos ? nullptr : findRewardKind(text.substr(0, colon));
    return currency ? getPriceToPay({currency->counter, std::atoi(text.c_str() + colon + 1)}) : PayMethod();
}

const char* getIcon(USER_PROPERTY_TYPE currency)
{
    // The reverse of the lookup in readPrice: from the counter back to the name of the first kind
    // that uses it.
    for (const RewardKind& kind : getRewardKinds())
        if (kind.counter == currency)
            return kind.name;
    return "";
}

void changeState(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}
}

void CCombineDisplayPanel::showOperPanel(int slot, int itemId, int availableCount, const Point& at)
{
    constexpr int level = 3;
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    Node* const pattern = m_nodes.get("tipsPanel");
    // One box at a time. The pointer is weak, so a box that has gone by itself doesn't block the
    // next one.
    if (m_operPanel || !item || !pattern)
        return;
    // Kept for operPanelCallback, which receives only the button.
    m_operSlot = slot;
    m_operItemId = itemId;
    CAutoRemovePanel* const panel = CAutoRemovePanel::create();
    Node* const root = MObjectUtils::copyCCNodeChild(pattern);
    root->setVisible(true);
    // The limits below are for the middle of the box, so its anchor has to be there.
    root->setAnchorPoint({0.5f, 0.5f});
    panel->setPanel(root);
    panel->addChild(root);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const engine::Size half(root->getContentSize().width / 2, root->getContentSize().height / 2);
    // Keeps the box inside the window: 200 wide in a window of 960, its middle stays between 100
    // and 860, and a tap at 930 gives 860. std::max is there for a box larger than the window, as
    // std::clamp needs a lower limit that isn't above the upper.
    root->setPosition(std::clamp(at.x, half.width, std::max(half.width, window.width - half.width)),
                      std::clamp(at.y, half.height, std::max(half.height, window.height - half.height)));
    addOperation(root, *item, availableCount);
    addChild(panel, level);
    m_operPanel = panel;
}

void CCombineDisplayPanel::addOperation(Node* root, const StoreData& item, int availableCount)
{
    constexpr engine::Color3B red{255, 0, 0};
    CFontManager& fonts = *CFontManager::shareFontManager();
    const MapData* const farm = GlobalData::instance()->getMapData(SceneTypeDefault);
    // Counts the item on the default farm map, and is 0 when that map isn't loaded.
    const int owned = farm ? farm->getAreaDataCountByID(item.getId()) : 0;
    addCaption(root->childByTag(Name), item.getName(), fonts.getItemNameFont(13));
    addCaption(root->childByTag(CountCaption), Zentik::localized("plug_available"), fonts.getBodyTextFont(false),
               engine::HorizontalAlignment::Right);
    CFontManager::fontConfig countFont = fonts.getBodyTextFont(true);
    if (availableCount < 1)
        countFont.color = red;
    // Reads as spare and owned, such as "2 /5"; red when nothing is spare.
    addCaption(root->childByTag(Count), std::to_string(availableCount) + " /" + std::to_string(owned), countFont,
               engine::HorizontalAlignment::Left);
    const bool isSold = item.isBuyable();
    const std::string own = item.getStringValue("desc");
    // An item that is sold gets the general hint with its name; any other its own description, or
    // just its name if that is empty.
    const std::string text =
        isSold ? getApp()->getLocalizationManager()->getStringWithString("upgrade_tap_tips", item.getName().c_str())
        : own.empty() ? item.getName()
                      : own;
    addCaption(root->childByTag(Description), text, fonts.getBodyTextFont(false));

    const Node* const menu = root->childByTag(Buttons);
    auto* const remove = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(Remove)) : nullptr;
    auto* const acquire = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(acquireButton)) : nullptr;
    // The texts above are still shown if a button is missing, but neither button is then set up.
    if (!remove || !acquire)
        return;
    for (MenuItemSprite* const button : {remove, acquire})
        button->setTarget({this, &CCombineDisplayPanel::operPanelCallback});
    setCaption(remove, "stack_plug_remove");
    const PayMethod price = readPrice(item);
    // Ways to get the item, in order of preference. With one to spare none is needed; then comes
    // one waiting in the gift box, then buying it here at its price, and last the shop, offered
    // only if the item is sold there.
    if (availableCount > 0)
        acquire->setVisible(false);
    else if (CGiftService::instance()->getGiftItemCountById(item.getId(), false) > 0)
    {
        setCaption(acquire, "giftbox_use_button");
        acquire->setTag(UseGift);
    }
    else if (price.price > 0)
    {
        setCaption(acquire, std::to_string(price.price).c_str());
        // Sized by the button: at a height of 50 the icon is 40 wide and sits at 20, 27.5.
        const float side = 0.8f * acquire->getContentSize().height;
        IconNode* const icon = IconNode::create({side, side});
        icon->setIcon(getIcon(price.currency), 0);
        icon->setPosition(0.4f * acquire->getContentSize().height, 0.55f * acquire->getContentSize().height);
        acquire->addChild(icon, 1);
        acquire->setTag(BuyGadget);
    }
    else
    {
        setCaption(acquire, "promotion_buy");
        acquire->setTag(OpenShop);
        acquire->setVisible(isSold);
    }
    // A lone remove button moves halfway between the two: from 40, with the other at 120, to 80.
    if (!acquire->isVisible())
        remove->setPositionX((remove->getPositionX() + acquire->getPositionX()) / 2);
}

void CCombineDisplayPanel::closeOperPanel()
{
    if (m_operPanel)
        m_operPanel->willClose();
    // Forgotten at once, so the next box can open while this one is still closing.
    m_operPanel = nullptr;
}

void CCombineDisplayPanel::operPanelCallback(engine::Object* sender)
{
    // Some branches close the panel while this method is still running; the reference keeps it
    // alive until the end. The item id is copied for the same branches.
    const engine::Ref<CCombineDisplayPanel> keep(this);
    auto* const button = static_cast<Node*>(sender);
    const int itemId = m_operItemId;
    switch (button->getTag())
    {
    case Remove:
        // The bar's mark and the copy are separate, so both have to be told that the slot is
        // empty.
        if (const auto bar = m_bars.find(m_operSlot); bar != m_bars.end() && bar->second)
            bar->second->setSelectedItem(0, false);
        showItemOnSlot(0, m_operSlot);
        return closeOperPanel();
    case UseGift:
        changeState(GameMapState_normal);
        // Cleared before close(), which would otherwise bring up the upgrade list together with
        // the gift box.
        m_isFromUpgradeList = false;
        close();
        return GameScene::sharedInstance()->showGiftBoxLayer(itemId, nullptr);
    case OpenShop:
        changeState(GameMapState_normal);
        close();
        return showInShop(itemId);
    case BuyGadget:
        // Buying comes before the box is closed, since startBuying may need the button's place on
        // the screen for its message.
        startBuying(button);
        return closeOperPanel();
    default:
        return willClose();
    }
}

// A part that is sold here

void CCombineDisplayPanel::startBuying(Node* button)
{
    const AreaBase* const base = getBase();
    const StoreData* const item = GlobalData::instance()->getStoreData(m_operItemId);
    if (!base || !item)
        return;
    // Stored for the whole purchase, so that the amount tested, confirmed and paid is the same.
    m_price = readPrice(*item);
    if (m_price.price < 1)
        return;
    // On a base that varies in size, slot n needs level n. A part for slot 3 at level 2 brings up
    // a message over the button, and nothing is bought.
    if (base->m_areaData->isVariSizeCombinableBase() && base->m_areaData->getUpgradeLevel() < m_operSlot)
    {
        const std::string text = Zentik::getFilledText("machine_upgrade_upgrade_tips",
                                                       {base->m_areaData->getName(), std::to_string(m_operSlot)});
        return QMAnimation::showAnimatedLabel(text, button->convertToWorldSpaceAR({}), {255, 255, 255},
                                              GameScene::sharedInstance());
    }
    m_boughtItemId = m_operItemId;
    // An answer may be left over from a purchase that ran short of money after the player agreed.
    // Without this reset the next one would skip the question.
    m_isPurchaseConfirmed = false;
    processBuyingMysteryItem();
}

// Runs once before the question and once after a yes. The funds are tested both times, as they may
// change while the window is open.
void CCombineDisplayPanel::processBuyingMysteryItem()
{
    const auto [price, currency] = m_price;
    if (!canPay(m_price))
    {
        // Coins and the premium currency have their own shortage window; other currencies get a
        // plain notice, whose answer is ignored.
        if (currency == kPropertyCoins || currency == kPropertyRc)
            return GameScene::sharedInstance()->showShortage(price, currency);
        QMAlertWindow::Show(TellShortage, Zentik::localized("mystery_token_not_enough"), this, Zentik::localized("OK"));
        return;
    }
    // The yes is used up as it is read, so it pays for one purchase.
    if (std::exchange(m_isPurchaseConfirmed, false))
        return buy();
    QMAlertWindow::Show(AskPurchase, Zentik::localized("mystery_confirm_message"), this, Zentik::localized("OK"),
                        Zentik::localized("cancel"))
        ->showIcon(IconType_Item, m_boughtItemId);
}

/// The part comes as a gift.
void CCombineDisplayPanel::buy()
{
    // Nothing is recorded or given unless the payment succeeds.
    if (!pay(m_price))
        return;
    saveFarmAction("decorationTrade", {{"id", std::to_string(m_boughtItemId)}});
    CollectRewardData reward;
    reward.kind = COLLECT_REWARD_DATA_ITEM;
    reward.itemId = m_boughtItemId;
    reward.amount = 1;
    // The tapped item may be gone by the time the player has answered; the animation then starts
    // from the panel. The slot itself isn't changed here.
    Node* const from = m_selectedNode ? m_selectedNode.get() : this;
    CRewardAnimator::startAnimation(from, reward, true);
}

void CCombineDisplayPanel::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (window->getTag() != AskPurchase)
        return;
    // Any button but OK counts as a no and ends the purchase.
    m_isPurchaseConfirmed = index == AlertButtonOk;
    if (m_isPurchaseConfirmed)
        processBuyingMysteryItem();
}
