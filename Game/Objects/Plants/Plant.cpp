/*
 * Answers how far a plant has grown, shows the effects of caring for it and carries out help on a
 * neighbour's farm. Growth is read from the AreaData record, and changes go back into it through
 * growByPercent(). The picture follows later, when the subclass's changeState() runs, which
 * showGrowthAfter() schedules. Both kinds of neighbour help save their action first and then meet
 * in showHelp(), which pays the award, grows the plant and sends the event. The helper's name,
 * info and time in the record decide at home whether showHelper() opens the bubble.
 */
#include "Game/Objects/Plants/Plant.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CLimitedShopItemContext.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Animation/AnimatableSprite.h"
#include "Game/UI/Fx/Particles/FertilizerContainer.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/NearestInt.h"

#include <cmath>
#include <limits>

namespace
{
constexpr float complete = 100;

// A whole of zero or less gives 0 instead of a division by zero, and the result is held between 0
// and 100. So 30 past of 120 gives 25, and 150 past of 120 gives 100.
float percentOf(int64_t past, int64_t whole)
{
    return whole > 0 ? std::clamp(static_cast<float>(past) / static_cast<float>(whole) * complete, 0.f, complete) : 0;
}

/// Empty when it isn't known whose farm this is.
std::string getNeighborUid()
{
    // The uid kept by the neighbour controller wins; the one in GlobalData is asked for when the
    // controller has none.
    const std::string& lastVisited = controllers()->getNeighborController()->getLastVisitedNeighborUid();
    return lastVisited.empty() ? GlobalData::instance()->getCurrentNeighborSnsid() : lastVisited;
}

/// After a help it rises twice: at once, and when the player gets it.
void showNeighborAward(AreaBase* plant)
{
    // Without a current neighbour there is no award to show, so nothing rises.
    if (const NeighborData* const neighbor = CNeighborList::sharedNeighborList()->neighbor())
        plant->showTextAnimation(
            Zentik::CStringBuffer<64>("+%d XP, +%d Coins", neighbor->getAwardXp(), neighbor->getAwardCoins()), true,
            false);
}
}

Plant::Plant(AreaData* record) : AreaBase(record) {}

// Defined here, where BubbleAboveArea and GreenHouse are complete types; the header only declares
// them.
Plant::~Plant() = default;

GameMap* Plant::getGameMap()
{
    return mapOf(this);
}

HUDLayer* Plant::getHUD()
{
    return GameScene::getSceneByType(getOwnerScene())->getHUDLayer2();
}

int Plant::getProductId() const
{
    // Just the first product of the record counts, even if it lists several.
    return numberOf(m_areaData->get_all_products()->first());
}

