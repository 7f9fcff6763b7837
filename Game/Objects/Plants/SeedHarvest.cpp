/*
 * Takes a ripe crop from the plot to the barn and turns the plot back into soil. The player's
 * harvest() reports the action, stores the crop and then reaches harvestCrop() through
 * postInput(), either at once or when the queued progress bar is done. Sale and the harvester call
 * harvestCrop() without that first half, so it stores the crop itself when m_bHarvesting is false.
 * A neighbour's crop takes a path of its own and shares only the clearing of the plot. Powder and
 * rare seed numbers must last until showRareSeed() has run.
 */
#include "Game/Objects/Plants/Seed.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/ProgressBar.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/CSingleton.h"
#include "Library/Util/CStringBuffer.h"

namespace
{
constexpr int complete = 100;
constexpr float secondsBetweenUnits = 0.5f;
constexpr int progressTextTag = 10000;

CDuzovazereController* harvester()
{
    return Zentik::CSingleton<CDuzovazereController>::instance();
}
}

void Seed::trace(const char* step)
{
    m_trace << step << '\n';
}

bool Seed::isNeedHarvest()
{
    // m_bHarvesting keeps a crop that is waiting behind its bar from being harvested a second
    // time.
    return GlobalData::instance()->isMyFarm() && !m_bHarvesting && m_seedSprite &&
           remainingProcessingTimeInPercentage() >= complete;
}

// By the player

void Seed::harvest()
{
    if (!m_seedSprite || !isNeedHarvest())
        return;
    removeStatusUI();
    // Set before the parameters are made and the crop is stored, since both read this number.
    setActualNum(m_areaData->getMoveTobarFactor());
    GameMap* const map = getGameMap();
    if (map && map->getState() != GameMapState_normal)
        askForNormalMap();
    // From here on harvestCrop() takes the crop as already stored; postInput() clears the flag
    // after it.
    m_bHarvesting = true;
    Plant::harvest();
    if (map)
        map->setLastTapedItem(this);

    usingProcessBar = !check();
    if (!harvester()->getDuzovazereMode())
    {
        // Asked first: a rare seed that fills its store ends the slide, which then has told stories of this crop.
        const bool isInSlide = harvester()->getInSlideBatchMode();
        QMGameStateController::instance()->saveAction(m_areaData, "items", "collect_product", makeHarvestParameters(),
                                                      0, getActualNum(), !isInSlide);
        // The trace starts afresh with each reported harvest, so it holds the steps of one crop.
        m_trace.str("");
        trace("collect_product request sent");
        statusOK = false;
        trace("set statusOK false");
    }
    // The crop is in the barn before the bar starts; what follows only shows the harvest and
    // clears the plot.
    storeCrop();
    // The type is compared letter by letter in postInput(), so it must stay untranslated, unlike
    // the name.
    engine::Dictionary* const task =
        actionParameters({{"name", Zentik::localized("progressbar_title_harvesting")}, {"type", "Harvesting"}});
    trace(usingProcessBar ? "usingProcessBar is true" : "usingProcessBar is false");
    if (usingProcessBar)
        queue(task, false);
    else
        postInput(task);
    cleanBubble();
}

/// Frugal powder may turn up a rare seed, when there is room for it.
engine::Dictionary* Seed::makeHarvestParameters()
{
    int skill = 0;
    // Reset first, because without powder harvestRareSeed() leaves its arguments alone and an
    // earlier find would count again.
    m_nRareSeedId = -1;
    m_nRareSeedNum = 0;
    harvestRareSeed(m_nRareSeedId, m_nRareSeedNum, skill);
    const std::string scene = std::to_string(getOwnerScene());
    // Without a skill the room is 0, so no find can be kept.
    const int room = skill > 0 ? getRareSeedsCapacity(m_nRareSeedId) : 0;
    const bool isFound = m_nRareSeedId > 0 && m_nRareSeedNum > 0;
    // The tip comes when the find fills the store as well as when it is too big. With room for 5,
    // a find of 5 shows the tip and is kept, while a find of 6 shows it and is lost.
    if (room > 0 && isFound && m_nRareSeedNum >= room)
    {
        if (GameMap* const map = getGameMap())
            map->closeSlideAction(true);
        SkillManager::sharedInstance()->showRareSeedsFullTips(m_nRareSeedId);
    }
    const bool isKept = isFound && m_nRareSeedNum <= room;
    if (isKept)
        addRareSeeds(m_nRareSeedId, m_nRareSeedNum);
    else
        setRareSeedIdAndNum(-1, 0); // else it would fly to the store all the same
    const std::string isDoubled = getActualNum() > 1 ? "1" : "0";
    // With no room the rare seed keys are left out altogether, rather than sent as zero.
    if (room < 1)
        return actionParameters({{"randhit", isDoubled}, {"scene", scene}});
    return actionParameters({{"randhit", isDoubled},
                             {"has_rare_seed", isKept ? "1" : "0"},
                             {"rare_seed_skill_id", std::to_string(skill)},
                             {"scene", scene}});
}

