/*
 * Holds the methods of the machine's general view, many of which carry the same names as those of
 * NewMachineSpineView. Each body reaches NOT_BUILT_YET and returns a neutral value where one is
 * due. The group from createView to dispatchViewEvent works with views and events named by
 * strings, while the rest has a typed method for each action.
 */
#include "Game/MapObject_NewMachine/NewMachineView.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Any.h"

// Does not call initView, so that stays a separate step with a result to check.
NewMachineView::NewMachineView(INewMachineController*)
{
    NOT_BUILT_YET;
}

NewMachineView::~NewMachineView() = default;

void NewMachineView::registerObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

void NewMachineView::removeObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

void NewMachineView::notifyObservers(int)
{
    NOT_BUILT_YET;
}

bool NewMachineView::initView()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineView::rotate()
{
    NOT_BUILT_YET;
}

void NewMachineView::moveUp()
{
    NOT_BUILT_YET;
}

void NewMachineView::moveDown()
{
    NOT_BUILT_YET;
}

// As with useAdditionToken, the outcome is told by the result alone, so a caller should not drop
// it.
bool NewMachineView::finishBuilding()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineView::useAdditionToken()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineView::startBatchWorking(int, int)
{
    NOT_BUILT_YET;
}

void NewMachineView::refreshView()
{
    NOT_BUILT_YET;
}

void NewMachineView::updateOption(int)
{
    NOT_BUILT_YET;
}

void NewMachineView::updateInput(int, const std::vector<int>&, bool)
{
    NOT_BUILT_YET;
}

void NewMachineView::updateOutput(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void NewMachineView::updateAnimals(int)
{
    NOT_BUILT_YET;
}

void NewMachineView::startWorking(int, int)
{
    NOT_BUILT_YET;
}

// Takes no elapsed time, unlike NewMachineSpineView::finishWorking, so it does not fit a timer
// callback as it stands.
void NewMachineView::finishWorking()
{
    NOT_BUILT_YET;
}

void NewMachineView::onWorkSpeedUp(int)
{
    NOT_BUILT_YET;
}

void NewMachineView::quickFinishWorking()
{
    NOT_BUILT_YET;
}

void NewMachineView::setEnableInputOutput(bool)
{
    NOT_BUILT_YET;
}

// May be null, so test it before adding children or asking for its size.
engine::Node* NewMachineView::getOptionArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

void NewMachineView::playSaodongAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineView::playGotOutputEffectIfNeed()
{
    NOT_BUILT_YET;
}

engine::Point NewMachineView::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachineView::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

// An empty list is a possible answer, and a caller that takes the first element must check for it.
std::vector<engine::Point> NewMachineView::getMachineOutputAreaScreenPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachineView::getMachineOptionScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

bool NewMachineView::setMachineTheme(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineView::setCCBAnimFakeMode(bool)
{
    NOT_BUILT_YET;
}

void NewMachineView::startWorkingAnim()
{
    NOT_BUILT_YET;
}

void NewMachineView::pause()
{
    NOT_BUILT_YET;
}

void NewMachineView::resume()
{
    NOT_BUILT_YET;
}

void NewMachineView::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachineView::onExit()
{
    NOT_BUILT_YET;
}

engine::Node* NewMachineView::createView(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The caller has to handle null, as it does for createView.
engine::Node* NewMachineView::getView(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void NewMachineView::destroyView()
{
    NOT_BUILT_YET;
}

// The event's name and a list of Any let one entry point serve events with different arguments.
// The result is a default-constructed Any, so a caller should not assume that it holds a value of
// some type.
Any NewMachineView::dispatchViewEvent(const std::string&, const std::vector<Any>&)
{
    NOT_BUILT_YET;
    return {};
}

void NewMachineView::reOrderMenu()
{
    NOT_BUILT_YET;
}
