#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/Objects/IAreaBaseAnimInterface.h"
#include "Game/Objects/NewMachines/NewMachineObservers.h"

#include <string>
#include <vector>

namespace engine
{
class SkeletonAnimation;
}
class INewMachineController;
class NewMachineOutputLevelPopup;
class NewMachineRefillBar;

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
    void finishWorking(float = 0);
    void quickFinishWorking();
    void onWorkSpeedUp(int seconds);
    void setEnableInputOutput(bool enabled);
    void setCCBAnimFakeMode(bool) {}
    void playGotOutputEffectIfNeed();
    /// The construction has ended.
    void prePlayConstructionAnimation();
    void rotate();
    void pause() { m_isPaused = true; }
    void resume() { m_isPaused = false; }
    engine::Node* getOptionArea();
    engine::Point getMachineInputScreenPositon(int input);
    engine::Point getMachineOutputScreenPosition();
    std::vector<engine::Point> getMachineOutputAreaScreenPos();
    engine::Point getMachineOptionScreenPosition();

    void playMoveDownAnimation() override;
    void playMoveUpAnimation() override;
    void playSaodongAnimation() override;
    void playWorkingAnim() override;

    void registerObserver(INewMachineObserver* observer) override { m_observers.add(observer); }
    void removeObserver(INewMachineObserver* observer) override { m_observers.remove(observer); }
    void notifyObservers(int code) override { m_observers.notify(this, code); }

    void internetImageReady(const char* path, const char* id, const char* type);
    void onEnter() override;
    void onExit() override;

private:
    static constexpr int places = 3; ///< of inputs, and in the tray

    engine::SkeletonAnimation* loadSpine();
    void addGround();
    void addTapAreas();
    /// The skeleton has a node for each named place. Null for one that it lacks.
    engine::Node* getSlot(const std::string& name) const;
    engine::Node* getInputSlot(int input) const;
    engine::Node* getOutputSlot(int place) const;
    void onAnimationComplete(const std::string& name);
    void play(const char* animation, bool loop);
    void finishWorkingInMovingMode(float = 0);
    void finishBatchWorking(float = 0);
    void playConstructionAnimation();
    void showGroundBg();
    void setUpOptionImage(const char* path);
    void addPicture(engine::Node* slot, const std::string& frame);

    bool clickAvalid() const;
    /// Lights the touched part up for a moment.
    void showHint(const std::string& skin);
    void hideHint(float);
    void onOptionTouchBegin(engine::Object* tap);
    void onOptionClicked(engine::Object* tap);
    void onInputClicked(int input);
    void onInput0Clicked(engine::Object*) { onInputClicked(0); }
    void onInput1Clicked(engine::Object*) { onInputClicked(1); }
    void onInput2Clicked(engine::Object*) { onInputClicked(2); }
    void onOutputClicked(engine::Object* tap);

    INewMachineController* m_controller;
    NewMachineObservers m_observers;
    const int m_itemId;
    const std::string m_id; ///< the same as a text, with which the names of the slots begin
    const bool m_isBuilt;
    engine::Weak<engine::SkeletonAnimation> m_skeleton;
    engine::Weak<engine::Node> m_ground;
    engine::Weak<NewMachineRefillBar> m_refillBar;
    engine::Weak<NewMachineOutputLevelPopup> m_levelPopup;
    int m_saodongCount = 0; ///< idle variations
    int m_optionProductId = 0;
    int m_productCount = 0;
    bool m_isWorking = false;
    bool m_isLifted = false;
    bool m_isFinishPending = false; ///< the work has ended, and nobody was told yet
    bool m_isPaused = false;
};
