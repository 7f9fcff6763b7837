/*
 * Offers the reward of the month before, for a price, as long as the controller allows it.
 * initLastMonthReward notes in m_isLastMonthOffered whether there is an offer, and the picture,
 * the countdown and the closing step depend on that flag. A press buys at once when the price is
 * low, or goes through an alert whose answer comes back to clickedButtonAtIndex; both ways end in
 * buyLastMonthReward. A purchase and an offer that has run out both finish in closeLastMonthOffer,
 * which leads back to the current month.
 */
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarLayer.h"
#include "Game/Daily/Calendar/CalendarPart.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CellParts.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <array>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
// Green marks the chosen tab, the number in an offer line and the countdown digits; white is for
// the tab that isn't chosen.
constexpr engine::Color3B green{0, 102, 0};
constexpr engine::Color3B white{255, 255, 255};

CalendarController* calendar()
{
    return controllers()->getCalendarController();
}

// Worked out anew at each call from the days still without a reward, so the question and the
// purchase both ask the controller.
int getLastMonthPrice()
{
    return CalendarController::getPriceOfDays(calendar()->getLastMonthUnRewardDays());
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}
}

void CalendarLayer::initLastMonthReward()
{
    constexpr int tabSize = 16;
    constexpr float captionWidth = 0.7f;
    m_isLastMonthOffered = calendar()->isLastMonthRewardOffered();
    Node* const tab = find(CalendarPart::LastMonth);
    Node* const view = find(CalendarPart::LastMonthView);
    // Stands before the return, so that the tab is hidden when there is no offer.
    show(CalendarPart::LastMonthBack, m_isLastMonthOffered);
    show(CalendarPart::LastMonth, m_isLastMonthOffered);
    if (!m_isLastMonthOffered || !tab || !view)
        return;
    const CFontManager::fontConfig font = fonts().getPanelTitleFont(fonts().getFontSize(tabSize), true);
    const engine::Size& size = tab->getContentSize();
    // The tag set here lets showLastMonth find the caption and recolour it.
    if (Node* const caption =
            addCaption(tab, Zentik::localized("calendar_last_month"), {font.fontFile, font.size, white},
                       {size.width / 2, size.height / 2}, captionWidth * size.width))
        caption->setTag(CalendarPart::LastMonthCaption);

    writeOffer(0, "calendar_last_reward_1", std::to_string(calendar()->getLastMonthUnRewardDays()));
    writeOffer(1, "calendar_last_reward_2", getPriceText({kPropertyRc, getLastMonthPrice()}));
    if (Node* const mark = view->childByTag(CalendarPart::ClaimedMark))
        mark->setVisible(false);
    const Node* const menu = view->childByTag(CalendarPart::ClaimMenu);
    if (auto* const claim =
            menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(CalendarPart::Claim)) : nullptr)
    {
        const CFontManager::fontConfig button = fonts().getButtonFont(13);
        menuItemAddFontAndSelected("calendar_reward_claim", button.fontFile, button.size, claim, true, true);
        claim->setTarget({this, &CalendarLayer::pressLastMonthReward});
    }
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(calendar()->getLastMonthRewardID(), true, "item", 3);
    // As with the big reward, a missing path means a waiting animation until internetImageReady
    // delivers the picture.
    if (path)
        showLastMonthPicture(path);
    else
        FX::addWaittingAnimation(view, view->getContentSize().width / 2, view->getContentSize().height / 2);
}

/// One line, with the number in a colour of its own where the text has its placeholder.
void CalendarLayer::writeOffer(int line, const char* key, const std::string& value)
{
    constexpr float sideSize = 0.8f;
    constexpr float gap = 3;
    constexpr float margin = 10;
    constexpr size_t placeholderLength = 2;
    Node* const box = find(CalendarPart::LastMonthView, CalendarPart::OfferText);
    if (!box)
        return;
    const std::string text = Zentik::localized(key);
    // Without a '%' find gives npos, which min turns into the text's length: the whole text
    // becomes the first part and the last is empty. "Missed %d days" is cut at 7 and goes on from
    // 9, giving "Missed " and " days".
    const size_t cut = std::min(text.find('%'), text.size());
    const std::string parts[] = {text.substr(0, cut), value,
                                 text.substr(std::min(text.size(), cut + placeholderLength))};
    const CFontManager::fontConfig font = fonts().getDialogTitleFont();
    const auto& screen = *getApp()->getGraphicsContext();
    std::array<Label*, 3> labels{};
    // Starts with the two gaps between three labels, so that the sum ends as the width of the
    // whole line.
    float width = 2 * screen.adjustedScale(gap);
    for (int i = 0; i < 3; ++i)
    {
        const auto size = static_cast<float>(font.size);
        labels[i] = Label::create(parts[i], font.fontFile, i == 1 ? size : sideSize * size);
        labels[i]->setColor(i == 1 ? green : font.color);
        // With the anchor at the left middle, place is the left end of a label and the middle of
        // the line.
        labels[i]->setAnchorPoint({0, 0.5f});
        width += labels[i]->getContentSize().width;
    }
    const engine::Size& room = box->getContentSize();
    const float lineHeight = labels[1]->getContentSize().height;
    Point place((room.width - width) / 2,
                room.height - screen.adjustedScale(margin) - (static_cast<float>(line) + 0.5f) * lineHeight);
    for (Label* const label : labels)
    {
        label->setPosition(place);
        box->addChild(label);
        place.x += label->getContentSize().width + screen.adjustedScale(gap);
    }
}

