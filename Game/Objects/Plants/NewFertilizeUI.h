#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"

class AreaBaseStatusUI;

/// Of the fertilizers, watering cans or saws for a plant.
enum class PlantTool
{
    Normal,
    Super
};

/// The chooser between the normal and the super tool for a plant, in its status panel.
class NewFertilizeUI : public engine::Layer,
                       public engine::SelectorResolver,
                       public engine::MemberAssigner,
                       public engine::AnimationDelegate
{
public:
    /// Null for a plant without tools.
    static NewFertilizeUI* create(AreaBaseStatusUI* panel);
    NewFertilizeUI();
    ~NewFertilizeUI() override;
    using engine::Layer::init;
    bool init(AreaBaseStatusUI* panel);

    void normalFertilizerClicked(engine::Object* sender);
    void superFertilizerClicked(engine::Object* sender);
    /// Where the panel writes the counts. Null when the layout has no place for them.
    engine::Node* getNormalCountNode();
    engine::Node* getSuperCountNode();
    /// Null when the layout has none by itself.
    engine::Node* getPicture(PlantTool tool);
    /// 1 from a press until its animation ends.
    int getState() const { return m_nState; }

    void onEnter() override;
    void onExit() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void press(const char* sequence);

    engine::Ref<engine::Node> m_pFertilizeNode;
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
    engine::Ref<engine::Node> mainPanel;
    engine::Ref<engine::Node> normalCount;
    engine::Ref<engine::Node> superCount;
    engine::Weak<AreaBaseStatusUI> m_pStatusUI; ///< in which the chooser stands
    int m_nState = 0;
};
