/*
 * Adds a count to an icon, lets the reward float up over the farm and hands it to the player. Each
 * setIcon stores the count and leaves the picture, kind and id to IconNode, from where the other
 * methods read them back. Playing the animation and giving the reward are separate: neither calls
 * the other.
 */
#include "Game/UI/Widget/RewardIconNode.h"

#include "Engine/Render/Sprite.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/IconNodeUtil.h"

namespace
{
/// These look as the label's own kinds do; all others fly as the node's icon.
bool isListed(IconType type)
{
    return type == IconType_Item || type == IconType_Coins || type == IconType_RC || type == IconType_Experience ||
           type == IconType_Fluid || type == IconType_TradeCurrency;
}
}

RewardIconNode* RewardIconNode::create(const engine::Size& size)
{
    RewardIconNode* const node = engine::make<RewardIconNode>();
    node->setContentSize(size);
    return node;
}

void RewardIconNode::setIcon(const char* name, int count, int id)
{
    m_count = count;
    IconNode::setIcon(name, id);
}

void RewardIconNode::setIcon(IconType type, int count, int id)
{
    m_count = count;
    IconNode::setIcon(type, id);
}

void RewardIconNode::setIcon(const IconData* icon)
{
    // Null leaves both the old icon and its count.
    if (!icon)
        return;
    m_count = icon->count;
    IconNode::setIcon(icon);
}

void RewardIconNode::playRewardAnimation()
{
    const engine::Size& size = getContentSize();
    const engine::Point middle(size.width / 2, size.height / 2);
    // Starts at the picture if there is one, else at the middle of the node.
    playRewardAnimation(convertToWorldSpace(getIcon() ? getIcon()->getPosition() : middle));
}

void RewardIconNode::playRewardAnimation(const engine::Point& world)
{
    if (m_count <= 0)
        return;
    const RewardKind* const kind = findRewardKind(getIconType());
    const bool isItem = getIconType() == IconType_Item;
    // An item must be known to the store data; any other kind must be found and marked as flying
    // from its icon. Otherwise nothing is played.
    if (isItem ? !GlobalData::instance()->getStoreData(getItemId()) : !kind || !kind->fliesFromIcon)
        return;
    // The suffix is added for items only, even if m_toBarn is set for another kind.
    const std::string text =
        getRewardText(IconData(getIconType(), m_count, getItemId())) + (isItem && m_toBarn ? " barn" : "");

    constexpr engine::Color3B white{255, 255, 255};
    GameScene* const farm = GameScene::sharedInstance();
    if (isListed(getIconType()))
        QMAnimation::flyRewards(text, world, farm, BIG_ZORDER);
    else
        QMAnimation::showAnimatedLabel(text, world, white, farm, getIcon(), BIG_ZORDER);
}

bool RewardIconNode::addReward()
{
    // An id of 0 or less is passed on as an empty text, 12 as "12".
    const std::string id = getItemId() > 0 ? std::to_string(getItemId()) : "";
    return IconNodeUtil::addReward(getIconType(), m_count, id.c_str());
}
