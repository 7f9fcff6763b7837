/*
 * Maps a fixed set of names, given at construction, to the nodes that a layout delivers. assign()
 * fills only these entries and never adds one, which is how it tells unknown names apart.
 */
#include "Game/UI/Panel/LayoutMembers.h"

#include "Engine/Platform/Log.h"

LayoutMembers::LayoutMembers(std::initializer_list<const char*> names)
{
    for (const char* const name : names)
        m_nodes.emplace(name, nullptr);
}

bool LayoutMembers::assign(const char* name, engine::Node* node)
{
    const auto found = m_nodes.find(name);
    if (found == m_nodes.end())
        return false;
    if (!node)
        reportWrongMember(name);
    // A null is stored as well, after the report, and replaces an earlier node.
    found->second = node;
    return true;
}

engine::Node* LayoutMembers::find(const char* name) const
{
    const auto found = m_nodes.find(name);
    return found == m_nodes.end() ? nullptr : found->second.get();
}

void reportWrongMember(const char* name)
{
    engine::reportAssertion("Game/UI/Panel/LayoutMembers", __func__, __LINE__, name);
}
