/*
 * Carries out what the buttons of the cooking screen stand for: cooking, buying materials and
 * tools, favourites and the ways out of the kitchen. Taps come in through menuCallback, which
 * picks the handler by the button's tag. Handlers ask the kitchen controller and turn its error
 * code into an alert, a shortage message or an animation. The tag given to an alert decides later,
 * in clickedButtonAtIndex, what its OK button does. A purchase spans two calls: the price shown to
 * the player is kept in m_askedPrice, and the question comes again if the price has changed by the
 * time of the answer.
 */
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Houses/Kitchen/KitchenLayer.h"
#include "Game/Houses/Kitchen/KitchenMakerPanel.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::Node;
using engine::Point;

namespace
{
/// Alerts of the panel.
enum AlertTag : int
{
    // clickedButtonAtIndex does nothing for this one. It also stands in when an answer comes
    // without a window.
    AlertPlain = 0,
    AlertNoUtensil = 1000,
    AlertNoTC = 1002,
    AlertBuyUtensil = 1004,
    AlertFirstFavorite = 1005,
    AlertNoPower = 9999,
    AlertMorePowerByVip = 20161009
};

constexpr int kitchenBuilding = 600000;
constexpr int alertZ = 20; ///< in the kitchen's window
// The arrow hangs on the utensil panel and the spotlight in the window, so each tag is looked up
// in its own parent.
constexpr int arrowTag = 2000;
constexpr int spotlightTag = 3000;
constexpr float checkInterval = 0.5f; ///< seconds, until the buttons work again
// The key must stay as it is spelt, or players who have answered the first-favourite alert would
// get it again.
constexpr const char* knowsFavoritesFlag = "cobok_lik";

StoreData* findItem(int id)
{
    return GlobalData::instance()->getStoreData(id);
}

void rememberFavoritesAreKnown()
{
    ServerStoredData::instance()->setBoolForKey(knowsFavoritesFlag, true);
    engine::UserDefaults::instance()->flush();
}
}

// Runs twice for a bought material: the tap asks through the reminder, which calls back with the
// same sender once the player agrees. getConfirmed tells the two apart. Say the price is 5 at the
// tap: 5 goes into m_askedPrice and is shown. If it is still 5 in the second call,
// onMenuItemBuyMaterial follows; if it is 8 by then, the question comes again with 8.
void KitchenCookingLayer::menuCallback(engine::Object* sender)
{
    auto* const button = dynamic_cast<Node*>(sender);
    if (m_isBlocked || !button || !m_cookbook)
        return;
    const int tag = button->getTag();
    const bool buysMaterial = tag == ButtonBuyMaterial1 || tag == ButtonBuyMaterial2;
    RCConsumeReminder* const reminder = RCConsumeReminder::instance();
    const bool isConfirmed = buysMaterial && reminder->getConfirmed();
    // The confirmed second call is no new tap, so it makes no click and leaves the arrow alone.
    if (!isConfirmed)
    {
        playClick();
        removeArrowFromUtensil();
    }
    if (buysMaterial)
    {
        // Checked in both calls, as the material may have stopped being for sale while the
        // question was open. Then the panel is only refreshed.
        const CookMaterial* const material = m_cookbook->getMaterialByIndex(tag == ButtonBuyMaterial1 ? 0 : 1);
        if (!material || !kitchen::controller().materialCanBuy(material->itemId)) // an offer in tickets has ended
            return m_makerPanel ? m_makerPanel->updateState() : void();
        // The flag is false for materials and true for tools, here and in buyItemByRCorCoin.
        const PayMethod price = KitchenController::getPrice(material->itemId, false);
        // It comes back here once the player agrees. An offer may have ended meanwhile.
        if (!isConfirmed || price != m_askedPrice)
        {
            m_askedPrice = price;
            reminder->showReminderIfNeeded(price.price, {this, &KitchenCookingLayer::menuCallback}, sender, true);
            return;
        }
    }

    switch (tag)
    {
    case ButtonBack:
        return onMenuItemBackToList();
    case ButtonBuyUtensilRC:
    case ButtonBuyUtensilCoins:
        return onMenuItemBuyUtensil(sender, tag == ButtonBuyUtensilRC);
    case ButtonBuyMaterial1:
    case ButtonBuyMaterial2:
        return onMenuItemBuyMaterial(sender, tag == ButtonBuyMaterial1 ? 0 : 1);
    case ButtonAskForMaterial1:
    case ButtonAskForMaterial2:
        return onMenuItemAskForMaterial(tag == ButtonAskForMaterial1 ? 0 : 1);
    case ButtonCraftMaterial1:
    case ButtonCraftMaterial2:
        return onMenuItemCraftMaterial(tag == ButtonCraftMaterial1 ? 0 : 1);
    case ButtonGiftBoxForMaterial1:
    case ButtonGiftBoxForMaterial2:
        return onMenuItemGiftBoxForMaterial(tag == ButtonGiftBoxForMaterial1 ? 0 : 1);
    case ButtonMake:
        return onMenuItemMake(sender);
    case ButtonBarn:
        return onMenuItemOpenBarnTapped();
    case ButtonLike:
        return onMenuItemLike();
    case ButtonUnlike:
        return onMenuItemUnlike();
    case ButtonAddPower:
        return onMenuItemAddPowerTapped();
    default:
        break;
    }
}

