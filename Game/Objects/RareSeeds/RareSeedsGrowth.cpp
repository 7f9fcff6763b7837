/*
 * Speeds up the growth of a rare plant and carries out its harvest. Fertilizing goes from
 * preFertilize, which checks and pays, to fertilize, which animates, advances the growth and
 * records the action. A harvest goes from preHarvest, which first finds room in the barn, to
 * harvest and its animation, whose last step takes the plant off the map. m_isHarvested keeps
 * preHarvest from storing the product twice.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/CSingleton.h"

// How the player speeds a rare plant up, and what it gives.

namespace
{
constexpr int complete = 100;
// Up to this percentage the fertilizer drops are shown in their variant for a small plant.
constexpr int smallPlant = 24; // percent

}

void RareSeedsPlant::saveGeneric(const char* method, engine::Dictionary* parameters, int itemId)
{
    // During a slide batch the last argument of saveAction is false, otherwise true.
    const bool isInBatch = Zentik::CSingleton<CDuzovazereController>::instance()->getInSlideBatchMode();
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", method, parameters, itemId, 1, !isInBatch);
}

// Fertilizer for crops, watering cans for trees

int RareSeedsPlant::canUseMaterial(int)
{
    return 0;
}

bool RareSeedsPlant::isNeedFertilize()
{
    // Despite the name, the percentage counts upwards here: 100 means fully grown, so nothing is
    // left to speed up.
    return remainingProcessingTimeInPercentage() < complete && Plant::isNeedFertilize();
}

void RareSeedsPlant::fertilizeNormal()
{
    preFertilize(true);
}

void RareSeedsPlant::fertilizeSuper()
{
    preFertilize(false);
}

void RareSeedsPlant::preFertilize(bool normal)
{
    GlobalData* const data = GlobalData::instance();
    // Nothing is used up on a neighbour's farm or on a plant that isn't growing.
    if (data->isNeighbor() || getCurrentState() != RareSeedsGrowing)
        return;
    const PlayerData* const player = data->getPlayerData();
    int left = 0;
    if (isTree())
        left = normal ? player->getNormalKettleCount() : player->getSuperKettleCount();
    else
        left = normal ? player->getNormalFertilizerCount() : player->getSuperFertilizerCount();
    if (left < 1)
    {
        // With the stock used up the slide ends too, so the finger doesn't go on trying further
        // plants.
        if (GameMap* const map = getGameMap())
            map->setSlideAction(Slide_None);
        return;
    }
    // Paid for before fertilize runs; fertilize itself checks no stock, so callers that skip this
    // step use none.
    if (isTree())
        data->deductKettle(normal, 1);
    else
        data->deductFertilizer(normal, 1);
    fertilize(normal);
}

void RareSeedsPlant::fertilize(bool normal)
{
    constexpr float afterAnimation = 2.5f;
    // Must come before the growth, because the animation looks at the state and percentage that
    // the plant has now.
    playFertilizeAnimation();
    // The normal kind adds a quarter, the super kind the whole. The saved percent below repeats
    // these values and has to change with them.
    growByPercent(normal ? 0.25f : 1);
    showGrowthAfter(afterAnimation);
    saveGeneric("rareSeedsSpeed",
                actionParameters({{"oid", std::to_string(getObjectId())},
                                  {"kind", isTree() ? "kettle" : "fertilizer"},
                                  {"percent", normal ? "0.25" : "1.0"}}),
                getId());
    if (!Zentik::CSingleton<CDuzovazereController>::instance()->getInSlideBatchMode()) // else it is told at its end
        getApp()->getEventCenter()->sigGameEvent(
            QMEvent(isTree() ? "water_tree" : "fertilize", std::to_string(getId())));
}

void RareSeedsPlant::playFertilizeAnimation()
{
    if (isTree())
    {
        playSound("watertree.mp3");
        return showWateringCan();
    }
    playSound("add_fertilizer.mp3");
    showFertilizerDrops(getCurrentState() == RareSeedsGrowing && remainingProcessingTimeInPercentage() <= smallPlant);
}

// The harvest

bool RareSeedsPlant::preHarvest(int)
{
    if (m_isHarvested)
        return false;
    // The product is stored before anything else happens; an answer of 0 means it didn't fit, and
    // the plant stays harvestable.
    if (LabBarnController::instance()->addItems(getProductId(), getActualNum(), true) != 0)
    {
        m_isHarvested = true;
        harvest();
        return true;
    }
    floatText("rare_barn_over_limit");
    GameMap* const map = getGameMap();
    // A map in another state, such as during a slide, is asked to return to normal after the
    // message.
    if (map && map->getState() != GameMapState_normal)
        askForNormalMap();
    return false;
}

void RareSeedsPlant::harvest()
{
    m_isHarvested = true;
    // Stops the state timer first, so that it can't run on a plant that is already harvested.
    unscheduleState();
    Plant::harvest();
    runHarvestAnimation();
    saveGeneric("rareSeedsCollect", actionParameters({{"oid", std::to_string(getObjectId())}}), getId());
}

void RareSeedsPlant::runHarvestAnimation()
{
    playSound("slideToHarvest.mp3");
    // Only the picture goes at once. The plant itself must stay, since it runs the actions below.
    if (engine::Node* const visual = getBaseNode())
        visual->removeFromParent();
    flyToLabBarn(getProductId(), 1);
    // The plant is gone after about 2.3 s: 1 s of waiting, 0.1 s of shrinking and 1.2 s more
    // before the sound. Removal has to be last, as the map may hold the last reference to the
    // plant.
    runAction(engine::Sequence::create({engine::Delay::create(1), engine::ScaleTo::create(0.1f, 0),
                                        engine::Delay::create(1.2f),
                                        engine::CallFunction::create({this, &RareSeedsPlant::playCollectSound}),
                                        engine::CallFunction::create({this, &RareSeedsPlant::disapear})}));
}

void RareSeedsPlant::playCollectSound()
{
    playSound("collect_product.mp3");
}

void RareSeedsPlant::disapear()
{
    if (GameMap* const map = getGameMap())
        map->removeObject(this);
}
