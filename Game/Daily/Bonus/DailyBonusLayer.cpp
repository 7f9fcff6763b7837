/*
 * Shows the five days of the streak's current block, claims today's reward and offers to buy back
 * a broken streak. initWithNode takes over a ready-made panel and fills it in while the layer is
 * hidden; show slides it in from above and hide sends it back. Claiming starts in onShow, but
 * tryToRenew may put a question first, and its answer, once settled, refreshes the cells and calls
 * onShow again. The streak and the claimed flag live in DailyBonusContext, so the cells show a
 * change to them only after a refresh.
 */
#include "Game/Daily/Bonus/DailyBonusLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/Bonus/DailyBonusControllor.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/FlexibleLabel.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <cstdlib>

using engine::Node;
using engine::Point;

namespace
{
// Tags of the children in the panel that initWithNode is given, so they have to match its layout.
enum Part
{
    FirstDay = 1, ///< of five
    Buttons = 6,
    TakeButton = 7,
    ShareButton = 8,
    TipButton = 9,
    MoreText = 12,
    Streak = 15,
    BestStreak = 16,
    Boy = 17,
    FirstText = 100 ///< a streak's text has this and the tag of its place
};
enum DayPart
{
    DayIcon = 1,
    DayCheck = 2,
    DayTitle = 3,
    DayGot = 4,
    DayToday = 5
};

constexpr int dayCount = DailyBonusContext::daysOfBlock;
constexpr int renewalAlert = 7610;
constexpr int maskTag = 2018052117;
constexpr float slideSeconds = 0.3f;
constexpr engine::Color3B blue{39, 123, 195};
constexpr engine::Color3B white{255, 255, 255};

DailyBonusContext& bonus()
{
    return *DailyBonusContext::sharedDailyBonusContext();
}

DailyBonusControllor& controller()
{
    return *DailyBonusControllor::sharedDailyBonusControllor();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

/// Of the five that are shown, from 0.
int getToday()
{
    // Day 5 gives 4 and day 6 starts again at 0. The streak must be at least 1, which initWithNode
    // checks, as day 0 would give -1.
    return (bonus().getContinuousDay() - 1) % dayCount;
}

HUDLayer* getHUD()
{
    return GameScene::hasInstance() ? hudOnScreen() : nullptr;
}

void showPart(Node* part, bool visible)
{
    if (part)
        part->setVisible(visible);
}
}

bool isGotBonus(int index, int today)
{
    // Here index counts from 0 but today from 1: with today at 3, indexes 0 and 1 are got, and 2
    // only once the bonus is claimed.
    return index + 1 < today || (index + 1 == today && bonus().getIsDailyBonusGot());
}

DailyBonusLayer::DailyBonusLayer() : CBaseLayer("DailyBonusLayer") {}

bool DailyBonusLayer::initWithNode(Node* node)
{
    constexpr size_t leastRewards = 4;
    // Four plain rewards are enough, as the fifth day is paid from another list. A panel that is
    // already set refuses a second call, and the base init runs only when all the rest holds.
    if (!node || getPanel() || bonus().getContinuousDay() < 1 || bonus().getBonusData(false).size() < leastRewards ||
        !CBaseLayer::init())
        return false;
    // The old parent may hold the only reference, so this one keeps the node alive until addChild.
    const engine::Ref<Node> keep(node);
    node->removeFromParent(false);
    addChild(node);
    setPanel(node);
    m_home = node->getPosition();
    for (const char* const sheet : {"dailybonus.plist", "general.plist", "MysteryStore.plist"})
        loadTextureSheet(sheet);
    for (int index = 0; index < dayCount; ++index)
        refreshDay(index);

    captionButton();
    showPart(findNode(node, {Buttons, ShareButton}), GameUtil::gIsAllowSocialShare());
    if (auto* const tip = dynamic_cast<engine::MenuItem*>(findNode(node, {Buttons, TipButton})))
        tip->setTarget({this, &DailyBonusLayer::menuCallback});
    writeStreaks();
    addCaption(find(MoreText), Zentik::localized("dailybonus_more_award_content"), fonts().getBodyTextFont(true));
    Node* const place = find(Boy);
    if (Node* const boy = place ? FX::createBoyJump() : nullptr)
    {
        boy->setPosition(0.8f * place->getContentSize().width, 0.6f * place->getContentSize().height);
        place->addChild(boy);
    }
    // The layer waits unseen until show, and ccTouchBegan turns touches down meanwhile. Only the
    // layer is hidden; the panel itself is ready.
    setVisible(false);
    node->setVisible(true);
    return true;
}

void DailyBonusLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, false);
}

