/*
 * Runs queued actions in two ways: ordinary tasks one by one, tasks of automated machines side by
 * side. addTask sorts a task into its queue and starts both queues. An ordinary task with a bar
 * leaves processQueue, and progressBarComplete later finishes it and calls processQueue for the
 * next. As start and finish may call back into the queue, the code compares m_currentTask with its
 * own reference after each of them.
 */
#include "Game/Objects/TaskQueue.h"

#include "Engine/Base/Callback.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/ProgressBar.h"
#include "Library/Util/Lasting.h"

using engine::Callback;
using engine::Ref;

namespace
{
constexpr float barSeconds = 0.6f;
constexpr engine::Point offScreen(-250, -250); ///< until the target moves its bar

std::string titleOf(const TaskObject& task)
{
    const engine::Object* const name = task.params ? task.params->objectForKey("name") : nullptr;
    const auto* const text = dynamic_cast<const engine::String*>(name);
    return text ? text->text() : "";
}

// Accepts the input or the output of a machine. Other targets, null among them, count as not
// automated.
bool isAutomated(engine::Object* target)
{
    MakerUI* machine = nullptr;
    if (auto* const input = dynamic_cast<MachineInput*>(target))
        machine = input->getMakerUI();
    else if (auto* const output = dynamic_cast<MachineOutput*>(target))
        machine = output->getMakerUI();
    return machine && machine->m_areaData && machine->m_areaData->getOp() > 0;
}

ProgressBar* showBar(const TaskObject& task, const engine::Point& position)
{
    auto* const bar = engine::autoreleased(new ProgressBar(barSeconds, titleOf(task)));
    bar->createView();
    bar->setPosition(position);
    // The parent is held weakly and may be gone by now. An ordinary bar left without a parent is
    // caught by finishTaskWithoutBar on the next addTask.
    if (task.barParent)
        task.barParent->addChild(bar);
    return bar;
}
}

TaskQueue* TaskQueue::instance()
{
    static Zentik::Lasting<TaskQueue> one;
    return one.get();
}

void TaskQueue::addTask(const Callback<engine::Object*>& start, const Callback<engine::Object*>& finish,
                        engine::Node* barParent, const engine::Point& barPosition, engine::Dictionary* params,
                        bool skipBar)
{
    // Comes first, so that a task whose bar has vanished does not block the new one.
    finishTaskWithoutBar();
    // The guide darkens all else.
    CGuideService* const guide = CGuideService::instance();
    engine::Node* const guideLayer = guide->isInGuideMode() ? guide->getGuideLayer() : nullptr;

    const auto task = Ref<TaskObject>::adopt(new TaskObject);
    task->start = start;
    task->finish = finish;
    task->params = params;
    task->barParent = guideLayer ? guideLayer : barParent;
    task->barPosition = barPosition;
    task->skipBar = skipBar;
    (isAutomated(start ? start.getObject() : nullptr) ? m_automationTasks : m_tasks).push_back(task);
    processQueue();
    processAutomationQueue();
}

// One after another

void TaskQueue::processQueue()
{
    // Tasks without bars are finished within this loop. The first one with a bar leaves it with
    // m_taskProcessing still set, which holds back the rest until the bar completes.
    while (!m_taskProcessing && !m_tasks.empty())
    {
        // Set before start is called: if start adds a task, the nested processQueue returns at
        // once and the order is kept.
        m_taskProcessing = true;
        const Ref<TaskObject> task = m_tasks.front();
        m_tasks.pop_front();
        m_currentTask = task;
        task->start(task->params);
        if (m_currentTask != task)
            continue; // its target has withdrawn it
        if (!task->skipBar)
            return initiateProgressBar();
        task->finish(task->params);
        if (m_currentTask == task)
            endCurrentTask();
    }
}

