/*
 * Gives the view of a finished machine, and its helper for sub-animations, bodies that run
 * NOT_BUILT_YET and change no view state. Work, animation, observer and click methods stand alone
 * here: none calls another, so no order is enforced between starting and finishing work. Queries
 * return null, false, default-made points or an empty vector. The arguments are unnamed because no
 * body reads them.
 */
#include "Game/MapObject_NewMachine/NewMachineCompleteView.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Neither pointer is kept, so the helper does not own the view or the animation manager and cannot
// reach them later.
SubAnimationView::SubAnimationView(NewMachineCompleteView*, engine::AnimationManager*)
{
    NOT_BUILT_YET;
}

// Does not report to NewMachineCompleteView::onAnimationComplete, so the end of a sub-animation
// stops here.
void SubAnimationView::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// The string comes by const reference and is not copied in this body, so a temporary is fine for
// the length of the call.
NewMachineCompleteView::NewMachineCompleteView(INewMachineController*, int, const std::string&, bool)
{
    NOT_BUILT_YET;
}

NewMachineCompleteView::~NewMachineCompleteView() = default;

// False is the cocos2d-x way to say that set-up did not succeed, so a caller that follows it
// should not go on to use the view.
bool NewMachineCompleteView::init()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineCompleteView::updateOption(int)
{
    NOT_BUILT_YET;
}

// The index is not checked against the number of inputs, and the list is only borrowed for the
// call.
void NewMachineCompleteView::updateInput(int, const std::vector<int>&, bool)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::updateOutput(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::updateAnimals(int)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::startWorking(int, int)
{
    NOT_BUILT_YET;
}

// Separate from startWorking, just as finishBatchWorking is separate from finishWorking. A change
// to one of a pair does not carry over to the other.
void NewMachineCompleteView::startBatchWorking(int, int)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::finishWorking(float)
{
    NOT_BUILT_YET;
}

// Does not go through finishWorking, and takes no time argument as that one does.
void NewMachineCompleteView::quickFinishWorking()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onWorkSpeedUp(int)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::setEnableInputOutput(bool)
{
    NOT_BUILT_YET;
}

// Keeps no record of the flag, so the animation methods below act alike for true and false.
void NewMachineCompleteView::setCCBAnimFakeMode(bool)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::playGotOutputEffectIfNeed()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::prePlayConstructionAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::reOrderMenu(int)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onRotate()
{
    NOT_BUILT_YET;
}

// Null is the only result, so callers must check it before adding children or asking for its
// position.
engine::Node* NewMachineCompleteView::getOptionArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Input 0 and input 2 give the same default-made Point, as the index is not used.
engine::Point NewMachineCompleteView::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachineCompleteView::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

// Returns no points at all, so check the size before treating the result as an area.
std::vector<engine::Point> NewMachineCompleteView::getMachineOutputAreaScreenPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachineCompleteView::getMachineOptionScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

void NewMachineCompleteView::playSaodongAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::playWorkingAnim()
{
    NOT_BUILT_YET;
}

// The observer is not stored. It stays the caller's, and registering the same one twice has the
// same effect as once.
void NewMachineCompleteView::registerObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

// Safe to reach in any order with registerObserver as far as this body goes, since it searches no
// list and drops no pointer.
void NewMachineCompleteView::removeObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

// Calls no observer, so nothing in the view can be re-entered or have its list changed during a
// notification.
void NewMachineCompleteView::notifyObservers(int)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onAnimationComplete(engine::AnimationManager*, const char*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onExit()
{
    NOT_BUILT_YET;
}

engine::MenuHandler NewMachineCompleteView::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Unlike the plug-ins, which answer this inline in their headers, the view defines it here. The
// value is empty in both cases.
engine::ControlHandler NewMachineCompleteView::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False for whatever name is passed, and the node is neither kept nor retained.
bool NewMachineCompleteView::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineCompleteView::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// Returns null and does not go on to loadSubCCBI, so loading the main layout and the sub-layouts
// are two separate steps for the caller.
engine::Node* NewMachineCompleteView::loadCCBI()
{
    NOT_BUILT_YET;
    return nullptr;
}

void NewMachineCompleteView::loadSubCCBI()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::unloadSubCCBI()
{
    NOT_BUILT_YET;
}

// Reports false and leaves what is playing alone: it does not call stopCurrentAnimation first.
bool NewMachineCompleteView::runAnimations(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineCompleteView::stopCurrentAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::runAnimationFinish()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::playStartSound()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::playConstructionAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::finishBatchWorking(float)
{
    NOT_BUILT_YET;
}

// Chosen by the caller, not by finishWorking, which has no branch for moving mode.
void NewMachineCompleteView::finishWorkingInMovingMode(float)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::setUpOptionImage(const char*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::updateOutputHint(int)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::initOutputEffectNodes()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::showOutputLevelPopup(engine::Node*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::showRefileProgressBar()
{
    NOT_BUILT_YET;
}

// The click handlers below do not call this or postInput, so neither brackets an input click by
// itself.
void NewMachineCompleteView::preInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::postInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::disableIOMenuSwallow()
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::newMachineMenuItemSelectedCallback(void*)
{
    NOT_BUILT_YET;
}

// The click handlers below do not consult this, so its false does not hold them back.
bool NewMachineCompleteView::clickAvalid()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineCompleteView::onOptionClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

// The input number lives in the method name, since the sender is the only argument. The three
// handlers cover inputs 0, 1 and 2, so a shared change must be made in each.
void NewMachineCompleteView::onInput0Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onInput1Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onInput2Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCompleteView::onOutputClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