void Plant::askForNormalMap()
{
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

// Growth

int Plant::remainingProcessingTimeInPercentage()
{
    // Besides answering, this refreshes m_bMatured, so isMatured() is as old as the last call. The
    // fraction is cut off, not rounded: a progress of 0.999 answers 99 and isn't mature, so
    // callers may compare the result with 100.
    const float percent = m_areaData->getProgress() * complete;
    m_bMatured = percent >= complete;
    return static_cast<int>(percent);
}

int Plant::remainingProcessingTime()
{
    // A ripe time that has passed gives 0 rather than a negative number of seconds.
    return static_cast<int>(std::max<int64_t>(0, m_areaData->getRipeTime() - getServerSeconds()));
}

int Plant::remainingLimitedProcessingTimeInPercentage()
{
    constexpr int secondsPerMinute = 60;
    // Items without a time limit count as complete.
    if (!isLimitedTimeItem())
        return static_cast<int>(complete);
    const LimitConfig* const limit =
        controllers()->getShopController()->getLimitedShopItemContext()->getLimitConfig(getId());
    // limitDuration is in minutes while the clock is in seconds. With a duration of 10, the whole
    // is 600 seconds, and 150 seconds after limit_start_time the answer is 25. An item without a
    // limit configuration answers 0.
    const int64_t past = getServerSeconds() - m_areaData->getIntValue("limit_start_time");
    return limit ? static_cast<int>(percentOf(past, int64_t{limit->limitDuration} * secondsPerMinute)) : 0;
}

bool Plant::isSamePart(float a, float b)
{
    // The tolerance is absolute, about 0.0000001, which suits parts of about 1 and below, such as
    // normalPart and superPart. Much larger values would have to be exactly equal.
    return std::abs(a - b) < std::numeric_limits<float>::epsilon();
}

void Plant::growByPercent(float percent)
{
    m_areaData->grow(percent);
}

void Plant::showGrowthAfter(float seconds)
{
    constexpr float interval = 1;
    // The first call comes after the given seconds, then one each second without end. The subclass
    // has to unschedule changeState() itself, as Seed does at the ripe stage.
    schedule({this, &Plant::changeState}, interval, engine::Scheduler::forever, seconds);
}

bool Plant::isNeedFertilize()
{
    // The plant must stand on the player's own farm, still be growing, and the map must be in its
    // normal state. The question about growth also refreshes m_bMatured.
    GameMap* const map = getGameMap();
    return GlobalData::instance()->isMyFarm() && remainingProcessingTimeInPercentage() < complete && map &&
           map->getState() == GameMapState_normal;
}

void Plant::fertilizeNormal() {}

void Plant::fertilizeSuper() {}

void Plant::showWateringCan()
{
    constexpr float frameSeconds = 0.15f;
    constexpr int pours = 2;
    constexpr int framesPerPour = 5;
    // The can is a child of the soil or trunk picture, so without that picture there is nothing to
    // hang it on.
    if (!m_baseSprite)
        return;
    // The five pictures are listed twice: index 7 gives picture 2 of the second pour. Ten frames
    // of 0.15 seconds make 1.5 seconds for one run.
    engine::Array* const frames = engine::Array::create();
    for (int i = 0; i < pours * framesPerPour; ++i)
        frames->addObject(engine::String::create("watertreeanimation_" + std::to_string(i % framesPerPour) + ".png"));
    const auto can = engine::Ref<AnimatableSprite>::adopt(AnimatableSprite::create(frames, frameSeconds, nullptr));
    const engine::Size size = m_baseSprite->getContentSize();
    can->setScale(engine::Director::instance()->getContentScaleFactor());
    can->setPosition(size.width * 5 / 8, size.height * 4 / 5);
    m_baseSprite->addChild(can);
    can->startAnimation();
}

void Plant::showFertilizerDrops(bool isSmall)
{
    // The drops become a sibling of the plant, one level in front of it, because they use the
    // plant's own position, which counts in the parent's coordinates. A plant outside a scene has
    // no parent and gets no drops.
    engine::Node* const parent = getParent();
    if (!parent)
        return;
    auto* const drops = engine::autoreleased(new FertilizerContainer(isSmall ? 0 : 1));
    drops->onAnimationEnter();
    drops->setPosition(getPosition());
    parent->addChild(drops, getZOrder() + 1);
}

void Plant::pollinate(MakerUI*)
{
    // This changes just the record. A subclass that has a picture for it must redraw, as
    // Seed::pollinate() does.
    m_areaData->setPollinated(1);
}

void Plant::harvest()
{
    // Releases the plant for the next bees. Subclasses that override this must call it, or the
    // mark stays set.
    m_bBeeTargeted = false;
}

int Plant::canUseMaterial(int)
{
    return 0;
}

bool Plant::check()
{
    // Three places are tried in the folder of the item. For item 12 with product 34 they are
    // 12/34.png, 12.png and 34.png, and the first that exists decides.
    const std::string folder = QMUtils::getDocumentResourcePath(false, getId()) + "/";
    const auto* const product = dynamic_cast<engine::String*>(m_areaData->get_all_products()->first());
    const std::string productId = product ? product->c_str() : "";
    const std::string id = std::to_string(getId());
    for (const std::string& picture : {id + "/" + productId, id, productId})
        if (QMUtils::isImageResourceAvailable(folder + picture + ".png"))
            return true;
    return false;
}

void Plant::addWebParamsIfInGreenHouse(engine::Dictionary* parameters)
{
    // Leaves the parameters as they are for a plant outside a greenhouse, and accepts null.
    if (m_pGreenHouse && parameters)
        parameters->setObject(engine::String::create(std::to_string(m_pGreenHouse->getObjectId())), "greenhouse_oid");
}

// Touches

void Plant::onTouchMoved(const AreaItem*) {}

void Plant::onTouchBegan(const AreaItem*) {}

int Plant::onTouchEnded(const AreaItem*)
{
    // Read as a PlotTouch, 0 is PlotTouchHarvests, so a plant whose tap means something else has
    // to override this.
    return 0;
}

bool Plant::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // The base is asked first, then whether the point lies on this plant; both must agree before
    // the greenhouse matters.
    if (!AreaBase::ccTouchBegan(touch, event) || !isAreaBaseTouched(touch))
        return false;
    if (!m_pGreenHouse)
        return true;
    // An open greenhouse has looked itself whether one of its plants is touched.
    const bool isInside = m_areaData->getGreenHouseId() == m_pGreenHouse->getObjectId();
    // A plant that the record places in this greenhouse takes the touch under an open cover; under
    // a closed one the touch is left to others. With a different greenhouse id in the record, the
    // cover doesn't matter.
    return !isInside || m_pGreenHouse->isCoverOpen();
}

void Plant::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    AreaBase::ccTouchMoved(touch, event);
}

void Plant::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    AreaBase::ccTouchEnded(touch, event);
}

