/*
 * Runs a plot of soil: its crop, its sprinkler, its effects and what a tap on it does. The record
 * decides what the constructor draws, and applySeed() turns bare soil into a growing crop. From
 * then on changeState() runs once a second, compares a code of stage and state with the last one,
 * and lets growInto() swap the picture until the crop is ripe. Touches come from the map as began,
 * moved and ended; the first two leave flags that onTouchEnded() needs to answer with a PlotTouch.
 */
#include "Game/Objects/Plants/Seed.h"

#include "Engine/Render/SpriteFrame.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/ParticlePresets.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Library/Util/CSingleton.h"

using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Four growing pictures share the time: 0 to 24 percent is stage 0, 25 to 49 is 1, 50 to 74 is 2
// and 75 to 99 is 3.
constexpr int percentPerStage = 25;
constexpr int ripeStage = 4;
// A number for the picture file alone; in a stage code a pollinated crop has the ripe stage.
constexpr int pollinatedStage = 5;
/// A stage code holds the stage above these bits and the state in them.
constexpr int stageShift = 16;

constexpr float stageInterval = 1;

// Drawing order within the plot: the crop stands in front of the soil, the sprinkler in front of
// the crop, and the powder stars above both.
enum Level
{
    LevelPicture = 10,
    LevelSprinkler = 50,
    LevelPowder = 1000000000
};

// Children that are looked up again to be removed. The values must differ from one another, or
// removing one effect would take away another.
enum Tag
{
    TagOldPicture = 1999,
    TagSoilMask = 7613,
    TagPlowing = 20160419,
    TagPowder = 20151215
};

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

Sprite* makePicture(const std::string& path)
{
    // Null when the picture can't be loaded, so callers have to check before they place or add it.
    Sprite* const picture = textures()->spriteWithFileNameSafeToTexSet(path.c_str(), false);
    if (picture)
        picture->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(picture));
    return picture;
}

std::string soilPicture(const char* name)
{
    // Soil pictures lie in the folder of the empty plot's item, such as 1/soil_1.png.
    return QMUtils::getAvailableResourcePath(std::to_string(Plant::emptySoil) + "/" + name);
}

std::string itemPicture(const std::string& folder, int itemId, const std::string& ending)
{
    // Folder f, item 12 and ending _3 give f/12/12_3.png.
    const std::string id = std::to_string(itemId);
    return folder + "/" + id + "/" + id + ending + ".png";
}

CDuzovazereController* harvester()
{
    return Zentik::CSingleton<CDuzovazereController>::instance();
}

/// Changes the number of sprinklers on the plot's farm.
void countSprinkler(Seed* plot, int change)
{
    // The count is read and written for the same farm, the one on which the plot stands.
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    const int farm = plot->getOwnerScene();
    player->setsprinklersCount(player->getsprinklersCount(farm) + change, farm);
}
}

Seed::Seed(AreaData* record) : Plant(record)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(record->getId());
    // A plot counts as water by its place or by its item, which may be unknown. Water wins over
    // the sprinkler when the soil picture is chosen.
    const bool isWater = isInWaterMap() || (item && item->getMapType() == "resort");
    const int sprinkler = record->getWaterPipe();
    m_baseSprite = makePicture(soilPicture(isWater ? "water_1.png" : sprinkler > 0 ? "soil_2.png" : "soil_1.png"));
    if (m_baseSprite)
        addChild(m_baseSprite);
    // Other types are bare soil and get neither a crop nor the timer that showCrop() starts.
    if (record->getType() == "seeds")
        showCrop();
    if (sprinkler > 0)
    {
        // A plot loaded with a sprinkler adds itself to the farm's count, and the destructor takes
        // it off again while the record still has one.
        countSprinkler(this, 1);
        showSprinkler(itemPicture(QMUtils::getDocumentResourcePath(false, sprinkler), sprinkler, ""));
    }
    // While visiting, the star marks a plot that has already been helped.
    if (GlobalData::instance()->isNeighbor() && record->getFriendFertilizerTime() > 0)
        createStarSprite();
    if (record->getPowderLevel() > 0)
        playPowderAnimation();
}

Seed::~Seed()
{
    // The queue must not keep a task for a plot that no longer exists.
    if (usingProcessBar)
        TaskQueue::instance()->removeAppropriateTaskObject(this);
    if (m_areaData && m_areaData->getWaterPipe() > 0)
        countSprinkler(this, -1);
}

