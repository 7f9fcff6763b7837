#pragma once

/// Factors by which running events change harvest and production. 1 while nothing runs.
class ActivityUtil
{
public:
    ActivityUtil() = delete;

    static void checkActivityHUDIconStatus();
    static bool hasActivityProcessing();

    static int getCropsHarvestFactor();
    static int getTreeHarvestFactor();
    static int getFishingResultFactor();
    static int getMasteryPointFactor();
    static float getAnimalMachineCostTimeFactor();
    static float getAnimalMachineCostOpFactor();
    static float getSeafoodHouseBonusRate();
    static float getZeppelinCostTimeFactor();
    static float getFlowersInGardenCostTimeFactor();

    // By the catalogue type

    static float getMoveToBarFactor(const char* kind);
    static float getActivityOpCostFactor(const char* kind);

    static void circusRunAnimation();
    static void circusStopAnimation();
};
