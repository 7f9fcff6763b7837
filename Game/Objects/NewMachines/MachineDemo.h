#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Layout/NodeLoader.h"
#include "Engine/Scene/Layer.h"

#include <string>
#include <vector>

/// Demonstrates how one machine produces, without a farm around it. No panel opens it: whoever wants it adds it to a
/// scene.
class MachineDemo : public engine::Layer,
                    public engine::SelectorResolver,
                    public engine::MemberAssigner,
                    public engine::NodeLoaderListener,
                    public engine::AnimationDelegate
{
public:
    /// Null without its layout.
    static MachineDemo* create();
    MachineDemo();
    ~MachineDemo() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void onOptionClicked(engine::Object* sender);
    void onInputDynamicClicked(engine::Object* sender);
    void onInput1Clicked(engine::Object* sender);
    void onInput2Clicked(engine::Object* sender);
    void onOutputClicked(engine::Object* sender);

    engine::Node* load(const std::string& name, engine::Ref<engine::AnimationManager>& animations);
    void addPicture(engine::Node* area, const std::string& frame);
    void showOption();
    void showInput(engine::Node* area, const std::string& name, int count);
    void showInputs();
    void showTray();
    void fill(int& count);
    void startIfReady();
    void showProduct(float);
    void finishProduct();

    static constexpr int options = 6;

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::AnimationManager> m_productAnimations; ///< while a product comes out
    // From the layout; each may be missing
    engine::Ref<engine::Node> m_productArea;
    engine::Ref<engine::Node> m_optionArea;
    engine::Ref<engine::Node> m_dynamicArea; ///< what it takes depends on the option
    engine::Ref<engine::Node> m_input1Area;
    engine::Ref<engine::Node> m_input2Area;
    engine::Ref<engine::Node> m_outputArea;

    int m_dynamicCounts[options] = {};
    int m_input1Count = 0;
    int m_input2Count = 0;
    int m_selectedOption = 0;
    int m_workingOption = 0;
    bool m_isWorking = false;
    std::vector<int> m_tray; ///< options, oldest first
};

/// Makes the demonstration for layouts that name it.
class MachineDemoLoader : public engine::NodeLoader
{
public:
    static MachineDemoLoader* loader();
    engine::Node* createNode() override;
};
