/*
 * Keeps a machine's state in two places: the AreaData record handed in, and members such as the
 * recipe lists, the capacity and the chosen option. A recipe is an index: the material there in
 * the first input's list goes with the product there in the product list, so both lists have to
 * change together. Plug-ins of the base alter those members through updatePlugIn, and mastery
 * locks products by comparing the player's points with level thresholds. Changes go out to the
 * registered observers as event codes.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/NewMachines/INewMachineModel.h"
#include "Game/Objects/NewMachines/NewMachineObservers.h"

#include <string>

namespace engine
{
class Dictionary;
}

/// The state and rules of a newer machine, kept in its record.
class NewMachineModel : public INewMachineModel
{
public:
    /// What each input and the tray hold without plug-ins.
    static constexpr int originCapacity = 3;

    /// The record lives longer.
    explicit NewMachineModel(AreaData* record);
    ~NewMachineModel() override;

    // The list holds plain pointers and takes duplicates: an observer added twice is told twice
    // and has to be removed twice. It must be removed before it is destroyed.
    void registerObserver(INewMachineObserver* observer) override { m_observers.add(observer); }
    void removeObserver(INewMachineObserver* observer) override { m_observers.remove(observer); }
    // Each round works on a copy of the list, so an observer added during a round is first told in
    // the next one.
    void notifyObservers(int code) override { m_observers.notify(this, code); }

    void saveData() override;
    int getID() const override;
    int getOffsetX() const override;
    int getOffsetY() const override;
    bool getIsFlipped() const override;
    int getCanUseMaterial(int materialId, int& remainingCount) override;
    bool getIsUnderConstruction() const override;
    bool getIsAutomationEnabled() const override;
    bool getIsMulti() const override;
    int getInputNum() const override;
    int getRawMaterialID(int index) const override;
    int getProductID(int index) const override;
    bool getIsUsing() const override;
    bool getIsReadyForWork() const override;
    int getWorkingMaterialID() const override { return m_workingMaterialId; }
    int getWorkingProductID() const override { return m_workingProductId; }
    int getLastProductID() const override { return m_lastProductId; }
    float getCollectInSeconds() const override;
    float getRemainingSeconds() const override;
    float getRemainingPercentage() const override;
    void clearAllRawMaterials() override;
    const std::vector<int>& getAllRawMaterials(int input) const override;
    const std::vector<int>& getAllProducts() const override { return m_allProducts; }
    const std::map<int, int>& getRequiredMaterials() const override { return m_requiredMaterials; }
    const std::vector<int>& getCurrRawMaterials(int input) const override;
    const std::vector<int>& getCurrProducts() const override { return m_currProducts; }
    const std::map<int, int>& getObtainedMaterials() override;
    bool isCurrMaterialsOverOriginCapacity() const override;
    bool isCurrProductsOverOriginCapacity() const override;
    void updateBatchProducingState(int state) override;
    const std::map<int, int>& getSkillProducts() const override { return m_skillProducts; }
    void clearSkillProducts() override { m_skillProducts.clear(); }
    int getCurrentAnimals() const override;
    void rotate() override;
    bool useMaterial(int materialId, int count) override;
    bool finishBuilding() override;
    bool useAdditionToken() override;
    void postFinishBuilding() override;
    bool toggleAutomation() override;
    bool performAutomation(bool isMoving) override;
    bool addRawMaterial(int input, int materialId, bool isMoving) override;
    bool intelligentAddRawMaterial(bool isMoving) override;
    bool consumeRawMaterials() override;
    bool addProduct() override;
    bool collectProduct(bool isMoving) override;
    bool startWorking() override;
    bool finishWorking() override;
    bool quickFinishWorking() override;
    bool addAnimal() override;
    void setAnimalCount(int count) override;
    int getAllRemainingProcessingTime() const override;
    int getInputCurrMaterialCount(int input, int recipe) const override;
    void consumeInputCurrMaterial(int input, int recipe, int count) override;
    /// 0 for none.
    int getMaterialOfRecipe(int input, int recipe) const;

    void setMachineBaseAreaData(AreaData* base, bool keepProgress) override;
    // Acts on slots 2, 3 and 5 and ignores others. With attached false it takes the effect of the
    // plug-in back.
    void updatePlugIn(int slot, int plugInItemId, int plugInObjectId, bool attached, bool mapLoaded) override;
    void addProductToBase(int productId, int count) override;

    int getOptionNum() const override;
    int getOptionIndex() const override { return m_optionIndex; }
    // Takes the index unchecked, writes its material to the record and tells the observers, but
    // doesn't save it as the player's choice.
    void setOptionIndex(int index) override;
    // False, with nothing saved, while the machine is being built or when the index is the present
    // one.
    bool changeOptionIndex(int index) override;
    std::vector<int> getActiveProducts() const override;
    // A product can stand at different places in the full list and the offered one. One that isn't
    // found gives 0, the same as the first place.
    int convertAllToActive(int index) const override;
    int convertActiveToAll(int index) const override;
    const std::vector<int>& getMasteryOfLevels() const override { return m_masteryOfLevels; }
    const std::vector<std::vector<int>>& getProductsOfLevels() const override { return m_productsOfLevels; }
    const std::map<int, int>& getUnlockLevelOfProducts() const override { return m_unlockLevelOfProducts; }
    int getCustActMasteryFactor(bool refresh) override;
    bool isProductLocked(int productId) const override;

private:
    // Also called when a recipe plug-in comes off, to get the lists without its recipe.
    void readCatalogue();
    void readMastery();
    // Sets m_optionIndex only; writing the material to the record and telling the observers is
    // left to setOptionIndex.
    void chooseOption();
    /// That a material of the first input belongs to; -1 for none.
    int findRecipe(int materialId) const;
    bool isInputKnown(int input) const;
    bool hasRoomForProduct() const;
    /// True, and tells the observers, while the machine is being built.
    bool refuses();
    /// The code of input 0, moved on to that input. Only three inputs have codes.
    void notifyInput(int codeOfInput0, int input);
    void addPlaceWhileMoving(engine::Dictionary* parameters, bool isMoving) const;
    void queueProduct(int materialId);
    void endWork();
    bool finish(int code);
    void addSkillProducts(int productId, engine::Dictionary* parameters);

    // The parts of the base show what is too much for the machine itself
    void showExtraInput(bool needed);
    void showExtraOutput(bool needed);
    void addByproduct();
    void updateCapacityPlugIn(int plugInItemId, bool attached);
    void updateRecipePlugIn(int plugInItemId, bool attached, bool mapLoaded);

    NewMachineObservers m_observers;
    AreaData* m_record;
    engine::Ref<AreaData> m_baseRecord;       ///< null without a base
    // A weak reference, so the plug-in's record may go while this is set; addByproduct tests it
    // before use.
    engine::Weak<AreaData> m_byproductRecord; ///< of the plug-in, null without one
    bool m_hasExtraProducts = false;          ///< the last material may give a by-product
    int m_capacity = originCapacity;          ///< of each input and of the tray
    int m_masteryFactor = 1;
    // An index into the first input's materials. A recipe put in front of them moves it by one.
    int m_optionIndex = 0;
    int m_workingMaterialId = -1;
    // Starts at -1, which is no item; updateCapacityPlugIn takes a product above 0 as work under
    // way.
    int m_workingProductId = -1;
    int m_lastProductId = -1;
    std::vector<std::vector<int>> m_allRawMaterials; ///< by input
    std::vector<int> m_allProducts;
    std::map<int, int> m_requiredMaterials;
    std::vector<std::vector<int>> m_currRawMaterials; ///< by input
    std::vector<int> m_currProducts;
    std::map<int, int> m_obtainedMaterials;
    std::vector<int> m_masteryOfLevels;
    std::vector<std::vector<int>> m_productsOfLevels;
    // The row of m_productsOfLevels for each product; one listed in rows 0 and 2 is kept with 2.
    std::map<int, int> m_unlockLevelOfProducts;
    std::map<int, int> m_skillProducts;
};