void Seed::harvestRareSeed(int& rareId, int& rareCount, int& skillId)
{
    // Reads the powder level, which harvestCrop() sets to 0 at its end, so it has to be called
    // before that.
    if (m_areaData->getPowderLevel() > 0)
        SkillManager::sharedInstance()->tryHarvestRareSeed(getId(), rareId, rareCount, skillId);
}

// Behind a progress bar

void Seed::queue(engine::Dictionary* parameters, bool skipBar)
{
    constexpr unsigned char waiting = 150;
    if (m_seedSprite)
        m_seedSprite->setOpacity(waiting);
    m_bQueued = true;
    // The task keeps both callbacks: preInput() makes the bar follow the plot and postInput()
    // finishes the work.
    TaskQueue::instance()->addTask({this, &Seed::preInput}, {this, &Seed::postInput},
                                   GameScene::getSceneByType(getOwnerScene())->getHUDLayer(), progressBarPlaceOf(*this),
                                   parameters, skipBar);
    trace("complete Seed::queue");
}

void Seed::preInput(engine::Object*)
{
    constexpr float interval = 0.1f;
    // Ten times a second; postInput() ends this schedule.
    if (m_seedSprite && usingProcessBar)
        schedule({this, &Seed::updateProgressBarPosition}, interval);
}

void Seed::postInput(engine::Object* parameters)
{
    auto* const task = dynamic_cast<engine::Dictionary*>(parameters);
    // The crop may have gone while the task waited, and then there is nothing left to bring in.
    if (!task || !m_seedSprite)
        return trace("seed is NULL in Seed::postInput");
    if (usingProcessBar)
        unschedule({this, &Seed::updateProgressBarPosition});
    const auto* const text = dynamic_cast<engine::String*>(task->objectForKey("type"));
    // A missing type becomes an empty text, which matches neither branch.
    const std::string type = text ? text->c_str() : "";
    if (type == "Harvesting")
    {
        trace("typeValue is Harvesting");
        harvestCrop();
        // Cleared only after harvestCrop(), which reads the flag and would otherwise store the
        // crop twice.
        m_bHarvesting = false;
        m_bQueued = false;
    }
    else if (type == "Plowing")
    {
        trace("typeValue is Plowing");
        setObjectHighlight(false);
    }
    trace("complete Seed::postInput");
}

// The harvest itself

void Seed::preHarvestCrop()
{
    harvestCrop();
}

void Seed::harvestForSale()
{
    if (!isNeedHarvest())
        return;
    const int count = m_areaData->getMoveTobarFactor();
    QMGameStateController::instance()->saveAction(
        m_areaData, "items", "collect_product",
        actionParameters({{"randhit", count > 1 ? "1" : "0"}, {"scene", std::to_string(getOwnerScene())}}), 0, count,
        true);
    // m_bHarvesting is false here, as isNeedHarvest() requires, so harvestCrop() sets the number
    // and stores the crop.
    preHarvestCrop();
}

void Seed::harvestCrop()
{
    if (!m_seedSprite)
        return trace("seed is NULL in Seed::harvestCrop");
    trace("tag 0 in Seed::harvestCrop");
    m_areaData->setFriendFertilizerTime(0); // also at home, where no star shows the help
    if (m_starSprite)
    {
        m_starSprite->removeFromParent();
        m_starSprite = nullptr;
    }
    // Reached without harvest(), as from a sale or the harvester, so the number is not set and the
    // barn has received nothing yet.
    if (!m_bHarvesting)
    {
        setActualNum(m_areaData->getMoveTobarFactor());
        storeCrop();
    }
    // Kept in fields because the timed animations and drops below run after the crop has been
    // removed, when the plot may no longer give these ids.
    m_nProductId = getProductId();
    m_nCropItemId = getId();

    trace("tag 1 in Seed::harvestCrop");
    const bool isMany = getActualNum() > 1;
    // One unit is shown directly and one by the schedule's first run, so the repeats are the
    // number less 2: 5 units give 1 + 1 + 3. The lower bound keeps a single unit from turning -1
    // into a huge unsigned value.
    const auto more = static_cast<unsigned>(std::max(0, getActualNum() - 2));
    // The harvester mode skips the flying units, but random drops and the rare seed still come.
    if (!harvester()->getDuzovazereMode())
    {
        runHarvestAnimation();
        if (isMany)
            schedule({this, &Seed::runHarvestAnimation}, secondsBetweenUnits, more, secondsBetweenUnits);
    }
    harvestRandomDrop();
    // Must come before setPowderLevel(0), as it shows nothing without powder.
    showRareSeed();
    if (isMany)
        schedule({this, &Seed::harvestRandomDrop}, secondsBetweenUnits, more, secondsBetweenUnits);

    trace("tag 2 in Seed::harvestCrop");
    removeCrop();
    removeActiveParticleEffect();
    // During a slide batch the plot has lost its crop but is not turned into soil here.
    if (!harvester()->getInSlideBatchMode())
        becomeSoil();
    trace("tag 3 in Seed::harvestCrop");
    m_bSlideHarvesting = true;
    // Only harvest() sets this to false, so a sale or a harvester run finds it true and leaves the
    // "strange" trace as a matter of course.
    trace(statusOK ? "statusOK is already true, strange" : "set statusOK true");
    statusOK = true;
    setPowderLevel(0);
    trace("complete Seed::harvestCrop");
}

