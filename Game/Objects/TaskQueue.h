#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

#include <deque>

namespace engine
{
class Dictionary;
}
class ProgressBar;

/// One queued action: what begins and ends it, and where its bar stands.
class TaskObject : public engine::Object
{
public:
    engine::Callback<engine::Object*> start;
    engine::Callback<engine::Object*> finish;
    engine::Ref<engine::Dictionary> params; ///< "name": the bar's title; "type": what the target does
    engine::Weak<engine::Node> barParent;
    engine::Point barPosition;
    bool skipBar = false;
};

/// Runs tapped actions one after another, each behind a progress bar. Those of automated machines run at once.
class TaskQueue : public engine::Node, public engine::has_slots
{
public:
    static TaskQueue* instance();

    /// Both functions get the parameters; start may be called before this returns. The object that they belong to takes
    /// its tasks out before it dies.
    void addTask(const engine::Callback<engine::Object*>& start, const engine::Callback<engine::Object*>& finish,
                 engine::Node* barParent, const engine::Point& barPosition, engine::Dictionary* params, bool skipBar);
    /// Drops what the target has queued. What runs is not finished.
    void removeAppropriateTaskObject(engine::Target target);
    /// The same for all targets.
    void flushTaskQueue();
    /// Ends what runs and all that waits, at once and without bars.
    void finishAll();
    /// Moves the bar of the running task, in its parent's space.
    void updateProgressBarPosition(const engine::Point& position);
    bool isTaskProcessing() const { return m_taskProcessing; }

protected:
    void processQueue();
    void processAutomationQueue();
    void initiateProgressBar();
    void initiateAutomationProgressBar(TaskObject* task);
    void progressBarComplete();
    void progressBarAutomationComplete(TaskObject* task);

private:
    void endCurrentTask();
    void finishTaskWithoutBar();

    std::deque<engine::Ref<TaskObject>> m_tasks;
    std::deque<engine::Ref<TaskObject>> m_automationTasks;
    bool m_taskProcessing = false;
    engine::Ref<TaskObject> m_currentTask;
    engine::Weak<ProgressBar> m_currentProgressBar;
    bool m_isBarShown = false;
};
