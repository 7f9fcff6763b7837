/*
 * Describes three story panels and the story cell to the script engine, each as a class in "Game"
 * that derives from engine::Layer. The work is done by the initialisers of static constants, so no
 * function here has to be called for it. Most entries pass a C++ function straight on; a lambda
 * stands in where the script's arguments or result differ from the C++ ones.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Progress/Stories/Story/StoryData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskCompleteLayer.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Progress/Stories/UI/CTaskIntroductionLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableViewCell.h"

using engine::ScriptClass;

// The name strings are what scripts use, so a method renamed in C++ has to keep its string here.
// The setupTask lambda fixes the script's side to one id as a string and returns nothing.
static const auto detailsBinding =
    ScriptClass<CTaskDetailLayer, engine::Layer>("Game", "CTaskDetailLayer")
        .function("create", &CTaskDetailLayer::create)
        .method("setupTask", [](CTaskDetailLayer& panel, const std::string& id) { panel.setupTask(id); })
        .method("setShowInQueue", &CTaskDetailLayer::setShowInQueue)
        .method("setIsComeBack", &CTaskDetailLayer::setIsComeBack)
        .method("getCurrTask", &CTaskDetailLayer::getCurrTask);

// The two HaveAddedInQueue entries are registered with function, like create, and not with method:
// they belong to the class and need no panel.
static const auto introductionBinding =
    ScriptClass<CTaskIntroductionLayer, engine::Layer>("Game", "CTaskIntroductionLayer")
        .function("create", &CTaskIntroductionLayer::create)
        .function("getHaveAddedInQueue", &CTaskIntroductionLayer::getHaveAddedInQueue)
        .function("setHaveAddedInQueue", &CTaskIntroductionLayer::setHaveAddedInQueue)
        .method("setupTask", [](CTaskIntroductionLayer& panel, const std::string& id) { panel.setupTask(id); })
        .method("setShowInQueue", &CTaskIntroductionLayer::setShowInQueue)
        .method("setShowTaskDetailLayer", &CTaskIntroductionLayer::setShowTaskDetailLayer);

// setTask takes a second argument in C++. Scripts give only the story's number, and the lambda
// fills in null for the other.
static const auto completionBinding =
    ScriptClass<CTaskCompleteLayer, engine::Layer>("Game", "CTaskCompleteLayer")
        .function("create", &CTaskCompleteLayer::create)
        .method("setTask", [](CTaskCompleteLayer& panel, int storyId) { panel.setTask(storyId, nullptr); })
        .method("setShowInQueue", &CTaskCompleteLayer::setShowInQueue);

// Only part of the cell's public methods is listed. drawOnce and the state's getter and setter are
// left out, so a script that wants the cell drawn again calls update, with its float argument.
static const auto cellBinding =
    ScriptClass<CTaskTableViewCell, engine::Layer>("Game", "CTaskTableViewCell")
        .function("create", &CTaskTableViewCell::create)
        .method("getTaskIndex", &CTaskTableViewCell::getTaskIndex)
        .method("setTaskIndex", &CTaskTableViewCell::setTaskIndex)
        .method("setTableLayer", &CTaskTableViewCell::setTableLayer)
        .method("setIsLimitedStoryCell", &CTaskTableViewCell::setIsLimitedStoryCell)
        .method("getStoryData", // a copy, empty when the story doesn't run any more
                [](const CTaskTableViewCell& cell)
                {
                    // The cell looks its story up at each call, so this pointer is used at once
                    // and not handed to the script.
                    const StoryData* const story = cell.getStoryData();
                    // Both branches give a StoryData by value. A script therefore gets an object
                    // even for a story that has ended, and has to look at its content instead of
                    // testing for nil.
                    return story ? *story : StoryData();
                })
        .method("clearState", &CTaskTableViewCell::clearState)
        .method("update", &CTaskTableViewCell::update)
        .method("updateProgressBar", &CTaskTableViewCell::updateProgressBar)
        .method("progressBarAnimation", &CTaskTableViewCell::progressBarAnimation)
        .method("progressBarAniForEntering", &CTaskTableViewCell::progressBarAniForEntering)
        .method("addRemainTimeLabelOfLimitedStory", &CTaskTableViewCell::addRemainTimeLabelOfLimitedStory)
        .method("addReaminTimeLabelOfTimeMachine", &CTaskTableViewCell::addReaminTimeLabelOfTimeMachine)
        .method("addRemainTimeLabelWithDays", &CTaskTableViewCell::addRemainTimeLabelWithDays);
