#pragma once

#include "Engine/Scene/Layer.h"

#include <vector>

namespace engine
{
class Sprite;
}

/// A row of dots that shows the current page: the one of a paged view, or that of a panel that turns pages by other
/// means.
class CPageIndicator : public engine::Layer
{
public:
    static CPageIndicator* create();

    CPageIndicator();
    ~CPageIndicator() override;
    bool init() override;

    void adjustIndicatorNum(int count);
    float calculIndicatorX(int index, int count);
    /// An index without a dot changes nothing.
    void updateIndicator(int index);
    /// Between two dots. Otherwise the first layout finds it from the width, and it stays.
    void setSpace(float space) { m_space = space; }
    int getDotCount() const { return static_cast<int>(m_dots.size()); }

private:
    std::vector<engine::Ref<engine::Sprite>> m_dots;
    engine::Ref<engine::Sprite> m_highlight; ///< over the dot of the current page
    float m_space = -1;                      ///< negative: not known yet
};
