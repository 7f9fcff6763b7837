/*
 * Declares the layer that shows a finished machine, and the small delegate that goes with its
 * second set of animations. The layer is its own selector resolver, member assigner, loader
 * listener and animation delegate, so the nodes and callbacks named in a layout are bound to this
 * one object. Calls such as updateInput or startWorking bring state in, and integer codes go out
 * to the registered observers. Two animation managers are held side by side, and
 * onAnimationComplete is given the manager so that it can tell whose sequence has ended.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/Objects/IAreaBaseAnimInterface.h"
#include "Game/Objects/NewMachines/NewMachineObservers.h"

#include <memory>
#include <string>
#include <vector>

class INewMachineController;
class MachineOutputEffect;
class NewMachineCompleteView;
class NewMachineOutputLevelPopup;
class NewMachineRefillBar;

namespace engine
{
class MenuItemImage;
}

/// Tells the view when an animation of the work has ended.
class SubAnimationView : public engine::AnimationDelegate
{
public:
    /// The view lives longer.
    SubAnimationView(NewMachineCompleteView* view, engine::AnimationManager* manager);
    // The callback carries only a sequence name. A separate delegate that knows its manager keeps
    // the sequences of the work apart from those of the machine.
    void completedAnimationSequenceNamed(const char* name) override;

private:
    // Not owned. The view owns this delegate through m_workDelegate, so a strong reference back
    // would form a cycle.
    NewMachineCompleteView* m_view;
    // Weak, so the delegate does not keep a manager alive once the view has dropped it. Test it
    // before use.
    engine::Weak<engine::AnimationManager> m_manager;
};

/// A finished machine drawn from a layout.
class NewMachineCompleteView : public engine::Layer,
                               public engine::SelectorResolver,
                               public engine::MemberAssigner,
                               public engine::NodeLoaderListener,
                               public engine::AnimationDelegate,
                               public INewMachineSubject,
                               public engine::has_slots,
                               public IAreaBaseAnimInterface
{
public:
    /// The controller lives longer.
    NewMachineCompleteView(INewMachineController* controller, int itemId, const std::string& theme);
    ~NewMachineCompleteView() override;
    /// False without the layout.
    bool init() override;

    void updateOption(int productId);
    // The materials are the whole content of the input after the change, not only what was added.
    void updateInput(int input, const std::vector<int>& materials, bool showRefill);
    void updateOutput(const std::vector<int>& products);
    void updateAnimals(int count);
    void startWorking(int materialId, int seconds);
    void startBatchWorking(int materialId, int seconds);
    // The unnamed float fits a timer callback, and its default allows a direct call as well.
    void finishWorking(float = 0);
    void quickFinishWorking();
    void onWorkSpeedUp(int seconds);
    void setEnableInputOutput(bool enabled);
    void setCCBAnimFakeMode(bool fake);
    void playGotOutputEffectIfNeed();
    /// The construction has ended.
    void prePlayConstructionAnimation();
    void onRotate();
    // Only sets a flag. Timers and sequences already running are not touched here.
    void pause() { m_isPaused = true; }
    void resume() { m_isPaused = false; }
    virtual engine::Node* getOptionArea();
    engine::Point getMachineInputScreenPositon(int input);
    engine::Point getMachineOutputScreenPosition();
    std::vector<engine::Point> getMachineOutputAreaScreenPos();
    engine::Point getMachineOptionScreenPosition();

    void playSaodongAnimation() override;
    void playMoveUpAnimation() override;
    void playMoveDownAnimation() override;
    void playWorkingAnim() override;

    void registerObserver(INewMachineObserver* observer) override { m_observers.add(observer); }
    void removeObserver(INewMachineObserver* observer) override { m_observers.remove(observer); }
    // The view passes itself as the subject, so an observer can tell who sent the code.
    void notifyObservers(int code) override { m_observers.notify(this, code); }

    /// Of the machine's own animations, or of those of the work.
    void onAnimationComplete(engine::AnimationManager* manager, const char* name);
    void internetImageReady(const char* path, const char* id, const char* type);

    void onEnter() override;
    void onExit() override;
    // The layout holds its callbacks as text, and the two resolvers turn such a name into a member
    // function.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

private:
    // Sizes each array that is indexed by input or tray place, so an index must be 0 to 2. The
    // click handlers are written out one by one and must be extended together with this number.
    static constexpr size_t places = 3; ///< of inputs, and in the tray

    engine::Node* loadCCBI();
    void addWaterEffects();
    void loadSubCCBI();
    void unloadSubCCBI();
    /// False when neither the machine nor its work has the sequence.
    bool runAnimations(const char* name);
    void stopCurrentAnimation();
    bool runAnimationFinish();
    void playConstructionAnimation();
    void showWork(bool shown);
    void scheduleFinish(int seconds);
    void finishBatchWorking(float = 0);
    void finishWorkingInMovingMode(float = 0);
    bool isStill() const;

    void setUpOptionImage(const char* path);
    void updateOutputHint(int count);
    void initOutputEffectNodes();

    std::vector<engine::MenuItemImage*> getButtons() const;
    /// Until the buttons let touches through.
    void disableIOMenuSwallow(float = 0);
    void newMachineMenuItemSelectedCallback(void* button);
    bool clickAvalid() const;
    void onOptionClicked(engine::Object* sender);
    void onInputClicked(int input);
    // A menu callback receives only its sender, so each input has its own handler to supply the
    // index.
    void onInput0Clicked(engine::Object*) { onInputClicked(0); }
    void onInput1Clicked(engine::Object*) { onInputClicked(1); }
    void onInput2Clicked(engine::Object*) { onInputClicked(2); }
    void onOutputClicked(engine::Object* sender);

    INewMachineController* m_controller;
    NewMachineObservers m_observers;
    // The item and the theme are const. Another theme therefore needs a new view, not a change to
    // this one.
    const int m_itemId;
    const std::string m_theme;

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::AnimationManager> m_workAnimations; ///< of what is made of the material in work
    std::unique_ptr<SubAnimationView> m_workDelegate;
    int m_saodongCount = 0; ///< idle variations

    // From the layout; each may be missing
    engine::Ref<engine::Node> m_workArea;
    engine::Ref<engine::Node> m_optionArea;
    engine::Ref<engine::MenuItemImage> m_optionButton;
    engine::Ref<engine::Node> m_inputAreas[places];
    engine::Ref<engine::MenuItemImage> m_inputButtons[places];
    engine::Ref<engine::Node> m_outputAreas[places];
    engine::Ref<engine::MenuItemImage> m_outputButton;
    engine::Ref<engine::MenuItemImage> m_hintButtons[places]; ///< stand in for the tray when it holds something
    // There is room for five, so an index derived from the count given to updateAnimals must stay
    // below that.
    engine::Ref<engine::Node> m_animalNodes[5];
    engine::Ref<engine::Node> m_waterNodes[10];

    // Weak, since effects and popups can end on their own. Each may be gone by the next use.
    engine::Weak<MachineOutputEffect> m_outputEffects[places];
    engine::Weak<NewMachineOutputLevelPopup> m_levelPopup;
    engine::Weak<NewMachineRefillBar> m_refillBar;

    // Starts at -1 and not 0, which keeps "nothing set yet" apart from an id of 0.
    int m_optionProductId = -1;
    int m_workingMaterialId = -1;
    int m_productCount = 0;
    bool m_isWorking = false;
    bool m_isFinishPending = false; ///< the end was shown and not told yet
    bool m_isLifted = false;
    bool m_isPaused = false;
    bool m_hasStarted = false;
    bool m_isOptionPressAccepted = false;
};