void KitchenCookingLayer::onMenuItemBackToList()
{
    if (!m_window)
        return;
    disableAllBtn();
    m_window->closeCookingLayer(m_cookbookId);
    m_window->disableTouchAndSchedule();
}

// The answer goes to clickedButtonAtIndex, which knows the alert only by the tag set here. Without
// a window nothing is shown, so no answer follows.
void KitchenCookingLayer::showAlert(const std::string& text, int tag)
{
    if (!m_window)
        return;
    QMAlertWindow* const alert =
        QMAlertWindow::create(text.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"));
    m_window->addChild(alert, alertZ, tag);
}

// Cooking

void KitchenCookingLayer::onMenuItemMake(engine::Object*)
{
    // Lack of power and lack of the tool get tags of their own, since OK then leads to the power
    // shop or points at the tool. The other errors get a plain alert.
    const KitchenErrorCode code = kitchen::controller().canCook(m_cookbook);
    if (code != kKitchenSuccess)
    {
        const StoreData* const utensil = code == kKitchenErrorNoUtensil ? findItem(m_cookbook->getUtensil()) : nullptr;
        return showAlert(
            getKitchenErrorString(code, utensil ? utensil->getName().c_str() : nullptr, m_cookbook->getUnlockLevel()),
            code == kKitchenErrorInsufficientPower ? AlertNoPower
            : code == kKitchenErrorNoUtensil       ? AlertNoUtensil
                                                   : AlertPlain);
    }

    kitchen::controller().cook(m_cookbook);
    if (!m_makerPanel || !m_window)
        return;
    FX::randomDropHandler(m_makerPanel->getProductNode(), m_cookbook->getProduct(), kitchenBuilding);
    // A look left over from an earlier action could switch the buttons on again in the middle of
    // this one, so it is dropped before they go off.
    unschedule({this, &KitchenCookingLayer::scheduleEnableAllBtn});
    disableAllBtn();
    updateUIAfterMake();
    m_window->disableTouchAndSchedule();

    // The order of the conditions counts: decreaseInCookStack is only called when the automatic
    // return is on and preCookbook gives a recipe to go back to.
    const bool goesBack = GlobalData::instance()->getConfigData()->getKitchenAutoSwitchEnabled() &&
                          kitchen::controller().preCookbook() != -1 && kitchen::controller().decreaseInCookStack();
    // When the panel stays, the layer looks every 0.5 seconds whether the buttons may work again.
    // When it goes back, no look is scheduled here, because closePanelAfterMake does so through
    // disableUIAndSchedule 2.6 seconds later.
    if (!goesBack)
        return schedule({this, &KitchenCookingLayer::scheduleEnableAllBtn}, checkInterval);
    constexpr float flightToBarn = 2.6f;
    m_makerPanel->enableMenu(false);
    scheduleOnce({this, &KitchenCookingLayer::closePanelAfterMake}, flightToBarn);
}

// Needs a maker panel. onMenuItemMake checks for one before it calls this.
void KitchenCookingLayer::updateUIAfterMake()
{
    m_makerPanel->productFlyToBarn();
    updateMaterialLabel(m_makerPanel->getMaterial1NumLabel());
    updateMaterialLabel(m_makerPanel->getMaterial2NumLabel());
}

// Materials

void KitchenCookingLayer::onMenuItemBuyMaterial(engine::Object* sender, int index)
{
    // menuCallback has made sure that the material exists, can be bought and still has the price
    // agreed on.
    const int id = m_cookbook->getMaterialByIndex(index)->itemId;
    int cost = 0;
    // Buys one piece. The call fills in cost, which is used for the animation on success and for
    // the shortage message when coins are lacking.
    const KitchenErrorCode code = kitchen::controller().buyItemByRCorCoin(id, 1, false, cost);
    if (code == kKitchenSuccess)
    {
        const StoreData* const item = findItem(id);
        if (!item || !cost)
            return;
        barnAction("+1 " + item->getName());
        return textAnimation(cost, 1, sender);
    }
    if (code == kKitchenErrorInsufficientCoins)
        return GameScene::sharedInstance()->showShortage(cost, kPropertyCoins);
    // Lack of trade currency has its own tag, so that OK can lead to the trade currency layer.
    showAlert(getKitchenErrorString(code, nullptr, 0), code == kKitchenErrorInsufficientTC ? AlertNoTC : AlertPlain);
}

void KitchenCookingLayer::onMenuItemAskForMaterial(int index)
{
    constexpr int wishes = 3;
    const std::string id = std::to_string(m_cookbook->getMaterialByIndex(index)->itemId);
    disableAllBtn();
    // Marks the kitchen for reopening and notes the recipe before the friend layer opens, in the
    // same way as onMenuItemOpenBarnTapped.
    kitchen::controller().setKitchenReopen(true);
    kitchen::controller().setLastCookbook(m_cookbookId);
    GameScene::sharedInstance()->showSelectFriendLayer(wishes, id.c_str());
}

void KitchenCookingLayer::onMenuItemGiftBoxForMaterial(int index)
{
    const int id = m_cookbook->getMaterialByIndex(index)->itemId;
    // The whole stock of the gift box is used at once, not just what the recipe lacks: with 4 in
    // the box and 1 missing, 4 are taken. With none, only the panel is refreshed.
    const int count = CGiftService::instance()->getGiftItemCountById(id, false);
    if (count > 0)
        CGiftService::instance()->useGift(std::to_string(id), count, m_window.get());
    if (m_makerPanel)
        m_makerPanel->updateState();
}

// The tool

void KitchenCookingLayer::onMenuItemBuyUtensil(engine::Object*, bool withRC)
{
    // An id of 0 or less means that there is no tool to buy.
    const StoreData* const utensil = m_cookbook->getUtensil() > 0 ? findItem(m_cookbook->getUtensil()) : nullptr;
    if (!utensil)
        return;
    // Kept so that hasUtensilPriceChanged can compare it when the answer comes.
    m_askedPrice = KitchenController::getPrice(utensil->getId(), true);
    const int price = m_askedPrice.price;
    // Premium currency is confirmed through the reminder, which calls rcBuyUtensil. Coins are
    // confirmed through an alert whose OK leads to coinBuyUtensil.
    if (withRC)
        RCConsumeReminder::instance()->showReminderIfNeeded(price, {this, &KitchenCookingLayer::rcBuyUtensil});
    else
        showAlert(Zentik::getFilledText("kitchen_purchase_utensil_coin", {utensil->getName(), std::to_string(price)}),
                  AlertBuyUtensil);
}

// True means that the purchase must stop, as the question has been put again through
// onMenuItemBuyUtensil. Its currency follows the price valid now, not the button once pressed. Say
// the player agreed to 10 in premium currency and the tool now costs 500 coins: the coin alert
// opens, and m_askedPrice holds the 500 for its answer.
bool KitchenCookingLayer::hasUtensilPriceChanged()
{
    const PayMethod price = KitchenController::getPrice(m_cookbook->getUtensil(), true);
    if (price == m_askedPrice)
        return false;
    onMenuItemBuyUtensil(nullptr, price.currency == kPropertyRc);
    return true;
}

// Called by the reminder after the player agrees. The price is compared before the purchase, so
// that the player pays only what was shown.
void KitchenCookingLayer::rcBuyUtensil()
{
    if (hasUtensilPriceChanged())
        return;
    int cost = 0;
    const KitchenErrorCode code = kitchen::controller().buyItemByRCorCoin(m_cookbook->getUtensil(), 1, true, cost);
    if (code == kKitchenSuccess)
        textAnimation(cost, 2, getButton(ButtonBuyUtensilRC));
    else if (code == kKitchenErrorInsufficientRC)
        GameScene::sharedInstance()->showShortage(cost, kPropertyRc);
}

// The counterpart for coins, reached from the OK of the alert.
void KitchenCookingLayer::coinBuyUtensil()
{
    if (hasUtensilPriceChanged())
        return;
    int cost = 0;
    const KitchenErrorCode code = kitchen::controller().buyItemByRCorCoin(m_cookbook->getUtensil(), 1, true, cost);
    if (code == kKitchenSuccess)
        textAnimation(cost, 0, getButton(ButtonBuyUtensilCoins));
    else if (code == kKitchenErrorInsufficientCoins)
        GameScene::sharedInstance()->showShortage(cost, kPropertyCoins);
}

void KitchenCookingLayer::addArrowToUtensil()
{
    Node* const panel = getPart(PartUtensil);
    const Node* const holder = panel->childByTag(UtensilIcon);
    Node* const button = getButton(ButtonBuyUtensilRC);
    if (!holder || !button || !m_window)
        return;
    // Keeps it to one arrow and one spotlight when this is called again while they still show.
    removeArrowFromUtensil();
    if (LightSpot* const spot = LightSpot::create(0.8f, 0.95f, 100))
    {
        // The button's position counts from its parent, but the spotlight belongs to the window,
        // so the place is taken through world coordinates.
        const Point place =
            m_window->convertToNodeSpace(button->getParent()->convertToWorldSpace(button->getPosition()));
        m_window->addChild(spot, 3, spotlightTag);
        spot->setup(place.x, place.y + button->getContentSize().height, 1.8f * holder->getContentSize().width, false,
                    true, true);
    }

    constexpr float seconds = 0.5f;
    engine::Sprite* const arrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("image_arrows.png");
    arrow->setAnchorPoint({0.5f, 0});
    arrow->setPosition(0.9f * panel->getContentSize().width, 0.9f * panel->getContentSize().height);
    arrow->setRotation(45);
    const auto repeat = [arrow](engine::IntervalAction* there, engine::IntervalAction* back) {
        arrow->runAction(engine::RepeatForever::create(engine::Sequence::create({there, back})));
    };
    // The two steps of each pair must cancel out, or the arrow would shrink or wander with every
    // round: 0.8 times 1.25 is 1, and -20 plus 20 is 0. Both pairs take one second for a round, so
    // size and place stay in step.
    repeat(engine::ScaleBy::create(seconds, 0.8f), engine::ScaleBy::create(seconds, 1 / 0.8f));
    repeat(engine::MoveBy::create(seconds, {-20, -20}), engine::MoveBy::create(seconds, {20, 20}));
    panel->addChild(arrow, 2, arrowTag);
}

void KitchenCookingLayer::removeArrowFromUtensil()
{
    getPart(PartUtensil)->removeChildByTag(arrowTag);
    if (m_window)
        m_window->removeChildByTag(spotlightTag);
}

// Leaving the kitchen

void KitchenCookingLayer::leaveKitchen()
{
    kitchen::controller().setCloseReturnLayer("");
    kitchen::controller().setCloseReturnHandler(0);
    GameScene::sharedInstance()->closeKitchenLayer();
}

void KitchenCookingLayer::openPowerShop()
{
    leaveKitchen();
    showSupplies("power");
}

void KitchenCookingLayer::onMenuItemOpenBarnTapped()
{
    // Unlike openPowerShop, this does not go through leaveKitchen: the return settings stay as
    // they are, and the kitchen is marked to reopen with this recipe.
    kitchen::controller().setKitchenReopen(true);
    kitchen::controller().setLastCookbook(m_cookbookId);
    GameScene* const farm = GameScene::sharedInstance();
    farm->closeKitchenLayer();
    farm->showStoreLayer(0, "Kitchen", 1);
}

void KitchenCookingLayer::onMenuItemAddPowerTapped()
{
    openPowerShop();
}

// Favourites

void KitchenCookingLayer::onMenuItemLike()
{
    // A recipe that is already a favourite causes no second request and no signal.
    if (kitchen::config().isFavoriteCookbook(m_cookbookId))
        return;
    setFavorite(true);
    // The flag is not set here but with the answer to the alert. Until the player has pressed OK
    // or close, the next new favourite brings the alert again.
    if (!ServerStoredData::instance()->getBoolAndCheckLocal(knowsFavoritesFlag, false) && m_window)
    {
        QMAlertWindow* const alert =
            QMAlertWindow::create(Zentik::localized("kitchen_favorite_first_added"), this,
                                  Zentik::localized("kitchen_favorite_button"), Zentik::localized("cancel"));
        alert->showIcon(IconType_Item, m_cookbook->getProduct());
        m_window->addChild(alert, alertZ, AlertFirstFavorite);
    }
}

void KitchenCookingLayer::onMenuItemUnlike()
{
    if (kitchen::config().isFavoriteCookbook(m_cookbookId))
        setFavorite(false);
}

void KitchenCookingLayer::setFavorite(bool isFavorite)
{
    // The config changes before the signal goes out, so that a listener asking isFavoriteCookbook
    // gets the new answer.
    if (isFavorite)
        kitchen::config().addFavoriteCookbook(m_cookbookId);
    else
        kitchen::config().removeFavoriteCookbook(m_cookbookId);
    updateLikeBtn();
    kitchen::controller().requestLikeCookbook(m_cookbookId, isFavorite);
    getApp()->getEventCenter()->sigFavoriteCookbookChanged(m_cookbookId, isFavorite);
    TipUiUtils* const tip =
        TipUiUtils::getTip(Zentik::localized(isFavorite ? "kitchen_favorite_added" : "kitchen_favorite_removed"));
    if (tip && m_window)
        m_window->addChild(tip, alertZ);
}

// Full power

void KitchenCookingLayer::showPowerLimit()
{
    constexpr int highestVipLevel = 10;
    // With a limit of 30, a power of 29 returns here, while 30 or more goes on to the alert.
    if (kitchen::data().getPower() < kitchen::config().getPowerLimit())
        return;
    VipManager* const vip = VipManager::instance();
    // If the highest level would add at least 1 to the limit, this layer becomes the delegate and
    // OK opens the VIP panel. Otherwise the alert has no delegate, and its tag of -1 matches no
    // answer.
    const bool vipHelps = vip->getIncPowerLimit(highestVipLevel, vip->getCurrLevel()) >= 1;
    QMAlertWindow* const alert =
        QMAlertWindow::create(Zentik::localized(vipHelps ? "power_reach_limit_low" : "power_reach_limit"),
                              vipHelps ? this : nullptr, Zentik::localized("OK"), Zentik::localized("cancel"));
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER, vipHelps ? int{AlertMorePowerByVip} : -1);
}

