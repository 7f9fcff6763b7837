/*
 * Provides the shared RareSeedsController and two free functions beside it. Callers reach the
 * controller through getInstance(), which hands out one static object, so whatever state it has is
 * common to all of them. The other bodies run the NOT_BUILT_YET marker and then give a fixed
 * answer: zero, false or nullptr, and -1 for the start of a touch. No argument is read, so the
 * answers do not depend on the level, plant, panel or point passed in.
 */
#include "Game/MapObject/RareSeeds/RareSeedsController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

RareSeedsController* RareSeedsController::getInstance()
{
    // The holder is a local static, so it is made when the first call gets here and not at program
    // start. Later calls skip this line and use the same holder.
    static Zentik::Lasting<RareSeedsController> one;
    return one.get();
}

RareSeedsController::RareSeedsController()
{
    NOT_BUILT_YET;
}

RareSeedsController::~RareSeedsController() = default;

int RareSeedsController::getHelpTimesForLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool RareSeedsController::isHelpTimeOut(PlayerData*)
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedsController::addNeighborUI(RareSeedsTakeCareUI*)
{
    NOT_BUILT_YET;
}

void RareSeedsController::removeNeighborUI(RareSeedsTakeCareUI*)
{
    NOT_BUILT_YET;
}

void RareSeedsController::updateNeighborUI()
{
    NOT_BUILT_YET;
}

bool RareSeedsController::ifAnimalMachineHelpalbe()
{
    NOT_BUILT_YET;
    return false;
}

bool RareSeedsController::tryAnimalMachineHelp()
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedsController::setCurrRareSeedsUI(RareSeedsTakeCareUI*)
{
    NOT_BUILT_YET;
}

RareSeedsTakeCareUI* RareSeedsController::getRareSeedsUI() const
{
    NOT_BUILT_YET;
    // Callers must test for nullptr before they use the panel; hasUIForPlant() answers in the same
    // way.
    return nullptr;
}

void RareSeedsController::clearTakeCareUI()
{
    NOT_BUILT_YET;
}

void RareSeedsController::removeTakeCareUI(RareSeedsPlant*)
{
    NOT_BUILT_YET;
}

RareSeedsTakeCareUI* RareSeedsController::hasUIForPlant(RareSeedsPlant*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void RareSeedsController::clickedUI(RareSeedsTakeCareUI*)
{
    NOT_BUILT_YET;
}

void RareSeedsController::hideBigPanel()
{
    NOT_BUILT_YET;
}

int RareSeedsController::onTouchTakeCareUIBegan(engine::Touch*)
{
    NOT_BUILT_YET;
    // The one int method of this class that answers -1. Zero is a different answer here, so
    // compare with -1 and do not test for truth: -1 also counts as true.
    return -1;
}

void RareSeedsController::onTouchTakeCareUIMoved(const engine::Point&)
{
    NOT_BUILT_YET;
}

int RareSeedsController::onTouchTakeCareUIEnded(const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

void RareSeedsController::flyToRareLayer(int, float, float)
{
    NOT_BUILT_YET;
}

void RareSeedsController::runCollectAnim(const engine::Point&, int, int, bool, float)
{
    NOT_BUILT_YET;
}

void RareSeedsController::showStatisticLayer(float)
{
    NOT_BUILT_YET;
}

void RareSeedsController::showStatisticLayerReactToGameMap()
{
    NOT_BUILT_YET;
}

void RareSeedsController::addRareSeeds(int)
{
    NOT_BUILT_YET;
}

void RareSeedsController::deductRareSeeds(int)
{
    NOT_BUILT_YET;
}

int RareSeedsController::getRareSeeds(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void RareSeedsController::fluidCountChanged(int)
{
    NOT_BUILT_YET;
}

void RareSeedsController::buddyHelped(int, int)
{
    NOT_BUILT_YET;
}

// A free function, not the member of the same name: it takes two ints and returns one, while the
// member takes one and returns nothing.
int addRareSeeds(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int getRareSeedsCapacity(int)
{
    NOT_BUILT_YET;
    return 0;
}

void rareSeedsStatistic(const std::map<int, int>&)
{
    NOT_BUILT_YET;
}