void Seed::onEnter()
{
    Plant::onEnter();
    // Asked each time the plot enters the scene, so the helper's bubble comes back after the farm
    // was left.
    showHelper();
}

void Seed::onExit()
{
    Plant::onExit();
}

bool Seed::isInWaterMap() const
{
    return getPosAtServerMap().isOnWater();
}

// The crop's picture

int Seed::getCurrentState()
{
    // Pollination is looked at before growth, so a record marked as pollinated answers so at any
    // percentage.
    if (m_areaData->getPollinated() == 1)
        return PlantStatePollinated;
    return remainingProcessingTimeInPercentage() >= 100 ? PlantStateRipe : PlantStateGrowing;
}

int Seed::getCurrentStateCode()
{
    // At 60 percent the code is stage 2 and state 1, that is 2 * 65536 + 1 = 131073. A ripe crop
    // has 4 * 65536 + 4, a pollinated one 4 * 65536 + 5, so pollination changes the code although
    // the stage stays the same.
    const int percent = remainingProcessingTimeInPercentage();
    if (percent < 100)
        return (percent / percentPerStage << stageShift) + PlantStateGrowing;
    return (ripeStage << stageShift) + getCurrentState();
}

std::string Seed::getCurrentStateImagePath()
{
    // For item 12 at 60 percent the file is 12_2.png, ripe it is 12_4.png and pollinated 12_5.png.
    // Asking for a ripe picture also sets the record's pollinated field to 0, so this isn't a
    // plain question.
    int stage = remainingProcessingTimeInPercentage() / percentPerStage;
    const int state = getCurrentState();
    if (state == PlantStateRipe)
    {
        stage = ripeStage;
        m_areaData->setPollinated(0);
    }
    else if (state == PlantStatePollinated)
        stage = pollinatedStage;
    return itemPicture(QMUtils::getDocumentResourcePath(false, getId()), getId(), "_" + std::to_string(stage));
}

/// Crops stand on the soil, however high they are.
void Seed::placeCrop(Sprite* crop) const
{
    // The anchor is at the crop's foot, which is set half the height below the offset: a crop 80
    // high with an offset of 10 stands at -30. With the anchor there, scaling stretches it upwards
    // from the soil.
    const float height = crop->getContentSize().height * engine::Director::instance()->getContentScaleFactor();
    crop->setAnchorPoint({0.5f, 0});
    crop->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                      static_cast<float>(m_areaData->getOffsetY()) - height / 2);
}

void Seed::showCrop()
{
    // The path is kept because growInto() compares it with the next one.
    m_strImagePath = getCurrentStateImagePath();
    m_seedSprite = makePicture(m_strImagePath);
    // Not every crop has a pollinated picture. Such a crop falls back to its ripe picture from the
    // general resources, and the record drops the mark so that later questions about the state
    // agree with what is seen.
    if (!m_seedSprite && getCurrentState() == PlantStatePollinated)
    {
        m_areaData->setPollinated(0);
        m_seedSprite = makePicture(itemPicture(QMUtils::getResourcePath(), getId(), "_4"));
    }
    if (!m_seedSprite)
        return;
    placeCrop(m_seedSprite);
    addChild(m_seedSprite, LevelPicture);
    // A crop in a gallery is just shown, so it needs no timer.
    if (!m_areaData->isGalleryMode())
        schedule({this, &Seed::changeState}, stageInterval);
}

void Seed::changeState(float)
{
    if (getId() == emptySoil)
        return;
    // The timer fires each second, but the picture is touched only when the code has changed. At
    // the ripe stage the timer stops; the shift leaves 4 for both the ripe and the pollinated
    // code.
    const int code = getCurrentStateCode();
    if (code != m_nStateCode && m_seedSprite)
    {
        m_nStateCode = code;
        growInto(getCurrentStateImagePath());
    }
    if (code >> stageShift == ripeStage)
        unschedule({this, &Seed::changeState});
}