void DailyBonusLayer::onExit()
{
    stopTouches(this);
    for (const char* const sheet : {"dailybonus", "MysteryStore"})
        unloadTextureSheet(sheet);
    m_delegate = nullptr;
    onRemoveMaskLayer(nullptr); // the window can be closed while its tip is open
    CBaseLayer::onExit();
}

Node* DailyBonusLayer::find(int tag) const
{
    return getPanel()->childByTag(tag);
}

engine::MenuItem* DailyBonusLayer::getBtnOK() const
{
    return dynamic_cast<engine::MenuItem*>(findNode(getPanel(), {Buttons, TakeButton}));
}

// What it shows

void DailyBonusLayer::captionButton()
{
    constexpr int fontSize = 13;
    auto* const button = dynamic_cast<engine::MenuItemSprite*>(getBtnOK());
    if (!button)
        return;
    const int gap = bonus().getLoginGapDays();
    // When the longest gap with a price is 3 days, a gap of 1 to 3 offers the restore and 4 the
    // plain claim.
    const bool canRestore = gap >= 1 && gap <= bonus().getMaxGapDays();
    const CFontManager::fontConfig font = fonts().getTabTitleFont(fontSize);
    engine::Label* const caption = menuItemAddFontAndSelected(
        canRestore ? "dailybonus_restore_button" : "daily_reward_button", font.fontFile, font.size, button, true, true);
    if (caption)
        caption->setColor(white);
    // A restore stays open even when today's bonus is claimed.
    button->setEnabled(canRestore || !bonus().getIsDailyBonusGot());
    // Hidden, but still in use: a touch on today's cell activates it in ccTouchEnded.
    button->setVisible(false);
}

void DailyBonusLayer::writeStreaks()
{
    writeStreak(Streak, "daily_bonus_continuous_days", bonus().getContinuousDay());
    writeStreak(BestStreak, "dailybonus_max_login_txt", bonus().getMaxContinuousDay());
}

void DailyBonusLayer::writeStreak(int tag, const char* key, int days)
{
    const Node* const place = find(tag);
    if (!place)
        return;
    // The markup gives the number its own colour and size, and the last tag returns the rest of
    // the sentence to the default.
    const std::string count = "[fontColor=0,102,0][fontSize=16] " + std::to_string(days) + " [any=default]";
    CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    font.color = blue;
    const engine::Size& size = getPanel()->getContentSize();
    FlexibleLabel* const text =
        FlexibleLabel::create(getApp()->getLocalizationManager()->getStringWithString(key, count.c_str()), size, &font);
    text->setPosition(size.width / 2, place->getPositionY());
    // The streaks are written again after a renewal, so the old text goes first; for tag 15 it is
    // found under 115.
    getPanel()->removeChildByTag(FirstText + tag);
    getPanel()->addChild(text, 0, FirstText + tag);
}

void DailyBonusLayer::refreshDay(int index)
{
    constexpr int fontSize = 13;
    Node* const cell = find(FirstDay + index);
    if (!cell)
        return;
    const int today = getToday();
    // On day 7 today is index 1, so the cells run from day 6 to day 10.
    const int day = bonus().getContinuousDay() - today + index;

    if (Node* const title = cell->childByTag(DayTitle))
    {
        CFontManager::fontConfig font = fonts().getTabTitleFont(fontSize);
        font.color = blue;
        title->removeAllChildren();
        addCaption(title,
                   index == today ? Zentik::localized("dailybonus_today")
                                  : getApp()->getLocalizationManager()->getStringWithInt("dailybonus_day_content", day),
                   font);
    }
    // Cells before today ask with a negative number: on day 7 index 0 asks for -1 and, outside the
    // newcomers' series, gets day 6.
    BonusData reward = bonus().getBonusIn(index - today);
    // Looked up again because getBonusIn puts the newcomers' series before special days, while
    // getReward pays the special one. Without a special reward the first choice stays.
    const bool isSpecial = bonus().getSpecialBonus(day, reward);
    if (Node* const holder = cell->childByTag(DayIcon))
    {
        holder->removeAllChildren();
        showIcon(holder, index, reward, isSpecial);
    }
    const bool isGot = isGotBonus(index, today + 1);
    showPart(cell->childByTag(DayCheck), isGot);
    showPart(cell->childByTag(DayGot), isGot);
    showPart(cell->childByTag(DayToday), index == today && !isGot);
}

