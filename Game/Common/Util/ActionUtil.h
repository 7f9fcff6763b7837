#pragma once

namespace engine
{
class Action;
class Node;
}

/// Actions that several features run.
class ActionUtil
{
public:
    /// Pulses and wobbles for ever. Null for null.
    static engine::Action* runShakeAction(engine::Node* node);
};
