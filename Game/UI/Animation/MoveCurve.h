#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Geometry.h"

#include <memory>
#include <vector>

class BezierCurve;

/// Moves a node along a smooth path. It can fade in at the start and out at the end; between them the node is opaque.
class MoveCurve : public engine::IntervalAction
{
public:
    static MoveCurve* create(float duration, const std::vector<engine::Point>& points);
    /// The points follow, and then updateCurve().
    static MoveCurve* create(float duration);

    MoveCurve();
    ~MoveCurve() override;
    bool initWithDuration(float duration, const std::vector<engine::Point>& points);

    void addPoint(const engine::Point& point);
    void updateCurve();
    /// Fractions of the way: where the fade-in ends and the fade-out begins. A copy does not fade.
    void setFade(float fadeIn, float fadeOut);

    engine::Object* copyWithZone(void* zone) override;
    void update(float t) override;

private:
    std::unique_ptr<BezierCurve> m_curve;
    float m_fadeIn = 0;  ///< with 0 there is none
    float m_fadeOut = 0; ///< the same
};
