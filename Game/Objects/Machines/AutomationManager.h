#pragma once

#include "Engine/Scene/Node.h"

#include <vector>

class AreaBase;

/// Collects and refills the automated producers every three seconds, at one operation point for each product and
/// material. It stands in the scene of the farm that is shown.
class AutomationManager : public engine::Node
{
public:
    static AutomationManager* instance();

    AutomationManager();

    // Producers are MakerUI or NewMachine objects. Each is in a list once.

    void addMakerForAutomation(AreaBase* producer);
    void removeMakerFromAutomation(AreaBase* producer);
    void removeAutomatedMakersList();
    /// Those that can be automated.
    void addToAutomatableList(AreaBase* producer);
    void removeFromAutomatableList(AreaBase* producer);
    void invalidate();

    /// Opens and closes the panel: each producer that can be automated shows a switch.
    void showAutomationButtonOnMakers();
    void hideAutomationButtonOnMakers();
    bool isAutomationPanelVisible() const { return m_isPanelVisible; }

    bool hasOpsAvailable() const;
    void deductOP();
    /// Collects one product if the player can pay for it.
    void shouldCollectProduct(AreaBase* producer);

    void onEnter() override;

private:
    void startWorking();
    void doAutomation(float);

    std::vector<engine::Ref<AreaBase>> m_automated;
    std::vector<engine::Ref<AreaBase>> m_automatable;
    bool m_isPanelVisible = false;
};
