/*
 * Shows one invite achievement as a table cell and lets the player claim its reward. The cell
 * adopts a ready-made node, finds its parts by tag and redraws description, progress and reward
 * from the achievement's state. An item picture that isn't at hand is replaced by a waiting
 * animation until the download event brings it. A claim changes the state at once, while the cell
 * is redrawn a second later.
 */
#include "Game/Progress/InviteAwards/InviteAchievementCell.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Progress/InviteAwards/InviteAchieveController.h"
#include "Game/Progress/InviteAwards/InviteAchieveData.h"
#include "Game/Progress/InviteAwards/InviteAchievementLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int itemPriority = 3;

// These have to match the tags in the node given to the constructor. The values 0 and 1 occur
// twice, which works because they are looked up under different parents.
enum Part
{
    Body = 0,
    Description = 1,
    RewardIcon = 2,
    RewardCount = 3,
    Progress = 4,
    CompletedMark = 5,
    ClaimMenu = 10,
    ClaimButton = 0, ///< of the menu
    Icon = 1         ///< of the place for the reward's icon
};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

void clear(Node* node)
{
    if (node)
        node->removeAllChildren();
}

/// What a phase pays. The cell has room for the first alone.
std::vector<IconData> getRewards(const InviteAchievePhase* phase)
{
    constexpr IconType mostWanted[] = {IconType_RC, IconType_Coins, IconType_Item, IconType_OP, IconType_Power};
    std::vector<IconData> rewards;
    IconNodeUtil::getIconData(phase ? phase->getRewardData() : nullptr, rewards);
    // Sorts by position in the list above: RC before coins, coins before items. A type that isn't
    // listed gets the position past the end and goes last. Being stable, the sort keeps the given
    // order within a type.
    std::ranges::stable_sort(
        rewards, {}, [&](const IconData& reward) { return std::ranges::find(mostWanted, reward.type) - mostWanted; });
    return rewards;
}
}

InviteAchievementCell::InviteAchievementCell(InviteAchieveData* data, Node* node) : m_data(data), m_node(node)
{
    // Reported, but construction goes on: initCell stops without a node, and updateUI without
    // data.
    if (!data || !node)
        engine::logLine(engine::LogLevel::Error, "InviteAchievement", "A cell lacks its data or its node");
    // Connected before initCell, whose first update may already leave the cell waiting for a
    // picture.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &InviteAchievementCell::internetImageReady);
    initCell();
}

InviteAchievementCell::~InviteAchievementCell() = default;

void InviteAchievementCell::setAchievementTableLayer(InviteAchievementLayer* layer)
{
    m_panel = layer;
}

void InviteAchievementCell::initCell()
{
    if (!m_node)
        return;
    const Node* const body = m_node->childByTag(Body);
    // Set first, because the node is then centred by the cell's own size.
    setContentSize(body ? body->getContentSize() : m_node->getContentSize());
    m_node->setAnchorPoint({0.5f, 0.5f});
    m_node->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(m_node);
    // Has to come before the button setup and updateUI, which use the parts it finds.
    getNode();
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    // The button gets an empty caption; the word for claiming is drawn by updateProgress into the
    // progress node.
    menuItemAddFontAndSelected("", font.fontFile, font.size, m_claimButton, true, false);
    if (m_claimButton)
        m_claimButton->setTarget({this, &InviteAchievementCell::onMenuItemGetReward});
    updateUI();
}

// Parts that the layout lacks stay null, as does the claim button when the tagged child is of
// another class.
void InviteAchievementCell::getNode()
{
    m_description = m_node->childByTag(Description);
    m_rewardIcon = m_node->childByTag(RewardIcon);
    m_rewardCount = m_node->childByTag(RewardCount);
    m_progress = m_node->childByTag(Progress);
    m_completedMark = m_node->childByTag(CompletedMark);
    if (m_completedMark)
        m_completedMark->setVisible(false);
    const Node* const menu = m_node->childByTag(ClaimMenu);
    m_claimButton = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(ClaimButton)) : nullptr;
}

// Can be called again at any time after initCell: the parts are emptied before they are filled, so
// nothing piles up.
void InviteAchievementCell::updateUI()
{
    if (!m_data)
        return;
    updateDesc();
    updateProgress();
    updateReward();
}