void Seed::storeCrop()
{
    m_areaData->moveToBarn(std::to_string(getProductId()).c_str(), getActualNum());
}

void Seed::showRareSeed()
{
    constexpr float delay = 2;
    if (m_areaData->getPowderLevel() < 1 || m_nRareSeedId < 1 || m_nRareSeedNum < 1)
        return;
    RareSeedsController::getInstance()->runCollectAnim(convertToWorldSpace({}), m_nRareSeedId, m_nRareSeedNum, true,
                                                       delay);
    // Forgotten once shown, so that a later harvest does not fly the same seeds again.
    m_nRareSeedId = -1;
    m_nRareSeedNum = 0;
}

void Seed::removeCrop()
{
    if (m_seedSprite)
        m_seedSprite->removeFromParent();
    // The null pointer marks the plot as unplanted: isSeeded() turns false and a late postInput()
    // leaves early.
    m_seedSprite = nullptr;
    // Stops the growth timer, which has no crop left to change.
    unschedule({this, &Seed::changeState});
    removeStatusUI();
}

void Seed::becomeSoil()
{
    harvester()->batchMakeSeedToSoil({this}, emptySoil);
}

void Seed::runHarvestAnimation(float)
{
    getApp()->getAudioService()->playEffect("slideToHarvest.mp3");
    removeChildByTag(progressTextTag);
    // Crop 12 with product 34 gives a path ending in "/12/34.png".
    const std::string picture = QMUtils::getDocumentResourcePath(false, m_nCropItemId) + "/" +
                                std::to_string(m_nCropItemId) + "/" + std::to_string(m_nProductId) + ".png";
    if (QMUtils::isImageResourceAvailable(picture))
        return flyToBarn(m_nProductId, false, 1, m_nCropItemId);
    // Without a picture a text stands in for the flying unit; an unknown product leaves its name
    // empty.
    const StoreData* const product = GlobalData::instance()->getStoreData(m_nProductId);
    showTextAnimation(Zentik::CStringBuffer<128>("+%d %s", getActualNum(), product ? product->getName().c_str() : ""),
                      false, false);
}

void Seed::harvestRandomDrop(float)
{
    rollForDrop(m_nCropItemId, m_nProductId);
}

// By others

void Seed::performDuzovazereHarvest()
{
    GameMap* const map = getGameMap();
    const int state = map ? map->getState() : GameMapState_invalid;
    // Without a map the state is invalid, so this leaves here too.
    if (!m_seedSprite || remainingProcessingTimeInPercentage() < complete ||
        (state != GameMapState_normal && state != GameMapState_seed))
        return;
    removeStatusUI();
    // A crop already taken by harvest() is left to its own task, which has stored it.
    if (m_bHarvesting)
        return;
    if (state != GameMapState_normal)
        askForNormalMap();
    harvestCrop();
}

void Seed::harvestNeighbourCrop()
{
    const int product = getProductId();
    CNeighborController* const neighbors = controllers()->getNeighborController();
    getApp()->getAudioService()->playEffect("slideToHarvest.mp3");
    animateNeighborActivityRewards();
    // One unit goes to the barn only if the neighbour controller accepts the harvest; otherwise
    // neighbourCropAction() handles it. The plot is cleared in both cases.
    if (neighbors->harvest(product))
    {
        controllers()->getBarnController()->addProductToStore(product, 1, neighbors->getNeighborLoadingScence());
        flyToBarn(product, true, 1, 0);
    }
    else
        neighbourCropAction(product);
    removeCrop();
    becomeSoil();
}
