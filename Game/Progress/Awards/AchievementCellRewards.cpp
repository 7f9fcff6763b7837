/*
 * Draws the rewards of the phase that comes next for claiming into an achievement's row, and swaps
 * them with animation once they are claimed. addRewards sorts the rewards, numbers their places
 * and has addRewardIcon put picture and amount at the layout's anchors. upgradeUI runs after a
 * claim, when the achievement's state has already moved on: the old rewards leave, a gold star
 * lands, and then either the next phase or the complete mark appears. Rewards carry their anchor's
 * tag in m_elements, by which later calls find and replace them, while m_itemSlots remembers which
 * places hold items.
 */
#include "Game/Progress/Awards/AchievementCell.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Progress/Awards/AchievementCellTags.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Awards/CAchievementLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Curve;
using engine::Delay;
using engine::Ease;
using engine::FadeTo;
using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Size;
using engine::Sprite;
using namespace AchievementCellTags;

namespace
{
constexpr int itemPriority = 3;
constexpr int giftBox = 3;
constexpr uint8_t opaque = 255;

/// Comes in larger than it is, and settles.
void popUp(Node* node, float from, float delay, float largest, float final)
{
    // The cast is unchecked, so only nodes that derive from ColorNode may be passed. Zero opacity
    // hides the node through the delay; after that it needs 0.7 seconds to come to rest.
    static_cast<engine::ColorNode*>(node)->setOpacity(0);
    node->setScale(from);
    node->runAction(Sequence::create({Delay::create(delay),
                                      Parallel::create({FadeTo::create(0.2f, opaque), ScaleTo::create(0.2f, largest)}),
                                      Ease::create(ScaleTo::create(0.5f, final), Curve::ElasticOut)}));
}
}

// Rewards of the phase to claim

void AchievementCell::getRewardNodes(int slot, Node*& icon, Node*& amount)
{
    // Places take tags in pairs from 11: slot 1 has icon 11 and amount 12, slot 2 has 13 and 14.
    // Slot 3 would give 15, which is the tag of CompleteMark, so the bound below turns it away.
    const int tag = FirstRewardIcon + 2 * (slot - 1);
    const bool hasPlace = slot >= 1 && tag < SecondRewardAmount;
    icon = hasPlace ? getAnchor(tag) : nullptr;
    amount = hasPlace ? getAnchor(tag + 1) : nullptr;
}

// Slots are counted from 1 in drawing order. Without a phase to claim, or without reward data,
// nothing is drawn and m_itemSlots stays empty.
void AchievementCell::addRewards(bool animated)
{
    m_itemSlots.clear();
    const CAchievementPhase* const phase = m_achievement->getRewardPhase();
    RewardsData* const rewards = phase ? phase->getRewardData() : nullptr;
    if (!rewards)
        return;
    std::vector<IconData> icons;
    IconNodeUtil::getIconData(rewards, icons);
    // Other kinds of reward get the two places before items do, and both groups keep their own
    // order. Item A, picture P, item B becomes P, A, B, so B gets slot 3 and is not drawn.
    std::stable_partition(icons.begin(), icons.end(),
                          [](const IconData& reward) { return reward.type != IconType_Item; });
    int slot = 0;
    for (const IconData& reward : icons)
    {
        ++slot;
        if (reward.type == IconType_Item)
        {
            addRewardItem(reward.id, reward.count, slot, animated);
            continue;
        }
        Node* icon = nullptr;
        Node* count = nullptr;
        getRewardNodes(slot, icon, count);
        if (icon)
            addRewardIcon(icon, IconNodeUtil::createPictureSprite(reward.type), count, reward.count, animated);
    }
}

