#include "Game/UI/Widget/RewardIconNode.h"

#include "Engine/Render/Sprite.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/IconNodeUtil.h"

namespace
{
/// How the floating label names what flies to its counter. Null: nothing floats.
const char* getLabelKind(IconType type)
{
    switch (type)
    {
    case IconType_Coins:
        return "Coins";
    case IconType_RC:
        return "RC";
    case IconType_Experience:
        return "XP";
    case IconType_Fluid:
        return "fluid";
    case IconType_TradeCurrency:
        return "TC";
    case IconType_NorFertilizer:
        return "NorFerti";
    case IconType_SupFertilizer:
        return "SupFerti";
    case IconType_NorKettle:
        return "NorKett";
    case IconType_SupKettle:
        return "SupKett";
    case IconType_GreenToken:
        return "GreenTicket";
    case IconType_YellowToken:
        return "YellowTicket";
    case IconType_BlueToken:
        return "BlueTicket";
    case IconType_PurpleToken:
        return "PurpleTicket";
    case IconType_OP:
        return "OP";
    case IconType_Power:
        return "power1";
    case IconType_Gas:
        return "gas1";
    case IconType_NorSaw:
        return "nor_saw";
    case IconType_SupSaw:
        return "sup_saw";
    case IconType_DevelopPoints:
    case IconType_Essence:
        return "DP";
    default:
        return nullptr;
    }
}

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
    if (!icon)
        return;
    m_count = icon->count;
    IconNode::setIcon(icon);
}

void RewardIconNode::playRewardAnimation()
{
    const engine::Size& size = getContentSize();
    const engine::Point middle(size.width / 2, size.height / 2);
    playRewardAnimation(convertToWorldSpace(getIcon() ? getIcon()->getPosition() : middle));
}

void RewardIconNode::playRewardAnimation(const engine::Point& world)
{
    if (m_count <= 0)
        return;
    std::string text = "+" + std::to_string(m_count) + " ";
    if (getIconType() == IconType_Item)
    {
        if (!GlobalData::instance()->getStoreData(getItemId()))
            return;
        text += std::to_string(getItemId()) + (m_toBarn ? " barn" : "");
    }
    else if (const char* const kind = getLabelKind(getIconType()))
        text += kind;
    else
        return;

    constexpr engine::Color3B white{255, 255, 255};
    GameScene* const farm = GameScene::sharedInstance();
    if (isListed(getIconType()))
        QMAnimation::showAnimatedLabel(text, world, white, farm, true, true, BIG_ZORDER);
    else
        QMAnimation::showAnimatedLabel(text, world, white, farm, getIcon(), BIG_ZORDER);
}

bool RewardIconNode::addReward()
{
    const std::string id = getItemId() > 0 ? std::to_string(getItemId()) : "";
    return IconNodeUtil::addReward(getIconType(), m_count, id.c_str());
}