/// The old picture fades behind the new one, which shoots up.
void Seed::growInto(const std::string& path)
{
    constexpr float fadeSeconds = 1;
    constexpr float appearSeconds = 0.3f;
    // Stores the new path and hands back the old one, which is still needed for the fading copy.
    const std::string oldPath = std::exchange(m_strImagePath, path);
    textures()->setTextureWithFileNameSafeToTexSet(m_seedSprite, path.c_str());
    placeCrop(m_seedSprite);
    // If the last change is still fading, its old picture goes now, so there is one fading picture
    // at the most.
    removeChildByTag(TagOldPicture);
    // With the same picture, or a pollinated one, the new texture is shown at once. This must
    // return before the opacity is set to 0 below, or the crop would stay invisible.
    if (oldPath == path || getCurrentState() == PlantStatePollinated)
        return;
    Sprite* const old = makePicture(oldPath);
    if (!old)
        return;
    placeCrop(old);
    old->runAction(engine::FadeOut::create(fadeSeconds));
    addChild(old, 0, TagOldPicture);

    // The scale is read from X because Y may still be squeezed by an earlier growth. With 0.5 the
    // crop starts at a height of 0.4 and reaches 0.5 within a second, while it becomes visible in
    // 0.3 seconds.
    const float scale = std::abs(m_seedSprite->getScaleX());
    m_seedSprite->setOpacity(0);
    m_seedSprite->setScaleY(0.8f * scale);
    m_seedSprite->runAction(
        engine::Sequence::create({engine::Parallel::create({engine::ScaleTo::create(fadeSeconds, scale, scale),
                                                            engine::FadeIn::create(appearSeconds)}),
                                  engine::CallFunction::create({this, &Seed::removeGrowthSprite})}));
}

void Seed::removeGrowthSprite()
{
    removeChildByTag(TagOldPicture);
}

bool Seed::isSeed()
{
    // Still in stage 0; runBobbingAnimation() leaves such crops alone.
    return remainingProcessingTimeInPercentage() < percentPerStage;
}

void Seed::pollinate(MakerUI* hive)
{
    // The record comes first, since changeState() reads it. The direct call is needed because the
    // timer has already stopped for a ripe crop.
    Plant::pollinate(hive);
    if (getId() != emptySoil)
        changeState();
}

// Planting

void Seed::applySeed(int seedId, bool isGift)
{
    StoreData* const item = GlobalData::instance()->getStoreData(seedId);
    // Unknown items are refused, and so is a plot on which a crop is still shown.
    if (!item || (getId() != emptySoil && m_seedSprite))
        return;
    // Position and sprinkler are read before the record takes on the new item and written back
    // afterwards, so the plot keeps its place and its sprinkler whatever the item brings along.
    const int x = m_areaData->getPosX();
    const int y = m_areaData->getPosY();
    const int sprinkler = m_areaData->getWaterPipe();
    m_areaData->changeStoreData(item);
    m_areaData->changeID(seedId);
    m_areaData->setType("seeds");
    m_areaData->setPosX(x);
    m_areaData->setPosY(y);
    m_bSlideHarvesting = false;
    // Growth has to start before showCrop(), which chooses the picture by the percentage.
    m_areaData->startGrowing();
    if (sprinkler > 0)
    {
        m_areaData->setWaterPipe(sprinkler);
        showSoil("soil_2.png");
    }
    // No real code is negative, so the next changeState() surely sees a difference. It then finds
    // the same path as showCrop() and ends without a fade.
    m_nStateCode = -1;
    showCrop();
    checkIfInGreehouse();
    // While the harvester's mode is on, neither the sound nor the action below comes from here.
    if (harvester()->getDuzovazereMode())
        return;

    playSound("seeding.mp3");
    engine::Dictionary* const parameters = actionParameters({{"scene", std::to_string(getOwnerScene())}});
    addWebParamsIfInGreenHouse(parameters);
    if (isGift)
        parameters->setObject(engine::String::create("1"), "is_gift");
    QMGameStateController::instance()->saveAction(m_areaData, "seeds", "add_plant", parameters, 0, 1,
                                                  !harvester()->getInSlideBatchMode());
}

/// Stays as it is where there is no such picture.
void Seed::showSoil(const char* picture)
{
    // The path is empty when no such picture is available, and then the present soil stays.
    const std::string path = soilPicture(picture);
    if (m_baseSprite && !path.empty())
        textures()->setTextureWithFileNameSafeToTexSet(m_baseSprite, path.c_str());
}

// Sprinklers

int Seed::getSprinkleID() const
{
    return m_areaData->getWaterPipe();
}

bool Seed::canAddSprinkler()
{
    // The count of this farm is held against the player's total allowance: 3 of 4 leaves room, 4
    // of 4 doesn't. applySprinkle() doesn't ask this, so callers have to do it before.
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    return player->getsprinklersCount(getOwnerScene()) < player->gettotalSprinklersCount();
}

