/*
 * Holds the out-of-line methods of the skeleton view. Each body reaches NOT_BUILT_YET and, where a
 * result is due, gives a neutral one: false, null, a default point or an empty vector. No body
 * here writes m_observers or m_isPaused, so these change only through the inline methods of the
 * class. Setup has two steps, since the constructor does not call initView.
 */
#include "Game/MapObject_NewMachine/NewMachineSpineView.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// There is no initializer list, so the members start from their in-class values: no observers and
// not paused.
NewMachineSpineView::NewMachineSpineView(INewMachineController*, int, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// Destroys the list of observers but not the observers, which are held as raw pointers.
NewMachineSpineView::~NewMachineSpineView() = default;

// The result has to be checked before the view is used, because a constructor cannot report
// failure itself.
bool NewMachineSpineView::initView()
{
    NOT_BUILT_YET;
    return false;
}

// Static, so it can be called before any view exists. The caller must be ready for null.
engine::SkeletonAnimation* NewMachineSpineView::loadSpineFx(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void NewMachineSpineView::updateOption(int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::updateInput(int, const std::vector<int>&, bool)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::updateOutput(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::updateAnimals(int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::startWorking(int, int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::startBatchWorking(int, int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::finishWorking(float)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::quickFinishWorking()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onWorkSpeedUp(int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::setEnableInputOutput(bool)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::playGotOutputEffectIfNeed()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::prePlayConstructionAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::reorder(int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::rotate()
{
    NOT_BUILT_YET;
}

// A null area can be handed to NewMachineViewParts::getPlace, which turns it into a default point.
engine::Node* NewMachineSpineView::getOptionArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

// A default point looks the same as a real place with those coordinates, so a caller cannot read
// failure from it.
engine::Point NewMachineSpineView::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachineSpineView::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

// The list can be empty, so check its size before taking an element.
std::vector<engine::Point> NewMachineSpineView::getMachineOutputAreaScreenPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachineSpineView::getMachineOptionScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

void NewMachineSpineView::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::playSaodongAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::playWorkingAnim()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::registerObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::removeObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::notifyObservers(int)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onExit()
{
    NOT_BUILT_YET;
}

// Null here is the case in which initView has to report false.
engine::SkeletonAnimation* NewMachineSpineView::loadSpine()
{
    NOT_BUILT_YET;
    return nullptr;
}

void NewMachineSpineView::finishWorkingInMovingMode(float)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::finishBatchWorking(float)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::playConstructionAnimation()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::showGroundBg()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::setUpOptionImage(const char*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::showOutputLevelPopup(engine::Node*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::showRefileProgressBar()
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::preInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::postInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}

// False means that the tap is to be ignored.
bool NewMachineSpineView::clickAvalid()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineSpineView::onOptionTouchBegin(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onOptionClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onInput0Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onInput1Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onInput2Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineSpineView::onOutputClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
