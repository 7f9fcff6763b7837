/*
 * Shows the reward for a fully signed month, sells the days that are missing, and flies the reward
 * away once it is taken. The picture is added at once when its file is at hand, or later through
 * internetImageReady. checkBigReward takes the reward directly for a complete month and otherwise
 * offers a purchase, which ends in the same takeBigReward. From there m_bigRewardCurrency carries
 * the amount across the animation to onBigRewardArrived.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Daily/Calendar/CalendarCell.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarLayer.h"
#include "Game/Daily/Calendar/CalendarPart.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <utility>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
enum Target
{
    Currency = 1,
    GiftBox = 3
};

CalendarController* calendar()
{
    return controllers()->getCalendarController();
}
}

void CalendarLayer::initBigReward()
{
    Node* const area = find(CalendarPart::Cumulative, CalendarPart::BigReward);
    if (!area)
        return;
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(calendar()->getBigRewardID(), true, "item", 3);
    const engine::Size& size = area->getContentSize();
    // Without a path the waiting animation stands in until internetImageReady brings the file;
    // showBigReward then removes it.
    if (path)
        showBigReward(path);
    else
        FX::addWaittingAnimation(area, size.width / 2, size.height / 2);
}

void CalendarLayer::showBigReward(const std::string& path)
{
    constexpr float width = 30;
    Node* const area = find(CalendarPart::Cumulative, CalendarPart::BigReward);
    // A picture that is already there stops a second one, and a path that gives no sprite leaves
    // the waiting animation in place.
    Sprite* const picture = m_bigReward ? nullptr : Sprite::create(path);
    if (!area || !picture)
        return;
    FX::delWaittingAnimation(area);
    // The scale gives the picture a fixed width: if adjustedScale(30) is 60, a picture 120 wide
    // gets 60 / 120 = 0.5.
    picture->setScale(getApp()->getGraphicsContext()->adjustedScale(width) / picture->getContentSize().width);
    const engine::Size& size = area->getContentSize();
    picture->setPosition(size.width / 2, size.height / 2);
    area->addChild(picture);
    m_bigReward = picture;
}

void CalendarLayer::internetImageReady(const char* path, const char* name, const char*)
{
    if (!path || !name)
        return;
    // The name is compared with the item's ID in decimal digits. Both rewards are tested, since
    // one item may serve for both months.
    if (std::to_string(calendar()->getBigRewardID()) == name)
        showBigReward(path);
    if (std::to_string(calendar()->getLastMonthRewardID()) == name)
        showLastMonthPicture(path);
}

void CalendarLayer::checkBigReward()
{
    if (calendar()->isBigRewardTooked())
        return;
    // Set before the outcome is known, so declining the offer also leaves the month settled.
    m_isMonthSettled = true;
    if (isMonthComplete())
        return takeBigReward();
    if (!m_delegate)
        return;
    const int missed = getMissedCount();
    const std::string price = std::to_string(CalendarController::getPriceOfDays(missed));
    const auto tip = engine::Ref<TipUiUtils>::adopt(
        new TipUiUtils(Zentik::getFilledText("calendar_costRc_bigReward", {std::to_string(missed), price}),
                       {this, &CalendarLayer::buyMissedDays}, {}, true, 1, nullptr));
    MaskLayer* const mask = MaskLayer::create();
    mask->setScale(3);
    tip->addChild(mask, -1);
    m_delegate->addChild(tip.get(), BIG_ZORDER);
}

void CalendarLayer::buyMissedDays(engine::Object*)
{
    // The count is taken afresh, as the tip may have stood open for a while. deductMoney comes
    // last in the condition, so nothing is charged when no day is missing or the reward is already
    // taken.
    const int missed = getMissedCount();
    if (missed < 1 || calendar()->isBigRewardTooked() ||
        !deductMoney(CalendarController::getPriceOfDays(missed), nullptr))
        return;
    calendar()->signMissedDays();
    // Days count from 1, and a day without a cell is skipped.
    for (int day = 1; day <= getMonthDayCount(); ++day)
        if (CalendarCell* const cell = getCell(day))
            cell->retrieveRewardByRc(false);
    updateCumulativeProgress();
    takeBigReward();
}

void CalendarLayer::takeBigReward()
{
    m_isMonthSettled = true;
    if (calendar()->isBigRewardTooked())
        return;
    m_bigRewardCurrency = calendar()->takeBigReward();
    flyBigReward();
    if (m_delegate)
        m_delegate->playAnim("2idle_got1");
    updatePhases();
}

/// A copy grows in the middle of the window and flies to where the reward went.
void CalendarLayer::flyBigReward()
{
    constexpr float delay = 0.1f;
    constexpr float seconds = 1;
    constexpr float growth = 1.5f;
    if (!m_bigReward)
        return;
    Sprite* const flying = Sprite::create(m_bigReward->getDisplayFrame());
    flying->setScale(m_bigReward->getScale());
    // The copy has another parent than the picture, so the position goes through world
    // coordinates.
    flying->setPosition(convertToNodeSpace(m_bigReward->convertToWorldSpaceAR({})));
    // The tag is how onBigRewardArrived finds the copy again.
    addChild(flying, BIG_ZORDER, CalendarPart::BigReward);
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    const Point middle = convertToNodeSpace({window.width / 2, window.height / 2});
    // Two actions run side by side: after 0.1 seconds the copy grows to 1.5 times its scale while
    // it moves to the middle, and the callback follows the growth at 1.1 seconds.
    flying->runAction(engine::Sequence::create(
        {engine::Delay::create(delay),
         engine::Ease::create(engine::ScaleBy::create(seconds, growth), engine::Curve::BackOut),
         engine::CallFunction::create({this, &CalendarLayer::onBigRewardArrived})}));
    flying->runAction(
        engine::Sequence::create({engine::Delay::create(delay), engine::MoveTo::create(seconds, middle)}));
}

void CalendarLayer::onBigRewardArrived()
{
    // This reference keeps the copy alive between removeFromParent and the scene's addChild.
    const engine::Ref<Node> flying = childByTag(CalendarPart::BigReward);
    if (!flying)
        return;
    getApp()->getAudioService()->playEffect("collect_barngift.mp3");
    // Taken before the copy leaves its parent, since the conversion depends on it.
    const Point place = flying->convertToWorldSpaceAR({});
    flying->removeFromParent();
    flying->setPosition(place);
    GameScene::sharedInstance()->addChild(flying.get());
    FlyExplosion* const flight = FlyExplosion::create(place);
    flight->setupStar();
    flight->fly(flying.get(), m_bigRewardCurrency > 0 ? Currency : GiftBox);
    // The exchange clears the amount, so it is announced once; zero means there is no currency to
    // announce.
    if (m_bigRewardCurrency > 0)
        getApp()->getEventCenter()->sigRCAdded(std::exchange(m_bigRewardCurrency, 0));
}
