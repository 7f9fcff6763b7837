/*
 * Joins four roles in one object: a scene node, a receiver of signals, a subject that observers
 * watch, and the animation interface of map objects. A creator constructs it and then calls
 * initView, whose result tells whether the view can be used. After that the update methods take
 * the machine's current contents, while the start and finish methods mark the course of its work.
 * Pausing is no more than a flag.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/MapObject/IAreaBaseAnimInterface.h"
#include "Game/MapObject_NewMachine/INewMachineSubject.h"

#include <string>
#include <vector>

namespace engine
{
class SkeletonAnimation;
}
class INewMachineController;

/// A machine drawn as an animated skeleton, under construction or finished.
class NewMachineSpineView : public engine::Node,
                            public engine::has_slots,
                            public INewMachineSubject,
                            public IAreaBaseAnimInterface
{
public:
    /// The kind is "complete" or "incomplete". The controller lives longer.
    NewMachineSpineView(INewMachineController* controller, int itemId, const std::string& kind,
                        const std::string& theme);
    ~NewMachineSpineView() override;
    /// False without the skeleton.
    bool initView();
    /// An effect that machines share. Null without its files.
    static engine::SkeletonAnimation* loadSpineFx(const std::string& name);

    void updateOption(int productId);
    void updateInput(int input, const std::vector<int>& materials, bool showRefill);
    void updateOutput(const std::vector<int>& products);
    void updateAnimals(int count);
    void startWorking(int materialId, int seconds);
    void startBatchWorking(int materialId, int seconds);
    // The unnamed float with a default lets the method be called plainly and also fit a timer
    // callback, which receives the elapsed time. The other methods with such a parameter have the
    // same shape.
    void finishWorking(float = 0);
    void quickFinishWorking();
    void onWorkSpeedUp(int seconds);
    void setEnableInputOutput(bool enabled);
    // Accepts the call and ignores it, so the mode has no effect on a skeleton view.
    void setCCBAnimFakeMode(bool) {}
    void playGotOutputEffectIfNeed();
    /// The construction has ended.
    void prePlayConstructionAnimation();
    /// The machine has a new place in depth.
    void reorder(int zOrder);
    void rotate();
    // Sets a flag and counts nothing, so one resume undoes any number of pauses.
    void pause() { m_isPaused = true; }
    void resume() { m_isPaused = false; }
    engine::Node* getOptionArea();
    engine::Point getMachineInputScreenPositon(int input);
    engine::Point getMachineOutputScreenPosition();
    std::vector<engine::Point> getMachineOutputAreaScreenPos();
    engine::Point getMachineOptionScreenPosition();

    // These four come from IAreaBaseAnimInterface, so code that knows just that interface can
    // drive the view.
    void playMoveDownAnimation() override;
    void playMoveUpAnimation() override;
    void playSaodongAnimation() override;
    void playWorkingAnim() override;

    void registerObserver(INewMachineObserver* observer) override;
    void removeObserver(INewMachineObserver* observer) override;
    void notifyObservers(int code) override;

    void internetImageReady(const char* path, const char* id, const char* type);
    void onEnter() override;
    void onExit() override;

private:
    engine::SkeletonAnimation* loadSpine();
    void finishWorkingInMovingMode(float = 0);
    void finishBatchWorking(float = 0);
    void playConstructionAnimation();
    void showGroundBg();
    void setUpOptionImage(const char* path);
    void showOutputLevelPopup(engine::Node* outputPlace);
    // The bar of a refilled input
    void showRefileProgressBar();
    // This and postInput have the signature of the start and end callbacks that
    // NewMachineRefillBar passes to TaskQueue::addTask.
    void preInput(engine::Object* parameters);
    void postInput(engine::Object* parameters);
    void updateProgressBarPosition(float = 0);

    /// Taps count now.
    bool clickAvalid();
    // The tap handlers share one signature taking engine::Object*, and each input place has its
    // own handler, so the index is fixed by the method and not read from the argument.
    void onOptionTouchBegin(engine::Object* tap);
    void onOptionClicked(engine::Object* tap);
    void onInput0Clicked(engine::Object* tap);
    void onInput1Clicked(engine::Object* tap);
    void onInput2Clicked(engine::Object* tap);
    void onOutputClicked(engine::Object* tap);

    // Not owned. An observer that is destroyed before the view must leave through removeObserver
    // first, or its pointer here dangles.
    std::vector<INewMachineObserver*> m_observers;
    bool m_isPaused = false;
};