void AchievementCell::addRewardItem(int id, int count, int slot, bool animated)
{
    // Recorded even when the slot has no place. Slot 3 stands for tag 15, which
    // removeClaimedRewards does not visit, as it stops at 14.
    m_itemSlots[id] = slot;
    Node* icon = nullptr;
    Node* amount = nullptr;
    getRewardNodes(slot, icon, amount);
    if (!icon)
        return;
    // Without a path the waiting picture below is drawn instead. It gets the same tag, so a later
    // addRewardIcon for this slot replaces it.
    if (const char* const path =
            getApp()->getResourceManager()->loadResourceForItemIcon(id, false, "item", itemPriority))
        return addRewardIcon(icon, getApp()->getTextureManager()->spriteWithFileNameSafe(path), amount, count,
                             animated);
    getApp()->getTextureManager()->loadTextureSheet("image_waiting_backup.plist");
    Sprite* const waiting = makeSprite("image_waiting_b.png");
    if (!animated)
        waiting->runAction(engine::RepeatForever::create(engine::RotateBy::create(0.5f, 30)));
    addRewardIcon(icon, waiting, amount, count, animated);
}

void AchievementCell::addRewardIcon(Node* iconAnchor, Sprite* sprite, Node* amountAnchor, int amount, bool animated)
{
    constexpr float delay = 0.7f;
    constexpr engine::Color3B color{45, 76, 28};
    if (iconAnchor && sprite)
    {
        const Size& room = iconAnchor->getContentSize();
        const Size& size = sprite->getContentSize();
        // Whatever was drawn here before goes first, so that drawing a slot again replaces its
        // picture instead of stacking a second one.
        m_elements->removeChildByTag(iconAnchor->getTag());
        // The larger ratio makes the picture cover the whole box, and it may stick out on one
        // axis. A 120 by 100 picture in a 60 by 60 box gets max(0.5, 0.6) = 0.6 and is drawn 72 by
        // 60.
        sprite->setScale(std::max(room.width / size.width, room.height / size.height));
        place(sprite, iconAnchor, 0, iconAnchor->getTag());
        if (animated)
            fadeIn(sprite, delay);
    }
    if (!amountAnchor)
        return;
    m_elements->removeChildByTag(amountAnchor->getTag());
    const Size& box = amountAnchor->getContentSize();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.color = color;
    Label* const label = makeCaption(std::to_string(amount), font, box, engine::HorizontalAlignment::Left);
    place(label, amountAnchor, 0, amountAnchor->getTag());
    label->setAnchorPoint({0, 0.5f});
    // The label hangs by its left edge, so longer numbers grow to the right. For a box 40 wide
    // that is anchored at its middle at x = 100, the text starts at 100 - 40 * 0.5 = 80.
    label->setPositionX(amountAnchor->getPositionX() - box.width * amountAnchor->getAnchorPoint().x);
    if (animated)
        fadeIn(label, delay);
}

void AchievementCell::fadeIn(Node* node, float delay)
{
    // A node without an opacity of its own is left as it is and shows at once, without the fade.
    auto* const shown = dynamic_cast<engine::ColorNode*>(node);
    if (!shown)
        return;
    shown->setOpacity(0);
    shown->runAction(Sequence::create({Delay::create(delay), FadeTo::create(0.8f, opaque)}));
}

// After a claim

void AchievementCell::upgradeUI()
{
    // Has to come before addRewards, which clears m_itemSlots and draws under the same tags; the
    // old rewards could then no longer be told apart.
    removeClaimedRewards();
    // The rewards phase counts claimed phases and stars count from 0: after the first claim it is
    // 1, and star 0 is lit. The claim must therefore be booked before this method runs.
    addGoldStar(m_achievement->getAchievementState()->getRewardsPhase() - 1, true);
    const CAchievementPhase* const next = m_achievement->getRewardPhase();
    // The button stays if the next phase is already reached as well. With 120 collected and a next
    // total of 100 the player can claim again at once; with a total of 150 the menu goes.
    if (!next || m_achievement->getCollected() < next->getTotal())
        m_elements->removeChildByTag(ClaimMenu);
    if (m_infoButton)
        m_infoButton->setVisible(next);
    if (next)
    {
        initTitle();
        initDescription();
        updateProgress();
        addRewards(true);
    }
    else
    {
        if (m_panel)
            m_panel->updateCompletedLabel();
        addCompleteMark(true);
    }
    if (m_panel)
        m_panel->initRewardingMark();
    initProgressLabel();
}

