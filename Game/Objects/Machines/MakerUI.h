#pragma once

#include "Game/Objects/ContructableAreaBase.h"

#include <map>
#include <string>
#include <vector>

class AnimationManager;
class BeesSprite;
class CBatchProducingState;
class MachineInput;
class MachineOutput;

/// A classic producer on the farm: a coop, machine, beehive or butterfly house. It turns one material of every input
/// into one product, by server time, until its tray holds three. UIFactoryMachines.cpp puts it together.
class MakerUI : public ContructableAreaBase
{
public:
    explicit MakerUI(AreaData* record);
    ~MakerUI() override;

    /// The item id, -1 when the producer dies.
    virtual int getId() const { return m_id; }
    virtual void setId(int id) { m_id = id; }
    /// Seconds for one product.
    virtual int getProductTime() const { return m_productTime; }
    virtual void setProductTime(int seconds) { m_productTime = seconds; }
    virtual bool getIsAnimal() const { return m_isAnimal; }
    virtual void setIsAnimal(bool animal) { m_isAnimal = animal; }

    // The pictures: finished, on another player's farm, and while it is built

    virtual void createMakerUI();
    virtual void createNeighborMakerUI();
    virtual void createIncompleteMakerUI();
    virtual void playMoveUpAnimation() {}
    virtual void playMoveDownAnimation() {}
    virtual void playStartAnimation() {}
    virtual void playIdleAnimation() {}

    // Putting it together. The factory does this.

    void addMachineInput(MachineInput* input);
    const std::vector<engine::Ref<MachineInput>>& getMachineInputs() const { return m_inputs; }
    void setMachineOutput(MachineOutput* output);
    /// Null before it was put together.
    MachineOutput* getMachineOutput() const;
    /// Files the sprite under the part's number.
    void addSprite(int part, const std::string& frameName, const engine::Point& position, bool visible, int zOrder);
    /// Null for none.
    engine::Sprite* getSprite(int part) const;
    AnimationManager* getAnimationManager() const;
    void setBees(BeesSprite* bees);
    /// Null for all but hives and butterfly houses.
    BeesSprite* getBees() const;
    /// Where a spinner waits for the icon of the selected product: two numbers with a comma between them.
    const std::string& getWaitingPoint() const { return m_waitingPoint; }
    void setWaitingPoint(const std::string& point) { m_waitingPoint = point; }
    /// Takes over what the record holds, and goes on with the production.
    void loadInputsOutputs();
    void startRandomAnimations();

    // Production

    /// When it can start and doesn't work yet.
    void startProduct();
    /// A product is complete: the timeline says so.
    void finishProduct();
    bool shouldStartInputProcess();
    void stopProduction();
    /// How many products the inputs are good for, 3 at most.
    int getAvailableInputNum() const;
    /// Seconds until everything in the inputs is made.
    int getAllRemainingProcessingTime();
    /// Of the product that the selection makes; empty for none.
    std::string getCurrentOutputId() const;
    /// The selected material of each input that has a choice.
    std::vector<std::string> getInputIds() const;
    /// The selected material of every input.
    std::vector<std::string> getCurrentInputMaterialIds() const;
    /// The number of the next product, from 1.
    std::string getOutPutProductId() const;
    /// The input to feed at a tap, null when all are full.
    MachineInput* checkAndGetMachineInput();

    // Animals

    void updateAnimals();
    /// False, and a tip, when the coop is full.
    bool addAnimal();
    bool canAnimalBeAdded(int animalId);

    /// An input or the tray has taken the present touch.
    void setSlotTouched(bool touched) { m_isSlotTouched = touched; }
    void playSpecificAudio();

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    int remainingProcessingTime() override;
    int remainingProcessingTimeInPercentage() override;
    int remainingLimitedProcessingTimeInPercentage() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    void assembleIncompleteUI() override;
    bool isUsing() override;
    bool isCanCollect() override;
    bool getIsNeedBobbing() override { return false; }

    // Automation

    bool isAutomationEnabled() const { return m_isAutomationEnabled; }
    void setAutomationEnabled(bool enabled) { m_isAutomationEnabled = enabled; }
    void showAutomationButton();
    void hideAutomationButton();
    void automationButtonClicked(engine::Object* sender);
    /// Refills the inputs that are empty, while nothing is made.
    void checkForAutomation();
    /// No input is both empty and fillable.
    bool cannotTakeAutomatedInput();

    // Batches, speed-ups and skills

    /// Shows the batch that runs, or its product when it is ready.
    void checkAndAddAnimations();
    /// A BatchStage. While the batch runs, the inputs look full.
    void updateBatchProducingState(int state);
    void batchProducingFinished();
    void collectBatchProduction(CBatchProducingState* state);
    void onTapInBatchProducingEditMode();
    /// Finishes the product that is being made.
    void performLightning();
    using AreaBase::randomDrop;
    void randomDrop(int itemId, int collectId, int spriteValue);
    void randomDropForBP(int itemId, int collectId, int count, int spriteValue);

    virtual void playWorkingAnim();
    void playSkillEffect() override;
    void stopSkillEffect() override;
    void onMovedToWarehouse() override;
    void onMovedOutFromWarehouse() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(engine::Touch* touch) override;

    // Points of the world

    engine::Point getMachineInputScreenPositon(int index) override;
    engine::Point getMachineOutputScreenPosition() override;
    engine::Point getMachineOptionScreenPosition() override;
    std::vector<engine::Point> getMachineOutputAreaScreenPos();

protected:
    void doComplexMakerTapActions();
    void showPicture(engine::Sprite* picture, int zOrder);
    void renewTimeline();

    engine::Ref<AnimationManager> m_animationManager;
    std::vector<engine::Ref<MachineInput>> m_inputs;
    engine::Ref<MachineOutput> m_output;
    std::map<int, engine::Ref<engine::Sprite>> m_parts;
    engine::Weak<BeesSprite> m_bees;

private:
    void onSiteTapped();
    void onTapped();
    void tellWhatItNeeds();

    int m_id = -1;
    int m_productTime = 0;
    bool m_isAnimal = false;
    bool m_isAutomationEnabled = false;
    bool m_isSlotTouched = false;
    std::string m_waitingPoint;
};
