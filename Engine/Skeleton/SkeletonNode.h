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

    /// Follows the alpha of each picture until one is set by hand.
    virtual void setBlendFunc(const BlendFunc& blend);
    virtual BlendFunc getBlendFunc() const { return m_blend; }

protected:
    bool hasOwnBlendFunc() const { return m_isBlendOwn; }

private:
    BlendFunc m_blend;
    bool m_isBlendOwn = false;
};

}
