/*
 * Works out the direction of a fish's jump from its place in the view. chooseAngle() measures the
 * distances to the four edges in jump lengths, lets Room turn them into a range of angles that
 * keeps clear of the near edges, and has Range pick one by the given chance. A picked angle can be
 * below 0, since some ranges start there to keep their start below their end.
 */
#include "Game/Fishing/Scene/FishJump.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{
constexpr float pi = std::numbers::pi_v<float>;

struct Range
{
    float from;
    float to;
    bool isWhole; ///< else only the middle half counts

    float pick(float chance) const
    {
        // Cuts a quarter off each end: 60 to 300 degrees shrinks to 120 to 240.
        const float margin = isWhole ? 0 : (to - from) / 4;
        return from + margin + (to - from - 2 * margin) * chance;
    }
};

/// How far a jump of length 1 turns from the straight way to an edge until it just reaches it.
float turnFrom(float distance)
{
    // The clamp keeps acos() from giving NaN for edges further away than one jump. Distance 0.5
    // gives 60 degrees, since cos 60 = 0.5.
    return std::acos(std::clamp(distance, -1.0f, 1.0f));
}

/// The same turn, from the way along that edge.
float riseTo(float distance)
{
    return std::asin(std::clamp(distance, -1.0f, 1.0f));
}

/// Distances from the edges, in jumps.
struct Room
{
    // Below 1 means that a single jump can cross that edge.
    float left, right, top, bottom;

    Range below(bool isRight) const
    {
        const float side = isRight ? right : left;
        // In a corner the range runs from one edge to the other. On the right, with both distances
        // 0.5, it goes from 60 degrees, which just reaches the right edge, to 30 + 180 = 210,
        // which just reaches the bottom.
        if (side < 1 && bottom < 1)
            return isRight ? Range{turnFrom(right), riseTo(bottom) + pi, true}
                           : Range{-riseTo(bottom), pi - turnFrom(left), true};
        // Only the bottom matters here: distance 0.5 gives -30 to 210 degrees, and the middle half
        // of that is 30 to 150, so the fish jumps upwards.
        if (side >= 1)
            return {turnFrom(bottom) - pi / 2, 3 * pi / 2 - turnFrom(bottom), false};
        return isRight ? Range{turnFrom(right), 2 * pi - turnFrom(right), false}
                       : Range{turnFrom(left) - pi, pi - turnFrom(left), false};
    }
    Range aboveRight() const
    {
        if (top < 1 && right < 1)
            return {turnFrom(top) + pi / 2, 2 * pi - turnFrom(right), true};
        if (top >= 1)
            return {turnFrom(right), 2 * pi - turnFrom(right), false};
        return {turnFrom(top) + pi / 2, 2 * pi - turnFrom(top), false};
    }
    Range aboveLeft() const
    {
        // With both distances 0.5 the range goes from -120 to 30 degrees.
        if (top < 1 && left < 1)
            return {turnFrom(left) - pi, riseTo(top), true};
        if (top >= 1)
            return {turnFrom(left) - pi, pi - turnFrom(left), false};
        // The end lies past a full turn to stay above the start: distance 0.5 gives 150 to 390
        // degrees, of which 210 to 330 counts.
        return {turnFrom(top) + pi / 2, 5 * pi / 2 - turnFrom(top), false};
    }
};
}

float FishJump::angleOf(const engine::Point& way)
{
    constexpr float nothing = 0.000001f;
    // Avoids a division by 0. For the way (0, 50) x becomes 0.1, and the angle is about 89.9
    // degrees.
    const float x = std::abs(way.x) < nothing ? way.x + 0.1f : way.x;
    const float slope = std::atan(std::abs(way.y / x));
    if (way.y > 0)
        return x > 0 ? slope : pi - slope;
    return x < 0 ? pi + slope : 2 * pi - slope;
}

float FishJump::chooseAngle(const engine::Point& fish, const engine::Point& centre, const engine::Rect& view,
                            float length, float chance)
{
    // With a length of 100, a fish 50 away from the left edge has 0.5 on that side.
    const Room room = {(fish.x - view.minX()) / length, (view.maxX() - fish.x) / length,
                       (view.maxY() - fish.y) / length, (fish.y - view.minY()) / length};
    const bool isInTheOpen =
        std::abs(room.left) >= 1 && std::abs(room.right) >= 1 && std::abs(room.top) >= 1 && std::abs(room.bottom) >= 1;
    if (isInTheOpen)
        return Range{0, 2 * pi, false}.pick(chance);
    const bool isRight = fish.x >= centre.x;
    if (fish.y < centre.y)
        return room.below(isRight).pick(chance);
    return (isRight ? room.aboveRight() : room.aboveLeft()).pick(chance);
}
