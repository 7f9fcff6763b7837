#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Machines/IMachineProductSelectorController.h"

#include <functional>
#include <string>
#include <type_traits>

class INewMachineController;
class NewMachine;

/// Offers a newer machine's products to the selector. Mastery of the machine unlocks them.
class NewMachineProductSelectorController : public IMachineProductSelectorController
{
public:
    /// Once the machine has gone, nothing can be chosen any more.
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

private:
    /// What the machine's controller answers; an empty answer without a machine.
    template <class F, class... A> auto ask(F question, A... arguments) const
    {
        using Answer = std::decay_t<std::invoke_result_t<F, INewMachineController&, A...>>;
        return m_machine ? Answer(std::invoke(question, *m_controller, arguments...)) : Answer();
    }
    std::string getNewsKey(int productId) const;

    engine::Weak<NewMachine> m_machine;
    INewMachineController* m_controller; ///< the machine's
    int m_machineId;
};