void Plant::setObjectHighlight(bool highlight)
{
    constexpr unsigned char seeThrough = 100;
    constexpr unsigned char opaque = 255;
    AreaBase::setObjectHighlight(highlight);
    objectMoved(false);
    GameMap* const map = getGameMap();
    // The opacity follows the map's mode for tall objects, not the highlight, so a plant that
    // loses its highlight stays see-through while that mode is on. Without a map it is opaque.
    setOpacity(map && map->isTallObjectTranparent() ? seeThrough : opaque);
    blink(highlight);
}

engine::Point Plant::getStatusPosition()
{
    if (!m_baseSprite)
        return convertToWorldSpace({});
    const engine::Size size = Zentik::CGraphicsUtil::convertSizeToPixels(m_baseSprite->getContentSize());
    // The height is measured from the anchor, so the point lies at nine tenths of the picture
    // wherever the anchor is. At scale 1 and a height of 100, an anchor at 0 adds 90, and one at
    // 0.5 adds 40 to its own 50. Dividing by the scale cancels the scaling that
    // convertToWorldSpace() applies.
    const engine::Point above{0.5f * size.width / m_baseSprite->getScaleX(),
                              (0.9f - m_baseSprite->getAnchorPoint().y) * size.height / m_baseSprite->getScaleY()};
    return m_baseSprite->convertToWorldSpace(m_baseSprite->getAnchorPointInPoints() + above);
}

// Help on a neighbour's farm

void Plant::fertilizeNeigborPlant()
{
    const std::string uid = getNeighborUid();
    // Bare soil has nothing to grow, and without a uid the action couldn't name the friend.
    if (getId() == emptySoil || uid.empty())
        return;
    QMGameStateController::instance()->saveAction(
        nullptr, "fertilize", "friend_fertilize",
        actionParameters({{"plant_oid", std::to_string(getObjectId())},
                          {"friend_id", uid},
                          {"friendName", GlobalData::instance()->getPlayerData()->getName()}}),
        0, 1, true);

    // The game's own neighbours have no server that remembers it.
    if (uid == "allmeadowrunfriend" || uid == "zedavav")
    {
        // The mark is kept per cell: a plant at 4, 7 gets the uid followed by -sf4-7. It is
        // flushed at once, so it doesn't wait for a later write.
        const Zentik::CStringBuffer<128> key("%s-sf%i-%i", uid.c_str(), m_areaData->getPosX(), m_areaData->getPosY());
        engine::UserDefaults::instance()->setBool(key.toString(), true);
        engine::UserDefaults::instance()->flush();
    }
    const NeighborData* const neighbor = CNeighborList::sharedNeighborList()->neighbor();
    // Without a neighbour record the help is still shown, but the plant grows by 0.
    showHelp(neighbor ? neighbor->getHelpPercentage() : 0, "redHeart");
    rollForDrop(1, 1);
}

void Plant::fertilizeNeigborPlantWithItem(bool normal, float percent)
{
    const std::string uid = getNeighborUid();
    if (uid.empty())
        return;
    // Trees are helped with a watering can, other plants with fertilizer. The same choice decides
    // the kind that is saved and the stock that pays, so both places must agree.
    const bool isTree = m_areaData->getAreaType() == AreaTypeTrees;
    QMGameStateController::instance()->saveAction(
        nullptr, "fertilize", "friend_fertilize",
        actionParameters({{"plant_oid", std::to_string(getObjectId())},
                          {"friend_id", uid},
                          {"friendName", GlobalData::instance()->getPlayerData()->getName()},
                          {"kind", isTree ? "kettle" : "fertilizer"},
                          {"percent", std::to_string(percent)}}),
        0, 1, true);
    if (isTree)
        GlobalData::instance()->deductKettle(normal, 1);
    else
        GlobalData::instance()->deductFertilizer(normal, 1);
    m_areaData->setFriendFertilizerName(GlobalData::instance()->getPlayerData()->getName());
    // Here the time serves as a count of helps: 0 becomes 1, then 2. The sum is made in 64 bits so
    // that it can't overflow before it is narrowed.
    m_areaData->setFriendFertilizerTime(nearestInt(int64_t{m_areaData->getFriendFertilizerTime()} + 1));
    showHelp(percent, nullptr);
    controllers()->getCollectController()->randomDrop(1, 1, nullptr);
}

void Plant::showHelp(float percent, const char* eventProperties)
{
    constexpr float seconds = 2;
    // The record grows at once, while the new picture waits two seconds so that the fertilizing
    // animation can be seen first. The map is asked back to its normal state at the end, after the
    // event is sent.
    showNeighborAward(this);
    getApp()->getAudioService()->playEffect("add_fertilizer.mp3");
    animateNeighborActivityRewards();
    playFertilizingAnimation();
    growByPercent(percent);
    showGrowthAfter(seconds);
    createStarSprite();
    getApp()->getEventCenter()->sigGameEvent(QMEvent("friend_fertilize", "friend_fertilize", 1, eventProperties));
    askForNormalMap();
}

