/*
 * Fills one card of the fishing book for a species and lets its picture turn over. setFishConfig
 * wipes the card through clearCell, adds the picture and the hook, then shows either the records
 * with their stars or, when all levels are finished and the reward is still waiting, the reward
 * with its button. Taking it brings the records back after a second. A turn has two halves, with
 * the sides exchanged while the picture has no width, and it can be reversed midway.
 */
#include "Game/Fishing/Panels/CFishingAchievementCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Panels/CFishingAchievementLayer.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr engine::Color3B brown = {137, 34, 17};
constexpr engine::Color3B green = {6, 85, 0};
constexpr engine::Color3B white = {255, 255, 255};
constexpr int starCount = 3;
constexpr float turnTime = 0.2f; ///< for half of it
constexpr int turnTag = 16;

// Tags of the areas that the card brings along, through which getPart finds them.
enum Part : int
{
    PartFish = 0,
    PartHook = 1,
    PartCaught = 2,
    PartBestCatch = 3,
    PartBiggestCatch = 4
};

/// Of the card, while the reward waits.
enum RewardTag : int
{
    // The numbers go on after those of the parts, because both are children of the same card and
    // clearCell removes these by tag.
    RewardStar = 5,
    RewardIcon = 6,
    RewardAmount = 7,
    RewardButton = 8
};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

int textSize(float size)
{
    return static_cast<int>(hud::adjusted(size));
}

/// With the largest scale that keeps it within the box.
Sprite* makeFitted(const char* frame, const Size& box)
{
    Sprite* const sprite = makeSprite(frame);
    const Size& size = sprite->getContentSize();
    // The tighter side decides: a picture of 100 by 50 in a box of 30 by 30 gets min(0.3, 0.6) =
    // 0.3 and becomes 30 by 15.
    sprite->setScale(std::min(box.width / size.width, box.height / size.height));
    return sprite;
}

/// What a species with all stars pays: coins, where the book has both.
struct BookReward
{
    int amount = 0;
    const char* icon = "icon_coins.png";
    const char* currency = " Coins";

    explicit BookReward(const CFishConfig& fish) : amount(fish.getAchievementRewardCoins())
    {
        if (amount > 0)
            return;
        // Reached when the species pays no coins. Icon and currency have to change together with
        // the amount, and the amount can still be zero, which addRewardView checks for itself.
        amount = fish.getAchievementRewardRC();
        icon = "icon_rc0.png";
        currency = " RC";
    }
    std::string getText() const { return "x " + std::to_string(amount); }
};
}

/// One of the three lines with stars.
struct CFishingAchievementCell::Record
{
    int part;
    const char* title;
    std::string value; ///< empty for none yet
    // How many stars are gold, counted from the left. Zero or less gives none, and more than
    // starCount gives no more than all of them.
    int level;
    bool isNewLevel;
};

CFishingAchievementCell* CFishingAchievementCell::create(Node* card, CFishingAchievementLayer* book)
{
    return engine::make<CFishingAchievementCell>(card, book);
}

CFishingAchievementCell::CFishingAchievementCell() = default;

CFishingAchievementCell::~CFishingAchievementCell() = default;

bool CFishingAchievementCell::init(Node* card, CFishingAchievementLayer* book)
{
    if (!Node::init() || !card)
        return false;
    m_book = book;
    m_card = card;
    card->setPosition(0, 0);
    addChild(card);
    setContentSize(card->getContentSize());
    // The other methods use these areas without a null check, so a card that lacks one is refused
    // here.
    for (const int part : {PartFish, PartHook, PartCaught, PartBestCatch, PartBiggestCatch})
        if (!getPart(part))
            return false;
    // The cell starts hidden and blank until setFishConfig gives it a species.
    clearCell();
    return true;
}

Node* CFishingAchievementCell::getPart(int part) const
{
    return m_card->childByTag(part);
}

CFishConfig* CFishingAchievementCell::getFishConfig() const
{
    return m_fish.get();
}

CFishHistory* CFishingAchievementCell::getHistory() const
{
    // Null for a blank card as well, so callers needn't test m_fish first.
    return m_fish ? fishingContext().getFishHistory(m_fish->getId()) : nullptr;
}

bool CFishingAchievementCell::hasGotReward()
{
    const CFishHistory* const history = getHistory();
    return history && history->getHasGotReward();
}

