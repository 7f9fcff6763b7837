#pragma once

#include "Game/Common/Event/Callback2Base.h"
#include "Game/Common/RCIPtr.h"

#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace engine
{
class Dictionary;
class Object;
}

/// Who is handed the records of the task log.
class TaskLogCallback
{
public:
    virtual ~TaskLogCallback() = default;
    virtual void Invoke(engine::Dictionary* record) = 0;
};

/// Traces the steps of stories that scripts broadcast on "task", and hands them on.
class TaskLogger
{
public:
    static TaskLogger& Instance();
    TaskLogger();
    ~TaskLogger();
    TaskLogger(const TaskLogger&) = delete;
    TaskLogger& operator=(const TaskLogger&) = delete;

    /// Owns the callback from now on, and returns it as the handle for removing it.
    TaskLogCallback* regCallback(TaskLogCallback* callback);
    void unregCallback(TaskLogCallback* callback);

    /// Begins or ends remembering which stories are new. Either way it forgets the earlier ones.
    void recordNewTasks(bool on);
    bool isNewTask(int storyId) const;

    void broadcastCallback(const std::string& channel, engine::Object* record);

private:
    /// Does what a step asks for. False when the record lacks something.
    bool follow(std::string_view action, int storyId, const engine::Dictionary& record);

    std::vector<RCIPtr<TaskLogCallback>> m_callbacks;
    Callback2Base<void, const std::string&, engine::Object*>* m_broadcast = nullptr;
    bool m_isRecording = false;
    std::set<int> m_newTasks;
};