void DailyBonusLayer::showIcon(Node* holder, int index, const BonusData& reward, bool isSpecial)
{
    constexpr float packageScale = 0.6f;
    // The same choice as in isPaidHere, made for the cell's own day: the last cell holds a package
    // unless the newcomers' series reaches it or a special reward replaces it.
    const bool isPackage = index == dayCount - 1 && !bonus().isNewcomersDay(index - getToday()) && !isSpecial;
    if (!isPackage && DailyBonusControllor::isNumber(reward.getType()))
        return GameUtil::addIconAsync(holder, std::atoi(reward.getType().c_str()));
    Point place;
    const std::string picture = isPackage ? "Discount_novice_01.png" : getIconNameByType(reward.getType(), place);
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(picture.c_str());
    const engine::Size& room = holder->getContentSize();
    icon->setPosition(room.width / 2, room.height / 2);
    if (isPackage)
        icon->setScale(packageScale);
    holder->addChild(icon);
}

void DailyBonusLayer::refreshLayer()
{
    writeStreaks();
    captionButton();
    for (int index = 0; index < dayCount; ++index)
        refreshDay(index);
}

std::string DailyBonusLayer::getIconNameByType(const std::string& type, Point& position)
{
    const RewardKind* const kind = findRewardKind(type);
    // Without a HUD position keeps the caller's value; a kind without a place of its own gets
    // getOPImagePosition.
    if (HUDLayer* const hud = getHUD())
        position = kind && kind->place ? (hud->*kind->place)() : hud->getOPImagePosition();
    // The caller asks for the frame next, so the sheet has to be loaded by now.
    if (kind && kind->sheet)
        getApp()->getTextureManager()->loadTextureSheet(kind->sheet);
    return kind && kind->bonusPicture ? kind->bonusPicture : "icon_greenri.png";
}

// Today's reward

void DailyBonusLayer::onShow()
{
    // While the renewal question is open nothing is claimed, because the answer decides which day
    // of the streak is paid.
    if (!tryToRenew() && !bonus().getIsDailyBonusGot())
        getTodayReward(engine::CallFunction::create({this, &DailyBonusLayer::onTodayClaimed}));
}

void DailyBonusLayer::onTodayClaimed()
{
    if (m_delegate)
        m_delegate->showNextLayer();
}

void DailyBonusLayer::getTodayReward(engine::CallFunction* callback)
{
    constexpr float packageSeconds = 3;
    getApp()->getAudioService()->playEffect("collect_coins.mp3");
    const int day = bonus().getContinuousDay();
    if (DailyBonusControllor::isPaidHere(day))
    {
        // Leaves before claimDailyBonus, so that without a HUD to fly to the bonus stays unclaimed
        // and can be taken later.
        if (!getHUD())
            return;
        flyReward(DailyBonusControllor::getReward(day), callback);
    }
    else
    {
        CLoadingScreen::show(true);
        // The callback comes after three seconds, whether or not the package has arrived.
        // onRequestFinished takes the loading screen away.
        runAction(engine::Sequence::create({engine::Delay::create(packageSeconds), callback}));
    }
    controller().claimDailyBonus(day);
    // A day that is paid here shows its check mark now; a package day only if the answer has
    // already set the flag.
    refreshDay(getToday());
}

void DailyBonusLayer::flyReward(const BonusData& reward, engine::CallFunction* callback)
{
    Point target;
    Node* flying = nullptr;
    if (DailyBonusControllor::isNumber(reward.getType()))
    {
        const Node* const holder = findNode(getPanel(), {FirstDay, DayIcon});
        flying = Node::create();
        flying->setContentSize(holder ? holder->getContentSize() : engine::Size());
        flying->setAnchorPoint({0.5f, 0.5f});
        GameUtil::addIconAsync(flying, std::atoi(reward.getType().c_str()));
        // getTodayReward has checked that there is a HUD; any other caller must do the same.
        target = getHUD()->getGiftBoxPosition();
    }
    else
        flying =
            getApp()->getTextureManager()->spriteWithFrameNameSafe(getIconNameByType(reward.getType(), target).c_str());
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    flying->setPosition(window.width / 2, window.height / 2);
    // A child of the farm, not of this window, so the picture doesn't go away with the window.
    GameScene::sharedInstance()->addChild(flying, BIGGER_ZORDER);
    GameUtil::runRewardFlyToPosition(flying, target, reward.getAmount(), 1, {callback, &engine::CallFunction::execute},
                                     {getHUD(), &HUDLayer::starRemoved});
}

// A broken streak

