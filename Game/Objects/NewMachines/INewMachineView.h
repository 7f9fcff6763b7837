/*
 * Declares the node that shows a newer machine, which is also a subject and so reports to
 * observers by event codes. A concrete view has to supply the pure methods. Those with a body here
 * are optional: left alone, they do nothing or answer a default point or an empty list.
 */
#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Objects/NewMachines/INewMachineSubject.h"

#include <vector>

/// What a newer machine's controller asks of the view. Points are the world's.
class INewMachineView : public engine::Node, public INewMachineSubject
{
public:
    virtual bool initView() = 0;
    virtual void rotate() = 0;
    virtual void moveUp() = 0;
    virtual void moveDown() = 0;
    /// Shows the finished machine from now on.
    virtual bool finishBuilding() = 0;
    virtual bool useAdditionToken() = 0;
    virtual void startBatchWorking(int materialId, int seconds) = 0;
    virtual void refreshView() = 0;
    virtual void updateOption(int productId) = 0;
    virtual void updateInput(int input, const std::vector<int>& materials, bool showRefill) = 0;
    virtual void updateOutput(const std::vector<int>& products) = 0;
    virtual void updateAnimals(int count) = 0;
    virtual void startWorking(int materialId, int seconds) = 0;
    virtual void finishWorking() = 0;
    virtual void onWorkSpeedUp(int seconds) = 0;
    virtual void quickFinishWorking() = 0;
    virtual void setEnableInputOutput(bool) {}
    virtual engine::Node* getOptionArea() = 0;
    virtual void playSaodongAnimation() {}
    virtual void playGotOutputEffectIfNeed() = 0;
    // The default ignores which input is asked for, so a view with several inputs has to override
    // it to tell them apart.
    virtual engine::Point getMachineInputScreenPositon(int) { return {}; }
    virtual engine::Point getMachineOutputScreenPosition() { return {}; }
    // Empty unless overridden, so a caller must cope with no points at all.
    virtual std::vector<engine::Point> getMachineOutputAreaScreenPos() { return {}; }
    virtual engine::Point getMachineOptionScreenPosition() { return {}; }
    /// False when it wears the theme already.
    virtual bool setMachineTheme(const char* theme) = 0;
    // Has the same default as the controller's method of this name.
    virtual void setCCBAnimFakeMode(bool) {}
    virtual void startWorkingAnim() {}
    virtual void pause() = 0;
    virtual void resume() = 0;
};