void Plant::rollForDrop(int producer, int product)
{
    CCollectController* const collections = controllers()->getCollectController();
    // The plant listens just for the length of this one roll; otherwise it would also show drops
    // that other plants have rolled. A drop must therefore be signalled before randomDrop()
    // returns.
    collections->dropped.connect(this, &Plant::randomDrop);
    collections->randomDrop(producer, product, this);
    collections->dropped.disconnect(this);
}

void Plant::randomDrop(int itemId, int collectId, int spriteValue)
{
    AreaBase::randomDrop(itemId, collectId, spriteValue, 0);
}

void Plant::animateNeighborActivityRewards()
{
    CNeighborList* const neighbors = CNeighborList::sharedNeighborList();
    NeighborData* const visited = neighbors->neighbor();
    if (!visited)
        return;
    showNeighborAward(this);
    GlobalData::instance()->addGold(visited->getAwardCoins());
    GlobalData::instance()->addExperience(visited->getAwardXp());

    // Coins and experience are paid even when the relation doesn't rise. That needs an entry in
    // the neighbour list with a relation of at least 1.
    PlayerData* const listed = neighbors->getCurrentNeighbor();
    if (!listed || listed->getRelationExp() < 1)
        return;
    const int gained = controllers()->getNeighborController()->getFertilizeExpAdd();
    const int relation = nearestInt(int64_t{listed->getRelationExp()} + gained);
    // The list entry and the visited record both get the same new total, so they can't drift
    // apart: 12 with a gain of 3 makes 15 in both, whatever the visited record held before.
    for (PlayerData* const record : {listed, static_cast<PlayerData*>(visited)})
        record->setRelationExp(relation, true);
    showTextAnimation(Zentik::CStringBuffer<64>("+%d neighbours_xp", gained), true, false);
}

// The bubble that shows who has helped

BubbleAboveArea* Plant::getBubble()
{
    if (!m_pBubble)
    {
        // The plant takes over the new object's only reference and keeps the bubble after it is
        // closed, so later calls reuse it. A click on it arrives in AreaOnClicked().
        m_pBubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
        m_pBubble->init("", m_baseSprite, {this, &Plant::AreaOnClicked}, "bubble_collect.png", true);
    }
    return m_pBubble;
}

void Plant::showHelper()
{
    // A time below 1 means that nobody has helped since cleanNeighborFertilizeData().
    if (GlobalData::instance()->isNeighbor() || m_areaData->getFriendFertilizerTime() < 1)
        return;
    PlayerData* const helper =
        CNeighborList::sharedNeighborList()->getNeighborByUid(m_areaData->getFriendFertilizerName().c_str());
    if (!helper || helper->getRelationExp() < 1 || m_areaData->getFriendFertilizerInfo().empty())
        return;
    getBubble()->showBubble();
    addCleanPlayerImage(helper);
}

void Plant::cleanBubble()
{
    if (m_pBubble)
        m_pBubble->removeBubble();
}

void Plant::AreaOnClicked(engine::Object*)
{
    // The bubble goes first, so it doesn't stay behind the layer that the script opens.
    cleanBubble();
    CLuaHelper::executeGlobalFunction("common/ui/BuddyFertilizeInfoLayer.lua", "showBuddyFertilizeInfoLayer");
}

void Plant::addCleanPlayerImage(PlayerData* player)
{
    constexpr float designSize = 40;
    if (!player)
        return;
    const float size = getApp()->getGraphicsContext()->adjustedScale(designSize);
    engine::Node* const portrait = engine::Node::create();
    portrait->setContentSize({size, size});
    AvatarUtil::initNeighborAvatar(portrait, player);
    // The virtual getBubble() is used, so a subclass can choose where the bubble hangs.
    BubbleAboveArea* const bubble = getBubble();
    bubble->setBubbleItem("");
    bubble->showBubble();
    portrait->setAnchorPoint({0.5f, 0.5f});
    bubble->setItemIcon(portrait);
    // On a flipped plant the portrait is mirrored as well: a scale of 0.8 becomes -0.8.
    if (m_areaData->getFlipped() >= 1)
        portrait->setScaleX(-portrait->getScaleX());
}

void Plant::cleanNeighborFertilizeData()
{
    cleanBubble();
    // With the time back at 0, showHelper() stays silent and a neighbour's plot counts as not yet
    // helped. The saved action carries the object's id, so the helper's data is cleaned for this
    // plant alone.
    m_areaData->setFriendFertilizerName("");
    m_areaData->setFriendFertilizerInfo("");
    m_areaData->setFriendFertilizerTime(0);
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::Integer::create(getObjectId()), "oid");
    saveFarmAction("cleanFriendFert", parameters);
}
