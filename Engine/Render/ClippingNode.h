#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{

/// Shows its children only where another node, the stencil, would be seen. Inside a stencil it clips nothing.
class ClippingNode : public Node
{
public:
    static ClippingNode* create(Node* stencil = nullptr);

    ClippingNode();
    ~ClippingNode() override;

    virtual bool initWithStencil(Node* stencil);

    /// The stencil lives in this node's space but is not a child. Without one nothing is clipped.
    void setStencil(Node* stencil);
    Node* getStencil() const { return m_stencil.get(); }

    /// Only what is less transparent than this (0 to 1) counts.
    void setAlphaThreshold(float threshold) { m_alphaThreshold = threshold; }
    float getAlphaThreshold() const { return m_alphaThreshold; }

    /// Shows the children outside the stencil instead.
    void setInverted(bool inverted) { m_inverted = inverted; }
    bool isInverted() const { return m_inverted; }

    void onEnter() override;
    void onEnterTransitionDidFinish() override;
    void onExit() override;
    void visit() override;

private:
    void drawStencil(unsigned bit);

    Ref<Node> m_stencil;
    float m_alphaThreshold = 0;
    bool m_inverted = false;
};

}
