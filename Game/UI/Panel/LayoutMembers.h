#pragma once

#include "Engine/Scene/Node.h"

#include <initializer_list>
#include <map>
#include <string>

/// The named nodes of a panel's layout. The panel hands on what the layout reader tells it:
///     LayoutMembers m_nodes{"titleNode", "closeBtn"};
///     m_nodes.get("titleNode");
class LayoutMembers
{
public:
    LayoutMembers(std::initializer_list<const char*> names);

    /// False for a name that the panel doesn't know.
    bool assign(const char* name, engine::Node* node);

    /// Null when the layout has none, or one of another kind.
    template <class T = engine::Node> T* get(const char* name) const { return dynamic_cast<T*>(find(name)); }

private:
    engine::Node* find(const char* name) const;

    std::map<std::string, engine::Ref<engine::Node>, std::less<>> m_nodes;
};

void reportWrongMember(const char* name);
/// Takes a node of a layout into a field. A node of another kind is reported, and the field is empty then.
template <class T> void takeMember(engine::Ref<T>& field, engine::Node* node, const char* name)
{
    field = dynamic_cast<T*>(node);
    if (!field)
        reportWrongMember(name);
}
