#pragma once

#include "Game/Objects/ContructableAreaBase.h"

#include <memory>
#include <string>
#include <vector>

class CBatchProducingState;
class INewMachineModel;
class INewMachineView;
class NewMachineController;
class NewMachineModel;

/// A newer production machine on the farm. Its model holds the production, its controller reacts to taps.
class NewMachine : public ContructableAreaBase
{
public:
    explicit NewMachine(AreaData* record);
    ~NewMachine() override;

    INewMachineModel* getModel() const;
    NewMachineController* getController() const;

    virtual void randomDrop(int itemId, int productId);
    /// What an input holds, and what the tray holds; oldest first.
    virtual std::vector<int> getCurrRawMaterials(int input) const;
    virtual std::vector<int> getCurrProduct() const;
    virtual bool isCurrMaterialsOverOriginCapacity() const;
    virtual bool isCurrProductsOverOriginCapacity() const;
    virtual bool getIsReadyForWork() const;
    virtual int getWorkingProductID() const;
    virtual void quickFinishWorking();
    virtual void showAutomationButton();
    virtual void hideAutomationButton();
    virtual void performAutomation();
    virtual bool isProductLocked(int productId) const;
    virtual bool isAdditionProductButNotUsed(int productId) const;
    virtual void realRandomDrop(int itemId, int collectId, int spriteValue);
    virtual void automationButtonClicked(engine::Object* sender);
    using AreaBase::randomDrop;

    // The recipe, and what it needs

    int getOptionIndex() const;
    void setOptionIndex(int index);
    int getOptionProductId() const;
    /// The recipe's material for one input, 0 for none.
    int getMaterialIdByOptionIdx(int input, int recipe) const;
    /// One for each input, as texts.
    std::vector<std::string> getCurrentInputMaterialIds() const;
    int getInputCurrMaterialCount(int input, int recipe) const;
    void consumeInputCurrMaterial(int input, int recipe, int count);
    /// Seconds until everything in the inputs is made.
    int getAllRemainingProcessingTime() const;
    int getCustActMasteryFactor(bool refresh);

    // Taps

    void onClicked();
    void onInputClicked(int input);
    void onOutputClicked();
    void setEnableInputOutput(bool enabled);
    /// The next tap counts from the next frame on.
    void schedulerUpdateInput();

    // Animals

    bool canAnimalBeAdded(int animalItemId);
    bool addAnimal();
    void setAnimalCount(int count);

    // The base that the machine stands on

    void updateMachineAfterCombine(int slot, int plugInItemId, int plugInObjectId, bool attached);
    /// The files of a theme have come.
    void updateLoadingIcon(bool loaded, const char* theme);
    void addProductToBase(int productId, int count);

    // Batches

    /// Shows the batch that runs, or its product when it is ready.
    void checkAndAddAnimations();
    /// A BatchStage.
    void updateBatchProducingState(int state);
    void startBatchWorking(int seconds);
    void batchProducingFinished();
    void collectBatchProduction(CBatchProducingState* state);
    void onTapInBatchProducingEditMode();
    void randomDropForBP(int itemId, int collectId, int count, int spriteValue);
    /// Texts that tell what was spent and gained.
    void deductOpAnimationNewMachine(int xp, int op);

    std::vector<engine::Point> getMachineOutputAreaScreenPos();

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    int remainingProcessingTime() override;
    int remainingProcessingTimeInPercentage() override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(engine::Touch* touch) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    void assembleIncompleteUI() override;
    void useAdditionToken() override;
    bool isUsing() override;
    bool isCanCollect() override;
    engine::Point getMachineInputScreenPositon(int index) override;
    engine::Point getMachineOutputScreenPosition() override;
    engine::Point getMachineOptionScreenPosition() override;
    void onMovedToWarehouse() override;
    void onMovedOutFromWarehouse() override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    void playSkillEffect() override;
    void stopSkillEffect() override;
    void pause() override;
    void resume() override;

private:
    static constexpr int firstIdleLimit = 30'000;

    /// Null for none.
    INewMachineView* getView() const;
    void placeBody();
    bool isBadgeTouched(engine::Touch* touch) const;
    void onMapStateChanged(int state);
    void updateInputNum(float);
    void checkIdle(float);

    std::unique_ptr<NewMachineModel> m_model;
    std::unique_ptr<NewMachineController> m_controller; ///< dies before the model
    // Milliseconds without work, until the machine moves for nothing
    int m_idleTime = 0;
    int m_idleLimit;
    int m_lastIdleCheck;
};
