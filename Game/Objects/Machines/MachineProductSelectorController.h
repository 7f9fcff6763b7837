/*
 * Presents a classic producer to the product selector through one interface, reached by way of a
 * weakly held input. Products are numbered in two ways, by place among all of them and by place
 * among the active ones, with a conversion in each direction. Mastery and new unlocks are answered
 * with constants, so they never depend on the machine.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Machines/IMachineProductSelectorController.h"

class AreaData;
class MachineInput;
class MakerUI;

/// Offers the products of a classic producer, and switches between them.
class MachineProductSelectorController : public IMachineProductSelectorController
{
public:
    /// The input whose gear was tapped. Once it has gone, nothing can be chosen any more.
    explicit MachineProductSelectorController(MachineInput* input);

    int getMachineId() override;
    engine::Node* getOptionArea() override;
    bool isMachineFlipped() override;
    bool getIsUsing() override;
    std::vector<int> getAllProducts() override;
    std::vector<int> getAllRawMaterials(int input) override;
    int getInputNum() override;
    int getOptionNum() override;
    int getOptionIndex() override;
    bool changeOptionIndex(int allIndex) override;
    std::vector<int> getActiveProducts() override;
    // An index into one list has to pass through these conversions before it is used with the
    // other.
    int convertAllToActive(int allIndex) override;
    int convertActiveToAll(int activeIndex) override;
    bool isNewProductSelectorAvailable() override { return true; }
    bool isProductLocked(int productId) override;
    bool isNewlyUnlocked(int) override { return false; }
    void setNewlyUnlocked(int, bool) override {}
    int getCurrentMastery() override { return 0; }
    // Below 1, so the mastery panel prints "0/--" for such a machine.
    int getMasteryToUpgrade() override { return 0; }
    // One value for each star of the mastery panel, which draws none at all when it gets fewer
    // than three.
    std::vector<float> getMasteryPercentOfAllLevels() override { return {0, 0, 0}; }
    std::vector<float> getMasteryPercentOfLockedProduct(int) override { return {0, 0, 0}; }

private:
    void initAllProducts();
    void initAllRawMaterials();
    MakerUI* getProducer() const;
    AreaData* getRecord() const;

    engine::Weak<MachineInput> m_input;
    std::vector<int> m_products;
    std::vector<std::vector<int>> m_rawMaterials; ///< by input
};
