#pragma once

namespace engine
{
class Node;
struct Point;
}
class CNewbiePanel;

/// One day among a new player's login rewards.
class CNewbieCell
{
public:
    /// Days count from 1 to 7.
    CNewbieCell(CNewbiePanel* panel, int day);

    void bindLayer(engine::Node* node);
    void refresh();
    /// It is today's.
    bool isToBeClaimed() const;
    /// Claims it, or shows what it is.
    void onTapped(const engine::Point& point);
    bool isTouchInside(const engine::Point& point);
    void runRewardAnim();
};