bool DailyBonusLayer::tryToRenew()
{
    BonusData price;
    // True means that the question has been put and the caller must leave the claim to its answer.
    if (bonus().getLoginGapDays() < 1 || !bonus().getContinueCost(bonus().getLoginGapDays(), price))
        return false;
    const std::string currency = Zentik::localized(("hud_" + price.getType()).c_str());
    const std::string yes = Zentik::localized("yes_button");
    const std::string no = Zentik::localized("no_button");
    const char* const question = Zentik::getFilledText(
        "purchase_continue_days_dailybonus", {std::to_string(bonus().getLastContinuousDay()),
                                              std::to_string(controller().getRenewalPrice().price), currency});
    QMAlertWindow::Show(renewalAlert, question, this, yes.c_str(), nullptr, no.c_str(), price.getType() == "rc");
    return true;
}

void DailyBonusLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // What is claimed on the way to the other farm would be lost with the old data.
    if (!window || window->getTag() != renewalAlert || !isPlayerStillAt(*this))
        return;
    // Closing a panel below could release this layer in the middle of the call.
    const engine::Ref<DailyBonusLayer> keep(this);
    if (index == AlertButtonLeft)
        renew();
    else if (index == AlertButtonRight)
    {
        // Giving up clears the gap, so onShow gets past tryToRenew and can claim the reward of the
        // short streak.
        controller().renewContinueDays(false);
        refreshLayer();
        onShow();
    }
}

void DailyBonusLayer::renew()
{
    const PayMethod price = controller().getRenewalPrice();
    if (price.currency == kPropertyInvaild)
        return;
    if (!checkFunds(price))
        return GameScene::sharedInstance()->closePanel("CalendarSignInLayer");
    // With a streak of 1 and an old one of 4 today becomes day 5, so onShow may now claim a
    // package instead of a plain reward. If the payment fails, the gap stays and onShow asks
    // again.
    controller().renewContinueDays(true);
    refreshLayer();
    onShow();
}

// Touches and buttons

bool DailyBonusLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return isVisible();
}

void DailyBonusLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    const engine::Ref<DailyBonusLayer> keep(this);
    engine::MenuItem* const button = getBtnOK();
    if (button && !bonus().getIsDailyBonusGot() && containsTouchLocation(touch, find(FirstDay + getToday())))
        button->activate();
}

void DailyBonusLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    const int tag = button ? button->getTag() : 0;
    // When the renewal question opens, the button falls through to the next check and ends there.
    // Otherwise it claims, or closes the window if the bonus is claimed already.
    if (tag == TakeButton && !tryToRenew())
        return bonus().getIsDailyBonusGot() ? close() : onShow();
    if (tag != TipButton)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    farm->addChild(MaskLayer::node(), BIG_ZORDER, maskTag);
    const engine::MenuHandler removeMask{this, &DailyBonusLayer::onRemoveMaskLayer};
    const auto tip = engine::Ref<TipUiUtils>::adopt(
        new TipUiUtils(Zentik::localized("dailybonus_tip_txt"), removeMask, removeMask, false, 0, nullptr));
    tip->setAnchorPoint({0.5f, 0.5f});
    farm->addChild(tip.get(), BIG_ZORDER + 1);
}

void DailyBonusLayer::onRemoveMaskLayer(engine::Object*)
{
    if (GameScene::hasInstance())
        GameScene::sharedInstance()->removeChildByTag(maskTag, true);
}

// Coming and going

void DailyBonusLayer::show()
{
    setVisible(true);
    // Starts above its home: with a layer height of 320 the panel comes down from 480.
    getPanel()->setPosition(m_home.x, 1.5f * getContentSize().height);
    getPanel()->runAction(
        engine::Sequence::create({engine::MoveTo::create(slideSeconds, m_home),
                                  engine::CallFunction::create({this, &DailyBonusLayer::afterShow})}));
}

void DailyBonusLayer::close()
{
    playClick();
    hide();
}

void DailyBonusLayer::hide()
{
    // Back to the height where show begins. The layer stays visible until the slide ends, so that
    // the panel can be seen leaving.
    getPanel()->runAction(
        engine::Sequence::create({engine::MoveTo::create(slideSeconds, {m_home.x, 1.5f * getContentSize().height}),
                                  engine::CallFunction::create({this, &DailyBonusLayer::afterHide})}));
}

void DailyBonusLayer::afterHide()
{
    setVisible(false);
    // Comes last, because the scene may let go of this layer here.
    GameScene::sharedInstance()->closeDailyBonusLayer(false);
}