void InviteAchievementCell::updateDesc()
{
    constexpr engine::Color3B color{155, 75, 15};
    clear(m_description);
    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = fonts().getFontSize(12);
    font.color = color;
    // The temporary description lives until the end of this statement, so its pointer stays valid
    // during the call.
    addCaption(m_description, Zentik::localized(m_data->getDescription().c_str()), font,
               engine::HorizontalAlignment::Left);
}

// Progress

void InviteAchievementCell::updateProgress()
{
    clear(m_progress);
    const bool isCompleted = m_data->isCompleted();
    const bool isRewarding = !isCompleted && m_data->isRewarding();
    // Done before the check for the progress node, so the button is right even in a layout without
    // one.
    if (m_claimButton)
        m_claimButton->setVisible(isRewarding);
    if (!m_progress)
        return;
    m_progress->setVisible(!isCompleted);
    if (isCompleted)
        return;
    const Size& size = m_progress->getContentSize();
    if (isRewarding)
    {
        constexpr float usedWidth = 0.9f;
        const CFontManager::fontConfig font = fonts().getButtonFont(13);
        addCaption(m_progress, Zentik::localized("ac_3_claim"), {font.fontFile, font.size, {255, 255, 255}},
                   {size.width / 2, size.height / 2}, usedWidth * size.width);
        return;
    }
    const InviteAchievePhase* const phase = m_data->getCurrentPhase();
    const InviteAchievementState& state = *m_data->getAchievementState();
    // For "user" the target grows with the rounds, as the collected count is never reset: 5 per
    // round and round 3 next shows "12/15" for 12 friends. Other types show the total of the phase
    // in reach.
    const int rounds = m_data->getType() == "user" ? state.getRewardsPhase() : 1;
    addCounts(state.getCollected(), phase ? phase->getTotal() * rounds : 0);
}

/// "3/5" in two colours, in the middle.
void InviteAchievementCell::addCounts(int collected, int target)
{
    constexpr engine::Color3B red{255, 0, 0};
    constexpr engine::Color3B green{6, 85, 0};
    const Size& size = m_progress->getContentSize();
    const char* const font = fonts().getButtonFont(13).fontFile;
    const std::string texts[] = {std::to_string(collected), '/' + std::to_string(target)};
    const int largest = fonts().getFontSize(12);
    int points = largest;
    // Both halves share one font size, the smaller of the two that fit half the width, so they
    // read as one text.
    for (const std::string& text : texts)
        points = std::min(points, getApp()->getUIContext()->autofitString(text.c_str(), size.width / 2, font, largest));
    Label* labels[2];
    for (int i = 0; i < 2; ++i)
    {
        labels[i] = Label::create(texts[i], font, static_cast<float>(points));
        labels[i]->setColor(i ? green : red);
        m_progress->addChild(labels[i]);
    }
    // Centres the pair, not each label. With a width of 100 and labels of 20 and 30, the centres
    // are at 35 and 60, so the texts meet at 45 and span 25 to 75.
    labels[0]->setPosition((size.width - labels[1]->getContentSize().width) / 2, size.height / 2);
    labels[1]->setPosition((size.width + labels[0]->getContentSize().width) / 2, size.height / 2);
}

// The reward

void InviteAchievementCell::updateReward()
{
    if (!m_rewardIcon || !m_rewardCount)
        return;
    clear(m_rewardIcon);
    clear(m_rewardCount);
    if (m_completedMark)
        m_completedMark->setVisible(m_data->isCompleted());
    // A completed achievement has nothing left to pay, so its icon and count stay empty and the
    // mark stands alone.
    const InviteAchievePhase* const phase = m_data->isCompleted() ? nullptr : m_data->getRewardPhase();
    const std::vector<IconData> rewards = getRewards(phase);
    if (rewards.empty())
        return;
    const IconData& reward = rewards.front();
    if (reward.type != IconType_Item)
        return addRewardIconAndLabel(findRewardKind(reward.type)->picture, reward.count);
    // The amount is known already, so it is shown even while the picture is still on its way.
    addRewardLabel(reward.count);
    if (const char* const path =
            getApp()->getResourceManager()->loadResourceForItemIcon(reward.id, false, "item", itemPriority))
        setRewardItemIcon(path);
    else
        FX::addWaittingAnimation(m_rewardIcon, m_rewardIcon->getContentSize().width / 2,
                                 m_rewardIcon->getContentSize().height / 2);
}

