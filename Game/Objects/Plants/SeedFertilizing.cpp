/*
 * Speeds up a crop's growth, using the player's stock, a fertilizer object selected on the map, or
 * help given on a neighbour's farm. The player's own ways meet in startFertilizing(), which plays
 * the effects and adds the growth at once, while the new picture waits. A map object then pays
 * through useUp(), whereas stock is deducted inside fertilizeSeed(float). The amount in use is
 * kept in m_fFertilizePercent, which the timer callback changePercentageAndState() also applies.
 */
#include "Game/Objects/Plants/Seed.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/Plants/FertilizerUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/CSingleton.h"

namespace
{
constexpr int complete = 100;
constexpr int taskGuideTag = 1993;

constexpr float afterFertilizing = 0.8f; ///< seconds

/// Only the last ones sound when many plots are fertilized at once.
void playFertilizerSound()
{
    // The 21st id takes the queue over the limit, so the oldest sound is stopped and dropped.
    // Calls that played nothing are not queued and so push out no real sound.
    constexpr size_t mostSounds = 20;
    static std::deque<unsigned> sounds;
    const unsigned sound = getApp()->getAudioService()->playEffect("add_fertilizer.mp3");
    if (sound != Zentik::CAudioService::nothingPlayed)
        sounds.push_back(sound);
    if (sounds.size() <= mostSounds)
        return;
    getApp()->getAudioService()->stopEffect(sounds.front());
    sounds.pop_front();
}
}

// Growth

void Seed::ripening(float percent)
{
    // Costs nothing and plays no drops or sound, so the picture follows after 0.8 seconds instead
    // of the 1.6 that startFertilizing() allows.
    growByPercent(percent);
    afterFertilize();
}

void Seed::afterFertilize(float)
{
    showGrowthAfter(afterFertilizing);
}

void Seed::changePercentageAndState(float)
{
    if (getId() == emptySoil)
        return;
    // Taken off the timer from within its own run, so that a repeating schedule adds the
    // percentage once.
    unschedule({this, &Seed::changePercentageAndState});
    growByPercent(m_fFertilizePercent);
    afterFertilize();
    // Growth was added once above; pending steps only ask for the picture again. With 2 pending,
    // afterFertilize() runs three times in all and the counter ends at 0.
    for (; m_nPendingGrowSteps > 0; --m_nPendingGrowSteps)
        afterFertilize();
}

void Seed::playFertilizingAnimation()
{
    // Empty soil is ruled out first, so isSeed() is asked only when something is planted.
    showFertilizerDrops(getId() != emptySoil && isSeed());
}

// The player's fertilizers

bool Seed::isNeedFertilize()
{
    return m_seedSprite && Plant::isNeedFertilize();
}

void Seed::fertilizeNormal()
{
    fertilizeSeed(normalPart);
}

void Seed::fertilizeSuper()
{
    fertilizeSeed(superPart);
}

void Seed::fertilizeSeed(float percent)
{
    // Leaves before anything is paid: empty soil and ripe crops use up no fertilizer.
    if (getId() == emptySoil || remainingProcessingTimeInPercentage() >= complete)
        return;
    cleanBubble();
    GameMap* const map = getGameMap();
    if (!map)
        return;
    // The argument decides which stock is charged, even when a selected object supplies the
    // percentage below.
    const bool isNormal = isSamePart(percent, normalPart);
    const bool isSuper = isSamePart(percent, superPart);
    auto* fertilizer = dynamic_cast<FertilizerUI*>(map->getSelectionObject());
    m_fFertilizePercent = fertilizer ? fertilizer->m_areaData->getPercent() : percent;
    if (!fertilizer)
        fertilizer = dynamic_cast<FertilizerUI*>(map->getFertilizer(isNormal  ? "Organic Fertilizer"
                                                                    : isSuper ? "Super Fertilizer"
                                                                              : ""));

    GlobalData* const session = GlobalData::instance();
    const PlayerData* const player = session->getPlayerData();
    // An amount that is neither part has a stock of 0, so it needs free fertilizing or a usable
    // map object.
    const int stock = isNormal ? player->getNormalFertilizerCount() : isSuper ? player->getSuperFertilizerCount() : 0;
    const bool isFree = session->isFertFree();
    const bool isUsable = fertilizer && fertilizer->canConsume();
    if (stock < 1 && !isFree && !isUsable)
        return askForNormalMap();

    startFertilizing(m_fFertilizePercent);
    // A usable map object is spent before the stock, which then stays untouched.
    if (isUsable)
        useUp(fertilizer);
    else
    {
        if (!isFree)
            session->deductFertilizer(isNormal, 1);
        // Reported for free use too; only the deduction is skipped.
        QMGameStateController::instance()->saveAction(
            nullptr, "objects", "fertilize",
            actionParameters({{"plant_oid", std::to_string(getObjectId())},
                              {"percent", isNormal ? "0.25" : "1"},
                              {"kind", "fertilizer"},
                              {"scene", std::to_string(getOwnerScene())}}),
            getId(), 1, !Zentik::CSingleton<CDuzovazereController>::instance()->getInSlideBatchMode());
        // The count was read before the deduction, so 1 means that the last one has just gone.
        if (!isFree && stock == 1)
            askForNormalMap();
    }
    rollForDrop(1, 0);
}