void Seed::applySprinkle(int sprinklerId, bool fromGift)
{
    // A plot holds one sprinkler, and plots on water take none.
    if (m_areaData->getWaterPipe() || sprinklerId < 1 || isInWaterMap())
        return;
    countSprinkler(this, 1);
    m_areaData->changeSpeed("water_pipe", sprinklerId);
    showSprinkler(itemPicture(QMUtils::getDocumentResourcePath(false, sprinklerId), sprinklerId, ""));
    playSound("add_sprinkler.mp3");
    // A sprinkler from a gift changes the plot in the same way, but no install action is saved for
    // it here.
    if (!fromGift)
        QMGameStateController::instance()->saveAction(m_areaData, "sprinkler", "install_irrigation",
                                                      actionParameters({{"water_pipe", std::to_string(sprinklerId)}}),
                                                      0, 1, true);
    showSoil("soil_2.png");
}

void Seed::showSprinkler(const std::string& path)
{
    m_sprinklerSprite = makePicture(path);
    if (!m_sprinklerSprite)
        return;
    const Size size = getContentSize();
    // The foot stands left of the middle and below the plot's origin: on a plot of 100 by 100 at
    // 18.3, -28.5.
    m_sprinklerSprite->setAnchorPoint({0.5f, 0});
    m_sprinklerSprite->setPosition(size.width * 0.183f, size.height * -0.285f);
    addChild(m_sprinklerSprite, LevelSprinkler);
}

void Seed::removeSprinkler()
{
    // Goes by the picture: when no sprinkler is shown, the record stays as it is too.
    if (!m_sprinklerSprite)
        return;
    // Leaves the parent before the plot lets go of its own reference. The soil then returns to its
    // dry picture, or to water on the water map.
    m_sprinklerSprite->removeFromParent();
    m_sprinklerSprite = nullptr;
    m_areaData->changeSpeed("water_pipe", 0);
    showSoil(isInWaterMap() ? "water_1.png" : "soil_1.png");
}

void Seed::runSoldAnimation()
{
    constexpr int toGiftBox = 3;
    // Must run before removeSprinkler(), which drops the picture and clears the id that the gift
    // below is made from.
    if (!m_sprinklerSprite)
        return;
    const Size size = m_sprinklerSprite->getContentSize();
    // The flight begins at the middle of the sprinkler, in world coordinates because it leaves the
    // plot.
    FlyExplosion* const flight =
        FlyExplosion::create(m_sprinklerSprite->convertToWorldSpace({size.width / 2, size.height / 2}));
    if (flight)
    {
        flight->fly(m_sprinklerSprite, toGiftBox);
        flight->setupStar();
    }
    // The gift is added even if no flight could be created.
    CGiftService::instance()->addGift(m_areaData->getWaterPipe(), 1, false, "seed_sold_reward");
}

// Touches, which come from the map

void Seed::onTouchBegan(const AreaItem* cell)
{
    // These flags describe the start of the touch. They have to be taken now, because by its end
    // the cover may have been opened by the same touch.
    touchMoved = false;
    const GameMap* const map = sceneOf(this)->getGameMapLayer();
    m_bGreenHouseTouch = map && map->isAreaBaseHandledTouch();
    m_bGreenHouseOpenAtTouch = isUnderOpenCover(cell);
}

void Seed::onTouchMoved(const AreaItem*)
{
    touchMoved = true;
}

bool Seed::isUnderOpenCover(const AreaItem* cell)
{
    // Accepts a missing cell and a cell without a greenhouse; both count as not under an open
    // cover.
    const auto* const greenhouse = cell ? dynamic_cast<const GreenHouse*>(cell->greenHouse) : nullptr;
    return greenhouse && greenhouse->isCoverOpen();
}