void CalendarLayer::showLastMonthPicture(const std::string& path)
{
    constexpr float width = 60;
    Node* const view = find(CalendarPart::LastMonthView);
    // internetImageReady calls this without looking at the offer, so the check is made here; a
    // second picture is refused too.
    Sprite* const picture = m_lastMonthPicture || !m_isLastMonthOffered ? nullptr : Sprite::create(path);
    if (!view || !picture)
        return;
    FX::delWaittingAnimation(view);
    const engine::Size& room = m_root->getContentSize();
    picture->setPosition(0.5f * room.width, 0.46f * room.height);
    // The scale depends on the content scale factor: a picture 120 wide gets 60 / 120 * 2 / 2 =
    // 0.5 at factor 2, and 1 at factor 1.
    picture->setScale(width / picture->getContentSize().width * 2 /
                      engine::Director::instance()->getContentScaleFactor());
    view->addChild(picture);
    m_lastMonthPicture = picture;
}

void CalendarLayer::showLastMonth(bool shown)
{
    // The flag outlives this call: updateCumulativeProgress hides the bar while it is set, and the
    // countdown skips its digits while it isn't.
    m_isLastMonthShown = shown;
    show(CalendarPart::LastMonthView, shown);
    for (const int tag : {static_cast<int>(CalendarPart::Days), static_cast<int>(CalendarPart::ThisMonthDecoration),
                          static_cast<int>(CalendarPart::OtherDecoration), static_cast<int>(CalendarPart::Cumulative)})
        show(tag, !shown);
    show(CalendarPart::Unused, false);
    const auto paint = [this](int tab, int caption, bool isChosen)
    {
        if (auto* const label = dynamic_cast<Label*>(find(tab, caption)))
            setLetterColor(*label, isChosen ? green : white);
    };
    paint(CalendarPart::ThisMonth, CalendarPart::ThisMonthCaption, !shown);
    paint(CalendarPart::LastMonth, CalendarPart::LastMonthCaption, shown);
    refreshBtnOk();
}

void CalendarLayer::updateLastMonthCountDown()
{
    constexpr int digitTag = 11;
    constexpr int minute = 60;
    constexpr int hour = 60 * minute;
    constexpr int day = 24 * hour;
    if (!m_isLastMonthOffered)
        return;
    // Asks the controller again, so an offer that ends while the window is open is taken down
    // here, even if its view is hidden.
    if (!calendar()->isLastMonthRewardOffered())
        return closeLastMonthOffer();
    const Node* const boxes = find(CalendarPart::LastMonthView, CalendarPart::CountDown);
    if (!boxes || !m_isLastMonthShown)
        return;
    const int left =
        calendar()->getLastMonthRewardLimitSecs() - static_cast<int>(QMGameStateController::getServerTime());
    // For example, 93784 seconds give 1 day, 2 hours, 3 minutes and 4 seconds.
    const int numbers[] = {left / day, left / hour % 24, left / minute % 60, left % minute};
    // Eight boxes with tags 1 to 8 hold two digits per number: even i is the tens, odd i the
    // units, so 2 hours fill boxes 3 and 4 with 0 and 2. The days must stay below 100 to fit.
    for (int i = 0; i < 8; ++i)
    {
        Node* const box = boxes->childByTag(i + 1);
        if (!box)
            continue;
        const std::string digit = std::to_string(i % 2 ? numbers[i / 2] % 10 : numbers[i / 2] / 10);
        // Labels are made on the first pass and found by their tag afterwards, so that repeated
        // calls don't stack them.
        if (auto* const known = dynamic_cast<Label*>(box->childByTag(digitTag)))
        {
            known->setString(digit);
            continue;
        }
        const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
        Label* const label = Label::create(digit, font.fontFile, static_cast<float>(font.size));
        label->setColor(green);
        // Puts the label left of the box's centre by a twentieth of its own width.
        label->setAnchorPoint({0.55f, 0.5f});
        label->setPosition(box->getContentSize().width / 2, box->getContentSize().height / 2);
        box->addChild(label, 0, digitTag);
    }
}

void CalendarLayer::pressLastMonthReward(engine::Object*)
{
    constexpr int mostWithoutQuestion = 4;
    constexpr int tag = 5642555;
    const int price = getLastMonthPrice();
    // A price of 4 is taken without asking; 5 brings up the question.
    if (price <= mostWithoutQuestion)
        return buyLastMonthReward();
    const std::string text = Zentik::getFilledText("calendar_buy_reward_confirmation", {std::to_string(price)});
    QMAlertWindow* const alert =
        QMAlertWindow::create(text.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"));
    alert->showIcon(IconType_RC);
    alert->setTag(tag);
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER);
}

void CalendarLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index == AlertButtonOk)
        buyLastMonthReward();
}

void CalendarLayer::buyLastMonthReward()
{
    // The alert may have stood open until the offer ended, so it is checked again. The money goes
    // last in the condition, so nothing is deducted for an offer that is over.
    if (!calendar()->isLastMonthRewardOffered() || !deductMoney(getLastMonthPrice(), m_lastMonthPicture))
        return;
    getApp()->getAudioService()->playEffect("collectRewardfromBoard.mp3");
    if (m_lastMonthPicture)
    {
        // The flight starts while the view is still up; closeLastMonthOffer hides it right after.
        FlyExplosion::runStarsExplosion(m_lastMonthPicture->convertToWorldSpaceAR({}));
        flyToGiftBox(m_lastMonthPicture);
    }
    calendar()->takeLastMonthReward();
    closeLastMonthOffer();
}

void CalendarLayer::closeLastMonthOffer()
{
    // A purchase and the countdown can both lead here, and a second call does nothing.
    if (!m_isLastMonthOffered)
        return;
    m_isLastMonthOffered = false;
    show(CalendarPart::LastMonthBack, false);
    show(CalendarPart::LastMonth, false);
    showLastMonth(false);
}
