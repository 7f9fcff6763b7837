#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <vector>

namespace engine
{
class Array;
}

/// Lets the rewards of the completion panel fly off: the first page at once, the others one after another.
class CRewardAnimationManager : public engine::Object
{
public:
    /// Where those of the first page start, and all others. Null without cells.
    static CRewardAnimationManager* create(const std::vector<engine::Point>& points, const engine::Point& otherPoint,
                                           engine::Array* cells);
    CRewardAnimationManager();
    ~CRewardAnimationManager() override;

    void playRewardAnimation();
};