void CFishingAchievementCell::clearCell()
{
    Node* const fish = getPart(PartFish);
    // A turn that is cut short leaves the picture narrowed, so its width is reset along with
    // stopping the action.
    fish->stopActionsByTag(turnTag);
    fish->setScaleX(1);
    // The picture's area isn't emptied like the other parts, because its child with tag 0 belongs
    // to the card and is shown again for the next species. Each pointer may be empty, for instance
    // m_back before the first turn.
    for (Node* const node : std::initializer_list<Node*>{m_name.get(), m_icon.get(), m_back.get()})
        if (node)
            node->removeFromParent();
    for (const int part : {PartHook, PartCaught, PartBestCatch, PartBiggestCatch})
        getPart(part)->removeAllChildren();
    for (const int tag : {RewardStar, RewardIcon, RewardAmount, RewardButton})
        m_card->removeChildByTag(tag);
    // Drops a waiting removeRewardView, which would otherwise add a second set of records to the
    // species that comes next.
    unscheduleAll();
    m_card->setVisible(false);
    m_fish = nullptr;
    m_isTurning = false;
    m_isFrontShown = true;
}

void CFishingAchievementCell::setFishConfig(CFishConfig* config, bool animate)
{
    clearCell();
    // Null leaves the card blank and hidden, as on a last spread with fewer than four species.
    if (!config)
        return;
    m_fish = config;
    m_card->setVisible(true);
    // A turn hides the hook and the picture's own child, and clearCell doesn't bring them back, so
    // a card cleared while its back showed needs both lines.
    getPart(PartHook)->setVisible(true);
    hud::show(getPart(PartFish)->childByTag(0), true);
    addFish();
    addHook();
    // The reward takes the place of the records just while it waits to be taken. A species without
    // history goes on to records with dashes and levels worked out from zero.
    if (getHistory() && m_fish->hasFinishedAllLevel(getHistory()) && !hasGotReward())
        return addRewardView();
    const CFishingState* const cast = fishingContext().getFishingState();
    // The layer asks for animation for the whole spread, but new stars pop up on the card of the
    // fish from the current cast alone.
    addRecords(animate && cast && cast->getFish() && cast->getFish()->getConfig() == m_fish.get());
}

// Fish and hook

void CFishingAchievementCell::addFish()
{
    Node* const area = getPart(PartFish);
    const Size& size = area->getContentSize();
    const CFontManager::fontConfig font = fonts().getItemNameFont(10);
    m_name = addCaption(area, m_fish->getName(), {font.fontFile, font.size, brown},
                        {0.5f * size.width, 0.85f * size.height}, Size(0.8f * size.width, 0.3f * size.height));
    IconNode* const icon = IconNode::create({0.9f * size.width, 0.6f * size.height});
    icon->setPosition(0.5f * size.width, 0.4f * size.height);
    area->addChild(icon, 1);
    m_icon = icon;
    icon->setIcon(IconType_Item, m_fish->getId());
    // The shape is darkened on the sprite itself, which the icon hands over when it has one, so
    // paintFish is passed as a callback instead of being called here.
    icon->whenReady({this, &CFishingAchievementCell::paintFish});
}

/// A dark shape stands for what the player hasn't caught yet.
void CFishingAchievementCell::paintFish(Sprite* picture)
{
    const CFishHistory* const history = getHistory();
    if (history && history->getTotalCaughtCount() > 0)
        return;
    picture->setColor({50, 50, 50});
    // Without the shader program the dark tint has to do.
    if (engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("draw_papercut"))
        picture->setShaderProgram(program);
}

void CFishingAchievementCell::addHook()
{
    Node* const area = getPart(PartHook);
    const Size& size = area->getContentSize();
    IconNode* const icon = IconNode::create(size * 0.8f);
    icon->setIcon(IconType_Item, m_fish->getFishhookId());
    icon->setPosition(size.width / 2, size.height / 2);
    area->addChild(icon);
}

// Records and their stars

void CFishingAchievementCell::addRecords(bool animate)
{
    const CFishHistory* const history = getHistory();
    const int caught = history ? history->getTotalCaughtCount() : 0;
    const int taps = history ? history->getMinTappedCount() : 0;
    const float weight = history ? history->getMaxWeight() : 0;
    // The level-up flags belong to the current cast, so they are left unread unless animation was
    // asked for.
    const CFishingState* const cast = animate ? fishingContext().getFishingState() : nullptr;
    // Zero or less becomes an empty string, which addRecord prints as two dashes.
    const auto number = [](int value) { return value > 0 ? std::to_string(value) : std::string(); };
    addRecord({PartCaught, "Fishing_info_caught", number(caught), m_fish->getCaughtLevel(caught),
               cast && cast->getIsCaughtCountLevelup()});
    addRecord({PartBestCatch, "Fishing_book_taps", number(taps), m_fish->getBestCatchLevel(taps),
               cast && cast->getIsTapLevelup()});
    addRecord({PartBiggestCatch, "Fishing_book_size", weight > 0 ? CFishingAchievementLayer::getWeightText(weight) : "",
               m_fish->getWeightLevel(weight), cast && cast->getIsWeightLevelup()});
}

