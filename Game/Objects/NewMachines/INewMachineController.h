#pragma once

#include "Game/Objects/NewMachines/INewMachineSubject.h"

#include <map>
#include <vector>

class INewMachineView;
class NewMachine;

/// Through it the views, the selectors and the object on the map reach a newer machine's production. What the model has
/// too means the same here.
class INewMachineController : public INewMachineObserver
{
public:
    /// Makes the view that the machine needs now.
    virtual bool initView() = 0;
    /// Null for none.
    virtual INewMachineView* getView() const = 0;
    virtual NewMachine* getOwner() const = 0;
    virtual int getID() const = 0;
    virtual int getOffsetX() const = 0;
    virtual int getOffsetY() const = 0;
    virtual bool getIsFlipped() const = 0;
    /// How many more the construction needs.
    virtual int getCanUseMaterial(int materialId) = 0;
    virtual bool getIsUnderConstruction() const = 0;
    virtual bool getIsAutomationEnabled() const = 0;
    virtual bool getIsMulti() const = 0;
    virtual int getInputNum() const = 0;
    virtual int getOptionNum() const = 0;
    virtual int getOptionIndex() const = 0;
    virtual int getRawMaterialID(int index) const = 0;
    virtual int getProductID(int index) const = 0;
    virtual int getLastProductID() const = 0;
    virtual std::vector<int> getActiveProducts() const = 0;
    virtual int convertAllToActive(int index) const = 0;
    virtual int convertActiveToAll(int index) const = 0;
    virtual bool getIsUsing() const = 0;
    virtual bool getIsReadyForWork() const = 0;
    virtual int getWorkingMaterialID() const = 0;
    virtual int getWorkingProductID() const = 0;
    virtual float getCollectInSeconds() const = 0;
    virtual float getRemainingSeconds() const = 0;
    virtual float getRemainingPercentage() const = 0;
    virtual void clearAllRawMaterials() = 0;
    virtual const std::vector<int>& getAllRawMaterials(int input) const = 0;
    virtual const std::vector<int>& getAllProducts() const = 0;
    virtual const std::map<int, int>& getRequiredMaterials() const = 0;
    virtual const std::vector<int>& getCurrRawMaterials(int input) const = 0;
    virtual const std::vector<int>& getCurrProducts() const = 0;
    virtual const std::map<int, int>& getObtainedMaterials() = 0;
    virtual void updateBatchProducingState(int state) = 0;

    virtual void rotate() = 0;
    virtual bool useMaterial(int materialId, int count) = 0;
    virtual bool finishBuilding() = 0;
    virtual void postFinishBuilding() = 0;
    virtual bool toggleAutomation() = 0;
    virtual bool performAutomation() = 0;
    virtual bool changeOptionIndex(int index) = 0;
    virtual bool addRawMaterial(int input, int materialId) = 0;
    virtual bool intelligentAddRawMaterial() = 0;
    virtual bool consumeRawMaterials() = 0;
    virtual bool addProduct() = 0;
    virtual bool collectProduct() = 0;
    virtual bool startWorking() = 0;
    virtual bool finishWorking() = 0;
    virtual bool quickFinishWorking() = 0;
    virtual int getCurAnimalsCount() const = 0;
    /// A NewMachineEvent that comes from outside.
    virtual void raiseEvent(int code, bool forced) = 0;

    virtual const std::vector<int>& getMasteryOfLevels() const = 0;
    virtual const std::vector<std::vector<int>>& getProductsOfLevels() const = 0;
    virtual const std::map<int, int>& getUnlockLevelOfProducts() const = 0;
    /// How full each of three stars is, from 0 to 1; empty without mastery.
    virtual std::vector<float> getMasteryPercentOfAllLevels() const = 0;
    virtual int getAllRemainingProcessingTime() const = 0;
    /// A little movement, which an idle machine makes now and then.
    virtual void playSaodongAnimation() = 0;
    /// How many taps still count in this frame.
    virtual void setOperatePerFrame(int count) = 0;
    /// An empty name is the plain look. False when nothing changes.
    virtual bool setMachineTheme(const char* theme) = 0;
    /// On while the machine is hidden: its animations go on in time, but move nothing.
    virtual void setCCBAnimFakeMode(bool) {}
    virtual bool useAdditionToken() = 0;

    /// Whether a refilled input shows a progress bar.
    bool getShowRefillBar() const { return m_showsRefillBar; }
    void setShowRefillBar(bool shown) { m_showsRefillBar = shown; }

private:
    bool m_showsRefillBar = true;
};
