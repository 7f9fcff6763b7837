#pragma once

#include "Game/Common/Any.h"
#include "Game/Objects/NewMachines/INewMachineView.h"
#include "Game/Objects/NewMachines/NewMachineObservers.h"

#include <string>

class IAreaBaseAnimInterface;
class INewMachineController;

/// Holds the view that a newer machine needs at the time, and passes orders on to it by name. On another player's farm,
/// and while the machine is built, it only shows a picture.
class NewMachineView : public INewMachineView
{
public:
    /// The controller lives longer, and observes the view.
    explicit NewMachineView(INewMachineController* controller);
    ~NewMachineView() override;

    void registerObserver(INewMachineObserver* observer) override { m_observers.add(observer); }
    void removeObserver(INewMachineObserver* observer) override { m_observers.remove(observer); }
    void notifyObservers(int code) override { m_observers.notify(this, code); }

    bool initView() override;
    void rotate() override;
    void moveUp() override;
    void moveDown() override;
    bool finishBuilding() override;
    bool useAdditionToken() override;
    void startBatchWorking(int materialId, int seconds) override;
    void refreshView() override;
    void updateOption(int productId) override;
    void updateInput(int input, const std::vector<int>& materials, bool showRefill) override;
    void updateOutput(const std::vector<int>& products) override;
    void updateAnimals(int count) override;
    void startWorking(int materialId, int seconds) override;
    void finishWorking() override;
    void onWorkSpeedUp(int seconds) override;
    void quickFinishWorking() override;
    void setEnableInputOutput(bool enabled) override;
    engine::Node* getOptionArea() override;
    void playSaodongAnimation() override;
    void playGotOutputEffectIfNeed() override;
    engine::Point getMachineInputScreenPositon(int input) override;
    engine::Point getMachineOutputScreenPosition() override;
    std::vector<engine::Point> getMachineOutputAreaScreenPos() override;
    engine::Point getMachineOptionScreenPosition() override;
    bool setMachineTheme(const char* theme) override;
    void setCCBAnimFakeMode(bool fake) override;
    void startWorkingAnim() override;
    void pause() override;
    void resume() override;

    void onEnter() override;
    void onExit() override;

private:
    // The kinds are "complete", "incomplete" and "neighbor". Null for none.

    engine::Node* createView(const std::string& kind);
    engine::Node* getView(const std::string& kind);
    void destroyView();
    /// Empty when there is no answer.
    Any dispatchViewEvent(const std::string& name, const std::vector<Any>& arguments);
    /// Puts itself where the machine's picture belongs.
    void mirror();
    void playTokenEffect();
    IAreaBaseAnimInterface* getAnimatedView();

    INewMachineController* m_controller;
    NewMachineObservers m_observers;
    std::string m_theme;
};
