/*
 * Runs the reward cycle of a decoration. canCollectItem reads kind and bounds from the area's
 * data, checkAndAddItemIcon waits until the reward is ripe, and tryCollecting draws the amount,
 * saves the action and pays out through collectItems, which restarts the clock. The kind and the
 * item id have to be read before the bubble is made, because its picture is chosen from them.
 * m_isIconShown guards the payout: while it is false, a tap on a ripe decoration gives nothing.
 * The birds' park adds its own layers and a flight on top of this.
 */
#include "Game/Objects/Decoration/Ornament.h"

#include "Engine/Action/Frames.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Animation/CRewardAnimator.h"

#include <algorithm>

namespace
{
constexpr int aviariesPark = 40067;
constexpr int birdsTag = 7000;
constexpr int birdsActionTag = 7001;
constexpr int complete = 100;

/// What a decoration can hand out, as the catalogue names it.
struct RewardType
{
    const char* name;
    CollectRewardKind kind;
    const char* title;
};
constexpr RewardType rewardTypes[] = {
    {"coins", COLLECT_REWARD_DATA_COINS, "collecting_coins"}, {"op", COLLECT_REWARD_DATA_OP, "collecting_OP"},
    {"power", COLLECT_REWARD_DATA_POWER, "collecting_power"}, {"gas", COLLECT_REWARD_DATA_GAS, "collecting_gas"},
    {"barn", COLLECT_REWARD_DATA_PRODUCT, nullptr},           {"gift", COLLECT_REWARD_DATA_ITEM, nullptr},
};

const RewardType* findType(int kind)
{
    const auto* const found = std::find_if(std::begin(rewardTypes), std::end(rewardTypes),
                                           [kind](const RewardType& type) { return type.kind == kind; });
    return found == std::end(rewardTypes) ? nullptr : found;
}

/// Null for an item.
const RewardKind* findCurrency(int kind)
{
    CollectRewardData reward;
    reward.kind = kind;
    return findRewardKind(reward);
}
}

// What it hands out, and when

bool Ornament::canCollectItem()
{
    m_isCollectable = false;
    m_collectKind = COLLECT_REWARD_DATA_NOTHING;
    if (!m_areaData)
        return false;
    const std::string name = m_areaData->getCollectType();
    for (const RewardType& type : rewardTypes)
        if (name == type.name)
            m_collectKind = type.kind;
    if (m_collectKind == COLLECT_REWARD_DATA_NOTHING)
        return false;
    // A reward that is no currency needs an item id of 1 or more. For a currency m_rewardItemId
    // keeps its former value.
    if (!findCurrency(m_collectKind))
    {
        if (m_areaData->getCollectContent() < 1)
            return false;
        m_rewardItemId = m_areaData->getCollectContent();
    }
    m_leastReward = m_areaData->getCollectNumMin();
    m_mostReward = m_areaData->getCollectNumMax();
    // Bounds of 0 and 0 pass, 5 and 3 do not. randomItemCount relies on this.
    m_isCollectable = m_leastReward >= 0 && m_mostReward >= m_leastReward;
    return m_isCollectable;
}

// Needs m_areaData and an earlier success of canCollectItem, as nothing here asks whether there is
// a reward at all. On locked land nothing is shown or timed until respondMapTileUnlocked starts
// the clock.
void Ornament::checkAndAddItemIcon()
{
    GameMap* const map = mapOf(this);
    if (map && map->isMapPositionInLockTile(m_areaData->getPosX(), m_areaData->getPosY()))
        return;
    const int seconds = remainingProcessingTime();
    // With 90 seconds left the icon is timed for 90 seconds from now, with 0 it appears at once. A
    // time-limited decoration that can't finish the round gets no timer.
    if (seconds < 1)
        showItemIcon();
    else if (!isLimitedTimeItem() || isValidToProduceForLimitedItem())
        scheduleOnce({this, &Ornament::showItemIcon}, static_cast<float>(seconds));
}

void Ornament::showItemIcon(float)
{
    // In the gallery or on another player's farm m_isIconShown isn't set here, so a reward that
    // ripens there can't be taken by a tap.
    const GlobalData* const data = GlobalData::instance();
    if (m_areaData->isGalleryMode() || data->isFCVisit || data->isStranger())
        return;
    getBubble()->showBubble();
    m_isIconShown = true;
}

