/*
 * Draws rewards as icons with counts and animates them, in one of two forms. Built from a node, a
 * cell copies that node, puts a single reward into it and keeps the copy in m_template; built from
 * a size, it lays out several rewards as its own children. The animations tell the forms apart by
 * m_template: beginBlink does nothing without it, and runRewardAnimation takes another path.
 * beginBlink has to come before innerBlink, which stops at once while m_columns is 0.
 */
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageRewardViewCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/RewardIconNode.h"

#include <cstdlib>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
/// Children of the template.
enum Part : int
{
    // Tags that the layout's cell has to use for its children. The icon and the count are required
    // by initFromTemplate; without the blink part the cell just doesn't glow.
    PartBlink = 1,
    PartIcon = 2,
    PartCount = 3
};
// Used inside the icon part, so it doesn't clash with PartBlink, which has the same number one
// level higher.
constexpr int iconTag = 1;
constexpr int firstPageIconTag = 123;

RewardIconNode* makeIcon(const rewardItem& reward, const engine::Size& size)
{
    RewardIconNode* const icon = RewardIconNode::create(size);
    // The type goes in both as a name and as a number: "1024" gives the id 1024, while a name that
    // doesn't start with digits gives 0.
    icon->setIcon(reward.item_type_.c_str(), reward.item_num_, std::atoi(reward.item_type_.c_str()));
    return icon;
}

std::string getCountText(const rewardItem& reward)
{
    return "x" + std::to_string(reward.item_num_);
}

/// Grows and fades, with all that belongs to the icon.
engine::IntervalAction* makeTaking(float scale)
{
    constexpr float seconds = 1;
    constexpr float growth = 1.5f;
    constexpr float rate = 3;
    FadeToEx* const fade = FadeToEx::create(seconds, 0);
    fade->setStartOpacity(255);
    // The growth is relative to the scale passed in, so an icon at 0.5 ends at 0.75. Callers pass
    // the node's current scale; a fixed 1 would make a shrunken icon jump in size.
    return engine::Ease::create(engine::Parallel::create({engine::ScaleTo::create(seconds, growth * scale), fade}),
                                engine::Curve::In, rate);
}
}

CLuckyPackageRewardViewCell* CLuckyPackageRewardViewCell::create(const engine::Size& size,
                                                                 const std::vector<rewardItem>& rewards, bool outline)
{
    auto* const cell = new CLuckyPackageRewardViewCell;
    cell->m_rewards = rewards;
    cell->m_hasOutline = outline;
    const bool isBuilt = cell->init();
    // Comes after init and before initRewardIconAndNum, which works out all places from the
    // content size.
    cell->setContentSize(size);
    return engine::autoreleased(cell, isBuilt && cell->initRewardIconAndNum());
}

CLuckyPackageRewardViewCell* CLuckyPackageRewardViewCell::create(Node* node, const std::vector<rewardItem>& rewards,
                                                                 bool outline)
{
    // initFromTemplate reads the first reward, so an empty list has to be refused here. Further
    // rewards in the list aren't shown in this form.
    if (!node || rewards.empty())
        return nullptr;
    auto* const cell = new CLuckyPackageRewardViewCell;
    cell->m_rewards = rewards;
    cell->m_hasOutline = outline;
    return engine::autoreleased(cell, cell->init() && cell->initFromTemplate(*node));
}

bool CLuckyPackageRewardViewCell::initFromTemplate(Node& model)
{
    setContentSize(model.getContentSize());
    Node* const copy = MObjectUtils::copyCCNode(&model);
    Node* const icon = copy ? copy->childByTag(PartIcon) : nullptr;
    Node* const count = copy ? copy->childByTag(PartCount) : nullptr;
    // Once a cell has passed this test, runRewardAnimation uses both parts without testing them
    // again, so they must stay in the copy.
    if (!icon || !count)
        return false;
    copy->setAnchorPoint({0, 0});
    copy->setPosition(0, 0);
    addChild(copy, 0, 1);
    // A weak reference: it is being a child of this cell that keeps the copy alive.
    m_template = copy;

    RewardIconNode* const reward = makeIcon(m_rewards.front(), icon->getContentSize());
    reward->setAnchorPoint({0, 0});
    reward->setPosition(0, 0);
    icon->addChild(reward, 0, iconTag);
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {255, 255, 255};
    addCaption(count, getCountText(m_rewards.front()), font);
    return true;
}

void CLuckyPackageRewardViewCell::onEnter()
{
    Layer::onEnter();
}

void CLuckyPackageRewardViewCell::onExit()
{
    Layer::onExit();
}

// Pages of the older layout

bool CLuckyPackageRewardViewCell::initRewardIconAndNum()
{
    for (int i = 0; i < static_cast<int>(m_rewards.size()); ++i)
        if (!initRewardIcon(i) || !initRewardNum(i))
            return false;
    return true;
}

