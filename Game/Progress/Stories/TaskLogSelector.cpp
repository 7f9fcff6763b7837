/*
 * Picks out of TaskLogger's records those with a chosen action, then passes them to a script
 * function or keeps them in an array. The constructor registers a Listener, which TaskLogger owns
 * and which points back here.
 */
#include "Game/Progress/Stories/TaskLogSelector.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Progress/Stories/TaskLogger.h"

namespace
{
struct Listener : TaskLogCallback
{
    explicit Listener(TaskLogSelector* owner) : selector(owner) {}
    void Invoke(engine::Dictionary* record) override { selector->loggerCallback(record); }

    TaskLogSelector* const selector;
};
}

TaskLogSelector::TaskLogSelector()
    : m_registration(TaskLogger::Instance().regCallback(new Listener(this))),
      m_log(engine::Ref<engine::Array>::adopt(new engine::Array))
{
}

TaskLogSelector::~TaskLogSelector()
{
    // The Listener holds a bare pointer to this selector, so leaving it registered would let the
    // logger call a destroyed object.
    TaskLogger::Instance().unregCallback(m_registration);
}

void TaskLogSelector::addLog(engine::Dictionary* record)
{
    if (m_scriptHandler.getId() > 0)
        m_scriptHandler.call({engine::String::create("addLog"), record});
    else
        m_log->addObject(record);
}

engine::Array* TaskLogSelector::getLog() const
{
    return m_log.get();
}

void TaskLogSelector::loggerCallback(engine::Dictionary* record)
{
    const auto* const action = record ? dynamic_cast<engine::String*>(record->objectForKey("action")) : nullptr;
    if (action && m_filters.contains(action->text()))
        addLog(record);
}
