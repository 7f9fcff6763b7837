#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Callback.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
/// Calls a function, as a step in a sequence or by hand. Keeps the function's object alive, unless that is the node it
/// runs on or one of the nodes above: those would otherwise never die.
class CallFunction : public IntervalAction
{
public:
    static CallFunction* create(const Callback<>& function);
    static CallFunction* create(const Callback<Node*>& function);
    static CallFunction* create(const Callback<Node*, void*>& function, void* data);
    static CallFunction* create(const Callback<Object*>& function, Object* object);
    /// A script function, which gets the node; the action owns it.
    static CallFunction* create(int handler);

    ~CallFunction() override;

    virtual void execute();

    void update(float t) override;
    void settle(Node* node) override;

private:
    void keep(Object* receiver, Object* argument);

    Callback<> m_plain;
    Callback<Node*> m_withNode;
    Callback<Node*, void*> m_withData;
    Callback<Object*> m_withObject;
    void* m_data = nullptr;
    ScriptHandler m_script;
    Weak<Object> m_receiver; ///< the function's object
    Weak<Object> m_argument;
    Ref<Object> m_heldReceiver; ///< while they are kept alive
    Ref<Object> m_heldArgument;
};
}
