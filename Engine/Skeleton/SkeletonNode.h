#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Scene/ColorNode.h"

namespace engine
{

/// The node that skeletons are drawn in, with the blending of their pictures.
class SkeletonNode : public ColorNode
{
public:
    static SkeletonNode* create();

    bool init() override;

    virtual void setBlendFunc(const BlendFunc& blend) { m_blendFunc = blend; }
    virtual BlendFunc getBlendFunc() const { return m_blendFunc; }

private:
    BlendFunc m_blendFunc{1, 771}; ///< one, one minus source alpha
};

}