/// Items fly to the gift box; all else rises and fades.
void AchievementCell::removeClaimedRewards()
{
    constexpr float seconds = 1.2f;
    // Walks icons and amounts alike, tags 11 to 14; places that were not filled are skipped.
    for (int tag = FirstRewardIcon; tag <= SecondRewardAmount; ++tag)
    {
        const engine::Ref<Node> node = m_elements->childByTag(tag);
        if (!node)
            continue;
        // Frees the tag for the next phase's reward. addRewardIcon removes children by tag and
        // would otherwise cut this animation short. From here on the node cannot be found by its
        // tag, so the rising ones end with RemoveSelf.
        node->setTag(noTag);
        // Only icon tags can match: an item in slot 2 gives 11 + 2 * (2 - 1) = 13. Its amount, tag
        // 14, rises and fades like the rest.
        const bool isItem =
            std::any_of(m_itemSlots.begin(), m_itemSlots.end(),
                        [tag](const auto& entry) { return FirstRewardIcon + 2 * (entry.second - 1) == tag; });
        if (isItem)
        {
            FlyExplosion::create(node->convertToWorldSpaceAR({}))->fly(node, giftBox);
            continue;
        }
        const Point rise{0, m_root->getContentSize().height / 2};
        node->runAction(
            Sequence::create({Parallel::create({engine::FadeOut::create(seconds),
                                                Ease::create(engine::MoveBy::create(seconds, rise), Curve::Out, 1.5f)}),
                              engine::RemoveSelf::create()}));
    }
    m_itemSlots.clear();
}

void AchievementCell::updateProgress()
{
    Node* const ring = m_elements->childByTag(Ring);
    if (!ring)
        return;
    // A fill that is still running would go on setting the ring against the new one.
    ring->stopAllActions();
    // The action counts in percent, so a progress of 0.4 fills the ring from 0 to 40 within a
    // second.
    ring->runAction(engine::ProgressFromTo::create(1, 0, 100 * m_achievement->getProgress()));
}

void AchievementCell::addCompleteMark(bool animated)
{
    constexpr float textWidth = 0.95f;
    const Node* const anchor = getAnchor(CompleteMark);
    if (!anchor)
        return;
    const Size& size = anchor->getContentSize();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.color = {0, 102, 0};
    Label* const text =
        makeCaption(Zentik::localized("achieve_sub_complete"), font, {textWidth * size.width, size.height});
    Sprite* const check = makeSprite("icon_greenri.png");
    place(text, anchor, 0, noTag);
    // A higher z than the text's keeps the check mark in front where the two overlap.
    place(check, anchor, 1, noTag);
    text->setRotation(-15);
    text->setPositionY(anchor->getPositionY() - 0.2f * size.height);
    check->setPositionY(anchor->getPositionY() + 0.25f * size.height);
    if (!animated)
        return;
    // The check mark starts first, at 1.3 seconds, and takes 0.7 to settle, so the text begins at
    // 2 seconds just as the mark comes to rest.
    popUp(text, 1.2f, 2, 1.5f, 1);
    popUp(check, 1.5f, 1.3f, 2, 1.3f);
}

