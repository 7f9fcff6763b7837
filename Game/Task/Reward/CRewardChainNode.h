#pragma once

#include "Engine/Base/Geometry.h"

/// The base of the steps that each handle one kind of reward.
class CRewardChainNode
{
public:
    static const engine::Size& getIconNodeSize() { return m_iconNodeSize; }
    static void setIconNodeSize(const engine::Size& size) { m_iconNodeSize = size; }

private:
    static inline constinit engine::Size m_iconNodeSize = {60, 60};
};
