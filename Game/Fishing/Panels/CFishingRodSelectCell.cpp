/*
 * Builds one row for a rod or a net and runs its buttons. The currency of the shop's price decides
 * which of two buy buttons counts, and updateState shows that one, the change button or the in-use
 * sign. A press on a buy button opens a question, whose answer comes back through one of two
 * delegate methods and leads to buyRod, which ends in changeRod. changeRod posts the notification
 * on which the cells on stage refresh themselves.
 */
#include "Game/Fishing/Panels/CFishingRodSelectCell.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishingRodSelectLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/NewQMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/Captions.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
// Given to the base as the event to observe and posted by changeRod, so a switch in one cell also
// refreshes the one that was in use before.
constexpr const char* rodChanged = "fishingRodSwitchState";

// The cell is the delegate of all three windows, and the tag is how the answer methods tell them
// apart.
enum AlertTag : int
{
    AlertShortage = 1,
    AlertPurchase = 1801090,
    AlertPurchaseOfBoth = 1801091
};
}

CFishingRodSelectCell* CFishingRodSelectCell::create(StoreData* item, CFishingRodSelectLayer* panel)
{
    return engine::make<CFishingRodSelectCell>(item, panel);
}

CFishingRodSelectCell::CFishingRodSelectCell() : FishingGearCell(rodChanged) {}

CFishingRodSelectCell::~CFishingRodSelectCell() = default;

// The base must build the layout first, since the parts and buttons looked up here come from it.
// The price has to be fetched before updateState and getBuyBtn run, because both choose the button
// by its currency.
bool CFishingRodSelectCell::init(StoreData* item, CFishingRodSelectLayer* panel)
{
    constexpr int nameSize = 16;
    constexpr int descriptionSize = 12;
    const engine::MenuHandler onPressed = {this, &CFishingRodSelectCell::menuCallback};
    if (!initWithGear(item, onPressed, nameSize))
        return false;
    m_panel = panel;

    m_price = controllers()->getShopController()->getItemPrice(item->getId());

    MenuItemSprite* const forRC = getButton(ButtonBuyForRC);
    if (!forRC)
        return false;
    forRC->setTarget(onPressed);
    // The button for premium currency comes from the layout, while this one is created on the spot
    // of the change button. The two can share it because updateState shows the change button just
    // for owned items and this one just for items not owned.
    MenuItemSprite* const forCoins = addButton(ButtonBuyForCoins, "button_green2.png", "", onPressed);
    // A price of 0 puts neither a figure nor an icon on the button.
    if (m_price.price > 0)
        addPrice(isForCoins() ? forCoins : forRC, isForCoins() ? "icon_coins.png" : "icon_rc.png");

    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.size = static_cast<int>(hud::adjusted(descriptionSize));
    addCaption(getPart(PartDescription), item->getDesc(), font, engine::HorizontalAlignment::Left);

    updateState();
    // In the guide the tutorial rod is offered for selection whatever its real state. This
    // overrides what updateState has just set, so it must come after that call, and it lasts until
    // the next refresh.
    if (CFishingGuideLayer::isInFishGuide() && item->getId() == FishingItemIds::tutorialRod)
    {
        showInUse(false);
        getBuyBtn()->setVisible(false);
        getChangeBtn()->setVisible(true);
    }
    return true;
}

void CFishingRodSelectCell::addPrice(MenuItemSprite* button, const char* icon)
{
    addCaptionTo(button, std::to_string(m_price.price).c_str());
    const Size& size = button->getContentSize();
    // addCaptionTo hands back no label, so the labels are found among the children by type. On a
    // button 100 wide and 40 high they move to x 38, and the icon goes to (85, 20).
    for (engine::Object* const child : *button->getChildren())
        if (auto* const label = dynamic_cast<engine::Label*>(child))
            label->setPositionX(0.38f * size.width);
    engine::Sprite* const picture = getApp()->getTextureManager()->spriteWithFrameNameSafe(icon);
    picture->setPosition(0.85f * size.width, 0.5f * size.height);
    picture->setScale(0.8f);
    button->addChild(picture);
}

engine::MenuItem* CFishingRodSelectCell::getBuyBtn() const
{
    return getButton(isForCoins() ? ButtonBuyForCoins : ButtonBuyForRC);
}

void CFishingRodSelectCell::updateState(engine::Object*)
{
    CFishingContext& context = fishingContext();
    const bool isInUse = context.isUsingRod(getRodId());
    // An item in use counts as owned without asking further, so a buy button can't appear beside
    // the in-use sign.
    const bool isOwned = isInUse || context.isRodOwned(getRodId());
    showInUse(isInUse);
    getChangeBtn()->setVisible(isOwned && !isInUse);
    getButton(ButtonBuyForRC)->setVisible(!isOwned && !isForCoins());
    getButton(ButtonBuyForCoins)->setVisible(!isOwned && isForCoins());
}

void CFishingRodSelectCell::menuCallback(engine::Object* sender)
{
    // The player has left the sea, which still takes touches while it fades.
    if (!fishingContext().getIsInFishingScene())
        return;
    playClick();
    // Both buy buttons share this handler, so whatever is not the change button is taken for a
    // purchase.
    if (sender == getChangeBtn())
        changeRod();
    else
        askToBuy();
}

// Buying