// The picture is picked at the first call: a currency has its own, an item goes by its number,
// such as "1234". Later calls return the same bubble, even if the kind has changed since.
BubbleAboveArea* Ornament::getBubble()
{
    if (m_bubble)
        return m_bubble;
    const RewardKind* const currency = findCurrency(m_collectKind);
    m_bUseFramePictures = currency;
    m_bubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
    m_bubble->init(currency ? currency->picture : std::to_string(m_rewardItemId), m_baseSprite,
                   {this, &Ornament::AreaOnClicked});
    return m_bubble;
}

void Ornament::removeBubble()
{
    if (m_bubble)
        m_bubble->removeBubble();
}

bool Ornament::isCanCollect()
{
    return m_isCollectable && remainingProcessingTime() <= 0;
}

bool Ornament::collectItemIconShowed()
{
    return m_baseSprite && m_baseSprite->childByTag(MapObjectTag::bubble);
}

void Ornament::setIsFloating(bool floating)
{
    AreaBase::setIsFloating(floating);
    // Dropped on lifting and on putting down alike; checkAndAddItemIcon has to run again for the
    // icon to come.
    unschedule({this, &Ornament::showItemIcon});
}

bool Ornament::readyToRemoveForLimitedItem()
{
    return !m_isIconShown;
}

void Ornament::quickCollectItems()
{
    m_areaData->setStartTime(0);
    checkAndAddItemIcon();
}

/// The pieces of land of both farms have the same numbers, and this farm may be hidden behind the other one.
void Ornament::respondMapTileUnlocked(int tileIndex)
{
    if (getHide())
        return;
    const int scene = GlobalData::instance()->getFastSwitch() ? static_cast<int>(getOwnerScene()) : -1;
    GameMapExpandBlock* const land = controllers()->getMapTileController(scene)->getGameMapExpandBlock();
    if (!land || land->getMapPositionTileIdx(m_areaData->getPosX(), m_areaData->getPosY()) != tileIndex ||
        !canCollectItem())
        return;
    // The clock starts with the unlocking. The start time has to be set before checkAndAddItemIcon
    // reads what is left, or time spent on locked land would count.
    removeBubble();
    m_areaData->setStartTime(getServerSeconds());
    checkAndAddItemIcon();
    QMGameStateController::instance()->saveAction(m_areaData, "genericAction", "resetItemStartTime",
                                                  engine::Dictionary::create(), 0, 1, true);
}

// Collecting

void Ornament::tryCollecting()
{
    if (isAviariesPark())
        playAviaries();
    const bool livesLongEnough = !isLimitedTimeItem() || isValidToProduceForLimitedItem();
    // Before 100 percent a tap just shows the progress, or removes a time-limited decoration that
    // can't finish this round.
    if (remainingProcessingTimeInPercentage() < complete)
        return livesLongEnough ? showStatusUI(false) : delayRemove();
    if (!m_isIconShown)
        return;
    // Drawn once and kept, since the saved action, the payout and the text must name the same
    // number.
    m_collected = randomItemCount() + getFireBuff();
    QMGameStateController::instance()->saveAction(
        m_areaData, "items", "collect_product",
        actionParameters({{"name", Zentik::localized("progressbar_title_collecting")},
                          {"type", "Collecting"},
                          {"random_num", std::to_string(m_collected)}}),
        0, 1, true);
    const engine::Ref<engine::Object> alive(this); // a time-limited decoration may leave the farm now
    // Read before collectItems, which removes the bubble.
    const std::string picture = getBubble()->getImagePath();
    collectItems();
    AreaBase::rewardItemsAction(picture, getRewardTexts());
}

int Ornament::randomItemCount()
{
    // Counts both ends: 2 to 5 gives 4 choices, so a remainder of 3 yields 5. In 64 bits the sum
    // can't overflow, even for 0 to the greatest int.
    const int64_t choices = int64_t{m_mostReward} - m_leastReward + 1;
    return m_leastReward + static_cast<int>(engine::Random::next() % choices);
}

int Ornament::getFireBuff()
{
    const bool isPower = m_collectKind == COLLECT_REWARD_DATA_POWER;
    return isPower ? CLuaHelper::askInt("family/controller.lua", "family_getFireBuff") : 0;
}

