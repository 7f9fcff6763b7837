/*
 * Gives fixed answers to the mastery questions of its base class, zero points and empty stars, so
 * that only the level check in isProductLocked tells products apart.
 */
#pragma once

#include "Game/Objects/NewMachines/NewMachineProductSelectorController.h"

/// Offers the products of a newer machine without mastery: the player's level unlocks them.
class NewMachineOldProductSelectorController : public NewMachineProductSelectorController
{
public:
    using NewMachineProductSelectorController::NewMachineProductSelectorController;

    bool isNewProductSelectorAvailable() override { return true; }
    bool isProductLocked(int productId) override;
    // No mark is kept: setNewlyUnlocked drops what it is given.
    bool isNewlyUnlocked(int) override { return false; }
    void setNewlyUnlocked(int, bool) override {}
    int getCurrentMastery() override { return 0; }
    int getMasteryToUpgrade() override { return 0; }
    std::vector<float> getMasteryPercentOfAllLevels() override { return {0, 0, 0}; }
    std::vector<float> getMasteryPercentOfLockedProduct(int) override { return {0, 0, 0}; }
};
