#pragma once

#include "Engine/Base/Callback.h"

#include <string>

struct lua_State;

namespace engine
{

class Node;
class Object;

/// An owner that takes the named nodes of its layout into its fields.
struct MemberAssigner
{
    virtual ~MemberAssigner() = default;

    /// True when `name` is a member of `target` that now holds `node`; false lets the next assigner try.
    virtual bool onAssignCCBMemberVariable(Object* target, const char* name, Node* node) = 0;

    /// Told after each question, whatever the answer was.
    virtual void memberAssigned(Object* /*target*/, const char* /*name*/, Node* /*node*/) {}
};

/// An owner that knows the handlers that the buttons of its layout name. An empty handler lets the next resolver try.
struct SelectorResolver
{
    virtual ~SelectorResolver() = default;

    virtual MenuHandler onResolveCCBCCMenuItemSelector(Object* target, const char* name) = 0;
    virtual ControlHandler onResolveCCBCCControlSelector(Object* target, const char* name) = 0;

    /// A script function for a menu item without a native handler; 0 = none.
    virtual int resolveScriptHandler(Object* /*target*/, const char* /*name*/) { return 0; }
};

/// Hears of every node of a layout once all members and handlers are in place.
struct NodeLoaderListener
{
    virtual ~NodeLoaderListener() = default;

    virtual void onNodeLoaded(Node* node) = 0;
};

/// Hands a node over as the named member of the target: to the target itself when it assigns members, else to the
/// assigner. Nothing happens without a target.
void bindLayoutMember(Object* target, const std::string& name, Node* node, MemberAssigner* assigner);

/// Finds the named handler of a menu item or control in the same way.
void bindLayoutHandler(Object* target, const std::string& name, Node* node, SelectorResolver* resolver);

/// Gives scripts `loadLayout(file, table)` -> root, animation manager. Members become fields of the table,
/// and the menu items call its functions.
void openLayoutBinding(lua_State* lua);

}
