#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class Label;
class Sprite;
}
class AreaBase;
class TaskObject;

/// The small bar above an object that fills during a task, and then goes.
class ProgressBar : public engine::Layer
{
public:
    /// Seconds. Without a title the bar shows none.
    ProgressBar(float duration, const std::string& title);
    ~ProgressBar() override;

    engine::Signal<> completeSignal;
    engine::Signal<TaskObject*> taskCompleteSignal; ///< instead, when the bar has a task of its own

    void createView();
    /// The bar follows the machine of its task.
    void setTaskObject(TaskObject* task);
    void startAnimation();
    /// Ends it early, without a signal.
    void invalidate();
    void removeProgressBar();

protected:
    void updateProgressBar(float = 0);

private:
    float m_duration;
    std::string m_title;
    int m_progress = 0; ///< percent
    engine::Ref<TaskObject> m_taskObject;
    engine::Weak<engine::Sprite> m_fill;
    engine::Weak<engine::Sprite> m_rightCap; ///< hidden until the bar is full
    engine::Weak<engine::Label> m_titleLabel;
};

/// In the world: where the bar of an object on the farm stands.
engine::Point progressBarPlaceOf(const AreaBase& object);
