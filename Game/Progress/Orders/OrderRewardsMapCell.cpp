/*
 * Draws one reward as a star with the item's picture, count and mark on top, and answers taps with
 * a pulse and the item's name. A picture that is not there yet is replaced by a waiting animation
 * until addIcon() is called, and getIcon() stays null so long. A big reward not yet reached shows
 * a parcel instead.
 */
#include "Game/Progress/Orders/OrderRewardsMapCell.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Sprite;

namespace
{
enum Part
{
    StarOrIcon = 1,
    Parcel = 2
};
constexpr int side = 65;
}

OrderRewardsMapCell* OrderRewardsMapCell::create(int needPoints, int rewardId, int count, bool big, bool reached)
{
    return engine::make<OrderRewardsMapCell>(needPoints, rewardId, count, big, reached);
}

bool OrderRewardsMapCell::init(int needPoints, int rewardId, int count, bool big, bool reached)
{
    constexpr unsigned char starOpacity = 153;
    constexpr float secondsPerTurn = 3.6f;
    if (!engine::Layer::init())
        return false;
    // Set before anything is drawn, as isHidden() below needs the points and whether the reward is
    // big.
    m_needOrderPoints = needPoints;
    m_rewardId = rewardId;
    m_rewardCount = count;
    m_isBigReward = big;
    const engine::Size size(adjusted(side), adjusted(side));
    setContentSize(size);

    Sprite* const star = makeSprite("do_star.png");
    star->setPosition(size.width / 2, size.height / 2);
    star->setOpacity(starOpacity);
    addChild(star, 0, StarOrIcon);
    if (big)
    {
        star->setScale(1.5f);
        star->runAction(engine::RepeatForever::create(engine::RotateBy::create(secondsPerTurn, 360)));
    }
    if (count > 1 && !isHidden())
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(13);
        auto* const label = engine::Label::create("x" + std::to_string(count), font.fontFile, adjusted(13));
        label->setColor({13, 117, 0});
        label->setPosition(adjusted(60), adjusted(50));
        addChild(label, 2);
    }
    // The caller decides about the parcel, but isHidden() asks for the player's points at each
    // call. Once they suffice, a tap on the parcel tells the item's name.
    if (big && !reached)
    {
        Sprite* const parcel = makeSprite("do_panel_reward.png");
        parcel->setPosition(0.55f * size.width, 0.55f * size.height);
        addChild(parcel, 0, Parcel);
        // The parcel counts as the icon, so that OrderRewardsMapLayer does not put a downloaded
        // picture over it.
        m_icon = parcel;
        return true;
    }
    if (const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(rewardId, false, "item", 3))
        addIcon(path);
    else
        FX::addWaittingAnimation(this, size.width / 2, size.height / 2);
    if (reached)
        addReachedMark();
    return true;
}

bool OrderRewardsMapCell::isHidden() const
{
    return m_isBigReward && GlobalData::instance()->getPlayerData()->getOrderPoints() < m_needOrderPoints;
}

void OrderRewardsMapCell::addIcon(const std::string& path)
{
    // Done before loading, so the animation ends even if the file gives no picture.
    FX::delWaittingAnimation(this);
    Sprite* const icon = Sprite::create(path);
    if (!icon)
        return;
    const engine::Size& room = getContentSize();
    const engine::Size& picture = icon->getContentSize();
    const float part = m_isBigReward ? 0.9f : 0.7f;
    icon->setPosition(room.width / 2, room.height / 2);
    // The tighter side decides, so the picture fits and keeps its proportions. A picture of 130 by
    // 100 in a cell of 65 by 65 gets 0.7 * min(0.5, 0.65) = 0.35 and becomes 45.5 by 35; for a big
    // reward the scale is 0.45.
    icon->setScale(part * std::min(room.width / picture.width, room.height / picture.height));
    addChild(icon, 1, StarOrIcon);
    m_icon = icon;
}

void OrderRewardsMapCell::addReachedMark()
{
    Sprite* const mark = makeSprite("icon_select.png");
    mark->setPosition(0.7f * getContentSize().width, 0.3f * getContentSize().height);
    addChild(mark, 3);
}

void OrderRewardsMapCell::onTouched()
{
    constexpr int pulseTag = 20;
    if (isHidden())
        return;
    // One pulse at a time: a second one would take the swollen scale for the normal one and leave
    // the picture too large.
    if (m_icon && !m_icon->actionByTag(pulseTag))
    {
        const float scale = m_icon->getScale();
        engine::Action* const pulse = engine::Sequence::create(
            {engine::ScaleTo::create(0.5f, 1.3f * scale), engine::ScaleTo::create(0.3f, scale)});
        pulse->setTag(pulseTag);
        m_icon->runAction(pulse);
    }
    const StoreData* const record = GlobalData::instance()->getStoreData(m_rewardId);
    if (!record || !getParent())
        return;
    const engine::Size& size = getContentSize();
    // The label goes into the parent, so the point three quarters up the cell is turned into the
    // parent's coordinates by way of the world's.
    const engine::Point place = convertToWorldSpace({size.width / 2, 0.75f * size.height});
    QMAnimation::showAnimatedLabel(record->getName(), getParent()->convertToNodeSpace(place), {255, 255, 255},
                                   getParent());
}
