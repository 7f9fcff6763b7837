/*
 * Lets the product selector work on a newer machine through the general
 * IMachineProductSelectorController interface, with the machine's controller as the only state.
 * Products are numbered in two ways, by place among all products and by place among the active
 * ones, and the two convert methods lead from one numbering to the other.
 */
#pragma once

#include "Game/MapObject_Machine/IMachineProductSelectorController.h"

class INewMachineController;

/// Offers a newer machine's products to the selector. Mastery of the machine unlocks them.
class NewMachineProductSelectorController : public IMachineProductSelectorController
{
public:
    /// The machine's controller lives longer.
    explicit NewMachineProductSelectorController(INewMachineController* controller);

    int getMachineId() override;
    engine::Node* getOptionArea() override;
    bool isMachineFlipped() override;
    bool getIsUsing() override;
    std::vector<int> getAllProducts() override;
    std::vector<int> getAllRawMaterials(int input) override;
    int getInputNum() override;
    int getOptionNum() override;
    int getOptionIndex() override;
    // Takes a place among all products, so a place in the list from getActiveProducts goes through
    // convertActiveToAll first.
    bool changeOptionIndex(int allIndex) override;
    std::vector<int> getActiveProducts() override;
    int convertAllToActive(int allIndex) override;
    int convertActiveToAll(int activeIndex) override;
    bool isNewProductSelectorAvailable() override;
    bool isProductLocked(int productId) override;
    bool isNewlyUnlocked(int productId) override;
    void setNewlyUnlocked(int productId, bool unlocked) override;
    int getCurrentMastery() override;
    int getMasteryToUpgrade() override;
    std::vector<float> getMasteryPercentOfAllLevels() override;
    std::vector<float> getMasteryPercentOfLockedProduct(int productId) override;

protected:
    INewMachineController* m_controller;
};
