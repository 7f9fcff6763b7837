#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Scene/Node.h"

class CNewbiePanel;

/// One day among a new player's login rewards.
class CNewbieCell
{
public:
    CNewbieCell(CNewbiePanel* panel, int day) : m_panel(panel), m_day(day) {}

    void bindLayer(engine::Node* node);
    void refresh();
    /// It is today's.
    bool isToBeClaimed() const;
    /// Claims it, or shows what it is.
    void onTapped(const engine::Point& point);
    bool isTouchInside(const engine::Point& point);
    void runRewardAnim();

private:
    CNewbiePanel* m_panel;
    int m_day; ///< 1 to 7
    engine::Weak<engine::Node> m_node;
};
