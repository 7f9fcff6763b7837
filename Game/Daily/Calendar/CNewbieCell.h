#pragma once

#include "Engine/Scene/Node.h"

class CNewbiePanel;

/// One day among a new player's login rewards.
class CNewbieCell
{
public:
    /// Days count from 1 to 7.
    CNewbieCell(CNewbiePanel* panel, int day) : m_panel(panel), m_day(day) {}

    void bindLayer(engine::Node* node) { m_node = node; }
    void refresh();
    /// It is today's.
    bool isToBeClaimed() const;
    /// Claims it, or shows what it is.
    void onTapped(const engine::Point& point);
    bool isTouchInside(const engine::Point& point) const;

private:
    int getItemId() const;
    void runRewardAnim(int itemId);

    CNewbiePanel* m_panel;
    int m_day;
    engine::Weak<engine::Node> m_node;
};