bool CLuckyPackageRewardViewCell::initRewardIcon(int index)
{
    constexpr float share = 0.3f;
    const engine::Size& size = getContentSize();
    // Clears an icon left under the same tag, so that a repeated call replaces it and childByTag
    // finds the current one.
    removeChildByTag(firstPageIconTag + index);
    RewardIconNode* const icon =
        makeIcon(m_rewards[static_cast<size_t>(index)], {share * size.width, share * size.height});
    icon->setAnchorPoint({0.5f, 0.5f});
    icon->setPosition(getIconOrNumLabelPostion(index, true));
    addChild(icon, 0, firstPageIconTag + index);
    return true;
}

bool CLuckyPackageRewardViewCell::initRewardNum(int index)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    engine::Label* const label = engine::Label::create(getCountText(m_rewards[static_cast<size_t>(index)]),
                                                       font.fontFile, static_cast<float>(font.size));
    label->setColor({6, 85, 0});
    label->setPosition(getIconOrNumLabelPostion(index, false));
    addChild(label);
    if (!m_hasOutline)
        return true;
    // The outline is a sprite of its own behind the label, so the label has to be placed before
    // its position is copied.
    Sprite* const outline = FX::createStrokeFx(label, 1, {255, 255, 255}, 255);
    outline->setPosition(label->getPosition());
    addChild(outline, -1);
    return true;
}

Point CLuckyPackageRewardViewCell::getIconOrNumLabelPostion(int index, bool isIcon)
{
    const engine::Size& size = getContentSize();
    // Columns depend on how many rewards this cell holds: three on a width of 600 are centred at
    // 100, 300 and 500, and a single one at 300.
    const float column = size.width / static_cast<float>(m_rewards.size());
    return {column * (static_cast<float>(index) + 0.5f), (isIcon ? 0.6f : 0.4f) * size.height};
}

// Animations

void CLuckyPackageRewardViewCell::beginBlink(int index, int columns)
{
    // As long as one fade in innerBlink, so a cell that starts this much later is at its dimmest
    // when its neighbour is brightest. Keep the two equal.
    constexpr float seconds = 0.8f;
    auto* const glow = m_template ? dynamic_cast<Sprite*>(m_template->childByTag(PartBlink)) : nullptr;
    if (!glow || columns < 1)
        return;
    m_columns = columns;
    // innerBlink takes the opacity it finds as the start of its loop. The delay follows the parity
    // of index plus row: with 4 columns, cell 1 waits (1 + 0) % 2 = 1 fade, cell 4 below cell 0
    // also waits (4 + 1) % 2 = 1, and cell 5 starts without a delay.
    glow->setOpacity(dimOpacity);
    // Neighbours shine by turns, as on a chessboard.
    scheduleOnce({this, &CLuckyPackageRewardViewCell::innerBlink},
                 static_cast<float>((index + index / columns) % 2) * seconds);
}

void CLuckyPackageRewardViewCell::innerBlink(float)
{
    constexpr float seconds = 0.8f;
    auto* const glow = m_template ? dynamic_cast<Sprite*>(m_template->childByTag(PartBlink)) : nullptr;
    if (!glow || m_columns < 1)
        return;
    const uint8_t opacity = glow->getOpacity();
    // The second fade returns to the opacity the loop began with, here from 100 to 255 and back in
    // 1.6 seconds, so it repeats without a jump.
    glow->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::FadeTo::create(seconds, opacity == dimOpacity ? 255 : dimOpacity),
                                  engine::FadeTo::create(seconds, opacity)})));
}

void CLuckyPackageRewardViewCell::runRewardAnimation()
{
    if (!m_template)
    {
        // On the older pages each icon is animated by itself, and the stars burst from its place
        // once it has faded.
        for (int i = 0; i < static_cast<int>(m_rewards.size()); ++i)
            if (Node* const icon = childByTag(firstPageIconTag + i))
                icon->runAction(engine::Sequence::create(
                    {makeTaking(icon->getScale()),
                     engine::CallFunction::create({this, &CLuckyPackageRewardViewCell::flyExplosion})}));
        return;
    }
    auto* const icon = dynamic_cast<RewardIconNode*>(m_template->childByTag(PartIcon)->childByTag(iconTag));
    // Prefers the picture inside the icon node and falls back to the whole node. If the cast
    // failed, both are null and nothing runs.
    Node* const picture = icon && icon->getIcon() ? icon->getIcon() : static_cast<Node*>(icon);
    if (picture)
        picture->runAction(makeTaking(picture->getScale()));
    if (Node* const glow = m_template->childByTag(PartBlink))
    {
        // A cell whose turn comes second may still be waiting for innerBlink. Without this, the
        // blink would start on the hidden glow.
        unschedule({this, &CLuckyPackageRewardViewCell::innerBlink});
        glow->stopAllActions();
        glow->setVisible(false);
    }
    m_template->childByTag(PartCount)->setVisible(false);
}

void CLuckyPackageRewardViewCell::flyExplosion(Node* node)
{
    // A node's position is in its parent's coordinates, so it is the parent that converts it.
    if (node && node->getParent())
        FlyExplosion::runStarsExplosion(node->getParent()->convertToWorldSpace(node->getPosition()));
}