// Pays out m_collected, which has to be set before. The flag falls first, so a second tap finds no
// icon. The new start time must precede checkAndAddItemIcon, which times the next icon by it.
void Ornament::collectItems()
{
    m_isIconShown = false;
    removeBubble();
    m_areaData->setStartTime(getServerSeconds());
    if (m_baseSprite)
        m_baseSprite->setOpacity(255);

    CollectRewardData reward;
    reward.kind = m_collectKind;
    reward.itemId = m_rewardItemId;
    reward.amount = m_collected;
    CRewardAnimator::addReward(reward, true);
    getApp()->getEventCenter()->sigGameEvent(
        QMEvent("produce_product", "all", m_collected, std::to_string(m_rewardItemId).c_str()));

    // The signal is listened to just for the length of this call, so drops caused by other objects
    // don't reach showDrop.
    CCollectController* const collections = controllers()->getCollectController();
    collections->dropped.connect(this, &Ornament::showDrop);
    collections->randomDrop(getId(), m_rewardItemId, this);
    collections->dropped.disconnect(this);

    if (!isLimitedTimeItem() || isValidToProduceForLimitedItem())
        checkAndAddItemIcon();
    else
        delayRemove();
}

void Ornament::showDrop(int itemId, int collectId, int spriteValue)
{
    randomDrop(itemId, collectId, spriteValue, 0);
}

void Ornament::rewardItemsAction()
{
    AreaBase::rewardItemsAction(getBubble()->getImagePath(), getRewardTexts());
}

/// Amount and name.
std::vector<std::string> Ornament::getRewardTexts()
{
    // m_collected already holds the bonus, so it is taken off again for the text: 12 with a bonus
    // of 2 reads "10(+2)".
    const int extra = getFireBuff();
    std::string amount = std::to_string(m_collected - extra);
    if (extra > 0)
        amount += "(+" + std::to_string(extra) + ")";
    return {amount, getRewardItemName()};
}

std::string Ornament::getRewardItemName()
{
    const RewardType* const type = findType(m_collectKind);
    if (type && type->title)
        return Zentik::localized(type->title);
    // Barn and gift have no title and go by the item's name. Without a reward kind or a catalogue
    // entry the name is empty.
    const StoreData* const item = type ? GlobalData::instance()->getStoreData(m_rewardItemId) : nullptr;
    return item ? item->getName() : "";
}

// The birds' park

bool Ornament::isAviariesPark() const
{
    return m_areaData && m_areaData->getId() == aviariesPark;
}

void Ornament::addAviaries()
{
    // The places are meant for the scaled picture, so they are divided by its scale: at 0.5 the
    // birds at 19, 24 go to 38, 48.
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite);
    const auto add = [&](const char* ending, const engine::Point& place, int tag)
    {
        const std::string frame = std::to_string(getId()) + ending;
        engine::Sprite* const layer = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
        layer->setAnchorPoint({0, 0});
        layer->setPosition(place / scale);
        m_baseSprite->addChild(layer, 0, tag);
    };
    add("_2.png", {19, 24}, birdsTag);
    add("_3.png", {1, 14}, -1);
    if (canCollectItem())
        checkAndAddItemIcon();
}

void Ornament::playAviaries()
{
    constexpr int pictures = 14;
    constexpr float secondsPerPicture = 0.2f;
    engine::Node* const birds = m_baseSprite ? m_baseSprite->childByTag(birdsTag) : nullptr;
    // A flight under way isn't started anew, so quick taps don't throw it back to the first
    // picture.
    if (!birds || birds->actionByTag(birdsActionTag))
        return;
    // Pictures missing from the cache are left out; with all 14 the flight lasts 2.8 seconds.
    engine::Array* const frames = engine::Array::create();
    for (int picture = 1; picture <= pictures; ++picture)
        if (engine::SpriteFrame* const frame =
                engine::SpriteFrameCache::instance()->frame("40067_1_" + std::to_string(picture) + ".png"))
            frames->addObject(frame);
    if (frames->count() == 0)
        return;
    engine::Action* const flight = engine::Animate::create(frames, secondsPerPicture, true);
    flight->setTag(birdsActionTag);
    birds->runAction(flight);
}