int Seed::onTouchEnded(const AreaItem* cell)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogDebug, LogCategory::Map,
                                                 "seed touched with id = %d, neighbor = %d", getId(),
                                                 GlobalData::instance()->isNeighbor());
    // Inside a greenhouse a touch that has just opened the cover does nothing more, so the crop
    // below isn't harvested by the same tap. If the cover was open from the start, the tap counts.
    // Outside, the touch is dropped if the map reported it as handled when it began.
    const bool isInGreenhouse = cell && cell->greenHouse;
    const bool hasJustOpened = isUnderOpenCover(cell) && !m_bGreenHouseOpenAtTouch;
    if (isInGreenhouse ? hasJustOpened : m_bGreenHouseTouch)
        return PlotTouchNothing;
    if (GlobalData::instance()->isNeighbor())
        return onNeighborTapped();

    // A touch that has moved was a drag and not a tap. An answer to harvest or fertilize goes
    // straight back to the map, without the closing steps below.
    const int answer = touchMoved ? PlotTouchNothing : onTapped();
    if (answer != PlotTouchNothing)
        return answer;
    // The base is named on purpose: this class's own ccTouchEnded() would harvest.
    AreaBase::ccTouchEnded(nullptr, nullptr);
    cleanBubble();
    // The collected trace is reported and logged, and the touch still ends normally.
    if (!statusOK)
    {
        m_trace << "inconsistent data found\n";
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "inconsistent data found");
        getApp()->getDefaultLogger()->writeLog(Zentik::LogDebug, LogCategory::Map, m_trace.str().c_str());
    }
    return PlotTouchNothing;
}

int Seed::onTapped()
{
    GameScene* const scene = sceneOf(this);
    GameMap* const map = scene->getGameMapLayer();
    if (!map)
        return PlotTouchNothing;
    runBobbingAnimation(false);
    // Selecting the plot may change the map's state, so it is read before and after.
    const int stateBefore = map->getState();
    map->onMapObjSelected(this);

    const int state = map->getState();
    // A ripe crop can be harvested in the normal state and while seeds are being placed. An unripe
    // one offers fertilizer in the normal state only, so that a tap made while placing seeds
    // doesn't bring up the tools.
    const bool isRipe = remainingProcessingTimeInPercentage() >= 100;
    if (isSeeded() && isRipe && (state == GameMapState_normal || state == GameMapState_seed))
        return PlotTouchHarvests;
    if (isSeeded() && !isRipe && state == GameMapState_normal)
        return PlotTouchFertilizes;
    if (state == GameMapState_special_event)
        performFertilizeSeed();

    HUDLayer* const hud = scene->getHUDLayer2();
    // A tap that ended plowing or placing sprinklers, such as for want of coins, was no tap for seeds.
    const bool offersSeeds = getId() == emptySoil && stateBefore == GameMapState_normal && state == stateBefore &&
                             m_baseSprite && !CGuideService::sharedInstance()->isInGuideMode();
    // The plot is handed to the HUD before the menu moves. The menu is told whether the plot lies
    // on water.
    if (offersSeeds && hud && !hud->getIsMenuMoved())
    {
        playSound("seeds_shop.mp3");
        hud->setSeedObj(this);
        hud->moveMenu(false, isInWaterMap(), false);
    }
    return PlotTouchNothing;
}

/// The player helps: with a free help, or with fertilizer of his own.
int Seed::onNeighborTapped()
{
    HUDLayer* const hud = hudOnScreen();
    // Without a HUD the help counts as used up.
    const int help = hud ? hud->canHelpNeighbor() : NeighborHelpUsedUp;
    // Shows why nothing happens and gives the answer for it, so a refusal below is a single
    // return.
    const auto say = [this](const char* key)
    {
        showTextAnimation(Zentik::localized(key), false, false);
        return PlotTouchNothing;
    };
    if (touchMoved)
        return PlotTouchNothing;
    // A plot takes the free help once. Items of the player's own may be used on it again.
    if (help != NeighborHelpWithOwnItems && m_areaData->getFriendFertilizerTime() > 0)
        return say("NEIGHBOR_FERTIZED_SEED_MESSAGE");
    if (!isSeeded())
        return PlotTouchNothing;

    const bool isRipe = remainingProcessingTimeInPercentage() >= 100;
    // Ripe crops of neighbours can be touched only while the harvest context is enabled.
    if (isRipe && !controllers()->getNeighborController()->getHarvestContext()->isEnabled)
        return say("neighbor_is_not_seed");
    // The tool still has to be chosen, so the map gets the answer and nothing is spent here.
    if (!isRipe && help == NeighborHelpWithOwnItems)
        return PlotTouchFertilizes;
    // Past this point the help is free, which only a HUD can have answered, so hud isn't null
    // below. A ripe crop can't be helped with own items and ends here as well.
    if (help != NeighborHelpFree)
        return say(GlobalData::instance()->isBuddy() ? "buddy_help_fertilizer_used_up" : "no_neighbor_energy_left");

    // One free help is spent, whether the crop is harvested or fertilized.
    hud->removeFertilizer();
    if (isRipe)
    {
        harvestNeighbourCrop();
        return PlotTouchNothing;
    }
    fertilizeNeigborPlant();
    // Marks the plot as helped, so the next tap with a free help is refused above.
    m_areaData->setFriendFertilizerTime(1);
    m_areaData->setFriendFertilizerName(GlobalData::instance()->getPlayerData()->getName());
    return PlotTouchNothing;
}