void CFishingRodSelectCell::askToBuy()
{
    const std::string question = Zentik::getFilledText(isForCoins() ? "Fishing_buyrod_coin" : "Fishing_buyrod_rc",
                                                       {getItem()->getName(), std::to_string(m_price.price)});
    // Looks for the partner of this item: a rod while nets are being used, a net otherwise. Before
    // net fishing is unlocked the id stays 0, and with 0 or less the plain question about one item
    // is asked.
    int relatedId = 0;
    if (fishing().isNetFishingUnlocked())
        relatedId = fishing().isNetFishState() ? fishingContext().getRelatFishRod(getRodId())
                                               : fishingContext().getRelatFishNet(getRodId());
    if (relatedId > 0)
        return askToBuyBoth(question, relatedId);
    QMAlertWindow* const alert = QMAlertWindow::create(question.c_str(), this, localized("OK"), localized("cancel"));
    alert->showIcon(IconType_Item, getRodId());
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER, AlertPurchase);
}

void CFishingRodSelectCell::askToBuyBoth(const std::string& question, int relatedId)
{
    // Asks the same question with an added sentence, and shows both items side by side with a plus
    // sign between them.
    const std::string text = question + " " + localized("fish_multibuy_confirm");
    NewQMAlertWindow* const alert = NewQMAlertWindow::create(text.c_str(), "", this, AlertCharacter_1);
    if (!alert)
        return;
    const Size size(hud::adjusted(170), hud::adjusted(45));
    Node* const both = Node::create();
    both->setContentSize(size);
    both->setAnchorPoint({0.6f, 0.8f});
    if (auto* const background = engine::NineSliceSprite::createWithFrameName("allpanel01.png"))
    {
        background->setPreferredSize(size);
        background->setAnchorPoint({0, 0});
        both->addChild(background);
    }
    engine::Sprite* const plus = getApp()->getTextureManager()->spriteWithFrameNameSafe("beautyshop_whiteAdd.png");
    plus->setPosition(size.width / 2, size.height / 2);
    both->addChild(plus);
    // Centres the holders in the left and right halves. With a width of 170, before adjustment,
    // this item sits at 42.5 and its partner at 127.5.
    float x = size.width / 4;
    for (const int id : {getRodId(), relatedId})
    {
        Node* const holder = Node::create();
        holder->setContentSize({hud::adjusted(37), hud::adjusted(37)});
        holder->setAnchorPoint({0.5f, 0.5f});
        holder->setPosition(x, size.height / 2);
        both->addChild(holder, 1, id);
        x += size.width / 2;
    }
    // The ids are the tags given to the holders above, so the two must stay in step.
    alert->changeContentNode(both, {getRodId(), relatedId});
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER, AlertPurchaseOfBoth);
    // The scene holds the window from addChild on, so the reference from create can go. Released
    // any earlier, the window could be gone before the scene took it.
    alert->release();
}

// Takes the answers of the plain question and of the shortage notice. OK buys in the first case
// and leaves the fishing scene in the second, if there still is one; any other button does nothing
// here.
void CFishingRodSelectCell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk)
        return;
    if (window->getTag() == AlertPurchase)
        buyRod();
    else if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->exit();
}

// The window for two items answers here and not in clickedButtonAtIndex. Its index 0 leads to the
// purchase, and any other index is ignored.
void CFishingRodSelectCell::newClickedButtonAtIndex(int index, NewQMAlertWindow* window)
{
    if (index == 0 && window->getTag() == AlertPurchaseOfBoth)
        buyRod();
}

void CFishingRodSelectCell::buyRod()
{
    constexpr int shortageOrder = 100;
    // Checked again because the answer comes some time after the question, and the item may have
    // become owned meanwhile.
    if (fishingContext().isRodOwned(getRodId()))
        return;
    // Too little money ends the purchase before the service is asked to buy. The notice that opens
    // instead has its own tag, so its OK isn't mistaken for a new purchase.
    if (!canPay(m_price))
    {
        QMAlertWindow* const alert =
            QMAlertWindow::create(localized(isForCoins() ? "Fishing_tips_coin_lack" : "Fishing_tips_rc_lack"), this,
                                  localized("OK"), localized("cancel"));
        alert->showIcon(isForCoins() ? IconType_Coins : IconType_RC);
        CFishingScene::getInstance()->addChild(alert, shortageOrder, AlertShortage);
        return;
    }
    // If the purchase fails, no spent amount is shown and the current rod stays as it is.
    if (!fishing().buyRod(getRodId(), m_price))
        return;
    if (m_price.price > 0)
    {
        const engine::MenuItem* const button = getBuyBtn();
        // The button's position is relative to its parent, so the parent converts it to the world
        // position at which the spent amount appears.
        QMAnimation::showSpent(getSpentText(m_price), button->getParent()->convertToWorldSpace(button->getPosition()));
    }
    changeRod();
}

// The new choice must be set before the notification, since updateState of each observing cell
// reads it from the context. The panel is told as well, because it acts on the change when it
// closes.
void CFishingRodSelectCell::changeRod()
{
    if (fishing().isNetFishState())
        fishing().changeCurrNet(getRodId());
    else
        fishing().changeCurrRod(getRodId());
    engine::NotificationCenter::instance()->post(rodChanged);
    if (m_panel)
        m_panel->setRodChanged();
}
