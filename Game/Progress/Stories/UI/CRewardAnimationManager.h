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
    CRewardAnimationManager(const std::vector<engine::Point>& points, const engine::Point& otherPoint,
                            engine::Array* cells);
    ~CRewardAnimationManager() override;

    /// It lives until the last one has left.
    void playRewardAnimation();

private:
    void playNext(float);
    void play(int index, const engine::Point& from);

    std::vector<engine::Point> m_points;
    engine::Point m_otherPoint;
    engine::Ref<engine::Array> m_cells; ///< CCompleteLayerRewardCell
    int m_next = 0;
    engine::Ref<CRewardAnimationManager> m_self;
};