void Seed::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // A touch that ends here directly, not through the map, harvests without asking for the state.
    harvest();
}

void Seed::setObjectHighlight(bool highlight)
{
    const unsigned char opacity = highlight ? 100 : 255;
    // The base sets the plot's own opacity by the map's mode. Crop and sprinkler are set
    // afterwards and follow the highlight instead: 100 with it, 255 without.
    Plant::setObjectHighlight(highlight);
    for (Sprite* const sprite : {m_seedSprite.get(), m_sprinklerSprite.get()})
        if (sprite)
            sprite->setOpacity(opacity);
}

BubbleAboveArea* Seed::getBubble()
{
    BubbleAboveArea* const bubble = Plant::getBubble();
    // Set at each call, because a crop may have been planted since the bubble was made. Without a
    // crop the bubble hangs on the soil.
    bubble->setBubbleParent(m_seedSprite ? m_seedSprite : m_baseSprite);
    return bubble;
}

void Seed::createStarSprite()
{
    if (!m_baseSprite)
        return;
    m_starSprite = textures()->spriteWithFrameNameSafe("star_1.png");
    // On screens with a content scale below 2 the star is enlarged: an adjusted scale of 1 gives
    // 2, one of 2 leaves it at 1.
    if (engine::Director::instance()->getContentScaleFactor() < 2)
        m_starSprite->setScale(2 / getApp()->getGraphicsContext()->adjustedScale(1));
    m_starSprite->setAnchorPoint({0.5f, 0});
    m_starSprite->setPosition(m_baseSprite->getContentSize().width / 2, 0);
    m_baseSprite->addChild(m_starSprite);
}

// Small movements

void Seed::runBobbingAnimation(bool)
{
    const GameMap* const map = sceneOf(this)->getGameMapLayer();
    // Only a crop that is past stage 0, growing and not yet bobbing moves, and only while the map
    // is in its normal state. The flag keeps a second tap from starting a second copy.
    if (!map || map->getState() != GameMapState_normal || !m_seedSprite || m_bBobbing || isSeed() ||
        getCurrentState() != PlantStateGrowing)
        return;
    const float x = m_seedSprite->getScaleX();
    const float y = m_seedSprite->getScaleY();
    // A copy bobs while the crop itself is hidden, so the crop's own scale and actions aren't
    // disturbed.
    Sprite* const copy = Sprite::create(m_seedSprite->getDisplayFrame());
    copy->setScaleX(x);
    copy->setScaleY(y);
    copy->setAnchorPoint({0.5f, 0});
    // The copy is anchored at its foot, so it is lowered by the part of the crop below its anchor.
    // With an anchor at 0.5, a height of 80 and a scale of 0.5 that is 20; with the anchor from
    // placeCrop() it is 0.
    copy->setPosition(m_seedSprite->getPosition() -
                      Point(0, y * m_seedSprite->getContentSize().height * m_seedSprite->getAnchorPoint().y));
    addChild(copy, LevelPicture);
    if (map->isTallObjectTranparent() && m_areaData->getBoolValue("tall_object"))
        copy->setOpacity(100);
    m_seedSprite->setVisible(false);
    m_bBobbing = true;

    // Only the height changes. The copy goes to 0.9, 1, 1.1, 1, 0.9 and back to 1 in about two
    // thirds of a second, so it ends at the size of the crop that reappears.
    const auto scale = [x, y](float seconds, float part) { return engine::ScaleTo::create(seconds, x, part * y); };
    const auto eased = [&](float seconds, float part)
    { return engine::Ease::create(scale(seconds, part), engine::Curve::BackIn); };
    copy->runAction(engine::Sequence::create(
        {scale(0.1f, 0.9f), eased(0.1333f, 1), scale(0.1333f, 1.1f), eased(0.1f, 1), scale(0.1f, 0.9f), scale(0.1f, 1),
         engine::CallFunction::create(engine::Callback<engine::Node*>(this, &Seed::removeBobbingSprite))}));
}

