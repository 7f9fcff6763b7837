/*
 * Defines the main part of CTaskDetailLayer: life cycle, task setup, layout callbacks, touches and
 * subtask calls. The class is spread over three source files that share one header; the jump and
 * tip methods are in CTaskDetailLayerGoto.cpp, the timed missions in CTaskDetailLayerMissions.cpp.
 * A change to the header therefore touches all three.
 */
#include "Game/Task/UI/CTaskDetailLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Null is the only result, so callers have to test it before setupTask.
CTaskDetailLayer* CTaskDetailLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CTaskDetailLayer::CTaskDetailLayer()
{
    NOT_BUILT_YET;
}

CTaskDetailLayer::~CTaskDetailLayer() = default;

bool CTaskDetailLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// A bare nullptr picks this overload, because a pointer conversion ranks above building a
// std::string.
void CTaskDetailLayer::setupTask(StoryData*)
{
    NOT_BUILT_YET;
}

// A string literal lands here, through a temporary std::string that lives only for the call.
void CTaskDetailLayer::setupTask(const std::string&)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::updateTask()
{
    NOT_BUILT_YET;
}

// The result can be null, so test it before reading the task.
TaskData* CTaskDetailLayer::getCurrTask() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTaskDetailLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::onExit()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::close()
{
    NOT_BUILT_YET;
}

bool CTaskDetailLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CTaskDetailLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// False for each name tells the layout reader that the node wasn't taken.
bool CTaskDetailLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CTaskDetailLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CTaskDetailLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskDetailLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Both lists come by reference and belong to the caller, so copy whatever has to outlast the call.
void CTaskDetailLayer::onTaskChanged(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::initTitle()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::initRewardView()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::setupSubTask(int, engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::addIcon(const char*, int)
{
    NOT_BUILT_YET;
}

// False is the only answer, so no filter counts as special.
bool CTaskDetailLayer::isSpecialFilter(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskDetailLayer::addNpcNode()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::addHint()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::addGuideHand()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::adjustAsComeBack()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::onMenuItemOk()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::dropCBTask()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::onDropCBTask()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::insertCBTask()
{
    NOT_BUILT_YET;
}

// Zero is the only result, whatever index is passed.
int CTaskDetailLayer::RCSkipSubTask(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskDetailLayer::skipSubtask()
{
    NOT_BUILT_YET;
}

// The result is a default-built Point, the same for each index.
engine::Point CTaskDetailLayer::getAnimationPos(int) const
{
    NOT_BUILT_YET;
    return {};
}
