#pragma once

#include "Game/Objects/NewMachines/INewMachineSubject.h"

#include <map>
#include <vector>

class AreaData;

/// What a newer machine holds, makes and may do. Inputs count from 0. A recipe, or option, is a place in the first
/// input's list of materials and in the list of products. What is refused answers false, and tells the observers why.
///
/// Two orders count the products: "all" is the catalogue's, "active" the one in which the selector shows them.
class INewMachineModel : public INewMachineSubject
{
public:
    /// Writes everything into the record.
    virtual void saveData() = 0;
    /// The item id.
    virtual int getID() const = 0;
    virtual int getOffsetX() const = 0;
    virtual int getOffsetY() const = 0;
    virtual bool getIsFlipped() const = 0;
    /// Answers a NewMachineEvent. The count is written only for CanUseMaterial.
    virtual int getCanUseMaterial(int materialId, int& remainingCount) = 0;
    virtual bool getIsUnderConstruction() const = 0;
    virtual bool getIsAutomationEnabled() const = 0;
    virtual bool getIsMulti() const = 0;
    virtual int getInputNum() const = 0;
    /// -1 for a machine without inputs.
    virtual int getOptionNum() const = 0;
    virtual int getOptionIndex() const = 0;
    /// Tells no server.
    virtual void setOptionIndex(int index) = 0;
    /// What the recipe puts into the first input, and what it makes.
    virtual int getRawMaterialID(int index) const = 0;
    virtual int getProductID(int index) const = 0;
    virtual std::vector<int> getActiveProducts() const = 0;
    /// 0 for a product that isn't there, in both.
    virtual int convertAllToActive(int index) const = 0;
    virtual int convertActiveToAll(int index) const = 0;
    /// It works, is automated, or holds anything.
    virtual bool getIsUsing() const = 0;
    /// There is room in the tray and a material in every input.
    virtual bool getIsReadyForWork() const = 0;
    /// -1 for these three when there is none.
    virtual int getWorkingMaterialID() const = 0;
    virtual int getWorkingProductID() const = 0;
    /// The newest one in the tray.
    virtual int getLastProductID() const = 0;
    /// Seconds for one product.
    virtual float getCollectInSeconds() const = 0;
    virtual float getRemainingSeconds() const = 0;
    /// What has passed, whatever the name says: 0 to 100, 100 for an idle machine.
    virtual float getRemainingPercentage() const = 0;
    virtual void clearAllRawMaterials() = 0;
    /// What the input accepts.
    virtual const std::vector<int>& getAllRawMaterials(int input) const = 0;
    virtual const std::vector<int>& getAllProducts() const = 0;
    /// What the construction needs: counts by item.
    virtual const std::map<int, int>& getRequiredMaterials() const = 0;
    /// What the input holds, oldest first.
    virtual const std::vector<int>& getCurrRawMaterials(int input) const = 0;
    /// What the tray holds, oldest first.
    virtual const std::vector<int>& getCurrProducts() const = 0;
    /// What the construction has got.
    virtual const std::map<int, int>& getObtainedMaterials() = 0;
    /// An input, or the tray, holds more than a machine without plug-ins can.
    virtual bool isCurrMaterialsOverOriginCapacity() const = 0;
    virtual bool isCurrProductsOverOriginCapacity() const = 0;
    /// A BatchStage.
    virtual void updateBatchProducingState(int state) = 0;
    /// The points at which each mastery level begins.
    virtual const std::vector<int>& getMasteryOfLevels() const = 0;
    virtual const std::vector<std::vector<int>>& getProductsOfLevels() const = 0;
    virtual const std::map<int, int>& getUnlockLevelOfProducts() const = 0;
    /// What a skill has added to the last collection: counts by item.
    virtual const std::map<int, int>& getSkillProducts() const = 0;
    virtual void clearSkillProducts() = 0;
    virtual int getCurrentAnimals() const = 0;

    virtual void rotate() = 0;
    virtual bool useMaterial(int materialId, int count) = 0;
    virtual bool finishBuilding() = 0;
    virtual bool useAdditionToken() = 0;
    /// The finished machine is shown.
    virtual void postFinishBuilding() = 0;
    virtual bool toggleAutomation() = 0;

    // While the player moves the machine, the server is told where it stood.

    virtual bool performAutomation(bool isMoving) = 0;
    /// The player's choice.
    virtual bool changeOptionIndex(int index) = 0;
    /// From the barn.
    virtual bool addRawMaterial(int input, int materialId, bool isMoving) = 0;
    /// Into the input that holds least.
    virtual bool intelligentAddRawMaterial(bool isMoving) = 0;
    virtual bool consumeRawMaterials() = 0;
    virtual bool addProduct() = 0;
    /// The newest one, into the barn.
    virtual bool collectProduct(bool isMoving) = 0;
    virtual bool startWorking() = 0;
    virtual bool finishWorking() = 0;
    virtual bool quickFinishWorking() = 0;

    virtual bool addAnimal() = 0;
    virtual void setAnimalCount(int count) = 0;
    /// Seconds until everything in the inputs is made.
    virtual int getAllRemainingProcessingTime() const = 0;
    /// Of the recipe's material.
    virtual int getInputCurrMaterialCount(int input, int recipe) const = 0;
    virtual void consumeInputCurrMaterial(int input, int recipe, int count) = 0;

    // The base that the machine stands on, and its plug-ins

    /// Null for none. The work in progress may go on where it was.
    virtual void setMachineBaseAreaData(AreaData* base, bool keepProgress) = 0;
    virtual void updatePlugIn(int slot, int plugInItemId, int plugInObjectId, bool attached, bool mapLoaded) = 0;
    /// Counts them on the base.
    virtual void addProductToBase(int productId, int count) = 0;
    /// Points for each product. Refreshed, it asks the running event.
    virtual int getCustActMasteryFactor(bool refresh) = 0;
    virtual bool isProductLocked(int productId) const = 0;
};