void TaskQueue::initiateProgressBar()
{
    ProgressBar* const bar = showBar(*m_currentTask, offScreen);
    bar->completeSignal.connect(this, &TaskQueue::progressBarComplete);
    m_currentProgressBar = bar;
    // The weak pointer turns null when the bar dies. This flag still tells that a bar was there,
    // which is how finishTaskWithoutBar notices the loss.
    m_isBarShown = true;
    bar->startAnimation();
}

/// A bar goes with the layer on which it stands, as when the player leaves for the other farm. Nobody else would end
/// its task then, and all later ones would wait for it.
void TaskQueue::finishTaskWithoutBar()
{
    if (m_isBarShown && !(m_currentProgressBar && m_currentProgressBar->getParent()))
        progressBarComplete();
}

void TaskQueue::progressBarComplete()
{
    // The local reference keeps the task alive while finish runs, even if finish empties the
    // queue. The bar's fields are cleared before that, so an addTask from within finish does not
    // complete the same task a second time.
    const Ref<TaskObject> task = m_currentTask;
    m_currentProgressBar = nullptr;
    m_isBarShown = false;
    if (task)
        task->finish(task->params);
    // If finish has withdrawn the task, another may be current by now, and that one must not be
    // ended here.
    if (m_currentTask == task)
        endCurrentTask();
    processQueue();
}

void TaskQueue::endCurrentTask()
{
    m_currentTask = nullptr;
    m_taskProcessing = false;
    if (m_currentProgressBar)
        m_currentProgressBar->invalidate();
    m_currentProgressBar = nullptr;
    m_isBarShown = false;
}

void TaskQueue::updateProgressBarPosition(const engine::Point& position)
{
    if (m_currentProgressBar)
        m_currentProgressBar->setPosition(position);
}

// All at once

void TaskQueue::processAutomationQueue()
{
    // Each task leaves the queue before it starts, so a nested call from start cannot run it
    // twice.
    while (!m_automationTasks.empty())
    {
        const Ref<TaskObject> task = m_automationTasks.front();
        m_automationTasks.pop_front();
        task->start(task->params);
        if (task->skipBar)
            task->finish(task->params);
        else
            initiateAutomationProgressBar(task);
    }
}

void TaskQueue::initiateAutomationProgressBar(TaskObject* task)
{
    ProgressBar* const bar = showBar(*task, task->barPosition);
    // The bar carries its own task, since several of these run at once and m_currentTask knows
    // nothing of them.
    bar->setTaskObject(task);
    bar->taskCompleteSignal.connect(this, &TaskQueue::progressBarAutomationComplete);
    bar->startAnimation();
}

void TaskQueue::progressBarAutomationComplete(TaskObject* task)
{
    task->finish(task->params);
    processAutomationQueue();
}

// Targets that go, and farms that change

void TaskQueue::removeAppropriateTaskObject(engine::Target target)
{
    // A task belongs to the target of its start function; the target of finish is not looked at.
    // If the current task is among them, it ends without finish and the next one begins.
    const auto belongs = [target](const Ref<TaskObject>& task) { return task->start.getTarget() == target; };
    std::erase_if(m_tasks, belongs);
    std::erase_if(m_automationTasks, belongs);
    if (!m_currentTask || !belongs(m_currentTask))
        return;
    endCurrentTask();
    processQueue();
}

void TaskQueue::finishAll()
{
    if (!m_isBarShown)
        return;
    // Marking the waiting tasks lets processQueue run through them in one go: with three waiting,
    // progressBarComplete finishes the current one and then starts and finishes all three.
    // Automated tasks are left alone.
    for (const Ref<TaskObject>& task : m_tasks)
        task->skipBar = true;
    if (m_currentProgressBar)
        m_currentProgressBar->invalidate();
    progressBarComplete();
}

// The queues are emptied first. The current task then ends without its finish being called, and
// nothing new is started.
void TaskQueue::flushTaskQueue()
{
    m_tasks.clear();
    m_automationTasks.clear();
    endCurrentTask();
}
