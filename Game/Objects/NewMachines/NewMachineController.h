/*
 * Puts a thin layer between the production model and the view: most queries and commands go
 * straight to m_model, so the rules of feeding, working and collecting are kept there and not
 * here. Commands that feed or collect also pass on isMoving(), because the model doesn't ask by
 * itself whether the player is dragging the machine. News takes the other way, as codes that
 * arrive in updateObserver(). The methods without a body here are those that do more than forward
 * one call.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Objects/NewMachines/INewMachineModel.h"

// Only declared, so inline code in this header can't reach into the view; whatever needs the
// complete class belongs in the source file.
class NewMachineView;

/// Turns taps into steps of the production, and what the model tells into what the view shows.
class NewMachineController : public INewMachineController
{
public:
    /// Both live longer.
    NewMachineController(INewMachineModel* model, NewMachine* owner);
    ~NewMachineController() override;

    void updateObserver(INewMachineSubject* subject, int code, bool forced) override;

    bool initView() override;
    INewMachineView* getView() const override;
    NewMachine* getOwner() const override { return m_owner; }
    int getID() const override { return m_model->getID(); }
    int getOffsetX() const override { return m_model->getOffsetX(); }
    int getOffsetY() const override { return m_model->getOffsetY(); }
    bool getIsFlipped() const override { return m_model->getIsFlipped(); }
    // Drops the model's answer code and returns just how many pieces are still wanted. With 5
    // required and 2 delivered it gives 3; a finished machine, a material that isn't needed and
    // one that is complete all give 0.
    int getCanUseMaterial(int materialId) override
    {
        // Has to start at 0, since the model writes the count only when the material can be used.
        int remaining = 0;
        m_model->getCanUseMaterial(materialId, remaining);
        return remaining;
    }
    bool getIsUnderConstruction() const override { return m_model->getIsUnderConstruction(); }
    bool getIsAutomationEnabled() const override { return m_model->getIsAutomationEnabled(); }
    bool getIsMulti() const override { return m_model->getIsMulti(); }
    int getInputNum() const override { return m_model->getInputNum(); }
    int getOptionNum() const override { return m_model->getOptionNum(); }
    int getOptionIndex() const override { return m_model->getOptionIndex(); }
    int getRawMaterialID(int index) const override { return m_model->getRawMaterialID(index); }
    int getProductID(int index) const override { return m_model->getProductID(index); }
    int getLastProductID() const override { return m_model->getLastProductID(); }
    std::vector<int> getActiveProducts() const override { return m_model->getActiveProducts(); }
    int convertAllToActive(int index) const override { return m_model->convertAllToActive(index); }
    int convertActiveToAll(int index) const override { return m_model->convertActiveToAll(index); }
    // True for an automated machine even while it stands empty, and false during construction.
    bool getIsUsing() const override { return m_model->getIsUsing(); }
    // Tells of room in the output and filled inputs, not whether a job is running already.
    bool getIsReadyForWork() const override { return m_model->getIsReadyForWork(); }
    int getWorkingMaterialID() const override { return m_model->getWorkingMaterialID(); }
    int getWorkingProductID() const override { return m_model->getWorkingProductID(); }
    float getCollectInSeconds() const override { return m_model->getCollectInSeconds(); }
    float getRemainingSeconds() const override { return m_model->getRemainingSeconds(); }
    float getRemainingPercentage() const override { return m_model->getRemainingPercentage(); }
    // Empties the lists of what the inputs accept, not what they hold. Afterwards getInputNum() is
    // 0.
    void clearAllRawMaterials() override { m_model->clearAllRawMaterials(); }
    // The reference leads into the model's own list, so don't keep it across
    // clearAllRawMaterials(). An unknown input gives an empty list.
    const std::vector<int>& getAllRawMaterials(int input) const override { return m_model->getAllRawMaterials(input); }
    const std::vector<int>& getAllProducts() const override { return m_model->getAllProducts(); }
    const std::map<int, int>& getRequiredMaterials() const override { return m_model->getRequiredMaterials(); }
    const std::vector<int>& getCurrRawMaterials(int input) const override
    {
        return m_model->getCurrRawMaterials(input);
    }
    const std::vector<int>& getCurrProducts() const override { return m_model->getCurrProducts(); }
    // Not const, because the model builds the map anew at each call; a reference kept from before
    // shows the new content.
    const std::map<int, int>& getObtainedMaterials() override { return m_model->getObtainedMaterials(); }
    void updateBatchProducingState(int state) override;
    // Only announces the turn to the observers; the model doesn't change the flip in its record
    // here.
    void rotate() override { m_model->rotate(); }
    bool useMaterial(int materialId, int count) override { return m_model->useMaterial(materialId, count); }
    // Announces that the materials are complete. The machine counts as under construction until
    // postFinishBuilding().
    bool finishBuilding() override { return m_model->finishBuilding(); }
    void postFinishBuilding() override { m_model->postFinishBuilding(); }
    bool toggleAutomation() override { return m_model->toggleAutomation(); }
    bool performAutomation() override;
    bool changeOptionIndex(int index) override { return m_model->changeOptionIndex(index); }
    bool addRawMaterial(int input, int materialId) override
    {
        return m_model->addRawMaterial(input, materialId, isMoving());
    }
    bool intelligentAddRawMaterial() override { return m_model->intelligentAddRawMaterial(isMoving()); }
    // finishWorking() does this itself. A separate call during a job takes one more piece from the
    // inputs.
    bool consumeRawMaterials() override { return m_model->consumeRawMaterials(); }
    bool addProduct() override { return m_model->addProduct(); }
    // True doesn't prove that something was taken: a full lab barn also gives true. Compare the
    // number of products before and after where it matters.
    bool collectProduct() override { return m_model->collectProduct(isMoving()); }
    bool startWorking() override { return m_model->startWorking(); }
    // Differs from quickFinishWorking() only in the code that the observers get.
    bool finishWorking() override { return m_model->finishWorking(); }
    bool quickFinishWorking() override { return m_model->quickFinishWorking(); }
    int getCurAnimalsCount() const override { return m_model->getCurrentAnimals(); }
    void raiseEvent(int code, bool forced) override;
    const std::vector<int>& getMasteryOfLevels() const override { return m_model->getMasteryOfLevels(); }
    const std::vector<std::vector<int>>& getProductsOfLevels() const override { return m_model->getProductsOfLevels(); }
    const std::map<int, int>& getUnlockLevelOfProducts() const override { return m_model->getUnlockLevelOfProducts(); }
    std::vector<float> getMasteryPercentOfAllLevels() const override;
    int getAllRemainingProcessingTime() const override { return m_model->getAllRemainingProcessingTime(); }
    void playSaodongAnimation() override;
    // Replaces what is left of the budget instead of adding to it, so unused taps don't pile up.
    void setOperatePerFrame(int count) override { m_tapBudget = count; }
    bool setMachineTheme(const char* theme) override;
    void setCCBAnimFakeMode(bool fake) override;
    bool useAdditionToken() override { return m_model->useAdditionToken(); }

    void setEnableInputOutput(bool enabled);
    void followClock();
    void addMachineMastery(int count);
    /// The machine was tapped.
    void onOuterClicked();

private:
    void modelEventHandler(int code);
    void viewEventHandler(int code);
    void outerEventHandler(int code);
    /// True for a tap too many.
    bool filterOperateEvent(int code);
    /// Forced texts float in any case.
    void showTextAnimation(const char* text, bool forced);
    void onMaterialMissing(int materialId);
    void onProductCollected(bool isOnMap);
    void showExperience();
    void addNewlyUnlockedProducts(int level);

    bool acceptsTap(bool isOutput);
    void onPartTapped(int code);
    void onTrayTapped(int mapState);
    void onSiteTapped(int mapState);
    void onTappedForBatch();
    void onTapedWildHunger();
    void onMapObjSelected();
    void showSelectorPopup();

    /// The player moves the machine at this moment.
    bool isMoving() const;
    int getMaterialFor(int input) const;
    int getShownProduct() const;

    INewMachineModel* m_model;
    NewMachine* m_owner;
    engine::Weak<NewMachineView> m_view;
    bool m_isQuiet = false; ///< a busy machine doesn't say what it lacks
    int m_tapBudget = 0;    ///< taps that still count in this frame
};
