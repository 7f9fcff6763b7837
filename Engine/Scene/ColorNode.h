#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Scene/Node.h"

#include <cstdint>
#include <functional>

namespace engine
{
/// What has a colour and an opacity: a second base beside Node. Both belong to the node alone, unless cascading of the
/// opacity is switched on; then the displayed opacity of its children follows, down the tree.
class ColorProtocol
{
public:
    virtual ~ColorProtocol() = default;

    virtual uint8_t getOpacity() const { return m_opacity; }
    virtual void setOpacity(uint8_t opacity);
    virtual Color3B getColor() const { return m_color; }
    virtual void setColor(const Color3B& color);

    /// What is drawn. Setting it leaves the own value alone; the next cascade overwrites it.
    virtual uint8_t getDisplayedOpacity() const { return m_displayedOpacity; }
    virtual void setDisplayedOpacity(uint8_t opacity);
    virtual Color3B getDisplayedColor() const { return m_displayedColor; }
    virtual void setDisplayedColor(const Color3B& color);

    virtual bool isCascadeOpacity() const { return m_cascadeOpacity; }
    virtual void setCascadeOpacity(bool cascade);

    /// For pictures whose colours are multiplied by their alpha.
    virtual bool isOpacityModifiesColor() const { return m_opacityModifiesColor; }
    virtual void setOpacityModifiesColor(bool modifies);

protected:
    /// The displayed colour or opacity has changed: time to recolour corners.
    virtual void displayedColorChanged() {}

    /// Calls with each part that takes over colour and opacity, such as the pictures of a button.
    virtual void forEachPart(const std::function<void(ColorProtocol&)>& /*call*/) {}

    /// Sets the displayed opacity of the children anew.
    void cascade();

private:
    /// The opacity multiplied by that of the parent, if the parent cascades it.
    uint8_t underParent(uint8_t opacity) const;

    Color3B m_color = {255, 255, 255};
    Color3B m_displayedColor = {255, 255, 255};
    uint8_t m_opacity = 255;
    uint8_t m_displayedOpacity = 255;
    bool m_cascadeOpacity = false;
    bool m_opacityModifiesColor = false;
};

class ColorNode : public Node, public ColorProtocol
{
public:
    static ColorNode* create();

    using Node::addChild;
    void addChild(Node* child, int z, int tag) override;
};
}
