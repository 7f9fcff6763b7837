/*
 * Wraps one function, plain, with arguments or in script, as an action of duration 0, so that the
 * first step calls it through update() and execute(). Receiver and argument are referred to twice,
 * weakly to remember them and strongly to keep them alive; settle() drops or restores the strong
 * reference as the node's parents change.
 */
#include "Engine/Action/CallFunction.h"

#include "Engine/Scene/Node.h"

namespace engine
{
namespace
{
// The node itself counts too; without a node the answer is false, and the object is held.
bool isNodeOrAbove(const Object* object, const Node* node)
{
    for (; node; node = node->getParent())
        if (node == object)
            return true;
    return false;
}

/// Keeps the object, unless it owns the node. What is let go lives until the end of the frame.
void holdUnlessOwner(Ref<Object>& held, const Weak<Object>& object, const Node* node)
{
    if (!isNodeOrAbove(object, node))
    {
        held = object.get();
        return;
    }
    if (!held)
        return;
    // The pool gets a reference before this one goes; otherwise clearing it could destroy the
    // object at once.
    held->retain();
    held->autorelease();
    held = nullptr;
}
}

CallFunction* CallFunction::create(const Callback<>& function)
{
    auto* const action = new CallFunction;
    action->m_plain = function;
    action->keep(function ? function.getObject() : nullptr, nullptr);
    return autoreleased(action);
}

CallFunction* CallFunction::create(const Callback<Node*>& function)
{
    auto* const action = new CallFunction;
    action->m_withNode = function;
    action->keep(function ? function.getObject() : nullptr, nullptr);
    return autoreleased(action);
}

CallFunction* CallFunction::create(const Callback<Node*, void*>& function, void* data)
{
    auto* const action = new CallFunction;
    action->m_withData = function;
    action->m_data = data;
    action->keep(function ? function.getObject() : nullptr, nullptr);
    return autoreleased(action);
}

CallFunction* CallFunction::create(const Callback<Object*>& function, Object* object)
{
    auto* const action = new CallFunction;
    action->m_withObject = function;
    action->keep(function ? function.getObject() : nullptr, object);
    return autoreleased(action);
}

CallFunction* CallFunction::create(int handler)
{
    auto* const action = new CallFunction;
    action->m_script.reset(handler);
    return autoreleased(action);
}

CallFunction::~CallFunction() = default;

void CallFunction::keep(Object* receiver, Object* argument)
{
    // Held from the start, as no node is known yet; settle() decides again when there is one.
    m_receiver = receiver;
    m_heldReceiver = receiver;
    m_argument = argument;
    m_heldArgument = argument;
}

void CallFunction::settle(Node* node)
{
    holdUnlessOwner(m_heldReceiver, m_receiver, node);
    holdUnlessOwner(m_heldArgument, m_argument, node);
}

void CallFunction::execute()
{
    // The function may remove this action and with it the last reference.
    const Ref<Object> alive = this;
    m_plain();
    m_withNode(getTarget());
    m_withData(getTarget(), m_data);
    m_withObject(m_argument.get());
    if (m_script.getId())
        m_script.call(getTarget(), "Node");
}

void CallFunction::update(float)
{
    execute();
}
}
