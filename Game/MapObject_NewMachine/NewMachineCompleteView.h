/*
 * Declares the view of a finished machine together with a small delegate for its work animations.
 * Commands come in through the update, start and finish methods, while taps and animation ends
 * reach it through the callbacks it inherits from the layout and animation interfaces. What it has
 * to tell others goes out as int codes through the observer list it keeps as an
 * INewMachineSubject. Both classes implement the same animation callback, and onAnimationComplete
 * takes the manager as well, so the two sources can be told apart.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/MapObject/IAreaBaseAnimInterface.h"
#include "Game/MapObject_NewMachine/INewMachineSubject.h"

#include <string>
#include <vector>

// A forward declaration is enough, since this header only passes the controller as a pointer.
class INewMachineController;
// Needed ahead of its definition, because SubAnimationView names the view in its constructor.
class NewMachineCompleteView;

/// Tells the view when an animation of the work has ended.
class SubAnimationView : public engine::AnimationDelegate
{
public:
    /// The view lives longer.
    SubAnimationView(NewMachineCompleteView* view, engine::AnimationManager* manager);
    // The callback brings only the name of the sequence, not the manager it ran on, so a name
    // alone does not tell which animations ended.
    void completedAnimationSequenceNamed(const char* name) override;

private:
    // The constructor promises a longer life for the view only. The manager is held weakly, so it
    // has to be looked up again at each use and may be gone.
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
    NewMachineCompleteView(INewMachineController* controller, int itemId, const std::string& theme, bool = false);
    // The override compiles only because a base destructor is virtual, so deleting through that
    // base runs this one too.
    ~NewMachineCompleteView() override;
    /// False without the layout.
    bool init() override;

    // Takes a product id, not the position of the option in a list; both are plain ints, so the
    // compiler will not notice a mix-up.
    void updateOption(int productId);
    void updateInput(int input, const std::vector<int>& materials, bool showRefill);
    void updateOutput(const std::vector<int>& products);
    void updateAnimals(int count);
    // Takes a material id and whole seconds, in the same order as startBatchWorking; swapped
    // arguments would still compile.
    void startWorking(int materialId, int seconds);
    void startBatchWorking(int materialId, int seconds);
    // The unnamed float has a default, so the method can be called plainly and still fits a
    // callback that passes a float. Through a member pointer the default does not apply and the
    // argument must be given.
    void finishWorking(float = 0);
    void quickFinishWorking();
    void onWorkSpeedUp(int seconds);
    void setEnableInputOutput(bool enabled);
    void setCCBAnimFakeMode(bool fake);
    void playGotOutputEffectIfNeed();
    /// The construction has ended.
    void prePlayConstructionAnimation();
    /// The machine has a new place in depth.
    void reOrderMenu(int priority);
    void onRotate();
    // Sets a flag and does not count: after two calls to pause, a single resume leaves the view
    // unpaused.
    void pause() { m_isPaused = true; }
    void resume() { m_isPaused = false; }
    // Virtual, so a derived view can offer another node as its option area.
    virtual engine::Node* getOptionArea();
    engine::Point getMachineInputScreenPositon(int input);
    engine::Point getMachineOutputScreenPosition();
    // Returned by value, so the caller owns the list and later changes in the view do not reach
    // it.
    std::vector<engine::Point> getMachineOutputAreaScreenPos();
    engine::Point getMachineOptionScreenPosition();

    void playSaodongAnimation() override;
    void playMoveUpAnimation() override;
    void playMoveDownAnimation() override;
    void playWorkingAnim() override;

    void registerObserver(INewMachineObserver* observer) override;
    void removeObserver(INewMachineObserver* observer) override;
    // Carries a bare code without a sender; an observer of several subjects needs the subject
    // passed along, as NewMachineController::updateObserver receives it.
    void notifyObservers(int code) override;

    /// Of the machine's own animations, or of those of the work.
    void onAnimationComplete(engine::AnimationManager* manager, const char* name);
    void internetImageReady(const char* path, const char* id, const char* type);

    void onEnter() override;
    void onExit() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // A loaded node triggers nothing here; handlers and named nodes are requested through the
    // resolver and assigner callbacks above.
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

private:
    engine::Node* loadCCBI();
    void loadSubCCBI();
    void unloadSubCCBI();
    bool runAnimations(const char* name);
    void stopCurrentAnimation();
    void runAnimationFinish();
    void playStartSound();
    void playConstructionAnimation();
    void finishBatchWorking(float = 0);
    void finishWorkingInMovingMode(float = 0);

    void setUpOptionImage(const char* path);
    void updateOutputHint(int count);
    void initOutputEffectNodes();
    void showOutputLevelPopup(engine::Node* outputPlace);
    // The bar of a refilled input
    void showRefileProgressBar();
    // Has a single object as its argument, as postInput does, so several values have to travel
    // packed inside it.
    void preInput(engine::Object* parameters);
    void postInput(engine::Object* parameters);
    void updateProgressBarPosition(float = 0);

    /// Until the buttons let touches through.
    void disableIOMenuSwallow();
    void newMachineMenuItemSelectedCallback(void* button);
    /// Taps count now.
    bool clickAvalid();
    void onOptionClicked(engine::Object* sender);
    // The handler gets only the sender, so the input is known from which handler was bound: 0, 1
    // and 2 each have their own.
    void onInput0Clicked(engine::Object* sender);
    void onInput1Clicked(engine::Object* sender);
    void onInput2Clicked(engine::Object* sender);
    void onOutputClicked(engine::Object* sender);

    // Plain pointers do not keep an observer alive, so it must be removed before it is destroyed,
    // or its entry dangles.
    std::vector<INewMachineObserver*> m_observers;
    // False from the start, so a new view is not paused until pause is called.
    bool m_isPaused = false;
};
