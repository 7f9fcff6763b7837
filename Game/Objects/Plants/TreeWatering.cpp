/*
 * Speeds up growth, by the player's cans at home or by help on a neighbour's farm. At home
 * waterTree() finds the can or the stock to pay with, adds the growth, then takes the payment and
 * saves the action. On a neighbour's farm the tap first passes the rules for help. m_fWaterPercent
 * keeps the amount for grow() and changePercentageAndState(), which run later from a timer.
 */
#include "Game/Objects/Plants/Tree.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/FertilizerUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

namespace
{
constexpr int complete = 100;
constexpr float afterWatering = 1; ///< seconds
}

// Growth

void Tree::ripening(float percent)
{
    growByPercent(percent);
    // The new stage is shown at once, without waiting for the next tick of the timer.
    changeState();
}

void Tree::grow(float)
{
    // The callback takes itself off the timer, so it adds its growth once.
    unschedule({this, &Tree::grow});
    growByPercent(m_fWaterPercent);
}

void Tree::changePercentageAndState(float)
{
    unschedule({this, &Tree::changePercentageAndState});
    // At least one step is made, even with none pending: 0 pending gives one, 3 give three. The
    // counter can end at -1, hence the reset below.
    do
        ripening(m_fWaterPercent);
    while (--m_pendingGrowSteps > 0);
    m_pendingGrowSteps = 0;
}

void Tree::playFertilizingAnimation()
{
    showWateringCan();
}

// The player's watering cans

void Tree::waterTree()
{
    // With 0 the amount is left to the can that is selected on the map.
    waterTree(0);
}

void Tree::waterTree(float percent)
{
    // Checked first, so that no can is spent on a ripe tree.
    if (remainingProcessingTimeInPercentage() >= complete)
        return;
    const bool isNormal = isSamePart(percent, normalPart);
    const bool isSuper = isSamePart(percent, superPart);
    if (GlobalData::instance()->isNeighbor())
    {
        // The neighbour's way ends here and leaves the cans and the stock below untouched.
        fertilizeNeigborPlantWithItem(isNormal, percent);
        if (HUDLayer* const hud = getHUD())
            hud->removeFertilizer();
        return removeStatusUI();
    }
    GameMap* const map = getGameMap();
    if (!map)
        return;
    auto* can = dynamic_cast<FertilizerUI*>(map->getSelectionObject());
    // A selected can sets the amount, whatever the caller passed. A can looked up below by its
    // size leaves the caller's amount as it is.
    m_fWaterPercent = can ? can->m_areaData->getPercent() : percent;
    if (!can && (isNormal || isSuper))
        can = dynamic_cast<FertilizerUI*>(map->getKettle(isNormal ? "Watering Can" : "Super Watering Can"));

    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    // Stock exists for the two known sizes; another amount counts as 0 and needs a usable can.
    const int stock = isNormal ? player->getNormalKettleCount() : isSuper ? player->getSuperKettleCount() : 0;
    const bool isUsable = can && can->canConsume();
    if (stock < 1 && !isUsable)
        return;

    playFertilizingAnimation();
    getApp()->getAudioService()->playEffect("watertree.mp3");
    growByPercent(m_fWaterPercent);
    showGrowthAfter(afterWatering);
    // A can on the map is used before the stock, so the stock stays whole if there are both.
    if (isUsable)
        return useUp(can);
    // Without a usable can there was stock, so the amount is one of the two sizes, and what is not
    // normal is super.
    GlobalData::instance()->deductKettle(isNormal, 1);
    QMGameStateController::instance()->saveAction(
        nullptr, "objects", "water_tree",
        actionParameters(
            {{"tree_oid", std::to_string(getObjectId())}, {"percent", isNormal ? "0.25" : "1"}, {"kind", "kettle"}}),
        getId(), 1, true);
}

/// A can on the map goes with its last use.
void Tree::useUp(FertilizerUI* can)
{
    // Removal from the map could free the can while it is still in use here.
    const engine::Ref<FertilizerUI> kept(can);
    can->consumeItemByCount(1);
    QMGameStateController::instance()->saveAction(
        can->m_areaData, "objects", "water_tree",
        actionParameters({{"tree_oid", std::to_string(getObjectId())}, {"oid", std::to_string(can->getObjectId())}}), 0,
        1, true);
    // A can with uses left stays on the map and selected, ready for the next tree.
    if (can->canConsume())
        return;
    getGameMap()->removeObject(can);
    askForNormalMap();
}

void Tree::dealSpecialEvent()
{
    const GameMap* const map = getGameMap();
    const AreaBase* const tool = map ? map->getSelectionObject() : nullptr;
    // Other tools do nothing to a tree.
    if (!tool || tool->m_areaData->getKind() != "kettle")
        return;
    if (remainingProcessingTimeInPercentage() < complete)
        waterTree();
    else
        getApp()->getEventCenter()->sigInvalidOperation();
}

// Help on a neighbour's farm

void Tree::onTouchedInNeighbor(engine::Touch*, engine::Event*)
{
    const auto say = [this](const char* key) { showTextAnimation(Zentik::localized(key), false, false); };
    if (remainingProcessingTimeInPercentage() >= complete)
        return say("neighbor_is_not_seed");
    HUDLayer* const hud = getHUD();
    // No HUD counts as help used up, which is why hud needs no check further down, where the help
    // is free.
    const int help = hud ? hud->canHelpNeighbor() : NeighborHelpUsedUp;
    // Own items come before the check for earlier help, so they are offered even on a tree that
    // was helped already.
    if (help == NeighborHelpWithOwnItems)
    {
        if (GameMap* const map = getGameMap())
            map->setSelectionObject(this);
        return showStatusUI(false);
    }
    if (m_areaData->getFriendFertilizerTime() > 0)
        return say("NEIGHBOR_FERTIZED_SEED_MESSAGE");
    if (help != NeighborHelpFree)
        return say(GlobalData::instance()->isBuddy() ? "buddy_help_fertilizer_used_up" : "no_neighbor_energy_left");
    hud->removeFertilizer();
    fertilizeNeigborPlant();
    // This allows one free help for each harvest: gather() sets it back to 0, and initStarSprite
    // shows a star while it is above 0.
    m_areaData->setFriendFertilizerTime(1);
    m_areaData->setFriendFertilizerName(GlobalData::instance()->getPlayerData()->getName());
}