// The star takes the place and the tag of the layout's own star, which must be a sprite; otherwise
// nothing is drawn and the result is false. Index 0 is the first star.
bool AchievementCell::addGoldStar(int index, bool animated)
{
    const auto* const slot = dynamic_cast<Sprite*>(getAnchor(FirstStar + index));
    if (!slot)
        return false;
    Sprite* const star = makeSprite("achievementicon_star0.png");
    place(star, slot, 0, slot->getTag());
    if (!animated)
        return true;
    star->setScale(0.8f);
    // The order matters to the callbacks: apparitionStar reads the star's scale while it is at its
    // largest, 1.5, and the sparks fly only when it has dropped back to 1, about 0.45 seconds
    // after the start.
    star->runAction(Sequence::create(
        {Ease::create(ScaleTo::create(0.3f, 1.5f), Curve::In, 2),
         engine::CallFunction::create(engine::Callback<Node*>(this, &AchievementCell::apparitionStar)),
         Delay::create(0.1f), Ease::create(ScaleTo::create(0.05f, 1), Curve::In, 5),
         engine::CallFunction::create(engine::Callback<Node*>(this, &AchievementCell::sparkleBlast))}));
    return true;
}

/// The star's ghost grows over it and fades.
void AchievementCell::apparitionStar(Node* star)
{
    constexpr uint8_t pale = 96;
    Sprite* const ghost = makeSprite("achievementicon_star0.png");
    ghost->setOpacity(pale);
    ghost->setScale(star->getScale());
    ghost->setPosition(star->getPosition());
    m_elements->addChild(ghost, 3);
    // The ghost grows from the star's scale at this moment: from 1.5 it goes to 2 and back to 1.9.
    // The fade ends after 0.6 seconds, shortly before the scaling, and then the ghost removes
    // itself.
    const float scale = star->getScale();
    ghost->runAction(Sequence::create(
        {Parallel::create({Sequence::create({ScaleTo::create(0.5f, scale + 0.5f), ScaleTo::create(0.2f, scale + 0.4f)}),
                           engine::FadeOut::create(0.6f)}),
         engine::RemoveSelf::create()}));
}

void AchievementCell::sparkleBlast(Node* star)
{
    constexpr int count = 8;
    constexpr float seconds = 0.3f;
    constexpr uint8_t pale = 200;
    for (int i = 0; i < count; ++i)
    {
        // The side is drawn separately from the distance, so a spark travels at least 16 to the
        // left or right and none stays on the star.
        const float side = engine::Random::next() % 2 ? 1.f : -1.f;
        const Point way{side * engine::Random::between(16, 64), engine::Random::between(-16, 16)};
        Sprite* const spark = makeSprite("star_ani0.png");
        spark->setPosition(star->getPosition());
        m_elements->addChild(spark);
        spark->runAction(
            Sequence::create({Parallel::create({engine::MoveBy::create(seconds, way),
                                                engine::RotateBy::create(seconds, engine::Random::between(0, 360)),
                                                FadeTo::create(seconds, pale)}),
                              engine::RemoveSelf::create()}));
    }
}

// The claim button pulses

void AchievementCell::checkRewardingStatusAndRunAnimation(float)
{
    // Without an achievement, or with no reward waiting, the button is left still.
    if (m_achievement && m_achievement->isRewarding())
        runClaimButtonAnimation();
}

void AchievementCell::runClaimButtonAnimation()
{
    MenuItemSprite* const button = getClaimButton();
    if (!button)
        return;
    // The present scale is taken as the resting one, and each step is a multiple of it, so the
    // button should be at rest when this is called.
    const float x = button->getScaleX();
    const float y = button->getScaleY();
    const Point rise{0, getApp()->getGraphicsContext()->adjustedScale(1.5f * y)};
    // One round lasts 2.4 seconds, 1.55 of them still. It ends at the starting scale, and the move
    // up is undone by the move down, so the button does not drift over many rounds.
    button->runAction(engine::RepeatForever::create(
        Sequence::create({ScaleTo::create(0.25f, 1.05f * x, 0.95f * y), ScaleTo::create(0.2f, x, y),
                          Parallel::create({ScaleTo::create(0.2f, x, 1.02f * y), engine::MoveBy::create(0.2f, rise)}),
                          Parallel::create({ScaleTo::create(0.2f, x, y), engine::MoveBy::create(0.2f, Point() - rise)}),
                          Delay::create(1.55f)})));
}