void InviteAchievementCell::addRewardIconAndLabel(const char* frameName, int amount)
{
    showIcon(getApp()->getTextureManager()->spriteWithFrameNameSafe(frameName));
    addRewardLabel(amount);
}

void InviteAchievementCell::setRewardItemIcon(const char* path)
{
    showIcon(getApp()->getTextureManager()->spriteWithFileNameSafe(path));
}

void InviteAchievementCell::showIcon(Node* icon)
{
    if (!icon || !m_rewardIcon)
        return;
    const Size& room = m_rewardIcon->getContentSize();
    const Size& size = icon->getContentSize();
    // The smaller ratio makes the whole icon fit without distortion: 120 by 80 in a room of 60 by
    // 60 is scaled by 0.5 to 60 by 40.
    icon->setScale(std::min(room.width / size.width, room.height / size.height));
    icon->setPosition(room.width / 2, room.height / 2);
    // Takes away the waiting animation or an earlier icon. A null icon returns before this and
    // leaves them in place.
    m_rewardIcon->removeAllChildren();
    m_rewardIcon->addChild(icon, 0, Icon);
}

void InviteAchievementCell::addRewardLabel(int amount)
{
    constexpr engine::Color3B color{137, 34, 17};
    CFontManager::fontConfig font = fonts().getSubStatNumberFont();
    font.color = color;
    addCaption(m_rewardCount, 'x' + std::to_string(amount), font);
}

void InviteAchievementCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The reward is worked out anew, since the player may have claimed since the picture was
    // requested; a picture for another item is ignored.
    const InviteAchievePhase* const phase = m_data && !m_data->isCompleted() ? m_data->getRewardPhase() : nullptr;
    const std::vector<IconData> rewards = getRewards(phase);
    // atoi gives 0 for a name that doesn't start with a number, so ids have to be above 0 to
    // match.
    if (path && name && !rewards.empty() && rewards.front().id > 0 && rewards.front().id == std::atoi(name))
        setRewardItemIcon(path);
}

// Claiming

void InviteAchievementCell::onMenuItemGetReward(engine::Object*)
{
    constexpr float secondsToNext = 1;
    playClick();
    // Taken before the rewards phase moves on, as getRewardPhase would then give the next phase.
    // The reference keeps this one alive to the end of the claim.
    const engine::Ref<InviteAchievePhase> phase = m_data ? m_data->getRewardPhase() : nullptr;
    if (!phase || !m_data->isRewarding())
        return;
    InviteAchieveController* const controller = controllers()->getInviteAchieveController();
    InviteAchievementState& state = *m_data->getAchievementState();
    // One click claims one phase. This has to precede checkAchievementCompletedAndAdd: with 3
    // phases, the step from 2 to 3 is what completes the achievement.
    state.setRewardsPhase(state.getRewardsPhase() + 1);
    controller->getReward(m_data->getId(), phase->getRewardData());
    controller->getContext()->checkAchievementCompletedAndAdd(m_data);
    playRewardAnimation(phase);
    // Blocks further clicks while the cell still shows the old reward; scheduleUpdateUI enables
    // the button again.
    if (m_claimButton)
        m_claimButton->setEnabled(false);
    scheduleOnce({this, &InviteAchievementCell::scheduleUpdateUI}, secondsToNext);
}

void InviteAchievementCell::scheduleUpdateUI(float)
{
    // Redraws for the phase that is now next. If that one has been reached as well, the button
    // stays visible for another claim.
    updateUI();
    if (m_claimButton)
        m_claimButton->setEnabled(true);
}

void InviteAchievementCell::playRewardAnimation(InviteAchievePhase* phase)
{
    if (!m_rewardIcon)
        return;
    const Size& size = m_rewardIcon->getContentSize();
    // In world coordinates, because the rewards fly in the game scene and not inside the cell.
    const engine::Point place = m_rewardIcon->convertToWorldSpace({size.width / 2, size.height / 2});
    // Sends off all rewards of the phase, though the cell shows just the first.
    for (const IconData& reward : getRewards(phase))
        QMAnimation::flyRewards(getRewardText(reward), place, GameScene::sharedInstance(), BIG_ZORDER);
}