void CFishingAchievementCell::addRecord(const Record& record)
{
    Node* const area = getPart(record.part);
    // addRewardView may have hidden this area, and this is what shows it again once the reward is
    // taken.
    area->setVisible(true);
    const Size& size = area->getContentSize();
    const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    const auto addLine = [&](const char* text, float height, float width, const engine::Color3B& color)
    {
        Label* const label = addCaption(area, text, {font.fontFile, textSize(9), color},
                                        {0.05f * size.width, height * size.height}, width * size.width);
        label->setAnchorPoint({0, 0.5f});
    };
    addLine(localized(record.title), 0.75f, 0.8f, brown);
    // The value gets half the width, less than the title above it, because the stars stand to the
    // right at about the same height.
    addLine(record.value.empty() ? "--" : record.value.c_str(), 0.25f, 0.5f, green);
    addStars(area, record.level, record.isNewLevel);
}

void CFishingAchievementCell::addStars(Node* area, int level, bool animate)
{
    const Size& size = area->getContentSize();
    Sprite* gold = nullptr;
    for (int i = 0; i < starCount; ++i)
    {
        Sprite* const star = makeSprite("achievementicon_star1.png");
        const Size& room = star->getContentSize();
        // In an area of 200 by 50 with a star image of 40 by 40 the height decides: min(1.875,
        // 0.75) = 0.75. A star is then 30 wide, and counting back from the right edge puts the
        // three centres at 113, 146 and 179.
        const float scale = std::min(0.45f * size.width / (1.2f * room.width), 0.6f * size.height / room.height);
        const float width = scale * room.width;
        star->setScale(scale);
        star->setPosition(size.width - 1.1f * width * static_cast<float>(starCount - 1 - i) - 0.7f * width,
                          0.3f * size.height);
        area->addChild(star, 0, i);
        if (i >= level)
            continue;
        // The gold star is a child of the empty one, so it inherits the scale and is placed in
        // unscaled coordinates. After the loop, gold points to the highest star reached: with
        // level 2 that is the second.
        gold = makeSprite("achievementicon_star0.png");
        gold->setPosition(room.width / 2, room.height / 2);
        star->addChild(gold);
    }
    // Below level 1 there is no gold star to animate, whatever the cast says.
    if (!animate || !gold)
        return;

    // The new star pops up and sheds a second one, which fades.
    constexpr float popTime = 0.3f;
    constexpr float popped = 1.5f;
    // It grows from nothing to 1.5 in 0.3 seconds, holds for 0.1 and drops quickly to its normal
    // size.
    gold->setScale(0);
    gold->runAction(engine::Sequence::create(
        {engine::Ease::create(engine::ScaleTo::create(popTime, popped), engine::Curve::In, 2),
         engine::Delay::create(0.1f), engine::Ease::create(engine::ScaleTo::create(0.05f, 1), engine::Curve::In, 5)}));
    // This one hangs beside the gold star, not on it, or the two scales would multiply. It stays
    // invisible for the 0.3 seconds in which the star grows, then spreads from 1.5 to 2 while
    // fading, and removes itself at the end.
    Sprite* const sparkle = makeSprite("achievementicon_star0.png");
    sparkle->setPosition(gold->getPosition());
    sparkle->setScale(popped);
    sparkle->setOpacity(0);
    gold->getParent()->addChild(sparkle, 2);
    sparkle->runAction(engine::Sequence::create(
        {engine::Delay::create(popTime), engine::FadeTo::create(0, 96),
         engine::Parallel::create({engine::Sequence::create({engine::ScaleTo::create(0.5f, popped + 0.5f),
                                                             engine::ScaleTo::create(0.2f, popped + 0.4f)}),
                                   engine::FadeTo::create(0.6f, 0)}),
         engine::RemoveSelf::create()}));
}

// The reward

