/*
 * Animates a named property in a straight line from its value at the start to a given goal. The
 * start value is read when the action starts, not when it is created. T needs a default value,
 * subtraction, addition and multiplication by a float.
 */
#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Scene/Node.h"
#include "Framework/Graphics/PropertyProtocol.h"

#include <string>

/// Moves a named property of a node to a value. A node without properties is left alone.
template <class T> class ChangeTo : public engine::IntervalAction
{
public:
    static ChangeTo* create(float duration, const std::string& propertyName, const T& target)
    {
        return engine::make<ChangeTo>(duration, propertyName, target);
    }
    bool init(float duration, const std::string& propertyName, const T& target)
    {
        m_name = propertyName;
        m_end = target;
        return initWithDuration(duration);
    }

    engine::Object* copyWithZone(void*) override
    {
        // Carries no start value over; the copy reads its own when it is started.
        auto* const copy = new ChangeTo;
        copy->init(getDuration(), m_name, m_end);
        return copy;
    }

    void startWithTarget(engine::Node* target) override
    {
        engine::IntervalAction::startWithTarget(target);
        if (const auto* properties = dynamic_cast<PropertyProtocol<T>*>(target))
            properties->getProperty(m_name.c_str(), m_start);
        m_delta = m_end - m_start;
    }

    void update(float t) override
    {
        // Counts from the stored start, so steps do not add up errors: from 10 to 30, t = 0.25
        // sets 15.
        if (auto* properties = dynamic_cast<PropertyProtocol<T>*>(getTarget()))
            properties->setProperty(m_name.c_str(), m_start + m_delta * t);
    }

private:
    std::string m_name;
    T m_start{};
    T m_end{};
    T m_delta{};
};