void Seed::fertilizeSeed()
{
    GameMap* const map = getGameMap();
    auto* const fertilizer = map ? dynamic_cast<FertilizerUI*>(map->getSelectionObject()) : nullptr;
    // Unlike the overload with an amount, this one does not fall back on the stock: without a
    // selected fertilizer nothing happens.
    if (getId() == emptySoil || !fertilizer)
        return;
    m_fFertilizePercent = fertilizer->m_areaData->getPercent();
    if (!fertilizer->canConsume())
        return;
    startFertilizing(m_fFertilizePercent);
    useUp(fertilizer);
    rollForDrop(1, 0);
}

void Seed::performFertilizeSeed()
{
    GameMap* const map = getGameMap();
    const AreaBase* const fertilizer = map ? map->getSelectionObject() : nullptr;
    const std::string kind = fertilizer ? fertilizer->m_areaData->getStringValue("kind") : "";
    if (kind != "fertilizer" && kind != "reward_fertilizer")
        return;
    // A ripe crop gets the signal for an invalid move and the fertilizer is kept.
    if (remainingProcessingTimeInPercentage() < complete)
        fertilizeSeed();
    else
        getApp()->getEventCenter()->sigInvalidOperation();
}

/// The picture follows when the drops have fallen.
void Seed::startFertilizing(float percent)
{
    playFertilizingAnimation();
    playFertilizerSound();
    // The growth counts now, before the drops have fallen; only the picture waits, 2 * 0.8 = 1.6
    // seconds.
    growByPercent(percent);
    showGrowthAfter(2 * afterFertilizing);
}

/// A fertilizer on the map goes with its last use.
void Seed::useUp(FertilizerUI* fertilizer)
{
    // Holds a reference to the end of the method, because removeObject() below may release the
    // map's own.
    const engine::Ref<FertilizerUI> kept(fertilizer);
    fertilizer->consumeItemByCount(1);
    // Stories hear of a whole slide at its end.
    const bool isTold = !Zentik::CSingleton<CDuzovazereController>::instance()->getInSlideBatchMode();
    QMGameStateController::instance()->saveAction(fertilizer->m_areaData, "objects", "fertilize",
                                                  actionParameters({{"oid", std::to_string(fertilizer->getObjectId())},
                                                                    {"plant_oid", std::to_string(getObjectId())},
                                                                    {"scene", std::to_string(getOwnerScene())}}),
                                                  0, 1, isTold);
    // Asked after the use above, so false means that this was the last one.
    if (fertilizer->canConsume())
        return;
    if (GameMap* const map = getGameMap())
        map->removeObject(fertilizer);
    askForNormalMap();
}

// Help on a neighbour's farm

void Seed::fertilizeNeigborPlant()
{
    Plant::fertilizeNeigborPlant();
    // The guide moves on only if this plot is the one it points at. With no guide on the scene the
    // cast gives null and the step is skipped.
    if (!isGuideTarget())
        return;
    engine::Node* const guide = GameScene::sharedInstance()->childByTag(taskGuideTag);
    if (auto* const layer = dynamic_cast<CTaskGuideLayer*>(guide))
        layer->updateToNextStep();
}
