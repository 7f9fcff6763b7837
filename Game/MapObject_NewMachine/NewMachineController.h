/*
 * Declares the controller that stands between a machine's model, its view and its owner. Events
 * enter through updateObserver with their subject and code, and the private handlers are split by
 * source: model, view and outside. Other code mostly reaches it through the INewMachineController
 * overrides, which cover queries, steps of production and building. It holds the view weakly and
 * the owner as a plain pointer, and keeps one counter for taps.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/MapObject_NewMachine/INewMachineController.h"

// Used only as a pointer here, so the model's header need not be included. NewMachine is not
// declared in this file and has to come from an included header.
class INewMachineModel;
class NewMachineView;

/// Turns taps into steps of the production, and what the model tells into what the view shows.
class NewMachineController : public INewMachineController
{
public:
    /// Both live longer.
    NewMachineController(INewMachineModel* model, NewMachine* owner);
    ~NewMachineController() override;

    // The subject tells who speaks, so one controller can observe several. Codes from different
    // subjects are plain ints and need the subject to be read correctly.
    void updateObserver(INewMachineSubject* subject, int code, bool forced) override;

    bool initView() override;
    INewMachineView* getView() const override;
    // Hands out the constructor's pointer unchanged, null included, and ownership does not pass to
    // the caller. A const controller still gives a non-const owner.
    NewMachine* getOwner() const override { return m_owner; }
    int getID() const override;
    int getOffsetX() const override;
    int getOffsetY() const override;
    bool getIsFlipped() const override;
    int getCanUseMaterial(int materialId) override;
    bool getIsUnderConstruction() const override;
    bool getIsAutomationEnabled() const override;
    bool getIsMulti() const override;
    int getInputNum() const override;
    int getOptionNum() const override;
    int getOptionIndex() const override;
    int getRawMaterialID(int index) const override;
    int getProductID(int index) const override;
    int getLastProductID() const override;
    std::vector<int> getActiveProducts() const override;
    // Products have two numberings, and both are plain ints. Convert before passing an index from
    // one to the other, because the compiler cannot catch a mix-up.
    int convertAllToActive(int index) const override;
    int convertActiveToAll(int index) const override;
    bool getIsUsing() const override;
    bool getIsReadyForWork() const override;
    int getWorkingMaterialID() const override;
    int getWorkingProductID() const override;
    float getCollectInSeconds() const override;
    float getRemainingSeconds() const override;
    float getRemainingPercentage() const override;
    void clearAllRawMaterials() override;
    // Returns a reference, so copy the list if it must stay the same while the production moves
    // on.
    const std::vector<int>& getAllRawMaterials(int input) const override;
    const std::vector<int>& getAllProducts() const override;
    const std::map<int, int>& getRequiredMaterials() const override;
    const std::vector<int>& getCurrRawMaterials(int input) const override;
    const std::vector<int>& getCurrProducts() const override;
    const std::map<int, int>& getObtainedMaterials() override;
    void updateBatchProducingState(int state) override;
    void rotate() override;
    bool useMaterial(int materialId, int count) override;
    bool finishBuilding() override;
    void postFinishBuilding() override;
    bool toggleAutomation() override;
    bool performAutomation() override;
    bool changeOptionIndex(int index) override;
    // The material id comes second here but first in useMaterial: addRawMaterial(2, 7) means
    // material 7 for input 2, while useMaterial(7, 2) means two of material 7.
    bool addRawMaterial(int input, int materialId) override;
    bool intelligentAddRawMaterial() override;
    bool consumeRawMaterials() override;
    bool addProduct() override;
    bool collectProduct() override;
    bool startWorking() override;
    bool finishWorking() override;
    bool quickFinishWorking() override;
    int getCurAnimalsCount() const override;
    // Has the code and the forced flag of updateObserver but no subject, so the receiver cannot
    // learn the source from the arguments.
    void raiseEvent(int code, bool forced) override;
    const std::vector<int>& getMasteryOfLevels() const override;
    const std::vector<std::vector<int>>& getProductsOfLevels() const override;
    const std::map<int, int>& getUnlockLevelOfProducts() const override;
    std::vector<float> getMasteryPercentOfAllLevels() const override;
    int getAllRemainingProcessingTime() const override;
    void playSaodongAnimation() override;
    // Replaces the budget and does not add to it: 5 followed by 3 leaves 3. The number is not
    // checked, so 0 and negative values are stored as they are.
    void setOperatePerFrame(int count) override { m_tapBudget = count; }
    bool setMachineTheme(const char* theme) override;
    void setCCBAnimFakeMode(bool fake) override;
    bool useAdditionToken() override;

    // Not marked override, so nothing here ties it to the interface; call it on
    // NewMachineController itself.
    void setEnableInputOutput(bool enabled);
    void addMachineMastery(int count);
    /// The machine was tapped.
    void onOuterClicked();

private:
    // Gets the code without the subject, so the source must be sorted out before one of the three
    // handlers is called.
    void modelEventHandler(int code);
    void viewEventHandler(int code);
    void outerEventHandler(int code);
    /// True for a tap too many.
    bool filterOperateEvent(int code);
    /// Forced texts float in any case.
    void showTextAnimation(const char* text, bool forced);
    void addNewlyUnlockedProducts(int level);
    void onTapedWildHunger();
    void onMapObjSelected();
    void showSelectorPopup();

    // Weak, so the controller does not keep the view alive and must expect it to be gone. The type
    // is the concrete view, while getView returns the interface.
    engine::Weak<NewMachineView> m_view;
    // Has no initializer of its own, so any further constructor must set it too. It is not owned.
    NewMachine* m_owner;
    // Starts at 0 and holds whatever setOperatePerFrame stored last.
    int m_tapBudget = 0;
};
