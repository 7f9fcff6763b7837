/*
 * Keeps a node's own opacity apart from the displayed one, which also counts the parent's when
 * that cascades. A change runs downwards: setDisplayedOpacity() updates the node, then its parts,
 * then through cascade() its coloured children, which do the same.
 */
#include "Engine/Scene/ColorNode.h"

#include "Engine/Base/Array.h"

#include <algorithm>

namespace engine
{
void ColorProtocol::setOpacity(uint8_t opacity)
{
    // Set before the displayed value, which is shared out among the parts in proportion to
    // m_opacity.
    m_opacity = opacity;
    forEachPart([opacity](ColorProtocol& part) { part.setOpacity(opacity); });
    setDisplayedOpacity(underParent(opacity));
}

void ColorProtocol::setColor(const Color3B& color)
{
    m_color = color;
    forEachPart([&color](ColorProtocol& part) { part.setColor(color); });
    setDisplayedColor(color);
}

void ColorProtocol::setDisplayedOpacity(uint8_t opacity)
{
    m_displayedOpacity = opacity;
    displayedColorChanged();
    forEachPart(
        [this](ColorProtocol& part)
        {
            // A part that was given an opacity of its own stays that much fainter.
            const int own = m_opacity ? part.getOpacity() * m_displayedOpacity / m_opacity : m_displayedOpacity;
            part.setDisplayedOpacity(static_cast<uint8_t>(std::min(own, 255)));
        });
    if (m_cascadeOpacity)
        cascade();
}

void ColorProtocol::setDisplayedColor(const Color3B& color)
{
    m_displayedColor = color;
    displayedColorChanged();
}

void ColorProtocol::setCascadeOpacity(bool cascades)
{
    if (cascades == m_cascadeOpacity)
        return;
    m_cascadeOpacity = cascades;
    // Needed when switching off too, so that the children return to their own opacity.
    cascade();
}

void ColorProtocol::setOpacityModifiesColor(bool modifies)
{
    m_opacityModifiesColor = modifies;
    displayedColorChanged();
}

uint8_t ColorProtocol::underParent(uint8_t opacity) const
{
    const auto* const node = dynamic_cast<const Node*>(this);
    const auto* const parent = node ? dynamic_cast<const ColorProtocol*>(node->getParent()) : nullptr;
    // 200 under a parent shown at 128 gives 200 * 128 / 255 = 100.
    return parent && parent->m_cascadeOpacity ? static_cast<uint8_t>(opacity * parent->m_displayedOpacity / 255)
                                              : opacity;
}

void ColorProtocol::cascade()
{
    const Node* const node = dynamic_cast<Node*>(this);
    if (!node || !node->getChildCount())
        return;
    for (Object* child : *node->getChildren())
        if (auto* const colored = dynamic_cast<ColorProtocol*>(child))
            colored->setDisplayedOpacity(colored->underParent(colored->getOpacity()));
}

ColorNode* ColorNode::create()
{
    return make<ColorNode>();
}

void ColorNode::addChild(Node* child, int z, int tag)
{
    // The child may take this node with it as it enters.
    const Ref<Node> self = this;
    Node::addChild(child, z, tag);
    // Only after the child has entered, since underParent() looks at its parent.
    if (isCascadeOpacity())
        cascade();
}
}
