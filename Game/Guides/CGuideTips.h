#pragma once

#include <map>
#include <set>
#include <string>

namespace engine
{
class Node;
}

/// Knows the tip for each step of the lessons, and shows it once.
class CGuideTips
{
public:
    CGuideTips();

    /// Who gets the tip panel. Not owned.
    void setDelegate(engine::Node* delegate) { m_pDelegate = delegate; }
    void showNPCTip(int lesson, int subStep, int innerStep);
    /// True only at the first call for a step.
    bool isNeedShowTip(int lesson, int subStep, int innerStep);
    void closeNPCTip();

private:
    engine::Node* m_pDelegate = nullptr;
    std::map<int, std::string> m_mapTips; ///< text keys by step
    std::set<int> m_setShownTips;
};
