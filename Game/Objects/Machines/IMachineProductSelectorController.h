#pragma once

#include <vector>

namespace engine
{
class Node;
}

/// What the product selector asks of any machine. Two orders count the products: "all" is the catalogue's, "active" the
/// one in which the panel shows them.
class IMachineProductSelectorController
{
public:
    virtual ~IMachineProductSelectorController() = default;

    virtual int getMachineId() = 0;
    /// The camera moves there. May be null.
    virtual engine::Node* getOptionArea() = 0;
    virtual bool isMachineFlipped() = 0;
    virtual bool getIsUsing() = 0;
    virtual std::vector<int> getAllProducts() = 0;
    /// Of one input, from 0. In the first one, each stands for the product at the same place.
    virtual std::vector<int> getAllRawMaterials(int input) = 0;
    virtual int getInputNum() = 0;
    /// -1 for a machine without inputs.
    virtual int getOptionNum() = 0;
    /// The product that the machine makes, in the order of all.
    virtual int getOptionIndex() = 0;
    virtual bool changeOptionIndex(int allIndex) = 0;
    virtual std::vector<int> getActiveProducts() = 0;
    /// These two answer -1 for a product that isn't there; those of a newer machine 0.
    virtual int convertAllToActive(int allIndex) = 0;
    virtual int convertActiveToAll(int activeIndex) = 0;
    /// Otherwise the simple popup is shown.
    virtual bool isNewProductSelectorAvailable() = 0;
    virtual bool isProductLocked(int productId) = 0;
    virtual bool isNewlyUnlocked(int productId) = 0;
    virtual void setNewlyUnlocked(int productId, bool unlocked) = 0;
    /// Points.
    virtual int getCurrentMastery() = 0;
    /// Below 1 at the highest level.
    virtual int getMasteryToUpgrade() = 0;
    /// How full each of three stars is, from 0 to 1.
    virtual std::vector<float> getMasteryPercentOfAllLevels() = 0;
    /// The stars that the product needs.
    virtual std::vector<float> getMasteryPercentOfLockedProduct(int productId) = 0;

    /// The machine learns the product from a token that the player hasn't used yet.
    bool isAdditionProductButNotUsed(int productId);
};