void CFishingAchievementCell::addRewardView()
{
    // The areas are hidden but stay in the card, because removeRewardView fills them with the
    // records later.
    for (const int part : {PartCaught, PartBestCatch, PartBiggestCatch})
        getPart(part)->setVisible(false);
    const BookReward reward(*m_fish);
    if (reward.amount < 1)
        return;
    const Size& size = m_card->getContentSize();
    const Point place(0.58f * size.width, 0.6f * size.height);
    Sprite* const star = makeFitted("quest_star1.png", {0.3f * size.width, 0.5f * size.height});
    star->setPosition(place);
    m_card->addChild(star, 1, RewardStar);
    // Half the star's box in both directions and the same centre, so the star frames it. getReward
    // also takes this icon as the sign that a reward can still be had.
    Sprite* const icon = makeFitted(reward.icon, {0.15f * size.width, 0.25f * size.height});
    icon->setPosition(place);
    m_card->addChild(icon, 1, RewardIcon);
    const CFontManager::fontConfig font = fonts().getSubStatNumberFont();
    addCaption(m_card.get(), reward.getText(), {font.fontFile, textSize(15), font.color},
               {0.82f * size.width, 0.5f * size.height}, 0.25f * size.width)
        ->setTag(RewardAmount);

    engine::MenuItemSprite* const button =
        engine::MenuItemSprite::create(makeSprite("button_green1.png"), makeSprite("button_green1.png"), nullptr,
                                       {this, &CFishingAchievementCell::getReward});
    const CFontManager::fontConfig buttonFont = fonts().getButtonFont(13);
    menuItemAddFontAndSelected("Fishing_get_reward", buttonFont.fontFile, buttonFont.size, button, true, true);
    button->setScale(0.8f);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0.72f * size.width, 0.2f * size.height);
    menu->addChild(button);
    m_card->addChild(menu, 1, RewardButton);
}

void CFishingAchievementCell::getReward(engine::Object*)
{
    constexpr float showTime = 1;
    Node* const icon = m_card->childByTag(RewardIcon);
    // The icon is removed below at once, so a second tap within the closing second stops here,
    // whether or not the history has changed by then.
    if (!getHistory() || hasGotReward() || !icon)
        return;
    const BookReward reward(*m_fish);
    fishing().getAchievementReward(m_fish->getId());
    // The label appears where the icon is, so this has to come before the icon is removed.
    if (m_book)
        QMAnimation::showAnimatedLabel("+" + std::to_string(reward.amount) + reward.currency,
                                       m_card->convertToWorldSpace(icon->getPosition()), white, m_book.get());
    m_card->removeChildByTag(RewardIcon);
    m_card->removeChildByTag(RewardButton);
    if (m_back)
        m_back->removeFromParent(); // the next turn tells that the reward is taken
    // The star and the amount stay for this second. If the card gets another species meanwhile,
    // clearCell cancels the call.
    scheduleOnce({this, &CFishingAchievementCell::removeRewardView}, showTime);
}

void CFishingAchievementCell::removeRewardView(float)
{
    m_card->removeChildByTag(RewardStar);
    m_card->removeChildByTag(RewardAmount);
    // The stars were earned earlier, so they appear without the pop.
    addRecords(false);
}

// The picture turns

void CFishingAchievementCell::turn(float delay, float seconds, float scale, void (CFishingAchievementCell::*done)())
{
    // Just the width changes while the height stays 1, which looks like a turn about an upright
    // axis. The tag lets fishPanelStartTurn and clearCell stop a turn without touching other
    // actions.
    engine::Action* const action =
        engine::Sequence::create({engine::Delay::create(delay), engine::ScaleTo::create(seconds, scale, 1),
                                  engine::CallFunction::create({this, done})});
    action->setTag(turnTag);
    getPart(PartFish)->runAction(action);
}

void CFishingAchievementCell::fishPanelStartTurn(bool back)
{
    constexpr float pause = 0.05f;
    if (!m_fish)
        return;
    if (!m_isTurning)
    {
        // The side asked for already shows, so there is nothing to turn. The layer relies on this
        // when it lets go of a card that was never turned.
        if (back != m_isFrontShown)
            return;
        m_isTurning = true;
        // The hook stays away for as long as the back shows; fishPanelEndTurn returns it together
        // with the front.
        getPart(PartHook)->setVisible(false);
        return turn(0, turnTime, 0, &CFishingAchievementCell::fishPanelMiddleTurn);
    }
    // A request during a turn replaces it from the present width and keeps the speed. With the
    // front narrowed to 0.25 and the front wanted again, it widens in 0.75 * 0.2 = 0.15 seconds.
    // With the back wanted, it goes on narrowing for 0.25 * 0.2 = 0.05 seconds and exchanges the
    // sides in fishPanelMiddleTurn. Both start after a short pause.
    Node* const picture = getPart(PartFish);
    picture->stopActionsByTag(turnTag);
    const float scale = picture->getScaleX();
    if (back == m_isFrontShown)
        turn(pause, scale * turnTime, 0, &CFishingAchievementCell::fishPanelMiddleTurn);
    else
        turn(pause, (1 - scale) * turnTime, 1, &CFishingAchievementCell::fishPanelEndTurn);
}

