#include "Game/MapObject/CropHarvester/CDuzovazereController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CDuzovazereController::setCurrentDuzovazere(Duzovazere*)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::setDuzovazerePoint(const engine::Point&)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::sowAllSeeds()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::performSowForAllSeeds(int)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::sowDuzovazereSeeds(const std::vector<Seed*>&, int, bool)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::harvestAllSeeds()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::harvestDuzovazereSeeds(const std::vector<Seed*>&)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::pickAllTrees()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::harvestDuzovazereTrees(const std::vector<Tree*>&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::performOperationsAfterSuccess(const std::string&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::showAnimationAfterSuccessfulAction(const std::string&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::showTextAnimation(const std::string&, bool)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::isGasolineAvailable()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::openGasolineStore()
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchPerformSeeds(int, const std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchFertilize(const std::vector<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchHarvestAreaBases(const std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchHarvestSeeds(const std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchHarvestTrees(const std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchHarvestRareSeeds(int, const std::string&, int)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchMakeSeedToSoil(const std::vector<AreaBase*>&, int)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::batchUpdateTaskLister(const std::vector<AreaBase*>&, const char*)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool isInWaterFarm(const AreaData*)
{
    NOT_BUILT_YET;
    return false;
}