// Answers to alerts

void KitchenCookingLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    const int tag = window ? window->getTag() : AlertPlain;
    // Closing the first-favourite alert counts as having seen it. For the other alerts only OK has
    // an effect here.
    if (index == AlertButtonClose && tag == AlertFirstFavorite)
        return rememberFavoritesAreKnown();
    if (index != AlertButtonOk)
        return;
    // Some answers close the kitchen, which may release this layer while the method still runs.
    // The reference keeps it alive until the return, so that m_window can still be asked after
    // onMenuItemBackToList.
    const engine::Ref<KitchenCookingLayer> self(this);
    GameScene* const farm = GameScene::sharedInstance();
    switch (tag)
    {
    case AlertNoPower:
        return openPowerShop();
    case AlertNoUtensil:
        return addArrowToUtensil();
    case AlertNoTC:
        leaveKitchen();
        return farm->showTradeCurrencyLayer(false);
    case AlertBuyUtensil:
        return coinBuyUtensil();
    case AlertFirstFavorite:
        rememberFavoritesAreKnown();
        onMenuItemBackToList();
        if (m_window)
            m_window->showFavoriteGuide();
        return;
    case AlertMorePowerByVip:
        return VipManager::instance()->showVipPanel("power_increase");
    default:
        break;
    }
}
