/*
 * Clips children with the stencil buffer. visit draws the stencil node into one bit of the buffer,
 * without colour, and then lets the children draw only where this bit and those of the outer
 * clippings are set. The open bits are shared through Renderer, so visits must nest and put back
 * what they found. The stencil node is no child, so its enter and exit calls are passed on by
 * hand.
 */
#include "Engine/Render/ClippingNode.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/SpriteBatcher.h"

namespace engine
{
namespace
{
// GL's numbers.
constexpr unsigned always = 0x0207;
constexpr unsigned equal = 0x0202;
constexpr unsigned keep = 0x1E00;
constexpr unsigned replace = 0x1E01;
constexpr unsigned allBits = 0xFF;

/// Each clipping that is open has one bit, from the top: set where its children show. Own draws use the lowest bits.
unsigned nextBit()
{
    const unsigned openBits = Renderer::openClippings();
    // Half of the lowest open bit: 0xC0 gives 0x20. After 0x01 comes 0, and visit then clips
    // nothing.
    return openBits ? (openBits & ~(openBits - 1)) >> 1 : 0x80;
}

void showOnlyInside(unsigned bits)
{
    gl::stencilFunc(equal, static_cast<int>(bits), bits);
    gl::stencilOp(keep, keep, keep);
}
}

ClippingNode* ClippingNode::create(Node* stencil)
{
    ClippingNode* node = new ClippingNode;
    return autoreleased(node, node->initWithStencil(stencil));
}

ClippingNode::ClippingNode() = default;
ClippingNode::~ClippingNode() = default;

bool ClippingNode::initWithStencil(Node* stencil)
{
    setStencil(stencil);
    return true;
}

void ClippingNode::setStencil(Node* stencil)
{
    // Holds the old stencil until its onExit is done; the assignment below may drop the last other
    // reference.
    const Ref<Node> old = m_stencil;
    if (old == stencil)
        return;
    m_stencil = stencil;
    if (!isRunning())
        return;
    if (old)
        old->onExit();
    if (stencil)
    {
        stencil->onEnter();
        stencil->onEnterTransitionDidFinish();
    }
}

void ClippingNode::onEnter()
{
    Node::onEnter();
    if (m_stencil)
        m_stencil->onEnter();
}

void ClippingNode::onEnterTransitionDidFinish()
{
    Node::onEnterTransitionDidFinish();
    if (m_stencil)
        m_stencil->onEnterTransitionDidFinish();
}

void ClippingNode::onExit()
{
    if (m_stencil)
        m_stencil->onExit();
    Node::onExit();
}

void ClippingNode::visit()
{
    const unsigned bit = nextBit();
    // A threshold of 0 or more means that some stencil is being drawn right now.
    const bool isInStencil = SpriteBatcher::instance()->getAlphaThreshold() >= 0;
    if (!isShown() || !m_stencil || !bit || isInStencil)
    {
        Node::visit();
        return;
    }

    drawStencil(bit);
    const unsigned outerBits = Renderer::openClippings();
    Renderer::openClippings() = outerBits | bit;
    // All open bits must match, so a stencil that reaches beyond an outer clipping shows nothing
    // there.
    showOnlyInside(outerBits | bit);
    Node::visit();

    Renderer::openClippings() = outerBits;
    if (outerBits)
        showOnlyInside(outerBits);
    else
        gl::stencilTest(false);
}

/// Leaves the bit set wherever the children may show.
void ClippingNode::drawStencil(unsigned bit)
{
    const int background = m_inverted ? static_cast<int>(bit) : 0;
    const int foreground = m_inverted ? 0 : static_cast<int>(bit);
    gl::stencilTest(true);
    // Set before the clear, which obeys the mask and so leaves the outer clippings' bits alone.
    gl::stencilMask(bit);
    gl::clearStencil(background);
    gl::stencilFunc(always, foreground, bit);
    gl::stencilOp(keep, keep, replace);
    gl::colorMask(false);
    SpriteBatcher::instance()->setAlphaThreshold(m_alphaThreshold);

    gl::pushMatrix();
    applyTransform();
    m_stencil->visit();
    gl::popMatrix();

    SpriteBatcher::instance()->setAlphaThreshold(-1);
    gl::colorMask(true);
    gl::stencilMask(allBits);
}
}