void Seed::removeBobbingSprite(engine::Node* sprite)
{
    sprite->removeFromParent();
    // The crop may have gone while its copy was moving. The flag is cleared either way, so that a
    // later crop can bob.
    if (m_seedSprite)
        m_seedSprite->setVisible(true);
    m_bBobbing = false;
}

void Seed::playPlowAnimation()
{
    constexpr float smokeSeconds = 2;
    // While the smoke of the last plowing is still there, another call does nothing.
    if (childByTag(TagPlowing))
        return;
    engine::AnimationManager* animations = nullptr;
    engine::Node* const smoke = engine::LayoutReader::create()->read(
        isInWaterMap() ? "put_water.ccbi" : "fields_smoke.ccbi", nullptr, &animations);
    // If the layout can't be read there is no smoke, but soil and crop still appear with their
    // animation.
    if (smoke && animations)
    {
        smoke->setPosition(0, 0);
        smoke->setScale(engine::Director::instance()->getContentScaleFactor());
        addChild(smoke, 0, TagPlowing);
        runAction(engine::Sequence::create(
            {engine::Delay::create(smokeSeconds), engine::CallFunction::create({this, &Seed::removePlowAnimation})}));
    }

    for (Sprite* const picture : {m_baseSprite.get(), m_seedSprite.get()})
    {
        if (!picture)
            continue;
        // Soil and crop spring up from half their size: a scale of 0.8 starts at 0.4 and is back
        // after 0.6 seconds, slightly overshooting. The fade takes twice as long.
        const float scale = picture->getScaleX();
        picture->setOpacity(0);
        picture->runAction(engine::FadeIn::create(1.2f));
        picture->setScale(0.5f * scale);
        picture->runAction(engine::Ease::create(engine::ScaleTo::create(0.6f, scale), engine::Curve::BackOut));
    }
    playSound("place_machine.mp3");
}

void Seed::removePlowAnimation()
{
    removeChildByTag(TagPlowing);
}

// Frugal powder, and effects that plots don't have

void Seed::addActiveParticleEffect() {}

void Seed::playSkillEffect() {}

void Seed::stopSkillEffect() {}

void Seed::addSoilMask()
{
    Sprite* const mask = textures()->spriteWithFileNameSafe("skillResources/soil_mask.png");
    if (!mask || !m_baseSprite)
        return;
    // A remainder of 20 gives 0.7 seconds. The two lengths are drawn once for each mask and then
    // repeat, so plots don't pulse in step.
    const auto seconds = [] { return static_cast<float>(engine::Random::next() % 50 + 50) / 100; };
    // The mask copies place, anchor and scale of the soil so that it covers it exactly.
    mask->setPosition(m_baseSprite->getPosition());
    mask->setAnchorPoint(m_baseSprite->getAnchorPoint());
    mask->setScale(m_baseSprite->getScaleX());
    mask->setOpacity(0);
    mask->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::FadeTo::create(seconds(), 100), engine::FadeTo::create(seconds(), 255)})));
    addChild(mask, 0, TagSoilMask);
}

void Seed::playPowderAnimation()
{
    constexpr int powderStars = 3;
    addSoilMask();
    // The sheet is loaded before the stars are made, since they ask for their picture by name.
    textures()->loadTextureSheetToTexSet("skillResources/Job_fx.plist");
    if (engine::Node* const stars = ParticleActive::initWithNumber(powderStars, "Job_fx_star.png"))
        addChild(stars, LevelPowder, TagPowder);
}

void Seed::stopPowderAnimation()
{
    // Stars and mask were added together and must go together, or the soil would keep pulsing.
    removeChildByTag(TagPowder);
    removeChildByTag(TagSoilMask);
}

void Seed::playApplyPowderAnimation()
{
    // Just the moment of applying it; the lasting stars and mask come from playPowderAnimation().
    playSound("frugal_powder.mp3");
    playFertilizingAnimation();
}

void Seed::setRareSeedIdAndNum(int id, int count)
{
    // Id and count belong together, so they are set in one call and read back in one by
    // getRareSeedIdAndNum(), which overwrites both arguments.
    m_nRareSeedId = id;
    m_nRareSeedNum = count;
}

void Seed::getRareSeedIdAndNum(int& id, int& count) const
{
    id = m_nRareSeedId;
    count = m_nRareSeedNum;
}
