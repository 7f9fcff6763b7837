/*
 * Draws the node tree depth first and numbers the nodes as they are drawn. visit() draws the
 * children with negative z-order, then the node itself, then the rest, all under the node's pushed
 * matrix. Numbers are given only between beginPass() and endPass() and outside a render target;
 * getDrawingOrder() reads them back.
 */
#include "Engine/Base/Array.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Scene/Node.h"

namespace engine
{
namespace
{
/// The director's own pass over the stage, in which nodes are numbered.
struct Pass
{
    unsigned frame = 0;
    unsigned drawn = 0;
    bool isOpen = false;
};
Pass pass;
bool snowDrawing = false;
}

void Node::beginPass(unsigned frame)
{
    pass = {frame, 0, true};
}

void Node::endPass()
{
    pass.isOpen = false;
}

void Node::countDrawing()
{
    if (!pass.isOpen || Renderer::isInsideTarget())
        return;
    // Stamping the frame spares a reset of all nodes: a number from an earlier frame no longer
    // matches and reads as 0. Real numbers start at 1.
    m_drawnFrame = pass.frame;
    m_drawingOrder = ++pass.drawn;
}

unsigned Node::getDrawingOrder() const
{
    return m_drawnFrame == pass.frame ? m_drawingOrder : 0;
}

void Node::visit()
{
    if (!isShown())
        return;
    gl::pushMatrix(getNodeToParentTransform());
    if (m_children)
        visitChildren(true);

    const Node* const parent = getParent();
    refresh();
    // If refresh() gave the node another parent or none, it isn't drawn here, but the matrix is
    // still popped.
    if (getParent() == parent)
    {
        draw();
        if (m_drawScript.getId())
            m_drawScript.call();
        if (!m_preTouchOrder)
            countDrawing();
        if (m_children)
            visitChildren(false);
        // Counted after its front children: with two leaves in front, these get 1 and 2 and the
        // node 3, instead of 1 for the node.
        if (m_preTouchOrder)
            countDrawing();
    }
    gl::popMatrix();
}

void Node::visitChildren(bool behind)
{
    // They are sorted, and most nodes have none behind them.
    const Node* const first = static_cast<Node*>(m_children->first());
    if (!first || (behind && first->m_zOrder >= 0))
        return;
    for (Object* object : *m_children)
    {
        Node* const child = static_cast<Node*>(object);
        // With z-orders -1, 0 and 3 the first walk stops at 0, and the second skips -1.
        if (behind && child->m_zOrder >= 0)
            return;
        if (!behind && child->m_zOrder < 0)
            continue;
        // Whoever was called before may have taken it away.
        if (child->getParent() == this && !child->isOutOfBounds() && child->getParent() == this)
            child->visit();
    }
}

void Node::setVisible(bool visible)
{
    m_visible = visible;
}

void Node::setHide(bool hide)
{
    m_hidden = hide;
}

void Node::setGrayMode(bool gray)
{
    m_gray = gray;
    if (!m_children)
        return;
    for (Object* child : *m_children)
        static_cast<Node*>(child)->setGrayMode(gray);
}

ShaderProgram* Node::getShaderProgram() const
{
    return m_program;
}

void Node::setShaderProgram(ShaderProgram* program)
{
    m_program = program;
}

bool Node::isSnowDrawing()
{
    return snowDrawing;
}

void Node::setSnowDrawing(bool on)
{
    snowDrawing = on;
}
}
