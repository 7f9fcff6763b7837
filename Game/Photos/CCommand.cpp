/*
 * Takes the placing of a node back and repeats it, keeping the scene and the list in step. The
 * command's own reference keeps the node alive while it is out of both.
 */
#include "Game/Photos/CCommand.h"

CCmdAddNode::CCmdAddNode(engine::Node* node, engine::Array* list) : CCommand(type), m_list(list), m_node(node) {}

void CCmdAddNode::undo()
{
    if (m_node && m_node->getParent())
    {
        // Has to be noted before the removal, after which the node no longer knows its parent.
        m_parent = m_node->getParent();
        m_node->removeFromParent();
    }
    if (m_list)
        m_list->removeObject(m_node);
}

void CCmdAddNode::redo()
{
    // m_parent is filled by undo() alone and is a weak reference, so a redo without an earlier
    // undo, or after the parent is gone, attaches nothing. The node still goes back into the list.
    if (m_node && m_parent)
        m_parent->addChild(m_node);
    if (m_list && m_node)
        m_list->addObject(m_node);
}