void CFishingAchievementCell::fishPanelMiddleTurn()
{
    // Runs when the width is zero, so the exchange isn't seen. From here on m_isFrontShown names
    // the side that is widening, which is what a reversal in the second half goes by.
    m_isFrontShown = !m_isFrontShown;
    // Empty on the first turn, and again after getReward has removed a back that still offered the
    // reward.
    if (!m_back)
        addBack();
    hud::show(getPart(PartFish)->childByTag(0), m_isFrontShown);
    hud::show(m_name.get(), m_isFrontShown);
    hud::show(m_icon.get(), m_isFrontShown);
    hud::show(m_back.get(), !m_isFrontShown);
    turn(0, turnTime, 1, &CFishingAchievementCell::fishPanelEndTurn);
}

void CFishingAchievementCell::fishPanelEndTurn()
{
    m_isTurning = false;
    if (m_isFrontShown)
        getPart(PartHook)->setVisible(true);
}

void CFishingAchievementCell::addBack()
{
    Node* const area = getPart(PartFish);
    const Size size = area->getContentSize() * 0.8f;
    Node* const back = Node::create();
    back->setContentSize(size);
    back->setAnchorPoint({0.5f, 0.5f});
    back->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    // As a child of the picture's area the back narrows and widens with it.
    area->addChild(back, 1);
    m_back = back;

    const BookReward reward(*m_fish);
    const bool isTaken = hasGotReward();
    // While the reward waits, the heading is on top and the amount below. Once it is taken, the
    // amount moves up, the caption goes under it and a tick is added. The back keeps the look it
    // was made with, so a change of state needs a new one.
    const float rewardHeight = isTaken ? 0.75f : 0.2f;
    const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    addCaption(back, localized(isTaken ? "Fishing_label_acquired" : "Fishing_info_reward"),
               {font.fontFile, font.size, brown}, {0.5f * size.width, (isTaken ? 0.3f : 0.7f) * size.height},
               Size(size.width, 0.6f * size.height));
    Sprite* const icon = makeFitted(reward.icon, {0.45f * size.width, 0.35f * size.height});
    icon->setPosition(0.25f * size.width, rewardHeight * size.height);
    back->addChild(icon);
    addCaption(back, reward.getText(), {font.fontFile, font.size, isTaken ? green : brown},
               {0.75f * size.width, rewardHeight * size.height}, 0.5f * size.width);
    if (!isTaken)
        return;
    Sprite* const tick = makeFitted("icon_select.png", {0.45f * size.width, 0.35f * size.height});
    tick->setPosition(size.width, 0);
    back->addChild(tick);
}

// Touches

int CFishingAchievementCell::touchInCell(engine::Touch* touch)
{
    constexpr float recordsFrom = 0.4f;
    // A blank card answers -1, so after any other answer the caller can count on getFishConfig.
    if (!m_fish || !containsTouchLocation(touch, m_card.get()))
        return -1;
    if (containsTouchLocation(touch, getPart(PartHook)))
        return 0;
    // The hook was tested first and wins where it overlaps. The rest of the card counts as the
    // records from 40 percent of its width on: at 120 and beyond on a card 300 wide.
    return m_card->convertTouchToNodeSpace(touch).x >= recordsFrom * m_card->getContentSize().width ? 1 : -1;
}

Point CFishingAchievementCell::getTipDisplayPos(FISH_TIP_TYPE type)
{
    // Tip types and part tags differ, since the hook is 0 in one and 1 in the other, so the table
    // translates. Shifts count from the part's position: for a caught area of 60 by 20 at (100,
    // 80), the shift {0.5, 0.1} gives (130, 82) on the card, which is then converted to the world.
    const struct
    {
        FISH_TIP_TYPE type;
        int part;
        Point shift; ///< in parts of its size
    } places[] = {{FISH_TIP_HOOK, PartHook, {0.7f, -0.3f}},
                  {FISH_TIP_CAUGHT, PartCaught, {0.5f, 0.1f}},
                  {FISH_TIP_BEST_CATCH, PartBestCatch, {0.5f, -0.1f}},
                  {FISH_TIP_BIGGEST_CATCH, PartBiggestCatch, {0.5f, -0.3f}}};
    for (const auto& place : places)
        if (place.type == type)
        {
            const Node* const node = getPart(place.part);
            const Size& size = node->getContentSize();
            return m_card->convertToWorldSpace(node->getPosition() +
                                               Point(place.shift.x * size.width, place.shift.y * size.height));
        }
    return {};
}
